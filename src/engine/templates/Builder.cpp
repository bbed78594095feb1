#include "engine/templates/Builder.h"

#include <algorithm>
#include <deque>
#include <optional>

#include "engine/templates/Fields.h"

namespace engine {
namespace {

constexpr int LAYER_COUNT = 32;
// Each is counted twice: when it is made, and when its fields are set.
constexpr int OBJECTS_PER_SLICE = 200;
constexpr std::string_view OBJECT_ATTRIBUTES[] = {"template", "name",  "component", "field", "position",
                                                  "rotation", "scale", "active",    "layer"};

bool IsObjectAttribute(std::string_view name) {
    return std::ranges::find(OBJECT_ATTRIBUTES, name) != std::end(OBJECT_ATTRIBUTES);
}

// Adds the place to the faults that do not know theirs yet.
void At(const Attribute& attribute, const auto& work) {
    try {
        work();
    } catch (const TemplateError& error) {
        attribute.Where.Fail(fmt::format("{}: {}", attribute.Name, error.what()));
    }
}

// An object on its way from an element, with the fields of its components at hand.
struct Draft {
    const Node& Element;
    Object& Subject;
    const Draft* Parent;
    std::vector<std::pair<const ComponentType*, Fields>> Parts;
    std::vector<const Node*> Records;

    // "Image.color" chooses a component; a plain name goes to the first that has such a field.
    const Fields::Field* FindField(std::string_view name) const {
        const size_t dot = name.find('.');
        const ComponentType* chosen = dot == name.npos ? nullptr : ComponentType::Named(name.substr(0, dot));
        for (const auto& [type, fields] : Parts) {
            if (chosen && type != chosen) continue;
            if (const auto* field = fields.FindField(chosen ? name.substr(dot + 1) : name)) return field;
        }
        return nullptr;
    }

    void AddComponent(std::string_view name, const SourceLine& where) {
        const ComponentType* type = ComponentType::Named(name);
        if (!type) where.Fail(fmt::format("there is no template, component or record '{}'", name));
        if (std::ranges::any_of(Parts, [&](const auto& part) { return part.first == type; })) return;
        for (const std::string_view needed : Split(type->Extras.Needs)) AddComponent(needed, where);
        Parts.emplace_back(type, Fields::Of(Subject.AddComponent(type->Create())));
    }
};

void AddComponents(Draft& draft) {
    const Node& element = draft.Element;
    if (element.Tag != "Object") draft.AddComponent(element.Tag, element.Where);
    if (const Attribute* components = element.Find("component")) {
        for (const std::string_view name : Split(components->Value)) draft.AddComponent(name, components->Where);
    }
    for (const Attribute& attribute : element.Attributes) {
        const ComponentType* implied = ComponentType::ImpliedBy(attribute.Name);
        if (implied && !draft.FindField(attribute.Name)) draft.AddComponent(implied->Name, attribute.Where);
    }
}

void SetField(const Fields::Field* field, const Attribute& attribute, const FieldContext& context) {
    if (!field || !field->Read) throw TemplateError(fmt::format("'{}' has no such field", context.Subject.Name));
    field->Read(field->Address, attribute.Value, context);
}

void FillRecord(const Fields::Field* field, const Node& element, const FieldContext& context) {
    if (!field || !field->OpenRecord) element.Where.Fail(fmt::format("there is no record '{}' here", element.Tag));
    Fields record;
    field->OpenRecord(field->Address, record);
    for (const Attribute& attribute : element.Attributes) {
        const auto* member = record.FindField(attribute.Name);
        // Any record may carry a name, for <Change> to find it by.
        if (member || attribute.Name != "name") At(attribute, [&] { SetField(member, attribute, context); });
    }
    for (const Node& child : element.Children) FillRecord(record.FindField(child.Tag), child, context);
}

void SetObjectAttribute(const Attribute& attribute, const FieldContext& context) {
    const auto read = [&](auto value) {
        ReadField(value, attribute.Value, context);
        return value;
    };
    Object& object = context.Subject;
    if (attribute.Name == "position") {
        object.SetLocalPosition(read(Vec3()));
    } else if (attribute.Name == "rotation") {
        object.SetLocalRotation(Split(attribute.Value).size() == 1 ? Vec3(0, 0, read(0.f)) : read(Vec3()));
    } else if (attribute.Name == "scale") {
        object.SetLocalScale(read(Vec3(1, 1, 1)));
    } else if (attribute.Name == "active") {
        object.SetActive(read(true));
    } else if (attribute.Name == "layer") {
        object.SetLayer(read(0));
        if (object.Layer() < 0 || object.Layer() >= LAYER_COUNT) throw TemplateError("layers go from 0 to 31");
    }
}

// Gives the object to the nearest component around it that has the field, or failing that to one of its own.
void Attach(std::string_view name, const Draft& draft) {
    const auto takes = [&](const Draft& scope) {
        const auto* field = scope.FindField(name);
        if (!field || !field->Attach) return false;
        field->Attach(field->Address, draft.Subject);
        return true;
    };
    for (const Draft* scope = draft.Parent; scope; scope = scope->Parent) {
        if (takes(*scope)) return;
    }
    if (takes(draft)) return;
    throw TemplateError(fmt::format("nothing around here has the reference '{}'", name));
}

void SetFields(const Draft& draft, BuiltTree& tree) {
    const FieldContext context{draft.Subject, tree.Loads};
    for (const Attribute& attribute : draft.Element.Attributes) {
        At(attribute, [&] {
            if (attribute.Name == "field") {
                for (const std::string_view name : Split(attribute.Value)) Attach(name, draft);
            } else if (IsObjectAttribute(attribute.Name)) {
                SetObjectAttribute(attribute, context);
            } else {
                SetField(draft.FindField(attribute.Name), attribute, context);
            }
        });
    }
    for (const Node* record : draft.Records) FillRecord(draft.FindField(record->Tag), *record, context);
}

// Every object and component is made before any field is set, so that a field can name any of them.
class SlicedBuild {
public:
    explicit SlicedBuild(const Node& expanded) : Planned{{&expanded, nullptr}} {}

