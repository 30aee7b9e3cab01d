#pragma once

#include "Platform/Foundation/Weak.h"

class CitiesOnMapViewController;
class CitiesOnMapViewControllerDelegate;
class Country;
class UIViewController;

// Slides a country's map up over a screen and back down.
class RZCitiesOnMapViewControllerPresenter : public Object
{
public:
    // The screen becomes the map's delegate.
    template <class Screen>
    explicit RZCitiesOnMapViewControllerPresenter(Screen &screen)
        : presentingViewController_(&screen), delegate_(&screen)
    {
    }

    void showMapViewOfCitiesInCountry(const std::shared_ptr<const Country> &country);
    void hideMapViewOfCitiesInCountry(bool animated);

private:
    void removeMap();

    Weak<UIViewController> presentingViewController_;
    Weak<CitiesOnMapViewControllerDelegate> delegate_;
    std::shared_ptr<CitiesOnMapViewController> mapVC_; // reused across countries
    bool isLeaving_ = false;
};
