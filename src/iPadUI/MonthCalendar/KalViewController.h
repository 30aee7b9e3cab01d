/*
 * Declares the calendar's controller and the delegate that receives its results. The controller
 * takes month requests and chosen days from its view as a KalViewDelegate, and passes the outcome
 * to a KalDelegate. Both the delegate and the data source are weak, so their owner must keep them
 * alive.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPadUI/MonthCalendar/KalLogic.h"
#include "iPadUI/MonthCalendar/KalViewDelegate.h"

class KalDataSource;
class KalView;

class KalDelegate
{
public:
    virtual ~KalDelegate() = default;
    // May come repeatedly for the same day, since a finished load reports the selection again.
    virtual void didSelectDate(QDate date) = 0;
    // The shown month changed.
    virtual void didHightLightDate(QDate /*firstDayOfMonth*/) {}
};

// A calendar that shows one month and picks one day.
class KalViewController : public UIViewController, public KalViewDelegate
{
public:
    explicit KalViewController(QDate selectedDate);

    // Set its window before showAndSelectDate().
    KalLogic &logic() const { return *logic_; }
    KalView &calendarView();
    QDate selectedDate() const { return selectedDate_; }
    void setKalDelegate(Weak<KalDelegate> delegate) { kalDelegate_ = std::move(delegate); }
    // Without one, the table is hidden.
    void setDataSource(const Weak<KalDataSource> &dataSource);
    // The view side reads this back through animationDuration(); it is zero unless set.
    void setAnimationDuration(double seconds) { animationDuration_ = seconds; }

    // Ignored during a month change.
    void showAndSelectDate(QDate date);
    void reloadData();

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void showPreviousMonth() override;
    void showFollowingMonth() override;
    void didSelectDate(QDate date) override;
    double animationDuration() const override { return animationDuration_; }

private:
    void didChangeMonth();
    void significantTimeChangeOccurred();
    void loadedDataSource();
    void showItemsOf(QDate day);

    // Shared with the view, which gets it as const; month changes are made here.
    const std::shared_ptr<KalLogic> logic_;
    Weak<KalDelegate> kalDelegate_;
    Weak<KalDataSource> dataSource_;
    QDate selectedDate_;
    double animationDuration_ = 0;
    // Declared after logic_, which the first one needs at construction, and destroyed before it.
    Subscription todayChanges_, dataChanges_;
};
