/*
 * Keeps a table header or footer as tall as its content. The content view gets its height from its
 * own constraints; layoutSubviews() copies that height to this view's frame and hands the view to
 * the table again. The optional pinned view is created on first request and is placed anew
 * whenever the table's content offset changes, as long as this view is in a window.
 */
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "UI/ViewUtilities/ViewTree.h"

RZResizableTableHeaderView::RZResizableTableHeaderView(const QRectF &frame)
    : UIView(frame), contentView_(std::make_shared<UIView>())
{
    contentView_->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(contentView_);
    // The bottom is left free on purpose. Tied to this view's bottom, the content would take the
    // current height instead of showing the height it wants.
    activate({
        contentView_->leading() == leading(),
        contentView_->trailing() == trailing(),
        contentView_->top() == top(),
    });
}

const std::shared_ptr<UIView> &RZResizableTableHeaderView::pinnedView()
{
    if (!pinnedView_) {
        pinnedView_ = std::make_shared<UIView>(QRectF(0, 0, bounds().width(), 0));
        pinnedView_->setHidden(true);
        insertSubviewBelow(pinnedView_, contentView_.get());
        // The view may already be in a window, in which case didMoveToWindow() has run and
        // returned early for lack of a pinned view.
        followTable();
    }
    return pinnedView_;
}

UITableView *RZResizableTableHeaderView::parentTableView() const
{
    auto *const table = superviewOfClass<UITableView>(superview());
    // Being somewhere inside a table isn't enough: a view nested in a cell finds the table too,
    // but gets null here.
    const bool isHeaderOrFooter =
        table && (table->tableHeaderView().get() == this || table->tableFooterView().get() == this);
    return isHeaderOrFooter ? table : nullptr;
}

void RZResizableTableHeaderView::didMoveToWindow()
{
    followTable();
}

void RZResizableTableHeaderView::followTable()
{
    // The old observation captures a table pointer, so it ends before anything else, also when the
    // view has left its window.
    scrolling_.end();
    if (!pinnedView_ || !window())
        return;
    if (const UITableView *table = parentTableView()) {
        scrolling_ = table->observe("contentOffset", [this, table] { placePinnedView(*table); });
        placePinnedView(*table);
    }
}

void RZResizableTableHeaderView::placePinnedView(const UITableView &table)
{
    const UIView *const around = table.superview();
    // The visible area is converted into this view's coordinates, which move with the scrolling,
    // so the frame has to be recomputed for each offset.
    pinnedView_->setFrame(convertRectFrom(around->bounds(), around));
}

void RZResizableTableHeaderView::layoutSubviews()
{
    UITableView *const table = parentTableView();
    if (!table)
        return;
    if (scrolling_)
        placePinnedView(*table);
    // Rounding up keeps the content from being cut off: 43.2 becomes 44. Once the height matches,
    // later passes return below, which stops the resizing from repeating itself.
    const double wanted = std::ceil(contentView_->bounds().height());
    if (wanted == bounds().height())
        return;
    // The table takes up a changed height when its header or footer is assigned again, and the
    // setters need a shared pointer to this view.
    const auto self = sharedPointerTo(*this);
    setHeight(*this, wanted);
    if (table->tableHeaderView() == self)
        table->setTableHeaderView(self);
    else
        table->setTableFooterView(self);
}
