/*
 * Reads a home's group, segment and key collection details from the server's response.
 */
#include "Core/DataModel/Hotel/ResvanaHome.h"

#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

ResvanaHome::ResvanaHome(const QVariantMap &response)
    : group(stringForKey(response, "group")), segment(intForKey(response, "segment"))
{
    // In variant 0 both key fields stay null, even if the server sends them.
    if (trackVariant("rhpb_ios_add_rh_key_collection_fields") == 0)
        return;
    keyLocation = stringForKey(response, "keycollection_key_location");
    keyCollection = stringForKey(response, "keycollection_how_to_collect");
}
