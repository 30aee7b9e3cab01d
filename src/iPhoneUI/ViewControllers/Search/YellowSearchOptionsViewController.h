/*
 * Refines the shared search form: it brings its own views and overrides the hooks that refresh the
 * destination, dates, guests and title. The views are held by const pointers set up in the
 * constructor, so an update changes a view's content and can't swap the view for another.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

class RZSearchTitleView;
class RZSimpleDateView;
class RZTravelPurposeView;
class UILabel;

// The search form of the start screen: one card.
class YellowSearchOptionsViewController : public SearchOptionsViewController
{
public:
    YellowSearchOptionsViewController();
    ~YellowSearchOptionsViewController() override;

    // Hides the title, for screens that already show one.
    void setHideSearchLabel(bool hides);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;
    // Asks for a destination first if there is none.
    void actionSearch() override;

private:
    void arrange();
    std::shared_ptr<UIView> makeDestinationBox();
    std::shared_ptr<UIView> makeDates();
    void askForDestination();

    // Private here, yet callable through the base class wherever it declares them accessible,
    // because access is checked against the static type.
    void updateDestinationLabel() override;
    void updateCheckInLabel() override;
    void updateCheckOutLabels() override;
    void updateGuestsLabels() override;
    void updateSearchTitleCopy() override;
    // Needs btnShow_ to be non-null; the reference lasts as long as this controller.
    UIButton &btnShow() override { return *btnShow_; }

    const std::shared_ptr<RZSearchTitleView> ssvSearchTitleView_;
    const std::shared_ptr<UIButton> textFieldBackground_;
    const std::shared_ptr<UILabel> txtLabel_;
    const std::shared_ptr<RZSimpleDateView> simpleCheckinView_, simpleCheckoutView_;
    const std::shared_ptr<RZGroupSearchDetailsView> groupDetailView_;
    const std::shared_ptr<RZTravelPurposeView> travelPurposeView_;
    const std::shared_ptr<UIButton> btnShow_;
};
