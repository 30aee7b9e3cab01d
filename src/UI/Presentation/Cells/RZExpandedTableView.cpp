/*
 * Makes a table as tall as its content, so that an enclosing scroll view does the scrolling. Each
 * new content size goes into a height constraint, and changes to rows or sections then animate the
 * layout of the window.
 */
#include "UI/Presentation/Cells/RZExpandedTableView.h"

#include "Platform/Views/UIWindow.h"

// The height of 100 holds only until the first content size arrives.
RZExpandedTableView::RZExpandedTableView(const QRectF &frame, UITableViewStyle style)
    : UITableView(frame, style), heightConstraint_(height() == 100)
{
    UITableView::setScrollEnabled(false);
    heightConstraint_->setActive(true);
}

void RZExpandedTableView::setContentSize(const QSizeF &size)
{
    UITableView::setContentSize(size);
    heightConstraint_->setConstant(size.height());
}

void RZExpandedTableView::moveToNewHeight()
{
    // The whole window is laid out, because the views around the table move too. Outside a window
    // there is nothing to animate.
    if (UIWindow *const window = this->window())
        UIView::animate(0.3, [window] { window->layoutIfNeeded(); });
}

void RZExpandedTableView::endUpdates()
{
    // The base call comes first, so that the animation runs towards the updated table.
    UITableView::endUpdates();
    moveToNewHeight();
}

void RZExpandedTableView::insertRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    UITableView::insertRowsAtIndexPaths(paths, animation);
    moveToNewHeight();
}

void RZExpandedTableView::deleteRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    UITableView::deleteRowsAtIndexPaths(paths, animation);
    moveToNewHeight();
}

void RZExpandedTableView::reloadRowsAtIndexPaths(const std::vector<IndexPath> &paths, UITableViewRowAnimation animation)
{
    UITableView::reloadRowsAtIndexPaths(paths, animation);
    moveToNewHeight();
}

void RZExpandedTableView::insertSections(const std::vector<int> &sections, UITableViewRowAnimation)
{
    // The requested animation is ignored: the sections appear at once and only the height change
    // is animated.
    UITableView::insertSections(sections, UITableViewRowAnimation::None);
    moveToNewHeight();
}

void RZExpandedTableView::deleteSections(const std::vector<int> &sections, UITableViewRowAnimation)
{
    UITableView::deleteSections(sections, UITableViewRowAnimation::None);
    moveToNewHeight();
}

void RZExpandedTableView::reloadSections(const std::vector<int> &sections, UITableViewRowAnimation animation)
{
    UITableView::reloadSections(sections, animation);
    // After a fade, the new height waits for the next ordinary layout pass.
    if (animation != UITableViewRowAnimation::Fade)
        moveToNewHeight();
}

void RZExpandedTableView::scrollRectToVisible(const QRectF &rect, bool animated)
{
    // Scrolling is off in the table itself, so its ancestors scroll instead. The loop goes on past
    // the first scroll view, because a nested one may itself be out of sight, and converts the
    // rectangle for each.
    for (UIView *view = superview(); view; view = view->superview()) {
        if (auto *const scroll = dynamic_cast<UIScrollView *>(view))
            scroll->scrollRectToVisible(convertRectTo(rect, scroll), animated);
    }
}
