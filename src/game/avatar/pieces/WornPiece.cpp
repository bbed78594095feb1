#include "game/avatar/pieces/WornPiece.h"

#include "game/avatar/Character.h"

namespace game {

bool WornPiece::AttachTo(Character& figure, EAttachMode mode) {
    std::vector<WornPiece*> rivals = Rivals(figure);
    std::erase(rivals, this);
    if (mode == EAttachMode::Initialization && !rivals.empty()) {
        Owner().Destroy();
        return false;
    }
    for (WornPiece* rival : rivals) rival->Remove();
    SetSlot(figure, true);
    figure.Plain->Refresh();
    DrawOn(figure);
    return true;
}

void WornPiece::UpdateColor(Color color) {
    ForEachSocket(MainLayer.On, [&](SpriteRenderer& socket, auto&) { socket.SetColor(color); });
}

void WornPiece::ChangeVisibility(bool bIsVisible) {
    Show(MainLayer.On, bIsVisible);
    for (const Layer& layer : ExtraLayers) Show(layer.On, bIsVisible);
}

void WornPiece::DrawOn(Character& figure) {
    OwnCharacter = &figure;
    Draw(*MainLayer.Sprites, MainLayer.On);
    for (const Layer& layer : ExtraLayers) Draw(*layer.Sprites, layer.On);
}

void WornPiece::Erase() {
    Clear(MainLayer.On);
    for (const Layer& layer : ExtraLayers) Clear(layer.On);
    OwnCharacter = nullptr;
}

void WornPiece::Restyle(std::string_view key) {
    for (Layer& layer : ExtraLayers) {
        const std::string_view suffix = layer.Sprites.Key().substr(MainLayer.Sprites.Key().size());
        layer.Sprites = Assets::HoldNow<SpriteSet>(fmt::format("{}{}", key, suffix));
    }
    MainLayer.Sprites = Assets::HoldNow<SpriteSet>(key);
}

void WornPiece::Remove() {
    if (Character* figure = OwnCharacter.Get()) {
        Erase();
        SetSlot(*figure, false);
        figure->Plain->Refresh();
    }
    Owner().Destroy();
}

void WornPiece::ForEachSocket(const Placements& placements,
                              const std::function<void(SpriteRenderer&, const PiecePlacement&)>& visit) const {
    const Character* figure = OwnCharacter.Get();
    if (!figure) return;
    for (const PiecePlacement& placement : placements) {
        if (placement.View.value_or(figure->View) != figure->View) continue;
        if (placement.Gender.value_or(figure->Gender) != figure->Gender) continue;
        if (SpriteRenderer* socket = figure->FindSocket(placement.SocketName)) visit(*socket, placement);
    }
}

void WornPiece::Draw(const SpriteSet& sprites, const Placements& placements) const {
    ForEachSocket(placements, [&](SpriteRenderer& socket, const PiecePlacement& placement) {
        socket.SetSprite(sprites[placement.SpriteIndex]);
        placement.ApplyTo(socket.Owner());
    });
}

void WornPiece::Show(const Placements& placements, bool bIsVisible) const {
    ForEachSocket(placements, [&](SpriteRenderer& socket, auto&) { socket.SetEnabled(bIsVisible); });
}

// The next piece or prop on a socket must not inherit this one's colour, or be hidden as it was.
void WornPiece::Clear(const Placements& placements) const {
    ForEachSocket(placements, [](SpriteRenderer& socket, auto&) {
        socket.SetSprite({});
        socket.SetColor({});
        socket.SetEnabled(true);
    });
}

void WornPiece::Describe(Fields& fields) {
    FIELDS(MainLayer, ExtraLayers);
}

void WornPiece::PiecePlacement::Describe(Fields& fields) {
    Socket::Describe(fields);
    fields.Add("Socket", SocketName);
    fields.Add("Sprite", SpriteIndex);
    FIELDS(View, Gender);
}

}  // namespace game
