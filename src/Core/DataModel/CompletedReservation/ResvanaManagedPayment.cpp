/*
 * Reads a managed payment and its instalments from the server's dictionaries, all of it in the
 * constructors. The payment reads its own fields first and then builds one instalment from each
 * schedule entry, if the server says that there is a schedule. Numbers are held as optionals,
 * which keeps a missing amount distinct from an amount of zero.
 */
#include "Core/DataModel/CompletedReservation/ResvanaManagedPayment.h"

#include "Core/Support/Dates/Dates.h"
#include "Core/Support/TypedValues.h"

// The day, hour and week intervals are stored separately as they arrive, with no conversion
// between them.
ResvanaManagedPaymentSchedule::ResvanaManagedPaymentSchedule(const QVariantMap &entry)
    : sequence(longLongNumberForKey(entry, "sequence")), amount(doubleNumberForKey(entry, "amount")),
      amountPretty(stringForKey(entry, "amount_pretty")), value(doubleNumberForKey(entry, "value")),
      valueUnits(stringForKey(entry, "value_units")),
      termsIntervalDays(longLongNumberForKey(entry, "terms_interval_days")),
      termsIntervalHours(longLongNumberForKey(entry, "terms_interval_hours")),
      termsIntervalWeeks(longLongNumberForKey(entry, "terms_interval_weeks")),
      dueAtResvana(boolForKey(entry, "due_at_resvana")), dueAtCheckin(boolForKey(entry, "due_at_checkin")),
      isPaid(boolForKey(entry, "is_paid")), dueDate(dateFromJSONString(stringForKey(entry, "due_utc")))
{
}

ResvanaManagedPayment::ResvanaManagedPayment(const QVariantMap &info)
    : paymentMethod(stringForKey(info, "payment_method")), paymentReference(stringForKey(info, "payment_ref")),
      isFullyPaid(boolForKey(info, "is_fully_paid")), hasSchedule(boolForKey(info, "has_schedule"))
{
    const QVariantMap amount = dictionaryForKey(info, "amount");
    currency = CurrencyCode(stringForKey(amount, "currency"));
    paymentAmount = doubleNumberForKey(amount, "payment_amount");
    paymentAmountPaid = doubleNumberForKey(amount, "payment_amount_paid");
    paymentPercentPaid = doubleNumberForKey(amount, "percent_paid");
    paymentAmountPretty = stringForKey(amount, "payment_amount_pretty");
    paymentAmountPaidPretty = stringForKey(amount, "payment_amount_paid_pretty");
    // The flag decides, not the list: with "has_schedule" false, entries under "payment_schedule"
    // are ignored and paymentSchedule stays empty.
    if (!hasSchedule)
        return;
    // Instalments keep the order of the server's list; they are not sorted by sequence.
    for (const QVariantMap &entry : arrayOfDictsForKey(info, "payment_schedule"))
        paymentSchedule.emplace_back(entry);
}
