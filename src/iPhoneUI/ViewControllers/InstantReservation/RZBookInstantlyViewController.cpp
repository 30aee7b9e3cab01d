/*
 * Runs the booking screen from its first summary to the finished reservation. Each appearance
 * checks that the user is still eligible and the stay still the one the screen was opened for,
 * then redraws the summary and loads prices if they are out of date. The book button repeats these
 * checks before it hands the order to the submission flow, whose callbacks clear the CVC, react to
 * a failure or leave. The controller is shared with the data source, so a change to it shows only
 * after updateItems().
 */
#include "iPhoneUI/ViewControllers/InstantReservation/RZBookInstantlyViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Reserving/Instant/InstantTracking.h"
#include "Core/Reserving/Instant/RZInstantResvanaProcessController.h"
#include "Core/Rooms/FreeCancellationDateFormatter.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Payment/Controls/CVCInfoViewController.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Web/WebPages.h"
#include "UI/Reserving/RZResvanaProcessErrorHandler.h"
#include "UI/Reserving/SubmissionFlow.h"
#include "iPhoneUI/ViewControllers/InstantReservation/BookInstantlyView.h"

static QString dateStringForDate(const QDateTime &deadline, const Hotel &hotel)
{
    const QTimeZone zone = cancellationZone(hotel);
    const QString date = inDisplayFormat(deadline, DisplayFormat::EEEdMMM, {}, zone);
    // Both days are taken in the zone of the cancellation deadline, so the user's own zone can't
    // shift the count. If today is 10 March, a deadline on 11 March is 1 day away and is shown
    // with its time, while 12 March is 2 days away and gets the date alone. A past deadline gives
    // a negative count and also shows its time.
    const bool isSoon = Calendar::todayIn(zone).daysTo(deadline.toTimeZone(zone).date()) <= 1;
    const QString text = isSoon ? translatedStringForTag("ios_lu_cancel_free_until_time",
                                                         inDisplayFormat(deadline, DisplayFormat::jmm, {}, zone), date)
                                : translatedStringForTag("ios_lu_cancel_free_until", date);
    return withPropertysTime(text, deadline, zone);
}

// Copies the hotel's ID and the priced stay, because the stay itself is shared and can change
// while other screens are open. hasLostStay() compares against these copies.
RZBookInstantlyViewController::RZBookInstantlyViewController(const InstantReservationRoute &route)
    : hotelID_(orEmpty(route.stay->hotel()).hotel_id), pricedStay_(route.stay->pricedStay()), openForm_(route.openForm),
      controller_(std::make_shared<RZInstantResvanaProcessController>(route.stay, route.trackingContext)),
      content_(std::make_shared<BookInstantlyView>()),
      dataSource_(std::make_shared<RZBookInstantlyCollectionViewDataSource>(content_->collectionView(), controller_))
{
    showTranslation(*this, "ios_lu_instant_resvana");
}

void RZBookInstantlyViewController::viewDidLoad()
{
    UIView &screen = *view();
    screen.setBackgroundColor(Qt::white);
    addConstrainedSubviews(screen, {content_});
    activate({content_->top() == topLayoutGuide()->bottom(), content_->bottom() == screen.bottom(),
              content_->leading() == screen.leading(), content_->trailing() == screen.trailing()});

    dataSource_->setDelegate(this);
    content_->collectionView()->setDataSource(dataSource_);
    content_->collectionView()->setDelegate(dataSource_);
    content_->bookButton()->onTap(guarded(this, [this] { bookButtonTapped(); }));
    // Must be set before the screen first appears, since viewWillAppear() uses it without a check.
    submission_ = makeSubmissionFlow();
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &) { profileDidChange(); });
}

