/*
 * Makes hotel description types available as reference records through the generic table cache.
 */
#pragma once

#include "Core/DataModel/References/DBTableCache.h"

class HotelDescriptionType : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::bundledDatabaseQueue,
        "SELECT descriptiontype_id AS ID, name, languagecode FROM hoteldescriptiontypes"
        " WHERE languagecode IN (?, ?, ?)"};

    /* The cache passes the row to every record type, so the parameter is needed even though it
       isn't used. */
    HotelDescriptionType(qint64 id, const QString &name, const QVariantMap &) : BaseType(id, name) {}
};
using HotelDescriptionTypesCache = DBTableCache<HotelDescriptionType>;
