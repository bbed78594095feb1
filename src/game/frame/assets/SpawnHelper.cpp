#include "game/frame/assets/SpawnHelper.h"

#include "engine/templates/Fields.h"

namespace game {

void SpawnHelper::Initialize(Action onInitialized) {
    StartRoutine(LoadReferences(std::move(onInitialized)));
}

Routine SpawnHelper::LoadReferences(Action onInitialized) {
    for (const auto& key : PreReady) KeptLoads.push_back(BuildObjects(TemplateLibrary::Get().Expanded(key)));
    co_await Until([this] { return std::ranges::all_of(KeptLoads, &BuiltTree::IsReady); });
    bIsInitialized = true;
    Invoke(onInitialized);
}

BuiltTree SpawnHelper::LoadAhead(std::string_view key) {
    return Assets::Has<Template>(key) ? BuildObjects(TemplateLibrary::Get().Expanded(key)) : BuiltTree();
}

void SpawnHelper::Prefetch(const std::vector<std::string_view>& keys) {
    std::vector<BuiltTree> fetched;
    for (const std::string_view key : keys) fetched.push_back(LoadAhead(key));
    // The last ones go only now, since some of what they hold may be needed again.
    Prefetched = std::move(fetched);
}

void SpawnHelper::Describe(Fields& fields) {
    FIELDS(PreReady);
}
REGISTER_COMPONENT(SpawnHelper);

}  // namespace game
