#include "game/account/calls/ReplyLadder.h"

#include <algorithm>

#include "game/account/AccountListener.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/PendingReply.h"
#include "game/frame/ui/SceneUI.h"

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
        SceneUI::HideLoading();
        AccountListeners::Tell(&AccountListener::OnWaitEnded);
        Invoke(next);
    };
}

// The upper rungs: failure, no result, and the listed codes.
std::optional<News> JudgeListed(const ReplyLadder& ladder, const Reply& reply) {
    if (reply.Failure) {
        if (reply.Failure->Code == EErrorCode::AccountBanned) return BadNews(PopupKeys::BannedMeanwhile);
        if (ladder.bReportsFailureAsBug) {
            Telemetry::SendBugReport(ladder.Function, ladder.Errors.Failure, ToJson(reply.Failure->Message));
        } else {
            Telemetry::SendErrorReport(ladder.Function, ladder.Errors.Failure, *reply.Failure);
        }
        return BadNews(ladder.Errors.Failure);
    }
    if (!reply.HasResult()) {
        Telemetry::SendExeErrorReport(ladder.Function, ladder.Errors.NoResult, reply.ExeError);
        return BadNews(ladder.Errors.NoResult);
    }

    const auto* rung =
        reply.Code() ? FindRung(ladder.Codes, reply.Code()) : FindRung(ladder.Results, reply.ResultCode());
    if (!rung) return std::nullopt;
    Invoke(rung->Effect, reply);
    if (rung->Report == EReport::None) return rung->Popup;
    Telemetry::SendBugReport(ladder.Function, rung->Popup,
                             rung->Report == EReport::BugWithResult ? reply.Result : Json());
    return BadNews(rung->Popup);
}

// The lower rungs, for what the feature did not recognize: a shortfall, or else a bug.
News JudgeUnexpected(const ReplyLadder& ladder, const Reply& reply) {
    const std::string_view shortfall = reply.Has(JsonKeys::Cash)    ? ladder.NotEnough.Money
                                       : reply.Has(JsonKeys::Coins) ? ladder.NotEnough.Coins
                                                                    : std::string_view();
    if (!shortfall.empty()) {
        BookBalances(reply, false);
        return shortfall;
    }
    const std::string_view popup = PopupForBug(ladder.Errors, reply);
    Telemetry::SendBugReport(ladder.Function, popup, reply.Result);
    return BadNews(popup);
}

}  // namespace

void ShowOutcome(News news, Action afterOK, FormatArguments parameters) {
    SceneUI::ShowLoading();
    SceneUI::SpawnPopup(news, EndWaitThen(std::move(afterOK)), std::move(parameters));
}

void ShowPrize(const Prize& prize, std::string_view message, Action afterOK, FormatArguments parameters) {
    SceneUI::ShowLoading();
    SceneUI::SpawnPrizePopup(prize, message, EndWaitThen(std::move(afterOK)), std::move(parameters));
}

void AskFirst(std::string_view question, Action onYes, FormatArguments parameters) {
    SceneUI::ShowLoading();
    SceneUI::SpawnQuestionPopup(question, std::move(onYes), SceneUI::HideLoading, std::move(parameters));
}

void AskToSave(std::string_view question, Action onSave, Action onDiscard) {
    SceneUI::ShowLoading();
    const Action discard = [onDiscard = std::move(onDiscard)] {
        SceneUI::HideLoading();
        onDiscard();
    };
    SceneUI::SpawnQuestionPopup(question, std::move(onSave), discard, {}, SceneUI::HideLoading);
}

void ReplyLadder::Send(const Arguments& arguments, Handler onReply, Action afterOK) const {
    SceneUI::ShowLoading();
    CallServer(Function, arguments,
               [ladder = *this, onReply = std::move(onReply), afterOK = std::move(afterOK)](const Reply& reply) {
                   ladder.Settle(reply, onReply, afterOK);
               });
}

void ReplyLadder::Settle(const Reply& reply, const Handler& onReply, const Action& afterOK) const {
    const auto news = Judge(reply, onReply);
    if (!news) return;
    const bool bIsShortfall = news->Key == NotEnough.Money || news->Key == NotEnough.Coins;
    bKeepsPaymentOpen && !bIsShortfall ? SceneUI::Warn(*news) : ShowOutcome(*news, afterOK);
}

std::optional<News> ReplyLadder::Judge(const Reply& reply, const Handler& onReply) const try {
    if (bReadsPenalty && reply.IsPenalty()) {
        AccountListeners::Tell(&AccountListener::OnPenalty, reply.Result);
        return std::nullopt;
    }
    if (const auto news = JudgeListed(*this, reply)) return news;
    if (onReply && onReply(reply)) return std::nullopt;
    return JudgeUnexpected(*this, reply);
} catch (const DataError&) {
    Telemetry::SendBugReport(Function, Errors.UnknownShape, reply.Result);
    return BadNews(Errors.UnknownShape.empty() ? Errors.NoResult : Errors.UnknownShape);
}

Routine ReplyLadder::Await(Arguments arguments, int minSeconds, Handler onReply,
                           std::function<void(std::string_view)> onFailure) const {
    const PendingReply reply(Function, arguments);
    co_await reply.Wait(minSeconds);
    if (const auto news = Judge(*reply, onReply)) onFailure(news->Key);
}

}  // namespace game
