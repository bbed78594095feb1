/*
 * Gives a test a live engine whose error lines are collected through a redirected log, and brings
 * templates into the scene by stepping frames until the spawner delivers or falls idle.
 */
#include "support/engine/EngineTest.h"

#include "engine/scene/Spawner.h"
#include "engine/templates/TemplateLibrary.h"

namespace engine {

EngineTest::EngineTest(EngineOptions options) {
    Log::Redirect([this](Log::ELevel level, std::string_view line) {
        if (level == Log::ELevel::Error) Errors.emplace_back(line);
    });
    if (options.AssetFolder.empty()) {
        options.AssetFolder = std::filesystem::canonical("/proc/self/exe").parent_path() / "../share/assets";
    }
    Running = std::make_unique<Engine>(options);
}

EngineTest::~EngineTest() {
    // The engine goes while the redirect still stands, so errors logged during its shutdown also
    // fail the test. The redirect is lifted next because it captures this object.
    Running.reset();
    Log::Redirect({});
    for (const std::string& error : Errors) ADD_FAILURE() << "logged error: " << error;
}

void EngineTest::Step(int frames) {
    for (int i = 0; i < frames; ++i) Running->Step(FRAME);
}

void EngineTest::Define(std::string_view xml) {
    TemplateLibrary::Get().Define(xml, "test.xml");
}

Object& EngineTest::Spawn(std::string_view key) {
    Object* spawned = nullptr;
    Spawner::Get().Spawn(key, nullptr, [&](Object* object) { spawned = object; });
    while (!spawned && Spawner::Get().IsBusy()) Step();
    if (!spawned) throw std::runtime_error(fmt::format("could not spawn '{}'", key));
    return *spawned;
}

Object& EngineTest::SpawnXml(std::string_view element) {
    // The counter is raised first, so the keys run Test1, Test2, and repeated calls in one test do
    // not collide.
    const std::string key = fmt::format("Test{}", ++DefinedCount);
    Define(fmt::format("<Template key=\"{}\">{}</Template>", key, element));
    return Spawn(key).Child(0);
}

}  // namespace engine
