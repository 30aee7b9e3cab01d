/*
 * Parses a payment plan and answers questions about it. Instalments are read one by one and then
 * sorted by sequence; zero entries can be added later and are placed by hand, not sorted. An
 * experiment decides whether the instalments themselves or just the display flag tell if a stay is
 * fully paid at reservation.
 */
#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"

#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <algorithm>
#include <cmath>

RZDirectPaymentSchedule RZDirectPaymentSchedule::withDictionary(const QVariantMap &entry)
{
    using Unit = RZDirectPaymentValue::Unit;
    const QString unit = stringForKey(entry, "value_units");
    RZDirectPaymentSchedule schedule{
        .priceValue = {stringForKey(entry, "amount_pretty"), doubleNumberForKey(entry, "amount")},
        .sequence = intForKey(entry, "sequence"),
        .value = {unit == "percentage"     ? Unit::Percentage
                      : unit == "absolute" ? Unit::Absolute
                                           : Unit::Unknown,
                  doubleForKey(entry, "value")}};
    // An instalment due at reservation keeps the defaults: that due type, no date and a zero
    // interval.
    if (boolForKey(entry, "due_at_resvana"))
        return schedule;
    schedule.dueType = boolForKey(entry, "due_at_checkin") ? DueType::AtCheckIn : DueType::OnDate;
    schedule.dueBeforeCheckInSeconds = doubleForKey(entry, "terms_interval_seconds");
    schedule.dueDate = dateFromEpochSeconds(doubleNumberForKey(entry, "due_epoch"));
    return schedule;
}

std::optional<int> RZDirectPaymentSchedule::percentageDue() const
{
    if (value.unit != RZDirectPaymentValue::Unit::Percentage || !hasPositiveValue())
        return {};
    // The check above also rules out a missing value, so the dereference holds. A share of 33.5
    // gives 34 and one of 250 gives 100.
    return int(std::lround(std::min(*value.value, 100.0)));
}

std::optional<RZDirectPaymentDetails> RZDirectPaymentDetails::withDictionary(const QVariantMap &details)
{
    if (details.isEmpty())
        return {};
    RZDirectPaymentDetails payment;
    payment.isManagedPaymentOnly = boolForKey(details, "is_only_rmp");
    payment.shouldDisplaySchedule = boolForKey(details, "show_schedule");
    for (const QVariantMap &method : arrayOfDictsForKey(details, "payment_methods")) {
        if (!method.isEmpty())
            payment.paymentMethods.push_back({intForKey(method, "creditcard_id"), boolForKey(method, "cvc_required")});
    }
    for (const QVariantMap &entry : arrayOfDictsForKey(details, "schedule")) {
        if (!entry.isEmpty())
            payment.paymentSchedules.push_back(RZDirectPaymentSchedule::withDictionary(entry));
    }
    // Stable, so that entries with equal sequence numbers keep the order in which they arrived.
    std::ranges::stable_sort(payment.paymentSchedules, {}, &RZDirectPaymentSchedule::sequence);
    return payment;
}

bool RZDirectPaymentDetails::isFullyPaidAtResvana() const
{
    if (!isPaymentScheduleClear())
        return !shouldDisplaySchedule;
    // Looks at the share, not the amount: an entry of 20 percent at check-in makes this false. An
    // empty schedule counts as fully paid.
    return std::ranges::none_of(paymentSchedules, [](const RZDirectPaymentSchedule &entry) {
        return entry.dueType != RZDirectPaymentSchedule::DueType::AtResvana && entry.hasPositiveValue();
    });
}

void RZDirectPaymentDetails::insertZeroDirectPaymentDetails()
{
    using DueType = RZDirectPaymentSchedule::DueType;
    const auto isMissing = [this](DueType type) {
        return std::ranges::find(paymentSchedules, type, &RZDirectPaymentSchedule::dueType) == paymentSchedules.end();
    };
    const auto nothing = [](DueType type) { return RZDirectPaymentSchedule{type, {"0", 0}}; };
    // Goes to the front, and the check-in entry to the back, to keep the chronological order. A
    // plan with one dated instalment becomes reservation, date, check-in; a second call adds
    // nothing.
    if (isMissing(DueType::AtResvana))
        paymentSchedules.insert(paymentSchedules.begin(), nothing(DueType::AtResvana));
    if (isMissing(DueType::AtCheckIn))
        paymentSchedules.push_back(nothing(DueType::AtCheckIn));
}

bool isPaymentScheduleClear()
{
    return trackVariant(tagForDevice("rmp_properties_payment_schedule_clarity")) != 0;
}
