#pragma once

#include "UI/Navigation/Router.h"

// Presents the introduction to the loyalty programme.
struct LumaroIntroductionRoute
{
    bool forAspiringLumaro = false;
};
