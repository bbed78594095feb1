#include "engine/templates/Expander.h"

#include <algorithm>
#include <map>
#include <optional>

#include "engine/core/Parse.h"
#include "engine/templates/Fields.h"
#include "engine/templates/TemplateLibrary.h"

namespace engine {
namespace {

// A parameter that was declared with no default and was not given is present, but empty.
using Parameters = std::map<std::string, std::optional<Attribute>, std::less<>>;

// Empty when the value uses a parameter that was not given: the attribute is then as if it were not there.
std::optional<Attribute> Substitute(Attribute attribute, const Parameters& parameters) {
    for (size_t start = 0; (start = attribute.Value.find("${", start)) != std::string::npos;) {
        const size_t end = attribute.Value.find('}', start);
        const std::string name = attribute.Value.substr(start + 2, end - start - 2);
        const auto parameter = parameters.find(name);
        if (parameter == parameters.end()) attribute.Where.Fail("there is no parameter '" + name + "'");
        if (!parameter->second) return std::nullopt;

        // A bad value is the fault of whoever passed it.
        if (attribute.Value.size() == end - start + 1) attribute.Where = parameter->second->Where;
        attribute.Value.replace(start, end - start + 1, parameter->second->Value);
        start += parameter->second->Value.size();
    }
    return attribute;
}

// The element with its values filled in and without its children; empty when its `if` does not hold.
std::optional<Node> Head(const Node& written, const Parameters& parameters) {
    Node head{.Tag = written.Tag, .Where = written.Where};
    for (const Attribute& attribute : written.Attributes) {
        auto filled = Substitute(attribute, parameters);
        if (attribute.Name == "if") {
            if (!filled || filled->Value == "false" || filled->Value.empty()) return std::nullopt;
        } else if (filled) {
            head.Attributes.push_back(std::move(*filled));
        }
    }
    return head;
}

// The nearest element of that name under `root`; "A/B" is a B somewhere under an A.
Node* FindNamed(Node& root, std::string_view path) {
    const size_t slash = path.find('/');
    std::vector<Node*> open{&root};
    for (size_t next = 0; next < open.size(); ++next) {
        for (Node& child : open[next]->Children) {
            open.push_back(&child);
            if (child.ObjectName() != path.substr(0, slash)) continue;
            if (Node* found = slash == path.npos ? &child : FindNamed(child, path.substr(slash + 1))) return found;
        }
    }
    return nullptr;
}

bool DescribesTemplate(const Attribute& attribute) {
    return attribute.Name == "key" || attribute.Name == "extends" || attribute.Name == "fragment";
}

bool IsSlot(const Node& node) {
    return node.Tag == "Slot";
}

// A record belongs to the root's component, wherever the slot is.
bool IsRecord(const Node& node) {
    return node.Tag != "Object" && !IsSlot(node) && !ComponentType::Named(node.Tag);
}

Node* FindSlotParent(Node& root) {
    if (std::ranges::any_of(root.Children, IsSlot)) return &root;
    for (Node& child : root.Children) {
        if (Node* found = FindSlotParent(child)) return found;
    }
    return nullptr;
}

// Puts the content where the template has its slot, or else last.
void FillSlot(Node& root, Node content, bool bKeepsSlot) {
    Node* parent = FindSlotParent(root);
    auto& siblings = parent ? parent->Children : root.Children;
    auto position = std::ranges::find_if(siblings, IsSlot);
    if (parent && (!bKeepsSlot || FindSlotParent(content))) position = siblings.erase(position);
    siblings.insert(position, std::move_iterator(content.Children.begin()), std::move_iterator(content.Children.end()));
}

// The working-out of one template, and of all that it brings in.
class Expander {
public:
    explicit Expander(TemplateLibrary& library) : Library(library) {}

