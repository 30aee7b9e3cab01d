/*
 * Carries the experiment library's traffic over RPCManager. Both methods move to the main thread
 * before calling it, and each passes on the outcome as an error that is empty on success.
 */
#include "Core/Networking/Reporting/RemoteExperimentServer.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "FoundationExtensions/MainThread.h"

void RemoteExperimentServer::fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion)
{
    dispatchOnMainThread([completion = std::move(completion)] {
        const auto responded = [completion](const QVariant &response) {
            const QVariant experiments = response.toMap().value("experiments");
            // Checks the type because toMap gives an empty map for a missing or wrong value as
            // well. An empty map from the server is a valid answer without experiments; anything
            // other than a map is a bad response.
            const bool isEmptyResponse = experiments.typeId() != QMetaType::QVariantMap;
            completion(experiments.toMap(), isEmptyResponse ? badResponseError() : Error());
        };
        RPCManager::call("mobile.getExperiments", {}, responded, [completion](const Error &error) {
            completion({}, error);
        }).detach();
    });
}

void RemoteExperimentServer::report(const QVariantMap &payload, std::function<void(const Error &)> completion)
{
    dispatchOnMainThread([payload, completion = std::move(completion)] {
        // The protocol argument is passed apart from the payload, which goes out unchanged.
        RPCManager::call(
            "mobile.logVisitor", {{"slim_protocol", 1}}, payload, [completion](const QVariant &) { completion({}); },
            completion)
            .detach();
    });
}
