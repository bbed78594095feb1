#pragma once

#include <optional>

#include "engine/audio/AudioSource.h"
#include "engine/render/WritableTexture.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

// An opaque cover that rubs away under a moving finger, and says how much of it is gone.
class ScratchArea : public Component {
public:
    // Puts a whole cover back, and takes the finger from now on.
    void Initialize();
    void Stop() { CopyTexture.reset(); }

    float GetPercent() const { return Percent; }

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    Vec2 PixelAt(Vec2 screenPoint) const;
    void Erase(Vec2 pixel);
    void ShowPercent();

    Ref<Image> Cover;
    Ref<RectTransform> CoverTransform;
    Sprite CoverSprite;
    Ref<LocalizedText> PercentText;
    Ref<AudioSource> Rasp;
    // The radius of the fingertip, in the cover's pixels.
    int ScratchSize = 0;

    std::optional<WritableTexture> CopyTexture;
    int ScratchedPixels = 0;
    float Percent = 0;
};

}  // namespace game
