#include "game/driving/run/DriveFinishLine.h"

#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/driving/ui/DriveBanner.h"
#include "game/driving/ui/DriveGameplayUI.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/TimeText.h"

namespace game {
namespace {

constexpr std::string_view FINISHED_INFO = "finished_info";
constexpr std::string_view FINISHED = "finished";
constexpr std::string_view LOSE_COPS = "lose_cops";
constexpr std::string_view RACE_WON = "drive_race_won";
constexpr std::string_view RACE_LOST = "drive_race_lost";

}  // namespace

REGISTER_COMPONENT(DriveFinishLine);

void DriveFinishLine::Describe(Fields& fields) {
    FIELDS(Smoke);
}

void DriveFinishLine::Setup(DriveGameplay& run, float roadLength) {
    Controller = &run;
    Owner().SetPosition({-roadLength, Road::CENTER_Y});
    Smoke->SetActive(run.IsRace());
}

void DriveFinishLine::OnTriggerEnter(RigidBody& body) {
    if (!Controller->IsPlayer(body.Owner())) {
        bIsOpponentFinished |= Controller->IsContestant(body.Owner());
    } else if (!PlayerPosition && Controller->IsLive()) {
        OnPlayerCrossed();
    }
}

void DriveFinishLine::OnPlayerCrossed() {
    PlayerPosition = bIsOpponentFinished ? 2 : 1;
    DriveGameplayUI& screen = *Controller->GameplayUI;
    if (Controller->IsRace()) {
        screen.NewInfo(Localization::Text(FINISHED_INFO, GetPositionText(*PlayerPosition)));
        // With the police about, the player still has to see where they drive.
        Controller->KeepBannerClear();
        bIsOpponentFinished ? screen.Banner->Mourn(RACE_LOST) : screen.Banner->Celebrate(RACE_WON);
    }
    if (Controller->Chase.IsOn()) {
        screen.NewInfo(Localization::Text(LOSE_COPS));
    } else if (!Controller->IsRace()) {
        screen.NewInfo(Localization::Text(FINISHED));
    }
}

}  // namespace game
