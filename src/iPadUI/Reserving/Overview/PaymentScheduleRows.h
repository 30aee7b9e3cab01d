#pragma once

#include "UI/DataSources/RZDataSourceField.h"

class Hotel;
class Resvana;

// The rows under the overview: one for each instalment, or one for all. None without a schedule to show.
RZDataSourceField::Fields paymentScheduleRows(const Resvana &stay);
// The form also lists the instalments above the card fields.
bool hasPaymentScheduleSection(const Hotel &hotel);
void trackPaymentScheduleStages(const Resvana &stay);
