#pragma once

#include "iPadUI/MonthCalendar/KalTileView.h"

class KalLogic;

// A sheet of six rows of seven tiles, of which a month uses four to six rows.
class KalMonthView : public UIView
{
public:
    static constexpr double width = 7 * KalTileView::size.width();

    explicit KalMonthView(const KalTileView::Activation &activation);

    // Reuses the tiles, and takes the height of the month's weeks.
    void showDates(const KalLogic &logic);
    int numWeeks() const { return numWeeks_; }
    // Null if the sheet doesn't show the day.
    KalTileView *tileForDate(QDate date) const;
    void markTilesForDates(const QList<QDate> &dates);

private:
    std::vector<std::shared_ptr<KalTileView>> tiles_;
    int numWeeks_ = 0;
};
