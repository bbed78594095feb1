/*
 * Reads the placement fields of a template from text, and throws TemplateError on a count of words
 * or a name that it can't use. The readers build on one another: an extent reads two lengths, and
 * the others hand plain numbers on to the readers for floats and points.
 */
#include "engine/ui/Placement.h"

#include <map>

#include "engine/templates/FieldValues.h"

namespace engine {
namespace {

// Counted from the lower left, with y upward, so "top" has a y of 1.
const std::map<std::string_view, Vec2> NAMED_POINTS{
    {"top-left", {0, 1}},    {"top", {0.5f, 1}},       {"top-right", {1, 1}},
    {"left", {0, 0.5f}},     {"center", {0.5f, 0.5f}}, {"right", {1, 0.5f}},
    {"bottom-left", {0, 0}}, {"bottom", {0.5f, 0}},    {"bottom-right", {1, 0}}};

}  // namespace

void ReadField(Length& value, std::string_view text, const FieldContext& context) {
    if (text == "auto") {
        value = {Length::EKind::Fit};
    } else if (text == "*") {
        value = {};
    } else {
        // The flag also counts as the one character to cut off: "2*" is read as a share of 2. A
        // fixed length may be 0, but "0*" is refused.
        const bool bIsShare = text.ends_with('*');
        value.Kind = bIsShare ? Length::EKind::Share : Length::EKind::Fixed;
        ReadField(value.Amount, text.substr(0, text.size() - bIsShare), context);
        if (value.Amount < 0 || (bIsShare && value.Amount == 0)) throw TemplateError("a length must be positive");
    }
}

void ReadField(Extent& value, std::string_view text, const FieldContext& context) {
    const auto words = Split(text);
    if (words.empty() || words.size() > 2) throw TemplateError("expected a width and a height");
    ReadField(value.Width, words.front(), context);
    ReadField(value.Height, words.back(), context);
}

void ReadField(Insets& value, std::string_view text, const FieldContext& context) {
    std::vector<float> sides;
    ReadField(sides, text, context);
    const size_t count = sides.size();
    if (count != 1 && count != 2 && count != 4) throw TemplateError("expected one, two or four numbers");
    // The remainder repeats what was left out: "10 20" gives left 10, top 20, right 10 (2 % 2 is
    // 0) and bottom 20 (3 % 2 is 1).
    value = {sides[0], sides[1 % count], sides[2 % count], sides[3 % count]};
}

void ReadField(Alignment& value, std::string_view text, const FieldContext& context) {
    value = {.bFills = text == "fill"};
    if (const auto named = NAMED_POINTS.find(text); named != NAMED_POINTS.end()) {
        value.Point = named->second;
    } else if (Split(text).size() == 2) {
        ReadField(value.Point, text, context);
    } else if (!value.bFills) {
        throw TemplateError(fmt::format("'{}' is not fill, center, an edge (top) or a corner (top-left)", text));
    }
}

}  // namespace engine
