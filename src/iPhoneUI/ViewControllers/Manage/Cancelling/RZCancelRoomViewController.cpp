/*
 * Cancels a single room after a question in an action sheet. The button opens the sheet with the
 * room's policy, its destructive button starts the request with the fee known at that moment, and
 * success leads to showCancelled. Loading the fees can lead there too, when the room turns out to
 * be cancelled already. changeHasBeenConfirmed_ then switches the rows from policy and fee to the
 * charged amount.
 */
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelRoomViewController.h"

#include "Core/Managing/ChangeEvents.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationCells.h"

static constexpr const char *cancelCategory = "Manage resvana cancel";

RZCancelRoomViewController::RZCancelRoomViewController(std::shared_ptr<RZRemoteResvanaManager> manager,
                                                       std::shared_ptr<const RZRoomReservation> room,
                                                       std::function<void()> didCancelRoom)
    : CancellationScreen("cancel_room"_tag, "Manage resvana cancel room", std::move(manager)), room_(std::move(room)),
      didCancelRoom_(std::move(didCancelRoom))
{
}

void RZCancelRoomViewController::viewDidLoad()
{
    CancellationScreen::viewDidLoad();
    setExplanation("cancel_room_confirm_subtitle"_tag);
    showMainButton("cancel_room"_tag, [this] { askToConfirm(); }, resvanaRedColor());
}

// Closes an open question with its cancel index, which askToConfirm's handler doesn't take for
// consent.
void RZCancelRoomViewController::viewWillDisappear(bool animated)
{
    CancellationScreen::viewWillDisappear(animated);
    // The screen also closes by itself, when the fee can't be loaded.
    if (const auto question = question_.lock())
        question->dismissWithClickedButtonIndex(question->cancelButtonIndex(), animated);
}

std::vector<ReservationChangeScreen::Section> RZCancelRoomViewController::makeSections()
{
    if (changeHasBeenConfirmed_)
        return chargedFeeSections(chargedFee_, room_->cancellationCurrency);
    return {{std::make_shared<RZRoomSectionCell>(room_->name, roomSubtitle(*room_, *manager_->resvana())),
             {{std::make_shared<RZTextTableViewCell>(room_->cancellationPolicy)},
              {cancellationFeeCell(translatedStringForTag("cancellation_fee"), room_->cancellationFee,
                                   room_->cancellationCurrency)}}}};
}

void RZCancelRoomViewController::didLoadFees()
{
    // The room can have been cancelled before, and then there is nothing left to ask.
    if (room_->isCancelled)
        showCancelled();
    else
        reloadRows();
}

void RZCancelRoomViewController::askToConfirm()
{
    // The fee is copied when the question is put, so the request carries the amount known at that
    // moment even if the room's data changes meanwhile.
    const auto clicked = [this, fee = room_->cancellationFee](RKActionSheet &sheet, int index) {
        if (index == sheet.destructiveButtonIndex())
            cancelRoom(fee);
    };
    const auto question = std::make_shared<RKActionSheet>(
        room_->cancellationPolicy, translatedStringForTag("confirm_cancel_room_no"),
        translatedStringForTag("confirm_cancel_room_ok"), QStringList(), guarded(this, clicked));
    // Kept weakly, so that viewWillDisappear can close a sheet that is still open without keeping
    // a closed one alive.
    question_ = question;
    question->showInView(*view());
    GoogleAnalyticsHelper::trackEvent("confirmation shown", cancelCategory);
}

void RZCancelRoomViewController::cancelRoom(double confirmedFee)
{
    showLoading("pb_ios_cancelling_resvana");
    // Stored before the request, because makeSections shows it once the cancellation succeeded.
    chargedFee_ = confirmedFee;
    const auto finish = [this](const Error &error) {
        hideLoading();
        logReservationEvent("native_manage_resvana_request_cancel_room", *manager_->resvana(),
                            error ? "fail" : "success");
        // Success returns here, so the lines below run for failures alone.
        if (!error)
            return showCancelled();
        showCancellationFailed(error);
        GoogleAnalyticsHelper::trackEvent("room cancelled failed", cancelCategory);
        trackPostResvanaError("PB - Room cancellation failed", error);
    };
    manager_->cancelRoomReservation(*room_, {}, confirmedFee, guarded(this, finish));
}

void RZCancelRoomViewController::showCancelled()
{
    const QString email = manager_->resvana()->guest_email;
    // Set before the rows are reloaded, since makeSections and showsFees depend on it.
    changeHasBeenConfirmed_ = true;
    reloadRows();
    hideMainButton();
    showOutcome([email] { return Explanation{translatedStringForTag("pb_ios_room_cancelled", email), email}; });
    addDoneNavbarButton([this] { leave(); });
    didCancelRoom_();
    GoogleAnalyticsHelper::trackEvent("room cancelled successfully", cancelCategory);
}
