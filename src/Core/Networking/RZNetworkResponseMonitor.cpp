/*
 * Compares the method named in the "Response-Method" header with the one called and logs an event
 * when they don't fit. It only reports; the response is still processed by the caller.
 */
#include "Core/Networking/RZNetworkResponseMonitor.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/URLLoading/URLResponse.h"

void RZNetworkResponseMonitor::inspectResponse(const URLResponse &response, const QString &method,
                                               const QVariantMap &arguments) const
{
    const QString responded = response.headers.value(u"Response-Method");
    // A response without the header can't be judged and passes. The header may hold just part of
    // the name: "getProfile" fits a call of "mobile.getProfile".
    if (responded.isEmpty() || method.contains(responded))
        return;
    // Argument values are private and not logged.
    EventLog::skrell("rpc_mangled_response", SkrellType::Error,
                     {{"originalRequest", method + u'?' + arguments.keys().join(u'&')},
                      {"serverEndpointToken", responded},
                      {"source", networkSource_}});
}
