#pragma once

#include "Core/DataModel/References/DBTableCache.h"

// A group of facilities: those of the kitchen, those for children.
class FacilityType : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::bundledDatabaseQueue,
        "SELECT facilitytype_id AS ID, name, languagecode FROM facilitytypes WHERE languagecode IN (?, ?, ?)"};

    FacilityType(qint64 id, const QString &name, const QVariantMap &) : BaseType(id, name) {}

    // Sorted by ID, which is the display order.
    static std::vector<std::shared_ptr<const FacilityType>> allSorted();
};
using FacilityTypesCache = DBTableCache<FacilityType>;
