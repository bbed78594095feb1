#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/Utility.h"
#include "game/gang/GangLadder.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/Opener.h"

namespace game {
namespace {

// Opens a screen that shows the members, after bringing them up to date unless that was done lately. If the server
// cannot help, those that are known will do.
class GangMembers : public Opener {
public:
    void OnClick(const TapHit&) override {
        if (Account().GangMembersCooldown > Time::Now()) return Open();
        UIManager::ShowLoading();
        CallServer(API::RefreshGangMembers, {}, [opener = Ref(this)](const Reply& reply) {
            if (reply.Has(JsonKeys::Members) && Account().MyGang) {
                Account().GangMembersCooldown = Time::Now() + Utility::LocalCooldown;
                BookGang(reply);
            } else if (SaysNoGang(reply)) {
                return LoseGang(reply, PopupKeys::RefreshGangMembersExeErrorNoGang);
            }
            opener ? opener->Open() : UIManager::HideLoading();
        });
    }
};
REGISTER_COMPONENT(GangMembers);

}  // namespace
}  // namespace game
