/*
 * Keeps a view's constraints, guides and margins, and passes changes to the engine that solves
 * them. Views are grouped in regions: a root that is solved alone, and below it the views that
 * aren't, served by the root's engine_. When crossings_ or translatesMask_ changes that status,
 * joinRegion or leaveRegion moves the constraints to the other region. Where a region has no
 * engine, adding a constraint just sets needsEngine_, and LayoutEngine::ofRegion builds one later.
 * placeSubviews reads the frames that solveConstraints stored, so it has to come after it.
 */
#include "Platform/Layout/LayoutContainer.h"

#include "Platform/Layout/LayoutEngine.h"
#include "Platform/Layout/UILayoutGuide.h"

LayoutContainer::LayoutContainer() = default;
LayoutContainer::~LayoutContainer() = default;

// A view counts as being in itself.
bool LayoutContainer::isIn(const LayoutContainer &other) const
{
    const LayoutContainer *container = this;
    while (container && container != &other)
        container = container->layoutParent();
    return container;
}

// Constraints

void LayoutContainer::addConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint)
{
    const LayoutContainer *closest = constraint->closestContainer();
    // countCrossings walks up from the items until it meets this container, so a container that
    // isn't above them would send it past the root to a null parent.
    if (!closest || !closest->isIn(*this)) {
        qWarning("Constraint added to a view that isn't a common ancestor of its items: %s",
                 qPrintable(constraint->description()));
        return;
    }
    if (constraint->holder_ == this)
        return;
    constraint->setActive(false);
    held_.push_back(constraint);
    constraint->holder_ = this;
    static quint64 lastAge = 0;
    // Adding a constraint again makes it the newest; addAll sorts by this number when it fills an
    // engine.
    constraint->age_ = ++lastAge;
    countCrossings(*constraint, 1);
    LayoutContainer &region = this->region();
    if (region.engine_)
        region.engine_->add(*constraint);
    else
        region.needsEngine_ = true;
    region.setNeedsLayout();
}

void LayoutContainer::addConstraints(const LayoutConstraints &constraints)
{
    for (const auto &constraint : constraints)
        addConstraint(constraint);
}

void LayoutContainer::removeConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint)
{
    if (constraint->holder_ == this)
        release(*constraint);
}

void LayoutContainer::removeConstraints(const LayoutConstraints &constraints)
{
    // Copy the list, which may be this view's own.
    for (const auto &constraint : LayoutConstraints(constraints))
        removeConstraint(constraint);
}

// The constraint leaves the engine before countCrossings, which may split the region. The list
// entry goes last, since it may be the last owner of `constraint`.
void LayoutContainer::release(NSLayoutConstraint &constraint)
{
    LayoutContainer &region = this->region();
    if (region.engine_)
        region.engine_->remove(constraint);
    region.setNeedsLayout();
    constraint.holder_ = nullptr;
    countCrossings(constraint, -1);
    // Search backwards: constraints are usually removed in reverse order.
    const auto place =
        std::ranges::find(held_.rbegin(), held_.rend(), &constraint, &std::shared_ptr<NSLayoutConstraint>::get);
    // A reverse iterator's base() is one place further on, hence std::next: for the last of three
    // constraints this gives index 2, not the end.
    held_.erase(std::next(place).base());
}

void LayoutContainer::refresh(const NSLayoutConstraint &constraint)
{
    LayoutContainer &region = this->region();
    if (region.engine_)
        region.engine_->refresh(constraint);
    region.setNeedsLayout();
}

void LayoutContainer::deactivateOutsideConstraints(const LayoutContainer &kept)
{
    // Constraints on this view itself aren't in its own crossings_, so they are handled before
    // that count can end the descent.
    deactivateConstraints(&kept);
    if (crossings_ == 0)
        return;
    for (const auto &guide : guides_)
        guide->deactivateConstraints(&kept);
    for (LayoutContainer *child : layoutChildren())
        child->deactivateOutsideConstraints(kept);
}

// Regions

LayoutContainer &LayoutContainer::region()
{
    LayoutContainer *container = this;
    while (!container->isSolvedAlone())
        container = container->layoutParent();
    return *container;
}

