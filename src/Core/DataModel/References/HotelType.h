#pragma once

#include "Core/DataModel/References/DBTableCache.h"

// An accommodation type. Unknown types count as hotels.
class HotelType : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::bundledDatabaseQueue,
        "SELECT accommodationtype_id AS ID, name, name_nominative_singular, order_nr, languagecode"
        " FROM accommodationtypes WHERE languagecode IN (?, ?, ?)",
        204};

    HotelType(qint64 id, const QString &name, const QVariantMap &row);

    const QString &name() const { return string(); }
    int order() const { return order_; }
    // The form used within a sentence.
    const QString &nameNominativeSingular() const { return nameNominativeSingular_; }

    // In the order in which lists show them.
    static std::vector<std::shared_ptr<const HotelType>> all();

private:
    int order_;
    QString nameNominativeSingular_;
};
using HotelTypesCache = DBTableCache<HotelType>;
