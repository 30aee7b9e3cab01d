/*
 * Checks how a payment schedule is worded and how it appears in a table section, in a single cell
 * and on a catalogue page. Most tests parse their schedule with detailsWith from two shared
 * instalments: a percentage deposit due today and a fixed rest without a date. The texts are
 * compared directly through the formatter or looked up on the opened view.
 */
#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Payment/Catalogue/Pages.h"
#include "UI/Payment/Schedule/RZPaymentScheduleCell.h"
#include "UI/Payment/Schedule/RZPaymentScheduleDataSource.h"
#include "UI/ScreensUnderTest.h"

class PaymentScheduleTests : public ScreensUnderTest
{
protected:
    static RZDirectPaymentDetails detailsWith(const QVariantList &schedule)
    {
        return *RZDirectPaymentDetails::withDictionary({{"show_schedule", true}, {"schedule", schedule}});
    }

    // The share of 29.5 is shown as 30% in the expected texts, so this entry covers rounding too.
    const QVariantMap deposit{
        {"sequence", 1}, {"amount", 90}, {"due_at_resvana", true}, {"value", 29.5}, {"value_units", "percentage"}};
    const QVariantMap undatedRest{{"sequence", 2}, {"amount", 180}, {"value", 180}, {"value_units", "absolute"}};
};

TEST_F(PaymentScheduleTests, ShowsShareOnlyForPercentageAndNoDateIfAbsent)
{
    using Formatter = RZDirectPaymentScheduleFormatter;
    const auto entries = detailsWith({deposit, undatedRest}).paymentSchedules;
    EXPECT_EQ(Formatter::sequenceStringForSchedule(entries[0]), "First payment (30%)");
    EXPECT_EQ(Formatter::dueStringForSchedule(entries[0]), "Due today");
    // Without a percentage there is neither a share nor an ordinal, even though the sequence of
    // this entry is 2.
    EXPECT_EQ(Formatter::sequenceStringForSchedule(entries[1]), "Payment");
    EXPECT_EQ(Formatter::dueStringForSchedule(entries[1]), "You pay later");
    EXPECT_EQ(Formatter::summaryForSchedule(entries[1]), "");
}

TEST_F(PaymentScheduleTests, ListsInstalmentsOnlyWhileThereIsSchedule)
{
    const auto section = std::make_shared<RZPaymentScheduleDataSource>(*Resvana::currentResvana());
    // Before it receives any details, the section must be absent altogether, not present and
    // empty.
    EXPECT_EQ(section->numberOfSections(), 0);
    const RZDirectPaymentDetails details = detailsWith({deposit, undatedRest});
    section->updateDirectPaymentDetails(&details);

    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667), UITableViewStyle::Grouped);
    // Comes before the section is made the data source, because the table can only reuse kinds of
    // views that it knows when cells are requested.
    section->registerReusableViewsWithTableView(*table);
    table->setDataSource(section);
    table->setDelegate(section);
    driver.open(table);
    EXPECT_TRUE(driver.sees("First payment (30%)"));
    EXPECT_TRUE(driver.sees("We'll notify you"));

    // Null takes the schedule away again, and the count has to fall back to 0 instead of keeping
    // the earlier instalments.
    section->updateDirectPaymentDetails(nullptr);
    EXPECT_EQ(section->numberOfSections(), 0);
}

TEST_F(PaymentScheduleTests, BindsServerDrivenCell)
{
    const auto cell = std::make_shared<RZPaymentScheduleCell>(detailsWith({deposit}), 375);
    // Measured before the cell is opened in a window, so construction with the width of 375 must
    // already have given it its height.
    EXPECT_GT(cell->frame().height(), 60);
    driver.open(std::static_pointer_cast<UIView>(cell));
    EXPECT_TRUE(driver.sees("30% due today"));
}

TEST_F(PaymentScheduleTests, MarksPaidInstalments)
{
    driver.open(std::make_shared<CatalogueSheet>("Schedules", showPaymentSchedules));
    EXPECT_TRUE(driver.sees("PAID"));
    Driver::saveScreenshot("payment-schedules");
}
