#include "servers/Methods/Payment/PaymentPlan.h"

#include <QDate>

#include <gtest/gtest.h>

TEST(PaymentPlanTests, SharesAndAmountsOfScheduleAddUp)
{
    PaymentPlan plan;
    plan.add(199, PaymentTime::InParts);
    plan.add(87, PaymentTime::WhenReserving);
    double shares = 0, amounts = 0;
    const QVariantList schedule = scheduleResponse(plan, {2027, 1, 19}, {2027, 1, 24}, "EUR", "en");
    for (const QVariant &part : schedule) {
        EXPECT_EQ(part.toMap()["value_units"], "percentage");
        shares += part.toMap()["value"].toDouble();
        amounts += part.toMap()["amount"].toDouble();
    }
    EXPECT_EQ(schedule.size(), 3);
    EXPECT_EQ(shares, 100);
    EXPECT_EQ(amounts, 286);
}
