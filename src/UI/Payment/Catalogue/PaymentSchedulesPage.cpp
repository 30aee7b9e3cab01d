/*
 * Fills a catalogue sheet with sample payment schedules, as they look before and after a
 * reservation is made. The first group shows the same direct payment details in three kinds of
 * cell, so their layouts can be compared. The second group builds managed instalments from
 * dictionaries and hands them to one schedule view. Both groups split the same amount, 300 euros,
 * into 30 and 70 percent.
 */
#include "Platform/Foundation/Calendar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Payment/Catalogue/Pages.h"
#include "UI/Payment/Schedule/RZDirectPaymentDetailsTableViewCell.h"
#include "UI/Payment/Schedule/RZPaymentDetailsCell.h"
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceCell.h"
#include "UI/Payment/Schedule/ResvanaPaymentScheduleView.h"

// The amounts and percentages are separate literals that must agree: 90 is 30 percent of 300, and
// 210 is 70 percent.
static RZDirectPaymentDetails sampleDirectPayment()
{
    using DueType = RZDirectPaymentSchedule::DueType;
    constexpr auto percentage = RZDirectPaymentValue::Unit::Percentage;
    // Relative to today, so the second instalment stays in the future whenever the page is opened.
    const QDateTime nextMonth = Calendar::today().addMonths(1).startOfDay();
    // The instalment due at reservation has an empty date; only the OnDate entry carries one.
    return {.shouldDisplaySchedule = true,
            .paymentSchedules = {{DueType::AtResvana, {"€ 90", 90}, 1, {}, 0, {percentage, 30}},
                                 {DueType::OnDate, {"€ 210", 210}, 2, nextMonth, 0, {percentage, 70}}}};
}

// Cell needs a default constructor and configureForSchedule with an entry and a formatter. That
// lets unrelated cell classes share this function.
template <class Cell>
static void addInstalmentRows(CatalogueSheet &sheet)
{
    const RZDirectPaymentScheduleFormatter formatter(CurrencyCode("EUR"));
    const RZDirectPaymentDetails details = sampleDirectPayment();
    StaticRowsTable::Cells cells;
    for (const RZDirectPaymentSchedule &entry : details.paymentSchedules) {
        const auto cell = std::make_shared<Cell>();
        cell->configureForSchedule(entry, formatter);
        cells.push_back(cell);
    }
    sheet.add(std::make_shared<StaticRowsTable>(cells));
}

// The amount is display text and is not calculated from the share, so callers must pass a matching
// pair.
static ResvanaManagedPaymentSchedule sampleInstalment(int share, const QString &amount, bool isPaid)
{
    // The paid instalment gets the earlier date, which keeps the sample in a plausible order.
    return ResvanaManagedPaymentSchedule({{"value", share},
                                          {"value_units", "percentage"},
                                          {"amount_pretty", amount},
                                          {"is_paid", isPaid},
                                          {"due_utc", isPaid ? "2030-04-02 12:00:00" : "2030-05-26 12:00:00"}});
}

void showPaymentSchedules(CatalogueSheet &sheet)
{
    sheet.card("Before reserving");
    addInstalmentRows<RZPaymentScheduleSequenceCell>(sheet);
    addInstalmentRows<RZPaymentDetailsCell>(sheet);
    // Unlike the cells above, this one takes the whole details, so a single row covers both
    // instalments.
    const auto summary = std::make_shared<RZDirectPaymentDetailsTableViewCell>();
    summary->setDirectPaymentDetails(sampleDirectPayment());
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{summary}));

    sheet.card("After reserving");
    const auto instalments = std::make_shared<ResvanaPaymentScheduleView>();
    instalments->setupWithPaymentSchedules({sampleInstalment(30, "€ 90", true), sampleInstalment(70, "€ 210", false)});
    sheet.add(instalments);
}
