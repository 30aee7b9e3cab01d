/*
 * Builds one fixed set of 42 tiles and refills it for the month that the logic has selected.
 * showDates() gives each tile a day and a type, hides the tiles past the month's last week and
 * cuts the sheet to the rows in use. Marks have to be set after that, because showing a day clears
 * them.
 */
#include "iPadUI/MonthCalendar/KalMonthView.h"

#include "UI/ViewUtilities/FrameArithmetic.h"
#include "iPadUI/MonthCalendar/KalLogic.h"

KalMonthView::KalMonthView(const KalTileView::Activation &activation) : UIView(QRectF(0, 0, width, 0))
{
    setBackgroundColor(Qt::white);
    for (int row = 0; row < 6; ++row) {
        for (int column = 0; column < 7; ++column) {
            const QPointF origin(column * KalTileView::size.width(), row * KalTileView::size.height());
            const QRectF frame = inReadingDirection({origin, KalTileView::size});
            addSubview(tiles_.emplace_back(std::make_shared<KalTileView>(frame.topLeft(), activation)));
        }
    }
}

static KalTileView::Type tileType(QDate day, const KalLogic &logic)
{
    using enum KalTileView::Type;
    // The month is tested first, so today counts as Adjacent while a neighbouring month is
    // selected.
    if (!logic.isInSelectedMonth(day))
        return Adjacent;
    return day == logic.today() ? Today : Regular;
}

void KalMonthView::showDates(const KalLogic &logic)
{
    const std::vector<QDate> days = logic.visibleDays();
    for (size_t index = 0; index < tiles_.size(); ++index) {
        // With 35 visible days, tiles 35 to 41 get an invalid date and are hidden.
        const QDate day = index < days.size() ? days[index] : QDate();
        tiles_[index]->setHidden(!day.isValid());
        tiles_[index]->show(day, tileType(day, logic), !logic.isInWindow(day));
    }
    numWeeks_ = int(days.size() / 7);
    // Five weeks give a height of 44 * 5 + 1 = 221.
    setSize(*this, {width, KalTileView::size.height() * numWeeks_ + 1});
}

KalTileView *KalMonthView::tileForDate(QDate date) const
{
    const auto found = std::ranges::find(tiles_, date, &KalTileView::date);
    // Unused tiles hold an invalid date, which an invalid argument would match, so validity is
    // tested as well.
    return date.isValid() && found != tiles_.end() ? found->get() : nullptr;
}

void KalMonthView::markTilesForDates(const QList<QDate> &dates)
{
    for (const auto &tile : tiles_)
        tile->setMarked(dates.contains(tile->date()));
}
