#pragma once

#include <QString>

// Authorises every request about the message thread of one reservation. Never log the PIN.
struct P2GResvanaNumberPinPair
{
    QString resvanaNumber;
    QString pinCode;

    friend bool operator==(const P2GResvanaNumberPinPair &, const P2GResvanaNumberPinPair &) = default;
};
