#pragma once

#include "Core/Support/TypedValues.h"

// Typed getters for a guide's record, in which an empty string stands for a missing value.

inline bool isMissingInGuide(const QVariantMap &record, const QString &key)
{
    const QVariant value = record.value(key);
    return value.typeId() == QMetaType::QString && value.toString().isEmpty();
}

inline QVariantMap guideDictionary(const QVariantMap &record, const QString &key)
{
    return isMissingInGuide(record, key) ? QVariantMap() : dictionaryForKey(record, key);
}

inline QList<QVariantMap> guideDictionaries(const QVariantMap &record, const QString &key)
{
    return isMissingInGuide(record, key) ? QList<QVariantMap>() : arrayOfDictsForKey(record, key);
}
