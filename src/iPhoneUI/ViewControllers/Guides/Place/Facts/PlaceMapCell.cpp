/*
 * A table cell with a still map centred on a place. The constructor makes the map, adds one
 * annotation and sets the region; the map then asks the cell, as its delegate, for the
 * annotation's view. That view is a round symbol chosen by the kind of place.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceMapCell.h"

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Guides/GuideSymbols.h"

PlaceMapCell::PlaceMapCell(qint64 cityUFI, const RZGuideLocation &location)
    : kind_(location.locationRecord.type), tiles_(cityUFI)
{
    constexpr double height = 220, metres = 300;
    const auto map = std::make_shared<MKMapView>();
    map->setDelegate(this);
    map->setShowsPointsOfInterest(false);
    map->setShowsUserLocation(true);
    map->setUserInteractionEnabled(false);
    // The map is hidden from accessibility, and the cell itself carries a text to be read instead.
    map->setAccessibilityElementsHidden(true);
    map->addAnnotation(std::make_shared<MKPointAnnotation>(location.location));
    // The region spans 300 metres in each direction, so about 150 metres are visible on either
    // side of the place.
    map->setRegion(MKCoordinateRegionMakeWithDistance(location.location, metres, metres));
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessibilityText(*this, "show_on_map");
    contentView()->setClipsToBounds(true);
    addFillingSubview(*contentView(), map);
    activate({map->height() == height});
}

std::shared_ptr<MKAnnotationView>
PlaceMapCell::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    constexpr int circleSize = 40, iconHeight = 20;
    // Returning null leaves the user's position to the map, which draws its own dot; otherwise it
    // would get the symbol of the place.
    if (annotation == map.userLocation())
        return nullptr;
    const auto view = std::make_shared<MKAnnotationView>(annotation, QString());
    view->setImage(createCircleImageWithIcon(characterIconForMapLocationType(kind_), colorForMapLocationType(kind_),
                                             circleSize, iconHeight));
    return view;
}