    BuiltTree Continue() {
        for (int i = 0; i < OBJECTS_PER_SLICE; ++i) {
            if (!Planned.empty()) {
                MakeNext();
            } else if (FilledCount < Drafts.size()) {
                SetFields(Drafts[FilledCount++], Tree);
            } else {
                return std::move(Tree);
            }
        }
        return {};
    }

private:
    void MakeNext() {
        const auto [element, parent] = Planned.back();
        Planned.pop_back();
        std::string name(element->ObjectName());
        if (!parent) Tree.Root = std::make_unique<Object>(name);
        Object& subject = parent ? parent->Subject.AddChild(std::move(name)) : *Tree.Root;
        Draft& draft = Drafts.emplace_back(Draft{*element, subject, parent});
        AddComponents(draft);

        const auto first = static_cast<std::ptrdiff_t>(Planned.size());
        for (const Node& child : element->Children) {
            if (const auto* field = draft.FindField(child.Tag); field && field->OpenRecord) {
                draft.Records.push_back(&child);
            } else if (child.Tag != "Slot") {
                Planned.emplace_back(&child, &draft);
            }
        }
        std::reverse(Planned.begin() + first, Planned.end());
    }

    // The elements that are still to be made, each with its parent. The last is the next.
    std::vector<std::pair<const Node*, const Draft*>> Planned;
    std::deque<Draft> Drafts;
    size_t FilledCount = 0;
    BuiltTree Tree;
};

}  // namespace

float BuiltTree::Progress() const {
    const auto done = std::ranges::count_if(Loads, &AssetSlot::bIsDone);
    return Loads.empty() ? 1 : static_cast<float>(done) / static_cast<float>(Loads.size());
}

BuiltTree BuildObjects(const Node& expanded) {
    SlicedBuild build(expanded);
    BuiltTree tree;
    while (!tree.Root) tree = build.Continue();
    return tree;
}

std::function<BuiltTree()> BeginObjects(const Node& expanded) {
    return [build = std::make_shared<SlicedBuild>(expanded)] { return build->Continue(); };
}

}  // namespace engine
