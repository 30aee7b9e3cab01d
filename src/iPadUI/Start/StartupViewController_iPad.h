#pragma once

#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Start/Places/RZPlacesOfInterestPresentationController.h"

class UIStackView;

// The tablet's start screen: the search form on a picture, above a strip of stays, recent searches and destinations.
class StartupViewController_iPad : public IPadViewController, public RZPlacesOfInterestDelegate
{
public:
    StartupViewController_iPad();
    ~StartupViewController_iPad() override;

    // Searches for what the current stay holds.
    void didSelectRecentSearch() override;
    void didSelectStay(const std::shared_ptr<RZCompletedResvana> &stay) override;
    void didSelectAllStays(const std::shared_ptr<UIView> &button) override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override;
    void cancelled() override;

private:
    void arrange();
    std::shared_ptr<UIView> makeHeader();

    const std::vector<std::shared_ptr<UIViewController>> parts_; // the search form comes first
    const std::shared_ptr<UIStackView> sellingPoints_;
    const std::shared_ptr<RZPlacesOfInterestPresentationController> placesOfInterest_;
    Subscription figuresObserver_;
};
