#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "UI/Navigation/StayScreen.h"

// Marks a screen of a city's guide. It shows the stay that the guide belongs to, if any, and closes with it.
class GuideScreen : public StayScreen
{
public:
    bool hasStay() const override { return !resvanaIdentifier().isEmpty(); }

protected:
    explicit GuideScreen(const CityGuide &guide) : StayScreen(guide.resvana ? guide.resvana->resvanaID : QString()) {}
};
