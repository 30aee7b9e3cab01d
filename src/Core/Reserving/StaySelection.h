#pragma once

#include <QDate>

#include <map>

class Resvana;

// What a user means to reserve: which rooms of which property, on which days.
struct StaySelection
{
    StaySelection() = default;
    explicit StaySelection(const Resvana &stay);

    qint64 hotelID = 0;
    QDate checkin, checkout;
    std::map<QString, int> roomCountsByBlockID;

    friend bool operator==(const StaySelection &, const StaySelection &) = default;
};
