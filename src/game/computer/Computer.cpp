/*
 * Switches the music and the surrounding UI as the player sits down at the computer and leaves it,
 * and runs the screen itself. The screen opens on the inbox, and its panels share one wipe, which
 * each can start and the inbox checks before it takes a tap.
 */
#include "game/computer/Computer.h"

#include "engine/templates/Fields.h"
#include "game/computer/ComputerInbox.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {

void Computer::OnOpened() {
    UIManager::CloseStats();
    UIManager::ShowTutorial(ETutorialType::Computer);
    GameManager::Instance->ChangeMusic(SoundManager::COMPUTER);
}

void Computer::OnClosed() {
    UIManager::StartFadeOutScreen();
    GameManager::Instance->DefaultMusic();
    GameManager::Instance->CurrentPlace->RefreshHints();
}
REGISTER_COMPONENT(Computer);

void ComputerUI::Initialize() {
    InboxUI->Show();
}

void ComputerUI::StartTransition() {
    // A wipe that is still under way is stopped first, or two routines would move the same cover.
    Wipe.Stop();
    Wipe = StartRoutine(Uncover());
    SoundManager::PlaySFX(Sounds::ComputerScreen);
}

Routine ComputerUI::Uncover() {
    Transition->Owner().SetActive(true);
    const float height = Transition->Size().y;
    // The step is scaled by the frame time, so the frame rate does not matter. A cover 1000 high
    // at a speed of 500 is gone after about two seconds.
    for (float drop = 0; drop < height; drop += TransitionSpeed * Time::Delta()) {
        Transition->SetAnchoredPosition({0, -drop});
        co_await NextFrame();
    }
    Transition->Owner().SetActive(false);
}

// Senders count from 1. One that has no face of its own gets the last, which is nobody's.
const Sprite& ComputerUI::GetSenderFace(int sender) const {
    const int count = SenderFaces->Count();
    // With 8 faces, sender 3 gets index 2, and senders 0 and 9 both get index 7. The set must hold
    // at least one face.
    return (*SenderFaces)[sender >= 1 && sender <= count ? sender - 1 : count - 1];
}

void ComputerUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(InboxUI, Transition, TransitionSpeed, SenderFaces, TrackerEmblem);
    HANDLERS(ShutdownComputer);
}
REGISTER_COMPONENT(ComputerUI);

}  // namespace game
