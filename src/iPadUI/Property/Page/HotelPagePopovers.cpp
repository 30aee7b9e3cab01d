/*
 * Shows a popover at the row that the tree of sections names for its context, and remembers that
 * context while it is current. A row out of view is scrolled in first, and the anchor is asked for
 * again just before showing.
 */
#include "iPadUI/Property/Page/HotelPagePopovers.h"

#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPadUI/Property/DataSources/RZHotelRootDataSource.h"

// A view takes precedence, then a part of the row, then the whole row. A part at (10, 5) in a row
// that starts at (0, 300) ends up at (10, 305).
static QRectF rectInTable(const PopoverAnchor &anchor, UITableView &table)
{
    if (anchor.view)
        return anchor.view->convertRectTo(anchor.view->bounds(), &table);
    const QRectF row = table.rectForRowAtIndexPath(anchor.row);
    return anchor.rect.isNull() ? row : anchor.rect.translated(row.topLeft());
}

HotelPagePopovers::HotelPagePopovers(const UIViewController &page, std::shared_ptr<UITableView> table,
                                     RZHotelRootDataSource &root)
    : page_(page), table_(std::move(table)), root_(root)
{
}

void HotelPagePopovers::present(std::shared_ptr<RZPopoverPresentationContext> context)
{
    // The earlier popover is closed and forgotten even if the new one turns out to have no row.
    dismiss();
    const auto anchor = root_.anchorForPopover(*context);
    if (!anchor || !containsIndexPath(*table_, anchor->row))
        return;
    context_ = context;
    context_->popoverController()->setDelegate(this);

    // The scroll may end after another popover has taken over or this one was dismissed. The
    // comparison with context_ then stops it from being shown.
    const auto presentNow = guarded(this, [this, context](bool) {
        if (context == context_ && !presentAtAnchor())
            context_ = nullptr;
    });
    table_->layoutIfNeeded();
    if (std::ranges::count(table_->indexPathsForVisibleRows(), anchor->row) > 0)
        return presentNow(true);
    // The scroll call itself isn't animated; the surrounding block animates it and runs presentNow
    // at the end.
    UIView::animate(
        0.2, [&] { table_->scrollToRowAtIndexPath(anchor->row, UITableViewScrollPosition::Bottom, false); },
        presentNow);
}

bool HotelPagePopovers::presentAtAnchor()
{
    const auto anchor = root_.anchorForPopover(*context_);
    if (!anchor || !containsIndexPath(*table_, anchor->row) || !page_.isVisible())
        return false;
    const auto &popover = context_->popoverController();
    // A preferred width of the largest double means as wide as the table; the height is kept.
    if (context_->viewController()->preferredContentSize().width() == std::numeric_limits<double>::max())
        popover->setPopoverContentSize({table_->bounds().width(), popover->popoverContentSize().height()});
    popover->presentPopoverFromRect(rectInTable(*anchor, *table_), table_, context_->popoverArrowDirection(), true);
    return true;
}

void HotelPagePopovers::dismiss()
{
    suspend();
    context_ = nullptr;
}

void HotelPagePopovers::suspend()
{
    // The context stays set, which is what lets restore() find it.
    if (context_)
        context_->dismissPopoverAnimated(false);
}

void HotelPagePopovers::restore()
{
    // Taken out before present(), whose dismiss() would otherwise close the same context again.
    // One that isn't restorable is dropped here.
    if (const auto context = std::exchange(context_, nullptr); context && context->isRestorable())
        present(context);
}
