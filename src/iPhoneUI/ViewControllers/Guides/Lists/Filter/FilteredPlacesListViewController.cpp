/*
 * Keeps a list of places in step with a filter that the user can change. The filter is shared with
 * the filter screen: a change there alters filteredPlaces, the subscription calls applyFilter, and
 * the table and the label for an empty result are updated.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Filter/FilteredPlacesListViewController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/Lists/GuideFilterAndSortView.h"
#include "UI/Presentation/ResvanaNavigationController.h"

// The filter screen is created once and presented again on each tap, rather than built anew. The
// label also exists from here on, so its colour can be set before the view is loaded.
FilteredPlacesListViewController::FilteredPlacesListViewController(const CityGuide &guide, const QString &title,
                                                                   const std::shared_ptr<GuidePlaceFilter> &filter,
                                                                   const GuideFilterTexts &texts,
                                                                   const PlacesListTracking &tracking)
    : RZGuidePlacesListViewController(guide, title, filter->filteredPlaces(), tracking), filter_(filter),
      filterNavController_(
          std::make_shared<ResvanaNavigationController>(std::make_shared<GuideFilterViewController>(filter, texts))),
      noResultsLabel_(styledLabel(resvanaSansBold(), Qt::white, 0))
{
    showTranslation(*noResultsLabel_, "ios_explorer_no_results_filter");
    noResultsLabel_->setTextAlignment(TextAlignment::Center);
    filterChanges_ = filter->observe("filteredPlaces", [this] { applyFilter(); });
}

void FilteredPlacesListViewController::viewDidLoad()
{
    // The base class comes first, since the bar is placed below the table.
    RZGuidePlacesListViewController::viewDidLoad();
    const auto bar = std::make_shared<GuideFilterAndSortView>(
        GuideFilterAndSortView::Actions{.filterTapped = [this] { showFilter(); }});
    activate({bar->height() == GuideFilterAndSortView::barHeight});
    addBelowTable(bar);

    addConstrainedSubviews(*view(), {noResultsLabel_});
    activate({noResultsLabel_->centerX() == view()->centerX(), noResultsLabel_->centerY() == view()->centerY(),
              noResultsLabel_->width() == view()->width() * 0.8});
    // The label starts out visible, so it has to be hidden here if the filter already lets places
    // through.
    applyFilter();
}

void FilteredPlacesListViewController::setNoResultsColor(const QColor &color)
{
    noResultsLabel_->setTextColor(color);
}

void FilteredPlacesListViewController::showFilter()
{
    presentViewController(filterNavController_, true);
    tracking_->trackFilter(guide());
}

void FilteredPlacesListViewController::applyFilter()
{
    // The places are set first because the next line reads them back to decide about the label.
    setPlaces(filter_->filteredPlaces());
    noResultsLabel_->setHidden(!places().empty());
}
