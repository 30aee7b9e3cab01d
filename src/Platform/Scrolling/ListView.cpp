/*
 * Keeps the highlight and selection of a list and guards the passes that build its visible cells.
 * Layout runs showContent() inside showing(), and a reload asked for meanwhile waits until the
 * outermost pass ends. A touch highlights a path on the way down; lifting it clears the highlight
 * and hands the path to choose(), which asks willSelect(), updates the set and reports through
 * didSelect(). Programmatic selection goes straight to setSelected() and skips both calls.
 */
#include "Platform/Scrolling/ListView.h"

#include "Platform/Scrolling/CellContents.h"
#include "Platform/Scrolling/ListMapping.h"

void ListView::setBackgroundView(std::shared_ptr<UIView> view)
{
    replaceBackground(*this, backgroundView_, std::move(view));
}

// Visible cells

void ListView::layoutSubviews()
{
    // Work done in showContent() may ask for layout again; the pass already running covers it.
    if (isShowing_)
        return;
    showing([this] {
        if (backgroundView_)
            backgroundView_->setFrame(bounds());
        showContent();
    });
    UIScrollView::layoutSubviews();
}

void ListView::showing(const std::function<void()> &work)
{
    const bool wasShowing = std::exchange(isShowing_, true);
    work();
    // Nested calls restore true, so only the outermost one gets to the deferred reload. The flag
    // is cleared before reloadData() runs, or the same request would be served again.
    isShowing_ = wasShowing;
    if (!isShowing_ && std::exchange(reloadsNext_, false))
        reloadData();
}

void ListView::showNow()
{
    if (!isShowing_)
        layoutIfNeeded();
}

bool ListView::deferReloadIfUpdating()
{
    // Outside a pass this also drops a pending request.
    reloadsNext_ = isShowing_;
    return isShowing_;
}

// Cells and their heights are made anew.
void ListView::textSizeDidChange()
{
    // Copied because reloadData() may clear the selection.
    const std::set<IndexPath> selected = selected_;
    reloadData();
    selected_ = selected;
}

// Touches

IndexPath ListView::touchedPath(const UITouches &touches) const
{
    // Climbs to the direct child of the list that holds the touched view. A touch on the list
    // itself runs out of superviews and gives an empty path.
    const UIView *view = touches.front()->view().get();
    while (view && view->superview() != this)
        view = view->superview();
    return view ? pathOf(*view) : IndexPath();
}

void ListView::touchesBegan(const UITouches &touches, const UIEvent &)
{
    const IndexPath path = touchedPath(touches);
    if (path && allowsSelection_ && mayHighlight(path))
        highlight(path);
}

void ListView::touchesEnded(const UITouches &, const UIEvent &)
{
    // A copy, since highlight({}) resets the member before choose() needs the path.
    if (const IndexPath path = highlighted_) {
        highlight({});
        choose(path);
    }
}

void ListView::touchesCancelled(const UITouches &, const UIEvent &)
{
    highlight({});
}

void ListView::highlight(const IndexPath &path)
{
    // The member changes before the callbacks, so they already see the new state.
    if (const IndexPath before = std::exchange(highlighted_, path))
        didHighlight(before, false);
    if (path)
        didHighlight(path, true);
}

bool ListView::activate(const UIView &cell)
{
    const IndexPath path = pathOf(cell);
    if (!path || !allowsSelection_ || !mayHighlight(path))
        return false;
    choose(path);
    return true;
}

// Selection

void ListView::choose(const IndexPath &path)
{
    // The callbacks below may release the last outside reference to the list.
    const auto keptAlive = weak_from_this().lock();
    if (allowsMultipleSelection_ && selected_.contains(path)) {
        deselectByUser(path);
        return;
    }
    // Asked before anything is deselected, so a refusal leaves the old selection whole.
    const IndexPath chosen = willSelect(path, true);
    if (!chosen)
        return;
    // A copy, because deselecting erases from selected_ during the loop. An entry whose
    // deselection is refused stays selected beside the new one.
    const std::set<IndexPath> before = allowsMultipleSelection_ ? std::set<IndexPath>() : selected_;
    for (const IndexPath &other : before) {
        if (other != chosen)
            deselectByUser(other);
    }
    setSelected(chosen, true, false);
    didSelect(chosen, true);
}

void ListView::deselectByUser(const IndexPath &path)
{
    if (const IndexPath chosen = willSelect(path, false)) {
        setSelected(chosen, false, false);
        didSelect(chosen, false);
    }
}

void ListView::setSelected(const IndexPath &path, bool selected, bool animated)
{
    if (selected)
        selected_.insert(path);
    else
        selected_.erase(path);
    showSelected(path, selected, animated);
}

void ListView::selectOnly(const IndexPath &path, bool animated)
{
    // With multiple selection nothing is removed, so an empty path then does nothing; otherwise it
    // clears the selection.
    const std::set<IndexPath> before = allowsMultipleSelection_ ? std::set<IndexPath>() : selected_;
    for (const IndexPath &other : before)
        setSelected(other, false, animated);
    if (path)
        setSelected(path, true, animated);
}

void ListView::forgetSelection()
{
    selected_.clear();
    highlighted_ = {};
}

void ListView::followChanges(const ListMapping &mapping)
{
    // Collected apart from the old set, as new paths can equal old ones: if rows 2 and 3 move to 3
    // and 4, changing in place would mix them up. Deleted and reloaded entries drop out without
    // callbacks.
    std::set<IndexPath> selected;
    for (const IndexPath &path : selected_) {
        if (const IndexPath now = mapping.after(path))
            selected.insert(now);
    }
    selected_ = std::move(selected);
    highlighted_ = mapping.after(highlighted_);
}
