/*
 * Carries one row with the finger from begin() until end() or cancel(), while the table keeps its
 * real row order. carry() runs when the finger moves or the table scrolls at an edge. It updates
 * to_, and the layout that follows asks push() how far each other slot is shifted. The real move
 * is made on the drop.
 */
#include "Platform/Scrolling/Tables/TableReordering.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/Tables/UITableView.h"

void TableReordering::begin(const std::shared_ptr<UITableViewCell> &cell, const QPointF &finger)
{
    if (cell_)
        end();
    cell_ = cell;
    finger_ = finger;
    from_ = to_ = table_.indexPathForCell(*cell);
    // Keeps the row at its distance from the finger; otherwise its centre would jump there on the
    // first move.
    grip_ = table_.convertPointFrom(finger, nullptr).y() - cell->center().y();
    table_.bringSubviewToFront(cell.get());
    CALayer &layer = *cell->layer();
    layer.setShadowRadius(4);
    layer.setShadowOffset({0, 0});
    UIView::animate(UITableView::updateAnimationDuration, [&] { layer.setShadowOpacity(0.4); });
    frame_ = Clock::eachFrame([this] { scrollAtEdge(); });
}

void TableReordering::follow(const QPointF &finger)
{
    finger_ = finger;
    if (cell_)
        carry();
}

void TableReordering::carry()
{
    const double middle = table_.convertPointFrom(finger_, nullptr).y() - grip_;
    cell_->setCenter({cell_->center().x(), middle});
    const IndexPath over = table_.indexPathForRowAtPoint({0, middle});
    if (!over)
        return;
    // A row dragged down into another section is inserted after the row under it.
    const bool comesFromAbove = from_.section < over.section;
    // The bool adds one: a row from section 0 over row 2 of section 1 is proposed as row 3, one
    // from section 2 as row 2.
    const IndexPath proposed{over.section, over.row + comesFromAbove};
    const IndexPath to =
        table_.delegateOrDefault().tableViewTargetIndexPathForMoveFromRowAtIndexPath(table_, from_, proposed);
    if (std::exchange(to_, to) == to)
        return;
    UIView::animate(UITableView::updateAnimationDuration, [this] {
        table_.setNeedsLayout();
        table_.layoutIfNeeded();
    });
}

void TableReordering::scrollAtEdge()
{
    constexpr double edge = 44, speed = 8;
    const QRectF seen = inset(table_.bounds(), table_.contentInset());
    const double y = table_.convertPointFrom(finger_, nullptr).y();
    const double delta = y < seen.top() + edge ? -speed : y > seen.bottom() - edge ? speed : 0;
    const QPointF offset = table_.clamped(table_.contentOffset() + QPointF(0, delta));
    if (delta == 0 || offset == table_.contentOffset())
        return;
    table_.setContentOffset(offset);
    carry();
}

void TableReordering::cancel()
{
    if (!cell_)
        return;
    frame_.end();
    cell_->layer()->setShadowOpacity(0);
    table_.putBehindHeaders(std::exchange(cell_, nullptr));
}

size_t TableReordering::target() const
{
    // to_ counts as if the row had already left its old section. With three rows in section 0, row
    // 0 of section 1 is slot 6 now but slot 5 after the move.
    return table_.column_.row(to_) - (from_.section < to_.section);
}

double TableReordering::push(size_t slot) const
{
    if (!cell_)
        return 0;
    const size_t from = table_.column_.row(from_), to = target();
    // Dragging slot 3 to slot 5 moves slots 4 and 5 up by the row's height; dragging it to slot 1
    // moves slots 1 and 2 down.
    return slot > from && slot <= to ? -cell_->bounds().height()
        : slot < from && slot >= to  ? cell_->bounds().height()
                                     : 0;
}

double TableReordering::reach() const
{
    return cell_ ? cell_->bounds().height() : 0;
}

void TableReordering::end()
{
    if (!cell_)
        return;
    frame_.end();
    // Cleared before the move below, whose update calls cancel(), which then finds no drag to
    // undo.
    const auto cell = std::exchange(cell_, nullptr);
    UIView::animate(
        UITableView::updateAnimationDuration, [&] { cell->layer()->setShadowOpacity(0); },
        [table = Weak<UITableView>(&table_), cell](bool) {
            if (table && table->isShown(cell))
                table->putBehindHeaders(cell);
        });
    if (from_ != to_) {
        // The table's update checks itself against the data source's rows, so the data source has
        // to move the row first.
        if (UITableViewDataSource *dataSource = table_.dataSource())
            dataSource->tableViewMoveRowAtIndexPath(table_, from_, to_);
        table_.UITableView::moveRowAtIndexPath(from_, to_);
        return;
    }
    UIView::animate(UITableView::updateAnimationDuration, [this] {
        table_.setNeedsLayout();
        table_.layoutIfNeeded();
    });
}
