#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Kernio/RZKPostOffice.h"
#include "Kernio/RZKXMLRequestConfig.h"
#include "Platform/Foundation/RequestHandle.h"

// Calls the servers' methods.
//
//     RZKGetDealsRequestConfig request(checkin, checkout, continent, city);
//     request_ = backend().send<RZSecretDealResponse>(request, [this](const auto &deals, const Error &error) { … });
//
// A completion runs once on the queue, with a response or an error, unless the handle is destroyed before. What the
// server says went wrong is an error of the domain "RPCError".
class RZMobileBackendService
{
public:
    static RZMobileBackendService &instance();

    template <class Response>
    using Completion = std::function<void(const Response &, const Error &)>;

    // The short forms complete on the main queue.
    template <std::derived_from<RZJSONWrapper> Response>
    RequestHandle send(const RZKRequisition &request, Completion<std::shared_ptr<const Response>> completion) const
    {
        return sendRequestWithConfiguration<Response>(request, DispatchQueue::main(), std::move(completion));
    }
    RequestHandle send(const RZKRequisition &request, Completion<QVariant> completion) const
    {
        return send(request, DispatchQueue::main(), std::move(completion));
    }

    template <std::derived_from<RZJSONWrapper> Response>
    RequestHandle sendRequestWithConfiguration(const RZKRequisition &request, DispatchQueue queue,
                                               Completion<std::shared_ptr<const Response>> completion) const
    {
        return sendAndParse(request, std::move(queue), RZJSONWrapper::fromJSON<Response>, std::move(completion));
    }
    // For list responses.
    template <std::derived_from<RZJSONWrapper> Response>
    RequestHandle sendRequestForArray(const RZKRequisition &request, DispatchQueue queue,
                                      Completion<RZJSONList<Response>> completion) const
    {
        const auto read = [](const QVariant &content) { return RZJSONWrapper::fromJSONArray<Response>(content); };
        const auto unwrapped = [completion](const std::optional<RZJSONList<Response>> &responses, const Error &error) {
            completion(responses.value_or(RZJSONList<Response>()), error);
        };
        return sendAndParse(request, std::move(queue), read, unwrapped);
    }
    // For callers that parse the JSON themselves.
    RequestHandle send(const RZKRequisition &request, DispatchQueue queue, Completion<QVariant> completion) const;

    // Delivers server faults as ordinary responses.
    const RZKPostOffice &sharedOffice() const { return office_; }

private:
    // Runs off the main thread and returns the callback to run on the queue.
    using Reading = std::function<std::function<void()>(const QVariant &content, const Error &error)>;

    RZMobileBackendService();
    RequestHandle sendWithParser(const RZKRequisition &request, DispatchQueue queue, Reading read) const;

    template <class Read, class Done>
    RequestHandle sendAndParse(const RZKRequisition &request, DispatchQueue queue, Read read, Done done) const
    {
        return sendWithParser(request, std::move(queue), [read, done](const QVariant &content, const Error &error) {
            const auto response = error ? decltype(read(content))() : read(content);
            return [=, error = error || response ? error : badResponseError()] { done(response, error); };
        });
    }

    RZKPostOffice office_;
};

inline RZMobileBackendService &backend()
{
    return RZMobileBackendService::instance();
}
