#pragma once

#include <string_view>
#include <vector>

#include "game/avatar/pieces/WornPiece.h"

namespace game {

// What a figure looks like where nothing has been put on it: its skin, and the face, hair, top and bottom that stand in
// for empty slots. Where its template offers several styles or colours, each figure draws its own.
class PlainLook : public Component {
public:
    // Shows the stand-ins whose slots are empty, and takes away the others.
    void Refresh();
    // "Police", "Guard", "Worker" or "Waiter". For men only.
    void WearUniform(std::string_view uniform);
    // Makes room for a hat.
    void RemoveHair();

    void Describe(Fields& fields) override;

private:
    struct StandIn {
        Ref<WornPiece> Piece;
        // Sets laid out like the piece's own. All come with the spawn, so that choosing one stalls no frame.
        std::vector<Held<SpriteSet>> Styles;
        std::vector<Color> Colors{Color()};
        Color Tint;

        void Choose();
        void Show(Character& figure, bool bIsNeeded) const;
        void Describe(Fields& fields) { FIELDS(Piece, Styles, Colors); }
    };

    void OnCreated() override;

    StandIn PlainFace, PlainHair, PlainTop, PlainBottom;
    std::vector<Ref<SpriteRenderer>> Skin;
    std::vector<Color> SkinColors{Color()};
    std::vector<Ref<SpriteRenderer>> Shoes;
    std::vector<Color> ShoeColors{Color()};
    bool bWearsHat = false;
};

}  // namespace game
