#pragma once

#include "server/runner/Call.h"

namespace server {

// The base of a record that a starting function opens and the matching result consumes, so that no result counts
// twice or without its start. A player has at most one open under each `T::KEY`.
struct Activity {
    DateTime StartedAt;
};
BOOST_DESCRIBE_STRUCT(Activity, (), (StartedAt))

template <std::derived_from<Activity> T>
void OpenActivity(Call& call, T activity) {
    activity.StartedAt = call.Now;
    call.Player.Remember(activity);
}

// Like everything else, this is undone if the function goes on to refuse.
template <std::derived_from<Activity> T>
T ConsumeActivity(Call& call, Reply notOpen) {
    T activity = OrRefuse(call.Player.Recall<T>(), std::move(notOpen));
    call.Player.Forget<T>();
    return activity;
}

}  // namespace server
