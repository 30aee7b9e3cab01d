#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"
#include "Platform/Layout/UIGeometry.h"

class LayoutEngine;
class UILayoutGuide;

enum class UILayoutConstraintAxis { Horizontal, Vertical };

inline const QSizeF UILayoutFittingCompressedSize(0, 0);
inline const QSizeF UILayoutFittingExpandedSize(10000, 10000);

// The constraint-layout side of a view: a layout item that also contains other items.
//
// A view with a manually set frame and no constraint crossing its boundary is solved on its own. Other views are solved
// together with their superview.
class LayoutContainer : public LayoutItem
{
public:
    LayoutContainer *asContainer() override { return this; }

    const LayoutConstraints &constraints() const { return held_; }
    void addConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint);
    void addConstraints(const LayoutConstraints &constraints);
    void removeConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint);
    virtual void removeConstraints(const LayoutConstraints &constraints);

    void addLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide);
    void removeLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide);
    // The area inside the layout margins.
    const std::shared_ptr<UILayoutGuide> &layoutMarginsGuide();
    const UIEdgeInsets &layoutMargins() const { return margins_; }
    virtual void setLayoutMargins(const UIEdgeInsets &margins);

    // True: the frame is set manually and follows the autoresizing mask. False: constraints determine it.
    bool translatesAutoresizingMaskIntoConstraints() const { return translatesMask_; }
    virtual void setTranslatesAutoresizingMaskIntoConstraints(bool translates);

    // The content's natural size; noIntrinsicMetric for a dimension that has none.
    virtual QSizeF intrinsicContentSize() const { return {noIntrinsicMetric, noIntrinsicMetric}; }
    // For wrapping content: its height at the width that the constraints gave it.
    virtual std::optional<double> intrinsicHeightForWidth(double) const { return {}; }
    void invalidateIntrinsicContentSize();
    float contentHuggingPriority(UILayoutConstraintAxis axis) const { return hugging_[int(axis)]; }
    void setContentHuggingPriority(float priority, UILayoutConstraintAxis axis);
    void setContentCompressionResistancePriority(float priority, UILayoutConstraintAxis axis);

    // Edges that constraints should ignore, such as a shadow or a badge.
    virtual UIEdgeInsets alignmentRectInsets() const { return {}; }
    // Views without text have their baselines at the bottom edge.
    virtual std::optional<double> firstBaselineFromTop() const { return {}; }
    virtual double lastBaselineFromBottom() const { return 0; }
    // Override to use a subview's baselines.
    virtual LayoutContainer *viewForFirstBaselineLayout() { return this; }
    virtual LayoutContainer *viewForLastBaselineLayout() { return this; }

    // The size that best satisfies the view's constraints. The higher a priority, the closer the result is to the
    // target.
    virtual QSizeF systemLayoutSizeFitting(const QSizeF &target,
                                           float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                           float verticalPriority = UILayoutPriorityFittingSizeLevel);

    // Called once before layout on the views that requested it, innermost first.
    virtual void updateConstraints() {}
    virtual void setNeedsUpdateConstraints();
    void updateConstraintsIfNeeded();

    virtual void setNeedsLayout() = 0;
    virtual bool isRightToLeft() const = 0;
    bool isIn(const LayoutContainer &other) const;

protected:
    LayoutContainer();
    ~LayoutContainer();

    // Implemented by the view.
    virtual std::vector<LayoutContainer *> layoutChildren() const = 0;
    virtual QRectF layoutBounds() const = 0;
    // The frame without the view's transform.
    virtual QRectF placement() const = 0;
    virtual void setPlacement(const QRectF &frame) = 0;
    // The frame that the autoresizing mask would produce for the given superview size.
    virtual QRectF placementIn(const QSizeF &superviewSize) const = 0;
    // If true, constraints from subviews to this view's edges refer to its content area and determine the content size.
    virtual bool scrollsContent() const { return false; }
    // noIntrinsicMetric for a dimension that the constraints don't determine.
    virtual void setScrolledSize(const QSizeF &) {}
    virtual void subviewContentSizeChanged() {}

    // Called by the view when its hierarchy, frame or direction changes.
    void willLeaveSuperview();
    void didEnterSuperview();
    void frameWasSet();
    void readingDirectionChanged();
    void willBeDestroyed();
    // Used by the view during layout.
    bool isSolvedAlone() const { return !layoutParent() || (translatesMask_ && crossings_ == 0); }
    void solveConstraints();
    void placeSubviews();

private:
    friend class LayoutEngine;
    friend class NSLayoutConstraint;
    friend class UILayoutGuide;

    LayoutContainer &region();
    void refresh(const NSLayoutConstraint &constraint);
    void release(NSLayoutConstraint &constraint);
    void countCrossings(const NSLayoutConstraint &constraint, int by);
    void deactivateOutsideConstraints(const LayoutContainer &kept);
    void joinRegion();
    void leaveRegion(LayoutContainer &region);
    void ownSizeChanged();
    void markForUpdateConstraints();

    LayoutConstraints held_;
    std::vector<std::shared_ptr<UILayoutGuide>> guides_;
    std::shared_ptr<UILayoutGuide> marginsGuide_;
    std::unique_ptr<LayoutEngine> engine_; // set on the root of a region
    UIEdgeInsets margins_{8, 8, 8, 8};
    float hugging_[2] = {UILayoutPriorityDefaultLow, UILayoutPriorityDefaultLow};
    float resistance_[2] = {UILayoutPriorityDefaultHigh, UILayoutPriorityDefaultHigh};
    int crossings_ = 0; // number of constraints that cross this view's boundary
    bool translatesMask_ = true;
    bool needsEngine_ = false;
    bool needsUpdateConstraints_ = true;
    bool subtreeNeedsUpdateConstraints_ = true;
};
