#pragma once

#include "Platform/Foundation/Weak.h"

class CitiesOnMapViewController;
class CitiesOnMapViewControllerDelegate;
class Country;
class UIViewController;

// Slides the map of a country over a screen, and down again.
class RZCitiesOnMapViewControllerPresenter : public Object
{
public:
    // The screen hears what is chosen on the map.
    template <class Screen>
    explicit RZCitiesOnMapViewControllerPresenter(Screen &screen) : presentingViewController_(&screen), delegate_(&screen) {}

    void showMapViewOfCitiesInCountry(const std::shared_ptr<const Country> &country);
    void hideMapViewOfCitiesInCountry(bool animated);

private:
    Weak<UIViewController> presentingViewController_;
    Weak<CitiesOnMapViewControllerDelegate> delegate_;
    std::shared_ptr<CitiesOnMapViewController> mapVC_; // kept from one country to the next
};