// Counts a constraint on each view between an item and this holder. In A > B > C > label, a
// constraint that A holds on the label crosses C and B. Going outwards, C first joins B's region,
// then B joins A's and brings C's constraints along.
void LayoutContainer::countCrossings(const NSLayoutConstraint &constraint, int by)
{
    for (LayoutItem *item : constraint.items_) {
        if (!item || item == this)
            continue;
        for (LayoutContainer *crossed = item->layoutParent(); crossed != this; crossed = crossed->layoutParent()) {
            const bool wasAlone = crossed->isSolvedAlone();
            crossed->crossings_ += by;
            if (wasAlone && !crossed->isSolvedAlone())
                crossed->joinRegion();
            else if (!wasAlone && crossed->isSolvedAlone())
                crossed->leaveRegion(crossed->layoutParent()->region());
        }
    }
}

// Merges this view's constraints into the enclosing region.
void LayoutContainer::joinRegion()
{
    // The view must already count as not solved alone, or region() returns the view itself, whose
    // engine is dropped below.
    LayoutContainer &region = this->region();
    if (region.engine_)
        region.engine_->addAll(*this);
    else if (engine_ || needsEngine_)
        region.needsEngine_ = true;
    engine_.reset();
    needsEngine_ = false;
}

// Takes the region as an argument because a view that already counts as solved alone can't find
// its former region through region().
void LayoutContainer::leaveRegion(LayoutContainer &region)
{
    if (region.engine_)
        region.engine_->removeAll(*this);
    needsEngine_ = true;
    setNeedsLayout();
}

// Must run while the superview is still linked. Losing its last crossing constraint makes a view
// with a manual frame leave the region at once; a view placed by constraints leaves in the second
// step.
void LayoutContainer::willLeaveSuperview()
{
    deactivateOutsideConstraints(*this);
    if (!isSolvedAlone())
        leaveRegion(region());
}

void LayoutContainer::didEnterSuperview()
{
    if (!isSolvedAlone())
        joinRegion();
    // markForUpdateConstraints stops at a view that is already marked, so it has to start above
    // this one.
    if (subtreeNeedsUpdateConstraints_)
        layoutParent()->markForUpdateConstraints();
}

// Has to run before ~LayoutContainer, where virtual calls such as setNeedsLayout would no longer
// reach the view's code.
void LayoutContainer::willBeDestroyed()
{
    engine_.reset();
    needsEngine_ = false;
    deactivateConstraints();
    while (!held_.empty())
        release(*held_.back());
    for (const auto &guide : guides_)
        guide->owner_ = nullptr;
}

void LayoutContainer::frameWasSet()
{
    if (translatesMask_ && isConstrained() && layoutParent())
        layoutParent()->setNeedsLayout();
}

// Mirroring is built into the solver's terms when a constraint is added, and LayoutEngine::refresh
// doesn't change terms, so the engine has to be built anew.
void LayoutContainer::readingDirectionChanged()
{
    LayoutContainer &region = this->region();
    region.needsEngine_ = region.needsEngine_ || region.engine_;
    region.engine_.reset();
    region.setNeedsLayout();
    setNeedsLayout();
    for (LayoutContainer *child : layoutChildren())
        child->readingDirectionChanged();
}

// Guides and margins

void LayoutContainer::addLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide)
{
    if (guide->owner_ == this)
        return;
    if (guide->owner_)
        guide->owner_->removeLayoutGuide(guide);
    guide->owner_ = this;
    guides_.push_back(guide);
}

void LayoutContainer::removeLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide)
{
    if (guide->owner_ != this)
        return;
    guide->deactivateConstraints();
    guide->owner_ = nullptr;
    std::erase(guides_, guide);
}

const std::shared_ptr<UILayoutGuide> &LayoutContainer::layoutMarginsGuide()
{
    if (!marginsGuide_) {
        using enum NSLayoutAttribute;
        marginsGuide_ = std::make_shared<UILayoutGuide>();
        addLayoutGuide(marginsGuide_);
        const std::pair<NSLayoutAttribute, NSLayoutAttribute> edges[] = {
            {Left, LeftMargin}, {Right, RightMargin}, {Top, TopMargin}, {Bottom, BottomMargin}};
        for (const auto &[edge, margin] : edges) {
            addConstraint(
                std::make_shared<NSLayoutConstraint>(marginsGuide_, edge, NSLayoutRelation::Equal, this, margin, 1, 0));
        }
    }
    return marginsGuide_;
}

