#pragma once

#include "Core/Networking/Changes/ChangeIDs.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"

// Sends a change that must be made exactly once, although responses can be lost:
//
//     request_ = sendChange({"reservation " + number, "cancelled"}, RZKCancelResvanaRequestConfig(...),
//                           [this](const QVariant &response, const Error &error) { ... });
//
// The request carries a "change_id", which is on disk before it is sent. Without a response it is sent again: the
// server then returns its first answer, or makes the change if it hasn't yet. If that fails too, the completion gets an
// error for which isUnanswered() is true, and the same change keeps its ID for the next attempt, also after a restart.
//
// Completes once on the main queue, unless the handle is destroyed before. Main thread only.

// Whether the change may have been made in spite of the error.
bool isUnanswered(const Error &error);

// Sends one attempt with the ID, and then calls `answered` with its error and what completes the change.
using AnsweredChange = std::function<void(const Error &error, std::function<void()> complete)>;
using ChangeAttempt = std::function<RequestHandle(const QString &id, AnsweredChange answered)>;
// For requests that carry the ID in their own way.
RequestHandle sendChange(const ServerChange &change, ChangeAttempt attempt);

// Through the legacy client, which adds the identity and the language.
template <std::derived_from<RZKXMLRequestConfig> Request>
RequestHandle sendChange(const ServerChange &change, Request request, RPCManager::Either completion)
{
    return sendChange(change, [=](const QString &id, const AnsweredChange &answered) mutable {
        request.setObject(id, "change_id");
        return RPCManager::sendRequest(request, [=](const QVariant &response, const Error &error) {
            answered(error, [=] { completion(response, error); });
        });
    });
}

// sendChange<RZJSONWishlist>(change, request, completion) parses the response as backend().send() does.
template <std::derived_from<RZJSONWrapper> Response, std::derived_from<RZKRequisition> Request>
RequestHandle sendChange(const ServerChange &change, Request request,
                         RZMobileBackendService::Completion<std::shared_ptr<const Response>> completion)
{
    return sendChange(change, [=](const QString &id, const AnsweredChange &answered) mutable {
        request.setValueForRequisite(id, "change_id");
        return backend().send<Response>(request, [=](const auto &response, const Error &error) {
            answered(error, [=] { completion(response, error); });
        });
    });
}
