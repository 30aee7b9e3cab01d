#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/GuideMapPlaces.h"

#include "Core/Guides/Lists/GuidePlaceFilter.h"
#include "UI/Guides/GuideSymbols.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Annotations/RZGuideMapAnnotation.h"

static GuideMapKind mapKindOf(GuidePlaceKind kind)
{
    switch (kind) {
    case GuidePlaceKind::Landmark: return GuideMapKind::Landmarks;
    case GuidePlaceKind::Restaurant: return GuideMapKind::Restaurants;
    case GuidePlaceKind::District: return GuideMapKind::Districts;
    case GuidePlaceKind::CitySecret: return GuideMapKind::CitySecrets;
    }
    Q_UNREACHABLE();
}

GuideMapPlaces::GuideMapPlaces(const CityGuide &guide) : savedPlaces_(guide.savedPlaces)
{
    const GuideContent &content = *guide.content;
    add(content.landmarks);
    if (hasFoursquareRestaurants(guide))
        add(content.foursquareRestaurants);
    else
        add(content.restaurants);
    add(content.citySecrets);
    add(content.districts);
}

void GuideMapPlaces::add(const auto &places)
{
    for (const auto &place : places) {
        if (place->location != CLLocationCoordinate2D())
            annotations_.push_back(std::make_shared<RZGuideMapAnnotation>(place));
    }
}

MKMapView::Annotations GuideMapPlaces::annotationsForKinds(const GuideMapKinds &kinds)
{
    MKMapView::Annotations shown;
    for (const auto &annotation : annotations_) {
        const RZLocationRecord &record = annotation->place()->locationRecord;
        const bool isSaved = kinds.contains(GuideMapKind::Favourites) && savedPlaces_->contains(record);
        annotation->setImage(markerImage(record.type, isSaved));
        if (isSaved || kinds.contains(mapKindOf(record.type)))
            shown.push_back(annotation);
    }
    return shown;
}

std::shared_ptr<RZGuideMapAnnotation> GuideMapPlaces::annotationWithIdentifier(const RZLocationRecord &place) const
{
    const auto found = std::ranges::find(annotations_, place,
                                         [](const auto &annotation) { return annotation->place()->locationRecord; });
    return found == annotations_.end() ? nullptr : *found;
}

const UIImage &GuideMapPlaces::markerImage(GuidePlaceKind kind, bool isSaved)
{
    UIImage &image = markerImages_[{kind, isSaved}];
    if (image.isNull())
        image = isSaved ? savedGuideMarkerImage(kind) : guideMarkerImage(kind);
    return image;
}
