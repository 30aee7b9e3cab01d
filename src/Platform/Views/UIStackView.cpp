/*
 * Arranges a list of views in a line by generating layout constraints for them. A change to the
 * list, to a view's hidden state or to a property only marks the constraints as outdated and asks
 * for an update. The next updateConstraints() then discards everything generated before and builds
 * it anew, first along the axis and then across it. Both steps collect their constraints through
 * tie(), and they are activated together at the end.
 */
#include "Platform/Views/UIStackView.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/UIWindow.h"

// Lower than any content priority: only keeps otherwise unconstrained sizes small.
static constexpr float asSmallAsPossible = 25;
// Breaks before content is compressed or stretched.
static constexpr float beforeContents = 149;

namespace {

struct StackEdges
{
    NSLayoutAttribute start, end, center, size;
};

// Indexed by the axis: int(axis_) gives the edges along the stack and 1 - int(axis_) those across
// it. The rows must therefore keep the order of the axis values, horizontal first.
constexpr StackEdges stackEdges[] = {
    {NSLayoutAttribute::Leading, NSLayoutAttribute::Trailing, NSLayoutAttribute::CenterX, NSLayoutAttribute::Width},
    {NSLayoutAttribute::Top, NSLayoutAttribute::Bottom, NSLayoutAttribute::CenterY, NSLayoutAttribute::Height},
};

} // namespace

UIStackView::UIStackView(std::vector<std::shared_ptr<UIView>> arrangedSubviews)
{
    for (const auto &view : arrangedSubviews)
        addArrangedSubview(view);
}

void UIStackView::insertArrangedSubview(std::shared_ptr<UIView> view, size_t atIndex)
{
    // A view that is already arranged moves instead of appearing twice, and the index counts
    // places after the removal. With A, B, C, inserting A at 2 leaves B, C and then gives B, C, A.
    // A larger index is clamped to the end.
    removeArrangedSubview(view);
    arranged_.insert(arranged_.begin() + ptrdiff_t(std::min(atIndex, arranged_.size())), view);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    // A view that is already a subview keeps its place in the drawing order. One that comes from
    // another stack leaves that stack's arrangement through willRemoveSubview().
    if (view->superview() != this)
        addSubview(view);
    visibilityChanges_[view.get()] = view->observe("hidden", [this] {
        arrangementChanged();
        // Hiding a view inside an animation block animates the layout change too.
        const CATransaction *transaction = CATransaction::current();
        if (transaction && transaction->movement && window())
            window()->layoutIfNeeded();
    });
    arrangementChanged();
}

void UIStackView::removeArrangedSubview(std::shared_ptr<UIView> view)
{
    // Also reached for subviews that were never arranged, because willRemoveSubview() reports each
    // one that leaves. Those must not trigger a rebuild.
    if (std::erase(arranged_, view) == 0)
        return;
    visibilityChanges_.erase(view.get());
    arrangementChanged();
}

void UIStackView::willRemoveSubview(UIView &view)
{
    removeArrangedSubview(sharedPointerTo(view));
}

void UIStackView::subviewContentSizeChanged()
{
    // Only this distribution copies content sizes into the constraints, as multipliers, so only it
    // needs a rebuild when a content size changes.
    if (distribution_ == UIStackViewDistribution::FillProportionally)
        arrangementChanged();
}

void UIStackView::arrangementChanged()
{
    isOutdated_ = true;
    setNeedsUpdateConstraints();
}

std::vector<UIView *> UIStackView::visibleSubviews() const
{
    std::vector<UIView *> views;
    for (const auto &view : arranged_) {
        if (!view->isHidden())
            views.push_back(view.get());
    }
    return views;
}

// Constraints

void UIStackView::updateConstraints()
{
    // The flag is cleared before the work, so a change that arrives during the rebuild marks the
    // stack again.
    if (!std::exchange(isOutdated_, false))
        return;
    deactivate(constraints_);
    constraints_.clear();
    for (const auto &gap : std::exchange(gaps_, {}))
        removeLayoutGuide(gap);

    const std::vector<UIView *> views = visibleSubviews();
    // Pulls both sizes weakly towards zero, so that a stack whose size nothing else determines
    // stays as small as its views allow. This also holds when no view is visible.
    for (const Attribute size : {Attribute::Width, Attribute::Height})
        tie(this, size, NSLayoutRelation::Equal, nullptr, Attribute::NotAnAttribute, 0, asSmallAsPossible);
    if (!views.empty()) {
        arrangeAlong(views);
        arrangeAcross(views);
    }
    activate(constraints_);
    refreshConstraints(); // the baselines may now come from another view
}

// Only collects the constraint; updateConstraints() activates it later, after its priority is set.
// The constant comes before the multiplier here, unlike in the constructor of NSLayoutConstraint.
void UIStackView::tie(LayoutItem *item, Attribute attribute, NSLayoutRelation relation, LayoutItem *toItem,
                      Attribute otherAttribute, double constant, float priority, double multiplier)
{
    const auto &constraint = constraints_.emplace_back(
        std::make_shared<NSLayoutConstraint>(item, attribute, relation, toItem, otherAttribute, multiplier, constant));
    constraint->setPriority(priority);
}

