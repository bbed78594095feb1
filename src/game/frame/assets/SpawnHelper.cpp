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

void SpawnHelper::Prefetch(std::vector<std::string> keys) {
    Prefetching.Stop();
    Prefetching = StartRoutine(FetchAll(std::move(keys)));
}

// In slices, since they are as large as places.
Routine SpawnHelper::FetchAll(std::vector<std::string> keys) {
    std::vector<BuiltTree> fetched;
    for (const std::string& key : keys) {
        co_await NextFrame();
        if (!Assets::Has<Template>(key)) continue;
        const auto build = BeginObjects(TemplateLibrary::Get().Expanded(key));
        BuiltTree tree;
        while (!tree.Root) {
            co_await NextFrame();
            tree = build();
        }
        fetched.push_back(std::move(tree));
    }
    // The last ones go only now, since some of what they hold may be needed again.
    Prefetched = std::move(fetched);
}

bool SpawnHelper::IsPrefetched() const {
    return !Prefetching.IsRunning() && std::ranges::all_of(Prefetched, &BuiltTree::IsReady);
}

void SpawnHelper::Describe(Fields& fields) {
    FIELDS(PreReady);
}
REGISTER_COMPONENT(SpawnHelper);

}  // namespace game
