#pragma once

#include "Platform/Views/UIApplication.h"

// An application whose layout direction is set by the test.
class ReadingApplication : public UIApplication
{
public:
    bool isRightToLeft() const override { return readsRightToLeft; }

    bool readsRightToLeft = false;
};
