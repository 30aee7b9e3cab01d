#pragma once

#include "Core/Reserving/StaySelection.h"

// The ID that lets the server recognize a repeated submission. After a failure the reservation may exist all the same,
// so the ID stays until it has led to a reservation or the user selects something else.
class ResvanaRequestID
{
public:
    const QString &forSelection(const StaySelection &selection);
    void reset() { id_.clear(); }

private:
    StaySelection selection_;
    QString id_;
};
