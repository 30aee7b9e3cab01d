/*
 * Finds the district of the user's stay by its own district ID or, failing that, by the hotel's
 * position.
 */
#include "Core/Guides/Lists/UserDistrict.h"

#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

qint64 userDistrictID(const CityGuide &guide)
{
    const auto hidesSuburbs = [] {
        return RZFlatExperimentsController::sharedController().trackVariantByDeviceType("guides_suburbs") != 0;
    };
    // The experiment is asked only for a suburb's guide with a stay, so other guides don't touch
    // it.
    if (!guide.resvana || (guide.isSuburbGuide() && hidesSuburbs()))
        return 0;
    // Without a position there is nothing to search by, so the ID is returned even if it is 0.
    if (guide.resvana->districtID != 0 || guide.resvana->hotelLocation == CLLocationCoordinate2D())
        return guide.resvana->districtID;
    const auto nearest = DistrictsDB::instance().nearestDistrict(guide.resvana->hotelLocation);
    return nearest ? nearest->ID() : 0;
}
