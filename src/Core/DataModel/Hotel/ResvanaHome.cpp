#include "Core/DataModel/Hotel/ResvanaHome.h"

#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

ResvanaHome::ResvanaHome(const QVariantMap &answer)
    : group(stringForKey(answer, "group")), segment(intForKey(answer, "segment"))
{
    if (trackVariant("rhpb_ios_add_rh_key_collection_fields") == 0)
        return;
    keyLocation = stringForKey(answer, "keycollection_key_location");
    keyCollection = stringForKey(answer, "keycollection_how_to_collect");
}
