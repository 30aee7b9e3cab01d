/*
 * Shows the city guides and keeps the list up to date. Appearing, a change of connection and a
 * pull on the table go through updateCityGuidesList(), which starts loading the catalogue if it is
 * empty and then shows what there is. The end of a load and the notification of reloaded guides
 * call loadDataSource() directly, which takes a new snapshot before the table reads it. Taps on
 * guides are passed to GuidesListActions. The data source is made in viewDidLoad(), so nothing may
 * use it earlier.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesListViewController.h"

#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuidesMenuTitle.h"
#include "UI/Guides/Opening/RZGuideLanguageSelectionViewController.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesMenuItem.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/GuidesListTracking.h"

static constexpr QSizeF guidesPopoverSize(415, 600);

static RZTravelGuidesCityService &catalogue()
{
    return RZTravelGuidesCityService::sharedInstance();
}

// Closing the language question isn't a new visit to the list.
static bool isClosingLanguageQuestion(const UIViewController &list)
{
    // The presented screen is still set while it is being closed, which is how viewWillAppear()
    // can recognise this case. Both casts give null for another kind of screen, and the answer is
    // then false.
    const auto presented = std::dynamic_pointer_cast<UINavigationController>(list.presentedViewController());
    return presented
        && dynamic_cast<RZGuideLanguageSelectionViewController *>(presented->viewControllers().front().get());
}

// The refresh header starts at a y of minus its own height, 600, so it lies above the first row
// until the table is pulled down. A scrollToUfi of 0 stands for no city.
CityGuidesListViewController::CityGuidesListViewController(qint64 scrollToUfi)
    : actions_(std::make_shared<GuidesListActions>(*this)), tableView_(std::make_shared<UITableView>()),
      refreshHeaderView_(
          std::make_shared<ORBRefreshTableHeaderView>(QRectF({0, -guidesPopoverSize.height()}, guidesPopoverSize))),
      noGuidesLabel_(styledLabel(resvanaSansBold(), resvanaGrayColor01(), 0)),
      menuItem_(std::make_shared<CityGuidesMenuItem>()), scrollToUfi_(scrollToUfi)
{
    setPreferredContentSize(guidesPopoverSize);
    setSideMenuItem(*this, menuItem_);
}

void CityGuidesListViewController::viewDidLoad()
{
    // Not earlier: the menu makes this screen at the start, before the experiments arrive.
    showTranslation(*this, guidesMenuTitle());
    // Its constructor asks for the variant of an experiment, so it has to wait for the experiments
    // as well.
    dataSource_ = std::make_shared<CityGuidesListDataSource>(CityGuidesListDataSource::Actions{
        .closeInspiration = [this] { closeInspiration(); },
        .downloadGuide = [this](const ListedGuide &guide) { actions_->downloadGuide(guide); },
        .deleteGuide = [this](const ListedGuide &guide) { actions_->deleteGuide(guide); }});

    view()->setBackgroundColor(Qt::white);
    tableView_->setBackgroundColor(Qt::transparent);
    tableView_->setSectionIndexColor(resvanaBrightBlueColor());
    tableView_->setTableFooterView(std::make_shared<UIView>()); // no lines below the last city
    tableView_->setDataSource(dataSource_);
    tableView_->setDelegate(this);
    refreshHeaderView_->setDelegate(this);
    tableView_->addSubview(refreshHeaderView_);
    showTranslation(*noGuidesLabel_, "ios_explorer_guides_unavailable");
    noGuidesLabel_->setTextAlignment(TextAlignment::Center);

    constexpr double margin = 24;
    addFillingSubview(*view(), tableView_);
    // Added after the table, so the label lies on top of it.
    addConstrainedSubviews(*view(), {noGuidesLabel_});
    activate({noGuidesLabel_->leading() == view()->leading() + margin,
              noGuidesLabel_->trailing() == view()->trailing() - margin,
              noGuidesLabel_->centerY() == view()->centerY()});
    // Comes last, because the handlers use the data source and the views set up above.
    observeApplication();
}

void CityGuidesListViewController::viewDidLayoutSubviews()
{
    // The width follows the view, while the height stays as it was made. The negative y keeps the
    // lower edge of the header at the top of the content.
    const QSizeF header(view()->bounds().width(), refreshHeaderView_->bounds().height());
    refreshHeaderView_->setFrame({{0, -header.height()}, header});
}

void CityGuidesListViewController::observeApplication()
{
    notifications_.on(kNFCityGuidesReloaded, [this] { loadDataSource(); });
    // A connection may be the first chance to load a catalogue that is still empty, so this does
    // more than refill the rows.
    notifications_.on(kConnectionStatusNotification, [this] { updateCityGuidesList(); });
    notifications_.on(UIApplicationDidEnterBackgroundNotification, [this] { lastViewed_ = Calendar::now(); });
    notifications_.on(UIApplicationWillEnterForegroundNotification, [this] {
        constexpr qint64 secondsPerDay = 24 * 60 * 60;
        UINavigationController *navigation = navigationController(*this);
        // Returns to the first screen after more than 86,400 seconds in the background: 25 hours
        // are 90,000 and do so, exactly one day doesn't. The list may also be outside a navigation
        // controller, hence the test for null.
        if (navigation && lastViewed_.secsTo(Calendar::now()) > secondsPerDay)
            navigation->popToRootViewController(true);
    });
}

void CityGuidesListViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Leaves before the update, so that the rows stay as they are and no visit is tracked.
    if (isClosingLanguageQuestion(*this))
        return;
    updateCityGuidesList();
    // The rows must have been loaded just before, or the city wouldn't be found. The exchange
    // resets the city to 0, so the list scrolls to it once and not on each later visit.
    if (const IndexPath city = dataSource_->pathOfCity(std::exchange(scrollToUfi_, 0)))
        tableView_->scrollToRowAtIndexPath(city, UITableViewScrollPosition::Top, true);
    trackGuidesList();
}

void CityGuidesListViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    menuItem_->markAsSeen();
}

void CityGuidesListViewController::updateCityGuidesList()
{
    // A load starts only when there are no guides, none is running and there is a connection. A
    // catalogue that has guides isn't loaded again from here.
    if (catalogue().availableGuides().empty() && !isLoadingCatalogue_ && ApplicationServices::shared().online())
        loadCatalogue();
    // Runs at once, also when a load has just begun. By then isLoadingCatalogue_ has been set,
    // which keeps the text about missing guides hidden in the meantime.
    loadDataSource();
}

void CityGuidesListViewController::loadDataSource()
{
    const bool isEmpty = catalogue().availableGuides().empty();
    // The text appears only if there are no guides, nothing is loading and there is a connection.
    // Offline it stays hidden even when the list is empty.
    noGuidesLabel_->setHidden(!isEmpty || isLoadingCatalogue_ || !ApplicationServices::shared().online());
    refreshHeaderView_->refreshLastUpdatedDate();
    // Must precede reloadData(), which makes the table ask the data source for its rows.
    dataSource_->reload();
    tableView_->reloadData();
    tableView_->reloadSectionIndexTitles();
}

void CityGuidesListViewController::loadCatalogue()
{
    // Set before the request, so that a change of connection or a pull in the meantime doesn't
    // start a second load.
    isLoadingCatalogue_ = true;
    refreshHeaderView_->showLoading(*tableView_, true);
    catalogue().loadAvailableGuides(guarded(this, [this](const Error &) {
        // Cleared before loadDataSource(), which would otherwise keep the text hidden. The error
        // isn't looked at: a failed load ends the same way, and an empty catalogue then brings up
        // the text.
        isLoadingCatalogue_ = false;
        finishRefreshing();
        loadDataSource();
    }));
}

void CityGuidesListViewController::finishRefreshing()
{
    refreshHeaderView_->orbRefreshScrollViewDataSourceDidFinishedLoading(*tableView_);
}

void CityGuidesListViewController::closeInspiration()
{
    // The flag has to change first, because the reload asks for the number of rows in section 0
    // again and must now get 0.
    CityGuidesListDataSource::hideInspiration();
    tableView_->reloadSections({0}, UITableViewRowAnimation::Automatic);
    trackGuidesListEvent("Inspiration cell closed");
}

// Table

double CityGuidesListViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return dataSource_->heightForRow(path, table.bounds().width());
}

double CityGuidesListViewController::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    constexpr double headerHeight = 45;
    // Uses the same test as headerForSection(), so a section without a header view gets no empty
    // space either.
    return dataSource_->hasHeader(section) ? headerHeight : 0;
}

std::shared_ptr<UIView> CityGuidesListViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return dataSource_->headerForSection(section);
}

void CityGuidesListViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    const ListedGuide *guide = dataSource_->guideAt(path);
    // A row without a guide is the inspiration row, and a tap on it does nothing. A guide that
    // can't be opened gets an explanation instead.
    if (guide && dataSource_->isAccessible(*guide))
        actions_->openGuide(*guide);
    else if (guide)
        actions_->explainLockedGuide(*guide);
}

void CityGuidesListViewController::scrollViewDidScroll(UIScrollView &table)
{
    // This screen is the delegate of the table, so it passes on the scrolling that the header
    // needs to notice a pull. The end of a drag is passed on in the same way below.
    refreshHeaderView_->orbRefreshScrollViewDidScroll(table);
}

void CityGuidesListViewController::scrollViewDidEndDragging(UIScrollView &table, bool)
{
    refreshHeaderView_->orbRefreshScrollViewDidEndDragging(table);
}

bool CityGuidesListViewController::orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &)
{
    constexpr double shortWhile = 0.4;
    if (ApplicationServices::shared().online())
        updateCityGuidesList();
    else
        showMessage(translatedStringForTag("ios_explorer_warning_reload_body"),
                    translatedStringForTag("ios_explorer_warning_reload_header"));
    // Closes the header after 0.4 seconds in each case. Offline, or with guides already in the
    // catalogue, no load runs whose end would close it.
    refreshEnd_ = Clock::after(shortWhile, [this] { finishRefreshing(); });
    trackGuidesListEvent("Pulled To Refresh");
    return true;
}

std::optional<QDateTime>
CityGuidesListViewController::orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &)
{
    // The time belongs to the catalogue, so merely opening or refilling this list doesn't count as
    // an update.
    return catalogue().lastUpdated();
}
