/*
 * Animates views from where they were before a table update to where they are after it. The
 * constructor records the old layout and the poses on screen; during the update, exit() and
 * addLeaving() collect the views that go. run() then puts the views at their starting poses
 * without animation, animates them to their final ones and discards those that left.
 */
#include "Platform/Scrolling/Tables/TableTransition.h"

#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/ListMapping.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/FocusNavigation.h"

// The view's frame on screen, including running animations.
static QRectF seenFrame(const UIView &view)
{
    // During an animation the layer is drawn elsewhere than the view's centre says. Starting from
    // the drawn place lets a second update take over without a jump.
    const QPointF delta =
        view.layer()->isAnimating() ? view.layer()->presented("position").toPointF() - view.center() : QPointF();
    return view.frame().translated(delta);
}

TableTransition::TableTransition(UITableView &table, const std::vector<TableChange> &changes,
                                 const ListMapping &mapping)
    : table_(table), changes_(changes), mapping_(mapping), before_(table.column_), seenBefore_(table.bounds())
{
    for (const auto &[slot, shown] : table.shown_) {
        if (shown.view)
            starts_[shown.view.get()] = {seenFrame(*shown.view), shown.view->alpha()};
    }
}

UITableViewRowAnimation TableTransition::animationOf(const IndexPath &path, IndexPath ListChange::*side) const
{
    const auto found = std::ranges::find_if(changes_, [&](const TableChange &one) {
        const IndexPath &named = one.change.*side;
        // A change that names a whole section also covers the rows in it.
        return named == path || named == IndexPath{path.section};
    });
    return found == changes_.end() ? UITableViewRowAnimation::Automatic : found->animation;
}

// A row's pose before insertion or after deletion.
TableTransition::Pose TableTransition::unseen(const QRectF &frame, UITableViewRowAnimation animation) const
{
    using enum UITableViewRowAnimation;
    switch (animation) {
    case None: return {frame, 1};
    case Right: return {frame.translated(frame.width(), 0), 1};
    case Left: return {frame.translated(-frame.width(), 0), 1};
    case Top: return {frame.translated(0, -frame.height()), 0};
    case Bottom: return {frame.translated(0, frame.height()), 0};
    case Fade:
    case Middle:
    case Automatic: break;
    }
    return {frame, 0};
}

TableTransition::Pose TableTransition::exit(size_t slotBefore, const UIView &view) const
{
    // It moves with the row above it.
    double delta = 0;
    // Looks for the nearest slot above that survives. If its bottom went from 88 to 132, the
    // deleted row ends 44 lower; with no survivor above, it stays in place.
    for (size_t above = slotBefore; above-- > 0;) {
        const TableColumn::Slot was = before_[above];
        if (const IndexPath now = mapping_.after(was.path)) {
            delta = table_.column_.bottom(table_.column_.slot({was.kind, now})) - before_.bottom(above);
            break;
        }
    }
    return unseen(view.frame().translated(0, delta), animationOf(before_[slotBefore].path, &ListChange::before));
}

TableTransition::Pose TableTransition::entrance(size_t slot, const UIView &view) const
{
    const TableColumn::Slot place = table_.column_[slot];
    const IndexPath was = mapping_.before(place.path);
    if (!was)
        return unseen(view.frame(), animationOf(place.path, &ListChange::after));
    // Limit the distance to one screen, so that distant rows don't move too fast.
    const double delta = before_.top(before_.slot({place.kind, was})) - table_.column_.top(slot);
    // A row that moved from top 300 to top 100 starts 200 below its final frame.
    return {view.frame().translated(0, std::clamp(delta, -seenBefore_.height(), seenBefore_.height())), view.alpha()};
}

static void put(UIView &view, const TableTransition::Pose &pose)
{
    // A new size has to reach the subviews within this step, or they would be laid out later,
    // outside the animation.
    const bool isResized = view.bounds().size() != pose.frame.size();
    view.setFrame(pose.frame);
    view.setAlpha(pose.alpha);
    if (isResized)
        view.layoutIfNeeded();
}

void TableTransition::run()
{
    // A view that was returned again for a new slot is both leaving and shown; it counts as shown.
    std::erase_if(leaving_, [this](const Moving &one) { return table_.isShown(one.view); });
    const auto discard = [table = Weak<UITableView>(&table_), leaving = leaving_](bool) {
        for (const Moving &one : leaving) {
            // The view may go to a reuse pool, where a faded one would stay invisible.
            one.view->setAlpha(1);
            if (table)
                table->discard(one.view);
        }
    };
    if (!table_.window() || !UIView::areAnimationsEnabled()) {
        discard(true);
        return;
    }
    // A row that appeared and left again during the update has never been on screen.
    for (Moving &one : leaving_) {
        // Start and end both get alpha 0, so it stays invisible throughout.
        if (starts_.try_emplace(one.view.get(), Pose{one.end.frame, 0}).second)
            one.end.alpha = 0;
    }
    std::vector<Moving> moving = leaving_;
    for (const auto &[slot, shown] : table_.shown_) {
        if (!shown.view)
            continue;
        // try_emplace() keeps the recorded start of a view that was already there, so the entrance
        // applies to new views.
        starts_.try_emplace(shown.view.get(), entrance(slot, *shown.view));
        moving.push_back({shown.view, {shown.view->frame(), shown.view->alpha()}});
    }
    UIView::performWithoutAnimation([&] {
        for (const Moving &one : leaving_) {
            // Another row would otherwise have the focus until the end.
            PluggedIn<FocusNavigation>::get().willRemove(*one.view);
            table_.putBehindHeaders(one.view);
        }
        for (const Moving &one : moving)
            put(*one.view, starts_.at(one.view.get()));
    });
    UIView::animate(
        UITableView::updateAnimationDuration,
        [&] {
            for (const Moving &one : moving)
                put(*one.view, one.end);
            table_.animateBoundsFrom(seenBefore_, UITableView::updateAnimationDuration);
        },
        discard);
}
