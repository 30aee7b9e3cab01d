/*
 * Turns the constraints of one region into goals for a linear solver and reads the items' frames
 * back from it. An item that a goal refers to gets a Place with unknowns for its origin and size,
 * created on first use and released with its last. Manual frames and natural content sizes are
 * goals too. solve() takes over frames and scroll offsets set elsewhere, solves, measures wrapping
 * content again, stores the frames and requests layout where they changed. goals_ refers to
 * constraints by address, so a constraint must be removed before it is destroyed.
 */
#include "Platform/Layout/LayoutEngine.h"

#include "Platform/Layout/UILayoutGuide.h"

#include <cmath>
#include <tuple>

// The solver's variables for one item.
struct LayoutEngine::Place
{
    // Pins an unknown to the value from a view's frame, plus its autoresizing share of the superview's size.
    struct Given
    {
        std::optional<Id> goal;
        double share = 0;
    };
    struct Axis
    {
        Id origin, size;
        Given givenOrigin, givenSize;
        std::optional<Id> contentSize;  // the goal
        std::optional<Id> scrolledSize; // the item's scrollable content size
    };

    Place(LayoutItem &item, size_t index) : item(&item), view(item.asContainer()), index(index) {}

    LayoutItem *item;
    LayoutContainer *view; // null for a guide
    std::array<Axis, 2> axes;
    size_t index;
    // Counts each mention in a goal's places, plus one for each subview whose manual frame depends
    // on this place. The root has one more.
    int uses = 0;
    Place *superview = nullptr; // set while the frame is manual
    // As stored by the last solve(); fittingSize doesn't touch it.
    QRectF frame;
    std::optional<QSizeF> scrolledSize;
    double measuredWidth = -1;
};

struct LayoutEngine::Goal
{
    Id id;
    // May name a place more than once; each entry holds one use.
    std::vector<Place *> places;
};

struct LayoutEngine::Sum
{
    std::vector<LinearSolver::Term> terms;
    double constant = 0;
    std::vector<Place *> places;
    // The constant contains the scroll offset of a container in between, so followSurroundings has
    // to refresh the constraint before solving.
    bool followsScrolling = false;
};

static double along(int axis, const QSizeF &size)
{
    return axis ? size.height() : size.width();
}

static double along(int axis, const QPointF &point)
{
    return axis ? point.y() : point.x();
}

static std::pair<double, double> along(int axis, const UIEdgeInsets &insets)
{
    return axis ? std::pair(insets.top, insets.bottom) : std::pair(insets.left, insets.right);
}

LayoutEngine::LayoutEngine(LayoutContainer &root) : root_(root)
{
    // This use is never given back, so the root's place lives as long as the engine.
    ++place(root).uses;
}

LayoutEngine::~LayoutEngine() = default;

// Null if the region has neither an engine nor a need for one. A new text size rebuilds the
// engine, since content sizes and baselines were taken at the old one.
LayoutEngine *LayoutEngine::ofRegion(LayoutContainer &root)
{
    const bool isOutdated = root.engine_ && root.engine_->textSize_ != preferredContentSizeCategory();
    if (std::exchange(root.needsEngine_, false) || isOutdated) {
        root.engine_ = std::make_unique<LayoutEngine>(root);
        root.engine_->addAll(root);
    }
    return root.engine_.get();
}

// Places

LayoutEngine::Place &LayoutEngine::place(LayoutItem &item)
{
    // A new place starts with no uses; the caller has to count its own.
    Place *&place = placeOf_[&item];
    if (!place) {
        place = places_.emplace_back(std::make_unique<Place>(item, places_.size())).get();
        for (auto &axis : place->axes) {
            axis.origin = solver_.addUnknown();
            // In a view that has no size yet, prefer a negative size to breaking a constraint.
            axis.size = solver_.addUnknown(LinearSolver::nearlyRequired);
        }
        // Comes last, since it needs the unknowns and may create the superview's place in turn.
        setOwnGoals(*place);
    }
    return *place;
}

