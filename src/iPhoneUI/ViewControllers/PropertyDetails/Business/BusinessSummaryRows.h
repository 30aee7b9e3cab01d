#pragma once

#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRow.h"

class Hotel;

// The rows of each section of the business summary.
std::vector<BusinessSummaryRow> reinforcementRows(const Hotel &hotel);
std::vector<BusinessSummaryRow> businessReviewRows(const Hotel &hotel);
std::vector<BusinessSummaryRow> amenityRows(const Hotel &hotel);
std::vector<BusinessSummaryRow> finePrintRows(const Hotel &hotel);
