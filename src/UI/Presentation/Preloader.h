#pragma once

#include "Platform/Foundation/Subscription.h"

// Prepares what most screens need: fonts, formats, icons and shadows. Each takes up to two milliseconds when it is
// first used, which delayed the first frame of a screen with several new ones. Main thread only.
class Preloader
{
public:
    Preloader();

    // Takes one step at a time, with pauses for frames and touches.
    void loadInSteps();
    void loadAll();

private:
    bool loadNext();

    std::vector<std::function<void()>> steps_;
    size_t next_ = 0;
    Subscription pause_;
};
