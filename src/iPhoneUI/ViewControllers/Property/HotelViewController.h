#pragma once

#include "Core/PropertyPage/HotelPageData.h"
#include "Core/Surroundings/NearbyPlacesLoader.h"
#include "Platform/Foundation/Subscriptions.h"
#include "UI/Navigation/SharedScreen.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageActions.h"
#include "iPhoneUI/ViewControllers/Property/HotelPageRows.h"
#include "iPhoneUI/ViewControllers/Property/ReturnAfterSignIn.h"
#include "iPhoneUI/ViewControllers/Property/ReviewYourStay.h"

class CallToActionBar;
class NoInternetView;
class RZScreenshotSharingHelper;
struct HotelRoute;

// The phone's property page. It shows what the search knew at once, and the details as they arrive.
class HotelViewController : public UIViewController, public HotelPageDataDelegate, public SharedScreen
{
public:
    explicit HotelViewController(std::shared_ptr<Resvana> stay);

    const std::shared_ptr<Hotel> &hotel() const { return data_.hotel(); }
    // The reason and the type of the list that the user came from are only tracked.
    void setHotel(const std::shared_ptr<Hotel> &hotel, const QString &reason);
    void setListType(int listType) { listType_ = listType; }
    void loadHotelWithId(qint64 id);
    // Waits until the page has appeared with a property.
    void setFollowUp(const HotelFollowUp &followUp);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void textSizeDidChange() override;
    void languageDidChange() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void hotelPageDataDidChange() override;
    void hotelPageDataDidFail(const Error &error, bool isFirstOfLoad) override;
    void hotelPageDataDidRefetch(const std::shared_ptr<Hotel> &hotel) override { setHotel(hotel, "unknown"); }
    void hotelPageDataDidCountVisitors(int count) override;

    void arrange();
    void rebuildRows();
    void refreshViews();
    void updateNavigationItem();
    void showConnectionStatus(bool animated);
    void showLoadingError(const Error &error);
    void listenForScreenshots();

    void registerForNotifications();
    void closeScreensOfOtherProperty(bool wasCoveredAbovePanel = false);
    void connectionStatusChanged();
    void userProfileChanged(const QVariantMap &info);
    void checkStay();
    void takeStay();
    bool isLoadedBelow(const Hotel &hotel) const;
    void loadIfInterrupted();
    void performFollowUp();

    const bool returnsFromFormAfterSignIn_;
    int listType_ = 0;
    HotelFollowUp followUp_;
    HotelPageData data_;
    AvailabilityHotelDownloader downloadById_;
    NearbyPlacesLoader nearbyPlaces_{[this] { refreshViews(); }};
    HotelPageActions actions_{*this, data_};
    HotelPageTable table_;
    ReviewYourStay reviewYourStay_{*this, [this] { refreshViews(); }};
    const HotelPageRows rows_{data_, actions_, table_, reviewYourStay_};
    ReturnAfterSignIn returnAfterSignIn_{*this, data_};
    std::shared_ptr<RZScreenshotSharingHelper> screenshotSharer_;

    std::shared_ptr<CallToActionBar> footer_;
    std::shared_ptr<NoInternetView> noInternetView_;
    std::shared_ptr<NSLayoutConstraint> tableTop_;
    std::shared_ptr<UIView> emptyViewWithSpinner_; // until a property requested by its ID has arrived
    Subscriptions notifications_;
    Subscription panelCheck_; // while a conversation and a panel cover the screens of a property that lost the stay
};

// The page for the current stay.
std::shared_ptr<UIViewController> makeHotelPage(const HotelRoute &route);
