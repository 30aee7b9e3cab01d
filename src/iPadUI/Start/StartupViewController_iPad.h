#pragma once

#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Start/Places/RZPlacesOfInterestPresentationController.h"

class TabletSearchForm;

// The tablet's start screen: the search form on a picture, above a strip of recent searches and top destinations.
class StartupViewController_iPad : public IPadViewController, public RZPlacesOfInterestDelegate
{
public:
    StartupViewController_iPad();
    ~StartupViewController_iPad() override;

    // Searches for what the current stay holds.
    void didSelectRecentSearch() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageChange() override;
    void cancelled() override;

private:
    void arrange();

    const std::shared_ptr<TabletSearchForm> form_;
    const std::shared_ptr<RZPlacesOfInterestPresentationController> placesOfInterest_;
};
