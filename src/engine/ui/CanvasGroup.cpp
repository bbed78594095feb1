/*
 * Switches a group's opacity and touch flags together and names them as fields; ApplyRoles reads
 * Alpha and bBlocksTouches from there when the canvases are arranged.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/templates/Fields.h"

namespace engine {

void CanvasGroup::SetVisible(bool bIsVisible) {
    Alpha = bIsVisible ? 1 : 0;
    bInteractable = bBlocksTouches = bIsVisible;
}

void CanvasGroup::Describe(Fields& fields) {
    FIELDS(Alpha);
    fields.Add("interactable", bInteractable);
    fields.Add("blocksTouches", bBlocksTouches);
}
REGISTER_COMPONENT(CanvasGroup, .Aliases = "Group", .Needs = "RectTransform", .ImpliedBy = "alpha blocksTouches");

}  // namespace engine
