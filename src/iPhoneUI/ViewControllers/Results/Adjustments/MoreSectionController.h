#pragma once

#include "Platform/Foundation/Weak.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionControllerDelegate.h"

// The rows below the results that offer ways to find more. Which there are follows from the search and from what it has
// found, so each question is answered anew. Main thread.
class MoreSectionController
{
public:
    explicit MoreSectionController(Weak<MoreSectionControllerDelegate> delegate) : delegate_(std::move(delegate)) {}

    int visibleItemCount() const { return int(visibleRows().size()); }
    // By their place among the visible ones. No text and no action where there is none.
    QString itemTitleAtIndex(int index) const;
    void executeItemAtIndex(int index) const;

    // For diagnosis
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
