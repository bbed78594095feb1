#include "game/avatar/Cameo.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/avatar/Extra.h"
#include "game/frame/assets/SpawnHelper.h"

namespace game {
namespace {

constexpr float FADE_TIME = 0.15f;

}  // namespace

void Cameo::OnEnabled() {
    Opacity = 0;
    Owner().Find<Image>()->SetOpacity(0);
    // The stage arrives under a holder, so that one which is no longer wanted goes with it.
    Set = &Owner().AddChild("Set");
    Set->SetParent(nullptr);
    Set->SetLocalPlacement({});
    SpawnHelper::Spawn(Stage, Set.Get(), Bound(this, [this](Object* stage) {
                           if (stage) Cast(*stage);
                       }));
}

void Cameo::OnDisabled() {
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
