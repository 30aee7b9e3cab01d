#pragma once

#include "Platform/Foundation/Subscription.h"

enum class FrameStage { Move, Paint };

// The clock for all timers and animations. Tests pause it and advance it manually.
class Clock
{
public:
    // Monotonic time in seconds.
    static double now();
    // Runs the callback on the main thread after the delay. Thread-safe.
    static Subscription after(double seconds, std::function<void()> work);
    static Subscription every(double seconds, std::function<void()> work);
    // Runs the callback every frame while the subscription lives: all animation callbacks first, then all painting.
    // Main thread only.
    static Subscription eachFrame(std::function<void()> work, FrameStage stage = FrameStage::Move);

    // Whether any per-frame callback is registered.
    static bool isMoving();

    static constexpr double frameTime = 1.0 / 60;

    // Pauses the clock. advance() then moves it forward and runs the due callbacks in order.
    static void hold();
    static void resume();
    static void advance(double seconds);

private:
    friend class Singletons;
    // Returns whether there was a timer or a frame callback.
    static bool cancelAll();
};
