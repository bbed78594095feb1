#include "game/account/calls/ReplyLadder.h"

#include <algorithm>

#include "game/account/Telemetry.h"
#include "game/account/calls/Booking.h"
#include "game/frame/GameManager.h"
#include "game/frame/ui/UIManager.h"

namespace game {
namespace {

const ReplyLadder::Rung* FindRung(const std::vector<ReplyLadder::Rung>& rungs, std::optional<int> code) {
    const auto rung = std::ranges::find(rungs, code, &ReplyLadder::Rung::Code);
    return rung == rungs.end() ? nullptr : &*rung;
}

// The most telling popup that the function has for a reply that nobody expected.
std::string_view PopupForBug(const ReplyLadder::ErrorPopups& errors, const Reply& reply) {
    std::string_view popup;
    if (reply.Code()) {
        popup = errors.UnknownCode;
    } else if (reply.Has(JsonKeys::Result)) {
        popup = reply.ResultCode() ? errors.UnknownResult : errors.UnreadableResult;
    }
    if (popup.empty()) popup = errors.UnknownShape;
    return popup.empty() ? errors.NoResult : popup;
}

Action EndWaitThen(Action next) {
    return [next = std::move(next)] {
        UIManager::HideLoading();
        UIManager::HidePayment();
        Invoke(next);
    };
}

}  // namespace

void ShowOutcome(std::string_view message, Action afterOK, FormatArguments parameters) {
    UIManager::ShowLoading();
    UIManager::SpawnPopup(message, EndWaitThen(std::move(afterOK)), std::move(parameters));
}

void ShowPrize(const Prize& prize, std::string_view message, Action afterOK, FormatArguments parameters) {
    UIManager::ShowLoading();
    UIManager::SpawnPrizePopup(prize, message, EndWaitThen(std::move(afterOK)), std::move(parameters));
}

void AskFirst(std::string_view question, Action onYes, FormatArguments parameters) {
    UIManager::ShowLoading();
    UIManager::SpawnQuestionPopup(question, std::move(onYes), UIManager::HideLoading, std::move(parameters));
}

void ReplyLadder::Send(const Arguments& arguments, Handler onReply, Action afterOK) const {
    UIManager::ShowLoading();
    CallServer(Function, arguments,
               [ladder = *this, onReply = std::move(onReply), afterOK = std::move(afterOK)](const Reply& reply) {
                   ladder.Settle(reply, onReply, afterOK);
               });
}

void ReplyLadder::Settle(const Reply& reply, const Handler& onReply, const Action& afterOK) const {
    try {
        if (Handles(reply, afterOK) || (onReply && onReply(reply))) return;
        Unexpected(reply, afterOK);
    } catch (const DataError&) {
        Telemetry::SendBugReport(Function, Errors.UnknownShape, reply.Result);
        ShowOutcome(Errors.UnknownShape.empty() ? Errors.NoResult : Errors.UnknownShape, afterOK);
    }
}

bool ReplyLadder::Handles(const Reply& reply, const Action& afterOK) const {
    if (bReadsPenalty && GameManager::Instance && GameManager::Instance->CheckHospitalJailTimeFromJson(reply.Result)) {
        return true;
    }
    const auto popup = Judge(reply);
    if (popup) ShowOutcome(*popup, afterOK);
    return popup.has_value();
}

void ReplyLadder::Unexpected(const Reply& reply, const Action& afterOK) const {
    ShowOutcome(JudgeUnexpected(reply), afterOK);
}

std::optional<std::string_view> ReplyLadder::Judge(const Reply& reply) const {
    if (reply.Failure) {
        if (bReportsFailureAsBug) {
            Telemetry::SendBugReport(Function, Errors.Failure, ToJson(reply.Failure->Message));
        } else {
            Telemetry::SendErrorReport(Function, Errors.Failure, *reply.Failure);
        }
        return Errors.Failure;
    }
    if (!reply.HasResult()) {
        Telemetry::SendExeErrorReport(Function, Errors.NoResult, reply.ExeError);
        return Errors.NoResult;
    }

    const Rung* rung = reply.Code() ? FindRung(Codes, reply.Code()) : FindRung(Results, reply.ResultCode());
    if (!rung) return std::nullopt;
    Invoke(rung->Effect, reply);
    if (rung->Report != EReport::None) {
        Telemetry::SendBugReport(Function, rung->Popup, rung->Report == EReport::BugWithResult ? reply.Result : Json());
    }
    return rung->Popup;
}

std::string_view ReplyLadder::JudgeUnexpected(const Reply& reply) const {
    const std::string_view shortfall = reply.Has(JsonKeys::Cash)    ? NotEnough.Money
                                       : reply.Has(JsonKeys::Coins) ? NotEnough.Coins
                                                                    : std::string_view();
    if (!shortfall.empty()) {
        BookBalances(reply, false);
        return shortfall;
    }
    const std::string_view popup = PopupForBug(Errors, reply);
    Telemetry::SendBugReport(Function, popup, reply.Result);
    return popup;
}

}  // namespace game
