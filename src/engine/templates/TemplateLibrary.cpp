/*
 * Caches templates in two stages, as parsed and as expanded. A miss in the first reads the asset's
 * file and defines the templates in it, and a miss in the second expands from the first. Neither
 * map is ever erased from, so the references handed out stay good while the library lives.
 */
#include "engine/templates/TemplateLibrary.h"

#include "engine/assets/Assets.h"
#include "engine/templates/Builder.h"
#include "engine/templates/Expander.h"

namespace engine {

bool TemplateLibrary::Has(std::string_view key) const {
    return AsWritten.contains(key) || Assets::Has<Template>(key);
}

const Node& TemplateLibrary::Written(std::string_view key) {
    if (!AsWritten.contains(key)) {
        const AssetInfo* info = Assets::Index().Find(Template::KIND, key);
        if (!info) throw std::runtime_error(fmt::format("there is no template '{}'", key));
        Define(info->ReadFile(), info->Source);
    }
    return AsWritten.at(std::string(key));
}

const Node& TemplateLibrary::Expanded(std::string_view key) {
    if (const auto found = AsExpanded.find(key); found != AsExpanded.end()) return found->second;
    // Expansion comes before the insertion, so one that throws leaves no entry behind and is tried
    // again at the next call.
    return AsExpanded.emplace(key, ExpandTemplate(*this, key)).first->second;
}

void TemplateLibrary::Define(std::string_view xml, std::string_view file) {
    // Nodes hold views of the file name, so it is kept in a set, whose strings do not move.
    Node document = Node::Parse(xml, *FileNames.emplace(file).first);
    std::vector<Node> templates = document.Tag == "Templates" ? std::move(document.Children) : std::vector{document};
    for (Node& node : templates) {
        if (node.Tag != "Template" || !node.Find("key")) node.Where.Fail("expected <Template key=\"...\">");
        // Copied out first, since Get returns a view into the node that is moved next.
        std::string key(node.Get("key"));
        AsWritten.emplace(std::move(key), std::move(node));
    }
}

std::vector<std::string> TemplateLibrary::CheckAll() {
    // Sorts the messages and merges equal ones.
    std::set<std::string> faults;
    for (const AssetInfo* info : Assets::Index().AllOfKind(Template::KIND)) {
        try {
            // A fragment leans on what surrounds it, and is checked wherever it is used.
            if (Written(info->Key).Get("fragment") != "true") BuildObjects(Expanded(info->Key));
        } catch (const std::exception& error) {
            faults.insert(error.what());
        }
    }
    return {faults.begin(), faults.end()};
}

}  // namespace engine
