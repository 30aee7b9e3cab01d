/*
 * Passes breadcrumbs to the shared analytics sink, either as the last action with its class and
 * time or as a log line that begins with the calling function and line.
 */
#include "Core/Tracking/RZCrashlyticsWrapper.h"

#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/TypeName.h"

void RZCrashlyticsWrapper::setLastAction(const QString &action, const std::type_info &type)
{
    AnalyticsSink::shared().record(
        AnalyticsSink::Kind::LastAction,
        {{"Class", typeName(type)}, {"Selector", action}, {"Selector-Date", Calendar::now()}});
}

void RZCrashlyticsWrapper::log(const QString &line, const std::source_location &caller)
{
    // The text is appended rather than filled in with arg, so a "%1" inside it stays as written.
    const QString place = QString("%1 line %2 $ ").arg(caller.function_name()).arg(caller.line());
    AnalyticsSink::shared().record(AnalyticsSink::Kind::CrashLog, {{"line", place + line}});
}
