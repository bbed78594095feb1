#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Service.h"
#include "engine/templates/Node.h"

namespace engine {

// The kind of asset that objects are spawned from. A field of type `AssetKey<Template>` names one.
struct Template {
    static constexpr std::string_view KIND = "template";
};

// Reads template files as they are needed, and keeps each template, worked out into plain objects, for the run.
class TemplateLibrary : public Service<TemplateLibrary> {
public:
    bool Has(std::string_view key) const;
    // As it was written. Throws when the key is unknown or the file is malformed.
    const Node& Written(std::string_view key);
    // With all that it extends and includes. Throws with the file and line of a fault.
    const Node& Expanded(std::string_view key);

    // Adds templates that were not cooked.
    void Define(std::string_view xml, std::string_view file);

    // Builds every cooked template without bringing it to life, and returns a "file:line: fault" for each that is
    // broken.
    std::vector<std::string> CheckAll();

private:
    std::set<std::string, std::less<>> FileNames;
    std::map<std::string, Node, std::less<>> AsWritten;
    std::map<std::string, Node, std::less<>> AsExpanded;
};

}  // namespace engine
