#pragma once

#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Platform/Text/AttributedString.h"

// "30% due today", with the share emphasised. Empty unless the share is a percentage.
AttributedString formattedSchedule(const RZDirectPaymentSchedule &entry);
// One line for each instalment that has a summary.
AttributedString formattedSchedules(const RZDirectPaymentDetails &details);
// The note under a schedule. Empty if everything is paid when reserving.
QString payScheduleNotification(const RZDirectPaymentDetails &details);
