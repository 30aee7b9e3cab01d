/*
 * Runs the screen of one message thread: it connects the thread's view model with the table, the
 * title, the call button and the notices. Changes arrive as notifications, registered in
 * observeThread(), and each handler redraws its part from the current state of the model.
 * Appearing marks messages as read and fetches new ones, and the end of a fetch starts the
 * polling, which disappearing stops. The reservation is looked up separately and reports back
 * through reservationChanged(). Scrolling to either end of the table loads further messages.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Texts/MessageThreadTexts.h"
#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Messaging/P2GMessageThreadResponseHeader.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Headers/P2GMessageThreadHeaderView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/MessageThreadActions.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GMessageToastView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/PushDisabledAlert.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"

static constexpr char swipeTranslationExperiment[] = "p2g_add_google_translate_button";

// The button starts disabled; updateCallButton() enables it once a phone number is known. Its
// action is set in viewDidLoad().
static std::shared_ptr<UIBarButtonItem> makeCallButton()
{
    auto button = std::make_shared<UIBarButtonItem>(IconGlyph::phone);
    button->setTitleTextAttributes({.font = resvanaFontWithSize(18), .color = Qt::white});
    button->setTitleTextAttributes({.font = resvanaFontWithSize(18), .color = resvanaGrayColor03()}, StateDisabled);
    // Screen reader users need the label in every variant.
    trackExposure("ios_accessibility_updates");
    setAccessibilityText(*button->view(), "ios_pb_myres_call_property");
    button->setEnabled(false);
    return button;
}

// For senders without a picture.
static UIImage makeDefaultAvatar()
{
    return imageFromAttributedText(
        AttributedString(IconGlyph::person, {.font = resvanaFontWithSize(35), .color = resvanaGrayColor05()}));
}

// The identifiers of the threads on the screen.
static QStringList &visibleThreads()
{
    // Holds a thread from viewDidAppear() to viewWillDisappear() of its screen.
    return singleton([] { return QStringList(); });
}

bool P2GMessageThreadViewController::isThreadVisible(const QString &threadIdentifier)
{
    return visibleThreads().contains(threadIdentifier);
}

// Members are initialised in the order of their declaration, not of this list. That order must
// keep viewModel_ before all that take it, reservation_, tableView_ and toastView_ before
// actions_, and actions_ before inputBar_ and dataSource_.
P2GMessageThreadViewController::P2GMessageThreadViewController(std::shared_ptr<P2GMessageThreadViewModel> viewModel,
                                                               KeyboardModes keyboardModes)
    : viewModel_(std::move(viewModel)), requestsViewModel_(viewModel_->requestsViewModel()),
      reservation_(std::make_shared<ThreadReservation>(viewModel_, [this] { reservationChanged(); })),
      tableView_(std::make_shared<P2GMessageTableView>()), toastView_(std::make_shared<P2GMessageToastView>()),
      actions_(std::make_shared<MessageThreadActions>(*this, viewModel_, reservation_, tableView_, toastView_,
                                                      std::move(keyboardModes))),
      inputBar_(actions_->inputBar()), dataSource_(std::make_shared<P2GMessageThreadDataSource>(viewModel_, actions_)),
      headerView_(std::make_shared<P2GMessageThreadHeaderView>([this] { openProperty(); })),
      propertyContactView_(std::make_shared<P2GMessageThreadResponseHeader>()),
      emptyThreadBubbleView_(std::make_shared<P2GEmptyThreadMessageBubbleView>()), callButton_(makeCallButton())
{
    trackCustomGoal(1, "p2g_show_local_pushes");
    // The view then begins below the navigation bar, which lets layOutViews() pin the contact bar
    // to the view's top.
    setEdgesForExtendedLayout({});
    setAutomaticallyAdjustsScrollViewInsets(false);
    // The observers are added only in viewDidLoad(), so a notification posted during this call
    // doesn't reach this controller.
    viewModel_->loadPersistedMessagesIfNeeded();
}

P2GMessageThreadViewController::~P2GMessageThreadViewController() = default;

// View

static void trackLargeText()
{
    // Must follow the order of UIContentSizeCategory from ExtraExtraLarge on, without gaps,
    // because the distance from that category is the index.
    static constexpr const char *names[] = {"ExtraExtraLarge",
                                            "ExtraExtraExtraLarge",
                                            "AccessibilityMedium",
                                            "AccessibilityLarge",
                                            "AccessibilityExtraLarge",
                                            "AccessibilityExtraExtraLarge",
                                            "AccessibilityExtraExtraExtraLarge"};
    // ExtraExtraLarge gives 0 and the first name, ExtraExtraExtraLarge gives 1 and the second.
    // Smaller categories give a negative number and aren't logged.
    const int size = int(preferredContentSizeCategory()) - int(UIContentSizeCategory::ExtraExtraLarge);
    if (size >= 0)
        EventLog::skrell("messaging_larger_font", {{"content_size", QString("UIContentSizeCategory") + names[size]}});
}

void P2GMessageThreadViewController::viewDidLoad()
{
    trackLargeText();
    view()->setBackgroundColor(Qt::white);
    // An empty difference has no inserted rows, so nothing is read aloud; the same holds for the
    // other calls with {}.
    actions_->rowsChanged = [this] { messagesChanged({}); };
    callButton_->setAction([this] { actions_->callPropertyAction(); });
    navigationItem(*this).setRightBarButtonItem(callButton_);
    dataSource_->setDefaultAvatarImage(makeDefaultAvatar());
    // The table can ask for cells as soon as it has its data source, so their classes are
    // registered before that.
    dataSource_->registerReusableViewsWithTableView(*tableView_);
    tableView_->setDelegate(this);
    tableView_->setDataSource(dataSource_);
    layOutViews();

    const auto tap = std::make_shared<UITapGestureRecognizer>([this] { tapToDismissAction(); });
    // Rows and buttons under the finger still receive their touches.
    tap->setCancelsTouchesInView(false);
    tap->setDelegate(this);
    view()->addGestureRecognizer(tap);

    inputBar_->load();
    observeThread();
    // The thread may have been loaded before the observers existed, so the first display can't
    // wait for a notification.
    threadChanged();
}

void P2GMessageThreadViewController::layOutViews()
{
    propertyContactView_->callButton()->setHidden(true); // it is in the navigation bar
    addConstrainedSubviews(*view(), {propertyContactView_, tableView_, emptyThreadBubbleView_});
    // Added last, to lie above the other views. It isn't in the list below because it makes its
    // own constraints when it gets a superview.
    view()->addSubview(toastView_);
    noMessagesViewVerticalCenterConstraint_ = emptyThreadBubbleView_->centerY() == tableView_->centerY();
    noMessagesViewVerticalCenterConstraint_->setActive(true);
    // The bubble is centred and as wide as its text needs, with at least 8 points free on either
    // side: at most 304 in a view 320 wide.
    activate({
        propertyContactView_->top() == view()->top(),
        propertyContactView_->leading() == view()->leading(),
        propertyContactView_->trailing() == view()->trailing(),
        propertyContactView_->height() == 40,
        tableView_->top() == propertyContactView_->bottom(),
        tableView_->leading() == view()->leading(),
        tableView_->trailing() == view()->trailing(),
        tableView_->bottom() == view()->bottom(),
        emptyThreadBubbleView_->centerX() == tableView_->centerX(),
        emptyThreadBubbleView_->leading() >= view()->leading() + 8,
        emptyThreadBubbleView_->trailing() <= view()->trailing() - 8,
    });
}

void P2GMessageThreadViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    inputBar_->showUnsentText();
    // True when the screen is pushed, but not when a screen that covered it goes away; then the
    // reading position is kept.
    if (isMovingToParentViewController())
        shouldScrollToBottomAfterAppearance_ = true;
}

void P2GMessageThreadViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    visibleThreads() << viewModel_->threadIdentifier();
    // Changes of the read-only state are ignored while the screen isn't visible, so the state is
    // applied here.
    handleReadonlyChanged();
    markVisibleMessagesAsRead();
    fetchMessages();
    const UIUserNotificationTypes allowed = UserNotifications::shared().currentTypes();
    // One permitted kind is enough to count as enabled.
    const bool isEnabled = allowed.alert || allowed.badge || allowed.sound;
    EventLog::skrell("push_notifications_enabled_messaging", {{"enabled", int(isEnabled)}});
    // showCustomAlertForPushDisabled() records that it was shown, so a later visit with
    // notifications still off ends here.
    if (isEnabled || wasPushDisabledAlertShown())
        return;
    inputBar_->endEditing();
    // The callback runs only if the user declines, not when the settings are opened.
    pushAlert_ = showCustomAlertForPushDisabled(*this, guarded(this, [this] {
        pushAlert_.reset();
        handleReadonlyChanged();
    }));
}

void P2GMessageThreadViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    visibleThreads().removeAll(viewModel_->threadIdentifier());
    // The next viewDidAppear() starts it again by way of fetchMessages().
    viewModel_->stopPolling();
    view()->endEditing(true); // also ends the selection of a message
    inputBar_->endEditing();
    resignFirstResponder();
}

void P2GMessageThreadViewController::viewWillTransitionToSize(const QSizeF &size,
                                                              UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    // The view still has its old size at this point, so the new one is passed on.
    actions_->anchorSheet(size);
    measureAgain();
}

// Thread

void P2GMessageThreadViewController::observeThread()
{
    // Restricts the observers to this view model; those of other threads post the same
    // notifications.
    const Object *const thread = viewModel_.get();
    observers_.on(P2GMessageThreadViewModelMessagesChangedNotification, thread, [this](const Notification &posted) {
        messagesChanged(posted.info[P2GMessageThreadViewModelMessagesChangedNotificationDiffResultKey]
                            .value<P2GEntityCollectionDiffResult>());
    });
    // The end of the session stops the sending without a change of the messages.
    observers_.on(P2GMessageThreadViewModelSendingMessagesChangedNotification, thread, [this] { messagesChanged({}); });
    observers_.on(P2GMessageThreadViewModelRefreshingMessagesChangedNotification, thread,
                  [this] { refreshingChanged(); });
    observers_.on(P2GMessageThreadViewModelThreadChangedNotification, thread, [this] { threadChanged(); });
    observers_.on(P2GMessageThreadViewModelReadonlyChangedNotification, thread, [this] {
        // While hidden, nothing is lost: viewDidAppear() applies the state again.
        if (isVisible())
            handleReadonlyChanged();
    });
    observers_.on(P2GMessageThreadRequestsViewModelRequestsRequiringUserReplyChanged, requestsViewModel_.get(),
                  [this] { messagesChanged({}); });
    // "Today" and "Yesterday".
    observers_ += Calendar::observeToday([this] { messagesChanged({}); });
    // The stay can end, or be cancelled on another device.
    observers_.on(ResvanaCloudResvanasUpdatedNotification, [this] {
        // Looks again only for a reservation that was found before; the first search starts in
        // threadChanged().
        if (reservation_->resvana())
            reservation_->find();
    });
    observers_.on(UIApplicationDidBecomeActiveNotification, [this] {
        markVisibleMessagesAsRead();
        if (!isVisible())
            return;
        // At once, because a notification may have been lost. After a failure, polling would begin with a pause.
        if (viewModel_->hasFailedToLoad())
            fetchMessages();
        else
            viewModel_->startPollingForNewMessages();
    });
    // A fetch that failed without a connection is repeated as soon as there is one, without an
    // action by the user.
    observers_.on(kConnectionStatusNotification, [this] {
        if (isVisible() && ApplicationServices::shared().online())
            fetchMessages();
    });
    // The keyboard can already move during the transition to this screen, hence the wider
    // condition.
    observers_.on(UIKeyboardWillChangeFrameNotification, [this](const Notification &posted) {
        if (isVisibleOrAppearing())
            keyboardWillMove(posted.info);
    });
}

// Also serves as the first display and as the refresh after a change of language, so it rebuilds
// each text that depends on the thread rather than only what differs.
void P2GMessageThreadViewController::threadChanged()
{
    const auto &thread = viewModel_->thread();
    showTitle();
    updateNoMessagesView();
    dataSource_->setAverageResponseTimeString(thread ? longLocalizedResponseTimeString(*thread) : QString());
    updateCallButton();
    reservation_->find();
}

void P2GMessageThreadViewController::languageDidChange()
{
    threadChanged();
    messagesChanged({});
}

// Whether the table is at its end is noted at the time of the call, before the new layout.
// Afterwards the rows can have other heights, and the same offset may no longer be the end.
void P2GMessageThreadViewController::measureAgain()
{
    // The title and the rows can be measured only when all views have the new size.
    DispatchQueue::main().async(guarded(this, [this, followsEnd = tableView_->isAtEnd()] {
        showTitle();
        view()->layoutIfNeeded();
        if (followsEnd)
            tableView_->scrollToEnd(false);
    }));
}

void P2GMessageThreadViewController::showTitle()
{
    const auto &thread = viewModel_->thread();
    // A thread can exist before its hotel's name is known; until then the title is the general one
    // and the dates are left out.
    const bool isNamed = thread && !thread->hotelName.isEmpty();
    headerView_->setTitleText(isNamed ? thread->hotelName : translatedStringForTag("ios_pb_messages"));
    // Spoken when the screen opens, while the first conversation of a new stay is still loading.
    if (const auto &resvana = reservation_->resvana(); !isNamed && resvana && !resvana->hotelName.isEmpty())
        headerView_->setAccessibilityLabel(resvana->hotelName);
    const QString checkin = isNamed ? localizedStayCheckinDateString(*thread) : QString();
    const QString checkout = isNamed ? localizedStayCheckoutDateString(*thread) : QString();
    // The subtitle needs both dates; with only one of them it stays empty.
    const bool hasDates = !checkin.isEmpty() && !checkout.isEmpty();
    headerView_->setFirstSubtitleText(
        hasDates ? translatedStringForTag("ios_p2g_ui_title_checkinout", checkin, checkout) : QString());

    // Without a thread the bar stays empty. With one, it shows the response time or, if there is
    // none, the text for urgent matters.
    const QString responseTime = thread ? shortLocalizedResponseTimeString(*thread) : QString();
    propertyContactView_->messageLabel()->setText(
        thread && responseTime.isEmpty() ? translatedStringForTag("p2g_ios_ui_urgent") : responseTime);

    // The title view gets its size from its frame, so the smallest size that fits the new texts is
    // computed first.
    headerView_->setFrame({{}, headerView_->systemLayoutSizeFitting({}, UILayoutPriorityFittingSizeLevel)});
    // The bar lays out a new view only.
    navigationItem(*this).setTitleView(nullptr);
    navigationItem(*this).setTitleView(headerView_);
}

void P2GMessageThreadViewController::updateNoMessagesView()
{
    // Any message hides the bubble, even after a failed load; fetchMessages() then reports the
    // failure in the toast.
    emptyThreadBubbleView_->setHidden(viewModel_->count() > 0);
    const auto &thread = viewModel_->thread();
    // No thread and no request under way counts as a failure too. While the first load is running,
    // or if the thread has no hotel name yet, the last branch hides the bubble.
    if (viewModel_->hasFailedToLoad() || (!thread && !viewModel_->isRefreshingMessages()))
        emptyThreadBubbleView_->setMessageText(translatedStringForTag("ios_p2g_ui_background_msg_loading_error"));
    else if (thread && !thread->hotelName.isEmpty())
        emptyThreadBubbleView_->setMessageText(translatedStringForTag("ios_p2g_ui_background_msg", thread->hotelName));
    else
        emptyThreadBubbleView_->setHidden(true);
}

void P2GMessageThreadViewController::messagesChanged(const P2GEntityCollectionDiffResult &difference)
{
    // Both variants deliver the change in the same way.
    trackExposure("ios_p2g_use_delegate_over_block_update");
    updateNoMessagesView();
    tableView_->applyDifference(difference, *dataSource_);
    announceAnswer(difference);
}

// Reads out the hotel's newest message, if this change brought it. A first load of 20 messages
// inserts 20 of 20 and stays silent. One answer after that inserts 1 of 21 and is read. A page of
// older messages doesn't contain the last one, so it is silent as well.
void P2GMessageThreadViewController::announceAnswer(const P2GEntityCollectionDiffResult &difference) const
{
    const auto &inserted = difference.insertedIndexes;
    const auto last = viewModel_->lastRemoteMessage();
    const bool isFirstLoad = int(inserted.size()) == viewModel_->count();
    if (last && last->senderType == HotelSenderType && !isFirstLoad && isVisible()
        && std::ranges::find(inserted, viewModel_->indexForMessageIdentifier(last->identifier)) != inserted.end())
        announceToAccessibility(last->text);
}

void P2GMessageThreadViewController::fetchMessages()
{
    // The error and the loading text share one toast. showError() replaces the loading text and
    // clears its flag, so refreshingChanged() may come before or after this callback.
    viewModel_->refreshMessagesIfNeeded(guarded(this, [this](bool, const Error &error) {
        // Without messages, the bubble says that loading has failed.
        if (error && (viewModel_->count() > 0 || isNotConnectedToNetworkError(error)))
            toastView_->showError(error, translatedStringForTag("ios_p2g_ui_background_msg_loading_error"));
        // The answer can arrive after the screen has gone. Without this check, it would restart
        // the polling that viewWillDisappear() has stopped.
        if (isVisible())
            viewModel_->startPollingForNewMessages();
    }));
    // The call above may find that no refresh is needed, so the loading text depends on whether
    // one is really running.
    if (viewModel_->isRefreshingMessages())
        toastView_->animateInWithMessage(translatedStringForTag("ios_p2g_loading_messages"), resvanaGrayColor());
    requestsViewModel_->refreshReservationRequestsInfoIfNeeded();
}

void P2GMessageThreadViewController::refreshingChanged()
{
    updateNoMessagesView();
    // The start of a refresh only updates the bubble; the rest belongs to its end.
    if (viewModel_->isRefreshingMessages())
        return;
    toastView_->endMessage();
    requestsViewModel_->refreshReservationRequestsInfoIfNeeded();
}

// Reservation

void P2GMessageThreadViewController::reservationChanged()
{
    // Needs a reservation, so ThreadReservation may call this only once it has found one. The
    // hotel may still be missing.
    const auto &hotel = reservation_->resvana()->hotel;
    // Without a valid hotel the title can't be tapped. openProperty() relies on that and reads the
    // hotel unchecked.
    headerView_->setCanTapTitle(hotel && hotel->hotel_id > 0);
    showTitle();
    updateCallButton();
    if (reservation_->isStayOver() && isVisible())
        handleReadonlyChanged();
}

// The number can come with the thread or with the reservation, so both handlers call this.
void P2GMessageThreadViewController::updateCallButton()
{
    callButton_->setEnabled(!reservation_->phoneNumber().isEmpty());
}

void P2GMessageThreadViewController::openProperty()
{
    open(*this, HotelWithIDRoute{reservation_->resvana()->hotel->hotel_id});
}

// Rows

double P2GMessageThreadViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The height belongs to the table's present width, as text wraps differently after a rotation.
    return dataSource_->preferredHeightForRowAtIndexPath(path, table.bounds().width());
}

// With an estimate, a long thread opens without measuring all messages.
double P2GMessageThreadViewController::tableViewEstimatedHeightForRowAtIndexPath(UITableView &, const IndexPath &)
{
    return 56;
}

void P2GMessageThreadViewController::tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path)
{
    if (path.section != 0)
        return;
    // One request for all the rows that appear together.
    marking_ = Clock::after(0, [this] { markVisibleMessagesAsRead(); });
    // The first row is the oldest loaded message; its appearance asks for the page before it.
    if (path.row != 0)
        return;
    // In variant 1, only scrolling by the user loads older messages. The first row also appears
    // when a short thread is simply laid out, and that alone then requests nothing.
    const bool isScrolling = tableView_->isDragging() || tableView_->isDecelerating();
    if (trackVariant("ios_p2g_getprevious_guard") == 1 && !isScrolling)
        return;
    RZCrashlyticsWrapper::log("<------ **** Get previous page Messages");
    viewModel_->downloadBeforeMessages();
}

std::vector<UITableViewRowAction>
P2GMessageThreadViewController::tableViewEditActionsForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // A row that can be neither translated nor deleted returns an empty list.
    std::vector<UITableViewRowAction> actions;
    const auto entity = dataSource_->entityAtIndexPath(path);
    if (dataSource_->canTranslateRow(path)) {
        // The action keeps the message itself and ignores the index path, because rows can be
        // inserted between the swipe and the tap.
        const auto translate = [this, message = std::dynamic_pointer_cast<P2GMessage>(entity)](const IndexPath &) {
            tableView_->setEditing(false, true);
            EventLog::skrell("p2g_translate_tapped", {{"action", "Swipe"}});
            trackCustomGoal(1, swipeTranslationExperiment);
            actions_->translateMessage(message);
        };
        actions.push_back({UITableViewRowActionStyle::Normal, translatedStringForTag("ext_p2g_message_translate"),
                           guarded(this, translate), resvanaBrightBlueColor()});
    }
    // Only local entities can be deleted, and only if the view model agrees; a message from the
    // server fails the cast.
    if (const auto message = std::dynamic_pointer_cast<P2GLocalEntity>(entity);
        message && viewModel_->canDeleteMessage(*message))
        actions.push_back(
            {UITableViewRowActionStyle::Destructive, translatedStringForTag("delete"),
             guarded(this, [this, message](const IndexPath &) { viewModel_->deleteMessages({message}); })});
    return actions;
}

void P2GMessageThreadViewController::markVisibleMessagesAsRead()
{
    // Messages also arrive while another screen covers this one, or while the user works in another application.
    if (!isVisible() || UIApplication::shared().state() != UIApplicationState::Active)
        return;
    // Goes from the lowest visible row upwards and stops at the first unread message from the
    // server, so one call marks at most one message. If the messages in rows 7 and 8 of the
    // visible rows 5 to 9 are unread, the one in row 8 is marked.
    const std::vector<IndexPath> visible = tableView_->indexPathsForVisibleRows();
    for (auto path = visible.rbegin(); path != visible.rend(); ++path) {
        const auto entity = dataSource_->entityAtIndexPath(*path);
        if (const auto *message = dynamic_cast<const P2GRemoteMessage *>(entity.get()); message && !message->read)
            return viewModel_->markMessageAsRead(*message);
    }
}

void P2GMessageThreadViewController::scrollViewDidEndDragging(UIScrollView &scrollView, bool willDecelerate)
{
    // Without deceleration the other callback wouldn't come, so a slow drag to the end is handled
    // here.
    if (!willDecelerate)
        scrollViewDidEndDecelerating(scrollView);
}

void P2GMessageThreadViewController::scrollViewDidEndDecelerating(UIScrollView &)
{
    // Reaching the end asks for newer messages at once, without waiting for the next poll.
    // Stopping anywhere else does nothing.
    if (!tableView_->isAtEnd())
        return;
    RZCrashlyticsWrapper::log("Get New Messages");
    viewModel_->downloadAfterMessages();
    requestsViewModel_->refreshReservationRequestsInfo();
}
