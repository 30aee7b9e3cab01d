#include "Core/Networking/Reporting/EventUpload.h"

#include "Core/Networking/RPCManager.h"
#include "FoundationExtensions/MainThread.h"

void uploadEvents(const QVariantMap &events, std::function<void(bool isTaken)> completion)
{
    dispatchOnMainThread([events, completion = std::move(completion)] {
        RPCManager::call("mobile.skrell", {}, events, [completion](const QVariant &) { completion(true); },
                         [completion](const Error &) { completion(false); });
    });
}
