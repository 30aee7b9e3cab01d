/*
 * Words the way from the guide's nearest origin to the place as a live distance.
 */
#include "UI/Guides/Distances/RZGuideDistanceView.h"

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Places/GuideDistances.h"

RZGuideDistanceView::RZGuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &destination,
                                         const Options &options)
    : GuideDistanceView(guide, destination, options)
{
    // Repeated here because the base constructor can't reach this class's distanceText: until its
    // body runs, virtual calls still resolve to the base.
    locationUpdated();
}

QString RZGuideDistanceView::distanceText(const CityGuide &guide, const CLLocationCoordinate2D &item,
                                          const Options &options) const
{
    const GuideOrigin origin = nearestOrigin(guide);
    // A distance from the city centre always gets the short text, whatever the options ask for.
    return textForLiveDistance(metersBetween(origin.coordinate, item),
                               {.toOwnPosition = origin.kind == GuideOrigin::Kind::OwnPosition,
                                .forNavigation = options.forNavigation,
                                .useShortText = options.useShortText || origin.kind == GuideOrigin::Kind::CityCentre});
}
