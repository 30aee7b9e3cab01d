/*
 * Checks how a price is split into payments over time, and how the split adapts to what was paid
 * before. Charges with different payment times go into one PaymentPlan, whose parts follow from
 * the end of free cancellation, the arrival and the sum paid earlier; scheduleResponse then turns
 * them into shares and amounts.
 */
#include "servers/Methods/Payment/PaymentPlan.h"

#include <QDate>

#include <gtest/gtest.h>

TEST(PaymentPlanTests, SharesAndAmountsOfScheduleAddUp)
{
    PaymentPlan plan;
    plan.add(199, PaymentTime::InParts);
    plan.add(87, PaymentTime::WhenReserving);
    const QDate arrival(2027, 1, 24);
    double shares = 0, amounts = 0;
    // The total of 286 doesn't divide evenly, so parts rounded independently could miss the exact
    // sums expected below.
    const QVariantList schedule = scheduleResponse(plan.parts({2027, 1, 19}, arrival), arrival, "EUR", "en");
    for (const QVariant &part : schedule) {
        EXPECT_EQ(part.toMap()["value_units"], "percentage");
        shares += part.toMap()["value"].toDouble();
        amounts += part.toMap()["amount"].toDouble();
    }
    EXPECT_EQ(schedule.size(), 3);
    EXPECT_EQ(shares, 100);
    EXPECT_EQ(amounts, 286);
}

TEST(PaymentPlanTests, WhatWasPaidStaysPaidWhenThePriceChanges)
{
    const QDate refundableUntil(2027, 1, 19), arrival(2027, 1, 24);
    const auto amounts = [&](double total, double paidEarlier) {
        PaymentPlan plan;
        plan.add(total, PaymentTime::InParts);
        std::vector<double> amounts;
        for (const PaymentPlan::Part &part : plan.parts(refundableUntil, arrival, paidEarlier))
            amounts.push_back(part.amount);
        return amounts;
    };
    // Half of 200 is due by the end of free cancellation, so 40 follow the 60 already paid.
    EXPECT_EQ(amounts(200, 60), std::vector<double>({60, 40, 100}));
    EXPECT_EQ(amounts(400, 60), std::vector<double>({60, 140, 200})) << "50% are due when free cancellation ends";
    EXPECT_EQ(amounts(150, 100), std::vector<double>({100, 50})) << "more than 50% are paid";
    PaymentPlan nonRefundable;
    nonRefundable.add(200, PaymentTime::WhenReserving);
    EXPECT_EQ(nonRefundable.parts({}, arrival, 150).size(), 1) << "the difference is charged at once";
    EXPECT_EQ(amounts(50, 60), std::vector<double>({50})) << "the rest is returned";
}
