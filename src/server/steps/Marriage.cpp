#include "server/steps/Marriage.h"

namespace server {
namespace {

void Wed(const Call& call, Player& player, const Player& partner) {
    player.Married = {partner.ID, partner.Name};
    player.Proposals.reset();
    player.HoneymoonMurder = call.Now + call.Tuning.CooldownTimes.HoneymoonMurder;
}

void MakeSingle(Player& player) {
    player.Married.reset();
    player.PartnerTarget.reset();
}

}  // namespace

Player* FindPartner(Workspace& world, const Player& player) {
    Player* partner = player.Married ? world.FindPlayer(player.Married->ID) : nullptr;
    return partner && partner->Married && partner->Married->ID == player.ID ? partner : nullptr;
}

void Marry(const Call& call, Player& first, Player& second) {
    Wed(call, first, second);
    Wed(call, second, first);
}

void EndMarriage(Workspace& world, Player& player) {
    if (Player* partner = FindPartner(world, player)) MakeSingle(*partner);
    MakeSingle(player);
}

}  // namespace server
