#include "server/accounts/RecoveryTexts.h"

#include <algorithm>
#include <array>

namespace server {
namespace {

constexpr std::array TEXTS{
    RecoveryTexts{
        .Language = "en",
        .Subject = "Your Brackenfold password",
        .Letter = R"(Hello {0},

To choose a new password for Brackenfold, open this link within {1} minutes. It works once.

{2}

If you did not ask for this, ignore this message: your password stays as it is.
)",
        .ChoosePassword = "Choose a new password of 6 to 100 characters.",
        .NewPassword = "New password",
        .ChangePassword = "Change password",
        .PasswordChanged = "Your password has been changed, and every device logged out. Log in with the new one.",
        .DeadLink = "This link has expired or has been used. Ask for a new one in the game.",
    },
    RecoveryTexts{
        .Language = "fr",
        .Subject = "Ton mot de passe Brackenfold",
        .Letter = R"(Salut {0},

Pour choisir un nouveau mot de passe Brackenfold, ouvre ce lien dans les {1} minutes. Il ne sert qu'une fois.

{2}

Si tu n'as rien demandé, ignore ce message : ton mot de passe ne change pas.
)",
        .ChoosePassword = "Choisis un nouveau mot de passe de 6 à 100 caractères.",
        .NewPassword = "Nouveau mot de passe",
        .ChangePassword = "Changer le mot de passe",
        .PasswordChanged =
            "Ton mot de passe est changé et tous tes appareils sont déconnectés. Connecte-toi avec le nouveau.",
        .DeadLink = "Ce lien a expiré ou a déjà servi. Demandes-en un autre dans le jeu.",
    },
    RecoveryTexts{
        .Language = "pt",
        .Subject = "Sua senha do Brackenfold",
        .Letter = R"(Olá, {0}!

Para escolher uma nova senha do Brackenfold, abra este link em até {1} minutos. Ele só funciona uma vez.

{2}

Se você não pediu isso, ignore esta mensagem: sua senha continua a mesma.
)",
        .ChoosePassword = "Escolha uma nova senha de 6 a 100 caracteres.",
        .NewPassword = "Nova senha",
        .ChangePassword = "Trocar senha",
        .PasswordChanged = "Sua senha foi trocada e todos os aparelhos foram desconectados. Entre com a nova.",
        .DeadLink = "Este link expirou ou já foi usado. Peça outro no jogo.",
    },
    RecoveryTexts{
        .Language = "es",
        .Subject = "Tu contraseña de Brackenfold",
        .Letter = R"(Hola, {0}:

Para elegir una nueva contraseña de Brackenfold, abre este enlace en los próximos {1} minutos. Solo funciona una vez.

{2}

Si no has pedido nada, ignora este mensaje: tu contraseña no cambia.
)",
        .ChoosePassword = "Elige una nueva contraseña de 6 a 100 caracteres.",
        .NewPassword = "Nueva contraseña",
        .ChangePassword = "Cambiar contraseña",
        .PasswordChanged =
            "Tu contraseña ha cambiado y se ha cerrado la sesión en todos los dispositivos. Entra con la nueva.",
        .DeadLink = "Este enlace ha caducado o ya se ha usado. Pide otro en el juego.",
    },
    RecoveryTexts{
        .Language = "tr",
        .Subject = "Brackenfold şifren",
        .Letter = R"(Merhaba {0},

Yeni bir Brackenfold şifresi seçmek için bu bağlantıyı {1} dakika içinde aç. Yalnızca bir kez çalışır.

{2}

Bunu sen istemediysen bu mesajı yok say: Şifren değişmez.
)",
        .ChoosePassword = "6 ila 100 karakterlik yeni bir şifre seç.",
        .NewPassword = "Yeni şifre",
        .ChangePassword = "Şifreyi değiştir",
        .PasswordChanged = "Şifren değişti ve bütün cihazlardan çıkış yapıldı. Şimdi yeni şifrenle giriş yap.",
        .DeadLink = "Bu bağlantı kullanılmış ya da süresi dolmuş. Oyundan yenisini iste.",
    },
    RecoveryTexts{
        .Language = "it",
        .Subject = "La tua password di Brackenfold",
        .Letter = R"(Ciao {0},

Per scegliere una nuova password di Brackenfold, apri questo link entro {1} minuti. Funziona una volta sola.

{2}

Se non l'hai chiesto tu, ignora questo messaggio: la tua password resta com'è.
)",
        .ChoosePassword = "Scegli una nuova password da 6 a 100 caratteri.",
        .NewPassword = "Nuova password",
        .ChangePassword = "Cambia password",
        .PasswordChanged =
            "La tua password è cambiata e tutti i dispositivi sono stati disconnessi. Ora entra con quella nuova.",
        .DeadLink = "Questo link è scaduto o è già stato usato. Chiedine un altro nel gioco.",
    },
};

}  // namespace

const RecoveryTexts& FindRecoveryTexts(std::string_view language) {
    const auto* const texts = std::ranges::find(TEXTS, language, &RecoveryTexts::Language);
    return texts == TEXTS.end() ? TEXTS.front() : *texts;
}

}  // namespace server
