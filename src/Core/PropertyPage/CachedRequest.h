#pragma once

#include "Core/Networking/RZMobileBackendService.h"
#include "Kernio/RZKXMLRequestConfig.h"
#include "Platform/Foundation/Object.h"

// One request that RZRequestCache answers if it can. Failures and empty lists of rooms aren't cached. Main thread
// only; destroying it cancels it.
class CachedRequest
{
public:
    using Completion = std::function<void(const QVariant &content, const Error &error)>;

    // Cancels the previous request. Never completes before it returns.
    template <std::derived_from<RZKXMLRequestConfig> Request>
    void send(Request request, Completion completion)
    {
        lookUp(std::make_shared<const Request>(std::move(request)), std::move(completion));
    }
    void cancel();

private:
    using SharedRequest = std::shared_ptr<const RZKXMLRequestConfig>;

    void lookUp(const SharedRequest &request, Completion completion);
    void download(const SharedRequest &request, const Completion &completion);

    std::shared_ptr<Object> lookup_; // its result is dropped once this is destroyed
    RequestHandle download_;
};
