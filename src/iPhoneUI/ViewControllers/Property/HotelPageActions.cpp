/*
 * Carries out the taps on a property page: opens routes, pushes text screens, changes the dates of
 * the stay and tracks these steps. Actions that depend on loaded details pass through proceeds(),
 * which either lets them run or fetches the details and stores a retry. performQueuedAction() runs
 * that retry when data arrives, and the retry checks its data again, so it may wait for several
 * arrivals. Meanwhile loading_ holds the loading sheet, and some actions also read it to tell a
 * first tap from a retry. Text screens share one controller, whose text is made from the current
 * hotel.
 */
#include "iPhoneUI/ViewControllers/Property/HotelPageActions.h"

#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/PropertyPage/HotelPageData.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/PropertyPage/PaymentClarity.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/PropertyDetailRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "UI/PropertyPage/DatesChange.h"
#include "UI/PropertyPage/Description/HotelInfoViewController.h"

static bool isOnline()
{
    return ApplicationServices::shared().online();
}

// Waiting for data

bool HotelPageActions::proceeds(bool hasData, Action retry)
{
    // Offline, nothing is queued: the caller gets hasData back, and an older action and its
    // loading sheet are dropped as well.
    if (hasData || !isOnline()) {
        dropQueuedAction();
        return hasData;
    }
    // The queue is empty during the fetch, so if performQueuedAction() were called from inside it,
    // neither the replaced action nor the new one would run.
    queuedAction_ = nullptr;
    data_.fetchNowIfNotInProgress();
    queuedAction_ = std::move(retry);
    // A retry that still lacks data comes back here with the sheet already up and keeps it.
    if (!loading_) {
        loading_ = ApplicationServices::shared().showLoading(translatedStringForTag("loading_picture_and_price"),
                                                             guarded(this, [this] { dropQueuedAction(); }));
    }
    return false;
}

void HotelPageActions::performQueuedAction()
{
    // Taken out of the queue before it runs, because the action may queue itself again through
    // proceeds(). If facilities arrive before policies, for example, actionFacilities() runs,
    // finds the set incomplete and waits once more; clearing the queue afterwards would lose that
    // retry.
    if (const Action action = std::exchange(queuedAction_, nullptr))
        action();
    if (infoVC_ && infoVC_->isVisible() && data_.has(detailsOfText_))
        updateText();
}

void HotelPageActions::dropQueuedAction()
{
    queuedAction_ = nullptr;
    loading_.reset();
}

// Rooms and dates

void HotelPageActions::actionAvailability()
{
    const QString timer = "timer_rooms_list";
    // The timer covers only the wait for data. The first try starts it and sets the flag, retries
    // find the flag set and leave the timer running, and the try that succeeds stops it below. On
    // a first tap with the data already there, it is neither started nor stopped.
    if (!proceeds(data_.has(HotelPageData::Availability), [this] { actionAvailability(); })) {
        if (isOnline() && !std::exchange(hasStartedRoomsListTimer_, true))
            RKKPITimer::sharedKPITimer().startTimingKPI(timer);
        return;
    }
    if (data_.hasRoomsToSelect()) {
        data_.stay()->setHotel(data_.hotel());
        GoogleAnalyticsHelper::trackEvent("hp_open_rooms_list_base", "hotel_navigation");
        open(page_, AvailabilityRoute{.hotel = data_.hotel(), .trackingContext = reservationFlowTrackingContext_});
    } else {
        showDateMenu(true);
    }
    if (std::exchange(hasStartedRoomsListTimer_, false))
        RKKPITimer::sharedKPITimer().stopTimingKPI(timer);
}

void HotelPageActions::showDateMenu(bool forCheckIn)
{
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(*data_.stay());
    picker->setDelegate(this);
    picker->setPickStartDate(forCheckIn);
    picker->presentFrom(page_);
}

void HotelPageActions::calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate checkin,
                                                        QDate checkout)
{
    Resvana &stay = *data_.stay();
    if (checkin == stay.checkin() && checkout == stay.checkout())
        return;
    stay.setDates(checkin, checkout);
    // The counts are cleared and the reload requested before observers hear of the new dates, so
    // they find the stay already changed.
    stay.clearBookedCountForAllRooms();
    reloadResults(stay);
    NotificationCenter::post(HotelViewControllerDidChangeDatesNotification, &page_);
}

// Photos, map and reviews

void HotelPageActions::openPictures()
{
    // loading_ is still set while a retry runs, so the event is logged for the tap and not again
    // for the retry.
    if (!loading_)
        EventLog::skrell("open_hotel_pictures_page");
    // Offline counts as having data here, so the gallery is tried with what is already there; the
    // message appears only if the route can't be opened.
    if (!proceeds(data_.hasPictures() || !isOnline(), [this] { openPictures(); }))
        return;
    if (!open(page_, HotelGalleryRoute{data_.hotel(), data_.stay(), data_.showsUserPhotos()}) && !isOnline())
        showNoInternetMessage();
}

void HotelPageActions::actionMap()
{
    trackPredefinedGoal("map_open_click_hp");
    trackBusinessFunnelStep("bbse_aa_hotel_map", orEmpty(HotelResults::instance().searchOptions()));
    RZCrashlyticsWrapper::setSelector("actionMap", page_);
    open(page_, HotelMapRoute{data_.hotel(), data_.stay()->searchOptions()});
}