void LayoutEngine::releasePlace(Place &place)
{
    if (--place.uses > 0)
        return;
    dropOwnGoals(place);
    for (const auto &axis : place.axes) {
        for (const auto unknown : {std::optional(axis.origin), std::optional(axis.size), axis.scrolledSize}) {
            if (unknown)
                solver_.remove(*unknown);
        }
    }
    placeOf_.erase(place.item);
    // Read only now, because dropOwnGoals may have released the superview's place and thereby
    // moved this one. The last place fills the gap: releasing B from A, B, C, D leaves A, D, C,
    // with D's index set to 1.
    const size_t index = place.index;
    std::swap(places_[index], places_.back());
    places_[index]->index = index;
    places_.pop_back();
}

// A guide has no frame or content to follow, so constraints alone place it. The root and views
// with a manual frame follow that frame, other views their content.
void LayoutEngine::setOwnGoals(Place &place)
{
    if (!place.view)
        return;
    if (place.view == &root_ || place.view->translatesMask_)
        followFrame(place);
    else
        followContent(place);
}

void LayoutEngine::followFrame(Place &place)
{
    if (place.view == &root_) {
        // A root that has not been positioned from outside takes the size that its constraints require.
        const float priority = root_.translatesMask_ ? LinearSolver::required : LinearSolver::nearlyRequired;
        for (int axis : {0, 1}) {
            auto &own = place.axes[axis];
            dropGoal(own.contentSize); // set while its fitting size was computed
            setGoal(own.givenSize.goal, own.size, along(axis, root_.layoutBounds().size()), priority, priority);
        }
        return;
    }
    // The goals below refer to the superview's size, so its place is kept in use until
    // dropOwnGoals.
    if (!place.superview) {
        place.superview = &this->place(*place.view->layoutParent());
        ++place.superview->uses;
    }
    const QSizeF around = place.view->layoutParent()->layoutBounds().size();
    const QRectF frame = place.view->placement(), wider = place.view->placementIn(around + QSizeF(1, 1));
    for (int axis : {0, 1}) {
        auto &own = place.axes[axis];
        const auto follow = [&](Place::Given &given, Id unknown, double value, double valueInWider) {
            // The mask is probed by asking for the frame in a superview larger by 1. If that
            // superview is 300 wide, a view at x 200 that keeps its distance from the right moves
            // to 201: share 1, target 200 - 300 = -100. Should the solver make the superview 320
            // wide, x becomes 320 - 100 = 220.
            const double share = valueInWider - value, target = value - share * along(axis, around);
            if (given.goal && std::abs(share - given.share) < 1e-9) {
                solver_.setTarget(*given.goal, target);
                return;
            }
            // The share is a coefficient of the goal, which setTarget doesn't change, so a new
            // goal is needed.
            dropGoal(given.goal);
            given.share = share;
            given.goal = solver_.addGoal({{unknown, 1}, {place.superview->axes[axis].size, -share}}, target,
                                         LinearSolver::required, LinearSolver::required);
        };
        follow(own.givenOrigin, own.origin, along(axis, frame.topLeft()), along(axis, wider.topLeft()));
        follow(own.givenSize, own.size, along(axis, frame.size()), along(axis, wider.size()));
    }
}

void LayoutEngine::followContent(Place &place)
{
    const QSizeF content = place.view->intrinsicContentSize();
    const UIEdgeInsets insets = place.view->alignmentRectInsets();
    // As long as the solved width equals this one, the natural height stands and isn't measured
    // again.
    place.measuredWidth = content.width() + insets.left + insets.right;
    hasNewContent_ = true;
    for (int axis : {0, 1}) {
        auto &own = place.axes[axis];
        const auto [before, after] = along(axis, insets);
        // The unknown is the whole frame, so the insets are added: content 100 wide with insets 4
        // and 4 wants 108. Hugging resists growth beyond that, compression resistance resists
        // shrinking below it.
        if (along(axis, content) == noIntrinsicMetric)
            dropGoal(own.contentSize);
        else
            setGoal(own.contentSize, own.size, along(axis, content) + before + after, place.view->hugging_[axis],
                    place.view->resistance_[axis]);
    }
}

void LayoutEngine::ownSizeChanged(const LayoutContainer &view)
{
    const auto found = placeOf_.find(&view);
    if (found == placeOf_.end())
        return;
    Place &place = *found->second;
    // A givenSize goal marks a place that follows its frame. If the view has switched, goals of
    // the former sort must not stay behind.
    if (place.axes[0].givenSize.goal.has_value() != view.translatesMask_)
        dropOwnGoals(place);
    setOwnGoals(place);
}

