/*
 * Finds the reservation behind a message thread, first among the stored ones and otherwise by
 * authorising the thread and adding the reservation with the number and PIN that this yields.
 * find() can be called repeatedly: a stored reservation is reported each time, while a running
 * search isn't started twice. Both ways end in set(), which keeps the result and then tells the
 * owner.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"

ThreadReservation::ThreadReservation(std::shared_ptr<P2GMessageThreadViewModel> thread, std::function<void()> changed)
    : thread_(std::move(thread)), changed_(std::move(changed))
{
}

void ThreadReservation::find()
{
    const auto cloud = AggregateResvanaCloud::instance();
    if (const auto stored = cloud->storedResvanaWithIdentifier(thread_->threadIdentifier()))
        return set(stored);
    // The exchange comes last, so the flag is raised only when a search really starts. A call made
    // while the thread is still null leaves later calls free to search.
    if (!thread_->thread() || resvana_ || std::exchange(isFinding_, true))
        return;
    const auto ended = guarded(this, [this](const std::shared_ptr<RZCompletedResvana> &resvana, const Error &) {
        // Cleared on failure too, so that find() can try again.
        isFinding_ = false;
        if (resvana)
            set(resvana);
    });
    P2GMessageThreadsViewModel::sharedModel().authorise(
        thread_->threadIdentifier(), [cloud, ended](const P2GResvanaNumberPinPair &pair, const Error &error) {
            if (error)
                ended(nullptr, error);
            else
                cloud->addResvana(pair.resvanaNumber, pair.pinCode, ended);
        });
}

void ThreadReservation::refresh() const
{
    if (resvana_)
        AggregateResvanaCloud::instance()->refreshResvana(*resvana_);
}

void ThreadReservation::set(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    // Stored before the callback runs, so the callback already reads the new reservation.
    resvana_ = resvana;
    changed_();
}

bool ThreadReservation::isStayOver() const
{
    return resvana_ && (resvana_->cancelled || resvana_->isPast());
}

QString ThreadReservation::phoneNumber() const
{
    // The thread's own number takes precedence over that of the reservation's hotel.
    if (const auto &thread = thread_->thread(); thread && !thread->hotelPhone.isEmpty())
        return thread->hotelPhone;
    return resvana_ && resvana_->hotel ? resvana_->hotel->phoneNumber : QString();
}
