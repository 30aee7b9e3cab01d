/*
 * Binds a list of places to a shared GuidePlaceFilter. The list takes its origin from the filter,
 * and a request to update the distances applies the filter again instead of computing anything
 * here.
 */
#pragma once

#include "Core/Guides/Lists/GuidePlaceFilter.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Filter/GuideFilterViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

// A list of places with a filter, which a bar below the list opens.
class FilteredPlacesListViewController : public RZGuidePlacesListViewController
{
public:
    FilteredPlacesListViewController(const CityGuide &guide, const QString &title,
                                     const std::shared_ptr<GuidePlaceFilter> &filter, const GuideFilterTexts &texts,
                                     const PlacesListTracking &tracking);

    void viewDidLoad() override;

protected:
    GuideOrigin origin() const override { return filter_->origin(); }
    void setNoResultsColor(const QColor &color);

private:
    void updateDistances() override { filter_->apply(); }
    void showFilter();
    void applyFilter();

    // The pointer is const, so origin() and updateDistances() work on the same filter for as long
    // as the screen lives.
    const std::shared_ptr<GuidePlaceFilter> filter_;
    const std::shared_ptr<UIViewController> filterNavController_;
    const std::shared_ptr<UILabel> noResultsLabel_;
    Subscription filterChanges_;
};
