// The small things in a place that move by themselves or answer a tap just for fun.

#include "engine/render/ParticleSystem.h"
#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/TimeText.h"
#include "game/frame/world/Interactable.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// A row of rockets, lit one by one. Its times are those of its sound.
class Fireworks : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override {
        if (!Flight.IsRunning() && CurrentIndex < FireworksTranforms.size()) Flight = StartRoutine(Fire());
    }

    void Describe(Fields& fields) override { FIELDS(FireworksTranforms, FireworksFuses, FireworksExplosion); }

private:
    static constexpr float EXPLOSION_HEIGHT = 12.5f;
    static constexpr float FLYING_TIME = 1.637f;
    static constexpr float EXPLOSION_TIME = 3.111f;
    static constexpr float END_TIME = 4.5f;

    Routine Fire() {
        const Ref<Object> rocket = FireworksTranforms[CurrentIndex];
        const Vec3 start = rocket->Position();
        FireworksFuses.at(CurrentIndex)->Play();
        SoundManager::PlayOneShotSFX(Sounds::Fireworks);

        for (float time = 0; time < EXPLOSION_TIME; time += Time::Delta()) {
            const float flown = Utility::LinearGraph(FLYING_TIME, 0, EXPLOSION_TIME, 1, time, true);
            rocket->SetPosition(start + Vec3(0, EXPLOSION_HEIGHT * flown * flown));
            co_await NextFrame();
        }
        rocket->SetActive(false);
        FireworksExplosion->Play();
        co_await Seconds(END_TIME - EXPLOSION_TIME);
        ++CurrentIndex;
    }

    std::vector<Ref<Object>> FireworksTranforms;
    std::vector<Ref<ParticleSystem>> FireworksFuses;
    Ref<ParticleSystem> FireworksExplosion;
    size_t CurrentIndex = 0;
    RoutineHandle Flight;
};
REGISTER_COMPONENT(Fireworks);

// A painted heart that gives off small ones.
class ValentinesDayHeart : public Component, public IInteractable {
public:
    void OnClick(const TapHit&) override { HeartParticle->Play(); }
    void Describe(Fields& fields) override { FIELDS(HeartParticle); }

private:
    Ref<ParticleSystem> HeartParticle;
};
REGISTER_COMPONENT(ValentinesDayHeart);

// A wall clock that shows the player's own time.
class Clock : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(HourHand, MinuteHand); }

private:
    static constexpr float ONE_HOUR_ANGLE = 30;
    static constexpr float ONE_MINUTE_ANGLE = 6;

    void OnCreated() override { StartRoutine(Tick()); }

    void OnApplicationResume() override {
        StopAllRoutines();
        StartRoutine(Tick());
    }

    Routine Tick() {
        while (true) {
            const auto time = GetLocalTimeOfDay(Time::Now());
            MinuteHand->SetLocalAngle(-ONE_MINUTE_ANGLE * time.minutes().count());
            HourHand->SetLocalAngle(-ONE_HOUR_ANGLE * ((time.hours() + time.minutes()) / 1.0h));
            co_await Seconds((1min - time.seconds()).count());
        }
    }

    Ref<Object> HourHand;
    Ref<Object> MinuteHand;
};
REGISTER_COMPONENT(Clock);

}  // namespace
}  // namespace game
