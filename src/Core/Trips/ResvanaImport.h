#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"

// Adds a reservation to the device by number and PIN, behind the loading sheet. Main thread only.
class ResvanaImport : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    // If the user cancels the sheet, the reservation is still stored, but the completion doesn't run.
    void start(const QString &number, const QString &pin, Completion completion);

    // `area` is where the import was started, for the event log.
    static void trackFailure(const QString &number, const Error &error, const QString &area);

    // True if the server knows no such reservation, as opposed to a failure of the network.
    static bool isWrongNumberOrPin(const Error &error);
    // Digits, not all of them zeros.
    static bool isValidNumber(const QString &text);

private:
    LoadingToken loading_;
    int attempt_ = 0; // changes when an attempt is cancelled or replaced
};
