/*
 * Cancels a whole reservation, either at once or after the user has seen the fees. With exactly
 * one room left to cancel, viewDidLoad shows the loading sheet and viewDidAppear sends the
 * request. Otherwise the screen lists a fee for each room and a total, and the red button sends
 * it. Both ways meet in cancelResvana, which ends in showCancelled or in handleFailure, and a
 * failure always leaves the fees and the button on the screen for another try.
 */
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelResvanaConfirmationViewController.h"

#include "Core/Managing/ChangeEvents.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationCells.h"

static constexpr const char *confirmationCategory = "Manage resvana cancel confirmation";

RZCancelResvanaConfirmationViewController::RZCancelResvanaConfirmationViewController(
    std::shared_ptr<RZRemoteResvanaManager> manager, std::function<void()> didCancelResvana)
    : CancellationScreen("cancel_resvana"_tag, "Manage resvana cancel resvana confirmation", std::move(manager)),
      didCancelResvana_(std::move(didCancelResvana))
{
    addCancelNavbarButton();
}

void RZCancelResvanaConfirmationViewController::viewDidLoad()
{
    CancellationScreen::viewDidLoad();
    if (nonCancelledRoomReservations(*manager_->resvana()).size() == 1)
        showLoading("pb_ios_cancelling_resvana");
    else
        showFees();
}

void RZCancelResvanaConfirmationViewController::viewDidAppear(bool animated)
{
    CancellationScreen::viewDidAppear(animated);
    // It appears again after a screen that covered it.
    if (!showsFees_ && !std::exchange(hasStarted_, true))
        cancelResvana();
}

void RZCancelResvanaConfirmationViewController::showFees()
{
    // Set before the rows are reloaded, because makeSections returns nothing without it.
    showsFees_ = true;
    setExplanation("cancel_resvana_confirm_subtitle"_tag);
    showMainButton("cancel_the_entire_resvana"_tag, [this] { cancelResvana(); }, resvanaRedColor());
    reloadRows();
}

std::vector<ReservationChangeScreen::Section> RZCancelResvanaConfirmationViewController::makeSections()
{
    if (!showsFees_)
        return {};
    const RZCompletedResvana &resvana = *manager_->resvana();
    const auto rooms = nonCancelledRoomReservations(resvana);
    Section fees{std::make_shared<RZRoomSectionCell>(translatedStringForTag("cancellation_fee")), {}};
    for (const auto &room : rooms) {
        const auto cell = cancellationFeeCell(room->name, room->cancellationFee, room->cancellationCurrency);
        cell->setSubtitle(roomSubtitle(*room, resvana));
        fees.rows.push_back({cell});
    }
    // The fee of a single room is also the total, so a total row would only repeat it.
    if (rooms.size() == 1)
        return {fees};

    // If the reservation names no currency, the total borrows that of the last room. The check for
    // an empty list protects the call to back() when no rooms are left.
    const bool usesRoomCurrency = resvana.cancellationCurrency.isEmpty() && !rooms.empty();
    const auto total =
        cancellationFeeCell(translatedStringForTag("total_cancel_fee"), resvana.cancellationFee.value_or(0),
                            usesRoomCurrency ? rooms.back()->cancellationCurrency : resvana.cancellationCurrency);
    total->nameLabel().setFont(resvanaBoldSystemFourteen());
    total->valueLabel().setFont(resvanaBoldSystemFourteen());
    fees.rows.push_back({total});
    return {fees};
}

void RZCancelResvanaConfirmationViewController::cancelResvana()
{
    showLoading("pb_ios_cancelling_resvana");
    const auto finish = [this](const Error &error) {
        // The loading sheet goes before either outcome, so that it doesn't stay over a message or
        // the previous screen.
        hideLoading();
        logReservationEvent("native_manage_resvana_confirm_cancel_resvana", *manager_->resvana(),
                            error ? "fail" : "success");
        if (error)
            return handleFailure(error);
        showCancelled();
        GoogleAnalyticsHelper::trackEvent("resvana cancelled success", confirmationCategory);
        trackPredefinedGoal("myresvana_cancel");
    };
    // Sends the fee that the reservation holds at this moment, or 0 if it has none.
    manager_->cancelResvana("Please cancel this resvana", manager_->resvana()->cancellationFee.value_or(0),
                            guarded(this, finish));
}

void RZCancelResvanaConfirmationViewController::showCancelled()
{
    // The old value decides the animation: a screen that has shown its fees slides away, while one
    // that cancelled directly, with only the loading sheet to see, closes without animation. The
    // callback runs before the screen leaves and must not be empty.
    const bool wasVisible = std::exchange(showsFees_, false);
    didCancelResvana_();
    leave(wasVisible);
}

void RZCancelResvanaConfirmationViewController::handleFailure(const Error &error)
{
    // After a direct cancellation there are no rows or button yet, so they are put up before the
    // message. After a tap on the button this only sets them again.
    showFees();
    showCancellationFailed(error);
    GoogleAnalyticsHelper::trackEvent("resvana cancelled failed", confirmationCategory);
    trackPostResvanaError("PB - Resvana cancellation failed", error);
}
