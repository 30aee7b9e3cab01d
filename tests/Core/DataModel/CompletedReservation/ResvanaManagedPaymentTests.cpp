/*
 * Reads ResvanaManagedPayment from response dictionaries and checks the schedule, the paid part
 * and the fields left unset when the response lacks them. managedPayment() gives a small response:
 * an amount without a paid part, and one instalment that is there whether or not the schedule is
 * announced.
 */
#include "Core/DataModel/CompletedReservation/ResvanaManagedPayment.h"

#include <gtest/gtest.h>

#include <QTimeZone>

static ResvanaManagedPayment managedPayment(const char *currency, bool hasSchedule)
{
    const QVariantMap instalment{{"is_paid", "1"}, {"due_utc", "2030-05-26 00:00:00"}};
    return ResvanaManagedPayment({{"amount", QVariantMap{{"currency", currency}, {"payment_amount", 300}}},
                                  {"has_schedule", hasSchedule},
                                  {"payment_schedule", QVariantList{instalment}}});
}

TEST(ResvanaManagedPaymentTests, ReadsScheduleOnlyIfAnnounced)
{
    // The instalment is in the dictionary here too; has_schedule alone decides whether it is read.
    EXPECT_TRUE(managedPayment("EUR", false).paymentSchedule.empty());
    const auto schedule = managedPayment("EUR", true).paymentSchedule;
    ASSERT_EQ(schedule.size(), 1u);
    // The text "1" counts as true, and due_utc, which names no zone, is taken as UTC.
    EXPECT_TRUE(schedule.front().isPaid);
    EXPECT_EQ(schedule.front().dueDate, QDate(2030, 5, 26).startOfDay(QTimeZone::utc()));
}

TEST(ResvanaManagedPaymentTests, ReadsPaidPartAndLeavesMissingAmountsUnset)
{
    const QVariantMap amount{{"currency", "EUR"},
                             {"payment_amount", 300},
                             {"payment_amount_pretty", "€300"},
                             {"payment_amount_paid", 90.5},
                             {"payment_amount_paid_pretty", "€90.50"},
                             {"percent_paid", 30}};
    const ResvanaManagedPayment partlyPaid({{"amount", amount}});
    EXPECT_EQ(partlyPaid.paymentAmount, 300);
    EXPECT_EQ(partlyPaid.paymentAmountPretty, "€300");
    EXPECT_EQ(partlyPaid.paymentAmountPaid, 90.5);
    EXPECT_EQ(partlyPaid.paymentAmountPaidPretty, "€90.50");
    EXPECT_EQ(partlyPaid.paymentPercentPaid, 30);
    EXPECT_FALSE(partlyPaid.isFullyPaid);

    const ResvanaManagedPayment unpaid = managedPayment("EUR", false);
    EXPECT_EQ(unpaid.paymentAmount, 300);
    // The amount holds no paid keys, so both stay unset.
    EXPECT_FALSE(unpaid.paymentAmountPaid || unpaid.paymentPercentPaid);
    EXPECT_NE(unpaid, partlyPaid);
}
