#pragma once

#include <cstdint>

#include "engine/render/DrawList.h"
#include "engine/scene/Component.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

ENUM_NAMES(EMaskInteraction, None, VisibleInsideMask, VisibleOutsideMask);

// Whatever cameras see in the world. Sprites, texts and particles all share one order: by sorting order, then from far
// to near, and then as they were made.
class Drawable {
public:
    int SortingOrder() const { return Order; }
    void SetSortingOrder(int order) { Order = order; }

    virtual const Object& Subject() const = 0;
    // The list's transform is that of the object. `view` is from the world to pixels.
    virtual void Draw(DrawList& list, const Affine& view) const = 0;
    // What is blank need not be sorted. Most of a figure's sockets are.
    virtual bool IsBlank() const { return false; }
    virtual DrawList::Brush Brush() const { return {.Masking = Mask, .bIsAdditive = bAdditive}; }
    uint64_t Age() const { return Serial; }

protected:
    ~Drawable() = default;

    int Order = 0;
    EMaskInteraction Mask = EMaskInteraction::None;
    bool bAdditive = false;

private:
    static inline uint64_t Made = 0;
    uint64_t Serial = Made++;
};

// Makes a kind of component drawable for as long as it runs.
template <class Base>
class Drawn : public Base, public Drawable {
public:
    const Object& Subject() const final { return this->Owner(); }

    void Describe(Fields& fields) override {
        Base::Describe(fields);
        FIELDS(Order, Mask);
        fields.Add("Additive", bAdditive);
    }

protected:
    void OnEnabled() override { Roster<Drawable>::Join(*this); }
    void OnDisabled() override { Roster<Drawable>::Leave(*this); }
};

}  // namespace engine
