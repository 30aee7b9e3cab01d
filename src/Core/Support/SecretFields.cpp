#include "Core/Support/SecretFields.h"

#include <QRegularExpression>
#include <QSet>

bool holdsSecret(const QString &fieldName)
{
    static const QSet<QString> secretWords{"password", "token", "pin",  "pincode",    "cvc",        "cvv",
                                           "otp",      "cc",    "card", "creditcard", "cardholder", "cookie"};
    // "auth_token", "authToken" and "AUTH-TOKEN" are one name.
    static const QRegularExpression word("[A-Z]?[a-z]+|[A-Z]+(?![a-z])");
    for (auto words = word.globalMatch(fieldName); words.hasNext();) {
        if (secretWords.contains(words.next().captured().toLower()))
            return true;
    }
    return false;
}

QVariant withoutSecrets(const QString &fieldName, const QVariant &value)
{
    if (holdsSecret(fieldName))
        return QStringLiteral("(secret)");
    if (value.typeId() == QMetaType::QVariantMap) {
        QVariantMap entries = value.toMap();
        for (auto entry = entries.begin(); entry != entries.end(); ++entry)
            *entry = withoutSecrets(entry.key(), *entry);
        return entries;
    }
    if (value.typeId() == QMetaType::QVariantList) {
        QVariantList elements = value.toList();
        for (QVariant &element : elements)
            element = withoutSecrets({}, element);
        return elements;
    }
    return value;
}
