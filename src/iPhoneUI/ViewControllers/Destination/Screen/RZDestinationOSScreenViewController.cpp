/*
 * Runs the destination screen of one stay, a table with photos as its header and footer and
 * widgets as its sections. viewDidLoad() builds the views and subscribes to store updates and day
 * changes, and each appearance then refreshes the texts, the bar and, if needed, the extras. When
 * the store holds a changed stay, resvana_ is replaced and the widgets, which were built with the
 * old object, are built again. Scrolling drives both the fading of the navigation bar and the
 * record of what the user has seen.
 */
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DestinationExtras/RZDestinationOSExtrasLoader.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Core/Rides/RZUberManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Photos/RZGURLImage.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationFooterView.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/DestinationHeaderView.h"

static constexpr std::string_view galleriesExperiment = "destos_ugc_destination_gallery_iphone";

// The parameter is moved into resvana_ first, so the later members read resvana_ instead. visit_
// keeps this first object even when resvana_ is replaced.
RZDestinationOSScreenViewController::RZDestinationOSScreenViewController(std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana)), galleriesVariant_(trackVariant(galleriesExperiment)),
      tableView_(std::make_shared<UITableView>()), visit_(resvana_), wasOpenedCancelled_(resvana_->cancelled)
{
    // Otherwise the table's content would be pushed below the bar, and the photo couldn't lie
    // behind it.
    setAutomaticallyAdjustsScrollViewInsets(false);
    // A screen pushed above this one then shows a back arrow without a title.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}

const std::shared_ptr<ShadedPhotoView> &RZDestinationOSScreenViewController::cityPhoto() const
{
    // The header exists only after viewDidLoad(), so the view must be loaded before anyone asks
    // for the photo.
    return tableHeaderView_->cityPhoto();
}

// View

void RZDestinationOSScreenViewController::viewDidLoad()
{
    RZDestinationOSAnalytics::resetSessionWithResvana(*resvana_);
    trackVisit();
    view()->setTintColor(resvanaBrightBlueColor());
    const auto tapped = [this](const QString &entryPoint) { viewTapped(entryPoint); };
    tableHeaderView_ = std::make_shared<DestinationHeaderView>(tapped);
    tableFooterView_ = std::make_shared<DestinationFooterView>(tapped);
    tableView_->setBackgroundColor(resvanaGrayColor05());
    tableView_->setSeparatorColor(resvanaGrayColor04());
    tableView_->setSeparatorInset({0, 20, 0, 20});
    tableView_->setRowHeight(UITableViewAutomaticDimension);
    tableView_->setEstimatedRowHeight(100);
    tableView_->setTableHeaderView(tableHeaderView_);
    tableView_->setTableFooterView(tableFooterView_);
    addWidgets();
    addFillingSubview(*view(), tableView_);
    // These handlers hold a plain pointer to this screen, so their subscriptions are kept as its
    // members.
    storeUpdates_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                [this](const Notification &) { resvanasUpdated(); });
    // The countdown in the header depends on today's date, so a screen left open overnight has to
    // be refreshed.
    dayChanges_ = Calendar::observeToday([this] {
        updateAppearance();
        addWidgets();
    });
}

void RZDestinationOSScreenViewController::addWidgets()
{
    // Empty on the first call. Later it keeps the old data source and its widgets alive until the
    // table has received the new one.
    const auto earlier = std::exchange(destinationOSScreenDataSource_,
                                       std::make_shared<RZDestinationOSScreenDataSource>(resvana_, this));
    if (earlier) {
        for (const auto &widget : earlier->widgetControllers())
            widget->removeFromParentViewController();
    }
    for (const auto &widget : destinationOSScreenDataSource_->widgetControllers()) {
        addChildViewController(widget);
        // The whole table is reloaded, since the widget doesn't say which of its rows changed.
        widget->setRowsChangedHandler([this] { tableView_->reloadData(); });
    }
    tableView_->setDataSource(destinationOSScreenDataSource_);
    tableView_->setDelegate(this);
}

