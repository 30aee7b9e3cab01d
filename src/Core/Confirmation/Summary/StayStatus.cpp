/*
 * Picks the single status text of a stay. The order of the checks sets the priority: a cancelled
 * stay is never called missed, and a missed one isn't just called past, although both may be over.
 */
#include "Core/Confirmation/Summary/StayStatus.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static QString cancelledText(const RZCompletedResvana &resvana)
{
    const std::string experiment = tagForDevice("pb_cancelled_resvana_by_property");
    const int variant = trackVariant(experiment);
    // The stage is tracked in every non-zero variant when the property cancelled, but only variant
    // 2 changes the wording below.
    if (variant != 0 && resvana.cancelledByHotel)
        trackStage(3, experiment);
    return translatedStringForTag(variant == 2 && resvana.cancelledByHotel
                                      ? "ios_pb_conf_screen_cxl_resvana_by_property"_tag
                                      : "confirmation_cancelled_resvana"_tag);
}

QString stayStatusText(const RZCompletedResvana &resvana)
{
    if (resvana.cancelled)
        return cancelledText(resvana);
    if (resvana.noShow)
        return translatedStringForTag("my_account_resvanas_no_show_01");
    return resvana.isPast() ? translatedStringForTag("ios_pb_conf_screen_past_resvana") : QString();
}
