/*
 * Keeps the fees of a cancellation current while its screen is visible. Each appearance and each
 * return to the foreground starts loadFees, which disables the main button until an answer allows
 * a cancellation. The answer leads to didLoadFees, to showCancelled if the reservation turns out
 * to be cancelled already, or to a message that closes the screen. Subclasses decide through
 * showsFees whether any of this applies.
 */
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationScreen.h"

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationCells.h"

CancellationScreen::CancellationScreen(TranslationTag title, const QString &analyticsName,
                                       std::shared_ptr<RZRemoteResvanaManager> manager)
    : ReservationChangeScreen(title, analyticsName), manager_(std::move(manager))
{
}

void CancellationScreen::viewWillAppear(bool animated)
{
    ReservationChangeScreen::viewWillAppear(animated);
    loadFees();
    // Observed only between appearing and disappearing, so a covered screen doesn't load fees.
    // Appearing again replaces the subscription.
    returnToForeground_ = NotificationCenter::observe(UIApplicationWillEnterForegroundNotification,
                                                      [this](const Notification &) { loadFees(); });
}

void CancellationScreen::viewWillDisappear(bool animated)
{
    ReservationChangeScreen::viewWillDisappear(animated);
    returnToForeground_.end();
}

std::vector<ReservationChangeScreen::Section> CancellationScreen::chargedFeeSections(double fee,
                                                                                     const QString &currency)
{
    if (fee <= 0)
        return {};
    return {{nullptr, {{cancellationFeeCell(translatedStringForTag("cancellation_fee"), fee, currency)}}}};
}

void CancellationScreen::showCancellationFailed(const Error &error)
{
    // The rows are rebuilt before the message opens, so they are up to date behind it.
    reloadRows();
    TranslationTag reason = "pb_ios_cancel_resvana_error_subtitle"_tag;
    // A changed fee is checked first, as it is the more specific reason. Being offline comes next,
    // and the general text covers the rest.
    if (hasPriceRisen(error))
        reason = "cancellation_fee_changed"_tag;
    else if (!ApplicationServices::shared().online())
        reason = "no_internet_message"_tag;
    showMessage(translatedStringForTag(reason), translatedStringForTag("pb_ios_cancel_resvana_error_title"));
}

void CancellationScreen::loadFees()
{
    if (!showsFees())
        return;
    mainButton().setEnabled(false);
    loadChangeInfo(*manager_, [this](const ReservationChangeInfo &info, const Error &error) {
        // Asked again because the state may have changed while the request was on its way. A late
        // answer must not touch a screen that no longer shows fees.
        if (!showsFees())
            return;
        if (isAlreadyCancelledError(error)) {
            manager_->resvana()->cancellationFee.reset(); // what was charged elsewhere isn't known
            manager_->refreshStoredResvana();
            return showCancelled();
        }
        if (error) {
            // The button stays disabled after a failed load, since the fee on the screen may be
            // out of date. Closing the message leaves the screen.
            return showMessage(translatedStringForTag("data_error_message"), translatedStringForTag("data_error"),
                               translatedStringForTag("OK"), {}, guarded(this, [this](int) { leave(); }));
        }
        mainButton().setEnabled(info.canCancel); // the stay may have begun since the screen below was loaded
        didLoadFees();
    });
}
