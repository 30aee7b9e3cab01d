#pragma once

#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController.h"

// The phone's reviews screen, with a bar at the bottom that leads to the property's rooms.
class HotelReviewsViewController_iPhone : public HotelReviewsViewController
{
public:
    explicit HotelReviewsViewController_iPhone(std::shared_ptr<Hotel> hotel, bool shouldHideBookOption = false);

    void viewDidLoad() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void actionBook();

    const bool shouldHideBookOption_;
};
