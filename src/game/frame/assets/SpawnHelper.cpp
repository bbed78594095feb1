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

void SpawnHelper::Prefetch(std::string_view key) {
    Prefetched = Assets::Has<Template>(key) ? BuildObjects(TemplateLibrary::Get().Expanded(key)) : BuiltTree();
}

void SpawnHelper::Describe(Fields& fields) {
    FIELDS(PreReady);
}
REGISTER_COMPONENT(SpawnHelper);

}  // namespace game
