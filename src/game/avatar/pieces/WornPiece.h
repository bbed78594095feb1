#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/render/SpriteRenderer.h"
#include "game/avatar/Socket.h"

namespace game {

class Character;

// Whether a new piece replaces what it excludes, or yields to it as the stored look does.
enum class EAttachMode { Replace, Initialization };

// Something that a figure wears or holds. It has no renderer: it puts its sprites on the figure's sockets. It is
// spawned under its id as a child of the figure, with all its assets, and lets go of them as it is destroyed.
class WornPiece : public Component {
public:
    // Takes its slot and draws itself. False if it has yielded instead, and then it is destroyed.
    bool AttachTo(Character& figure, EAttachMode mode);
    virtual void UpdateColor(Color color);
    virtual void ChangeVisibility(bool bIsVisible);

    // These leave the slots alone, for the pieces that stand in on a bare figure.
    virtual void DrawOn(Character& figure);
    void Erase();
    // Changes to sprite sets that are laid out alike. Each extra set is named after the main one.
    void Restyle(std::string_view key);

    void Describe(Fields& fields) override;

    std::string ItemID;
    Ref<Character> OwnCharacter;

protected:
    // One sprite on one socket, for the figures that match.
    struct PiecePlacement : Socket {
        std::string SocketName;
        int SpriteIndex = 0;
        std::optional<ECharacterSide> View;
        std::optional<EGender> Gender;

        void Describe(Fields& fields);
    };
    using Placements = std::vector<PiecePlacement>;

    struct Layer {
        Held<SpriteSet> Sprites;
        Placements On;

        void Describe(Fields& fields) { FIELDS(Sprites, On); }
    };

    // The pieces on the figure that cannot be worn with this one.
    virtual std::vector<WornPiece*> Rivals(const Character& figure) const = 0;
    static std::vector<WornPiece*> Occupant(const Ref<WornPiece>& slot) {
        return slot ? std::vector{slot.Get()} : std::vector<WornPiece*>();
    }
    virtual void SetSlot(Character& figure, bool bIsWorn) = 0;
    // Clears its sockets, empties its slot and destroys it.
    virtual void Remove();

    // Visits the placements that suit the figure, if there is one, and whose sockets it has.
    void ForEachSocket(const Placements& placements,
                       const std::function<void(SpriteRenderer&, const PiecePlacement&)>& visit) const;
    void Draw(const SpriteSet& sprites, const Placements& placements) const;
    void Show(const Placements& placements, bool bIsVisible) const;
    void Clear(const Placements& placements) const;

    // Only the main layer takes the piece's colour.
    Layer MainLayer;
    std::vector<Layer> ExtraLayers;
};

// A piece that shows an item of the catalog, and perhaps the player's own copy of it.
template <class Definition, class Copy>
class ItemPiece : public WornPiece {
public:
    // Either may be null. The assets came with the spawn, so the completion runs inside the call.
    void Initialize(const Definition* item, const Copy* instance, const Action& onInitializeCompleted = {}) {
        Item = item;
        ItemID = item ? item->ID : "";
        Instance = instance ? std::optional(*instance) : std::nullopt;
        Invoke(onInitializeCompleted);
    }

    const Definition* Item = nullptr;
    // As it was when the piece was initialized; the account has its present state under the same id.
    std::optional<Copy> Instance;
};

}  // namespace game
