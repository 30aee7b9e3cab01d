/*
 * Stacks a price line, the quick filters, two notice bars, the results table and a toolbar in one
 * column. Reloads run through updater_: setNeedsReload() and viewWillAppear() ask for them, and
 * its callback is reloadData(), which refreshes the texts and notices and then the table through
 * tableDataSource_. The data source and the updater work on the same table view and the same
 * SearchAdjustments.
 */
#include "iPadUI/ResultsScreen/RZSearchResultsListViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"
#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

static std::shared_ptr<UIButton> noticeBar(const QColor &background, const QColor &text, std::function<void()> action)
{
    const auto bar = std::make_shared<UIButton>();
    bar->setBackgroundColor(background);
    bar->setTitleColor(text);
    bar->titleLabel()->setFont(resvanaBodyMedium());
    bar->titleLabel()->setMinimumScaleFactor(0.7);
    bar->setContentEdgeInsets({0, 12, 0, 12});
    bar->onTap(std::move(action));
    // Just below required, so that a hidden bar can collapse in the column without conflicting
    // constraints.
    activate({(bar->height() == 32).withPriority(UILayoutPriorityRequired - 1)});
    return bar;
}

// A tap on the first notice bar clears the hotelID filter, and one on the second searches again.
// Their titles are set in reloadData(), so they follow a change of language at the next reload.
RZSearchResultsListViewController::RZSearchResultsListViewController(Weak<HotelResultsTableDelegate> delegate)
    : lblPricesFor_(styledLabel(resvanaBody(), resvanaNavyBlueColor())),
      unhideView_(noticeBar(resvanaBrightBlueColor05(), resvanaBrightBlueColor(),
                            [] { HotelResults::instance().filters().hotelID.reset(); })),
      retryView_(noticeBar(resvanaRedColor05(), resvanaRedColor(), ResultsListUpdater::searchAgain)),
      tableView_(std::make_shared<UITableView>()),
      toolbarController_(std::make_shared<RZHotelResultsToolbarController>()),
      adjustments_(std::make_shared<SearchAdjustments>()),
      tableDataSource_(std::make_shared<HotelResultsTableDataSource>(tableView_, adjustments_)),
      updater_(std::make_shared<ResultsListUpdater>(tableView_, adjustments_,
                                                    [this](bool keepsPosition) { reloadData(keepsPosition); }))
{
    tableDataSource_->setDelegate(std::move(delegate));
    // The table lies in a column below other bars, so the platform should not add insets of its
    // own.
    setAutomaticallyAdjustsScrollViewInsets(false);
}

RZSearchResultsListViewController::~RZSearchResultsListViewController() = default;

void RZSearchResultsListViewController::viewDidLoad()
{
    recheckStableExperiments();
    // The order matters for a child controller: it is added first, arrange() then places its view,
    // and only after that is it told that the move is done.
    addChildViewController(toolbarController_);
    arrange();
    toolbarController_->didMoveToParentViewController(this);
    relevantChanges_ = NotificationCenter::observe(HotelResultsDidChangeRelevantNotification,
                                                   [](const Notification &) { indexCurrentHotelResults(); });
    // The notification covers only later changes, so the results that are already there are
    // indexed here.
    indexCurrentHotelResults();
}

void RZSearchResultsListViewController::arrange()
{
    constexpr double topBarHeight = 42;
    const auto topBar = std::make_shared<UIView>();
    topBar->setBackgroundColor(resvanaNavyBlueColor05());
    lblPricesFor_->setTextAlignment(TextAlignment::Center);
    lblPricesFor_->setMinimumScaleFactor(0.7);
    addFillingSubview(*topBar, lblPricesFor_, {0, 12, 0, 12});
    tableView_->setBackgroundColor(resvanaGrayColor05());

    const auto toolbar = toolbarController_->view();
    addFillingSubview(
        *view(), columnOf({topBar, std::make_shared<QuickFiltersBar>(), unhideView_, retryView_, tableView_, toolbar}));
    activate({topBar->height() == topBarHeight, toolbar->height() == RZToolbarController::barHeight});
}

void RZSearchResultsListViewController::viewDidLayoutSubviews()
{
    const double width = view()->bounds().width();
    // A layout can also come without a new width, for example when a notice bar appears. Without
    // this test, a reload could cause a layout that asks for the next reload.
    if (std::exchange(tableWidth_, width) != width)
        setNeedsReload();
}

void RZSearchResultsListViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    adjustments_->setOnScreen(true);
    // If a new search is due, it starts before the reload, so that the notices can already reflect
    // it.
    ResultsListUpdater::searchAgainIfOutdated();
    updater_->reloadNow();
}

void RZSearchResultsListViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    adjustments_->setOnScreen(false);
}

void RZSearchResultsListViewController::setNeedsReload()
{
    updater_->setNeedsReload();
}

void RZSearchResultsListViewController::reloadData(bool keepsPosition)
{
    HotelResults &results = HotelResults::instance();
    lblPricesFor_->setText(pricesForGuestsStr(*Resvana::currentResvana()));
    showTranslation(*unhideView_, "show_hidden_hotels");
    unhideView_->setHidden(!results.hasHiddenHotels());
    showTranslation(*retryView_, "results_incomplete_try_again");
    // Shows only when loading has ended with an error, so the bar goes away during a new attempt.
    retryView_->setHidden(results.isLoading() || !results.error());
    tableDataSource_->reloadData();
    // Runs after the table has its new data. Without results there is no position to keep, so the
    // table goes to the top even if asked to stay.
    if (!keepsPosition || !results.hasAnyResults())
        tableView_->setContentOffset({0, 0});
}

// Rows that have no hotel are left out, so the list can be shorter than the number of visible
// rows, or empty.
std::vector<std::shared_ptr<Hotel>> RZSearchResultsListViewController::visibleHotels() const
{
    std::vector<std::shared_ptr<Hotel>> hotels;
    for (const IndexPath &path : tableView_->indexPathsForVisibleRows()) {
        if (const auto hotel = tableDataSource_->hotelForIndexPath(path))
            hotels.push_back(hotel);
    }
    return hotels;
}