void LayoutContainer::setLayoutMargins(const UIEdgeInsets &margins)
{
    if (margins_ == margins)
        return;
    margins_ = margins;
    refreshConstraints();
    setNeedsLayout();
}

// Intrinsic size

void LayoutContainer::setTranslatesAutoresizingMaskIntoConstraints(bool translates)
{
    if (translatesMask_ == translates)
        return;
    const bool wasAlone = isSolvedAlone();
    translatesMask_ = translates;
    if (wasAlone && !isSolvedAlone())
        joinRegion();
    else if (!wasAlone && isSolvedAlone())
        leaveRegion(layoutParent()->region());
    ownSizeChanged();
}

void LayoutContainer::invalidateIntrinsicContentSize()
{
    refreshConstraints(); // a new font changes the baselines
    ownSizeChanged();
    if (LayoutContainer *parent = layoutParent())
        parent->subviewContentSizeChanged();
}

void LayoutContainer::setContentHuggingPriority(float priority, UILayoutConstraintAxis axis)
{
    hugging_[int(axis)] = priority;
    ownSizeChanged();
}

void LayoutContainer::setContentCompressionResistancePriority(float priority, UILayoutConstraintAxis axis)
{
    resistance_[int(axis)] = priority;
    ownSizeChanged();
}

void LayoutContainer::ownSizeChanged()
{
    // The goals for a view's own size are in the engine of its superview's region, even if the
    // view is solved alone.
    LayoutContainer *parent = layoutParent();
    if (!parent)
        return;
    if (LayoutEngine *engine = parent->region().engine_.get())
        engine->ownSizeChanged(*this);
    parent->setNeedsLayout();
}

QSizeF LayoutContainer::systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority, float verticalPriority)
{
    updateConstraintsIfNeeded();
    // Lists measure a cell just before they lay it out, which needs the same engine.
    if (LayoutEngine *own = isSolvedAlone() ? LayoutEngine::ofRegion(*this) : nullptr)
        return own->fittingSize(target, horizontalPriority, verticalPriority);
    // Here this view is the root of a temporary engine, so constraints held outside it don't
    // affect the size.
    LayoutEngine engine(*this);
    engine.addAll(*this);
    return engine.fittingSize(target, horizontalPriority, verticalPriority);
}

// Layout

void LayoutContainer::setNeedsUpdateConstraints()
{
    needsUpdateConstraints_ = true;
    markForUpdateConstraints();
    setNeedsLayout();
}

void LayoutContainer::markForUpdateConstraints()
{
    // If a view is marked, its ancestors are too, so the walk can stop at the first marked one.
    LayoutContainer *container = this;
    while (container && !std::exchange(container->subtreeNeedsUpdateConstraints_, true))
        container = container->layoutParent();
}

void LayoutContainer::updateConstraintsIfNeeded()
{
    // Both flags are cleared before the calls they guard, so a request made during the update is
    // kept for the next pass.
    if (!std::exchange(subtreeNeedsUpdateConstraints_, false))
        return;
    for (LayoutContainer *child : layoutChildren())
        child->updateConstraintsIfNeeded();
    if (std::exchange(needsUpdateConstraints_, false))
        updateConstraints();
}

void LayoutContainer::solveConstraints()
{
    if (LayoutEngine *engine = LayoutEngine::ofRegion(region()))
        engine->solve();
}

void LayoutContainer::placeSubviews()
{
    // Takes the engine as it is; ofRegion could replace it with one that has no solved frames yet.
    const LayoutEngine *engine = region().engine_.get();
    if (!engine)
        return;
    if (const auto size = engine->scrolledSize(*this))
        setScrolledSize(*size);
    for (LayoutContainer *child : layoutChildren()) {
        if (child->translatesMask_)
            continue;
        // A view that no constraint involves has no place in the engine and keeps its frame.
        if (const auto frame = engine->frame(*child))
            child->setPlacement(*frame);
    }
}
