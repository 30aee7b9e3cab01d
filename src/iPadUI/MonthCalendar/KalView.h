/*
 * Declares the calendar's view, which joins header, grid and table and shares one logic object
 * with its grid. It reads that logic through a const pointer and sends requests for another month
 * to a weak delegate. Owners reach the grid and the table directly to select days and to supply
 * items.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "iPadUI/MonthCalendar/KalGridView.h"

class UIButton;
class UILabel;
class UITableView;

// A header with the month's name, two arrows and the weekdays; the grid; and a table for the selected day's items.
class KalView : public UIView
{
public:
    KalView(const QRectF &frame, const Weak<KalViewDelegate> &delegate, std::shared_ptr<const KalLogic> logic);

    KalGridView &gridView() const { return *gridView_; }
    UITableView &tableView() const { return *tableView_; }
    bool isSliding() const { return gridView_->transitioning(); }

    // Call these three after the logic has moved: they bring the grid and the header to its month.
    void jumpToSelectedMonth();
    void slideDown();
    void slideUp();

    void layoutSubviews() override;

private:
    std::shared_ptr<UIButton> addArrow(const QString &glyph, TranslationTagArgument name,
                                       void (KalViewDelegate::*action)());
    void addWeekdayLabels();
    void updateHeader();

    const Weak<KalViewDelegate> delegate_;
    const std::shared_ptr<const KalLogic> logic_;
    const std::shared_ptr<UIView> headerView_;
    const std::shared_ptr<UILabel> headerTitleLabel_;
    const std::shared_ptr<KalGridView> gridView_;
    const std::shared_ptr<UITableView> tableView_;
    // Not const, because addArrow() makes them in the constructor's body.
    std::shared_ptr<UIButton> previousMonthButton_, nextMonthButton_;
};
