#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Where something stands in the sources.
struct SourceLine {
    std::string_view File;
    int Line = 0;

    // Throws an error that begins with the file and the line.
    [[noreturn]] void Fail(std::string_view message) const;
};

// An attribute remembers its own line, since it may have been passed down through several templates.
struct Attribute {
    std::string Name;
    std::string Value;
    SourceLine Where;
};

// An element of a template, either as it was written or with its inclusions and parameters worked out.
struct Node {
    std::string Tag;
    std::vector<Attribute> Attributes;
    std::vector<Node> Children;
    SourceLine Where;

    // Throws when the text is not well-formed. `file` must outlive the result.
    static Node Parse(std::string_view xml, std::string_view file);

    const Attribute* Find(std::string_view name) const;
    std::string_view Get(std::string_view name, std::string_view fallback = {}) const;
    // Replaces the attribute of that name, except that components and fields add up.
    void Set(Attribute attribute);
    // Its name, or else the field that it fills, or else its tag.
    std::string_view ObjectName() const;
};

}  // namespace engine
