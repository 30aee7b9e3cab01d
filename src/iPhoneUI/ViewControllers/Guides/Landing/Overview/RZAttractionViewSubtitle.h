#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Controls/UIControl.h"

// A landmark's photo with its name, its kind and the way to it.
class RZAttractionViewSubtitle : public UIControl
{
public:
    RZAttractionViewSubtitle(const CityGuide &guide, const RZGuideLandmark &landmark);
};
