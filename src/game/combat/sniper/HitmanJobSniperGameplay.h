#pragma once

#include "engine/render/Camera.h"
#include "game/combat/ShotEffect.h"
#include "game/combat/jobs/HitmanJobGameplay.h"
#include "game/combat/sniper/HitmanJobSniperBuilding.h"
#include "game/combat/sniper/SniperCrowd.h"
#include "game/combat/sniper/SniperView.h"

namespace engine {
class TapShape;
}

namespace game {

class HitmanJobSniperUI;

// A hitman job with one bullet, for one man in a crowd at a skyline's windows. See docs/combat.md.
class HitmanJobSniperGameplay : public HitmanJobGameplay {
public:
    // What a bullet would meet at that point, or null.
    static TapShape* ShapeAt(Vec2 point);

    // At the middle of the view. It ends the job.
    void Fire();

    void FreeMemory() override;
    void Describe(Fields& fields) override;

    SkylineDesign Design;
    Ref<SniperCrowd> Crowd;
    Ref<SniperView> View;
    Ref<Camera> RenderCamera;
    Ref<HitmanJobSniperUI> GameplayUI;

private:
    Routine InitializeGameplay() override;
    void ShowSky(const Skyline& skyline);
    void OnScreenOpened(HitmanJobSniperUI& screen);
    void HitFigure(Character& figure, bool bInTheHead, Vec2 point);
    void HitWall(const HitmanJobSniperBuilding& building, Vec2 point);
    void OnTimeUp();
    bool CeaseFire();

    HitmanJobSniperBuilding::Pictures Pictures;
    std::vector<Ref<HitmanJobSniperBuilding>> Buildings;
    Ref<ShotEffect> HitEffect, MissEffect;
    Ref<SpriteRenderer> Background;
    // What the bullet leaves behind.
    Ref<SpriteRenderer> Hole, Cracks, Stain;
};

}  // namespace game
