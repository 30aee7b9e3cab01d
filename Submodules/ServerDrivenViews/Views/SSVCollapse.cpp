/*
 * Collapses views to zero size and restores them, with the state attached to each view.
 * setCollapsed hides the view, takes its subviews out if the view asks for that, and requests a
 * constraint update from the nearest SSVContainerView. updateConstraintsOfCollapsedViews then
 * walks down a view tree and zeroes or restores the constraints around views with a "collapsed"
 * binding. It may run many times in the same state, so each of its steps must be harmless when
 * repeated.
 */
#include "ServerDrivenViews/Views/SSVCollapse.h"

#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

namespace {

// Constraints together with the view that held them, so that they can return to the same one. The
// reference is weak, and a holder that is gone by then is skipped.
struct ViewConstraintsItem
{
    Weak<UIView> view;
    LayoutConstraints constraints;
};

// Owns the removed subviews, which have no superview to keep them alive while the view is
// collapsed.
struct CollapseState
{
    bool isCollapsed = false;
    bool collapsesSurroundingConstraints = true;
    bool collapsesSubviews = false;
    // These three are set while the subviews are removed.
    std::vector<std::shared_ptr<UIView>> subviews;
    std::vector<ViewConstraintsItem> subviewConstraints;
    LayoutConstraints zeroSizeConstraints;
};

constexpr QStringView zeroSizePrefix = u"Collapsed_", savedConstantSuffix = u"_SavedConstant";

const CollapseState &collapseState(const UIView &view)
{
    return orEmpty(view.attachedIfAny<CollapseState>());
}

// An item that isn't a container itself is judged by its layout parent. With neither, it counts as
// outside.
bool isInside(LayoutItem *item, const UIView &view)
{
    const LayoutContainer *container = item->asContainer() ? item->asContainer() : item->layoutParent();
    return container && container->isIn(view);
}

// Takes a constraint only if all its items lie inside the view. One that ties a subview to
// something outside is not saved.
void collectInnerConstraints(UIView &holder, const UIView &view, std::vector<ViewConstraintsItem> &items)
{
    LayoutConstraints inner;
    for (const auto &constraint : holder.constraints()) {
        LayoutItem *first = constraint->firstItem(), *second = constraint->secondItem();
        if (first && isInside(first, view) && (!second || isInside(second, view)))
            inner.push_back(constraint);
    }
    if (!inner.empty())
        items.push_back({&holder, std::move(inner)});
}

void collapseSubviews(UIView &view, CollapseState &state)
{
    // These constraints exist exactly while the subviews are out. Without this check a second call
    // would replace the saved subviews with an empty list.
    if (!state.zeroSizeConstraints.empty())
        return;
    // Constraints that descendants hold leave and return with them.
    for (UIView *holder = &view; holder; holder = holder->superview())
        collectInnerConstraints(*holder, view, state.subviewConstraints);
    // Done while the subviews are still in place, before their removal changes the hierarchy.
    for (const ViewConstraintsItem &item : state.subviewConstraints)
        item.view->removeConstraints(item.constraints);
    state.subviews = view.subviews();
    for (const auto &subview : state.subviews)
        subview->removeFromSuperview();
    // The priority is below required, so a required size of the view wins instead of conflicting.
    state.zeroSizeConstraints =
        activate({(view.width() == 0).withPriority(900), (view.height() == 0).withPriority(900)});
}

// The reverse order of collapseSubviews: the subviews must be back before constraints that refer
// to them are added. The exchanges empty the state, so a second call does nothing.
void restoreSubviews(UIView &view, CollapseState &state)
{
    deactivate(std::exchange(state.zeroSizeConstraints, {}));
    for (const auto &subview : std::exchange(state.subviews, {}))
        view.addSubview(subview);
    for (const ViewConstraintsItem &item : std::exchange(state.subviewConstraints, {})) {
        if (item.view)
            item.view->addConstraints(item.constraints);
    }
}

// Keeps the old constant in the identifier: 12.5 becomes "12.500000_SavedConstant" with a constant
// of 0. A constant of 0 is left alone, which also protects a saved value when this runs again. Any
// identifier the constraint had is lost.
void collapseConstraint(NSLayoutConstraint &constraint)
{
    if (constraint.constant() == 0)
        return;
    constraint.setIdentifier(QString::number(constraint.constant(), 'f').append(savedConstantSuffix));
    constraint.setConstant(0);
}

// Only constraints with the suffix were changed, so others keep their constant.
// "12.500000_SavedConstant" gives 12.5 again.
void restoreConstraint(NSLayoutConstraint &constraint)
{
    if (!constraint.identifier().endsWith(savedConstantSuffix))
        return;
    constraint.setConstant(constraint.identifier().chopped(savedConstantSuffix.size()).toFloat());
    constraint.setIdentifier({});
}

// Covers the constraints the view holds and those of its superview that have it as first item. A
// sibling placed 8 points below the view, with the sibling as first item, keeps its 8.
void updateSurroundingConstraints(UIView &view, bool collapsed)
{
    const auto update = collapsed ? collapseConstraint : restoreConstraint;
    LayoutConstraints zeroSize;
    for (const auto &constraint : view.constraints()) {
        if (constraint->identifier().startsWith(zeroSizePrefix))
            zeroSize.push_back(constraint);
    }
    // The zero size is removed first and added last, so that it never conflicts with the view's own size.
    if (!collapsed)
        deactivate(zeroSize);
    for (const auto &constraint : view.constraints())
        update(*constraint);
    if (const UIView *superview = view.superview()) {
        for (const auto &constraint : superview->constraints()) {
            if (constraint->firstItem() == &view)
                update(*constraint);
        }
    }
    // Added only if an earlier pass hasn't done so. The identifiers let a later pass find them by
    // prefix.
    if (collapsed && zeroSize.empty())
        activate(
            {(view.width() == 0).withIdentifier("Collapsed_W"), (view.height() == 0).withIdentifier("Collapsed_H")});
}

} // namespace

