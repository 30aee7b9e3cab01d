#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Presentation/Panels/RZDropDownController.h"
#include "iPhoneUI/ViewControllers/Results/Filters/ResultsFilterBar.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

// TODO(results map): flip between list and map; the map side's button is titled "show_as_list".
HotelResultsPresentationController::HotelResultsPresentationController(const RZResvanaSearchSettings &settings)
    : list_(std::make_shared<HotelResultsListViewController>(settings)),
      titleView_(std::make_shared<RZSearchResultsNavigationTitleView>()),
      sortItem_(
          std::make_shared<UIBarButtonItem>(QString(), UIBarButtonItemStyle::Plain, [this] { showSortPicker(); })),
      filterBar_(std::make_shared<ResultsFilterBar>(this))
{
    list_->setDelegate(this);
    setEdgesForExtendedLayout({});
    navigationItem(*this).setTitleView(titleView_);
    navigationItem(*this).setRightBarButtonItem(sortItem_);
    showTitles();
    followSearch();
    otherSearches_ = NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification, &HotelResults::instance(),
                                                 [this](const Notification &) { followSearch(); });
}

HotelResultsPresentationController::~HotelResultsPresentationController() = default;

void HotelResultsPresentationController::viewDidLoad()
{
    const auto content = std::make_shared<UIView>();
    addFillingSubview(*view(), columnOf({content, filterBar_}));
    activate({filterBar_->height() == ResultsFilterBar::barHeight});
    view()->layoutIfNeeded();

    addChildViewController(list_);
    list_->view()->setFrame(content->bounds());
    list_->view()->setAutoresizingMask(FlexibleSize);
    content->addSubview(list_->view());
    list_->didMoveToParentViewController(this);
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

UIViewController *HotelResultsPresentationController::childViewControllerForStatusBarHidden() const
{
    return list_.get();
}

void HotelResultsPresentationController::languageChange()
{
    showTitles();
    showSearch();
    list_->languageChange();
}

void HotelResultsPresentationController::showTitles()
{
    setTitle(translatedStringForTag("show_hotels_title"));
    sortItem_->setTitle(translatedStringForTag("sort"));
    filterBar_->showTitle();
}

// A failed or cancelled search reverts to the previous one.
void HotelResultsPresentationController::followSearch()
{
    searchChanges_.clear();
    if (const auto search = HotelResults::instance().searchOptions()) {
        for (const char *key : {"destination", "checkin", "numberOfNights", "guestInfo"})
            searchChanges_.push_back(search->observe(key, [this] { showSearch(); }));
    }
    showSearch();
}

void HotelResultsPresentationController::showSearch()
{
    const RZSearchOptions &search = orEmpty(HotelResults::instance().searchOptions());
    titleView_->titleLabel()->setText(orEmpty(search.destination()).displayName());
    titleView_->subtitleLabel()->setText(datesInDisplayFormat(search.checkin(), search.checkout()) + " · "
                                         + localizedDescriptionString(search.guestInfo()));
    titleView_->sizeToFit();
}

// Filtering

void HotelResultsPresentationController::hotelResultsListViewControllerWillShowHotelAtIndex(int index)
{
    constexpr int lastIndexWithoutHint = 15;
    if (index > lastIndexWithoutHint)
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
    table->setFrame({0, 0, table->bounds().width(), std::min(table->tableSize().height(), table->bounds().height())});
    sortPicker_ = std::make_shared<RZDropDownController>(table);
    sortPicker_->presentOnView(*view(), true);
    GoogleAnalyticsHelper::trackEvent("sort_button_tapped", "Search Results List");
}

void HotelResultsPresentationController::sortPickerTableDidChangeSort(SortPickerTable &, HotelSortType type)
{
    sortPicker_->dismiss(true);
    applySort(type);
}
