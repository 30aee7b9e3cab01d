#include "Core/Networking/Reporting/RemoteExperimentServer.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "FoundationExtensions/MainThread.h"

void RemoteExperimentServer::fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion)
{
    dispatchOnMainThread([completion = std::move(completion)] {
        const auto answered = [completion](const QVariant &answer) {
            const QVariant experiments = answer.toMap().value("experiments");
            const bool isUseless = experiments.typeId() != QMetaType::QVariantMap;
            completion(experiments.toMap(), isUseless ? badResponseError() : Error());
        };
        RPCManager::call("mobile.getExperiments", {}, answered,
                         [completion](const Error &error) { completion({}, error); });
    });
}

void RemoteExperimentServer::report(const QVariantMap &payload, std::function<void(const Error &)> completion)
{
    dispatchOnMainThread([payload, completion = std::move(completion)] {
        RPCManager::call(
            "mobile.logVisitor", {{"slim_protocol", 1}}, payload, [completion](const QVariant &) { completion({}); },
            completion);
    });
}
