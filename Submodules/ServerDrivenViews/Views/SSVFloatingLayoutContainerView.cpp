/*
 * Arranges the content views in three groups with constraints made at loading, and later changes
 * only the constants of those constraints. didLoadServerSideView() builds the groups, pins their
 * edges and then binds. After a rebind from outside, updateVisibleViewsMargins() recomputes the
 * vertical margins so that collapsed views leave no gap. layoutSubviews() reads the solved frames
 * and indents the main views that lie beside the floating column. The code relies on the
 * constraint lists running parallel to the view lists.
 */
#include "ServerDrivenViews/Views/SSVFloatingLayoutContainerView.h"

#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"

static double topMarginForView(const SSVFloatingLayoutSubview &view)
{
    return std::max(view.topMargin, 0.0);
}

static double bottomMarginForView(const SSVFloatingLayoutSubview &view)
{
    return std::max(view.bottomMargin, 0.0);
}

static double marginBetweenViews(const SSVFloatingLayoutSubview &upper, const SSVFloatingLayoutSubview &lower)
{
    // The larger margin wins instead of the sum: a bottom margin of 10 above a top margin of 16
    // gives 16, not 26.
    return std::max(bottomMarginForView(upper), topMarginForView(lower));
}

const Fields &SSVFloatingLayoutContainerView::fields() const
{
    static const Fields table = SSVContainerView::fields().with({
        field("contentSubviews", &SSVFloatingLayoutContainerView::contentSubviews_),
    });
    return table;
}

void SSVFloatingLayoutContainerView::didLoadServerSideView()
{
    main_ = presentContentSubviews(Subview::Main);
    floatingRight_ = presentContentSubviews(Subview::FloatingRight);
    floatingClear_ = presentContentSubviews(Subview::FloatingClear);
    for (const auto &view : main_.views) {
        // Kept in the order of main_.views, because layoutSubviews() finds the constraint of a
        // view by its index. When it raises the constant, the second trailing constraint, of
        // priority 900, gives way.
        mainViewsTrailingConstraints_.push_back(trailing() == view->trailing());
        activate({view->leading() == leading(), (trailing() == view->trailing()).withPriority(900)});
    }
    activate(mainViewsTrailingConstraints_);
    for (const auto &view : floatingRight_.views)
        activate({trailing() == view->trailing()});
    for (const auto &view : floatingClear_.views)
        activate({view->leading() == leading(), trailing() == view->trailing()});
    // Needs all three groups to be filled, since each column is also tied to the first clear view.
    pinTopAndBottomEdgesOfViewsInCollections();
    rebindProperties();
}

SSVFloatingLayoutContainerView::Group SSVFloatingLayoutContainerView::presentContentSubviews(Subview::FloatingMode mode)
{
    Group group;
    for (const auto &content : contentSubviews_) {
        const auto view = std::dynamic_pointer_cast<Subview>(content);
        // The superview check keeps a view that is listed twice from being added twice: after the
        // first time its superview is this container.
        if (view && view->floatingMode == mode && view->superview() != this) {
            addConstrainedSubviews(*this, {view});
            group.views.push_back(view);
        }
    }
    // Views with equal sortOrder keep their order in the outlet.
    std::ranges::stable_sort(group.views, {}, &Subview::sortOrder);
    for (size_t i = 1; i < group.views.size(); ++i) {
        Subview &upper = *group.views[i - 1], &lower = *group.views[i];
        // Constraint i - 1 joins views i - 1 and i, so there is one fewer than there are views.
        // updateMargins() depends on this numbering.
        group.connectingConstraints.push_back(lower.top() == upper.bottom() + marginBetweenViews(upper, lower));
    }
    activate(group.connectingConstraints);
    return group;
}

