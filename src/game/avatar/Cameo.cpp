#include "game/avatar/Cameo.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"
#include "game/avatar/Extra.h"
#include "game/frame/assets/SpawnHelper.h"

namespace game {
namespace {

constexpr float FADE_TIME = 0.15f;
// More than any stage's camera sees.
constexpr float STAGE_HEIGHT = 20;

}  // namespace

void Cameo::OnEnabled() {
    Opacity = 0;
    Owner().Find<Image>()->SetOpacity(0);
    // The stage arrives under a holder, so that one which is no longer wanted goes with it.
    Set = &Owner().AddChild("Set");
    Set->SetParent(nullptr);
    Set->SetLocalPlacement(FreeGround());
    Roster<Cameo>::Join(*this);
    SpawnHelper::Spawn(Stage, Set.Get(), Bound(this, [this](Object* stage) {
                           if (stage) Cast(*stage);
                       }));
}

// Two may show the same stage at once, and neither must film the other's figures.
Vec3 Cameo::FreeGround() {
    Vec3 ground;
    const auto isThere = [&](const Cameo* other) { return other->Set && other->Set->Position().y == ground.y; };
    while (std::ranges::any_of(Roster<Cameo>::All(), isThere)) ground.y += STAGE_HEIGHT;
    return ground;
}

void Cameo::OnDisabled() {
    Roster<Cameo>::Leave(*this);
    if (Set) Set->Destroy();
    Film = nullptr;
}

void Cameo::Cast(Object& stage) {
    const std::vector<Extra*> cast = stage.FindAllInChildren<Extra>();
    if (Object* stand = stage.FindChild("Prop")) {
        stand->Find<SpriteRenderer>()->SetSprite(Prop);
    } else if (Prop && !cast.empty()) {
        cast.front()->Prop = Prop;
    }
    PendingLoads loads;
    for (Extra* extra : cast) extra->Initialize(loads.Expect());
    loads.WhenAllDone(Bound(this, [this, camera = Ref(stage.FindInChildren<Camera>())] { Film = camera; }));
}

void Cameo::OnLateFrame() {
    if (!Film) return;
    Opacity = MoveToward(Opacity, 1.f, Time::Delta() / FADE_TIME);
    Image& screen = *Owner().Find<Image>();
    screen.SetSprite(Film->Picture());
    screen.SetOpacity(Opacity);
}

void Cameo::Describe(Fields& fields) {
    FIELDS(Stage);
}
REGISTER_COMPONENT(Cameo, .Needs = "Image");

}  // namespace game
