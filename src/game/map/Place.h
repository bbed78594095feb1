#pragma once

#include <string>
#include <vector>

#include "engine/audio/SoundClip.h"
#include "engine/templates/FieldValues.h"
#include "game/frame/assets/PendingLoads.h"
#include "game/stage/tutorial/TutorialType.h"

namespace game {

// The base of every location. Its template brings the scenery, extras, lanes and badges, which look after themselves,
// so a place with no behaviour of its own needs no class of its own.
class Place : public Component {
public:
    struct MusicSelection {
        // The preference that may hold the player's choice for this place.
        std::string Key;
        AssetKey<SoundClip> Default;

        void Describe(Fields& fields);
    };

    // The callback comes once, in a later frame step, when all that the place waits for is in.
    void Initialize(Action onInitializationCompleted);
    void ResetCamera();

    virtual void OnMapOpened() {}
    virtual void OnMapClosed() {}
    // Re-evaluates the hint marks after the player's data has changed.
    virtual void RefreshHints() {}
    // A trip from the map has ended here.
    virtual void OnTravelTransitionCompleted();

    // Its key, and the name of the figure's and the vehicle's placements in it.
    std::string PlaceName;
    MusicSelection Music;
    Vec3 CamLocation{0, 0, -10};
    float CamSize = 5;
    bool bIsInitialized = false;

    void Describe(Fields& fields) override;

protected:
    // The place's own part of `Initialize`. Whatever is not ready at once gets a callback from `Loads.Expect()`.
    virtual void Prepare() {}
    // Just before the place reports that it is in.
    virtual void OnInitialized() {}

    PendingLoads Loads;

private:
    Routine InitializationCheck(Action onInitializationCompleted);

    // Shown at the end of the first trip here.
    std::optional<ETutorialType> ArrivalTutorial;
};

// A place that shows the player's gang.
class IGangPlace {
public:
    // Anything may be different, even which gang it is or whether there is one.
    virtual void OnGangChanged() = 0;

protected:
    ~IGangPlace() = default;
};

// Something in a place's template that has its own setting up to do, and that the place waits for.
class IPlacePart {
public:
    // Call `onReady` when it is done, which may be at once.
    virtual void Initialize(Action onReady) = 0;

protected:
    ~IPlacePart() = default;
};

}  // namespace game
