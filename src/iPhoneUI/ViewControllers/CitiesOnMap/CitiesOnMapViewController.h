/*
 * Declares a map screen that is driven from three sides: its owner sets a country and a delegate,
 * the view lifecycle starts the first load, and the map's callbacks start later loads and report
 * selections. Results leave through the weakly held delegate; the screen doesn't close itself but
 * asks the delegate to do so.
 */
#pragma once

#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapView/MKMapViewDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CitiesOnMapViewControllerDelegate.h"

class CityAnnotation;
class Error;
class MKMapView;
class RZRoundedRectButton;
class UIActivityIndicatorView;
class UIButton;
class UILabel;

// A map with selectable pins for the largest cities of a country or of the visible region.
class CitiesOnMapViewController : public UIViewController, public MKMapViewDelegate
{
public:
    CitiesOnMapViewController();

    // Not kept alive by this screen, so each use checks first whether it still exists.
    void setDelegate(Weak<CitiesOnMapViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<const Country> &country() const { return country_; }
    void setCountry(const std::shared_ptr<const Country> &country);
    // In small countries, all cities can be searched at once.
    static bool shouldViewAllCitiesForSmallCountries(const Country &country);

    void languageDidChange() override;

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override;
    bool accessibilityPerformEscape() override;

    void mapViewRegionDidChange(MKMapView &map, bool animated) override;
    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &map, MKAnnotationView &view, UIControl &control) override;

private:
    using Cities = std::vector<std::shared_ptr<const City>>;

    void arrange();
    void showTexts();
    // True requests the country's cities and fits the map to them; false requests those of the
    // visible region and leaves the map in place.
    void loadCitiesInitial(bool initial);
    void didLoadCities(const Cities &cities, const Error &error);
    void displayCities(const Cities &cities);
    std::shared_ptr<CityAnnotation> annotationFor(const std::shared_ptr<const City> &city) const;
    void fitCities();
    void showViewAllCitiesButton();
    void hideViewAllCitiesButton();
    void chooseAllCities();
    void dismiss();

    std::shared_ptr<MKMapView> mapView_;
    std::shared_ptr<UIButton> btnBack_, btnCountry_;
    std::shared_ptr<UILabel> numberOfCities_, tapToSeeAll_;
    std::shared_ptr<UIActivityIndicatorView> loadingAnnotationsIndicator_;
    // Null whenever the button for all cities isn't showing.
    std::shared_ptr<UIView> allCitiesBar_;

    Weak<CitiesOnMapViewControllerDelegate> delegate_;
    std::shared_ptr<const Country> country_;
    // Null unless the country is small. It grows with each set of cities displayed.
    std::shared_ptr<RZCitiesInLocation> citiesInLocation_;
    // The pins now on the map, in the order of the latest answer.
    std::vector<std::shared_ptr<CityAnnotation>> annotations_;
    RequestHandle search_; // the latest request, while it is running
    // Waits for the map to rest before cities are requested again.
    Subscription updateTimer_;
    bool initialLoad_ = true; // until the first cities have been fitted into the map
};
