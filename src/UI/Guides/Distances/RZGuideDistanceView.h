#pragma once

#include "UI/Guides/Distances/GuideDistanceView.h"

// For a list's cells: always from where the user is, if that is in the city. The walking time counts each minute that
// has begun. Shown only in the catalogue.
class RZGuideDistanceView : public GuideDistanceView
{
public:
    RZGuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &destination, const Options &options = {});

protected:
    QString distanceText(const CityGuide &guide, const CLLocationCoordinate2D &item,
                         const Options &options) const override;
};
