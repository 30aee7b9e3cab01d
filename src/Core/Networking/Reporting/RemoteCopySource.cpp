/*
 * Connects copy tests to the server and to the key-value storage. Fetching doesn't save anything;
 * the caller passes the texts to saveOverrides itself.
 */
#include "Core/Networking/Reporting/RemoteCopySource.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Networking/Requests/Application/RZKGetCopyOverridesRequestConfig.h"
#include "Core/Support/Storage/KeyValueStorage.h"

static const QString overridesKey = QStringLiteral("overrides");

void RemoteCopySource::requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion)
{
    const RZKGetCopyOverridesRequestConfig request{LanguageCode(language)};
    // The completion runs after a failure too. A response that can't be read as a map arrives as
    // an empty one.
    RPCManager::sendRequest(request, [completion = std::move(completion)](const QVariant &response, const Error &) {
        completion(response.toMap());
    }).detach();
}

QVariantMap RemoteCopySource::savedOverrides()
{
    // Must name the same key and domain as saveOverrides, or the saved texts aren't found.
    return KeyValueStorage::defaultStorage().objectForKey(overridesKey, CopyTestingStorageDomain).toMap();
}

void RemoteCopySource::saveOverrides(const QVariantMap &overrides)
{
    KeyValueStorage::defaultStorage().storeObject(overrides, overridesKey, CopyTestingStorageDomain);
}
