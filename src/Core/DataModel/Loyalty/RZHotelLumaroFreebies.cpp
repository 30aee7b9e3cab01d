#include "Core/DataModel/Loyalty/RZHotelLumaroFreebies.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"

static QStringList knownFreebies()
{
    QStringList known{"b_ext_deals_lumaro_freebie_cta", "b_lumaro_perks_widget_early", "b_lumaro_perks_widget_shuttle",
                      "b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_bike"};
    if (trackVariant("lumaro_freebies_normalization") > 0)
        known << "b_lumaro_perks_widget_wifi"
              << "b_lumaro_perks_widget_parking";
    return known;
}

QStringList RZHotelLumaroFreebies::freebies() const
{
    // Fixed until the next launch, even if the experiment changes.
    static const QStringList known = knownFreebies();
    return filtered(freebiesListRaw, [](const QString &freebie) { return known.contains(freebie); });
}
