#pragma once

#include "Core/DataModel/References/DBTableCache.h"

// A language that is official in a country; the table has those that the user accepts.
class OfficialLanguage : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::localizationDatabaseQueue,
        "SELECT ROWID AS ID, country AS name, language_code FROM official_language WHERE language_code IN (?, ?, ?)"};

    OfficialLanguage(qint64 id, const QString &country, const QVariantMap &row)
        : BaseType(id, country), languageCode_(row.value("language_code").toString())
    {
    }

    const QString &country() const { return string(); }
    const QString &languageCode() const { return languageCode_; }

private:
    QString languageCode_;
};
using OfficialLanguageCache = DBTableCache<OfficialLanguage>;
