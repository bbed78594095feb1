#include "game/account/login/LoginSequence.h"

#include <memory>
#include <ranges>

#include "game/account/AccountListener.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/PendingReply.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "game/frame/ui/SceneUI.h"
#include "rules/AccountCodes.h"
#include "strings/Formats.h"
#include "strings/InternalData.h"
#include "strings/TelemetryKeys.h"
#include "strings/UserData.h"
#include "strings/UserTags.h"

namespace game {
namespace {

constexpr int NO_REVISION = -1;
constexpr float PAUSE_BETWEEN_SLICES = 0.5f;

const ReplyLadder RECOVER_LADDER{
    .Function = API::RecoverAccount,
    .Errors = {PopupKeys::RecoverAccountError, PopupKeys::RecoverAccountExeError,
               PopupKeys::RecoverAccountExeErrorReturnInt, PopupKeys::RecoverAccountExeErrorReturnIntParse}};
const ReplyLadder ACCOUNT_INFO_LADDER{.Function = API::GetAccountInfo,
                                      .Errors = {PopupKeys::GetAccountInfoError, PopupKeys::GetAccountInfoExeError}};
const ReplyLadder BAN_METER_LADDER{.Function = API::GetBanMeter,
                                   .Errors = {.Failure = PopupKeys::BanMeterError,
                                              .NoResult = PopupKeys::BanMeterExeError,
                                              .UnknownShape = PopupKeys::BanMeterExeErrorReturn}};
const ReplyLadder GANG_LADDER{.Function = API::GetGang,
                              .Errors = {PopupKeys::GetGangError, PopupKeys::GetGangExeError,
                                         PopupKeys::GetGangExeErrorReturnInt, PopupKeys::GetGangExeErrorReturnJson}};

// A value that a callback delivers and a routine waits for. The callback may outlive the routine.
template <class T>
class Answer {
public:
    auto Giver() const {
        return [slot = Slot](const T& value) { *slot = value; };
    }
    auto Giver(T value) const {
        return [slot = Slot, value](const auto&...) { *slot = value; };
    }
    Wait Arrival() const {
        return Until([this] { return Slot->has_value(); });
    }
    const T& operator*() const { return Slot->value(); }

private:
    std::shared_ptr<std::optional<T>> Slot = std::make_shared<std::optional<T>>();
};

// The revision of `version` in a list such as "0.7.4-13,Others-9". Its first entry counts, but of "Others" the last.
std::optional<int> FindRevision(std::string_view versions, std::string_view version) {
    std::optional<int> revision;
    for (const auto part : versions | std::views::split(',')) {
        const std::string_view entry(part.begin(), part.end());
        const size_t dash = entry.find('-');
        if (dash == std::string_view::npos || entry.substr(0, dash) != version) continue;
        revision = FromText<int>(entry.substr(dash + 1));
        if (version != Configurations::OthersRevisionKey) break;
    }
    return revision;
}

void RequestNews() {
    const auto store = [](const std::vector<NewsItem>& news) {
        Account().NewsTitle = news.empty() ? Formats::NullStringValue : news.front().Title;
        Account().NewsContent = news.empty() ? "" : news.front().Body;
        Account().NewsTranslations = news.empty() ? decltype(NewsItem::Translations)() : news.front().Translations;
    };
    // While it is on its way there is none.
    store({});
    Backend().GetNews(store, [store](const backend::Error& error) {
        store({});
        Telemetry::SendErrorReport(TelemetryKeys::News, TelemetryKeys::NewsNotLoaded, error);
    });
}

}  // namespace

LoginSequence::LoginSequence(PlayerInfo characterData, std::string playerID, Action onCompleted)
    : CharacterData(std::move(characterData)),
      PlayerID(std::move(playerID)),
      OnInitializeCompleted(std::move(onCompleted)) {}

Routine LoginSequence::Run(PlayerInfo characterData, std::string playerID, Action onCompleted) {
    using Self = LoginSequence;
    static constexpr std::array STEPS{&Self::CheckVersion,     &Self::CheckName,   &Self::ReadTags,
                                      &Self::OfferRecovery,    &Self::CheckGender, &Self::ReadAccountInfo,
                                      &Self::ReadBanMeter,     &Self::ReadGang,    &Self::InitializeRealtime,
                                      &Self::InitializeAccount};

    LoginSequence login(std::move(characterData), std::move(playerID), std::move(onCompleted));
    for (const auto step : STEPS) {
        co_await (login.*step)();
        if (login.bHasEnded) co_return;
    }
    Account().Refresh.Start();
    Account().bIsInitialized = true;
    Notifications::OnLogin();
    Invoke(login.OnInitializeCompleted);
}

Routine LoginSequence::CheckVersion() {
    if (Configurations::bDebugRequests) co_return;
    const auto check = Lookup<VersionCheck_Json>(CharacterData.TitleData, InternalData::VersionCheck);
    if (!check) {
        Fail(BadNews(PopupKeys::NoVersionFound));
        Telemetry::SendIngameReport(EIngameReportType::NotFound, PopupKeys::NoVersionFound,
                                    {{InternalData::VersionCheck, Formats::NullStringValue}});
    } else if (const auto revision = FindRevision(check->Versions, Configurations::Version)) {
        Configurations::Revision = revision;
    } else if (Configurations::VersionCheck(check->Min)) {
        Configurations::Revision =
            FindRevision(check->Versions, Configurations::OthersRevisionKey).value_or(NO_REVISION);
    } else {
        Fail(PopupKeys::UpdateGameInfo, {check->Min, check->Max});
    }
}

Routine LoginSequence::CheckName() {
    Account().ID = PlayerID;
    if (CharacterData.DisplayName.empty()) co_return Recreate(true);
    Account().CharacterName = CharacterData.DisplayName;
}

Routine LoginSequence::ReadTags() {
    const Answer<std::optional<std::vector<std::string>>> tags;
    Backend().GetTags(tags.Giver(), tags.Giver(std::nullopt));
    co_await tags.Arrival();
    if (!*tags) co_return Fail(BadNews(PopupKeys::GenderError));

    for (const std::string_view tag : **tags) {
        const std::string_view name = tag.substr(tag.rfind('.') + 1);
        bIsTaggedForDeletion |= name == UserTags::Delete;
        if (name != UserTags::Male && name != UserTags::Female) continue;
        Account().Gender = name == UserTags::Male ? EGender::Male : EGender::Female;
        bIsGenderSet = true;
    }
}

Routine LoginSequence::OfferRecovery() {
    if (!bIsTaggedForDeletion) co_return;
    const Answer<bool> bWantsRecovery;
    SceneUI::SpawnQuestionPopup(PopupKeys::AreYouSureRecoverAccount, bWantsRecovery.Giver(true),
                                bWantsRecovery.Giver(false));
    co_await bWantsRecovery.Arrival();
    if (!*bWantsRecovery) {
        bHasEnded = true;
        co_return Invoke(OnInitializeCompleted);
    }

    const Answer<bool> bHasRead;
    const auto accept = [onOK = bHasRead.Giver(true)](const Reply& reply) {
        if (reply.Code() != ACCOUNT_RECOVERED && reply.Code() != ACCOUNT_ALREADY_RECOVERED) return false;
        SceneUI::SpawnPopup(reply.Code() == ACCOUNT_RECOVERED ? GoodNews(PopupKeys::RecoverAccountSuccess)
                                                              : PopupKeys::RecoverAccountExeErrorAlreadyRecovered,
                            onOK);
        return true;
    };
    co_await Ask(RECOVER_LADDER, accept);
    if (!bHasEnded) co_await bHasRead.Arrival();
}

Routine LoginSequence::CheckGender() {
    if (!bIsGenderSet) Recreate(false);
    co_return;
}

Routine LoginSequence::ReadAccountInfo() {
    return Ask(ACCOUNT_INFO_LADDER, [](const Reply& reply) {
        Account().AccountStatus = {};
        if (reply.Has(JsonKeys::Email)) {
            Account().AccountStatus = {reply.Text(JsonKeys::Email), reply.Int(JsonKeys::IsEmailVerified) == 1,
                                       reply.Int(JsonKeys::HasUsername) == 1};
        }
        return true;
    });
}

Routine LoginSequence::ReadBanMeter() {
    return Ask(BAN_METER_LADDER, [](const Reply& reply) {
        const auto meter = reply.As<BanMeter_Json>();
        if (meter) Account().BanMeter = *meter;
        return meter.has_value();
    });
}

Routine LoginSequence::ReadGang() {
    return Ask(GANG_LADDER,
               [](const Reply& reply) { return Account().FillGangData(reply.Result) || reply.Code() == NO_GANG; });
}

// Without a token only the online heist is out of reach, and its lobby asks again.
Routine LoginSequence::InitializeRealtime() {
    const Answer<bool> bHasToken;
    Account().GetRealtimeAuthKey(bHasToken.Giver(true), bHasToken.Giver(false));
    co_await bHasToken.Arrival();
}

Routine LoginSequence::InitializeAccount() {
    RequestNews();
    if (!CharacterData.Data.contains(UserData::Customizations) ||
        !CharacterData.ReadOnlyData.contains(UserData::Money)) {
        co_return Recreate(false);
    }
    co_await Load(TitleDataSteps());
    if (bHasEnded) co_return;
    co_await UnscaledSeconds(PAUSE_BETWEEN_SLICES);
    co_await Load(PlayerDataSteps());
}

Routine LoginSequence::Ask(const ReplyLadder& ladder, ReplyLadder::Handler accept) {
    const PendingReply reply(ladder.Function, {});
    co_await reply.Arrival();
    if (const auto news = ladder.Judge(*reply, accept)) Fail(*news);
}

void LoginSequence::Fail(News news, FormatArguments parameters) {
    bHasEnded = true;
    SceneUI::SpawnPopup(news, OnInitializeCompleted, std::move(parameters));
}

void LoginSequence::Recreate(bool bIsFullInitialization) {
    bHasEnded = true;
    ShowOutcome(PopupKeys::ReinitializeDescription, [bIsFullInitialization] {
        AccountListeners::Tell(&AccountListener::OnIncompleteCharacter, bIsFullInitialization);
    });
}

Routine LoginSequence::Load(std::vector<LoadStep> steps) {
    try {
        for (const LoadStep& read : steps) {
            co_await NextFrame();
            read(Account(), CharacterData);
        }
    } catch (const DataError& error) {
        Fail(BadNews(PopupKeys::GetAccountInfoExeErrorReturn));
        Telemetry::SendIngameReport(EIngameReportType::NotFound, PopupKeys::GetAccountInfoExeErrorReturn,
                                    {{TelemetryKeys::Name, error.what()}});
    }
    co_await NextFrame();
}

}  // namespace game
