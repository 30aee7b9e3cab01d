#pragma once

#include "Platform/Views/UIApplication.h"

// The application as its screens see it.
class ResvanaApplication : public UIApplication
{
public:
    bool isRightToLeft() const override;
};
