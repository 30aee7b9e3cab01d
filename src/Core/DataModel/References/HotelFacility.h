#pragma once

#include "Core/DataModel/References/FacilityType.h"

// Something that a property offers: parking, a pool, breakfast in the room.
class HotelFacility : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::bundledDatabaseQueue,
        "SELECT hotelfacilitytype_id AS ID, facilitytype_id, IFNULL(localname, name) AS name, type,"
        " alt_facilitytype_id, languagecode FROM hotelfacilitytypes"
        " LEFT JOIN (SELECT hotelfacilitytype_id, name AS localname, languagecode FROM hotelfacilitytypes_i18n"
        " WHERE languagecode IN (?, ?, ?)) USING (hotelfacilitytype_id)"};

    using Facilities = std::vector<std::shared_ptr<const HotelFacility>>;

    HotelFacility(qint64 id, const QString &name, const QVariantMap &row);

    const std::shared_ptr<const FacilityType> &facilityType() const { return facilityType_; }
    // The group that newer lists show it in.
    const std::shared_ptr<const FacilityType> &altFacilityType() const { return altFacilityType_; }
    const QString &type() const { return type_; }

    // Lower ones are shown first.
    int facilityRank() const;
    static int rankOfPreferenceFacilityId(qint64 facility);

    // Sorted by name.
    static Facilities all();
    // Those offered as filters, sorted by name.
    static Facilities relevant(bool isBusinessTrip);
    static Facilities sortedByRankFacility(Facilities facilities, bool ascending);
    static std::vector<qint64> sortedUserPreferenceFacilityIds(std::vector<qint64> facilities);

private:
    std::shared_ptr<const FacilityType> facilityType_, altFacilityType_;
    QString type_;
};
using HotelFacilitiesCache = DBTableCache<HotelFacility>;
