#pragma once

#include "playtest/driver/partner/Channel.h"

namespace playtest {

class Session;

// The first game of a play-through, as the partner's process sees it: the source of its orders, its server and its
// clock.
class FirstGame {
public:
    // Carries out orders until the first game has gone.
    void Obey(Session& session);
    // Comes before each frame. When a step of the partner's runs that frame, the first game has to run one too.
    void KeepPace();

    rules::DateTime Now() const { return Clock; }
    // It must not outlive this.
    std::unique_ptr<backend::Transport> Connect();
    rules::Json Ask(Memo::EKind request, rules::Json value = {});

private:
    static void CarryOut(const Memo& order, Session& session);

    Channel Line{CHANNEL_DESCRIPTOR};
    rules::DateTime Clock;
    bool bIsFollowing = false;
};

}  // namespace playtest
