/*
 * Answers questions about the reservations in the aggregate store: which are current or upcoming,
 * which stay is in progress, and which properties are booked. Results are computed at each call,
 * except the check-in dates that lastCheckinDate() reads, which are kept until the store announces
 * an update.
 */
#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

const std::shared_ptr<ResvanaCloudQueryingHelper> &ResvanaCloudQueryingHelper::sharedHelper()
{
    return singleton([] { return std::make_shared<ResvanaCloudQueryingHelper>(AggregateResvanaCloud::instance()); });
}

ResvanaCloudQueryingHelper::ResvanaCloudQueryingHelper(std::shared_ptr<const AggregateResvanaCloud> store)
    : resvanaCloud_(std::move(store)),
      changes_(NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                           [this](const auto &) { checkinDates_.reset(); }))
{
}

CompletedResvanas ResvanaCloudQueryingHelper::currentResvanas() const
{
    return filtered(resvanaCloud_->resvanas(), [](const auto &each) { return each->isCurrent(); });
}

CompletedResvanas ResvanaCloudQueryingHelper::currentAndUpcomingResvanas() const
{
    return filtered(resvanaCloud_->resvanas(),
                    [](const auto &each) { return each->isUpcoming() || each->isCurrent(); });
}

// A stay from 3 to 5 May is found on 3 and 4 May; on 5 May, one that begins that day is found
// instead. If stays overlap, the earliest check-in wins. Null if there is none.
std::shared_ptr<RZCompletedResvana> ResvanaCloudQueryingHelper::inStayResvana() const
{
    CompletedResvanas current = currentResvanas();
    std::ranges::stable_sort(current, {}, &RZCompletedResvana::checkin);
    const auto found = std::ranges::find_if(current, [today = Calendar::today()](const auto &each) {
        return each->checkin == today || (each->checkin < today && today < each->checkout);
    });
    return found == current.end() ? nullptr : *found;
}

std::map<qint64, QDate> ResvanaCloudQueryingHelper::lastCheckinDates() const
{
    std::map<qint64, QDate> dates;
    for (const auto &resvana : resvanaCloud_->resvanas()) {
        if (resvana->cancelled || !resvana->checkin.isValid())
            continue;
        // try_emplace() leaves an existing date alone, so check-ins on 10 June and 3 May at one
        // property give 3 May.
        QDate &earliest = dates.try_emplace(*resvana->hotelIdentifier, resvana->checkin).first->second;
        earliest = std::min(earliest, resvana->checkin);
    }
    return dates;
}

std::vector<qint64> ResvanaCloudQueryingHelper::bookedHotelIDs() const
{
    const auto dates = lastCheckinDates();
    auto ids = mapped(dates, [](const auto &entry) { return entry.first; });
    // Latest date first. Equal dates keep the map's ascending order: 2 and 7 on 3 May and 5 on 10
    // June give 5, 2, 7.
    std::ranges::stable_sort(ids, std::greater(), [&](qint64 id) { return dates.at(id); });
    return ids;
}

QDate ResvanaCloudQueryingHelper::lastCheckinDate(const Hotel &hotel) const
{
    if (!checkinDates_)
        checkinDates_ = lastCheckinDates();
    const auto found = checkinDates_->find(hotel.hotel_id);
    return found == checkinDates_->end() ? QDate() : found->second;
}
