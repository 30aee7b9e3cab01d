/*
 * Declares the screen that lets the user change a stay, together with the interface that receives
 * the result. The owner constructs it with a range and a stay, sets the delegate and the first
 * tap, and then calls presentFrom. The view is built on loading and reports the dates as it
 * disappears.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePicker.h"

class RZCalendarDatePickerViewController;
class RZModalPresenter;
class RZSimpleActionsView;
class Resvana;
class UIButton;

class RZCalendarDatePickerViewControllerDelegate
{
public:
    virtual ~RZCalendarDatePickerViewControllerDelegate() = default;
    // Called on any dismissal.
    virtual void calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate didSelectStartDate,
                                                  QDate endDate) = 0;
};

// The date picker screen. Configure it before presenting it.
class RZCalendarDatePickerViewController : public UIViewController, public RZCalendarDatePickerDelegate
{
public:
    // Uses today as the earliest check-in and maxCheckinDate() as the latest.
    explicit RZCalendarDatePickerViewController(const Resvana &stay);
    // Takes the earliest and latest check-in, and the current stay.
    RZCalendarDatePickerViewController(QDate minimumDate, QDate maximumDate, QDate startDate, QDate endDate);
    ~RZCalendarDatePickerViewController() override;

    void setDelegate(Weak<RZCalendarDatePickerViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    // Whether the first tap picks the check-in or the check-out.
    void setPickStartDate(bool pick) { pickStartDate_ = pick; }

    // Presents it as a bottom panel.
    void presentFrom(UIViewController &opener);

    void viewDidLoad() override;
    void viewDidLayoutSubviews() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

    void calendarDatePickerDidSelectCheckinDate(RZCalendarDatePicker &, QDate date) override;
    void calendarDatePickerDidSelectCheckoutDate(RZCalendarDatePicker &, QDate date) override;
    void calendarDatePickerDidResetCheckoutDate(RZCalendarDatePicker &) override;

private:
    void addContent();
    void nightDidPass();
    std::shared_ptr<UIView> makeTopBar();
    // The offset is added to today's date at the tap; -1 stands for the current night and adds a
    // night mark to the title.
    std::shared_ptr<UIButton> makeNightButton(const QString &title, int daysFromToday);
    void makeCalendar();
    void makeActionBar();
    void chooseNight(QDate checkin);
    void showStay();

    // Read when a calendar is built, so changing it later does not affect the calendar on screen.
    bool pickStartDate_ = true;
    Weak<RZCalendarDatePickerViewControllerDelegate> delegate_;
    std::shared_ptr<RZModalPresenter> presenter_;
    // This and the next two members are null until the view loads, and are replaced whenever the
    // content is rebuilt.
    std::shared_ptr<RZCalendarDatePicker> calendarDatePicker_;
    std::shared_ptr<RZSimpleActionsView> dismissActionView_;
    std::shared_ptr<UIButton> dismissButton_;
    // The minimum moves forward as nights pass; the maximum keeps its initial value.
    QDate minCheckinDate_, maxCheckinDate_;
    // Once makeCalendar has run, the end is at least one day after the start.
    QDate startDate_, endDate_;
    Subscription nightChanges_;
};