// The callbacks read the controller only when they are called, so currentOrder reflects a CVC or a
// price that came in after this setup.
std::shared_ptr<SubmissionFlow> RZBookInstantlyViewController::makeSubmissionFlow()
{
    const auto didReserve = [this](const RZCompletedResvana &) {
        trackInstantSuccess();
        forgetCVC();
    };
    return std::make_shared<SubmissionFlow>(
        *this,
        SubmissionFlow::Callbacks{
            .currentOrder = [this] { return controller_->order(); },
            .willSend = trackInstantAttempt,
            .didReserve = didReserve,
            .didReceiveFailure = trackInstantFailure,
            .didFail = [this](const ResvanaFailure &failure) { didDismissFailure(failure); },
            .shouldLeave = [this] { returnToRoot(); },
        });
}

void RZBookInstantlyViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

// In the form, the user may have added a room or changed the account.
void RZBookInstantlyViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    submission_->screenWillAppear();
    // While an order is under way, the summary is only redrawn. The checks below could leave the
    // screen or load new prices in the middle of it.
    if (submission_->isBusy())
        return showSummary();
    // Only noted here and acted on in viewDidAppear(), because a pop now would collide with the
    // transition that is bringing the screen in.
    leavesOnAppearing_ = !isEligible() || hasLostStay();
    if (!leavesOnAppearing_)
        refresh();
}

void RZBookInstantlyViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Reading the flag also resets it, so one lost stay causes one step back.
    if (std::exchange(leavesOnAppearing_, false))
        goBack();
}

bool RZBookInstantlyViewController::isEligible() const
{
    return isBookInstantlyAvailableForResvana(controller_->resvana(), signedInProfile());
}

bool RZBookInstantlyViewController::hasLostStay() const
{
    const Resvana &stay = controller_->resvana();
    // One difference is enough: no room left, another hotel, or a priced stay that no longer
    // equals the copy.
    return stay.roomBlocks().empty() || orEmpty(stay.hotel()).hotel_id != hotelID_ || stay.pricedStay() != pricedStay_;
}

// The controller is updated first, because the summary reads from it. The summary then appears
// even with outdated prices, and the loading sheet follows.
void RZBookInstantlyViewController::refresh()
{
    controller_->update();
    showSummary();
    if (!controller_->hasCurrentPrices())
        loadPrices();
}

void RZBookInstantlyViewController::showSummary()
{
    const QString freeCancellation =
        dateStringForDate(controller_->room().refundableUntil, orEmpty(controller_->resvana().hotel()));
    content_->setIncentiveText(translatedStringForTag("ios_by_one_tap_here") + '\n' + freeCancellation);
    dataSource_->updateItems();
    const QString price = totalPriceInHotelCurrencyString(controller_->resvana());
    // The first price is only remembered. If "€ 100" was shown and current prices now give "€
    // 120", the exchange stores the new text and returns the old one, and the difference is
    // reported to HastyTaps. While prices aren't current, the exchange is skipped, so the last
    // confirmed price stays the one to compare with.
    if (shownPrice_.isEmpty())
        shownPrice_ = price;
    else if (controller_->hasCurrentPrices() && std::exchange(shownPrice_, price) != price)
        HastyTaps::shared().priceChanged();
}

void RZBookInstantlyViewController::loadPrices()
{
    loadingSheet_ =
        ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"), guarded(this, [this] {
                                                      // Closing the sheet gives up the request as well as
                                                      // the screen, which can't book without current
                                                      // prices.
                                                      controller_->cancelPreProcessing();
                                                      goBack();
                                                  }));
    controller_->preProcessResvana(guarded(this, [this](const Error &error) {
        // The sheet goes first, so that it doesn't cover the summary or the error message.
        loadingSheet_ = {};
        if (!error)
            return showSummary();
        // Worked out now and captured by value, because the error is only a reference and the
        // handler runs its callback later. After a refusal the chosen room is given up too; after
        // other errors the user just goes back.
        const bool isRefused = isServerRefusal(error);
        RZResvanaProcessErrorHandler::handleError(
            error, guarded(this, [this, isRefused] { isRefused ? returnToNewOffers() : goBack(); }));
    }));
}

