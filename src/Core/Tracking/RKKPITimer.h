#pragma once

#include <QHash>
#include <QString>

// Measures key waiting times and reports them to the event log. Main thread only.
class RKKPITimer
{
public:
    static RKKPITimer &sharedKPITimer();

    // Empty names, and names that weren't started, are ignored.
    void startTimingKPI(const QString &name);
    void stopTimingKPI(const QString &name);
    void abortTimingKPI(const QString &name) { started_.remove(name); }

private:
    QHash<QString, double> started_;
};
