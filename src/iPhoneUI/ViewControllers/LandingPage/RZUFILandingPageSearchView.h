/*
 * Declares a search box that shows values but doesn't change the stay itself: the page takes the
 * parts through the getters, attaches the taps and the delegate, and sets dates and guests.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

class CustomButton;
class RZGroupSearchDetailsView;
class RZSimpleDateView;
class UILabel;

// The search box of a destination's landing page: dates, guests and the search button.
class RZUFILandingPageSearchView : public SSVContainerView
{
public:
    RZUFILandingPageSearchView();
    const Fields &fields() const override;

    void updateSearchTitleText(const QString &place);
    // Repeat this together with updateSearchTitleText after a change of language, as each sets
    // different texts.
    void localize();

    const std::shared_ptr<RZSimpleDateView> &checkinDateView() const { return checkinDateView_; }
    const std::shared_ptr<RZSimpleDateView> &checkoutDateView() const { return checkoutDateView_; }
    const std::shared_ptr<RZGroupSearchDetailsView> &groupSearchOptionsView() const { return groupSearchOptionsView_; }
    const std::shared_ptr<CustomButton> &searchButton() const { return searchButton_; }

private:
    static const SSVShippedLayout shippedLayout;
    // Sets the members below as well as returning the root view.
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<RZSimpleDateView> checkinDateView_, checkoutDateView_;
    std::shared_ptr<RZGroupSearchDetailsView> groupSearchOptionsView_;
    std::shared_ptr<CustomButton> searchButton_;
    std::shared_ptr<UILabel> searchBoxTitleLabel_;
};
