/*
 * Puts the reviews table above a booking bar and opens the property's availability from there. The
 * base class loads and pages the reviews; this class only arranges the table and handles the
 * button.
 */
#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController_iPhone.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/PropertyPage/PropertyAlerts.h"

HotelReviewsViewController_iPhone::HotelReviewsViewController_iPhone(std::shared_ptr<Hotel> hotel,
                                                                     bool shouldHideBookOption)
    : HotelReviewsViewController(std::move(hotel)), shouldHideBookOption_(shouldHideBookOption)
{
    // With no extended edges, the content starts below the navigation bar instead of running under
    // it.
    setEdgesForExtendedLayout({});
}

void HotelReviewsViewController_iPhone::viewDidLoad()
{
    HotelReviewsViewController::viewDidLoad();
    const auto bottomBar = std::make_shared<CallToActionBar>(guarded(this, [this] { actionBook(); }));
    showTranslation(*bottomBar->button(), "book_now");
    bottomBar->button()->setAccessibilityIdentifier("book_now");
    // The bar is created and placed in the column even when the option is off; it is just hidden.
    bottomBar->setHidden(shouldHideBookOption_);
    addFillingSubview(*view(), columnOf({reviewsTable(), bottomBar}));
}

void HotelReviewsViewController_iPhone::actionBook()
{
    // A property without rooms gets an alert, and the availability screen isn't opened.
    if (hotel()->hasNoRooms())
        return showNoRoomsAvailable();
    open(*this, AvailabilityRoute{hotel()});
}
