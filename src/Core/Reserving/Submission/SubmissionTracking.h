/*
 * Tracks one submission from sending to storing. Call willSend() first, then didFail() or
 * didReserve(), and didStore() after a success.
 */
#pragma once

#include "Core/Reserving/Submission/ResvanaOrder.h"

class RZCompletedResvana;
class ResvanaFailure;

// The events and goals of a submission. Their names differ a little between the paths.
class SubmissionTracking
{
public:
    // Copies nothing: the order and its stay must outlive this object, and the stay must not be
    // null.
    explicit SubmissionTracking(const ResvanaOrder &order) : order_(order), stay_(*order.stay) {}

    void willSend() const;
    void didFail(const ResvanaFailure &failure) const;
    void didReserve(const QString &number) const;
    // `stored` is null if the reservation wasn't downloaded.
    void didStore(const RZCompletedResvana &local, const RZCompletedResvana *stored, const Error &error) const;

private:
    bool isInstant() const { return order_.path == ResvanaOrder::Path::Instant; }
    bool isTablet() const { return order_.path == ResvanaOrder::Path::TabletForm; }
    // Instant orders share the phone's timer. The name depends only on the path, so the timer that
    // was started is the one stopped.
    QString timerName() const { return isTablet() ? "timer_bookcall_tablet" : "timer_bookcall_phone"; }
    bool isForLastNight() const;
    QString eventName(const QString &name) const { return isInstant() ? "instantResvana_" + name : name; }
    void trackFailureOfForm(const ResvanaFailure &failure) const;
    void trackInstantFailure(const ResvanaFailure &failure) const;
    void trackBadResponse(const QVariant &response) const;
    void trackResponseGoals() const;
    void trackSuccessGoals() const;
    void completeTrackingParameters() const;

    const ResvanaOrder &order_;
    // Not const, since completeTrackingParameters() writes to it.
    Resvana &stay_;
};