// Also drops the CVC when the user is signed out.
void RZBookInstantlyViewController::profileDidChange()
{
    controller_->update();
    dataSource_->updateItems();
}

// The order of the checks matters: a lost stay goes back, a user who isn't eligible gets the form,
// and outdated prices are loaded again. Only an order that passes all three is sent, and taps
// during a submission are ignored.
void RZBookInstantlyViewController::bookButtonTapped()
{
    if (submission_->isBusy())
        return;
    view()->endEditing(true);
    if (hasLostStay()) // while a panel was open, below which this screen doesn't appear again
        goBack();
    else if (!isEligible())
        openForm();
    else if (!controller_->hasCurrentPrices())
        refresh(); // the user must see the new price first
    else
        submission_->confirmAndBook(controller_->order());
}

// Decides where the user goes once the error is closed. Trouble with the offer leads back to the
// rooms, and trouble with the CVC to its field, whatever the kind of failure. When the user is
// offline, an earlier attempt is unanswered, or fraud or a captcha is involved, the summary stays
// as it is. Everything else opens the form, where details can be corrected.
void RZBookInstantlyViewController::didDismissFailure(const ResvanaFailure &failure)
{
    if (failure.isAboutOffers())
        return returnToNewOffers();
    using Kind = ResvanaFailure::Kind;
    // A server error without an error object is treated like a required captcha.
    const bool isCaptchaFailure =
        failure.kind() == Kind::CaptchaRequired || (failure.kind() == Kind::ServerError && !failure.error());
    if (failure.mentionsCVC())
        dataSource_->activateCVCCodeTextField();
    else if (failure.kind() != Kind::Offline && failure.kind() != Kind::EarlierUnanswered
             && failure.kind() != Kind::Fraud && !isCaptchaFailure)
        openForm();
}

// The rows are reloaded too, since the CVC cell would otherwise still show the old digits.
void RZBookInstantlyViewController::forgetCVC()
{
    controller_->clearCVC();
    dataSource_->updateItems();
}

void RZBookInstantlyViewController::openForm()
{
    view()->endEditing(true);
    // The CVC isn't kept while the form is open, so it must be typed again after a return to this
    // screen.
    forgetCVC();
    controller_->forgetPrices(); // the form can change them
    // The route may come without this function, and calling an empty std::function would throw.
    if (openForm_)
        openForm_(*this);
}

void RZBookInstantlyViewController::goBack()
{
    if (canPushViewController(*this))
        navigationController(*this)->popViewController(true);
}

// Otherwise the room that can't be reserved would stay chosen.
void RZBookInstantlyViewController::returnToNewOffers()
{
    controller_->resvana().clearBookedCountForAllRooms();
    goBack();
}

void RZBookInstantlyViewController::returnToRoot()
{
    const auto navigation = navigationController(*this);
    if (!navigation)
        return;
    // If something is presented on top, only its dismissal is animated and the pop beneath happens
    // at once, so the user sees one movement. Otherwise the pop itself is animated.
    const bool isCovered = navigation->presentedViewController() != nullptr;
    if (isCovered)
        navigation->dismissViewController(true);
    navigation->popToRootViewController(!isCovered);
}

void RZBookInstantlyViewController::dataSourceDidSelectInfoButton()
{
    view()->endEditing(true);
    // Without a stored card, the type comes from an empty card.
    presentViewController(std::make_shared<CVCInfoViewController>(orEmpty(controller_->creditCard()).type.get()), true);
}

void RZBookInstantlyViewController::dataSourceDidSelectPrivacyStatement()
{
    pushWebPage(*this, ServerURLFunctions::privacyPolicyPageURL(), "openExternalWebDetail");
}

void RZBookInstantlyViewController::dataSourceDidSelectTermsAndConditions()
{
    pushWebPage(*this, ServerURLFunctions::termsPageURL(), "openExternalWebDetail");
}
