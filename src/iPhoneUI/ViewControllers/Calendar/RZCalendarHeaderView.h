/*
 * Declares the header strip of the calendar and the interface through which it reports taps on its
 * arrows. The header does not store the month, so its owner decides what a tap means and sets the
 * new title.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

#include <QDate>

class RZCalendarHeaderView;
class UIButton;
class UILabel;

class RZCalendarHeaderViewDelegate
{
public:
    virtual ~RZCalendarHeaderViewDelegate() = default;
    virtual void didTapPrevButtonOncalendarHeaderView(RZCalendarHeaderView &) = 0;
    virtual void didTapNextButtonOncalendarHeaderView(RZCalendarHeaderView &) = 0;
};

enum class RZCalendarHeaderMode { Weekdays, Month, MonthAndWeekdays };

// The calendar header: the weekdays, the month with previous and next arrows, or both.
class RZCalendarHeaderView : public UIView
{
public:
    // Only the width of the frame is used; the mode determines the height and cannot be changed
    // later.
    RZCalendarHeaderView(const QRectF &frame, RZCalendarHeaderMode mode);

    void setDelegate(Weak<RZCalendarHeaderViewDelegate> delegate) { delegate_ = std::move(delegate); }
    // Accepts any day of the month.
    void setMonth(QDate month);

    // Null in Weekdays mode, like nextButton().
    const std::shared_ptr<UIButton> &prevButton() const { return prevButton_; }
    const std::shared_ptr<UIButton> &nextButton() const { return nextButton_; }

private:
    void addTitle();
    std::shared_ptr<UIButton> addArrow(const QString &image, TranslationTagArgument name);
    void addLine(double y);

    Weak<RZCalendarHeaderViewDelegate> delegate_;
    // Null in Weekdays mode; setMonth checks for that.
    std::shared_ptr<UILabel> titleLabel_;
    std::shared_ptr<UIButton> prevButton_, nextButton_;
};
