#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/MapView/MKMapView.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Filter/GuideMapKinds.h"

class RZGuideMapAnnotation;

// The markers of a guide's places. Places without a position have none.
class GuideMapPlaces
{
public:
    explicit GuideMapPlaces(const CityGuide &guide);

    // The places of these kinds. With saved places among them, those are marked, and included whatever their kind.
    MKMapView::Annotations annotationsForKinds(const GuideMapKinds &kinds);
    // Null if there is none.
    std::shared_ptr<RZGuideMapAnnotation> annotationWithIdentifier(const RZLocationRecord &place) const;

private:
    void add(const auto &places);
    const UIImage &markerImage(GuidePlaceKind kind, bool isSaved);

    const std::shared_ptr<const SavedPlaces> savedPlaces_;
    std::vector<std::shared_ptr<RZGuideMapAnnotation>> annotations_;
    std::map<std::pair<GuidePlaceKind, bool>, UIImage> markerImages_;
};