bool isCollapsed(const UIView &view)
{
    return collapseState(view).isCollapsed;
}

void setCollapsed(UIView &view, bool collapsed)
{
    view.setHidden(collapsed);
    auto &state = view.attached<CollapseState>();
    // Comes before the comparison below, so that a view already collapsed still loses its subviews
    // if collapsesSubviews was switched on in the meantime.
    if (state.collapsesSubviews)
        collapsed ? collapseSubviews(view, state) : restoreSubviews(view, state);
    if (std::exchange(state.isCollapsed, collapsed) == collapsed)
        return;
    // An observed binding collapses a view without a rebind, which would request the update.
    for (UIView *ancestor = view.superview(); ancestor; ancestor = ancestor->superview()) {
        if (dynamic_cast<SSVContainerView *>(ancestor))
            return ancestor->setNeedsUpdateConstraints();
    }
}

bool predicateCollapsesSurroundingConstraints(const UIView &view)
{
    return collapseState(view).collapsesSurroundingConstraints;
}

// Takes effect at the next constraint update.
void setPredicateCollapsesSurroundingConstraints(UIView &view, bool collapses)
{
    view.attached<CollapseState>().collapsesSurroundingConstraints = collapses;
}

bool predicateCollapsesSubviews(const UIView &view)
{
    return collapseState(view).collapsesSubviews;
}

// Moves no subviews by itself. The next setCollapsed acts on it.
void setPredicateCollapsesSubviews(UIView &view, bool collapses)
{
    view.attached<CollapseState>().collapsesSubviews = collapses;
}

// Refers to the live state, which restoreSubviews empties. Copy the list if it must outlast the
// collapse.
const std::vector<std::shared_ptr<UIView>> &collapsedSubviews(const UIView &view)
{
    return collapseState(view).subviews;
}

void updateConstraintsOfCollapsedViews(UIView &view)
{
    const CollapseState &state = collapseState(view);
    if (state.collapsesSurroundingConstraints && hasBinding(view, "collapsed"))
        updateSurroundingConstraints(view, state.isCollapsed);
    // Constraints inside a collapsed view wait until a pass after it has been expanded.
    if (state.isCollapsed)
        return;
    for (const auto &subview : view.subviews())
        updateConstraintsOfCollapsedViews(*subview);
}
