#pragma once

#include <QHash>
#include <QString>

// How long the travellers wait for what matters most; the event log hears of it. Main thread.
class RKKPITimer
{
public:
    static RKKPITimer &sharedKPITimer();

    // Nothing happens without a name, or for one that wasn't started.
    void startTimingKPI(const QString &name);
    void stopTimingKPI(const QString &name);
    void abortTimingKPI(const QString &name) { started_.remove(name); }

private:
    QHash<QString, double> started_;
};
