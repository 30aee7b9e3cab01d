#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

class RZKXMLRequestConfig;

// The legacy client: calls server methods by name with untyped arguments, adding the common identity and language
// parameters. Exactly one of the two callbacks runs, on the main thread, unless the call is cancelled.
class RPCManager
{
public:
    using Completion = std::function<void(const QVariant &response)>;
    using Failure = std::function<void(const Error &error)>;
    using Either = std::function<void(const QVariant &response, const Error &error)>;

    static RequestHandle call(const QString &method, const QVariantMap &params, Completion completion,
                              Failure failure = {});
    // Secret or long arguments go in the body.
    static RequestHandle call(const QString &method, const QVariantMap &params, const QVariantMap &postParams,
                              Completion completion, Failure failure = {});
    // Sends only the given body, without the common parameters.
    static RequestHandle callWithPostParams(const QString &method, const QVariantMap &postParams, Completion completion,
                                            Failure failure = {});

    static RequestHandle sendRequest(const RZKXMLRequestConfig &request, Either completion);
};
