#pragma once

#include "Platform/Foundation/Subscription.h"

enum class FrameStage { Move, Paint };

// The one clock that delayed work and all movement follow. Tests hold it and move it on themselves.
class Clock
{
public:
    // Seconds since some moment in the past; never runs backwards.
    static double now();
    // Runs on the main thread once the time has passed. May be called from any thread.
    static Subscription after(double seconds, std::function<void()> work);
    static Subscription every(double seconds, std::function<void()> work);
    // Runs once a frame for as long as it is held: all that moves first, then all that paints. Main thread.
    static Subscription eachFrame(std::function<void()> work, FrameStage stage = FrameStage::Move);

    // Whether anything is held that runs once a frame.
    static bool isMoving();

    static constexpr double frameTime = 1.0 / 60;

    // Time stands still until advance() moves it, running on the way, in order, whatever becomes due.
    static void hold();
    static void resume();
    static void advance(double seconds);

private:
    friend class Singletons;
    // Returns whether there was a timer or a frame callback.
    static bool cancelAll();
};