void LayoutEngine::dropOwnGoals(Place &place)
{
    for (auto &axis : place.axes) {
        for (auto *goal : {&axis.givenOrigin.goal, &axis.givenSize.goal, &axis.contentSize})
            dropGoal(*goal);
    }
    if (place.superview)
        releasePlace(*std::exchange(place.superview, nullptr));
}

// `notAbove` is the priority of staying at or below the target, `notBelow` that of staying at or
// above it.
void LayoutEngine::setGoal(std::optional<Id> &goal, Id unknown, double target, float notAbove, float notBelow)
{
    if (!goal) {
        goal = solver_.addGoal({{unknown, 1}}, target, notAbove, notBelow);
        return;
    }
    solver_.setTarget(*goal, target);
    solver_.setPriorities(*goal, notAbove, notBelow);
}

void LayoutEngine::dropGoal(std::optional<Id> &goal)
{
    if (goal)
        solver_.remove(*std::exchange(goal, std::nullopt));
}

// Constraints

// The priorities of the upper and the lower bound on the first side.
static std::pair<float, float> priorities(const NSLayoutConstraint &constraint)
{
    const float priority = constraint.priority();
    return {constraint.relation() == NSLayoutRelation::GreaterThanOrEqual ? 0 : priority,
            constraint.relation() == NSLayoutRelation::LessThanOrEqual ? 0 : priority};
}

void LayoutEngine::add(const NSLayoutConstraint &constraint)
{
    Sum sum = difference(constraint);
    for (Place *place : sum.places)
        ++place->uses;
    if (sum.followsScrolling)
        scrolling_.push_back(&constraint);
    const auto [notAbove, notBelow] = priorities(constraint);
    // The constant moves to the other side: `a.left == b.right + 8` gives the terms a.x - b.x -
    // b.width and the constant -8, hence the target 8.
    const Id goal = solver_.addGoal(std::move(sum.terms), -sum.constant, notAbove, notBelow);
    goals_.emplace(&constraint, Goal{goal, std::move(sum.places)});
}

void LayoutEngine::remove(const NSLayoutConstraint &constraint)
{
    const auto goal = goals_.extract(&constraint);
    if (!goal)
        return;
    // The goal goes first, since releasing a place can remove unknowns that it uses.
    solver_.remove(goal.mapped().id);
    for (Place *place : goal.mapped().places)
        releasePlace(*place);
    std::erase(scrolling_, &constraint);
}

void LayoutEngine::refresh(const NSLayoutConstraint &constraint)
{
    const auto goal = goals_.find(&constraint);
    if (goal == goals_.end())
        return;
    const Sum sum = difference(constraint);
    // The places differ when, for example, a view now names another subview for its baseline; the
    // goal is then built anew. Otherwise the target and the priorities are updated, and the
    // coefficients stay as add() set them.
    if (sum.places != goal->second.places) {
        remove(constraint);
        add(constraint);
        return;
    }
    const auto [notAbove, notBelow] = priorities(constraint);
    solver_.setTarget(goal->second.id, -sum.constant);
    solver_.setPriorities(goal->second.id, notAbove, notBelow);
}

void LayoutEngine::addAll(const LayoutContainer &container)
{
    LayoutConstraints constraints;
    const auto gather = [&](const LayoutContainer &container, const auto &gather) -> void {
        constraints.insert(constraints.end(), container.held_.begin(), container.held_.end());
        for (const LayoutContainer *child : container.layoutChildren()) {
            if (!child->isSolvedAlone())
                gather(*child, gather);
        }
    };
    gather(container, gather);
    // When constraints conflict, the newest one is broken.
    std::ranges::sort(constraints, {}, &NSLayoutConstraint::age_);
    for (const auto &constraint : constraints)
        add(*constraint);
}

// The container itself isn't checked, since it may already count as solved alone when it leaves
// the region.
void LayoutEngine::removeAll(const LayoutContainer &container)
{
    for (const auto &constraint : container.held_)
        remove(*constraint);
    for (const LayoutContainer *child : container.layoutChildren()) {
        if (!child->isSolvedAlone())
            removeAll(*child);
    }
}

namespace {

// What an attribute refers to: a position along an item, from its start (0) to its end (1), or its size.
struct Measure
{
    int axis;
    double share;
    bool isSize = false;
    bool isInMargins = false;
    double before = 0, after = 0; // the distances from the item's edges

