#pragma once

#include "Platform/Foundation/Singletons.h"

// The catalogue's preview settings, which the application object applies.
struct CatalogueSettings
{
    static bool &isRightToLeft()
    {
        return singleton([] { return false; });
    }
};