// The user may have changed or cancelled the stay from here. A refresh without changes replaces its object, too.
void RZDestinationOSScreenViewController::resvanasUpdated()
{
    // If the stay is no longer in the store, the screen keeps showing the object it has.
    const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id);
    if (!stored || stored->savedDictionary() == resvana_->savedDictionary())
        return;
    // After a cancellation of their own, the user knows. viewDidAppear() closes the screen then.
    const bool isCancellationKnown = resvana_->cancelled;
    // The new object takes over the extras before the widgets are rebuilt from it, so they needn't
    // be loaded again.
    stored->destinationOSExtras = resvana_->destinationOSExtras;
    resvana_ = stored;
    updateAppearance();
    addWidgets();
    // The message appears only if the stay turns cancelled while this screen is on top, and
    // answering it closes the screen. If something lies above, viewDidAppear() closes the screen
    // later without a message.
    if (!isCancellationKnown && shouldCloseCancelledStay()) {
        showMessage(translatedStringForTag("resvana_cancellation_notification", resvana_->hotelCity),
                    translatedStringForTag("ios_new_mn_cancelled_header"), translatedStringForTag("OK"), {},
                    guarded(this, [this](int) { popOrDismiss(*this); }));
    }
}

// A screen above this one, such as that which cancelled the stay, closes first.
bool RZDestinationOSScreenViewController::shouldCloseCancelledStay() const
{
    const auto *navigation = navigationController(*this);
    // A stay that was already cancelled when the screen opened can still be looked at, so it
    // doesn't close the screen.
    return resvana_->cancelled && !wasOpenedCancelled_ && navigation && navigation->topViewController().get() == this
        && !navigation->presentedViewController();
}

void RZDestinationOSScreenViewController::updateAppearance()
{
    setTitle(translatedStringForTag("ios_pb_myres_postcard_header", resvana_->hotelCity));
    tableHeaderView_->showResvana(*resvana_);
    tableFooterView_->showResvana(*resvana_);
    // Sent on each appearance, change of the stay and new day. The value is 1 if the city has an
    // image address and 0 if not.
    RZDestinationOSAnalytics::trackEvent("city_image_displayed", *resvana_,
                                         {{"hotel_id", resvana_->hotelIdentifier.value_or(0)}},
                                         resvana_->hotelCityImageURL.isEmpty() ? 0 : 1);
}

void RZDestinationOSScreenViewController::loadExtras()
{
    // Extras are loaded only for users who have a variant that needs them. The checks stop at the
    // first that holds, so trackVariant() isn't called for the ones after it.
    const bool areShown = trackVariant("destos_nearest_landmark_iphone") >= 2 || galleriesVariant_ >= 2
        || trackVariant("pb_destination_os_nearest_station_iphone") != 0;
    // This runs at each appearance, so extras that are present or a request that is held prevent
    // another one.
    if (!areShown || resvana_->destinationOSExtras || extrasRequest_)
        return;
    extrasRequest_ = RZDestinationOSExtrasLoader::loadDestinationOSExtrasForResvana(
        *resvana_, [this](const auto &extras, const Error &) {
            // resvana_ may have been replaced since the request began, so the extras go to the
            // current object and the current widgets are told.
            resvana_->destinationOSExtras = extras;
            for (const auto &widget : destinationOSScreenDataSource_->widgetControllers())
                widget->extrasDidLoad();
        });
}

// Appearance

void RZDestinationOSScreenViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // A screen that is merely pushed in a stack nobody presented has nothing to dismiss.
    if (presentingViewController())
        addDismissButton(*this);
    updateAppearance();
    updateNavigationBar();
    loadExtras();
    GoogleAnalyticsHelper::trackScreen("Destination OS");
}

void RZDestinationOSScreenViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    visit_.begin();
    // Waits for a later turn of the main queue, so that this callback returns before the screen is
    // removed.
    if (shouldCloseCancelledStay())
        closing_ = DispatchQueue::main().after(0, [this] { popOrDismiss(*this); });
    locationOffer_.scheduleIfNeeded(*resvana_);
    trackPredefinedGoal("opened_destination_os");
    trackExposure(uberRideExperiment);
}

void RZDestinationOSScreenViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    const auto *navigation = navigationController(*this);
    // The bar is shared with the other screens of the stack, so it gets its usual style back when
    // one of them takes over. Under a presented screen this one is still on top, and the bar keeps
    // its look.
    if (navigation && navigation->topViewController().get() != this)
        setResvanaStyle(*navigation->navigationBar());
}

void RZDestinationOSScreenViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    visit_.end();
}