void SSVFloatingLayoutContainerView::pinTopAndBottomEdgesOfViewsInCollections()
{
    const bool hasColumns = !main_.views.empty() || !floatingRight_.views.empty();
    for (Group *group : {&main_, &floatingRight_, &floatingClear_}) {
        if (group->views.empty())
            continue;
        Subview &first = *group->views.front(), &last = *group->views.back();
        const bool isColumn = group != &floatingClear_;
        // With a column present, the clear group gets no fixed top; the inequalities below push it
        // under whichever column reaches further down.
        if (isColumn || !hasColumns)
            activate({first.top() == top() + topMarginForView(first)});
        // An inequality, because the groups differ in height and the container must enclose the
        // tallest.
        activate({bottom() >= last.bottom() + bottomMarginForView(last)});
        if (isColumn && !floatingClear_.views.empty()) {
            Subview &clear = *floatingClear_.views.front();
            group->aboveClear = clear.top() >= last.bottom() + marginBetweenViews(last, clear);
            group->aboveClear->setActive(true);
        }
    }
}

void SSVFloatingLayoutContainerView::rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects)
{
    SSVContainerView::rebindSubviewPropertiesTo(objects);
    // Runs after binding, which can change the views that are collapsed.
    updateVisibleViewsMargins();
}

void SSVFloatingLayoutContainerView::updateVisibleViewsMargins()
{
    const std::vector<Subview *> clearViews = floatingClear_.visibleViews();
    for (const Group *group : {&main_, &floatingRight_, &floatingClear_})
        group->updateMargins(clearViews.empty() ? nullptr : clearViews.front());
}

std::vector<SSVFloatingLayoutSubview *> SSVFloatingLayoutContainerView::Group::visibleViews() const
{
    std::vector<Subview *> visible;
    for (const auto &view : views) {
        if (!isCollapsed(*view))
            visible.push_back(view.get());
    }
    return visible;
}

void SSVFloatingLayoutContainerView::Group::updateMargins(const Subview *firstClearView) const
{
    const std::vector<Subview *> visible = visibleViews();
    for (size_t i = 0; i < connectingConstraints.size(); ++i) {
        // A collapsed view has no height, so the margin goes to the constraint below the nearest
        // visible view above it. With A, B, C and B collapsed, the constraint A-B gets the margin
        // between A and C, and B-C gets 0. Below the last visible view the constant is 0 too.
        const auto upper = std::ranges::find(visible, views[i].get());
        const bool hasNext = upper != visible.end() && upper + 1 != visible.end();
        connectingConstraints[i]->setConstant(hasNext ? marginBetweenViews(*upper[0], *upper[1]) : 0);
    }
    // Null for the clear group itself, and for a column if there are no clear views. The constant
    // is 0 if either side has nothing visible.
    if (aboveClear)
        aboveClear->setConstant(
            firstClearView && !visible.empty() ? marginBetweenViews(*visible.back(), *firstClearView) : 0);
}

double SSVFloatingLayoutContainerView::leadingOffsetForView(const UIView &view) const
{
    // Distance from the container's leading edge, mirrored for right-to-left. In a width of 320, a
    // frame from 200 to 310 gives 200 left-to-right and 10 right-to-left.
    return isRightToLeft() ? bounds().width() - view.frame().right() : view.frame().left();
}

void SSVFloatingLayoutContainerView::layoutSubviews()
{
    constexpr double gap = 8;
    // The base class goes first, because the code below reads the frames of the subviews.
    SSVContainerView::layoutSubviews();
    if (floatingRight_.views.empty())
        return;
    double columnWidth = 0;
    // Measured from the view's leading edge to the container's trailing edge, so the widest
    // floating view decides.
    for (const auto &view : floatingRight_.views)
        columnWidth = std::max(columnWidth, bounds().width() - leadingOffsetForView(*view));
    const Subview &lastFloating = *floatingRight_.views.back();
    for (size_t i = 0; i < main_.views.size(); ++i) {
        const Subview &view = *main_.views[i];
        // A view counts as beside the column until its top clears the column's bottom by the
        // margin. With the bottom at 100 and a margin of 10, a top of 105 is beside and 110 is
        // below.
        const bool isBeside =
            view.frame().top() - marginBetweenViews(lastFloating, view) < lastFloating.frame().bottom();
        // A column 120 wide indents the view by 128. A column without width takes no gap either.
        mainViewsTrailingConstraints_[i]->setConstant(isBeside && columnWidth > 0 ? columnWidth + gap : 0);
    }
}
