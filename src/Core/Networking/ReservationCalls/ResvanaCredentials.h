#pragma once

#include <QString>

// What identifies a completed reservation to the server.
struct ResvanaCredentials
{
    QString number;
    QString pincode;

    // For the methods that take the number as an integer.
    quint64 integerNumber() const { return number.toULongLong(); }
};
