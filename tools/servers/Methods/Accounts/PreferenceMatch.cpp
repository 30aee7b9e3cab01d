/*
 * Rates a property by the share of an account's saved preferences that it meets. Each preferred
 * facility, the star rating and the price range count as one preference, and those not set are
 * left out.
 */
#include "servers/Methods/Accounts/PreferenceMatch.h"

#include "servers/World/WorldProperty.h"

#include <algorithm>

QVariantMap preferenceMatch(const WorldProperty &property, const Account &account)
{
    constexpr int eurosPerBucket = 50, highestBucket = 5;
    int preferences = 0, met = 0;
    // Returns its argument, so a condition can be counted and tested in one step.
    const auto count = [&](bool isMet) {
        ++preferences;
        met += isMet;
        return isMet;
    };

    QStringList facilities;
    for (const QString &id : account.profile["preferred_facilities"].toStringList()) {
        if (count(property.has(id.toInt())))
            facilities += id;
    }
    const int stars = account.profile["star_rating_min"].toInt();
    // Without a star preference, || stops before count(), and "star" is reported as 1.
    const bool hasStars = stars <= 1 || count(property.shownStars() >= stars); // 1 is no preference
    // A level of 120 gives 120 / 50 + 1 = 3; from 200 on, it is 5.
    const int bucket = std::min(int(property.level) / eurosPerBucket + 1, highestBucket);
    if (const int highest = account.profile["higher_price_bucket"].toInt(); highest > 0)
        count(bucket >= account.profile["lower_price_bucket"].toInt() && bucket <= highest);

    if (preferences == 0)
        return {};
    // Integer division: two of three gives 66.
    return {{"pref_match_score", 100 * met / preferences},
            {"pref_match_details",
             QVariantMap{{"facilities", facilities}, {"star", int(hasStars)}, {"price_bucket", bucket}}}};
}
