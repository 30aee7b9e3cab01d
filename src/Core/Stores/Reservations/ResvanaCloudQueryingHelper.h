#pragma once

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"

// Queries on the reservation store for screens outside the reservation list. Main thread only.
class ResvanaCloudQueryingHelper : public ReservedHotels
{
public:
    static const std::shared_ptr<ResvanaCloudQueryingHelper> &sharedHelper();
    explicit ResvanaCloudQueryingHelper(std::shared_ptr<const AggregateResvanaCloud> store);

    CompletedResvanas currentResvanas() const;
    CompletedResvanas currentAndUpcomingResvanas() const;
    // The stay that the user is on today, or null.
    std::shared_ptr<RZCompletedResvana> inStayResvana() const;
    // The earliest check-in at each property, ignoring cancelled reservations.
    std::map<qint64, QDate> lastCheckinDates() const;
    // The properties of lastCheckinDates(), latest date first.
    std::vector<qint64> bookedHotelIDs() const;

    QDate lastCheckinDate(const Hotel &hotel) const override;

private:
    const std::shared_ptr<const AggregateResvanaCloud> resvanaCloud_;
    mutable std::optional<std::map<qint64, QDate>> checkinDates_; // cached, because every search result asks
    Subscription changes_;
};
