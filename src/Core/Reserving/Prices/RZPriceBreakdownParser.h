#pragma once

#include "Core/DataModel/Prices/RZPriceBreakdown.h"
#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"

inline constexpr const char *RZPriceBreakdownParserErrorDomain = "RZPriceBreakdownParserErrorDomain";

struct RZPriceBreakdownParserResults
{
    RZBookPriceBreakdown breakdown;
    std::optional<RZDirectPaymentDetails> directPaymentDetails;
};

class RZPriceBreakdownParser
{
public:
    // One malformed charge, offer or price fails the whole response, because a partial breakdown would show a wrong
    // total. A failure is logged. Any thread.
    static std::optional<RZPriceBreakdownParserResults> parseJSON(const QVariant &response);
};
