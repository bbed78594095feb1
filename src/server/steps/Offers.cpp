#include "server/steps/Offers.h"

#include <algorithm>

#include "server/core/Range.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

// The hitman jobs of one difficulty.
struct JobGrade {
    EDifficulty Difficulty{};
    int FromLevel = 0;
    Range<std::int64_t> Bounty;
};
BOOST_DESCRIBE_STRUCT(JobGrade, (), (Difficulty, FromLevel, Bounty))

// How often offers come and what they are worth. Chances are percentages.
struct OfferTuning {
    static constexpr std::string_view PATH = "computer/offers.json";

    int InboxSize = 0;
    Range<int> Senders;
    float HitmanJobChance = 0;
    std::vector<JobGrade> HitmanJobs;
    float PlayerLocationChance = 0;
    Range<std::int64_t> PlayerLocationBounty;
    int TargetDraws = 0;
    int TargetLevelsAbove = 0;
};
BOOST_DESCRIBE_STRUCT(OfferTuning, (),
                      (InboxSize, Senders, HitmanJobChance, HitmanJobs, PlayerLocationChance, PlayerLocationBounty,
                       TargetDraws, TargetLevelsAbove))

// Clears out the jobs that have run out, as the game does, and says whether that leaves a place.
bool MakeRoom(Call& call, const OfferTuning& tuning) {
    auto& messages = call.Player.Inbox.Messages;
    std::erase_if(messages, [&](const Message_Json& old) { return old.bIsAccepted && old.EndTime <= call.Now; });
    return std::ssize(messages) < tuning.InboxSize;
}

// A tip-off does not say how strong its target is, so it never names one who is far out of the player's league.
const Player* DrawTarget(Call& call, const OfferTuning& tuning) {
    for (int draw = 0; draw < tuning.TargetDraws; ++draw) {
        const auto id = call.Data.Records.PickOtherPlayer(call.Player.ID, call.Luck.Bits(), call.Now);
        const Player* target = id ? call.World.FindPlayer(*id) : nullptr;
        const int level = target ? call.Tuning.GetLevel(target->Experience) : 0;
        if (level >= call.Tuning.LevelLimits.Murder && level <= call.Level() + tuning.TargetLevelsAbove) return target;
    }
    return nullptr;
}

Reply Deliver(Call& call, const OfferTuning& tuning, Message_Json message) {
    message.ID = call.Player.NewID();
    message.Sender = tuning.Senders.Draw(call.Luck);
    call.Player.Inbox.Messages.push_back(message);
    return {{JsonKeys::MessageID, message.ID},
            {JsonKeys::MessageSender, message.Sender},
            {JsonKeys::MessageBounty, message.Bounty}};
}

}  // namespace

std::optional<Reply> MaybeOfferHitmanJob(Call& call) {
    const auto& tuning = call.Content.Get<OfferTuning>();
    // The city's jobs of the day are the same for everybody. When they ask for a hitman, a newcomer can be one too.
    const bool bIsOpenToAll =
        call.Player.Tutorial1.bIsCompleted &&
        std::ranges::count(call.Tuning.DailyJobsProperties.Jobs, EDailyJobType::HitmanJob, &DailyJob_Json::Type) > 0;
    std::vector<JobGrade> grades = tuning.HitmanJobs;
    std::erase_if(grades, [&](const JobGrade& grade) {
        return grade.FromLevel > call.Level() && !(bIsOpenToAll && grade.Difficulty == EDifficulty::Easy);
    });
    if (grades.empty() || !MakeRoom(call, tuning) || !call.Luck.Chance(tuning.HitmanJobChance)) return std::nullopt;

    const JobGrade& grade = call.Luck.Pick(grades);
    const Message_Json job{
        .Type = EMessageType::HitmanJob, .Difficulty = grade.Difficulty, .Bounty = grade.Bounty.Draw(call.Luck)};
    return Deliver(call, tuning, job).With({{JsonKeys::MessageDifficulty, job.Difficulty}});
}

std::optional<Reply> MaybeOfferPlayerLocation(Call& call) {
    const auto& tuning = call.Content.Get<OfferTuning>();
    if (call.Level() < call.Tuning.LevelLimits.Murder || !MakeRoom(call, tuning) ||
        !call.Luck.Chance(tuning.PlayerLocationChance)) {
        return std::nullopt;
    }
    const Player* target = DrawTarget(call, tuning);
    if (!target) return std::nullopt;

    const Message_Json location{.Type = EMessageType::PlayerLocation,
                                .Name = target->Name,
                                .PlayerID = target->ID,
                                .Bounty = tuning.PlayerLocationBounty.Draw(call.Luck)};
    return Deliver(call, tuning, location).With({{JsonKeys::MessageName, location.Name}});
}

}  // namespace server
