/*
 * Stores form entries in the default key-value storage under a shared key prefix, so that
 * forgetting them needs no list of the field names.
 */
#include "Core/Account/RememberedFormValues.h"

#include "Core/Support/Storage/KeyValueStorage.h"

static constexpr QLatin1StringView formValuePrefix("ResvanaDetails_");

QString rememberedFormText(const QString &fieldName)
{
    const QVariant value = KeyValueStorage::defaultStorage().objectForKey(formValuePrefix + fieldName);
    // A value of another type isn't converted: a stored number 5 reads as an empty text, not as
    // "5".
    return value.typeId() == QMetaType::QString ? value.toString() : QString();
}

void rememberFormValue(const QVariant &value, const QString &fieldName)
{
    KeyValueStorage::defaultStorage().storeObject(value, formValuePrefix + fieldName);
}

void forgetFormValues()
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    for (const QString &key : storage.allKeysFromDomain().value_or(QStringList())) {
        if (key.startsWith(formValuePrefix))
            storage.removeObjectForKey(key);
    }
}
