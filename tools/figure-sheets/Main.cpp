// Draws contact sheets of the figures with the real engine: every look and item, and frames of every clip.

#include <cstdio>
#include <cstdlib>
#include <set>

#include "engine/animation/Flipbook.h"
#include "engine/render/Camera.h"
#include "game/avatar/Character.h"
#include "game/avatar/FigureProps.h"
#include "playtest/driver/Session.h"
#include "strings/Characters.h"

namespace game {
namespace {

using enum EAnimationState;
using Characters::CivilianMale, Characters::FemaleCharacter, Characters::FemaleCharacter_Side;
using Characters::MaleCharacter, Characters::MaleCharacter_Side;

constexpr Vec2 SHEET_SIZE{2400, 1350};
// World units from one row to the next. The sheet's height and the camera follow from it: three
// rows make 29.4 units.
constexpr float ROW_HEIGHT = 9.8f;
constexpr float SETTLING_TIME = 0.5f;
constexpr Color DYES[] = {Color::FromHex(0xd9534a), Color::FromHex(0x5878c4), Color::FromHex(0xe8c060),
                          Color::FromHex(0x4aa898), Color::FromHex(0xa078d0)};

// Clothes that AddClothes shows with a default Color() in place of a dye. They still take a cell,
// so they move the dye on for the next figure.
const std::set<std::string> UNDYED{"08_006", "08_010", "08_011", "08_020", "08_021", "08_030", "08_032"};

// Figures in rows, from the top left.
class Sheet {
public:
    // The width follows from the height and the shape of the picture, so more rows also make a
    // wider sheet: 3 rows are 29.4 high and about 52.3 wide, which gives 13 columns about 4 units
    // each. The session is only referred to and must outlive the sheet.
    Sheet(playtest::Session& session, int columns, int rows)
        : Session(session), Columns(columns), Size{rows * ROW_HEIGHT * SHEET_SIZE.x / SHEET_SIZE.y, rows * ROW_HEIGHT} {
        Session.Launch();
        // The camera takes half the height as its size, so the rows fill the picture from top to
        // bottom.
        Session.Spawn("FigureSheetCamera").Find<Camera>()->Size = Size.y / 2;
    }

    // Spawns a figure in the next free cell, going along a row before starting the one below.
    // Nothing checks the number of rows: a figure too many lands below the picture.
    Character& Add(std::string_view kind) {
        Character& figure = *Session.Spawn(kind).Find<Character>();
        const Vec2 cell{Size.x / Columns, ROW_HEIGHT};
        // The feet stand 96% of the way down the cell, and the figure is a little right of the
        // middle at 55%. With 13 columns, a Count of 14 gives column 1 of row 1, both counted from
        // 0.
        figure.Owner().SetPosition({cell.x * (Count % Columns + 0.55f) - Size.x / 2,
                                    Size.y / 2 - cell.y * (Count / Columns + 0.96f) + figure.FeetDepth});
        ++Count;
        // Count has already gone up, so the first figure gets 100 and the second 200. Figures that
        // reach into each other's cells thus have different orders.
        figure.UpdateLayerOrder(Count * 100, Count * 100);
        return figure;
    }

    // Lets the figure run for a moment before its animator stops, so that it stops in a settled
    // pose. The wait is paid for each figure: the 28 of the faces sheet take 14 seconds of session
    // time.
    void Freeze(Character& figure) {
        Session.Wait(SETTLING_TIME);
        figure.AnimInstance->AnimController->SetEnabled(false);
    }

    // Goes by the number of figures added so far, so it is to be called after Add. The first
    // figure then gets DYES[1], and the fifth goes back to DYES[0].
    Color Dye() const { return DYES[Count % std::size(DYES)]; }

