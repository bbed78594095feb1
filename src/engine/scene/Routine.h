#pragma once

#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <utility>

namespace engine {

// What a routine waits for with `co_await`. The condition is first asked in the next frame.
class Wait {
public:
    explicit Wait(std::function<bool()> isOver, bool bIsAlreadyOver = false)
        : IsOver(std::move(isOver)), bIsAlreadyOver(bIsAlreadyOver) {}

    bool await_ready() const { return bIsAlreadyOver; }
    void await_suspend(auto routine) { routine.promise().IsWaitOver = std::move(IsOver); }
    void await_resume() const {}

private:
    std::function<bool()> IsOver;
    bool bIsAlreadyOver;
};

Wait NextFrame();
// Game time, which follows the time scale.
Wait Seconds(float seconds);
Wait UnscaledSeconds(float seconds);

// Goes straight on when the condition already holds.
template <class Condition>
Wait Until(Condition condition) {
    // GCC 12 destroys a lambda's captures twice when it is written inside a co_await.
    static_assert(std::is_trivially_destructible_v<Condition>, "capture by reference: the routine's locals stay alive");
    return Wait(condition, condition());
}

// A function that goes on over several frames: `Routine Blink() { ...; co_await Seconds(1); ... }`. A component starts
// one with `StartRoutine`, and one routine can `co_await` another. Write it as a member function that takes its
// arguments by value: the captures of a lambda and the targets of references do not outlive the first wait.
class [[nodiscard]] Routine {
public:
    struct promise_type {
        std::function<bool()> IsWaitOver;
        std::exception_ptr Failure;

        Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { Failure = std::current_exception(); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    Routine(Routine&& other) noexcept : Coroutine(std::exchange(other.Coroutine, nullptr)) {}
    ~Routine();

    // Runs on to the next wait, if the present one is over. True once the routine has ended.
    bool Advance();
    // Throws what ended the routine, if anything did.
    void CheckFailure() const;

    bool await_ready() { return Advance(); }
    void await_suspend(Handle outer);
    void await_resume() const { CheckFailure(); }

private:
    explicit Routine(Handle coroutine) : Coroutine(coroutine) {}

    Handle Coroutine;
};

// Names a started routine. It is harmless when empty or when the routine has ended.
class RoutineHandle {
public:
    RoutineHandle() = default;
    explicit RoutineHandle(uint64_t id) : Id(id) {}

    bool IsRunning() const;
    // A routine that stops itself runs on to its next wait.
    void Stop() const;

private:
    uint64_t Id = 0;
};

}  // namespace engine
