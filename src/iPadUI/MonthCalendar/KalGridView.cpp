/*
 * Shows a month of day tiles and slides to another by trading two sheets. The logic must already
 * be on the new month when slide runs: the hidden back sheet is filled, placed next to the front
 * one, swapped with it and moved in. Touches select tiles and go to the delegate, which is asked
 * to change the month when a day of an adjacent month is chosen.
 */
#include "iPadUI/MonthCalendar/KalGridView.h"

#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "iPadUI/MonthCalendar/KalLogic.h"

KalGridView::KalGridView(std::shared_ptr<const KalLogic> logic, Weak<KalViewDelegate> delegate)
    : UIView(QRectF(0, 0, KalMonthView::width, 0)), logic_(std::move(logic)), delegate_(std::move(delegate)),
      frontMonthView_(addSheet()), backMonthView_(addSheet())
{
    setClipsToBounds(true);
    jumpToSelectedMonth();
}

std::shared_ptr<KalMonthView> KalGridView::addSheet()
{
    auto sheet = std::make_shared<KalMonthView>([this](KalTileView &tile) { choose(tile, true); });
    addSubview(sheet);
    return sheet;
}

// A week that both months share stays in place.
double KalGridView::topOfIncomingSheet(Direction direction) const
{
    // With a front sheet of five rows at the top and a new month that starts mid-week, the new
    // sheet begins at 5 - 1 = 4 rows, so the shared week covers the old last row. Going back, a
    // five-row sheet whose last week is shared begins at 1 - 5 = -4 rows.
    const double row = KalTileView::size.height();
    if (direction == Direction::Following)
        return ::bottom(*frontMonthView_) - (logic_->numberOfDaysInPreviousPartialWeek() > 0 ? row : 0);
    if (direction == Direction::Previous)
        return (logic_->numberOfDaysInFollowingPartialWeek() > 0 ? row : 0) - backMonthView_->numWeeks() * row;
    return 0;
}

void KalGridView::slide(Direction direction)
{
    HastyTaps::shared().screenChanged(true);
    // Cleared before the swap, so a disabled first day leaves no selection rather than one on the
    // old sheet.
    setSelectedTile(nullptr);
    backMonthView_->showDates(*logic_);
    backMonthView_->setHidden(false);
    // Measured before the swap, while frontMonthView_ is still the old month, and after showDates,
    // because the back sheet's number of weeks counts.
    const double distance = topOfIncomingSheet(direction);
    setTop(*backMonthView_, distance);
    std::swap(frontMonthView_, backMonthView_);
    bringSubviewToFront(frontMonthView_.get());
    selectDate(logic_->baseDate());

    const auto move = [&] {
        setTop(*backMonthView_, -distance);
        setTop(*frontMonthView_, 0);
        setHeight(*this, ::height(*frontMonthView_));
    };
    const auto finish = [this](bool) {
        transitioning_ = false;
        backMonthView_->setHidden(true);
    };
    transitioning_ = true;
    const double duration = direction != Direction::None && delegate_ ? delegate_->animationDuration() : 0;
    if (duration > 0)
        return UIView::animate(duration, move, guarded(this, finish));
    UIView::performWithoutAnimation(move);
    finish(true);
}

KalTileView *KalGridView::touchedTile(const UITouches &touches)
{
    return dynamic_cast<KalTileView *>(hitTest(touches.front()->locationIn(this)));
}

void KalGridView::receivedTouches(const UITouches &touches)
{
    KalTileView *const tile = touchedTile(touches);
    if (!tile || tile->isDisabled())
        return;
    // Only highlighted here; the month changes when the touch ends, so dragging across these days
    // doesn't turn the page.
    if (tile->belongsToAdjacentMonth())
        return setHighlightedTile(tile);
    setHighlightedTile(nullptr);
    setSelectedTile(tile);
    if (!reactOnTouchesEnded_ && delegate_)
        delegate_->didSelectDate(tile->date());
}

void KalGridView::touchesEnded(const UITouches &touches, const UIEvent &)
{
    setHighlightedTile(nullptr);
    // By default a day of this month was already reported on touch, so choose reports only in the
    // other mode.
    if (const KalTileView *const tile = touchedTile(touches))
        choose(*tile, reactOnTouchesEnded_);
}

void KalGridView::choose(const KalTileView &tile, bool reports)
{
    if (tile.isDisabled() || !delegate_)
        return;
    const QDate date = tile.date();
    // baseDate is the first of the shown month: with 1 May, 2 June is later and moves on, 30 April
    // is earlier and moves back.
    if (tile.belongsToAdjacentMonth())
        date > logic_->baseDate() ? delegate_->showFollowingMonth() : delegate_->showPreviousMonth();
    selectDate(date);
    if (reports)
        delegate_->didSelectDate(date);
}

void KalGridView::setSelectedTile(KalTileView *tile)
{
    if (tile && tile->isDisabled())
        return;
    if (selectedTile_)
        selectedTile_->setSelected(false);
    selectedTile_ = tile;
    if (tile)
        tile->setSelected(true);
}

void KalGridView::setHighlightedTile(KalTileView *tile)
{
    if (highlightedTile_)
        highlightedTile_->setHighlighted(false);
    highlightedTile_ = tile;
    if (tile)
        tile->setHighlighted(true);
}
