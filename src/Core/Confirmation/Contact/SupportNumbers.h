#pragma once

#include <QString>

#include <optional>

class CountryCode;

// A telephone number of customer service. Members get the loyalty programme's line where there is one.
struct SupportNumber
{
    QString phoneNumber;
    bool isLumaro = false;
};

SupportNumber internationalSupportNumber();
std::optional<SupportNumber> localSupportNumber(const CountryCode &country);
