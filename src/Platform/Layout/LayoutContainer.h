#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"
#include "Platform/Layout/UIGeometry.h"

class LayoutEngine;
class UILayoutGuide;

enum class UILayoutConstraintAxis { Horizontal, Vertical };

inline const QSizeF UILayoutFittingCompressedSize(0, 0);
inline const QSizeF UILayoutFittingExpandedSize(10000, 10000);

// What a view is to constraints: something to be placed, and the space in which other things are.
//
// A view whose frame is given from outside, and across whose border no constraint runs, is solved alone. The others
// are solved together with what is around them.
class LayoutContainer : public LayoutItem
{
public:
    LayoutContainer *asContainer() override { return this; }

    const LayoutConstraints &constraints() const { return held_; }
    void addConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint);
    void addConstraints(const LayoutConstraints &constraints);
    void removeConstraint(const std::shared_ptr<NSLayoutConstraint> &constraint);
    virtual void removeConstraints(const LayoutConstraints &constraints);

    const std::vector<std::shared_ptr<UILayoutGuide>> &layoutGuides() const { return guides_; }
    void addLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide);
    void removeLayoutGuide(const std::shared_ptr<UILayoutGuide> &guide);
    // The area inside the layout margins.
    const std::shared_ptr<UILayoutGuide> &layoutMarginsGuide();
    const UIEdgeInsets &layoutMargins() const { return margins_; }
    virtual void setLayoutMargins(const UIEdgeInsets &margins);

    // True: the frame is what it was set to and follows the autoresizing mask. False: constraints place the view.
    bool translatesAutoresizingMaskIntoConstraints() const { return translatesMask_; }
    virtual void setTranslatesAutoresizingMaskIntoConstraints(bool translates);

    // The size that suits the content; noIntrinsicMetric where it has none.
    virtual QSizeF intrinsicContentSize() const { return {noIntrinsicMetric, noIntrinsicMetric}; }
    // For content that wraps: its height in the width that the constraints have given it.
    virtual std::optional<double> intrinsicHeightForWidth(double) const { return {}; }
    void invalidateIntrinsicContentSize();
    float contentHuggingPriority(UILayoutConstraintAxis axis) const { return hugging_[int(axis)]; }
    void setContentHuggingPriority(float priority, UILayoutConstraintAxis axis);
    float contentCompressionResistancePriority(UILayoutConstraintAxis axis) const { return resistance_[int(axis)]; }
    void setContentCompressionResistancePriority(float priority, UILayoutConstraintAxis axis);

    // What constraints should leave out at the edges: a shadow, a badge.
    virtual UIEdgeInsets alignmentRectInsets() const { return {}; }
    // Without a text the baselines are at the bottom.
    virtual std::optional<double> firstBaselineFromTop() const { return {}; }
    virtual double lastBaselineFromBottom() const { return 0; }
    // For views whose baselines are those of something in them.
    virtual LayoutContainer *viewForFirstBaselineLayout() { return this; }
    virtual LayoutContainer *viewForLastBaselineLayout() { return this; }

    // The size in which the constraints inside are met best; the higher a priority, the closer to the target.
    virtual QSizeF systemLayoutSizeFitting(const QSizeF &target,
                                           float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                           float verticalPriority = UILayoutPriorityFittingSizeLevel);

    // Called once before a layout for the views that asked for it, the innermost first.
    virtual void updateConstraints() {}
    virtual void setNeedsUpdateConstraints();
    bool needsUpdateConstraints() const { return needsUpdateConstraints_; }
    void updateConstraintsIfNeeded();

    virtual void setNeedsLayout() = 0;
    virtual bool isRightToLeft() const = 0;
    bool isIn(const LayoutContainer &other) const;

protected:
    LayoutContainer();
    ~LayoutContainer();

    // What the view tells about itself.
    virtual std::vector<LayoutContainer *> layoutChildren() const = 0;
    virtual QRectF layoutBounds() const = 0;
    // The frame without the view's transform.
    virtual QRectF placement() const = 0;
    virtual void setPlacement(const QRectF &frame) = 0;
    // That frame as the autoresizing mask changes it when the superview takes another size.
    virtual QRectF placementIn(const QSizeF &superviewSize) const = 0;
    // To what is in such a view its edges are those of its content, which gets its size from them.
    virtual bool scrollsContent() const { return false; }
    // noIntrinsicMetric where the constraints don't say.
    virtual void setScrolledSize(const QSizeF &) {}
    virtual void subviewContentSizeChanged() {}

    // To be called by the view: at its turns,
    void willLeaveSuperview();
    void didEnterSuperview();
    void frameWasSet();
    void readingDirectionChanged();
    void willBeDestroyed();
    // and when it is laid out.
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
    std::unique_ptr<LayoutEngine> engine_; // of the region that begins here
    UIEdgeInsets margins_{8, 8, 8, 8};
    float hugging_[2] = {UILayoutPriorityDefaultLow, UILayoutPriorityDefaultLow};
    float resistance_[2] = {UILayoutPriorityDefaultHigh, UILayoutPriorityDefaultHigh};
    int crossings_ = 0; // of constraints from inside to outside
    bool translatesMask_ = true;
    bool needsEngine_ = false;
    bool needsUpdateConstraints_ = true;
    bool subtreeNeedsUpdateConstraints_ = true;
};
