#pragma once

#include "Core/Support/LoadingToken.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"

class HotelInfoViewController;
class HotelPageData;

// What the rows and buttons of the property page do. An action whose data is missing waits for it behind the loading
// sheet; a newer action replaces it.
class HotelPageActions : public Object, public RZCalendarDatePickerViewControllerDelegate
{
public:
    HotelPageActions(UIViewController &page, HotelPageData &data) : page_(page), data_(data) {}

    void actionAvailability();
    void showDateMenu(bool forCheckIn);
    void openPictures();
    void actionMap();
    void actionReviews();
    void actionBusinessReviews();
    void actionFacilities();
    void actionPolicies();
    void actionImportantInformation();
    void actionBusinessSummary();
    void actionBusinessFacilities();
    void actionShowBestPriceGuarantee();
    void perform(const HotelFollowUp &followUp);

    // Call it when data has arrived. Also updates the open text, which may be in another language now.
    void performQueuedAction();
    void dropQueuedAction();

private:
    using Action = std::function<void()>;

    void calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate checkin, QDate checkout) override;

    // Returns true if the action can go ahead. Otherwise queues the retry, unless the device is offline.
    bool proceeds(bool hasData, Action retry);
    void openReviews(HotelReviewSelection selection);
    struct Text
    {
        QString title, html;
    };
    // The text is made again when these details have been reloaded.
    void showText(unsigned details, std::function<Text(const Hotel &hotel)> text);
    void updateText();

    UIViewController &page_;
    HotelPageData &data_;
    Action queuedAction_;
    std::optional<LoadingToken> loading_;
    const std::shared_ptr<RZReservationFlowTrackingContext> reservationFlowTrackingContext_ =
        std::make_shared<RZReservationFlowTrackingContext>();
    bool hasStartedRoomsListTimer_ = false;
    std::shared_ptr<HotelInfoViewController> infoVC_; // reused, so that it keeps its text size
    unsigned detailsOfText_ = 0;
    std::function<Text(const Hotel &hotel)> text_;
};
