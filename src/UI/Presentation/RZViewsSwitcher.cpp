/*
 * Keeps a list of views and constraints for each set number, and restores the current set after a
 * change to any of them. A number without an entry counts as an empty set.
 */
#include "UI/Presentation/RZViewsSwitcher.h"

#include "Platform/Views/UIView.h"

static void setHidden(const RZViewsSwitcher::Views &views, bool hidden)
{
    for (const auto &view : views)
        view->setHidden(hidden);
}

// Views and constraints may belong to several sets, so deactivate the old set first.
void RZViewsSwitcher::setCurrentSet(size_t set)
{
    if (set == currentSet_)
        return;
    // Hiding comes before showing, so a view in both sets ends up visible.
    setHidden(views_[currentSet_], true);
    deactivate(constraints_[currentSet_]);
    currentSet_ = set;
    setHidden(views_[set], false);
    activate(constraints_[set]);
}

void RZViewsSwitcher::setViews(size_t set, Views views)
{
    setHidden(views_[set], true);
    views_[set] = std::move(views);
    setHidden(views_[set], true);
    // Undoes the hiding above for views that the current set shares, or for all of them if it was
    // the one replaced.
    setHidden(views_[currentSet_], false);
}

void RZViewsSwitcher::setConstraints(size_t set, LayoutConstraints constraints)
{
    deactivate(constraints_[set]);
    constraints_[set] = std::move(constraints);
    // The new constraints may arrive active, and only the current set's may stay so.
    deactivate(constraints_[set]);
    activate(constraints_[currentSet_]);
}
