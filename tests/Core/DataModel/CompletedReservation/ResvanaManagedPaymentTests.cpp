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
    EXPECT_TRUE(managedPayment("EUR", false).paymentSchedule.empty());
    const auto schedule = managedPayment("EUR", true).paymentSchedule;
    ASSERT_EQ(schedule.size(), 1u);
    EXPECT_TRUE(schedule.front().isPaid);
    EXPECT_EQ(schedule.front().dueDate, QDate(2030, 5, 26).startOfDay(QTimeZone::utc()));
}

TEST(ResvanaManagedPaymentTests, ComparesAbsentFieldsAndCurrencyByValue)
{
    EXPECT_TRUE(managedPayment("EUR", false) == managedPayment("EUR", false));
    EXPECT_FALSE(managedPayment("EUR", true) == managedPayment("USD", true));
}
