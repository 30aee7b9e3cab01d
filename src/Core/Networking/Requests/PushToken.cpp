#include "Core/Networking/Requests/PushToken.h"

#include "Core/Support/Storage/KeyValueStorage.h"

QString pushToken()
{
    const QVariant token = KeyValueStorage::defaultStorage().objectForKey("device_token", KeyValueStorageAccountDomain);
    return token.isValid() ? "ota" + token.toString() : QString();
}
