/*
 * Builds the list of places from a bundled property list, which is read again on each call. Names
 * and notes are translated by tag and opening times localized, while image names and addresses are
 * taken as they stand.
 */
#include "Core/AttractionPass/RZPassAttractionInfo.h"

#include "Core/DataModel/Times/LocalizedTimes.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/PropertyList.h"

std::vector<RZPassAttractionInfo> passAttractions()
{
    const QVariantMap venues = PropertyList::read(Bundle::main()->data("pilot_city_attraction.plist")).toMap();
    std::vector<RZPassAttractionInfo> attractions;
    // Iterating over the map gives its values in key order, so the keys decide the order of the
    // result.
    for (const QVariant &entry : venues) {
        const QVariantMap venue = entry.toMap();
        // The file has a tag where a text is to be translated.
        const auto text = [&](const char *key) {
            return ResvanaI18N::instance()->translationForTag(venue[key].toString());
        };
        attractions.push_back({text("name"), venue["image"].toString(), venue["address"].toString(),
                               withLocalizedTimes(venue["openingTime"].toString()), text("note")});
    }
    return attractions;
}
