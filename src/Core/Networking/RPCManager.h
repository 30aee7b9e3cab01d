#pragma once

#include "Core/Networking/RPCCall.h"

class RZKXMLRequestConfig;

// The older way to call the servers' methods: by name, with arguments by name. Who calls, from where and in which
// language is added. One of the two functions runs, once, on the main thread, unless the call is cancelled before.
class RPCManager
{
public:
    using Completion = std::function<void(const QVariant &response)>;
    using Failure = std::function<void(const Error &error)>;
    using Either = std::function<void(const QVariant &response, const Error &error)>;

    static std::shared_ptr<RPCCall> call(const QString &method, const QVariantMap &params, Completion completion,
                                         Failure failure = {});
    // What is secret or long travels in the body.
    static std::shared_ptr<RPCCall> call(const QString &method, const QVariantMap &params,
                                         const QVariantMap &postParams, Completion completion, Failure failure = {});
    // The body says it all; nothing is added.
    static std::shared_ptr<RPCCall> callWithPostParams(const QString &method, const QVariantMap &postParams,
                                                       Completion completion, Failure failure = {});

    static std::shared_ptr<RPCCall> sendRequest(const RZKXMLRequestConfig &request, Either completion);
};
