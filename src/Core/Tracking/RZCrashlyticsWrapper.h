#pragma once

#include <QString>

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
    static void log(const QString &line);

private:
    static void setLastAction(const QString &action, const std::type_info &type);
};
