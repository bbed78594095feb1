#include "game/crime/jail/JailCell.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"

namespace game {

void JailCell::OnInitialized() {
    Guards->SetActive(Account().bHasTriedEscape);
    Confinement::OnInitialized();
}

void JailCell::Describe(Fields& fields) {
    Confinement::Describe(fields);
    FIELDS(Guards);
}
REGISTER_COMPONENT(JailCell);

}  // namespace game
