/*
 * Keeps a manager for the last confirmed reservation and loads what can be changed about it,
 * calling changed_ when either is news. A change in the store matters if it brings another
 * reservation object, a new day repeats the request, and a change of connection repeats it after a
 * failure. They meet in updateReservationChangeInfo(), which reports once when loading starts and
 * again when the answer is in.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterLatestResvanaDataSource.h"

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Trips/Trips.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

RZHelpCenterLatestResvanaDataSource::RZHelpCenterLatestResvanaDataSource(std::function<void()> changed)
    : changed_(std::move(changed))
{
    storeChanges_ =
        NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, [this](const auto &) { storeChanged(); });
    dayChanges_ = Calendar::observeToday([this] { updateReservationChangeInfo(); });
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification, [this](const auto &) { retry(); });
    storeChanged();
}

// The store replaces a reservation whenever it downloads it again, as it does after a change or a cancellation.
void RZHelpCenterLatestResvanaDataSource::storeChanged()
{
    // Compares objects, not reservation numbers, so a new download of the same reservation gets a
    // new manager and a new request. Without a reservation before or after, nothing is reported.
    const auto latest = lastConfirmedResvana();
    if (latest == resvana())
        return;
    manager_ = latest ? std::make_shared<RZRemoteResvanaManager>(latest) : nullptr;
    updateReservationChangeInfo();
}

void RZHelpCenterLatestResvanaDataSource::retry()
{
    if (didFail_)
        updateReservationChangeInfo();
}

void RZHelpCenterLatestResvanaDataSource::updateReservationChangeInfo()
{
    didFail_ = false;
    optionsBeingLoaded_ = manager_ && !manager_->resvana()->cancelled;
    if (optionsBeingLoaded_) {
        const auto finish = [this, asked = manager_.get()](const ReservationChangeInfo &, const Error &error) {
            // The reservation was replaced in the meantime. Its successor has a request of its
            // own, whose state this answer must not overwrite.
            if (manager_.get() != asked)
                return;
            optionsBeingLoaded_ = false;
            // That the reservation is already cancelled is an answer, not a failure, so retry()
            // doesn't ask again.
            didFail_ = bool(error) && !isAlreadyCancelledError(error);
            changed_();
        };
        manager_->getHotelReservationChangeInfo(guarded(this, finish));
    }
    changed_();
}
