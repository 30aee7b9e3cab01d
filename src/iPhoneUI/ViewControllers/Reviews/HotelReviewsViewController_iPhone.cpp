#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController_iPhone.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

HotelReviewsViewController_iPhone::HotelReviewsViewController_iPhone(std::shared_ptr<Hotel> hotel,
                                                                     bool shouldHideBookOption)
    : HotelReviewsViewController(std::move(hotel)), shouldHideBookOption_(shouldHideBookOption)
{
    setEdgesForExtendedLayout({});
}

void HotelReviewsViewController_iPhone::viewDidLoad()
{
    HotelReviewsViewController::viewDidLoad();
    const auto bottomBar = makeBottomBar();
    bottomBar->setHidden(shouldHideBookOption_);
    addFillingSubview(*view(), columnOf({reviewsTable(), bottomBar}));
}

std::shared_ptr<UIView> HotelReviewsViewController_iPhone::makeBottomBar()
{
    const auto bookNowButton = std::make_shared<RZCallToActionButton>();
    bookNowButton->setTitle(translatedStringForTag("book_now"));
    bookNowButton->setAccessibilityIdentifier("book_now");
    bookNowButton->onTap(guarded(this, [this] { actionBook(); }));

    auto bar = std::make_shared<UIView>();
    bar->setBackgroundColor(resvanaGrayColor05());
    addFillingSubview(*bar, bookNowButton, {8, 10, 8, 10});
    activate({bookNowButton->height() == 44});
    return bar;
}

void HotelReviewsViewController_iPhone::actionBook()
{
    if (hotel()->rooms().empty()) {
        showMessage(translatedStringForTag("no_rooms_available_body"),
                    translatedStringForTag("no_rooms_available_title"));
        return;
    }
    const std::shared_ptr<Resvana> stay = Resvana::currentResvana();
    stay->setHotel(hotel());
    open(*this, AvailabilityRoute{stay});
}
