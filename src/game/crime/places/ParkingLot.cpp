#include "engine/render/SpriteRenderer.h"
#include "engine/templates/Fields.h"
#include "game/frame/Game.h"

namespace game {
namespace {

// Two parking spaces. On each visit one of them is taken, or the other, or both: by different cars, if there are any.
class ParkingLot : public Component {
public:
    void Describe(Fields& fields) override { FIELDS(Spaces, Cars); }

private:
    void OnCreated() override {
        Random& random = Random::Looks();
        // One draw more than there are spaces, which leaves none empty.
        const int empty = random.Range(0, SPACES + 1);
        const size_t first = random.Index(Cars);
        for (int i = 0; i < SPACES; ++i) {
            if (i != empty) Spaces[i]->SetSprite(Cars[(first + i) % Cars.size()]);
        }
    }

    static constexpr int SPACES = 2;

    std::array<Ref<SpriteRenderer>, SPACES> Spaces;
    std::vector<Sprite> Cars;
};
REGISTER_COMPONENT(ParkingLot);

}  // namespace
}  // namespace game
