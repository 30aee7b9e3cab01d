/*
 * Keeps the choices of all cities as one map in the default storage, from the UFI as text to a
 * language code. Storing a choice reads the map, changes one entry and writes the whole map back.
 */
#include "Core/Guides/Download/RZGuideLanguageSelectionStorage.h"

#include "Core/Support/Storage/KeyValueStorage.h"

static const QString languageChoicesKey = QStringLiteral("kKeyCityGuidesLanguageSelection");

static QVariantMap storedLanguages()
{
    return KeyValueStorage::defaultStorage().objectForKey(languageChoicesKey, KeyValueStorageCityGuideDomain).toMap();
}

QString RZGuideLanguageSelectionStorage::languageCodeForUFI(qint64 ufi)
{
    return storedLanguages().value(QString::number(ufi)).toString();
}

void RZGuideLanguageSelectionStorage::storeLanguageCode(const QString &code, qint64 ufi)
{
    // An empty code would read like no choice, so it leaves an earlier one in place.
    if (code.isEmpty())
        return;
    QVariantMap languages = storedLanguages();
    languages.insert(QString::number(ufi), code);
    KeyValueStorage::defaultStorage().storeObject(languages, languageChoicesKey, KeyValueStorageCityGuideDomain);
}

void RZGuideLanguageSelectionStorage::forgetChoices()
{
    KeyValueStorage::defaultStorage().removeObjectForKey(languageChoicesKey, KeyValueStorageCityGuideDomain);
}