    // The measure is the share of the item's size, plus this.
    double offset() const { return isSize ? -before - after : before * (1 - share) - after * share; }
};

} // namespace

static bool followsReading(NSLayoutAttribute attribute)
{
    using enum NSLayoutAttribute;
    return attribute == Leading || attribute == Trailing || attribute == LeadingMargin || attribute == TrailingMargin;
}

static Measure measure(NSLayoutAttribute attribute, bool isMirrored)
{
    switch (attribute) {
        using enum NSLayoutAttribute;
    case Left: return {0, 0};
    case Right: return {0, 1};
    // Positions in a mirrored constraint run from the right, so leading is the right edge, share
    // 1.
    case Leading: return {0, isMirrored ? 1.0 : 0.0};
    case Trailing: return {0, isMirrored ? 0.0 : 1.0};
    case CenterX: return {0, 0.5};
    case Width: return {0, 1, true};
    case Top: return {1, 0};
    case Bottom: return {1, 1};
    case CenterY: return {1, 0.5};
    case Height: return {1, 1, true};
    case LeftMargin: return {0, 0, false, true};
    case RightMargin: return {0, 1, false, true};
    case LeadingMargin: return {0, isMirrored ? 1.0 : 0.0, false, true};
    case TrailingMargin: return {0, isMirrored ? 0.0 : 1.0, false, true};
    case CenterXWithinMargins: return {0, 0.5, false, true};
    case TopMargin: return {1, 0, false, true};
    case BottomMargin: return {1, 1, false, true};
    case CenterYWithinMargins: return {1, 0.5, false, true};
    case FirstBaseline:
    case LastBaseline:
    case NotAnAttribute: break;
    }
    return {1, 1};
}

static Measure measure(LayoutItem &item, NSLayoutAttribute attribute, bool isMirrored)
{
    Measure measure = ::measure(attribute, isMirrored);
    const LayoutContainer *view = item.asContainer();
    if (!view)
        return measure;
    std::tie(measure.before, measure.after) = along(measure.axis, view->alignmentRectInsets());
    if (measure.isInMargins) {
        const auto [before, after] = along(measure.axis, view->layoutMargins());
        // Margins lie inside the alignment insets: an inset of 2 and a margin of 8 give 10.
        measure.before += before;
        measure.after += after;
    }
    // In a view 40 high, a last baseline 5 from the bottom is at 40 - 5 = 35, and a first baseline
    // 12 from the top is at 12. A view without a first baseline keeps the bottom edge, less its
    // alignment inset.
    if (attribute == NSLayoutAttribute::LastBaseline)
        measure.after = view->lastBaselineFromBottom();
    if (attribute == NSLayoutAttribute::FirstBaseline) {
        if (const auto baseline = view->firstBaselineFromTop()) {
            measure.share = 0;
            measure.before = *baseline;
        }
    }
    return measure;
}

// A view may use the baselines of a subview.
static LayoutItem &itemWithAttribute(LayoutItem &item, NSLayoutAttribute attribute)
{
    LayoutContainer *const view = item.asContainer();
    LayoutContainer *inner = view;
    if (view && attribute == NSLayoutAttribute::FirstBaseline)
        inner = view->viewForFirstBaselineLayout();
    if (view && attribute == NSLayoutAttribute::LastBaseline)
        inner = view->viewForLastBaselineLayout();
    // The named view can pass its baseline on in turn; the chain has to end at a view that returns
    // itself.
    return inner == view ? item : itemWithAttribute(*inner, attribute);
}

