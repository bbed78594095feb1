#pragma once

#include <optional>

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/LocalizedText.h"
#include "game/gang/hunt/BountyDraft.h"
#include "game/gang/hunt/BountyRows.h"

namespace game {

// The hunt's three panels for changing the bounty list. They work on a draft, which is sent whole when they are left.
class BountyEditor : public Component {
public:
    // `closeScreen` is for when the permission turns out to be gone.
    void Open(Action closeScreen);
    // Offers to save any changes, and then goes on.
    void Leave(Action afterLeaving);

    void Describe(Fields& fields) override;

private:
    void RestartCountdown();
    void SetAvailable(bool bIsAvailable);
    BountyDraft& Draft();

    void OnClick_EditList_NewBounty();
    void OnClick_EditList_Add();
    void OnGetAccountSuccess(BountyItem_Json entry);
    void OnClick_EditList_RemoveBounty();
    void OnClick_EditList_Remove(int index);
    void OnClick_BackToEditList();
    void EmptyInputs();
    void UpdateBountyList(const Action& afterUpdate);

    Ref<Object> EditList, EditList_SaveText, NewBounty, RemoveBounty;
    Ref<LocalizedText> EditList_TimeText;
    Ref<Countdown> CountdownTimer;
    Ref<Button> EditList_NewBountyButton, EditList_RemoveBountyButton;
    Ref<InputField> NewBounty_NameInput, NewBounty_BountyInput;
    Ref<BountyRows> RemoveBounty_List;

    // Empty until the add or the remove panel is entered.
    std::optional<BountyDraft> Edit;
    Action CloseScreen;
};

}  // namespace game
