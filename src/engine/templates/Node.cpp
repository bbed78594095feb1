/*
 * Reads template XML into a tree of nodes that own their strings, so the pugixml document can go
 * once it is converted. One line counter serves the whole parse, which works because Convert
 * visits elements in the order in which they stand in the text. The lookups then read a node's
 * attributes, and Set merges one more into them.
 */
#include "engine/templates/Node.h"

#include <fmt/format.h>

#include <algorithm>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/core/Parse.h"

namespace engine {
namespace {

// Turns offsets into lines, for a reader that only moves forward.
class LineCounter {
public:
    LineCounter(std::string_view text, std::string_view file) : Text(text), Current{file, 1} {}

    SourceLine At(size_t offset) {
        // Counting goes on from the last offset, so the text is scanned at most once. An offset
        // past the end is cut to the text's length.
        for (; Offset < std::min(offset, Text.size()); ++Offset) Current.Line += Text[Offset] == '\n';
        return Current;
    }

private:
    std::string_view Text;
    SourceLine Current;
    size_t Offset = 0;
};

Node Convert(const pugi::xml_node& element, LineCounter& lines) {
    Node node{.Tag = element.name(), .Where = lines.At(element.offset_debug())};
    if (element.type() != pugi::node_element) node.Where.Fail("stray text between the elements");
    for (const pugi::xml_attribute& attribute : element.attributes()) {
        // An attribute gets the line of its element, even when it stands further down.
        node.Attributes.push_back({attribute.name(), attribute.value(), node.Where});
    }
    for (const pugi::xml_node& child : element.children()) node.Children.push_back(Convert(child, lines));
    return node;
}

}  // namespace

void SourceLine::Fail(std::string_view message) const {
    throw std::runtime_error(fmt::format("{}:{}: {}", File, Line, message));
}

Node Node::Parse(std::string_view xml, std::string_view file) {
    LineCounter lines(xml, file);
    pugi::xml_document document;
    if (const auto result = document.load_buffer(xml.data(), xml.size()); !result) {
        lines.At(result.offset).Fail(result.description());
    }
    return Convert(document.document_element(), lines);
}

const Attribute* Node::Find(std::string_view name) const {
    const auto found = std::ranges::find(Attributes, name, &Attribute::Name);
    return found == Attributes.end() ? nullptr : &*found;
}

std::string_view Node::Get(std::string_view name, std::string_view fallback) const {
    const Attribute* attribute = Find(name);
    return attribute ? attribute->Value : fallback;
}

void Node::Set(Attribute attribute) {
    const auto same = [&](const Attribute& other) { return EqualsIgnoringCase(other.Name, attribute.Name); };
    const auto present = std::ranges::find_if(Attributes, same);
    if (present == Attributes.end()) return Attributes.push_back(std::move(attribute));
    // With "A" present, adding "B" leaves "A B". The newcomer's line replaces the old one.
    if (attribute.Name == "component" || attribute.Name == "field") attribute.Value.insert(0, present->Value + " ");
    *present = std::move(attribute);
}

std::string_view Node::ObjectName() const {
    // The last field counts when there are several, and a template attribute comes before the tag.
    const auto fields = Split(Get("field"));
    return Get("name", fields.empty() ? Get("template", Tag) : fields.back());
}

}  // namespace engine