LayoutItem *UIStackView::area()
{
    return keepsToMargins_ ? layoutMarginsGuide().get() : static_cast<LayoutItem *>(this);
}

// Chains the views from the area's start to its end. The distribution then decides whether spacing
// is exact or a minimum, and what relates the lengths or gaps to each other.
void UIStackView::arrangeAlong(const std::vector<UIView *> &views)
{
    using enum UIStackViewDistribution;
    using enum NSLayoutRelation;
    const auto [start, end, center, size] = stackEdges[int(axis_)];
    LayoutItem *const area = this->area();
    const bool hasEqualGaps = distribution_ == EqualSpacing || distribution_ == EqualCentering;

    tie(views.front(), start, Equal, area, start);
    tie(area, end, Equal, views.back(), end);
    for (size_t i = 1; i < views.size(); ++i) {
        tie(views[i], start, hasEqualGaps ? GreaterThanOrEqual : Equal, views[i - 1], end, spacing_);
        if (distribution_ == FillEqually)
            tie(views[i], size, Equal, views[0], size);
        if (!hasEqualGaps)
            continue;
        // An invisible guide spans each gap, from edge to edge or from centre to centre, because a
        // constraint can equate the sizes of two items but not two distances. Three views of 60 in
        // a stack of 300 get two gaps of 60 with EqualSpacing.
        const auto gap = gaps_.emplace_back(std::make_shared<UILayoutGuide>());
        addLayoutGuide(gap);
        const bool isCentered = distribution_ == EqualCentering;
        // Equal centre distances may contradict the minimum spacing, so they give way. With
        // lengths 100, 20 and 20 in 200 and a spacing of 20, equal distances would put the middle
        // view at 110, but it must start at 120.
        const float equality = isCentered ? beforeContents : UILayoutPriorityRequired;
        tie(gap.get(), start, Equal, views[i - 1], isCentered ? center : end);
        tie(gap.get(), end, Equal, views[i], isCentered ? center : start);
        if (gap != gaps_[0])
            tie(gap.get(), size, Equal, gaps_[0].get(), size, 0, equality);
    }
    if (distribution_ != FillProportionally)
        return;
    const auto lengthOf = [this](const UIView *view) {
        const QSizeF content = view->intrinsicContentSize();
        return axis_ == UILayoutConstraintAxis::Horizontal ? content.width() : content.height();
    };
    // Each other view gets a share of the longest one's length. Contents of 50 and 100 give a
    // multiplier of 0.5, so a stack of 300 without spacing divides into 100 and 200. Views without
    // a content length are left out, which also rules out a division by zero: if any view passes
    // the check, the longest is positive.
    UIView *const longest = *std::ranges::max_element(views, {}, lengthOf);
    for (UIView *view : views) {
        if (view != longest && lengthOf(view) > 0)
            tie(view, size, Equal, longest, size, 0, UILayoutPriorityRequired - 1, lengthOf(view) / lengthOf(longest));
    }
}

void UIStackView::arrangeAcross(const std::vector<UIView *> &views)
{
    using enum UIStackViewAlignment;
    using enum NSLayoutRelation;
    const auto [start, end, center, size] = stackEdges[1 - int(axis_)];
    LayoutItem *const area = this->area();
    const bool isRow = axis_ == UILayoutConstraintAxis::Horizontal;
    const bool isOnBaseline = isRow && (alignment_ == FirstBaseline || alignment_ == LastBaseline);
    // Baselines can only be aligned side by side. In a column, FirstBaseline acts like Leading and
    // LastBaseline like Trailing.
    const bool startsTogether = alignment_ == Fill || alignment_ == Leading || (!isRow && alignment_ == FirstBaseline);
    const bool endsTogether = alignment_ == Fill || alignment_ == Trailing || (!isRow && alignment_ == LastBaseline);

    for (UIView *view : views) {
        // The inequalities keep each view inside the area even where it isn't attached to an edge,
        // so the stack grows at least as thick as its thickest view.
        tie(view, start, startsTogether ? Equal : GreaterThanOrEqual, area, start);
        tie(area, end, endsTogether ? Equal : GreaterThanOrEqual, view, end);
        if (alignment_ == Center)
            tie(view, center, Equal, area, center);
        if (!isOnBaseline)
            continue;
        const Attribute baseline = alignment_ == FirstBaseline ? Attribute::FirstBaseline : Attribute::LastBaseline;
        // Shared baselines fix the views only relative to each other. This weak pull towards the
        // start settles where the group as a whole lies.
        tie(view, start, Equal, area, start, 0, asSmallAsPossible);
        if (view != views[0])
            tie(view, baseline, Equal, views[0], baseline);
    }
}

LayoutContainer *UIStackView::viewForFirstBaselineLayout()
{
    const auto views = visibleSubviews();
    // Asks the view in turn, so nested stacks pass the question down to their own first visible
    // view.
    return views.empty() ? this : views.front()->viewForFirstBaselineLayout();
}

LayoutContainer *UIStackView::viewForLastBaselineLayout()
{
    const auto views = visibleSubviews();
    return views.empty() ? this : views.back()->viewForLastBaselineLayout();
}
