#pragma once

#include "iPadUI/MonthCalendar/KalViewController.h"

class IPadPopoverViewController;

// Picks the check-in or the check-out in a popover. It only limits the days; the callbacks decide what else changes.
class KalViewControllerPresentationHelper : public Object, public KalDelegate
{
public:
    using DateChange = std::function<void(QDate)>;

    // Set both before each presentation.
    QDate checkIn, checkOut;
    DateChange onChangeDateCheckIn, onChangeDateCheckOut;

    void presentCheckInDateKalInPooverFromView(const std::shared_ptr<UIView> &view);
    void presentCheckOutDateKalInPooverFromView(const std::shared_ptr<UIView> &view);
    void dismiss();

    void didSelectDate(QDate date) override;

private:
    std::shared_ptr<KalViewController> createKalViewController(const QString &title, QDate selectDate, QDate startDate,
                                                               QDate endDate);
    void presentCalendarPopover(const std::shared_ptr<UIViewController> &content, const std::shared_ptr<UIView> &view);

    std::shared_ptr<IPadPopoverViewController> currentPopover_;
    DateChange currentCompletionBlock_;
};
