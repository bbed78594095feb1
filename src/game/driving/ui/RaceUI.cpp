/*
 * Runs the screen on which a race is set up. Initialize collects the possible rivals and asks for
 * a first one; each new rival then takes the same asynchronous path from OnClick_NewRival to
 * FillRivalInfo, which takes over the bet limits of its tier, resets the bet and shows the screen
 * if it is still hidden. Starting and closing are handed to the Race that owns the screen.
 */
#include "game/driving/ui/RaceUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/items/Items.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Race.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int64_t BET_INCREMENT = 500;

void ShowRatings(const std::vector<Ref<Slider>>& sliders, const Vehicle& car) {
    const std::array ratings{car.GetTopSpeedRating(), car.GetAccelerationRating(), car.Handling};
    // A list with fewer than three sliders makes at() throw.
    for (size_t i = 0; i < ratings.size(); ++i) sliders.at(i)->SetValue(ratings[i]);
}

}  // namespace

REGISTER_COMPONENT(RaceUI);

void RaceUI::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(RivalCarPreview, RivalCarNameText, RatingSliders, RatingTexts, MyRatingSliders);
    FIELDS(BetText, DecreaseBetButtonBackground, IncreaseBetButtonBackground);
    HANDLERS(OnClick_NewRival, OnClick_DecreaseBet, OnClick_IncreaseBet, OnClick_StartRace, OnClick_Close);
}

void RaceUI::Initialize(Race& owner, const Vehicle& myCar) {
    IngameUI = &owner;
    ShowRatings(MyRatingSliders, myCar);
    // A server may list cars for which this game has no template yet.
    const auto isKnown = [](const std::string& id) { return TemplateLibrary::Get().Has(id); };
    // Usable tiers run from 1 to NUM_OF_RACE_TIERS - 1. For a car of tier 1, tier 0 is skipped,
    // which leaves tiers 1 and 2.
    for (const int tier : {myCar.RaceTier, myCar.RaceTier - 1, myCar.RaceTier + 1}) {
        if (tier < 1 || tier >= Vehicle::NUM_OF_RACE_TIERS) continue;
        std::ranges::copy_if(AllItems().AllVehicles_SortedByRaceTier[tier], std::back_inserter(RandomRivals), isKnown);
    }
    // With no other car in reach, the rival drives the same model.
    if (RandomRivals.empty()) RandomRivals.push_back(myCar.ID);
    // The pick is made from RandomRivals, so the list must be filled by now.
    OnClick_NewRival();
}

// The loading indicator keeps all buttons from the player until the rival is there.
void RaceUI::OnClick_NewRival() {
    UIManager::ShowLoading();
    SoundManager::PlaySFX(Sounds::Select);
    Rival = &AllItems().AllVehicles.At(Random::Play().Pick(RandomRivals));
    // The callback may run after the screen has gone, so it holds a Ref that it can test instead
    // of a bare pointer.
    SpawnHelper::Spawn<IngameVehicle>(Rival->ID, nullptr, [screen = Ref(this)](IngameVehicle* rival) {
        // Comes before the null check, so that a failed spawn gives the buttons back too.
        UIManager::HideLoading();
        if (!rival) return;
        if (screen) screen->FillRivalInfo(*rival);
        // The vehicle was needed only for its preview sprite, so it goes again whether or not the
        // screen still exists.
        rival->Owner().Destroy();
    });
}

void RaceUI::FillRivalInfo(IngameVehicle& rival) {
    RivalCarPreview->SetSprite(rival.GetPreviewSprite());
    RivalCarNameText->SetText(GetVehicleName(*Rival));
    ShowRatings(RatingSliders, *Rival);
    // The figures are read back from the sliders, so ShowRatings has to run first.
    for (size_t i = 0; i < RatingTexts.size(); ++i)
        RatingTexts[i]->SetText(Format(Formats::Number, RatingSliders[i]->GetValue()));

    // SetBet measures against Limits, so the new rival's limits must be in place before the bet is
    // reset.
    Limits = Account().StreetRaceBets.Bets.at(Rival->RaceTier);
    SetBet(Limits.MinBet);
    if (!bIsShown) Show();
}

void RaceUI::SetBet(int64_t bet) {
    // A bet outside the limits changes nothing: with a maximum of 2200, a step up from 2000 asks
    // for 2500 and the bet stays at 2000.
    if (bet < Limits.MinBet || bet > Limits.MaxBet) return;
    CurrentBet = bet;
    BetText->SetText(Format(Formats::Money, bet));
    DecreaseBetButtonBackground->SetColor(bet > Limits.MinBet ? Color() : ColorLibrary::UIDisabled);
    IncreaseBetButtonBackground->SetColor(bet < Limits.MaxBet ? Color() : ColorLibrary::UIDisabled);
}

void RaceUI::OnClick_DecreaseBet() {
    SetBet(CurrentBet - BET_INCREMENT);
    SoundManager::PlaySFX(Sounds::BrowseDown);
}

void RaceUI::OnClick_IncreaseBet() {
    SetBet(CurrentBet + BET_INCREMENT);
    SoundManager::PlaySFX(Sounds::BrowseUp);
}

void RaceUI::OnClick_StartRace() {
    IngameUI->StartRace(*Rival, CurrentBet);
}

void RaceUI::OnClick_Close() {
    IngameUI->Close();
}

}  // namespace game
