#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Views/UIView.h"

// The header of a guide's page: a greeting over a photo of the city.
class RZGuideLandingPageNavigationView : public UIView
{
public:
    explicit RZGuideLandingPageNavigationView(const CityGuide &guide);
};
