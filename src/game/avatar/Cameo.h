#pragma once

#include "engine/render/Camera.h"
#include "engine/templates/TemplateLibrary.h"
#include "engine/ui/Image.h"
#include "game/frame/Game.h"

namespace game {

// Brings figures onto a screen: its image shows what the camera of a stage sees. A stage is a template with a picture
// camera and extras, far out in the world, and exists only while this is active.
class Cameo : public Component {
public:
    void Describe(Fields& fields) override;

    // Both are read as it becomes active. The prop goes to the stage's sprite named "Prop", or else to its first extra.
    AssetKey<Template> Stage;
    Sprite Prop;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnLateFrame() override;
    static Vec3 FreeGround();
    void Cast(Object& stage);

    Ref<Object> Set;
    // Once everyone is dressed.
    Ref<Camera> Film;
    float Opacity = 0;
};

}  // namespace game
