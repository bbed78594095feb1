#include "game/avatar/PlainLook.h"

#include "game/avatar/Character.h"

namespace game {
namespace {

constexpr Color UNIFORM_SHOE_COLOR = Color::FromHex(0x4a4658);

void Paint(const std::vector<Ref<SpriteRenderer>>& renderers, Color color) {
    for (const Ref<SpriteRenderer>& renderer : renderers) renderer->SetColor(color);
}

}  // namespace

void PlainLook::Refresh() {
    Character& figure = *Owner().Find<Character>();
    const bool bWearsOutfit = figure.Dress || figure.SpecialClothes;
    PlainFace.Show(figure, !figure.EyesLips);
    PlainHair.Show(figure, !figure.Hair && !bWearsHat);
    PlainTop.Show(figure, !figure.TopClothes && !bWearsOutfit);
    PlainBottom.Show(figure, !figure.BottomClothes && !bWearsOutfit);
}

void PlainLook::WearUniform(std::string_view uniform) {
    for (const auto& [standIn, part] : {std::pair(&PlainTop, "Top"), std::pair(&PlainBottom, "Bottom")}) {
        standIn->Piece->Erase();
        standIn->Piece->Restyle(fmt::format("{}{}", uniform, part));
        standIn->Tint = Color();
    }
    Paint(Shoes, UNIFORM_SHOE_COLOR);
    Refresh();
}

void PlainLook::RemoveHair() {
    bWearsHat = true;
    Refresh();
}

void PlainLook::Describe(Fields& fields) {
    FIELDS(PlainFace, PlainHair, PlainTop, PlainBottom, Skin, SkinColors, Shoes, ShoeColors);
}
REGISTER_COMPONENT(PlainLook);

void PlainLook::OnCreated() {
    Paint(Skin, Random::Looks().Pick(SkinColors));
    Paint(Shoes, Random::Looks().Pick(ShoeColors));
    for (StandIn* standIn : {&PlainFace, &PlainHair, &PlainTop, &PlainBottom}) standIn->Choose();
    Refresh();
}

void PlainLook::StandIn::Choose() {
    if (!Styles.empty()) Piece->Restyle(Random::Looks().Pick(Styles).Key());
    Tint = Random::Looks().Pick(Colors);
}

void PlainLook::StandIn::Show(Character& figure, bool bIsNeeded) const {
    if (!bIsNeeded) return Piece->Erase();
    if (Piece->OwnCharacter) return;
    Piece->DrawOn(figure);
    Piece->UpdateColor(Tint);
}

}  // namespace game
