/*
 * Takes a partner's identifiers from a link and keeps them in the user defaults as a single map. A
 * value from ofLink has no registration time until store writes the current one, and instance
 * reads the map back with it. The map's keys must stay the same in store and instance, or
 * affiliates already saved are lost.
 */
#include "Core/Tracking/DeepLinkingAffiliate.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/UserDefaults.h"

#include <QRegularExpression>
#include <QUrlQuery>

static const QString affiliateKey = QStringLiteral("DeepLinkingAffiliate");

// The address is stored and sent with reservations.
static QString withoutSecrets(QUrl link)
{
    // Matches anywhere in a name and in either case, so "authKey" and "promo_code" are dropped,
    // and so is "passengers", while "aid" stays.
    static const QRegularExpression secret("token|pin|otp|pass|auth|secret|session|code|email",
                                           QRegularExpression::CaseInsensitiveOption);
    QUrlQuery kept;
    // Names are decoded only for the comparison. The pairs that are kept go into the new query in
    // encoded form.
    for (const auto &[name, value] : QUrlQuery(link).queryItems(QUrl::FullyEncoded)) {
        if (!QUrl::fromPercentEncoding(name.toLatin1()).contains(secret))
            kept.addQueryItem(name, value);
    }
    link.setQuery(kept);
    return link.toString(QUrl::FullyEncoded | QUrl::RemoveUserInfo | QUrl::RemoveFragment);
}

DeepLinkingAffiliate DeepLinkingAffiliate::ofLink(const QUrl &link)
{
    constexpr int longest = 200;
    const QUrlQuery query(link);
    const auto text = [&query](const char *name) {
        return query.queryItemValue(name, QUrl::FullyDecoded).simplified().left(longest);
    };
    bool isNumber = false;
    // " 123 " passes because the spaces are trimmed first. A missing "aid", "12a" or a number too
    // large for 64 bits gives an invalid affiliate.
    text("aid").toLongLong(&isNumber);
    if (!isNumber)
        return {};
    return {text("aid"), text("source"), text("trip_id"), withoutSecrets(link)};
}

DeepLinkingAffiliate DeepLinkingAffiliate::instance()
{
    const QVariantMap stored = UserDefaults::standard()->object(affiliateKey).toMap();
    return {stored["affiliateId"].toString(), stored["source"].toString(), stored["thirdPartyIdentifier"].toString(),
            stored["originatingURL"].toString(), stored["registered"].toDateTime()};
}

void DeepLinkingAffiliate::store() const
{
    // A time that is already set is kept, so storing a value from instance() again doesn't restart
    // its age.
    UserDefaults::standard()->set(affiliateKey,
                                  QVariantMap{{"affiliateId", affiliateId},
                                              {"source", source},
                                              {"thirdPartyIdentifier", thirdPartyIdentifier},
                                              {"originatingURL", originatingURL},
                                              {"registered", registered.isValid() ? registered : Calendar::now()}});
}

qint64 DeepLinkingAffiliate::timeSinceRegistered() const
{
    // Without a registration time this is 0, the same as for an affiliate registered just now.
    return registered.secsTo(Calendar::now());
}
