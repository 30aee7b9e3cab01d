/*
 * Chooses the translated texts and the price shown for one instalment of a direct payment. The
 * text methods are static and depend on the instalment alone; the price also needs the hotel's
 * currency, which the constructor stores. Between them the texts branch on the due type, on
 * whether the due date is valid and on whether there is a percentage. An instalment without a
 * valid date is handed from dueStringForSchedule to youWillPayOnSomeDateStringForSchedule.
 */
#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"

using PaymentDueType = RZDirectPaymentSchedule::DueType;

RZDirectPaymentScheduleFormatter::RZDirectPaymentScheduleFormatter(CurrencyCode hotelCurrencyCode)
    : hotelCurrencyCode_(std::move(hotelCurrencyCode))
{
}

QString RZDirectPaymentScheduleFormatter::sequenceStringForSchedule(const RZDirectPaymentSchedule &entry)
{
    const std::optional<int> share = entry.percentageDue();
    // Without a percentage the text is the same whatever the sequence.
    if (!share)
        return translatedStringForTag("payment_without_share");
    switch (entry.sequence) {
    case 1: return translatedStringForTag("ios_bp_pay_schedule_first_bs3", *share);
    case 2: return translatedStringForTag("ios_bp_pay_schedule_second_bs3", *share);
    // Takes the third instalment and later ones, but also a sequence of 0.
    default: return translatedStringForTag("ios_bp_pay_schedule_next_bs3", *share);
    }
}

QString RZDirectPaymentScheduleFormatter::dueStringForSchedule(const RZDirectPaymentSchedule &entry)
{
    if (entry.dueType == PaymentDueType::AtResvana)
        return translatedStringForTag("ios_bp_pay_schedule_due_today_bs3");
    // A payment at check-in comes this far too: with a valid date it gets the date text below,
    // without one the fallback gives it the during-stay text.
    if (!entry.dueDate.isValid())
        return youWillPayOnSomeDateStringForSchedule(entry);
    return translatedStringForTag("ios_bp_pay_schedule_due_date_bs3", dayMonthYearText(entry.dueDate));
}

QString RZDirectPaymentScheduleFormatter::youWillPayOnSomeDateStringForSchedule(const RZDirectPaymentSchedule &entry)
{
    if (entry.dueType == PaymentDueType::AtResvana)
        return translatedStringForTag("ios_bp_direct_payment_today_payment");
    // Tested before the date, so a payment at check-in gets this text even if its date is valid.
    if (entry.dueType == PaymentDueType::AtCheckIn)
        return translatedStringForTag("ios_bp_direct_payment_during_stay_payment");
    if (!entry.dueDate.isValid())
        return translatedStringForTag("payment_later");
    return translatedStringForTag("ios_bp_direct_payment_date_payment", dayMonthYearText(entry.dueDate));
}

QString RZDirectPaymentScheduleFormatter::summaryForSchedule(const RZDirectPaymentSchedule &entry)
{
    const std::optional<int> share = entry.percentageDue();
    if (!share)
        return {};
    if (entry.dueType == PaymentDueType::AtResvana)
        return translatedStringForTag("ios_bp_pay_schedule_due_today_bs2", *share);
    if (!entry.dueDate.isValid())
        return translatedStringForTag("payment_share_due_later", *share);
    return translatedStringForTag("ios_bp_pay_schedule_due_date_bs2", *share, dayMonthYearText(entry.dueDate));
}

QString RZDirectPaymentScheduleFormatter::priceStringForSchedule(const RZDirectPaymentSchedule &entry) const
{
    const RZPriceValue &price = entry.priceValue;
    // A raw value is converted from the hotel's currency; without one the ready-made text is shown
    // unconverted.
    return price.rawValue ? formatPriceConverted(hotelCurrencyCode_, *price.rawValue) : price.localizedValue;
}
