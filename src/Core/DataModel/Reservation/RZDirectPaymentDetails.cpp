#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"

#include <algorithm>

void RZDirectPaymentDetails::insertZeroDirectPaymentDetails()
{
    using DueType = RZDirectPaymentSchedule::DueType;
    const auto isMissing = [this](DueType type) {
        return std::ranges::find(paymentSchedules, type, &RZDirectPaymentSchedule::dueType) == paymentSchedules.end();
    };
    const auto nothing = [](DueType type) { return RZDirectPaymentSchedule{type, {"0", 0}}; };
    if (isMissing(DueType::AtResvana))
        paymentSchedules.insert(paymentSchedules.begin(), nothing(DueType::AtResvana));
    if (isMissing(DueType::AtCheckIn))
        paymentSchedules.push_back(nothing(DueType::AtCheckIn));
}
