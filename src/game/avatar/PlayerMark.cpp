#include "engine/templates/Fields.h"
#include "game/avatar/Character.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// Picks the player out of a crowd, with a light behind the figure and a ring round its feet. It shows only while the
// figure stands about.
class PlayerMark : public Component {
    void OnLateFrame() override {
        const Character* player = GameManager::Instance->CurrentCharacter.Get();
        const bool bIsStanding = player && player->bIsCharacterVisible && player->Owner().IsActive() &&
                                 player->AnimInstance->GetAnimationState() == EAnimationState::Idle;
        Lights->SetActive(bIsStanding);
        if (!bIsStanding) return;

        const float scale = player->Owner().LocalScale().y;
        Lights->SetPosition(player->Owner().Position() - Vec3{0, player->FeetDepth * scale});
        Lights->SetLocalScale(scale);
        for (const Ref<SpriteRenderer>& part : Parts) part->SetSortingOrder(player->GetLayerOrder() - 1);
    }

    void Describe(Fields& fields) override { FIELDS(Lights, Parts); }

    Ref<Object> Lights;
    std::vector<Ref<SpriteRenderer>> Parts;
};
REGISTER_COMPONENT(PlayerMark);

}  // namespace
}  // namespace game
