#pragma once

#include <QDate>

#include <vector>

class RZGuestInfo;
class RZSearchOptions;

// The dates and guests that offers and prices were requested for.
struct PricedStay
{
    PricedStay() = default;
    PricedStay(QDate checkin, QDate checkout, const RZGuestInfo &guests);
    explicit PricedStay(const RZSearchOptions &search);

    friend bool operator==(const PricedStay &, const PricedStay &) = default;

    QDate checkin, checkout;
    int adults = 0, rooms = 0;
    std::vector<int> agesOfChildren; // ascending
};
