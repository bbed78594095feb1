/*
 * Builds the engine's services and drives them through one frame at a time. Step starts the clock
 * and the input, brings in what has been loaded or spawned, and runs the fixed steps. The frame
 * steps, routines, animators and late steps follow, and EndFrame clears up. The order is the
 * contract: a later stage works on what the earlier ones left in the same frame.
 */
#include "engine/Engine.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/audio/Audio.h"
#include "engine/core/Display.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/os/OperatingSystem.h"
#include "engine/physics/Physics.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/RoutineRunner.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Spawner.h"
#include "engine/templates/TemplateLibrary.h"
#include "engine/text/Fonts.h"
#include "engine/ui/UserInterface.h"

namespace engine {

// They end in reverse order: the scene first, while everything that its objects use is still there.
struct Engine::Services {
    explicit Services(const EngineOptions& options)
        : Clock(options.Clock),
          System(options.Machine),
          Screen(options.ScreenSize),
          Sound(options.bUsesSpeakers),
          Content(options.AssetFolder, options.bLoadsInBackground) {}

    Time Clock;
    OperatingSystem System;
    Display Screen;
    Input Controls;

    // Clips keep their samples in the device, so it outlasts them.
    Audio Sound;
    Assets Content;
    TemplateLibrary Templates;
    Fonts Typefaces;
    Renderer Drawing;
    UserInterface Interface;

    Physics Bodies;
    Spawner Spawns;
    RoutineRunner Routines;
    Scene World;
};

Engine::Engine(const EngineOptions& options) : All(std::make_unique<Services>(options)) {
    Random::SeedAll(options.Seed);
    Texture::FitTo(All->Screen.Size);
}

Engine::~Engine() = default;

void Engine::Step(float seconds) {
    All->Clock.BeginFrame(seconds);
    All->Controls.BeginFrame();
    Texture::FitTo(All->Screen.Size);
    All->System.Step(Time::Now());
    DeliverArrivals();
    All->Interface.RouteInput();

    All->Clock.RunFixedSteps([this] {
        // Set again on each pass, since the frame before left the bodies at a fraction between
        // steps.
        Physics::ShowBodiesAt(1);
        All->World.RunFixedSteps();
        All->Bodies.Step(Time::Delta());
    });
    Physics::ShowBodiesAt(Time::StepFraction());

    All->World.RunFrameSteps();
    All->Routines.Step();
    Animator::StepAll(Time::Delta());

    // After the animators, so late steps find objects as this frame's clips have posed them.
    All->World.RunLateSteps();
    All->Sound.Step();

    EndFrame();
}

// Set-ups come between, so that no load answers a component that has not been set up.
void Engine::DeliverArrivals() {
    // Collected first but answered last: spawning and set-ups come between.
    const auto answers = All->Content.Collect();
    All->Spawns.DeliverSpawns();
    All->World.RunSetUps();
    for (const auto& answer : answers) Guarded("after a load", answer);
}

void Engine::EndFrame() {
    // Doomed objects go before a new scene is delivered, and the interface is arranged once both
    // are done.
    All->World.RemoveDoomed();
    All->Spawns.DeliverScene();
    All->Routines.Sweep();
    All->Interface.Arrange();
}

}  // namespace engine
