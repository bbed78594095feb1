#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/AnimationClip.h"
#include "engine/assets/Held.h"

namespace engine {

// Clips, and the rules by which parameters choose among them. It is shared; what plays is kept by each `Animator`.
class AnimationController : public Asset {
public:
    static constexpr std::string_view KIND = "controller";

    // Whole numbers and flags are kept as floats, too.
    struct Parameter {
        std::string Name;
        float Default = 0;
    };

    struct Condition {
        enum class EComparison { Equal, NotEqual, Less, AtLeast };
        // Subjects that are not parameters: the seconds spent in the clip, and how many of its lengths that is.
        static constexpr int ELAPSED = -1;
        static constexpr int PROGRESS = -2;

        bool Accepts(float subject) const;

        int Subject = 0;
        EComparison Comparison{};
        float Value = 0;
    };

    struct Transition {
        // From any clip, when empty.
        std::optional<int> From;
        int To = 0;
        float Fade = 0;
        std::vector<Condition> Conditions;
    };

    // Plays one clip at a time, over the layers before it. Of its transitions only the first that applies counts.
    struct Layer {
        int Start = 0;
        std::vector<Transition> Transitions;
    };

    explicit AnimationController(const AssetInfo& info);

    // Both throw when there is none of that name.
    int FindParameter(std::string_view name) const;
    int FindClip(std::string_view name) const;

    std::vector<Parameter> Parameters;
    std::vector<AnimationChannel> Channels;
    std::vector<AnimationClip> Clips;
    std::vector<Layer> Layers;
};

}  // namespace engine
