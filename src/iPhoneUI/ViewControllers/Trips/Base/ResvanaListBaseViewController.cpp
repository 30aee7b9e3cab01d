/*
 * Runs the frame that reservation lists share: it embeds a table controller, lays an empty state
 * over it and keeps both in step with AggregateResvanaCloud and the user's profile. Notifications
 * are followed from viewWillAppear to viewDidDisappear, and each appearance begins with a reload
 * that makes up for those missed in between. A reload lets the subclass fill its rows first and
 * then settles the empty state. Two timers measure how long opening the list and pulling to
 * refresh take.
 */
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanaListBaseViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/Strings/CommonStrings.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Core/Trips/Trips.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanasListNoDataButtonsView.h"
#include "iPhoneUI/ViewControllers/Trips/Base/ResvanasListNoDataTextView.h"

// A timer is started and stopped in different methods, linked only by these names. Opening starts
// in viewWillAppear, pulling in the refresh control's handler, and the store's update notification
// stops both.
static const QString openingTimer = QStringLiteral("timer_resvanas_list_side_menu_to_resvanas_visible");
static const QString pullingTimer = QStringLiteral("timer_resvanas_list_pull_to_refresh_to_updated_resvanas");

static bool isUserSignedIn()
{
    return RZUserProfileService::instance().isAuthenticated();
}

static QString cloudLastUpdated()
{
    const QDateTime &date = AggregateResvanaCloud::instance()->lastRefreshDate();
    // Without a valid refresh date the control gets an empty title instead of a malformed date.
    if (!date.isValid())
        return {};
    return localizedLastUpdate(inDisplayFormat(date, DisplayFormat::dMMMjmm, DateStyle{"yyyy-MM-dd HH:mm:ss"}));
}

static std::shared_ptr<UIRefreshControl> makeRefreshControl()
{
    const auto control = std::make_shared<UIRefreshControl>();
    // The handler captures nothing from the screen, so it holds no pointer that could dangle. The
    // timer starts first so that it covers the whole refresh.
    control->on(ValueChanged, [] {
        RKKPITimer::sharedKPITimer().startTimingKPI(pullingTimer);
        AggregateResvanaCloud::instance()->refreshResvanas();
    });
    return control;
}

// Returns a tag and not a text, so the caller translates it at display time and a language change
// needs only a new call.
TranslationTag ResvanaListBaseViewController::menuTitle()
{
    return ResvanaI18N::currentLanguageCode().isSimplifiedChinese() ? "menu_loc_myresvanas_zhcn"_tag
                                                                    : "ios_sidebar_menu_resvanas"_tag;
}

ResvanaListBaseViewController::ResvanaListBaseViewController()
{
    const UIImage icon = iconImage("ricon-import", 30, Qt::white);
    const auto import = guarded(this, [this] { importResvanaAction(); });
    UINavigationItem &bar = navigationItem(*this);
    bar.setRightBarButtonItem(std::make_shared<UIBarButtonItem>(icon, UIBarButtonItemStyle::Plain, import));
    // A back item belongs to the screen that is left, so screens pushed from this one show a back
    // button without text.
    bar.setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}

void ResvanaListBaseViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    // Containment has a fixed order: add the child, add its view, then tell the child that the
    // move is done.
    addChildViewController(tableViewController_);
    addConstrainedSubviews(*view(), {tableViewController_->view()});
    tableViewController_->didMoveToParentViewController(this);
    activate({
        table().leading() == view()->leading(),
        table().trailing() == view()->trailing(),
        table().top() == topLayoutGuide()->bottom(),
        table().bottom() == bottomLayoutGuide()->top(),
    });
    table().setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    createAndAddNoDataViews();
    // Kept apart from observers_, which viewDidDisappear clears, so a change of user scrolls the
    // list to the top even while another screen covers it.
    userChange_ = AccountSession::onUserChange([this] { scrollToTop(table(), false); });
}

// Must run after the table has joined the view, because the constraints below refer to the table's
// edges and need a common ancestor.
void ResvanaListBaseViewController::createAndAddNoDataViews()
{
    noDataTextView_ = std::make_shared<ResvanasListNoDataTextView>();
    noDataButtonsView_ = std::make_shared<ResvanasListNoDataButtonsView>(ResvanasListNoDataButtonsView::Handlers{
        .signIn = guarded(this, [this] { signInAction(); }),
        .importResvana = guarded(this, [this] { importResvanaAction(); }),
        .viewPreviousTrip = guarded(this, [this] { showPreviousTrip(); }),
    });
    // An invisible guide spans the space from the table's top to the buttons, and the text is
    // centred in it. With the top at 64 and the buttons at 500, the text is centred at 282.
    const auto aboveButtons = std::make_shared<UILayoutGuide>();
    view()->addLayoutGuide(aboveButtons);
    addConstrainedSubviews(*view(), {noDataTextView_, noDataButtonsView_});
    activate({
        aboveButtons->top() == table().top(),
        aboveButtons->bottom() == noDataButtonsView_->top(),
        noDataTextView_->centerY() == aboveButtons->centerY(),
        noDataTextView_->leading() == view()->leading() + 35,
        noDataTextView_->trailing() == view()->trailing() - 35,
        noDataButtonsView_->leading() == noDataTextView_->leading(),
        noDataButtonsView_->trailing() == noDataTextView_->trailing(),
        noDataButtonsView_->bottom() == table().bottom() - 10,
    });
}

