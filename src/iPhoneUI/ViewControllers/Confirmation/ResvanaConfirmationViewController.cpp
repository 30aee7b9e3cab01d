/*
 * Builds the confirmation of one reservation as a single scrolling column and ties its updates to
 * the time it is on screen. viewDidLoad() creates the helpers first and then the column that shows
 * their views. Each appearance refreshes from the store and subscribes to it, and each
 * disappearance ends the subscription. The bar button, the escape gesture and a cancelled
 * reservation all lead through done() to close(), which pops or dismisses according to the mode.
 * Scrolling only feeds the tracking of what has been seen.
 */
#include "iPhoneUI/ViewControllers/Confirmation/ResvanaConfirmationViewController.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/Confirmation/Details/RZPassKit.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"
#include "UI/Confirmation/Survey/RZNPSViewController.h"
#include "UI/Confirmation/Survey/RZNPSViewController_Variant.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Sharing/RZScreenshotSharingHelper.h"
#include "UI/Wayfinding/OfflineMapDownloads.h"
#include "iPhoneUI/ViewControllers/Confirmation/ConfirmationActionsTable.h"
#include "iPhoneUI/ViewControllers/Confirmation/RZResvanaConfirmationNotificationHeaderView.h"

// The reservation must not be null. Its resvana_id is read before the pointer is moved into
// resvana_, because base classes are initialised before members.
ResvanaConfirmationViewController::ResvanaConfirmationViewController(std::shared_ptr<RZCompletedResvana> resvana,
                                                                     Mode mode, std::function<void()> finished)
    : ConfirmationScreen(resvana->resvana_id), resvana_(std::move(resvana)), mode_(mode),
      finished_(std::move(finished)), detailsState_{.isNewReservation = mode == Mode::NewReservation}
{
    // With no extended edges the content starts below the navigation bar instead of running under
    // it.
    setEdgesForExtendedLayout({});
}

void ResvanaConfirmationViewController::viewDidLoad()
{
    saveResvanaController_ = std::make_shared<SaveResvanaController>();
    // The details view is looked up when a picture is asked for, not now: viewDidLoad() hasn't
    // created one. It must exist by the time the block runs.
    saveResvanaController_->generateSnapshotBlock = [this] { return detailsView_->picture(UIScreen::main().scale()); };
    // Needs saveResvanaController_, so it can't be created earlier. layOutContent() in turn asks
    // actions_ and customerService_ for their views and therefore comes last.
    actions_ = std::make_shared<ConfirmationActionsTable>(*this, *saveResvanaController_);
    customerService_ =
        std::make_shared<CustomerServiceViewController>(resvana_, this, mode_ == Mode::FromPushNotification);
    setUpNavigationItem();
    layOutContent();
}

void ResvanaConfirmationViewController::setUpNavigationItem()
{
    showTranslation(*this, "back");
    UINavigationItem &item = navigationItem(*this);
    item.setTitleView(makeWordmark());
    const auto finish = guarded(this, [this] { done(); });
    // Opened from the notification center without the experiment, the screen gets the "done"
    // button like the other modal modes. A pushed screen gets neither button, since the navigation
    // bar has its own way back.
    const bool hasCloseButton = mode_ == Mode::FromNotificationCenter
        && NotificationCenterExperimentManager::sharedManager().isExperimentEnabled();
    if (hasCloseButton) {
        item.setLeftBarButtonItem(std::make_shared<RZModalDismissButton>(finish));
    } else if (mode_ != Mode::Pushed) {
        item.setRightBarButtonItem(barButton("done", finish));
    }
}

void ResvanaConfirmationViewController::layOutContent()
{
    // The order of the calls below is the order on screen: header, survey, wallet button, details,
    // actions, customer service.
    content_ = columnOf({});
    // In other variants notificationView_ stays null, so its users have to check it. It starts
    // hidden because it has no text before setNotification().
    if (trackVariant(tagForDevice("pb_confirmation_modification_notification_header")) == 1) {
        notificationView_ = std::make_shared<RZResvanaConfirmationNotificationHeaderView>();
        notificationView_->setHidden(true);
        content_->addArrangedSubview(notificationView_);
    }
    if (mode_ == Mode::NewReservation)
        content_->addArrangedSubview(makeSurvey());
    walletButton_ = makeWalletButton();
    detailsContainer_ = std::make_shared<UIView>();
    for (const auto &part : {walletButton_, detailsContainer_, actions_->view(), customerService_->view()})
        content_->addArrangedSubview(part);

    scrollView_ = std::make_shared<UIScrollView>();
    scrollView_->setDelegate(this);
    view()->setBackgroundColor(QColor::fromRgbF(0.96f, 0.96f, 0.96f));
    addFillingSubview(*view(), scrollView_);
    addFillingSubview(*scrollView_, content_);
    // The column fills the scroll view's content, which has no width of its own. Tying it to the
    // width of the screen makes texts wrap and leaves only vertical scrolling.
    activate({content_->width() == view()->width()});
}

std::shared_ptr<UIView> ResvanaConfirmationViewController::makeSurvey()
{
    std::shared_ptr<UIViewController> survey;
    // Any variant but 0 gets the second survey, not just variant 1.
    if (trackVariant(tagForDevice("destos_nps_freetext_2")) != 0)
        survey = std::make_shared<RZNPSViewController_Variant>(*resvana_, confirmationCategory);
    else
        survey = std::make_shared<RZNPSViewController>(*resvana_);
    // As a child, the survey's controller outlives this function, which returns only its view.
    addChildViewController(survey);
    survey->didMoveToParentViewController(this);
    return survey->view();
}

