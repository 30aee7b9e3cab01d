#pragma once

#include "Platform/Foundation/Subscription.h"

// Loads the fonts that most screens use. Each size takes up to two milliseconds when it is first needed, which delayed
// the first frame of a screen with several new ones. Main thread only.
class FontLoader
{
public:
    // Loads one font at a time, with pauses for frames and touches.
    void loadInSteps();
    void loadAll();

private:
    bool loadNext();

    size_t next_ = 0;
    Subscription pause_;
};
