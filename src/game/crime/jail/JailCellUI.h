#pragma once

#include "game/account/calls/Reply.h"
#include "game/crime/jail/JailCell.h"
#include "game/frame/ui/News.h"

namespace game {

// The screen over the cell, with the ways out of it: one attempt to escape, bail, the lawyer, and an ad when the lawyer
// fails. The server decides each of them.
class JailCellUI : public ConfinementUI {
public:
    void Initialize(Confinement& room) override;

    void Describe(Fields& fields) override;

private:
    // Each books a reply that ends the term, and goes on from there even if the screen is gone.
    static void Release(Ref<JailCellUI> screen, News news);
    static void LeaveAlreadyFree();

    void ShowTerm();
    void OfferAd(bool bInPlaceOfLawyer);
    void OnTimeOver() override;

    void OnClick_EscapeJail() { StartRoutine(AttemptEscape()); }
    Routine AttemptEscape();
    void AbortEscape(const Reply& reply);
    void OnClick_PayBail();
    void OnClick_CallLawyer();
    void OnClick_WatchAd();

    Ref<JailCell> Base;
    Ref<Object> Invitation, CaughtNotice, CaughtStamp;
    Ref<Object> EscapeJail;
    Ref<Object> CallLawyer;
};

}  // namespace game
