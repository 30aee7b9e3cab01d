#include "Core/Tracking/DeepLinkingAffiliate.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/UserDefaults.h"

static const QString affiliateKey = QStringLiteral("DeepLinkingAffiliate");

DeepLinkingAffiliate DeepLinkingAffiliate::instance()
{
    const QVariantMap stored = UserDefaults::standard()->object(affiliateKey).toMap();
    return {stored["affiliateId"].toString(), stored["source"].toString(), stored["thirdPartyIdentifier"].toString(),
            stored["originatingURL"].toString(), stored["registered"].toDateTime()};
}

void DeepLinkingAffiliate::store() const
{
    UserDefaults::standard()->set(affiliateKey,
                                  QVariantMap{{"affiliateId", affiliateId},
                                              {"source", source},
                                              {"thirdPartyIdentifier", thirdPartyIdentifier},
                                              {"originatingURL", originatingURL},
                                              {"registered", registered.isValid() ? registered : Calendar::now()}});
}

qint64 DeepLinkingAffiliate::timeSinceRegistered() const
{
    return registered.secsTo(Calendar::now());
}
