/*
 * Ties the argument names of a search deletion to the members that hold their values, and adds
 * them to the base class's table.
 */
#include "Core/Networking/Requests/Search/RZKDeleteUserSearchRequestConfig.h"

const Fields &RZKDeleteUserSearchRequestConfig::fields() const
{
    using Self = RZKDeleteUserSearchRequestConfig;
    // Built on the first call and shared by all instances, since it holds member pointers, not
    // values.
    static const Fields table = RZKRequestConfig2::fields().with({
        field("dest_id", &Self::destId),
        field("dest_type", &Self::destType),
        field("created_epoch", &Self::createdEpoch),
        field("checkin", &Self::checkin),
        field("checkout", &Self::checkout),
        field("total_adults", &Self::totalAdults),
        field("total_children", &Self::totalChildren),
        field("total_rooms", &Self::totalRooms),
        field("delete_all", &Self::deleteAll),
    });
    return table;
}