// The first side of the constraint minus the second.
LayoutEngine::Sum LayoutEngine::difference(const NSLayoutConstraint &constraint)
{
    LayoutItem &first = *constraint.firstItem();
    LayoutItem *second = constraint.secondItem();
    // Positions on both sides are expressed in this container's coordinates.
    LayoutContainer *space = second ? constraint.closestContainer() : first.layoutParent();
    // If mirrored, positions are measured from the right, so that leading offsets work in both directions.
    const bool isMirrored = space && space->isRightToLeft()
        && (followsReading(constraint.firstAttribute()) || followsReading(constraint.secondAttribute()));

    Sum sum;
    add(sum, first, constraint.firstAttribute(), space, 1, isMirrored);
    if (second)
        add(sum, *second, constraint.secondAttribute(), space, -constraint.multiplier(), isMirrored);
    // Measured from the right, a position p is W - p, with W the width of `space`. In (W - p1) - m
    // * (W - p2) the widths cancel if m is 1; otherwise (1 - m) * W remains, which is -W for a
    // multiplier of 2. The calls above supply -p1 + m * p2.
    if (isMirrored && constraint.multiplier() != 1) {
        Place &around = place(*space);
        sum.places.push_back(&around);
        sum.terms.push_back({around.axes[0].size, 1 - constraint.multiplier()});
    }
    sum.constant -= constraint.constant();
    return sum;
}

void LayoutEngine::add(Sum &sum, LayoutItem &named, NSLayoutAttribute attribute, const LayoutContainer *space,
                       double factor, bool isMirrored)
{
    LayoutItem &item = itemWithAttribute(named, attribute);
    const Measure measure = ::measure(item, attribute, isMirrored);
    if (isMirrored && !measure.isSize)
        factor = -factor;
    Place &place = this->place(item);
    Place::Axis &axis = place.axes[measure.axis];
    Id size = axis.size;
    // Seen from its contents, a scrolling container is as large as what it scrolls, so its edges
    // use a separate unknown. In a constraint where it isn't `space`, its frame size counts.
    if (&item == space && !measure.isSize && space->scrollsContent()) {
        if (!axis.scrolledSize)
            axis.scrolledSize = solver_.addUnknown(LinearSolver::nearlyRequired);
        size = *axis.scrolledSize;
    }
    sum.places.push_back(&place);
    if (measure.share != 0)
        sum.terms.push_back({size, factor * measure.share});
    // For a centre with insets 10 and 4 the offset is 10 * 0.5 - 4 * 0.5 = 3; for a size it is
    // -14.
    sum.constant += factor * measure.offset();
    if (!measure.isSize)
        addOrigins(sum, item, measure.axis, space, factor);
}

// Positions are relative to the parent, so those of the ancestors are added.
void LayoutEngine::addOrigins(Sum &sum, LayoutItem &item, int axis, const LayoutContainer *space, double factor)
{
    for (LayoutItem *at = &item; at && at != space;) {
        Place &outer = place(*at);
        // Listed so that the place is counted as used and refresh() notices a change of ancestors.
        sum.places.push_back(&outer);
        sum.terms.push_back({outer.axes[axis].origin, factor});
        LayoutContainer *parent = at->layoutParent();
        if (parent && parent != space) {
            // A parent's bounds start at its scroll offset: a view at y 500 in a list scrolled to
            // 480 is at 20 within the list's frame. `space` is left out, since positions are
            // wanted in its own coordinates.
            sum.constant -= factor * along(axis, parent->layoutBounds().topLeft());
            sum.followsScrolling |= parent->scrollsContent();
        }
        at = parent;
    }
}

// Solving

void LayoutEngine::solveWithContents()
{
    // Text heights depend on widths, but widths rarely depend on heights, so a few rounds suffice.
    for (int round = 0; round < 4; ++round) {
        report(solver_.solve());
        bool hasOtherHeights = false;
        for (const auto &place : places_) {
            const auto &[horizontal, vertical] = place->axes;
            const double width = solver_.value(horizontal.size);
            // Guides have no contentSize goal, so this also makes sure that `view` isn't null
            // below.
            if (!vertical.contentSize || width <= 0 || std::abs(width - place->measuredWidth) < 1e-3)
                continue;
            place->measuredWidth = width;
            const UIEdgeInsets insets = place->view->alignmentRectInsets();
            const auto height = place->view->intrinsicHeightForWidth(width - insets.left - insets.right);
            if (!height)
                continue;
            // A label of 300 x 20 that was given a width of 150 may report a height of 40 here,
            // which the next round solves with.
            solver_.setTarget(*vertical.contentSize, *height + insets.top + insets.bottom);
            hasOtherHeights = true;
        }
        if (!hasOtherHeights)
            return;
    }
}

void LayoutEngine::followSurroundings()
{
    // followFrame creates no further place for one that already has its superview, so the list
    // doesn't grow during the loop.
    for (const auto &place : places_) {
        if (place->superview)
            followFrame(*place);
    }
    // Loops over a copy, since refresh can take the constraint out of the list and add it again.
    for (const NSLayoutConstraint *constraint : std::vector(scrolling_))
        refresh(*constraint);
}

