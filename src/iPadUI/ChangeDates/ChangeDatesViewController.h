#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"

class InfoCell2;

// Content for a tablet's popover that changes the dates of a search. Moving the check-in keeps the number of nights.
class ChangeDatesViewController : public UIViewController
{
public:
    enum class DateMode { None, CheckIn, CheckOut };
    using DatesChanged = std::function<void(QDate checkin, QDate checkout)>;

    ChangeDatesViewController(QDate checkin, QDate checkout, DatesChanged changed);

    void setDateMode(DateMode mode);
    void viewDidLoad() override;

private:
    void setDates(QDate checkin, QDate checkout);
    void moveCheckIn(QDate day);

    const DatesChanged changed_;
    const std::shared_ptr<InfoCell2> datesCell_;
    const std::shared_ptr<KalViewControllerPresentationHelper> calendar_;
};
