/*
 * Runs the launchpad of one booking: it lists the three steps, opens the screen for each, and
 * marks a step as completed when that screen reports success. The booking can be replaced by a
 * refreshed one, while the steps live in list_, so code that changes either must reload the table.
 * A step is marked first and its check mark animated afterwards, when its screen has closed. Tips
 * that arrive meanwhile wait in citySecretScreen_ until nothing covers the launchpad.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZReviewLaunchpadViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Feedback/RZSendFeedbackViewController.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingViewController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionHeaderView.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/ReviewActionTexts.h"

// The booking and the variant have to be initialized before the view and the list, which are made
// from them.
RZReviewLaunchpadViewController::RZReviewLaunchpadViewController(const ReviewLaunchpadRoute &route)
    : resvana_(route.resvana), isV2Enabled_(trackVariant("ugc_review_launchpad_v2") == 1),
      launchpadView_(std::make_shared<RZReviewLaunchpadView>(isV2Enabled_ ? resvana_->hotelName : QString())),
      list_(std::make_shared<RZReviewActionListController>(launchpadView_->tableView(), makeActions(route)))
{
    // With the cover, the same heading stands on the photo instead.
    if (!isV2Enabled_)
        showTranslation(*this, "ios_reviews_header_review_stay");
    // The empty title applies to the back button of the screens pushed from here.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    list_->contentOfAction = [this](const RZReviewAction &action) { return contentOfAction(action); };
    list_->makeHeaderView = [this] { return makeHeaderView(); };
    list_->didSelectAction = [this](const RZReviewAction &action) { openAction(action); };
    list_->didScroll = [this] { launchpadView_->updateCoverFrame(); };
    // Observes from construction on, so a tip can also arrive while another screen covers this
    // one.
    if (trackVariant("ugc_tip_during_stay") == 1) {
        citySecretObserver_ = NotificationCenter::observe(
            RZReviewOnTheGoManagerDidReceiveCitySecretNotification, [this](const Notification &notification) {
                receiveCitySecret(
                    notification.info[RZReviewOnTheGoManagerCitySecretUserInfoKey].value<RZRCitySecret>());
            });
    }
}

static bool areLaunchpadPhotosSubmitted(const RZCompletedResvana &resvana)
{
    const auto photos = RZRCoreDataController::sharedController().photoReviewWithResvanaID(resvana.resvana_id);
    // A stored photo review that wasn't submitted yet doesn't count as completed.
    return photos && photos->submitted();
}

// The order here is the order of the rows. Whether a step is enabled comes from the route; whether
// it is completed comes from the stored check-in answer, the local photo review and the booking.
std::vector<RZReviewAction> RZReviewLaunchpadViewController::makeActions(const ReviewLaunchpadRoute &route) const
{
    const QString &number = resvana_->resvana_id;
    return {{Identifier::RateCheckin, route.canRateCheckIn,
             !RZReviewOnTheGoManager::sharedInstance().reviewForResvana(number).isEmpty()},
            {Identifier::AddPhotos, route.canAddPhotos, areLaunchpadPhotosSubmitted(*resvana_)},
            {Identifier::WriteReview, route.canWriteReview, resvana_->reviewAlreadySubmitted}};
}

RZReviewActionViewCell::Content RZReviewLaunchpadViewController::contentOfAction(const RZReviewAction &action) const
{
    using Style = RZReviewActionViewCell::Style;
    // Reads resvana_ on each call, so a reload is enough to show a refreshed booking.
    return {.icon = iconForAction(action),
            .title = titleForAction(action),
            .subtitle = subtitleForAction(action, *resvana_),
            .style = isV2Enabled_ ? Style::Light : Style::Large,
            .isEnabled = action.isEnabled,
            .isCompleted = action.isCompleted};
}

// View

void RZReviewLaunchpadViewController::loadView()
{
    setView(launchpadView_);
}

void RZReviewLaunchpadViewController::viewDidLoad()
{
    fetchFeedbackStatus();
    // With the cover, the view sets the table's inset itself; an automatic one would disturb the
    // offset from which the cover is laid out.
    setAutomaticallyAdjustsScrollViewInsets(!isV2Enabled_);
    // The hotel may be missing, hence orEmpty. Without a cover, the call does nothing.
    launchpadView_->loadCoverImage(mainPicture500URL(orEmpty(resvana_->hotel)).URL);
    // The server sends the invitation after the stay, which may have been loaded before.
    if (resvana_->isPast() && resvana_->reviewInvitationID.isEmpty())
        refreshResvana();
}

void RZReviewLaunchpadViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    UITableView &table = *launchpadView_->tableView();
    // Clears the row that was tapped when the user comes back from its screen.
    table.deselectRowAtIndexPath(table.indexPathForSelectedRow(), animated);
    UINavigationController *const navigation = navigationController(*this);
    if (!isV2Enabled_ || !navigation)
        return;
    setShadowEnabled(*navigation->navigationBar(), false);
    navigation->navigationBar()->setTranslucent(true);
    // With an alpha of 0 the photo shows through the bar. The bar is shared with the other screens
    // of the navigation controller, so its usual style must be restored on leaving.
    setBackgroundColor(*navigation->navigationBar(), resvanaNavyBlueColor(), 0);
}

void RZReviewLaunchpadViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Presents a tip that became ready while the launchpad was covered.
    presentCitySecretIfOnTop();
}

void RZReviewLaunchpadViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    UINavigationController *const navigation = navigationController(*this);
    // Still on top of its stack while it disappears, the launchpad is merely covered by a
    // presented screen and keeps its clear bar. After a push or pop another screen is on top, and
    // the bar gets its usual style back.
    const bool isCovered = navigation && navigation->topViewController().get() == this;
    if (isV2Enabled_ && navigation && !isCovered)
        setResvanaStyle(*navigation->navigationBar());
}

// Closed behind another screen, it doesn't disappear again.
void RZReviewLaunchpadViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    UINavigationController *const navigation = navigationController(*this);
    // A null parent means removal. The navigation controller can still be found at this point,
    // before the removal takes place.
    if (isV2Enabled_ && !parent && navigation)
        setResvanaStyle(*navigation->navigationBar());
}

// Steps

void RZReviewLaunchpadViewController::openAction(const RZReviewAction &action)
{
    // The list calls this for steps that are enabled or completed, so no case has to deal with a
    // locked one.
    switch (action.identifier) {
    case Identifier::RateCheckin: return presentCheckinRating();
    case Identifier::AddPhotos:
        open(*this, AddPhotosRoute{resvana_, guarded(this, [this] {
                                       markCompleted(Identifier::AddPhotos);
                                       animateCompletion(Identifier::AddPhotos);
                                   })});
        return;
    case Identifier::WriteReview:
        // The same step leads to the form before the review is written, and to the finished review
        // afterwards.
        if (!action.isCompleted)
            return openReviewForm();
        open(*this, UserReviewRoute{resvana_->resvana_id, resvana_->reviewInvitationID});
        return;
    }
}

void RZReviewLaunchpadViewController::presentCheckinRating()
{
    const auto screen =
        std::make_shared<RZRCheckinRatingViewController>(resvana_->resvana_id, resvana_->hotelHasVantro);
    screen->didComplete = guarded(this, [this](bool isComplete) {
        // Marked while the rating still covers the list, so the row has its new text when it comes
        // into view. The animation waits for the end of the dismissal, where the user can see it.
        if (isComplete)
            markCompleted(Identifier::RateCheckin);
        dismissViewController(true, guarded(this, [this, isComplete] {
                                  if (isComplete)
                                      animateCompletion(Identifier::RateCheckin);
                                  // A tip couldn't be presented while the rating was open. If
                                  // viewDidAppear() has done so already, this call finds no screen
                                  // left and does nothing.
                                  presentCitySecretIfOnTop();
                              }));
    });
    presentViewController(std::make_shared<ResvanaNavigationController>(screen), true);
}

void RZReviewLaunchpadViewController::openReviewForm()
{
    // Phones use the compose screen, whose callback has no result to check; the tablet's form also
    // reports when nothing was submitted.
    if (!Device::isTablet()) {
        open(*this, ReviewComposeRoute{resvana_->resvana_id, resvana_->reviewInvitationID, guarded(this, [this] {
                                           reviewWasWritten();
                                       })});
        return;
    }
    const auto completion = [this](bool submitted) {
        if (submitted)
            reviewWasWritten();
    };
    // Without the variant the form gets an empty URL, and the invitation ID alone.
    const bool hasURL = trackVariant("revc_review_url_iphone") == 1;
    open(*this,
         ReviewFormRoute{.invitationID = resvana_->reviewInvitationID,
                         .url = hasURL ? resvana_->reviewURL : QUrl(),
                         .completion = guarded(this, completion)});
}

void RZReviewLaunchpadViewController::reviewWasWritten()
{
    // Must precede markCompleted(), whose reload then shows the state of both steps.
    list_->action(Identifier::AddPhotos).isCompleted =
        areLaunchpadPhotosSubmitted(*resvana_); // the form has photos too
    markCompleted(Identifier::WriteReview);
    animateCompletion(Identifier::WriteReview);
    // Comes last: the local marks show at once, while the score arrives with the refreshed
    // booking. Until then the subtitle thanks the guest.
    refreshResvana();
}

void RZReviewLaunchpadViewController::refreshResvana()
{
    AggregateResvanaCloud::instance()->refreshResvana(
        *resvana_, guarded(this, [this](const std::shared_ptr<RZCompletedResvana> &refreshed, const Error &) {
            // On failure the old booking stays.
            if (!refreshed)
                return;
            resvana_ = refreshed;
            // The response can be older than a review that was written here.
            RZReviewAction &review = list_->action(Identifier::WriteReview);
            // Or-ing can set a flag but not clear it. If the review was just written here and the
            // response still says it wasn't submitted, true | false keeps the step completed.
            review.isEnabled |= resvanaEligibleForWritingReview(*refreshed);
            review.isCompleted |= refreshed->reviewAlreadySubmitted;
            // The texts come from the new booking and the marks from the steps, so both must be up
            // to date before the reload.
            launchpadView_->tableView()->reloadData();
        }));
}

// The check mark stays hidden until the step's screen has closed.
void RZReviewLaunchpadViewController::markCompleted(Identifier identifier)
{
    list_->action(identifier).isCompleted = true;
    launchpadView_->tableView()->reloadData();
    // Forces the reloaded cells into place now; otherwise there might be no cell to ask for below.
    // The reload also shows the check mark again, so hiding it has to come after.
    launchpadView_->tableView()->layoutIfNeeded();
    // A row that is scrolled away has no cell, and gets its check mark from show() when it next
    // appears.
    if (const auto cell = list_->cellOfAction(identifier))
        cell->completionView()->setVisible(false);
}

void RZReviewLaunchpadViewController::animateCompletion(Identifier identifier)
{
    // Does nothing if the row isn't visible. Needs markCompleted() before it, or the check mark
    // view is still hidden as that of an open step.
    if (const auto cell = list_->cellOfAction(identifier))
        cell->completionView()->setVisible(true, true);
}

// Banner

std::shared_ptr<UIView> RZReviewLaunchpadViewController::makeHeaderView()
{
    const AttributedString text = launchpadHeader(*resvana_, showsFeedbackBanner_);
    // Null leaves the table without a banner, as for an ordinary stay with no request for
    // feedback.
    if (text.isEmpty())
        return nullptr;
    auto header = std::make_shared<RZReviewActionHeaderView>(text);
    header->onTap([this] { headerTapped(); });
    return header;
}

void RZReviewLaunchpadViewController::fetchFeedbackStatus()
{
    // Skips the request outside the variant, and once feedback has been sent.
    if (trackVariant("revc_send_checkin_rating_to_hotel_iphone") != 1
        || RZRUserReviewManager::checkinRatingFeedbackSubmitted())
        return;
    feedbackStatusRequest_ = RZRUserReviewManager::fetchCheckinRatingFeedbackStatusWithResvanaID(
        resvana_->resvana_id, [this](bool hasFeedback, const Error &) {
            showsFeedbackBanner_ = hasFeedback;
            // The answer can come after the table was first shown, and the reload is what asks for
            // the header again.
            launchpadView_->tableView()->reloadData();
        });
}

void RZReviewLaunchpadViewController::headerTapped()
{
    // Mirrors launchpadHeader(): the feedback text comes first there too, and its other texts lead
    // to customer care.
    if (showsFeedbackBanner_)
        askForFeedback();
    else
        open(*this, CustomerCareRoute{});
}

void RZReviewLaunchpadViewController::askForFeedback()
{
    RZCrashlyticsWrapper::setSelector("askForFeedback", *this);
    const auto form = std::make_shared<RZSendFeedbackViewController>("checkin_rating", false);
    form->viewSubtitle = translatedStringForTag("ios_reviews_thanks_review_lb_subheader");
    form->dismissHandler = guarded(this, [this](bool isSent, const QString &) {
        // Remembering that it was sent keeps fetchFeedbackStatus() from asking again. If the form
        // is closed unsent, the banner goes from this launchpad, but a new one can show it again.
        if (isSent)
            RZRUserReviewManager::setCheckinRatingFeedbackSubmitted(true);
        showsFeedbackBanner_ = false;
        launchpadView_->tableView()->reloadData();
    });
    presentSendFeedback(*this, form);
}

// Tips

void RZReviewLaunchpadViewController::receiveCitySecret(const RZRCitySecret &secret)
{
    // The notification can be about another booking. The hotel is needed for its location, from
    // which the way to the tip is measured.
    if (secret.resvanaID != resvana_->resvana_id || !resvana_->hotel)
        return;
    // Held in a member while it prepares the screen and until the user answers. A newer tip takes
    // the place of an older one.
    citySecretController_ = std::make_shared<RZRCitySecretController>(secret, resvana_->hotel->location);
    citySecretController_->didFinish = [this](bool openGuides) {
        // The screen doesn't close itself, so this happens here for both answers. The guides open
        // when it has gone, because the launchpad can't present or push visibly beneath it.
        dismissViewController(true, guarded(this, [this, openGuides] {
                                  if (openGuides)
                                      open(*this, CityGuidesListRoute{});
                              }));
    };
    citySecretController_->prepareViewController(
        [this](const std::shared_ptr<UIViewController> &screen, const Error &) {
            // On an error there is no screen, and the next call then does nothing. Otherwise the
            // screen waits here if the launchpad is covered.
            citySecretScreen_ = screen;
            presentCitySecretIfOnTop();
        });
}

void RZReviewLaunchpadViewController::presentCitySecretIfOnTop()
{
    // The launchpad must be visible and present nothing else, or the screen stays stored for the
    // next attempt, from viewDidAppear() or after the check-in rating. The exchange empties the
    // member, so a tip is presented once however often this is called.
    if (citySecretScreen_ && isVisible() && !presentedViewController())
        presentViewController(std::exchange(citySecretScreen_, nullptr), true);
}