void LayoutEngine::solve()
{
    // Also replaces the goals that fittingSize left on the root.
    followFrame(place(root_));
    followSurroundings();
    if (!std::exchange(hasNewContent_, false) && !solver_.needsSolving())
        return;
    solveWithContents();
    for (const auto &place : places_) {
        const QRectF frame = this->frame(*place);
        // The superview places the item, so that is where layout is needed. The root's frame is
        // set from outside.
        if (frame != std::exchange(place->frame, frame) && place->view != &root_)
            place->item->layoutParent()->setNeedsLayout();
        const auto scrolledSize = this->scrolledSize(*place);
        if (scrolledSize != std::exchange(place->scrolledSize, scrolledSize))
            place->view->setNeedsLayout();
    }
}

QRectF LayoutEngine::frame(const Place &place) const
{
    const auto &[horizontal, vertical] = place.axes;
    // The solver may return a negative size rather than break a constraint; the frame then gets 0.
    return QRectF(solver_.value(horizontal.origin), solver_.value(vertical.origin),
                  std::max(0.0, solver_.value(horizontal.size)), std::max(0.0, solver_.value(vertical.size)));
}

std::optional<QSizeF> LayoutEngine::scrolledSize(const Place &place) const
{
    const auto &[horizontal, vertical] = place.axes;
    if (!horizontal.scrolledSize && !vertical.scrolledSize)
        return {};
    const auto value = [this](const Place::Axis &axis) {
        return axis.scrolledSize ? solver_.value(*axis.scrolledSize) : noIntrinsicMetric;
    };
    return QSizeF(value(horizontal), value(vertical));
}

std::optional<QRectF> LayoutEngine::frame(const LayoutItem &item) const
{
    // Gives what the last solve() stored, not the solver's current values, which fittingSize may
    // have changed since.
    const auto found = placeOf_.find(&item);
    return found == placeOf_.end() ? std::nullopt : std::optional(found->second->frame);
}

std::optional<QSizeF> LayoutEngine::scrolledSize(const LayoutContainer &view) const
{
    const auto found = placeOf_.find(&view);
    return found == placeOf_.end() ? std::nullopt : found->second->scrolledSize;
}

// The root's size becomes a goal with the given priorities, so that constraints can outweigh it:
// target (320, 0) with a high horizontal and a low vertical priority holds the width at 320 while
// the contents push the height up from 0. These goals stay in the engine until solve() follows the
// root's frame again.
QSizeF LayoutEngine::fittingSize(const QSizeF &target, float horizontalPriority, float verticalPriority)
{
    followSurroundings();
    Place &root = place(root_);
    for (int axis : {0, 1}) {
        const float priority = axis ? verticalPriority : horizontalPriority;
        setGoal(root.axes[axis].givenSize.goal, root.axes[axis].size, along(axis, target), priority, priority);
    }
    followContent(root);
    solveWithContents();
    return frame(root).size();
}

void LayoutEngine::report(const std::vector<LinearSolver::Conflict> &conflicts) const
{
    // Conflicts in a view that has no size yet aren't worth logging.
    if (conflicts.empty() || root_.layoutBounds().isEmpty())
        return;
    // An id that belongs to no constraint is looked up among the goals that places have for their
    // frame or content.
    const auto describe = [this](Id id) {
        const auto constraint = std::ranges::find(goals_, id, [](const auto &goal) { return goal.second.id; });
        if (constraint != goals_.end())
            return constraint->first->description();
        const auto place = std::ranges::find_if(places_, [id](const auto &place) {
            return std::ranges::any_of(place->axes, [id](const auto &axis) {
                return axis.givenOrigin.goal == id || axis.givenSize.goal == id || axis.contentSize == id;
            });
        });
        return QStringLiteral("the frame or content of %1").arg((*place)->item->typeName());
    };
    for (const auto &[relaxed, others] : conflicts) {
        QString text = "These constraints can't all be met:";
        for (const Id other : others)
            text += "\n    " + describe(other);
        qWarning("%s\nBreaking this constraint:\n    %s", qPrintable(text), qPrintable(describe(relaxed)));
    }
}
