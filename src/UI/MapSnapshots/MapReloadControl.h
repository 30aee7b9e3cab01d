#pragma once

#include "Platform/Controls/UIControl.h"

// Offers to load a map again after a failure.
class MapReloadControl : public UIControl
{
public:
    MapReloadControl();
};
