#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/Panels/RZDropDownController.h"
#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"
#include "iPhoneUI/ViewControllers/Results/Filters/ResultsFilterBar.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"
#include "iPhoneUI/ViewControllers/Results/Map/HotelResultsMapViewController.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapExperiment.h"
#include "iPhoneUI/ViewControllers/Results/Map/ResultsMapTracking.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

HotelResultsPresentationController::HotelResultsPresentationController()
    : list_(std::make_shared<HotelResultsListViewController>()),
      titleView_(std::make_shared<RZSearchResultsNavigationTitleView>()),
      sortItem_(
          std::make_shared<UIBarButtonItem>(QString(), UIBarButtonItemStyle::Plain, [this] { showSortPicker(); })),
      filterBar_(std::make_shared<ResultsFilterBar>(this))
{
    list_->setDelegate(this);
    setEdgesForExtendedLayout({});
    setViewControllers(list_, makeMap());
    navigationItem(*this).setTitleView(titleView_);
    navigationItem(*this).setRightBarButtonItem(sortItem_);
    showTranslation(*this, "show_hotels_title");
    showTranslation(*sortItem_, "sort");
    titleView_->followResults();
}

HotelResultsPresentationController::~HotelResultsPresentationController()
{
    // They also apply to prices on other screens. Not when it disappears, because it may come back.
    HotelResults::instance().resetFilters();
}

std::shared_ptr<UIViewController> HotelResultsPresentationController::makeMap()
{
    if (trackVariant(newResultsMapExperiment) == 1)
        return std::make_shared<RZHotelsMapViewController>(this);
    return std::make_shared<HotelResultsMapViewController>(list_);
}

void HotelResultsPresentationController::hotelsMapViewControllerDidSelectHotel(const std::shared_ptr<Hotel> &hotel)
{
    trackHotelChosenOnMap(hotel);
    open(*this, HotelRoute{.hotel = hotel, .reason = "show_hotel_map"});
    trackStage(5, "aa_iphone_sr_map");
}

void HotelResultsPresentationController::viewDidLoad()
{
    addFillingSubview(*view(), columnOf({std::make_shared<QuickFiltersBar>(), contentView(), filterBar_}));
    activate({filterBar_->height() == ResultsFilterBar::barHeight});
    filterBar_->addButton(flipButton());
    view()->layoutIfNeeded();
    RZFlipController::viewDidLoad();
}

void HotelResultsPresentationController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    if (!std::exchange(hasAppeared_, true))
        filterBar_->pointOutActiveFilters();
}

void HotelResultsPresentationController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    if (sortPicker_)
        sortPicker_->dismiss(false);
}

void HotelResultsPresentationController::languageDidChange()
{
    filterBar_->showTitle();
    titleView_->showSearch();
    updateFlipButton();
    list_->reloadDiscardedResults(); // also while the map is in front
}

// Filtering

void HotelResultsPresentationController::hotelResultsListViewControllerWillShowHotelAtIndex(int index)
{
    constexpr int lastIndexWithoutHint = 15, screenful = 10;
    // At the end of the list the hint would cover the ways to find more.
    const bool isNearEnd = index + screenful >= HotelResults::instance().relevantHotelsCount();
    if (index > lastIndexWithoutHint && !isNearEnd)
        filterBar_->suggestFiltering();
}

void HotelResultsPresentationController::hotelResultsListViewControllerDidScroll()
{
    filterBar_->hideHint();
}

// Sorting

void HotelResultsPresentationController::showSortPicker()
{
    if (sortPicker_ && sortPicker_->isPresented())
        return sortPicker_->dismiss(true);
    const auto table = std::make_shared<SortPickerTable>(view()->bounds());
    setupSortPicker(*table);
    table->setSortDelegate(this);
    sortPicker_ = std::make_shared<RZDropDownController>(table);
    fitSortPicker();
    sortPicker_->presentOnView(*view(), true);
    GoogleAnalyticsHelper::trackEvent("sort_button_tapped", "Search Results List");
    announceToAccessibility(localizedSortOrderTitleFull()); // the focus stays on the button
}

void HotelResultsPresentationController::fitSortPicker()
{
    auto &table = static_cast<SortPickerTable &>(*sortPicker_->view());
    const QSizeF room = view()->bounds().size();
    table.setFrame({{}, room}); // rows that aren't visible have estimated heights
    table.setFrame({0, 0, room.width(), std::min(table.tableSize().height(), room.height())});
}

void HotelResultsPresentationController::viewWillTransitionToSize(const QSizeF &size,
                                                                  UIViewControllerTransitionCoordinator &coordinator)
{
    RZFlipController::viewWillTransitionToSize(size, coordinator);
    measureSortPicker();
}

// Waits until the views have their new text size or width.
void HotelResultsPresentationController::measureSortPicker()
{
    DispatchQueue::main().async(guarded(this, [this] {
        if (!sortPicker_ || !sortPicker_->isPresented())
            return;
        view()->layoutIfNeeded();
        fitSortPicker();
    }));
}

void HotelResultsPresentationController::sortPickerTableDidKeepSort(SortPickerTable &)
{
    sortPicker_->dismiss(true);
}

void HotelResultsPresentationController::sortPickerTableDidChangeSort(SortPickerTable &, HotelSortType type)
{
    sortPicker_->dismiss(true);
    applySort(type);
}