void HotelPageActions::actionReviews()
{
    EventLog::skrell("open_review_page");
    openReviews({});
}

void HotelPageActions::actionBusinessReviews()
{
    EventLog::skrell("open_business_review_page");
    openReviews({HotelReviewSelection::Kind::BusinessTravellers});
}

void HotelPageActions::openReviews(HotelReviewSelection selection)
{
    const Hotel &hotel = *data_.hotel();
    if (!isOnline())
        return;
    // Reviews can be listed without a score; a hotel that meets neither condition gets a message
    // with its review count instead of the page.
    if (hasEnoughReviews(hotel) || showsReviewsWithoutScore(hotel))
        open(page_, HotelReviewsRoute{data_.hotel(), selection});
    else
        showMessage(pluralizedStringForTag("no_reviews_message", hotel.reviewCount),
                    translatedStringForTag("no_reviews"));
}

void HotelPageActions::perform(const HotelFollowUp &followUp)
{
    using enum HotelFollowUp::Kind;
    switch (followUp.kind) {
    case None: break;
    case Photos: openPictures(); break;
    case Reviews: openReviews(followUp.reviews); break;
    case PostPicture: open(page_, HotelPostRoute{data_.hotel(), HotelPostRoute::Kind::Picture}); break;
    case WriteReview: open(page_, HotelPostRoute{data_.hotel(), HotelPostRoute::Kind::Review}); break;
    case CheckIn: open(page_, HotelPostRoute{data_.hotel(), HotelPostRoute::Kind::CheckIn}); break;
    }
}

// Details

void HotelPageActions::actionFacilities()
{
    // Internet and parking come from the policies.
    constexpr unsigned needed = HotelPageData::Availability | HotelPageData::Facilities | HotelPageData::Policies;
    if (!loading_)
        EventLog::skrell("open_hotel_Facilities");
    if (!proceeds(data_.has(needed), [this] { actionFacilities(); }))
        return;
    RZCrashlyticsWrapper::setSelector("actionFacilities", page_);
    open(page_, HotelFacilitiesRoute{data_.hotel(), data_.stay(), facilitiesTitle(*data_.hotel())});
    GoogleAnalyticsHelper::trackScreen("Hotel Facilities View");
}

void HotelPageActions::actionPolicies()
{
    // The same set gates the first display and, through showText(), decides when
    // performQueuedAction() may make the text again.
    constexpr unsigned needed = HotelPageData::Availability | HotelPageData::CreditCards | HotelPageData::Policies;
    if (!loading_)
        EventLog::skrell("open_hotel_policies");
    if (!proceeds(data_.has(needed), [this] { actionPolicies(); }))
        return;
    const Hotel &hotel = *data_.hotel();
    RZCrashlyticsWrapper::setSelector("actionPolicies", page_);
    showText(needed, [](const Hotel &hotel) { return Text{policiesTitle(hotel), policiesDescription(hotel)}; });
    GoogleAnalyticsHelper::trackScreen("Hotel Policies View");
    trackPaymentPoliciesShown(hotel);
}

void HotelPageActions::actionImportantInformation()
{
    RZCrashlyticsWrapper::setSelector("actionImportantInformation", page_);
    // No wait here: the screen shows what is known now, and performQueuedAction() makes the text
    // again while it is open.
    showText(HotelPageData::Descriptions, [](const Hotel &hotel) {
        const ImportantDescription description = importantDescription(hotel);
        return Text{description.title, htmlFromText(description.text)};
    });
    EventLog::skrell("open_hotel_info", {{"info_type_id", importantDescription(*data_.hotel()).type}});
    GoogleAnalyticsHelper::trackScreen("Hotel Important Information View");
}

void HotelPageActions::showText(unsigned details, std::function<Text(const Hotel &hotel)> text)
{
    // Checked before anything is stored, so that a refused push leaves the text on screen with its
    // own maker and details.
    if (!canPushViewController(page_))
        return;
    if (!infoVC_)
        infoVC_ = std::make_shared<HotelInfoViewController>();
    detailsOfText_ = details;
    text_ = std::move(text);
    // text_ has to be set by now, since calling an empty std::function throws.
    updateText();
    safePushViewController(page_, infoVC_, true);
}

void HotelPageActions::updateText()
{
    const auto [title, html] = text_(*data_.hotel());
    infoVC_->setHotel(data_.hotel());
    infoVC_->setTitle(title);
    infoVC_->setText(html);
}

void HotelPageActions::actionBusinessSummary()
{
    EventLog::skrell("open_hotel_business_summary");
    trackStage(1, "bb_hp_business_summary_iphone");
    open(page_, BusinessSummaryRoute{data_.hotel()});
}

void HotelPageActions::actionBusinessFacilities()
{
    EventLog::skrell("open_hotel_business_policies");
    open(page_, BusinessFacilitiesRoute{data_.hotel()});
}

void HotelPageActions::actionShowBestPriceGuarantee()
{
    if (!isOnline())
        return;
    const auto guarantee = std::make_shared<WebViewController>(RZBestPriceGuarantee::bestPriceUrl());
    guarantee->setHidesBackButton(true);
    // Has to be set before the push, which is when the navigation controller reads it.
    setHidesBottomBarWhenPushed(*guarantee, true);
    RZCrashlyticsWrapper::setSelector("actionShowBestPriceGuarantee", page_);
    safePushViewController(page_, guarantee, true);
}