void ResvanaListBaseViewController::viewWillAppear(bool)
{
    // Everyone who sees the list takes part in the experiment, not only those who import.
    RZOndrevoTracking::improvedResvanaImportScreenExperimentEnabled();
    // Starts before the reload so that filling the table counts towards the opening time.
    RKKPITimer::sharedKPITimer().startTimingKPI(openingTimer);
    subscribeToNotifications();
    reload();
    updateNavigationItem();
    updateRefreshControl();
    updateDownloadingMoreResvanasView();
    GoogleAnalyticsHelper::trackScreen("Resvanas List");
}

void ResvanaListBaseViewController::viewDidAppear(bool)
{
    // During a refresh the timer keeps running until the update notification stops it, so the
    // measured time includes the arrival of new reservations.
    if (!AggregateResvanaCloud::instance()->isRefreshingResvanas())
        RKKPITimer::sharedKPITimer().stopTimingKPI(openingTimer);
    trackPredefinedGoal("viewed_resvanas_list");
}

void ResvanaListBaseViewController::viewDidDisappear(bool)
{
    observers_.clear();
}

void ResvanaListBaseViewController::languageDidChange()
{
    // The title and the refresh control's last-update text are localized too, and reload covers
    // neither of them.
    updateNavigationItem();
    reload();
    updateRefreshControl();
}

void ResvanaListBaseViewController::subscribeToNotifications()
{
    // A swipe away from the screen that is cancelled brings viewWillAppear again without
    // viewDidDisappear. Without this line each handler would then be registered twice.
    observers_.clear();
    observers_.on(ResvanaCloudResvanasUpdatedNotification, [this] {
        reload();
        RKKPITimer::sharedKPITimer().stopTimingKPI(openingTimer);
        RKKPITimer::sharedKPITimer().stopTimingKPI(pullingTimer);
    });
    // A new profile affects the greeting, pull to refresh and the sign-in button. The rows are
    // left alone until the store reports its own update.
    observers_.on(UserProfileChangedNotification, [this] {
        updateNavigationItem();
        updateRefreshControl();
        updateNoDataViews();
    });
    observers_.on(ResvanaCloudRefreshingResvanasChangedNotification, [this] { updateRefreshControl(); });
    observers_.on(ResvanaCloudDownloadingMoreResvanasChangedNotification,
                  [this] { updateDownloadingMoreResvanasView(); });
}

void ResvanaListBaseViewController::reload()
{
    // The rows come first, because an override of showsEmptyState may depend on what the subclass
    // has just loaded.
    updateResvanas();
    updateNoDataViews();
}

// The default looks at the whole store and not at the rows shown. A subclass that lists only part
// of the store has to override this if its own empty table should bring up the empty state.
bool ResvanaListBaseViewController::showsEmptyState() const
{
    return AggregateResvanaCloud::instance()->resvanas().empty();
}

void ResvanaListBaseViewController::updateNavigationItem()
{
    const QString name = signedInProfile().firstName;
    // A user without a first name sees the menu title, as does a screen that turns the greeting
    // off.
    const bool greets = greetsUser() && !name.isEmpty();
    UINavigationItem &bar = navigationItem(*this);
    bar.setTitle(greets ? localizedIosResvanasHelloName(name) : translatedStringForTag(menuTitle()));
    setAccessibilityText(*bar.rightBarButtonItem()->view(), "import_resvana_header");
}

void ResvanaListBaseViewController::updateNoDataViews()
{
    const bool isEmpty = showsEmptyState();
    noDataTextView_->setHidden(!isEmpty);
    noDataButtonsView_->setHidden(!isEmpty);
    noDataTextView_->update(isUserSignedIn());
    noDataButtonsView_->update(isUserSignedIn(), !previousTrips().empty());
}

void ResvanaListBaseViewController::updateRefreshControl()
{
    // Signed-out users cannot pull to refresh. The method has to end here, since the code below
    // dereferences the control.
    if (!isUserSignedIn())
        return tableViewController_->setRefreshControl(nullptr);
    // An existing control is kept, so an update in the middle of a refresh does not replace the
    // spinner.
    if (!tableViewController_->refreshControl())
        tableViewController_->setRefreshControl(makeRefreshControl());

    UIRefreshControl &control = *tableViewController_->refreshControl();
    const bool isRefreshing = AggregateResvanaCloud::instance()->isRefreshingResvanas();
    // Only a difference is passed on. After a pull the control is already spinning, so the store's
    // start of refreshing changes nothing, and its end stops the spinner.
    if (isRefreshing != control.isRefreshing())
        isRefreshing ? control.beginRefreshing() : control.endRefreshing();
    control.setAttributedTitle(cloudLastUpdated());
}

void ResvanaListBaseViewController::importResvanaAction()
{
    trackEventWithName("Import resvana");
    trackCustomGoal(1, "ios_improved_resvana_import_screen");
    open(*this, ImportResvanaRoute{});
}

void ResvanaListBaseViewController::signInAction()
{
    trackEventWithName("Sign in attempt");
    // The result is only true or false, so a cancelled sign-in is recorded as a failed one.
    const auto finished = [this](bool isSignedIn) {
        dismissViewController(true);
        trackEventWithName(isSignedIn ? "Sign in successful" : "Sign in failed");
        if (!isSignedIn) {
            GoogleAnalyticsHelper::trackEvent("PB - Sign in from empty resvanas list failed or canceled",
                                              "Post Resvana Error");
        }
    };
    open(*this, SignInRoute{guarded(this, finished)});
}

void ResvanaListBaseViewController::trackEventWithName(const QString &name)
{
    const QString category = "Resvanas List View Controller";
    GoogleAnalyticsHelper::trackEvent(name, category);
    // The event log takes one string, such as "Resvanas List View Controller Import resvana",
    // where analytics gets the name and category apart.
    EventLog::skrell(category + ' ' + name);
}
