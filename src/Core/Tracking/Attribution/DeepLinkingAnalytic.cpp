/*
 * Adds details of the device, the user's settings and the affiliate to the data of an analytics
 * call, and returns the result.
 */
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/Requests/PushToken.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Core/Tracking/FirstUse.h"

QVariantMap DeepLinkingAnalytic::dictionaryByAppendingParameters(QVariantMap data)
{
    const RequestIdentity identity = RequestIdentity::current();
    // Inserting a map replaces the values of keys that exist already, so these win over what the
    // caller passed under the same names.
    data.insert({
        {"notification_token", pushToken()},
        {"IDFA", advertisingIdentifier()},
        {"latitude", identity.latitude},
        {"longitude", identity.longitude},
        {"app_language", ResvanaI18N::currentLanguageCode().code()},
        {"device_model", hardwareMachineName()},
        {"first_seen_date", firstUseInSeconds()},
        {"currency_code", CurrencyManager::instance()->currency().code()},
    });
    // Without a valid affiliate the three keys aren't set at all, and values that the caller gave
    // for them stay.
    if (const auto affiliate = DeepLinkingAffiliate::instance(); affiliate.isValid()) {
        data.insert({{"affiliate_id", affiliate.affiliateId},
                     {"source", affiliate.source},
                     {"deeplink_sec_since_click", affiliate.timeSinceRegistered()}});
    }
    return data;
}
