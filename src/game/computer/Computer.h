#pragma once

#include "engine/render/Sprite.h"
#include "engine/ui/RectTransform.h"
#include "game/stage/world/Opener.h"

namespace game {

class ComputerInbox;

// The computer in a home. A tap sits the player down at it.
class Computer : public Opener {
protected:
    void OnOpened() override;
    void OnClosed() override;
};

// The computer's screen, on which the inbox and the chat take turns.
class ComputerUI : public OpenedScreen {
public:
    // Wipes the glass clear, for a panel that begins to show.
    void StartTransition();
    bool IsWiping() const { return Wipe.IsRunning(); }

    const Sprite& GetSenderFace(int sender) const;
    Sprite TrackerEmblem;

    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    void ShutdownComputer() { Close(); }
    Routine Uncover();

    Ref<ComputerInbox> InboxUI;
    Ref<RectTransform> Transition;
    // Layout units a second.
    float TransitionSpeed = 500;
    Held<SpriteSet> SenderFaces;
    RoutineHandle Wipe;
};

}  // namespace game
