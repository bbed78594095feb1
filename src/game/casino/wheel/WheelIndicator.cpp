#include "engine/templates/Fields.h"
#include "game/frame/sound/SoundManager.h"
#include "rules/casino/Wheel.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// Each peg knocks the pointer so many degrees aside, and it springs back at so many a second.
constexpr float KICK = 24;
constexpr float RETURN_SPEED = 260;

// The prize wheel's pointer, which clicks over the peg between one section and the next.
class WheelIndicator : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Wheel); }

private:
    int SectionUnder() const { return static_cast<int>(WrapAngle(Wheel->LocalAngle()) / 360 * WHEEL_SECTIONS); }

    void OnSetUp() override { Section = SectionUnder(); }

    void OnFrame() override {
        Owner().SetLocalAngle(MoveToward(Owner().LocalAngle(), 0, RETURN_SPEED * Time::Delta()));
        if (SectionUnder() == Section) return;
        Section = SectionUnder();
        Owner().SetLocalAngle(KICK);
        SoundManager::PlayOneShotSFX(Sounds::WheelSpin);
    }

    Ref<Object> Wheel;
    int Section = 0;
};
REGISTER_COMPONENT(WheelIndicator);

}  // namespace
}  // namespace game
