/*
 * Turns payment details into the texts that the schedule views share, building the whole schedule
 * line by line from the single entries.
 */
#include "UI/Payment/Schedule/PaymentScheduleTexts.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString formattedSchedule(const RZDirectPaymentSchedule &entry)
{
    AttributedString summary = RZDirectPaymentScheduleFormatter::summaryForSchedule(entry);
    // The share is found by its text, such as "30%", so it must be written the same way in the
    // summary.
    summary.addAttributesTo(QString::number(entry.percentageDue().value_or(0)) + u'%', {.font = resvanaBodyMedium()});
    return summary;
}

AttributedString formattedSchedules(const RZDirectPaymentDetails &details)
{
    AttributedString lines;
    for (const RZDirectPaymentSchedule &entry : details.paymentSchedules) {
        const AttributedString line = formattedSchedule(entry);
        // The break goes in front of a line with text, so entries without a summary leave no blank
        // lines.
        if (!lines.isEmpty() && !line.isEmpty())
            lines.append(QString(u'\n'));
        lines.append(line);
    }
    return lines;
}

QString payScheduleNotification(const RZDirectPaymentDetails &details)
{
    return details.isFullyPaidAtResvana() ? QString() : translatedStringForTag("ios_bp_pay_schedule_notification");
}
