#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include "Platform/Foundation/Calendar.h"

#include <algorithm>

namespace {

struct Guest
{
    const char *country;
    const char *language;
    const char *names[4];
};

constexpr Guest guests[] = {
    {"gb", "en", {"Emma", "Oliver", "Priya", "James"}},  {"us", "en", {"Grace", "Noah", "Maya", "Ethan"}},
    {"de", "de", {"Lena", "Jonas", "Miriam", "Felix"}},  {"fr", "fr", {"Camille", "Hugo", "Inès", "Louis"}},
    {"es", "es", {"Lucía", "Pablo", "Carmen", "Diego"}}, {"jp", "ja", {"陽菜", "蓮", "美咲", "大輔"}},
    {"il", "he", {"נועה", "איתי", "מאיה", "יונתן"}},     {"ae", "ar", {"ليلى", "عمر", "سارة", "يوسف"}},
    {"cn", "zh", {"雅婷", "子涵", "伟", "静"}},
};
constexpr const char *guestTypes[] = {"solo_traveller", "young_couple", "mature_couple", "family_with_young_children",
                                      "review_category_group_of_friends"};

// Up to two different ones of the texts "review_good_1", "review_good_2" and so on.
QString remarks(const char *kind, int known, int count, const QString &language, WorldRandom &rng)
{
    const int first = rng.below(known);
    QStringList remarks;
    for (int i = 0; i < count; ++i)
        remarks += phrase(QStringLiteral("review_%1_%2").arg(kind).arg((first + i) % known + 1), language);
    const bool hasWordSpaces = language != "ja" && language != "zh";
    return remarks.join(hasWordSpaces ? QStringLiteral(" ") : QString());
}

QVariantMap review(const WorldProperty &property, qint64 number, const ServerCall &call)
{
    constexpr qint64 mostReviews = 1 << 16;
    constexpr double fourth = 2.5; // guests give up to four points, the property has up to ten
    constexpr qint64 day = 24 * 60 * 60;
    WorldRandom rng(WorldRandom::seed(property.seed, quint64(1000 + number)));
    const Guest &guest = rng.of(guests);
    const double score = std::clamp(property.score + rng.spread() * 1.8, 2.5, 10.0) / fourth;
    const QString language = guest.language;
    // All of them within two years, the newest first.
    const qint64 age = 2 + number * 700 / property.reviews;
    QVariantMap review{{"hotel_id", property.id},
                       {"review_id", property.id * mostReviews + number},
                       {"review_hash", QString::number(WorldRandom::seed(property.seed, quint64(number)), 16)},
                       {"average_score", std::round(score * 10) / 10},
                       {"languagecode", language},
                       {"date", Calendar::now().toSecsSinceEpoch() / day * day - age * day},
                       {"pros", score > 2 ? remarks("good", 8, 1 + rng.below(2), language, rng) : QString()},
                       {"cons", score < 3.4 || rng.chance(0.2) ? remarks("bad", 5, 1, language, rng) : QString()},
                       {"good_review", call.flag("mark_good_review") && score > 3.6},
                       {"travel_purpose", rng.chance(property.business) ? "business" : "leisure"},
                       {"helpful_vote_count", rng.below(6)},
                       {"author",
                        QVariantMap{{"name", rng.of(guest.names)},
                                    {"type", rng.of(guestTypes)},
                                    {"countrycode", guest.country},
                                    {"nr_reviews", 1 + rng.below(30)},
                                    {"helpful_vote_count", rng.below(12)}}}};
    if (call.flag("show_hotelier_response") && score < 3 && rng.chance(0.5))
        review.insert("hotelier_response", phrase("review_response", language));
    return review;
}

} // namespace

static QVariant getHotelReviews(const ServerCall &call, World &world)
{
    const std::vector<const WorldProperty *> properties = requestedProperties(call, world);
    if (properties.empty())
        return serverFault(ServerFaultCode::NotFound, call, "there is no such property");
    const WorldProperty &property = *properties.front();
    const qint64 first = std::max(qint64(0), call.integer("offset"));
    const qint64 rows = std::clamp(call.integer("rows", 25), qint64(0), qint64(100));
    const qint64 last = std::min(qint64(property.reviews), first + rows);
    QVariantList reviews;
    for (qint64 number = first; number < last; ++number)
        reviews += review(property, number, call);
    return QVariantMap{{"count", property.reviews}, {"result", reviews}};
}
SERVER_METHOD("resvanas.getHotelReviews", getHotelReviews);
