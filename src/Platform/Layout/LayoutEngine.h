#pragma once

#include "Platform/Layout/LayoutContainer.h"
#include "Platform/Layout/LinearSolver.h"

#include <unordered_map>

// Solves the constraints of one region: those in a view whose size is given, with all in it that isn't solved alone.
class LayoutEngine
{
public:
    explicit LayoutEngine(LayoutContainer &root);
    ~LayoutEngine();

    void add(const NSLayoutConstraint &constraint);
    void remove(const NSLayoutConstraint &constraint);
    // Its constant or priority has changed, or what it reads from the views.
    void refresh(const NSLayoutConstraint &constraint);
    // The constraints of a view and of all in it that isn't solved alone.
    void addAll(const LayoutContainer &container);
    void removeAll(const LayoutContainer &container);
    // The view has other content, or says otherwise how its size comes about.
    void ownSizeChanged(const LayoutContainer &view);

    // Asks the views in which something has moved for a new layout.
    void solve();
    // Nothing for what no constraint names.
    std::optional<QRectF> frame(const LayoutItem &item) const;
    // Of what scrolls in the view; noIntrinsicMetric where constraints don't say.
    std::optional<QSizeF> scrolledSize(const LayoutContainer &view) const;

    // In place of solve(), for a view whose size is still to be found.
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
    void solveWithContents();
    QRectF frame(const Place &place) const;
    std::optional<QSizeF> scrolledSize(const Place &place) const;
    void report(const std::vector<LinearSolver::Conflict> &conflicts) const;

    LayoutContainer &root_;
    LinearSolver solver_;
    std::vector<std::unique_ptr<Place>> places_;
    std::unordered_map<const LayoutItem *, Place *> placeOf_;
    std::unordered_map<const NSLayoutConstraint *, Goal> goals_;
    std::vector<const NSLayoutConstraint *> scrolling_; // constraints between scrolled content and what is around it
    bool hasNewContent_ = false;                        // that may take another height in the same width
};
