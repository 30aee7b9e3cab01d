#pragma once

#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"

// Sends a change that must be made exactly once, although responses can be lost:
//
//     request_ = sendChange(RZKCancelResvanaRequestConfig(...),
//                           [this](const QVariant &response, const Error &error) { ... });
//
// The request carries a new "change_id". Without a response it is sent again, a few times: the server then returns its
// first response, or makes the change if it hasn't yet. If that fails too, the completion gets an error for which
// isUnanswered() is true. Then read back what the server has. The ID isn't used again, because the same change is a new
// one later: after a stay is moved, and moved back elsewhere, it can be moved again.
//
// Completes once on the main queue, unless the handle is destroyed before. Main thread only.

// Whether the change may have been made in spite of the error.
bool isUnanswered(const Error &error);

// Sends one attempt with the ID, and then calls `answered` with its error and what completes the change.
using AnsweredChange = std::function<void(const Error &error, std::function<void()> complete)>;
using ChangeAttempt = std::function<RequestHandle(const QString &id, AnsweredChange answered)>;
// For requests that carry the ID in their own way.
RequestHandle sendChange(ChangeAttempt attempt);
// With an ID that the caller has got from KeptIDs, and forgets there.
RequestHandle sendChange(const QString &id, ChangeAttempt attempt);

// For what is bought or added, and would be there twice if it were sent again with another ID: a pass, a request to the
// property, a public post. Its ID is on disk until there is a response, for at most a day. If the user tries again,
// even after a restart, it is sent with the same ID.
//
// If the device is full, `notSent` is called with an error. Without it, the change is sent all the same.
RequestHandle sendChange(const KeptChange &change, ChangeAttempt attempt,
                         std::function<void(const Error &error)> notSent = {});

// Through the legacy client, which adds the identity and the language.
template <std::derived_from<RZKXMLRequestConfig> Request>
ChangeAttempt changeAttempt(Request request, RPCManager::Either completion)
{
    return [=](const QString &id, const AnsweredChange &answered) mutable {
        request.setObject(id, "change_id");
        return RPCManager::sendRequest(request, [=](const QVariant &response, const Error &error) {
            answered(error, [=] { completion(response, error); });
        });
    };
}

template <std::derived_from<RZKXMLRequestConfig> Request>
RequestHandle sendChange(const Request &request, RPCManager::Either completion)
{
    return sendChange(changeAttempt(request, std::move(completion)));
}

// sendChange<RZJSONWishlist>(request, completion) parses the response as backend().send() does.
template <std::derived_from<RZJSONWrapper> Response, std::derived_from<RZKRequisition> Request>
RequestHandle sendChange(Request request,
                         RZMobileBackendService::Completion<std::shared_ptr<const Response>> completion)
{
    return sendChange([=](const QString &id, const AnsweredChange &answered) mutable {
        request.setValueForRequisite(id, "change_id");
        return backend().send<Response>(request, [=](const auto &response, const Error &error) {
            answered(error, [=] { completion(response, error); });
        });
    });
}
