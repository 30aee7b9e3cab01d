#pragma once

#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

class UILabel;

// The places of a guide that the traveller has saved, in the order of saving. A swipe removes one.
class RZGuideSavedPlacesViewController : public RZGuidePlacesListViewController
{
public:
    explicit RZGuideSavedPlacesViewController(const CityGuide &guide);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;

    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return true; }
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &path) override;

private:
    std::shared_ptr<UITableViewCell> cellForPlace(const RZGuideLocation &place) override;
    void showSavedPlaces(bool animated);

    const std::shared_ptr<UILabel> noItemsMessageView_;
    Subscription savedPlacesChanges_;
};
