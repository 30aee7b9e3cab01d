/*
 * Declares a card that displays a stay and holds no copy of it. The owner calls
 * updateViewWithCurrentResvana after a change and connects its own handlers to the parts it gets
 * from the accessors.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class CustomButton;
class RZGroupSearchDetailsView;
class RZUFILandingPageIpadDateView;
class Resvana;
class UILabel;

// The search box of the tablet's landing page: dates, guests and the search button.
class RZUFILandingPageSearchIpadView : public SSVContainerView
{
public:
    RZUFILandingPageSearchIpadView();
    const Fields &fields() const override;

    // Shows the stay's dates and guests in the current language.
    void updateViewWithCurrentResvana(const Resvana &stay);

    // These return references to the view's own pointers, so copy one to keep a part beyond the
    // view's life.
    const std::shared_ptr<RZUFILandingPageIpadDateView> &checkinDateView() const { return checkinDateView_; }
    const std::shared_ptr<RZUFILandingPageIpadDateView> &checkoutDateView() const { return checkoutDateView_; }
    const std::shared_ptr<RZGroupSearchDetailsView> &groupSearchOptionsView() const { return groupSearchOptionsView_; }
    const std::shared_ptr<CustomButton> &searchButton() const { return searchButton_; }

private:
    // Static, so one registration of makeLayout serves all instances.
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<RZUFILandingPageIpadDateView> checkinDateView_, checkoutDateView_;
    std::shared_ptr<RZGroupSearchDetailsView> groupSearchOptionsView_;
    std::shared_ptr<CustomButton> searchButton_;
    std::shared_ptr<UILabel> searchBoxTitleLabel_;
};
