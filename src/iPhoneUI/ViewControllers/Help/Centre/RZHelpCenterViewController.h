#pragma once

#include "iPhoneUI/ViewControllers/Help/Centre/HelpListViewController.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterLatestResvanaDataSource.h"

// Help with the reservation that was made last, and the way to customer service.
class RZHelpCenterViewController : public HelpListViewController
{
public:
    RZHelpCenterViewController();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    std::vector<Section> makeSections() override;
    Section latestResvanaSection();

    void messageTheProperty();
    void callProperty();
    void importResvana();
    void showMoreHelp();

    std::optional<RZHelpCenterLatestResvanaDataSource> latest_; // since the view was loaded
    Subscription profileChanges_;
};
