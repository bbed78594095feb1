/*
 * Rubs a cover away under a moving touch by clearing pixels in a copy of its sprite, and keeps the
 * share that is gone. Initialize makes the copy, OnFrame erases along the touch's path, and Stop
 * drops the copy, after which touches do nothing until the next Initialize.
 */
#include "game/casino/scratchcards/ScratchArea.h"

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "engine/ui/UserInterface.h"
#include "game/frame/ColorLibrary.h"
#include "strings/Formats.h"

namespace game {
namespace {

// A pixel that is no more opaque than this counts as scratched away.
constexpr float SCRATCHED_ALPHA = 0.1f;

}  // namespace

void ScratchArea::Initialize() {
    Cover->SetSprite(CopyTexture.emplace(CoverSprite).AsSprite());
    ScratchedPixels = 0;
    ShowPercent();
}

void ScratchArea::OnFrame() {
    // A size of 0 would also make the steps below 0 long, and their loop would never reach its
    // end.
    if (!CopyTexture || ScratchSize <= 0 || Input::Touches().empty()) return;
    const Touch& touch = Input::Touches().front();
    if (touch.Phase != ETouchPhase::Moved || UserInterface::Get().ObjectAt(touch.Position) != &Cover->Owner()) return;

    const int scratchedBefore = ScratchedPixels;
    // All the way that the finger came in this frame, so that a quick stroke leaves a stripe and not a row of dots.
    const Vec2 from = PixelAt(touch.Position - touch.Delta);
    const Vec2 to = PixelAt(touch.Position);
    // Steps of half the radius make the discs overlap: with a ScratchSize of 20 they lie 10 pixels
    // apart. The loop leaves out the end point, which is erased after it.
    for (Vec2 pixel = from; pixel != to; pixel = MoveToward(pixel, to, ScratchSize / 2.f)) Erase(pixel);
    Erase(to);
    if (ScratchedPixels > scratchedBefore && !Rasp->IsPlaying()) Rasp->Play();
    ShowPercent();
}

Vec2 ScratchArea::PixelAt(Vec2 screenPoint) const {
    return CoverTransform->FractionAt(screenPoint) * Vec2{float(CopyTexture->Width()), float(CopyTexture->Height())};
}

void ScratchArea::Erase(Vec2 pixel) {
    const int x = static_cast<int>(pixel.x);
    const int y = static_cast<int>(pixel.y);
    for (int j = -ScratchSize; j < ScratchSize; ++j) {
        for (int i = -ScratchSize; i < ScratchSize; ++i) {
            const bool bIsUnderFinger = i * i + j * j < ScratchSize * ScratchSize;
            // A pixel that is already clear is passed over, so overlapping discs count it once.
            if (!bIsUnderFinger || CopyTexture->Get(x + i, y + j).a <= SCRATCHED_ALPHA) continue;
            CopyTexture->Set(x + i, y + j, ColorLibrary::WhiteTransparent);
            ++ScratchedPixels;
        }
    }
}

void ScratchArea::ShowPercent() {
    // On a cover of 200 by 100 pixels, 5000 scratched ones give 25.
    Percent = 100.f * ScratchedPixels / (CopyTexture->Width() * CopyTexture->Height());
    PercentText->UpdateParameters({Format(Formats::Percent, Percent)});
}

void ScratchArea::Describe(Fields& fields) {
    FIELDS(Cover, CoverTransform, CoverSprite, PercentText, Rasp, ScratchSize);
}
REGISTER_COMPONENT(ScratchArea);

}  // namespace game
