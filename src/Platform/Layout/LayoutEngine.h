#pragma once

#include "Platform/Layout/LayoutContainer.h"
#include "Platform/Layout/LinearSolver.h"
#include "Platform/Text/UIContentSizeCategory.h"

#include <unordered_map>

// Solves the constraints of one region: a view of known size and those descendants that aren't solved on their own.
class LayoutEngine
{
public:
    explicit LayoutEngine(LayoutContainer &root);
    ~LayoutEngine();
    // Created when first needed. Null if the region has no constraints.
    static LayoutEngine *ofRegion(LayoutContainer &root);

    void add(const NSLayoutConstraint &constraint);
    void remove(const NSLayoutConstraint &constraint);
    // Call when the constant, the priority, or the margins or baselines that it uses have changed.
    void refresh(const NSLayoutConstraint &constraint);
    // Adds the constraints of a view and of the descendants that aren't solved on their own.
    void addAll(const LayoutContainer &container);
    void removeAll(const LayoutContainer &container);
    // Call when the view's intrinsic size or its sizing priorities have changed.
    void ownSizeChanged(const LayoutContainer &view);

    // Marks the views whose subviews moved as needing layout.
    void solve();
    // The results of the last solve(). std::nullopt for an unconstrained item.
    std::optional<QRectF> frame(const LayoutItem &item) const;
    // The view's scrollable content size; noIntrinsicMetric for an undetermined dimension.
    std::optional<QSizeF> scrolledSize(const LayoutContainer &view) const;

    // Computes a size for the root view. The frames stay as they are until the next solve().
    QSizeF fittingSize(const QSizeF &target, float horizontalPriority, float verticalPriority);

private:
    using Id = LinearSolver::Id;
    struct Place;
    struct Goal;
    struct Sum;

    Place &place(LayoutItem &item);
    void releasePlace(Place &place);
    void setOwnGoals(Place &place);
    void followFrame(Place &place);
    void followContent(Place &place);
    void dropOwnGoals(Place &place);
    void setGoal(std::optional<Id> &goal, Id unknown, double target, float notAbove, float notBelow);
    void dropGoal(std::optional<Id> &goal);

    Sum difference(const NSLayoutConstraint &constraint);
    void add(Sum &sum, LayoutItem &item, NSLayoutAttribute attribute, const LayoutContainer *space, double factor,
             bool isMirrored);
    void addOrigins(Sum &sum, LayoutItem &item, int axis, const LayoutContainer *space, double factor);
    // Updates the goals for frames that were set manually, and for scroll positions.
    void followSurroundings();
    void solveWithContents();
    QRectF frame(const Place &place) const;
    std::optional<QSizeF> scrolledSize(const Place &place) const;
    void report(const std::vector<LinearSolver::Conflict> &conflicts) const;

    LayoutContainer &root_;
    const UIContentSizeCategory textSize_ = preferredContentSizeCategory(); // which intrinsic sizes depend on
    LinearSolver solver_;
    std::vector<std::unique_ptr<Place>> places_;
    std::unordered_map<const LayoutItem *, Place *> placeOf_;
    std::unordered_map<const NSLayoutConstraint *, Goal> goals_;
    std::vector<const NSLayoutConstraint *> scrolling_; // constraints between scrollable content and views outside it
    bool hasNewContent_ = false;                        // its height may have changed for the same width
};
