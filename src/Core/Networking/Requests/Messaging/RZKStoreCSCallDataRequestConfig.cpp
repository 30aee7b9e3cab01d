#include "Core/Networking/Requests/Messaging/RZKStoreCSCallDataRequestConfig.h"

RZKStoreCSCallDataRequestConfig::RZKStoreCSCallDataRequestConfig(const QString &caller) : caller(caller) {}

const Fields &RZKStoreCSCallDataRequestConfig::fields() const
{
    using Self = RZKStoreCSCallDataRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("caller", &Self::caller),
        field("bn", &Self::bn),
        field("callee", &Self::callee),
        field("fallback_language_code", &Self::fallbackLanguageCode),
        field("language_code", &Self::languageCode),
        field("pincode", &Self::pincode).secret(),
        field("reason", &Self::reason),
        field("roaming", &Self::roaming),
        field("sim_cc1", &Self::simCc1),
    });
    return table;
}
