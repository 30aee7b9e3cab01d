#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QDateTime>

// Tracks how long a field takes to fill in. Time before the last return to the foreground doesn't count.
class InputTimer
{
public:
    InputTimer();

    void startMeasureTimeInputField();
    void endMeasureTimeWithFieldName(const QString &name) const;

private:
    QDateTime start_;
    const Subscription foreground_;
};
