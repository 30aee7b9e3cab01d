#pragma once

#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Tabs/RZHotelTabsViewController.h"

// The root of the sheet in which properties open: the tabs above the selected property's page.
class TabbedHotelsViewController : public IPadViewController, public RZHotelTabsViewControllerDelegate
{
public:
    using PageFactory = std::function<std::shared_ptr<UIViewController>(const HotelRoute &)>;

    // Opens the property in a tab of the sheet that `from` is in, or else in a new sheet.
    static bool openHotel(UIViewController &from, const HotelRoute &route, const PageFactory &makePage);

    explicit TabbedHotelsViewController(PageFactory makePage);

    void viewDidLoad() override;
    void languageChange() override;

private:
    // The bar has the page's buttons instead.
    bool hasMenuButtons() const override { return false; }
    void showInTab(const HotelRoute &route);
    void showPage(const HotelRoute &route);
    void showPageButtons();
    void hotelTabsViewControllerSelectedHotel(const std::shared_ptr<Hotel> &hotel) override;
    void hotelTabsViewControllerRemovedHotel(bool wasSelected) override;

    const PageFactory makePage_;
    const std::shared_ptr<RZHotelTabsViewController> tabs_;
    const std::shared_ptr<UIView> pageContainer_;
    std::shared_ptr<UIViewController> page_;
    std::shared_ptr<Hotel> hotel_;
    Subscription pageBarChanges_;
};
