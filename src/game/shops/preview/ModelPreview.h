#pragma once

#include <functional>
#include <string>

#include "engine/ui/Image.h"
#include "game/shops/preview/Preview.h"

namespace game {

class IngameVehicle;

// Keeps one item spawned, under its catalog id, for the player to look at.
class ModelPreview : public Preview {
public:
    // `onReady` gets the model, also when it was there already, unless another has been asked for since.
    void Show(const std::string& itemID, std::function<void(Object&)> onReady);
    void Clear();
    // Null while it is loading.
    Object* Model() const { return IsLoading() ? nullptr : Spawned.Get(); }

    void Describe(Fields& fields) override;

private:
    void OnDestroyed() override;
    void Load(const std::string& itemID, const Action& onDone);
    void Replace(Object* model, std::string itemID = {});

    // What fills the stage while no item is on it.
    Ref<Object> StandIn;
    Ref<Object> Spawned;
    std::string SpawnedID;
};

// A vehicle that rolls onto its spot in the room.
class VehiclePreview : public ModelPreview {
public:
    void ShowVehicle(const std::string& itemID, bool bLightsOn = false);
    // Null while there is none, or it is loading.
    IngameVehicle* SpawnedVehicle() const;

    void Describe(Fields& fields) override;

private:
    Routine RollIn(Ref<Object> vehicle);

    // The name of the vehicles' placement.
    std::string Spot;
};

// A weapon or a piece of gear as a large picture on the screen.
class PicturePreview : public ModelPreview {
public:
    template <class Piece>
    void ShowPiece(const std::string& itemID) {
        SetPicture({});
        Show(itemID, [this](Object& model) { SetPicture(model.Find<Piece>()->GetStoreSprite()); });
    }
    void ClearPicture();

    void Describe(Fields& fields) override;

private:
    void SetPicture(const Sprite& picture);

    Ref<Image> ItemPreview;
    // Small things are not blown up to fill the frame.
    float MaxZoom = 1;
};

}  // namespace game
