/*
 * Turns a reservation's direct payment schedule into table rows. Without a schedule to display
 * there are none; otherwise the hotel decides between a title with one row per instalment and a
 * single cell for the whole schedule. The experiment variant that allows a closing note under the
 * instalments also decides whether the form has its separate section.
 */
#include "iPadUI/Reserving/Overview/PaymentScheduleRows.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/PaymentScheduleDisplay.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Schedule/RZDirectPaymentDetailsTableViewCell.h"
#include "UI/Payment/Schedule/RZPaymentDetailsCell.h"
#include "iPadUI/Reserving/Editable/FormRows.h"
#include "iPadUI/Reserving/Editable/FormTextCell.h"

namespace {

constexpr std::string_view transferExperiment = "payment_transfer_by_resvana_clarity_p2_ipad";
constexpr std::string_view scheduleExperiment = "rmp_properties_payment_schedule_clarity_ipad";

std::shared_ptr<RZDataSourceField> scheduleTextRow(TranslationTag tag, const UIFont &font, const QColor &color)
{
    const auto cell = std::make_shared<FormTextCell>(translatedStringForTag(tag));
    cell->label().setFont(font);
    cell->label().setTextColor(color);
    cell->setSeparatorInset({});
    return rowWithCell(cell);
}

RZDataSourceField::Fields instalmentRows(const RZDirectPaymentDetails &details, const CurrencyCode &currency)
{
    RZDataSourceField::Fields rows{
        scheduleTextRow("ios_bp_direct_payment_schedule_title_1"_tag, resvanaBodyMedium(), resvanaNavyBlueColor())};
    const RZDirectPaymentScheduleFormatter formatter(currency);
    for (const RZDirectPaymentSchedule &entry : details.paymentSchedules) {
        const auto cell = std::make_shared<RZPaymentDetailsCell>();
        cell->configureForSchedule(entry, formatter);
        rows.push_back(rowWithCell(cell));
    }
    // Three instalments give four rows with the title, and five with this note. It needs a variant
    // other than 0, while hasPaymentScheduleSection() needs 0, so one variant never gives both.
    if (trackVariant(scheduleExperiment) != 0 && !details.isFullyPaidAtResvana())
        rows.push_back(scheduleTextRow("ios_bp_pay_schedule_notification"_tag, resvanaBody(), resvanaGrayColor()));
    return rows;
}

} // namespace

RZDataSourceField::Fields paymentScheduleRows(const Resvana &stay)
{
    if (!stay.shouldDisplayPaymentSchedule())
        return {};
    // The details are dereferenced here, so this has to stay below the
    // shouldDisplayPaymentSchedule() check.
    const RZDirectPaymentDetails &details = *stay.directPaymentDetails();
    if (mustShowPaymentScheduleAsPaymentDetails(*stay.hotel()))
        return instalmentRows(details, stay.hotel()->currencyCode);
    const auto cell = std::make_shared<RZDirectPaymentDetailsTableViewCell>();
    cell->setDirectPaymentDetails(details);
    cell->setSeparatorInset({});
    return {rowWithCell(cell)};
}

bool hasPaymentScheduleSection(const Hotel &hotel)
{
    return trackVariant(scheduleExperiment) == 0 && !hotel.usesTransferByResvana;
}

void trackPaymentScheduleStages(const Resvana &stay)
{
    // The exposure is recorded whatever the hotel. Stage 2 of this experiment needs a hotel that
    // uses the transfer, and stage 2 of the other needs payment details.
    trackExposure(transferExperiment);
    if (stay.hotel()->usesTransferByResvana)
        trackStage(2, transferExperiment);
    if (stay.directPaymentDetails())
        trackStage(2, scheduleExperiment);
}
