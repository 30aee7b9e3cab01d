/*
 * Declares the screen that lists a property's facilities. It shares ownership of the property and
 * the reservation data, both fixed at construction, while content_ is replaced whenever
 * showContent runs.
 */
#pragma once

#include "Platform/Views/UIViewController.h"

class Hotel;
class Resvana;

class RZHotelFacilitiesListViewController : public UIViewController
{
public:
    RZHotelFacilitiesListViewController(std::shared_ptr<Hotel> hotel, std::shared_ptr<Resvana> resvana,
                                        const QString &titleForScreen);
    void viewDidLoad() override;
    void languageDidChange() override;

private:
    void showContent();
    std::shared_ptr<UIView> makeContainer() const;
    bool showsGreatFacilities() const;
    void ctaButtonWasTapped();

    const std::shared_ptr<Hotel> hotel_;
    const std::shared_ptr<Resvana> resvana_;
    std::shared_ptr<UIView> content_;
};
