#pragma once

#include <QString>

#include <source_location>
#include <typeinfo>

// Breadcrumbs for crash reports. Thread-safe; see AnalyticsSink.
class RZCrashlyticsWrapper
{
public:
    // Records the user's last action and the class that handled it.
    template <class T>
    static void setSelector(const QString &action, const T &object)
    {
        setLastAction(action, typeid(object));
    }
    // Notes what the calling function does.
    static void log(const QString &line, const std::source_location &caller = std::source_location::current());

private:
    static void setLastAction(const QString &action, const std::type_info &type);
};
