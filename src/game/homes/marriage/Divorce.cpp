#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/world/Interactable.h"
#include "game/stage/ui/UIManager.h"
#include "rules/homes/Marriage.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder DIVORCE_LADDER{.Function = API::Divorce,
                                 .Errors = {PopupKeys::DivorceError, PopupKeys::DivorceExeError,
                                            PopupKeys::DivorceExeErrorReturnInt, PopupKeys::DivorceExeErrorReturn}};

bool OnDivorceSuccess(const Reply& reply) {
    const bool bIsDivorced = reply.Code() == DivorceCode::Divorced;
    if (!bIsDivorced && reply.Code() != DivorceCode::NotMarried) return false;

    BookMaritalStatus(AccountManager::MaritalStatus::Single({}));
    UIManager::StartFadeOutScreen();
    ShowOutcome(bIsDivorced ? GoodNews(PopupKeys::DivorceSuccess) : PopupKeys::DivorceExeErrorNotMarried);
    if (bIsDivorced) SoundManager::PlayOneShotSFX(Sounds::Marriage);
    return true;
}

void DivorcePartner() {
    DIVORCE_LADDER.Send({}, OnDivorceSuccess);
}

// The marker at which a married player ends the marriage.
class Divorce : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override {
        const std::optional<std::string>& partner = Account().Marriage.PartnerName;
        if (partner) AskFirst(PopupKeys::AreYouSureDivorce, DivorcePartner, {*partner});
    }
};
REGISTER_COMPONENT(Divorce);

}  // namespace
}  // namespace game