// The bar fades in while it covers the header's texts. Its title appears after they have gone, as both say the same.
void RZDestinationOSScreenViewController::updateNavigationBar()
{
    const auto *navigation = navigationController(*this);
    // The table can still scroll while another screen is on top, and must not restyle the shared
    // bar then.
    if (!navigation || navigation->topViewController().get() != this)
        return;
    UINavigationBar &bar = *navigation->navigationBar();
    // The header moves with the table, so the bar's bottom edge lies further down in the header's
    // coordinates as the list scrolls up.
    const double barBottom = tableHeaderView_->convertPointFrom({0, bar.bounds().height()}, &bar).y();
    const double alpha = tableHeaderView_->coveredBy(barBottom);
    // At an alpha of 0.25 the texts are at 0.5 and the title is hidden; at 0.5 both are invisible;
    // at 0.75 the title is at 0.5.
    tableHeaderView_->setTextsAlpha(std::max(0.0, 1 - 2 * alpha));
    setShadowEnabled(bar, false);
    bar.setTranslucent(true);
    setBackgroundColor(bar, resvanaNavyBlueColor(), alpha);
    bar.setTitleTextAttributes({.color = QColor::fromRgbF(1, 1, 1, float(std::max(0.0, 2 * alpha - 1)))});
}

// Scrolling

void RZDestinationOSScreenViewController::scrollViewDidScroll(UIScrollView &table)
{
    tableHeaderView_->scrollTo(table.contentOffset().y());
    updateNavigationBar();
    // With content of 2000 and a table of 800, the end is reached at an offset of 1200. This is
    // checked at each scroll step, and visit_ drops the repeats.
    if (table.contentOffset().y() >= table.contentSize().height() - table.bounds().height())
        visit_.didScrollTo("footer_image_fully");
}

// Called when a drag ends and when the list comes to rest, so widgets that only fly past in
// between aren't recorded.
void RZDestinationOSScreenViewController::trackViewVisibility()
{
    // With content of 2000 and a footer of 300, the footer starts at 1700. A table of 800 shows
    // some of it once the offset exceeds 900.
    const double footerTop = tableView_->contentSize().height() - tableFooterView_->bounds().height();
    if (tableView_->contentOffset().y() > footerTop - tableView_->bounds().height())
        visit_.didScrollTo("footer_image_partially");
    for (const IndexPath &path : tableView_->indexPathsForVisibleRows()) {
        const QString widget = destinationOSScreenDataSource_->widgetControllers()[size_t(path.section)]->entryPoint();
        const bool isFullyShown = tableView_->bounds().contains(tableView_->rectForRowAtIndexPath(path));
        // A widget without an entry point stays out of the record. The two suffixes make separate
        // names, so a widget can be recorded once as partial and once as full, and one row in full
        // view is enough for the latter.
        if (!widget.isEmpty())
            visit_.didScrollTo(widget + (isFullyShown ? " fully" : " partially"));
    }
}

// Taps

void RZDestinationOSScreenViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // A widget knows its rows as section 0, so a tap on row 1 of section 3 reaches the fourth
    // widget as {0, 1}.
    destinationOSScreenDataSource_->widgetControllers()[size_t(path.section)]->didSelectActionAtIndexPath(
        {0, path.row});
}

void RZDestinationOSScreenViewController::viewTapped(const QString &entryPoint)
{
    // The frame around the hotel's photo only reports the tap. Every other entry point belongs to
    // a gallery: the hotel image to the footer's, and the rest to the header's.
    if (entryPoint != "footer_view") {
        const bool isHotelImage = entryPoint == "hotel_image";
        // Tracked before the variant is checked, so taps also count for users who get no gallery.
        trackStage(1, galleriesExperiment);
        trackCustomGoal(isHotelImage ? 2 : 1, galleriesExperiment);
        if (const auto &extras = resvana_->destinationOSExtras; extras && galleriesVariant_ >= 2)
            openGallery(isHotelImage ? extras->footerGallery : extras->headerGallery);
    }
    RZDestinationOSAnalytics::trackEvent("destination_os_view_tapped", *resvana_, entryPoint);
}

void RZDestinationOSScreenViewController::openGallery(const QStringList &addresses)
{
    GalleryRoute gallery;
    for (const QString &address : addresses)
        gallery.images.push_back(std::make_shared<RZGURLImage>(webURL(QUrl(address))));
    // Without any addresses the tap opens nothing, rather than a gallery without images.
    if (!gallery.images.empty())
        open(*this, gallery);
}

void RZDestinationOSScreenViewController::trackVisit()
{
    const QString visitedKey = "kVisitedDestOS";
    const auto defaults = UserDefaults::standard();
    // The first visit only leaves a mark. The goals below count from the second one on, as they
    // are about returning.
    if (!defaults->contains(visitedKey))
        return defaults->set(visitedKey, 1);
    trackCustomGoal(3, galleriesExperiment);
    trackCustomGoal(1, "destos_in_app_map_iphone");
}
