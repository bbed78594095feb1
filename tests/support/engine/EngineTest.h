#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/Engine.h"
#include "engine/scene/Scene.h"

namespace engine {

// A test with a running engine and the cooked assets, but no window. A logged error that it does not take fails it.
class EngineTest : public testing::Test {
protected:
    static constexpr float FRAME = 1.f / 60;

    explicit EngineTest(EngineOptions options = {});
    ~EngineTest() override;

    void Step(int frames = 1);
    void Run(float seconds) { Step(static_cast<int>(seconds / FRAME + 0.5f)); }

    static void Define(std::string_view xml);
    // Steps until the template is in the scene. Throws if it never gets there.
    Object& Spawn(std::string_view key);
    // The same for an element and its children, such as `<Object name="A"><Sprite/></Object>`.
    Object& SpawnXml(std::string_view element);

    std::vector<std::string> TakeErrors() { return std::exchange(Errors, {}); }

    std::unique_ptr<Engine> Running;

private:
    std::vector<std::string> Errors;
    int DefinedCount = 0;
};

}  // namespace engine
