/*
 * Turns the text of a cooked controller into parameters, channels, clips and layers, and finds
 * parameters and clips by name. `Reader` splits the text at spaces and hands out the words
 * strictly in sequence; its `Read` overloads call one another, mostly through `All`, from whole
 * lists down to single numbers. The text carries no field names, so the order of the arguments to
 * `All` is the file format.
 */
#include "engine/animation/AnimationController.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/core/Parse.h"

namespace engine {
namespace {

// Takes the words of a cooked controller in the order in which the cook wrote them.
class Reader {
public:
    explicit Reader(std::string_view text) : Words(Split(text, " ")) {}

    void All(auto&... values) { (Read(values), ...); }

private:
    template <class T>
    T Next() {
        T value{};
        Read(value);
        return value;
    }

    template <class T>
    void Read(T& value) {
        if constexpr (std::is_enum_v<T>) {
            // An enumerator is stored as its number, so reordering an enum changes what existing
            // files mean.
            value = static_cast<T>(Next<int>());
        } else {
            const auto number = TryParse<T>(Word());
            if (!number) throw std::runtime_error("the controller is damaged");
            value = *number;
        }
    }

    void Read(std::string& value) { value = Word(); }

    template <class T>
    void Read(std::vector<T>& list) {
        // A list is its length followed by its elements: `2 0.5 1` fills a list of floats with 0.5
        // and 1.
        list.resize(Next<size_t>());
        for (T& element : list) Read(element);
    }

    // A time or an index, which is negative when there is none.
    template <class T>
    void Read(std::optional<T>& value) {
        if (const T number = Next<T>(); number >= 0) value = number;
    }

    void Read(AnimationEvent& event) {
        All(event.Time, event.Handler);
        // The argument comes as a list of none or one, so that a negative argument can be told
        // from a missing one: `0` leaves it empty and `1 -5` makes it -5.
        for (const int argument : Next<std::vector<int>>()) event.Argument = argument;
    }

    void Read(AnimationChannel& channel) { All(channel.ObjectName, channel.Property); }
    void Read(AnimationTrack::Key& key) { All(key.Time, key.Value, key.SlopeIn, key.SlopeOut); }
    void Read(AnimationTrack& track) { All(track.Channel, track.Keys); }
    void Read(AnimationClip& clip) {
        All(clip.Name, clip.Length, clip.LoopStart, clip.SpeedParameter, clip.Tracks, clip.Events);
    }
    void Read(AnimationController::Parameter& parameter) { All(parameter.Name, parameter.Default); }
    void Read(AnimationController::Condition& test) { All(test.Subject, test.Comparison, test.Value); }
    void Read(AnimationController::Transition& rule) { All(rule.From, rule.To, rule.Fade, rule.Conditions); }
    void Read(AnimationController::Layer& layer) { All(layer.Start, layer.Transitions); }

    std::string_view Word() { return Taken < Words.size() ? Words[Taken++] : std::string_view(); }

    const std::vector<std::string_view> Words;
    size_t Taken = 0;
};

template <class T>
int IndexOf(const std::vector<T>& list, std::string_view name, std::string_view kind) {
    // Of several elements with the same name, the first is found.
    const auto found = std::ranges::find(list, name, &T::Name);
    if (found == list.end()) throw std::invalid_argument(fmt::format("the controller has no {} '{}'", kind, name));
    return static_cast<int>(found - list.begin());
}

}  // namespace

AnimationController::AnimationController(const AssetInfo& info) {
    // `Reader` keeps views into this string, so it has to outlive the reading.
    const std::string text = info.ReadFile();
    Reader(text).All(Parameters, Channels, Clips, Layers);
}

int AnimationController::FindParameter(std::string_view name) const {
    return IndexOf(Parameters, name, "parameter");
}

int AnimationController::FindClip(std::string_view name) const {
    return IndexOf(Clips, name, "clip");
}

bool AnimationController::Condition::Accepts(float subject) const {
    switch (Comparison) {
        case EComparison::Equal: return subject == Value;
        case EComparison::NotEqual: return subject != Value;
        case EComparison::Less: return subject < Value;
        case EComparison::AtLeast: return subject >= Value;
    }
    return false;
}

}  // namespace engine
