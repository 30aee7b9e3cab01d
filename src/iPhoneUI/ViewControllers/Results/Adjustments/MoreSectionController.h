#pragma once

#include "Platform/Foundation/Weak.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionControllerDelegate.h"

// The rows below the results that offer ways to find more. They are recomputed on each call from the search and its
// results. Main thread only.
class MoreSectionController
{
public:
    explicit MoreSectionController(Weak<MoreSectionControllerDelegate> delegate) : delegate_(std::move(delegate)) {}

    int visibleItemCount() const { return int(visibleRows().size()); }
    // Indexed by visible row. An index out of range gives an empty title and no action.
    QString itemTitleAtIndex(int index) const;
    void executeItemAtIndex(int index) const;

    // For diagnostics.
    QVariantMap logState() const;

private:
    struct Row;
    static const Row rows[];

    std::vector<const Row *> visibleRows() const;
    const Row *visibleRow(int index) const;
    std::shared_ptr<const Location> nearestLocation() const;
    QString widerSearch(double distance) const;
    QString searchInNearestCity() const;
    QString searchInNearestDistrict() const;

    Weak<MoreSectionControllerDelegate> delegate_;
};