    void Save(const std::filesystem::path& file) {
        Session.Wait(SETTLING_TIME);
        Session.SaveScreenshot(file);
    }

private:
    playtest::Session& Session;
    int Columns;
    Vec2 Size;
    int Count = 0;
};

// The keys stay in the order of the asset index, which is also the order in which their figures
// appear on a sheet.
std::vector<std::string> KeysStartingWith(std::string_view prefix) {
    std::vector<std::string> keys;
    for (const AssetInfo* info : Assets::Index().AllOfKind("template")) {
        if (info->Key.starts_with(prefix)) keys.push_back(info->Key);
    }
    return keys;
}

void AddLooks(Sheet& sheet) {
    for (const std::string_view kind : {MaleCharacter, FemaleCharacter, MaleCharacter_Side, FemaleCharacter_Side}) {
        const EGender gender = kind.starts_with("Male") ? EGender::Male : EGender::Female;
        const auto faces = CharacterCustomization::AllOf(gender, ECustomizationType::EyesLips);
        size_t next = 0;
        for (const std::string& hair : CharacterCustomization::AllOf(gender, ECustomizationType::Hair)) {
            Character& figure = sheet.Add(kind);
            // The face uses the old value of next and the hair the new one. The first figure has
            // face 0 and hair in the default Color(), the second has face 1 (or 0 again if there
            // is just one) and tinted hair, and so on in turn. There must be a face for each
            // gender that has hair, or the remainder divides by zero.
            figure.UpdateCustomization(faces[next++ % faces.size()], Color());
            figure.UpdateCustomization(hair, next % 2 ? Color() : Color::FromHex(0x605058));
        }
    }
    // From here on 19 figures are fixed: four with hats, two in uniform and 13 plain. Of the 39
    // cells on the sheet that leaves 20 for the hair above, over all four kinds.
    PutOnHat(sheet.Add(MaleCharacter), "PoliceHat");
    PutOnHat(sheet.Add(CivilianMale), "PoliceHat");
    PutOnHat(sheet.Add(CivilianMale), "HardHat", Color::FromHex(0xf0c800));
    PutOnHat(sheet.Add(FemaleCharacter_Side), "NurseHat");
    sheet.Add(MaleCharacter).Plain->WearUniform("Guard");
    sheet.Add(CivilianMale).Plain->WearUniform("Waiter");
    for (int i = 0; i < 13; ++i) sheet.Add(CivilianMale);
}

// Each face in each of its looks.
void AddFaces(Sheet& sheet) {
    constexpr int LOOKS = 7;
    for (const std::string_view kind : {MaleCharacter, MaleCharacter_Side, FemaleCharacter, FemaleCharacter_Side}) {
        const EGender gender = kind.starts_with("Male") ? EGender::Male : EGender::Female;
        const auto faces = CharacterCustomization::AllOf(gender, ECustomizationType::EyesLips);
        // Look and face step on together: with three faces, looks 0 to 6 take faces 0, 1, 2, 0, 1,
        // 2, 0. Seven looks are half of the 14 columns, so the men fill the first row and the
        // women the second.
        for (int look = 0; look < LOOKS; ++look) {
            Character& figure = sheet.Add(kind);
            figure.UpdateCustomization(faces[look % faces.size()], Color());
            // The look is chosen after the freeze, since an animator that still runs could put
            // another frame in its place.
            sheet.Freeze(figure);
            figure.Owner().FindChild("Look")->Find<Flipbook>()->Show(look);
        }
    }
}

// Six weapons in the loop and one after it make seven figures for each kind, so with seven columns
// each kind has a row to itself.
void AddGrips(Sheet& sheet) {
    for (const std::string_view kind : {MaleCharacter, FemaleCharacter}) {
        for (const char* weapon : {"03_001", "03_009", "03_024", "03_030", "03_054", "03_041"}) {
            sheet.Add(kind).UpdateWeapon(weapon, false);
        }
        sheet.Add(kind).UpdateWeapon("03_022", true);
    }
}

void AddClothes(Sheet& sheet) {
    constexpr std::string_view FIRST_FOR_MEN = "08_020";
    for (const bool bInProfile : {false, true}) {
        for (const std::string& key : KeysStartingWith("08_")) {
            // Keys are compared as text, which works because the numbers are padded to the same
            // length: 08_006 sorts before 08_020 and goes to a woman, 08_030 to a man. A new key
            // must keep three digits and the right side of the border.
            const bool bIsForMen = key >= FIRST_FOR_MEN;
            Character& figure = bInProfile ? sheet.Add(bIsForMen ? MaleCharacter_Side : FemaleCharacter_Side)
                                           : sheet.Add(bIsForMen ? MaleCharacter : FemaleCharacter);
            // Each key is shown twice, first from the front and later walking in profile, so the
            // 52 cells of the sheet hold up to 26 keys.
            figure.UpdateClothes(key, UNDYED.contains(key) ? Color() : sheet.Dye());
            if (bInProfile) figure.AnimInstance->UpdateAnimationState(Walk);
        }
    }
}

void AddArms(Sheet& sheet) {
    const std::vector<std::string> gear = KeysStartingWith("05_");
    for (const std::string_view kind : {MaleCharacter, FemaleCharacter}) {
        // Gear is handed out by position and starts again for each kind. With 20 weapons and 15
        // pieces of gear, the last five figures carry just a weapon; gear beyond the number of
        // weapons is not shown. The sheet has 24 cells for each kind, two of them for the figures
        // after the loop, so 22 weapons fit.
        size_t next = 0;
        for (const std::string& weapon : KeysStartingWith("03_")) {
            Character& figure = sheet.Add(kind);
            figure.UpdateWeapon(weapon, false);
            if (next < gear.size()) figure.UpdateGear(gear[next++], Color());
        }
        sheet.Add(kind).UpdateWeapon("03_009", true);
        sheet.Add(kind).UpdateWeapon("03_024", true);
    }
}

// A figure in a state, frozen at some fractions of its clip.
struct Strip {
    std::string_view Kind;
    EAnimationState State;
    // Each moment becomes a figure of its own, from 0 for the start of the clip to 1 for its end.
    std::vector<float> Moments;
};

// These make 39 figures, for a sheet of 40 cells.
const std::vector<Strip> EVERYDAY{{CivilianMale, Walk, {0, 0.1f, 0.2f, 0.3f, 0.4f}},
                                  {CivilianMale, Smoke, {0, 0.4f}},
                                  {MaleCharacter_Side, LeanSmoke, {0.4f}},
                                  {FemaleCharacter_Side, Listening, {0.26f}},
                                  {FemaleCharacter_Side, SunbathOnHood, {0}},
                                  {CivilianMale, Texting, {0.1f}},
                                  {FemaleCharacter_Side, Texting, {0.5f}},
                                  {CivilianMale, Phone, {0.3f}},
                                  {FemaleCharacter_Side, Phone, {0}},
                                  {CivilianMale, ShowingJewels, {0.3f}},
                                  {FemaleCharacter_Side, Typing, {0}},
                                  {FemaleCharacter_Side, TypingAndListening, {0.5f}},
                                  {CivilianMale, Talking1, {0.3f}},
                                  {CivilianMale, Talking2, {0.2f}},
                                  {CivilianMale, Talking3, {0.2f}},
                                  {CivilianMale, Waiting1, {0.07f}},
                                  {CivilianMale, Waiting2, {0.5f}},
                                  {CivilianMale, Drinking, {0, 0.6f}},
                                  {CivilianMale, DrinkAndTalk, {0.1f, 0.66f}},
                                  {FemaleCharacter_Side, DrinkAndTalk, {0, 0.7f}},
                                  {FemaleCharacter_Side, Mannequin, {0}},
                                  {CivilianMale, Slots1, {0.2f}},
                                  {CivilianMale, Slots2, {0.6f}},
                                  {MaleCharacter_Side, Spin, {0.33f, 0.56f}},
                                  {MaleCharacter_Side, Jail, {0}},
                                  {FemaleCharacter_Side, Jail, {0.6f}},
                                  {FemaleCharacter_Side, Sitting, {0}},
                                  {CivilianMale, Clerk, {0}},
                                  {MaleCharacter, Guard1, {0}},
                                  {MaleCharacter, Guard2, {0}}};

// These make 32 figures and fill the 8 by 4 sheet exactly. Another moment needs another row in
// DrawSheets.
const std::vector<Strip> CRIMES{{MaleCharacter_Side, CashRegisterIdle, {0}},
                                {MaleCharacter_Side, AttackClerk, {0.24f, 0.35f}},
                                {MaleCharacter_Side, CashRegisterHit, {0.32f, 0.45f}},
                                {FemaleCharacter_Side, TakeMoneyIdle, {0}},
                                {FemaleCharacter_Side, TakeMoney, {0.2f, 0.36f, 0.85f}},
                                {MaleCharacter_Side, JewelryStoreIdle, {0}},
                                {MaleCharacter_Side, JewelryStoreHit, {0.36f, 0.5f}},
                                {MaleCharacter_Side, TakeJewelry, {0.3f, 0.48f, 0.6f, 0.78f}},
                                {CivilianMale, CashRegisterIdle, {0}},
                                {CivilianMale, AttackClerk, {0.33f, 0.5f, 1}},
                                {MaleCharacter_Side, Busted2Cop1, {0, 0.14f, 0.3f, 0.4f}},
                                {FemaleCharacter, Busted1Criminal, {0.3f, 1}},
                                {CivilianMale, Busted1Cop1, {0.25f}},
                                {MaleCharacter_Side, Busted1Cop2, {0}},
                                {MaleCharacter_Side, Busted2Criminal, {0, 0.9f}},
                                {MaleCharacter_Side, Busted2Cop2, {0.4f, 0.9f}}};

// What the robberies and the arrest put in a hand, and where.
void GiveLootOrGun(Character& figure, EAnimationState state) {
    const auto give = [&](std::string_view hand, std::string_view prop, const Socket& placement) {
        figure.ShowProp(hand, Sprite::Named(prop), placement);
    };
    if (state == TakeMoney) give("RightHand", "MoneyStack", {{1.709f, 0.011f}, {0, 0, -199}, {0.75f, 0.75f, 1}});
    if (state == TakeJewelry) give("RightHand", "Diamonds", {{1.59f, 0.01f}, {0, 0, 89}});
    if (state == Busted1Cop1) give("LeftHand", "busted-cop1-gun", {{1.913f, -0.065f}, {0, 0, 21}, {0.27f, -0.27f, 1}});
    if (state == Busted1Cop2) give("LeftHand", "busted-cop2-gun", {{1.8f, -0.02f}, {0, 0, -143}, {0.3f, 0.3f, 1}});
    // This goes by the order of the enumerators: a state added after Busted1Criminal gets the hat
    // too, unless it is ruled out here.
    if (state > Busted1Criminal && state != Busted2Criminal) PutOnHat(figure, "PoliceHat");
}

// Adds one figure for each moment of each strip. The state is set first, because it decides which
// clip is current when the animator is asked for it below.
void AddStrips(Sheet& sheet, const std::vector<Strip>& strips) {
    for (const auto& [kind, state, moments] : strips) {
        for (const float moment : moments) {
            Character& figure = sheet.Add(kind);
            figure.AnimInstance->UpdateAnimationState(state);
            GiveHandProp(figure, state);
            GiveLootOrGun(figure, state);
            if (state == Sitting || state == Mannequin) figure.UpdateClothes("08_001", sheet.Dye());
            // As the jewelry robbery and the arrest do.
            if (state >= JewelryStoreIdle && state <= Busted1Criminal) figure.FlipRightHandIK(state != Busted1Criminal);
            if (state == Busted1Criminal) figure.FlipLeftHandIK(true);

            Animator& animator = *figure.AnimInstance->AnimController;
            // Starts the clip at the moment, such as a tenth of the way in for 0.1, and the zero
            // speed then holds it there while Save waits.
            animator.Play(animator.CurrentClip(), moment);
            animator.Speed = 0;
        }
    }
}

void DrawSheets(const std::filesystem::path& folder) {
    playtest::Session session({.ScreenSize = SHEET_SIZE});
    // The sheets share one session but are made, filled and saved one at a time, so each launches
    // the session again and counts its figures from zero. The columns and rows given must leave a
    // cell for every figure that the fill adds.
    const auto draw = [&](std::string_view name, int columns, int rows, const std::function<void(Sheet&)>& fill) {
        Sheet sheet(session, columns, rows);
        fill(sheet);
        sheet.Save(folder / fmt::format("figures-{}.png", name));
    };
    draw("looks", 13, 3, AddLooks);
    draw("faces", 14, 2, AddFaces);
    draw("grips", 7, 2, AddGrips);
    draw("clothes", 13, 4, AddClothes);
    draw("arms", 12, 4, AddArms);
    draw("everyday", 10, 4, [](Sheet& sheet) { AddStrips(sheet, EVERYDAY); });
    draw("crimes", 8, 4, [](Sheet& sheet) { AddStrips(sheet, CRIMES); });
}

}  // namespace
}  // namespace game

int main(int argc, char** argv) {
    try {
        // The first argument is the folder for the pictures; without it they go to the current
        // one.
        game::DrawSheets(argc > 1 ? argv[1] : ".");
    } catch (const std::exception& error) {
        fmt::print(stderr, "brackenfold-figure-sheets: {}\n", error.what());
        return EXIT_FAILURE;
    }
}
