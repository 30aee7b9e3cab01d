/*
 * Declares the phone screen that lists the rooms on offer at one property, with the state it needs
 * while those offers load, go stale or fail to reload. The property, the priced stay and the modal
 * flag are const, so one screen serves one property and one stay for its whole life. Rows come
 * from a data source and selection changes go through an actions object, both held here.
 */
#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/DataModel/Search/PricedStay.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Currency/CurrencySheet.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"

class CallToActionBar;
class Hotel;
class RoomListActions;
class RoomListDataSource;
class UIActivityIndicatorView;
class UILabel;
class UITableView;

// The phone's list of a property's offers. It shows what the property page has loaded, and follows its updates.
class HotelAvailabilityViewController : public UIViewController,
                                        public RoomChoosingScreen,
                                        public CurrencyPickerDelegate,
                                        public SideMenuInteraction
{
public:
    explicit HotelAvailabilityViewController(const AvailabilityRoute &route);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    void currencyDidChange() override;
    // The side menu can't be dragged open while the currency sheet is up.
    bool interactionCanStartWithTouch(const UITouch &) override { return !currencySheet_.isShown(); }

private:
    bool isRoomList() const override { return true; }

    void layOut();
    std::shared_ptr<UIView> makeTotalPriceView();
    void showTexts();
    void configureNavigation();
    void observeChanges();

    void checkStay();
    bool awaitsOffers() const;
    bool isOutdated() const;
    void refreshStaleOffers();
    void hotelWasUpdated(const std::shared_ptr<const Hotel> &hotel);
    void resetRooms();
    void reload();
    void showWhetherLoading();
    void selectionDidChange();
    void updateLabelsAndButtons();
    void updateHint(bool animated);
    void removeFilter();
    void actionChangeCurrency();

    const std::shared_ptr<Resvana> resvana_;
    const qint64 hotelID_;
    const PricedStay pricedStay_;
    const bool isModal_;
    const bool hasReserveBar_; // otherwise each row has a reserve button
    RZRoomBlocks roomsToDisplay_;
    // Keep this declared before dataSource_. Members are initialised in the order of declaration,
    // and the data source's constructor takes the actions.
    const std::shared_ptr<RoomListActions> actions_;
    const std::shared_ptr<RoomListDataSource> dataSource_;

    const std::shared_ptr<UITableView> table_;
    const std::shared_ptr<UIActivityIndicatorView> loadingIndicator_;
    const std::shared_ptr<UILabel> totalPriceLabel_, datesLabel_;
    // Not const, unlike the other views, so it can be set after construction and is null until
    // then.
    std::shared_ptr<CallToActionBar> reserveBar_;
    const std::shared_ptr<RZPopoverMessageView> hint_ = std::make_shared<RZPopoverMessageView>();
    bool showsHint_ = false;
    // It has no default value, unlike the flags around it, so the constructor must initialise it.
    bool offersAreStale_;      // because the user has signed in or out, or missing
    bool isReloading_ = false; // the property's page has dropped the offers that are shown
    bool hasFailed_ = false;   // to reload them
    CurrencySheet currencySheet_;
    // Declared last and therefore destroyed first, while the views and flags above still exist.
    Subscriptions observations_;
};
