#include "engine/scene/Routine.h"

#include "engine/core/Time.h"
#include "engine/scene/RoutineRunner.h"

namespace engine {
namespace {

// Sixty frames of a sixtieth are a second, whichever way they were rounded.
constexpr double ROUNDING = 1e-5;

}  // namespace

Wait NextFrame() {
    return Wait([] { return true; });
}

Wait Seconds(float seconds) {
    return Wait([end = Time::Elapsed() + seconds - ROUNDING] { return Time::Elapsed() >= end; });
}

Wait UnscaledSeconds(float seconds) {
    return Wait([end = Time::UnscaledElapsed() + seconds - ROUNDING] { return Time::UnscaledElapsed() >= end; });
}

Routine::~Routine() {
    if (Coroutine) Coroutine.destroy();
}

bool Routine::Advance() try {
    promise_type& promise = Coroutine.promise();
    if (promise.IsWaitOver && !promise.IsWaitOver()) return false;
    promise.IsWaitOver = nullptr;
    Coroutine.resume();
    return Coroutine.done();
} catch (...) {
    // The condition threw, which ends the routine like a failure of its own.
    Coroutine.promise().Failure = std::current_exception();
    return true;
}

void Routine::CheckFailure() const {
    if (const std::exception_ptr& failure = Coroutine.promise().Failure) std::rethrow_exception(failure);
}

void Routine::await_suspend(Handle outer) {
    outer.promise().IsWaitOver = [this] { return Advance(); };
}

bool RoutineHandle::IsRunning() const {
    return RoutineRunner::Get().IsActive(Id);
}

void RoutineHandle::Stop() const {
    RoutineRunner::Get().Stop(Id);
}

}  // namespace engine
