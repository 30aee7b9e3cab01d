/*
 * Shows what cancelling a whole reservation costs and hands the decision to a second screen. The
 * rows come from the reservation that the manager holds, so they are built again when the fees
 * arrive and once more after cancelling. The main button pushes the confirming screen, whose
 * callback leads to showCancelled here. From then on isCancelled_ switches the rows to the charged
 * fee and makes Done and the escape gesture leave for the root screen.
 */
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelResvanaViewController.h"

#include "Core/Localization/LabelText.h"
#include "Core/Managing/ChangeEvents.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationCells.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelResvanaConfirmationViewController.h"

RZCancelResvanaViewController::RZCancelResvanaViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                                             std::function<void()> didCancelResvana)
    : CancellationScreen("cancel_resvana"_tag, "Manage resvana cancel", std::move(manager)),
      didCancelResvana_(std::move(didCancelResvana))
{
}

void RZCancelResvanaViewController::viewDidLoad()
{
    CancellationScreen::viewDidLoad();
    showExplanation();
    showMainButton("cancel_the_entire_resvana"_tag, [this] { askToConfirm(); }, resvanaRedColor());
}

// Like "Done", because the screens below still show the reservation as it was.
bool RZCancelResvanaViewController::accessibilityPerformEscape()
{
    // Before the cancellation the gesture keeps its inherited behaviour; afterwards it returns
    // true to mark itself as handled.
    if (!isCancelled_)
        return CancellationScreen::accessibilityPerformEscape();
    popViewForCancellation();
    return true;
}

// The explanation is set again as well as the rows, because the number of rooms left decides
// whether it carries the warning.
void RZCancelResvanaViewController::didLoadFees()
{
    showExplanation();
    reloadRows();
}

void RZCancelResvanaViewController::showExplanation()
{
    setExplanation([this] {
        // With one room the button cancels at once, so the warning of the second screen belongs here.
        const bool cancelsAtOnce = nonCancelledRoomReservations(*manager_->resvana()).size() == 1;
        // With two rooms left the warning is an empty QString and only the subtitle remains; with
        // one, both texts are joined.
        const QString warning = cancelsAtOnce ? translatedStringForTag("cancel_resvana_confirm_subtitle") : QString();
        return Explanation{joinedTexts(translatedStringForTag("cancel_resvana_subtitle"), warning), warning};
    });
}

std::vector<ReservationChangeScreen::Section> RZCancelResvanaViewController::makeSections()
{
    const RZCompletedResvana &resvana = *manager_->resvana();
    // A reservation without a stated cancellation fee is shown as charged 0.
    if (isCancelled_)
        return chargedFeeSections(resvana.cancellationFee.value_or(0), resvana.cancellationCurrency);
    std::vector<Section> sections;
    for (const auto &room : nonCancelledRoomReservations(resvana)) {
        sections.push_back({std::make_shared<RZRoomSectionCell>(room->name, roomSubtitle(*room, resvana)),
                            {{std::make_shared<RZTextTableViewCell>(room->cancellationPolicy)},
                             {cancellationFeeCell(translatedStringForTag("cancellation_fee"), room->cancellationFee,
                                                  room->cancellationCurrency)}}});
    }
    return sections;
}

void RZCancelResvanaViewController::askToConfirm()
{
    // Nothing is cancelled here: the event below records the request, whatever is decided on the
    // next screen.
    push(std::make_shared<RZCancelResvanaConfirmationViewController>(manager_,
                                                                     guarded(this, [this] { showCancelled(); })),
         "mainButtonAction");
    logReservationEvent("native_manage_resvana_request_cancel_resvana", *manager_->resvana());
    GoogleAnalyticsHelper::trackEvent("tap on cancel", "Manage resvana cancel");
}

void RZCancelResvanaViewController::showCancelled()
{
    const QString email = manager_->resvana()->guest_email;
    // Set before reloadRows, because makeSections and showsFees read it.
    isCancelled_ = true;
    reloadRows();
    hideMainButton();
    // The address is captured by value, so the text doesn't read the reservation again.
    showOutcome([email] { return Explanation{translatedStringForTag("pb_ios_resvana_cancelled", email), email}; });
    navigationItem(*this).setHidesBackButton(true);
    addDoneNavbarButton([this] { popViewForCancellation(); });
    // The callback is optional, hence the test.
    if (didCancelResvana_)
        didCancelResvana_();
}

void RZCancelResvanaViewController::popViewForCancellation()
{
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation || isBeingDismissed())
        return;
    navigation->popToRootViewController(true);
    // Last, because this screen can be destroyed with its popover.
    NotificationCenter::post(IPadPopoverViewControllerActionClose, navigation);
}