    // `use` is the element that includes or extends the template. Its attributes are arguments, or else go to the root.
    Node Include(std::string_view key, Node use) {
        if (IsOpen(key)) use.Where.Fail(fmt::format("'{}' contains itself", key));
        if (!Library.Has(key)) use.Where.Fail(fmt::format("there is no template '{}'", key));
        const Node& written = Library.Written(key);
        Open.push_back(key);

        const Parameters parameters = TakeArguments(written, use);
        Node root = Head(written, parameters).value();
        const std::string base(root.Get("extends"));
        std::erase_if(root.Attributes, DescribesTemplate);
        root.Set({"template", std::string(key), written.Where});
        for (Attribute& attribute : use.Attributes) root.Set(std::move(attribute));
        root.Tag = "Object";
        if (!base.empty()) root = Include(base, std::move(root));
        AddContent(root, written, parameters, true);

        Open.pop_back();
        return root;
    }

private:
    bool IsOpen(std::string_view key) const { return std::ranges::find(Open, key) != Open.end(); }

    static Parameters TakeArguments(const Node& written, Node& use) {
        Parameters parameters;
        for (const Node& declared : written.Children) {
            if (declared.Tag != "Param") continue;
            const std::string name(declared.Get("name"));
            const Attribute* given = use.Find(name);
            const Attribute* fallback = declared.Find("default");
            parameters[name] = given ? *given : fallback ? Substitute(*fallback, parameters) : std::nullopt;
            std::erase_if(use.Attributes, [&](const Attribute& attribute) { return attribute.Name == name; });
        }
        return parameters;
    }

    // Applies the children of `written` to an included or extended template.
    void AddContent(Node& root, const Node& written, const Parameters& parameters, bool bKeepsSlot) {
        Node given;
        AddChildren(given, written, parameters);
        Node content;
        for (Node& child : given.Children) {
            if (child.Tag == "Change") {
                ApplyChange(root, child);
            } else {
                (IsRecord(child) ? root : content).Children.push_back(std::move(child));
            }
        }
        FillSlot(root, std::move(content), bKeepsSlot);
    }

    static void ApplyChange(Node& root, Node& change) {
        Node* target = FindNamed(root, change.Get("name"));
        if (!target) change.Where.Fail(fmt::format("there is no '{}' to change", change.Get("name")));
        target->Set({"name", std::string(target->ObjectName()), target->Where});
        for (Attribute& attribute : change.Attributes) {
            if (attribute.Name != "name") target->Set(std::move(attribute));
        }
        std::ranges::move(change.Children, std::back_inserter(target->Children));
    }

    void AddChildren(Node& parent, const Node& written, const Parameters& parameters) {
        for (const Node& child : written.Children) {
            std::optional<Node> head = child.Tag == "Param" ? std::nullopt : Head(child, parameters);
            if (!head) continue;
            if (child.Tag == "Repeat") {
                Repeat(parent, *head, child, parameters);
            } else if (Library.Has(child.Tag) && !IsOpen(child.Tag)) {
                Node included = Include(child.Tag, std::move(*head));
                AddContent(included, child, parameters, false);
                parent.Children.push_back(std::move(included));
            } else {
                AddChildren(*head, child, parameters);
                parent.Children.push_back(std::move(*head));
            }
        }
    }

    void Repeat(Node& parent, const Node& head, const Node& written, Parameters parameters) {
        const auto first = TryParse<int>(head.Get("from", "0"));
        const auto count = TryParse<int>(head.Get("count"));
        if (!first || !count) head.Where.Fail("a repeat needs a whole number as its count");
        const std::string counter(head.Get("as", "i"));
        for (int i = *first; i < *first + *count; ++i) {
            parameters[counter] = Attribute{counter, std::to_string(i), head.Where};
            AddChildren(parent, written, parameters);
        }
    }

    TemplateLibrary& Library;
    std::vector<std::string_view> Open;
};

}  // namespace

Node ExpandTemplate(TemplateLibrary& library, std::string_view key) {
    return Expander(library).Include(key, Node{.Where = library.Written(key).Where});
}

}  // namespace engine
