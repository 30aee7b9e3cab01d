#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "iPadUI/Tabs/RZHotelTabsView.h"
#include "iPadUI/Tabs/RZHotelTabsViewDataSource.h"

class RZHotelTabsViewControllerDelegate
{
public:
    virtual ~RZHotelTabsViewControllerDelegate() = default;
    virtual void hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel) = 0;
    // If the tab was the selected one, another is selected by now, unless it was the last.
    virtual void hotelTabsViewControllerRemovedHotel(bool /*wasSelected*/) {}
};

// Shows the open properties in a strip. Its view has its own height, which is 0 without tabs.
class RZHotelTabsViewController : public UIViewController,
                                  public RZHotelTabsViewDataSourceDelegate,
                                  public RZHotelTabsItemViewDelegate
{
public:
    RZHotelTabsViewController(Weak<RZHotelTabsViewControllerDelegate> delegate, bool highlightsSelection);

    // Shows changed texts of the same properties.
    void reloadData();

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override { reloadData(); }

private:
    static RZHotelTabsViewDataSource &dataSource() { return RZHotelTabsViewDataSource::shared(); }
    void rePopulateTabs();
    void addItem(bool animated);
    void updateSelection();
    void updateHeight(bool animated);
    size_t indexOf(const RZHotelTabsItemView &item) const;

    void tabAdded() override;
    void tabRemoved(size_t index) override;
    void allTabsRemoved() override { rePopulateTabs(); }
    void tabReplaced(size_t) override { reloadData(); }
    void tabSelectionDidChange() override { updateSelection(); }
    void tabSelected(RZHotelTabsItemView &item) override;
    void tabClosed(RZHotelTabsItemView &item) override;

    const Weak<RZHotelTabsViewControllerDelegate> delegate_;
    const bool highlightsSelection_;
    const std::shared_ptr<RZHotelTabsView> tabsView_;
    const std::shared_ptr<NSLayoutConstraint> height_;
    Subscriptions textChanges_;
};