std::shared_ptr<UIView> ResvanaConfirmationViewController::makeWalletButton()
{
    addPassButton_ = std::make_shared<UIButton>();
    addPassButton_->setContentEdgeInsets({12, 18, 12, 18});
    addPassButton_->setBackgroundColor(Qt::black);
    addPassButton_->layer()->setCornerRadius(8);
    addPassButton_->onTap([this] { saveResvanaController_->saveResvanaToPassBook(*resvana_); });
    // Centred, the button is as wide as its title instead of filling the column. The result is the
    // wrapper with the margins; addPassButton_ is the button inside it.
    return withMargins(columnOf({addPassButton_}, 0, UIStackViewAlignment::Center), {12, 8, 0, 8});
}

void ResvanaConfirmationViewController::showAddPassTitle()
{
    AttributedString title("ricon-wallet", {.font = resvanaFontWithSize(16), .color = QColor(Qt::white)});
    title.append({"  " + RZPassKit::addPassTitle(), {.font = resvanaSubtitleMedium(), .color = QColor(Qt::white)}});
    addPassButton_->setAttributedTitle(title);
    // Leaves out "ricon-wallet", which a screen reader would otherwise read from the first part of
    // the title.
    addPassButton_->setAccessibilityLabel(RZPassKit::addPassTitle());
}

void ResvanaConfirmationViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Called directly once, because changes made while the screen was hidden reached no
    // subscription.
    cloudResvanasUpdated();
    storeUpdates_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                [this](const Notification &) { cloudResvanasUpdated(); });
    trackConfirmationWillAppear(*resvana_);
    loadChangeInfo();
    makeScreenshotSharerIfNeeded();
    // The call above may leave no sharer, hence the check here and in viewWillDisappear().
    if (screenshotSharer_)
        screenshotSharer_->activateListener();
}

void ResvanaConfirmationViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    if (mode_ == Mode::NewReservation)
        loadOfflineMapOnWiFi(resvana_);
    trackConfirmationDidAppear(*resvana_);
    // The reservation may have been cancelled on a screen above this one. Closing waits until this
    // screen has fully appeared, since a pop or dismissal would collide with a transition that is
    // still running.
    if (customerService_->wasResvanaCancelled())
        done();
}

void ResvanaConfirmationViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Assigning an empty subscription ends the observation; the next viewWillAppear() starts a new
    // one.
    storeUpdates_ = {};
    if (screenshotSharer_)
        screenshotSharer_->deactivateListener();
}

bool ResvanaConfirmationViewController::accessibilityPerformEscape()
{
    done();
    // Tells the system that the gesture has been handled, so it doesn't pass it on.
    return true;
}

void ResvanaConfirmationViewController::done()
{
    // After a new reservation close() is handed over as the next step, so the screen stays until
    // the offer calls it. In the other modes it closes at once.
    if (mode_ == Mode::NewReservation)
        offerOfflineMapWithoutWiFi(resvana_, guarded(this, [this] { close(); }));
    else
        close();
}

void ResvanaConfirmationViewController::close()
{
    // A pushed screen returns here without running finished_, which is meant for modal screens.
    if (mode_ == Mode::Pushed) {
        navigationController(*this)->popViewController(true);
        return;
    }
    dismissViewController(true);
    cancelled();
}

void ResvanaConfirmationViewController::cancelled()
{
    // Empties finished_ before calling it, so it runs at most once even if cancelled() is called
    // again, also from within the callback. Without a callback nothing happens.
    if (const auto finished = std::exchange(finished_, nullptr))
        finished();
}

void ResvanaConfirmationViewController::scrollViewDidScroll(UIScrollView &)
{
    // A section counts as seen once its lower edge has come into view, also if its top has already
    // scrolled out. The bounds of a scroll view move with its offset: at offset 400 and height 600
    // the visible bottom is 1000, and a section ending at 1001 still counts, which absorbs
    // rounding. An empty frame hasn't been laid out yet and would otherwise pass the test at once.
    const auto logOnceFullySeen = [this](const UIView &section, bool &isLogged, const QString &event) {
        if (isLogged || section.frame().isEmpty() || section.frame().bottom() > scrollView_->bounds().bottom() + 1)
            return;
        isLogged = true;
        logConfirmationEvent(event, *resvana_, {{"is_survey_active", false}});
    };
    logOnceFullySeen(*customerService_->view(), didFireDisplayedCSSectionEvent_, "confirmation_page_cs_view_displayed");
    logOnceFullySeen(*actions_->view(), didFireDisplayedActionsSectionEvent_,
                     "confirmation_page_actions_view_displayed");

    // Here a partly visible area is enough, unlike above. The flag is tested first, which spares
    // the calculation on later scroll events.
    if (!reviewPrimerExperimentStageTracked_
        && customerService_->rectForReviewPrimerViewInView(*view()).intersects(view()->bounds())) {
        reviewPrimerExperimentStageTracked_ = true;
        trackStage(1, "ugc_review_primer_on_resvana_confirmation_iphone");
    }
}
