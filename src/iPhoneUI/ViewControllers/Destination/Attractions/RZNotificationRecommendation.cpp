/*
 * Turns a list of loosely typed landmark maps into recommendations, in the list's order, reading
 * each field by its key.
 */
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZNotificationRecommendation.h"

#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"

std::vector<RZNotificationRecommendation> RZNotificationRecommendation::fromLandmarks(const QVariantList &landmarks)
{
    std::vector<RZNotificationRecommendation> recommendations;
    for (const QVariant &entry : landmarks) {
        const QVariantMap landmark = entry.toMap();
        // An entry that isn't a map converts to an empty one and is skipped here too. A map that
        // only lacks some keys still yields a recommendation.
        if (!landmark.isEmpty())
            recommendations.push_back({stringRepresentationForKey(landmark, "id"), stringForKey(landmark, "title"),
                                       stringForKey(landmark, "text"), webURL(QUrl(stringForKey(landmark, "image"))),
                                       arrayOfStringsForKey(landmark, "tags")});
    }
    return recommendations;
}
