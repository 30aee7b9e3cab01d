/*
 * Holds the pins of a fixed set of hotels, the map they are on and the one card that is refilled
 * for the tapped pin. The map asks for pin views and the pins report selections through the two
 * delegate interfaces.
 */
#pragma once

#include "Platform/MapView/MKMapView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Maps/Pins/HotelAnnotationView.h"

class RZMapWishlistCalloutView;

// The properties of a wishlist on a map, with numbered pins. A tap on a pin shows the property's card at the top.
class RZMapWishlistViewController : public UIViewController,
                                    public MKMapViewDelegate,
                                    public HotelAnnotationViewDelegate
{
public:
    // Public because the list screen checks the variant before it offers the map. The goal is
    // tracked under the same name.
    static constexpr std::string_view experiment = "ios_uf_map_wishlist_iphone";

    explicit RZMapWishlistViewController(const std::vector<std::shared_ptr<Hotel>> &hotels);

    void viewDidLoad() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

private:
    void showAllHotels(bool animated);
    void showCalloutForHotel(const std::shared_ptr<Hotel> &hotel);
    // The completion is dropped if another hotel is shown before the card has slid out.
    void hideCalloutViewIfNeeded(std::function<void()> completion = {});
    void openHotel();

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    void hotelAnnotationViewGotSelected(HotelAnnotationView &view, bool isSelected) override;

    // Never changes after construction, so a pin keeps its number as long as the screen exists.
    const HotelAnnotations hotelAnnotations_;
    const std::shared_ptr<MKMapView> mapView_;
    const std::shared_ptr<RZMapWishlistCalloutView> calloutView_;
    // Null until viewDidLoad().
    std::shared_ptr<NSLayoutConstraint> calloutConstraintY_;
    std::shared_ptr<Hotel> calloutHotel_; // null while the card is hidden
};
