/*
 * A profile is turned into a rendered figure and lines of text. The figure is finished later
 * through a callback, while the texts are set at once, and closing the tab takes the figure off
 * the camera.
 */
#include "game/charmenu/tabs/ProfileTab.h"

#include <fmt/ranges.h>

#include "engine/templates/Fields.h"
#include "game/charmenu/SpeedText.h"
#include "game/frame/text/Localization.h"
#include "rules/JSArray.h"
#include "strings/Formats.h"

namespace game {

void ProfileTab::OnDisabled() {
    if (RenderCamera) RenderCamera->RemoveRenderedObject();
}

void ProfileTab::ShowFigure(EGender gender, const Appearance_Json& look) {
    // Switched on before the request, because a callback that ran at once would otherwise be
    // undone and the circle would stay.
    Loading->SetActive(true);
    RenderCamera->RenderCharacter(gender, look, Bound(this, [this] { Loading->SetActive(false); }));
}

// The list is the gang's name and the key of the member's role. A name with commas comes in several parts.
void ProfileTab::ShowGang(const std::optional<std::string>& gang) {
    const auto parts = SplitJSArray(gang.value_or(""));
    // A player without a gang, or a list too short for both name and role, gets the placeholder.
    if (!parts || parts->size() < 2) return GangText->SetLiteral(std::string(Formats::EmptyField));
    // The last part is the role and the rest is the name: "A", "B", "boss" gives A and B joined by
    // the comma, then the separator and the text for "boss".
    GangText->SetLiteral(fmt::format("{}{}{}", fmt::join(parts->begin(), parts->end() - 1, Formats::Comma),
                                     Formats::Seperator, Localization::Text(parts->back())));
}

void ProfileTab::ShowScores(int64_t speedPoints, int shootingRange, int kdScore, int speedRecord) {
    SpeedPointsText->SetText(Format(Formats::Number, speedPoints));
    ShootingRangeText->SetText(Format(Formats::Number, shootingRange));
    KDScoreText->SetText(Format(Formats::Number, kdScore));
    SpeedRecordText->SetText(GetSpeedRecordText(speedRecord));
}

void ProfileTab::HideRecords() {
    for (const auto& text : {ShootingRangeText, KDScoreText, SpeedRecordText}) {
        text->SetText(std::string(Formats::EmptyField));
    }
}

void ProfileTab::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(RenderCamera, Loading, Badge, GangText, SpeedPointsText, ShootingRangeText, KDScoreText, SpeedRecordText);
}

}  // namespace game
