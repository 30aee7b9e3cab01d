/*
 * Turns a generated review into the response of a call. The guest, the texts and the extras are
 * drawn from a random generator that starts with the review's seed, so a review looks the same in
 * every call as long as the draws keep their order. Details that the call must ask for are
 * therefore drawn first and then added, or removed, according to its flags. Photos are picked by
 * the seed itself, without the generator, so that their ids can be found again without building
 * the response.
 */
#include "servers/Methods/Reviews/ReviewResponse.h"

#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldReview.h"

#include "Platform/Foundation/Calendar.h"

namespace {

// The texts are written in the guest's language. The city is only a search term for the atlas,
// which supplies the name that is shown.
struct ReviewingGuest
{
    const char *country;
    const char *language;
    const char *city;
    const char *names[4];
};

// Guests are picked from this table by the review's seed, so a changed table can give existing
// reviews other guests. Each city must be one that the atlas finds.
constexpr ReviewingGuest reviewingGuests[] = {
    {"gb", "en", "London", {"Emma", "Oliver", "Priya", "James"}},
    {"us", "en", "Chicago", {"Grace", "Noah", "Maya", "Ethan"}},
    {"ie", "en", "Dublin", {"Aoife", "Conor", "Niamh", "Seán"}},
    {"au", "en", "Sydney", {"Ruby", "Jack", "Zoe", "Lachlan"}},
    {"de", "de", "Berlin", {"Lena", "Jonas", "Miriam", "Felix"}},
    {"fr", "fr", "Paris", {"Camille", "Hugo", "Inès", "Louis"}},
    {"es", "es", "Madrid", {"Lucía", "Pablo", "Carmen", "Diego"}},
    {"jp", "ja", "Kyoto", {"陽菜", "蓮", "美咲", "大輔"}},
    {"il", "he", "Haifa", {"נועה", "איתי", "מאיה", "יונתן"}},
    {"ae", "ar", "Dubai", {"ليلى", "عمر", "سارة", "يوسف"}},
    {"cn", "zh", "Shanghai", {"雅婷", "子涵", "伟", "静"}},
};

constexpr qint64 secondsOfDay = 24 * 60 * 60;

// Keeps a review from praising or criticizing what the property can't have.
bool isPossible(const QString &remark, const WorldProperty &property)
{
    if (remark == u"good_3" || remark == u"good_5") // everything is near
        return property.isCentral();
    if (remark == u"good_4" || remark == u"bad_4") // breakfast, and a queue at check-in
        return !property.isHome();
    return true;
}

// Different ones of the texts "review_good_1", "review_good_2" and so on.
QString remarks(const char *kind, int known, int count, const WorldProperty &property, const QString &language,
                WorldRandom &rng)
{
    // Starts at a random text and goes around once, so none repeats. With 8 known texts and a
    // start of 6, the order is 7, 8, 1 and so on. Impossible ones are skipped, so the result can
    // have fewer than `count`.
    const int first = rng.below(known);
    QStringList remarks;
    for (int i = 0; i < known && remarks.size() < count; ++i) {
        const QString remark = QStringLiteral("%1_%2").arg(kind).arg((first + i) % known + 1);
        if (isPossible(remark, property))
            remarks += phrase("review_" + remark, language);
    }
    return joinedSentences(remarks, language);
}

QVariantMap reviewTexts(double score, const WorldProperty &property, const QString &language, WorldRandom &rng)
{
    // These reviews have only a title. Without "pros" they can't become a good review in
    // reviewResponse().
    if (rng.chance(0.08))
        return {{"title", scoreWord(score, language)}};
    // A score below 8.5 always comes with a complaint, a higher one only sometimes.
    const bool complains = score < 8.5 || rng.chance(0.2);
    // 8.5 is great, 8.4 is fine and 6.4 is poor. There are three great titles and two of each
    // other mood, which is the number passed to remarks() below.
    const char *mood = score >= 8.5 ? "title_great" : score >= 6.5 ? "title_fine" : "title_poor";
    // The entries are evaluated from first to last, and most of them draw from the generator.
    // Another order would change the texts and what is drawn after them. A score of 5 or less has
    // an empty "pros", but the key is there.
    return {{"title", remarks(mood, score >= 8.5 ? 3 : 2, 1, property, language, rng)},
            {"pros", score > 5 ? remarks("good", 8, 1 + rng.below(3), property, language, rng) : QString()},
            {"cons", complains ? remarks("bad", 5, score < 6.5 ? 2 : 1, property, language, rng) : QString()},
            {"is_moderated", score < 8 && rng.chance(0.04)}};
}

QVariantMap reviewAuthor(const ReviewingGuest &guest, const QString &city, const WorldReview &review,
                         const ServerCall &call, WorldRandom &rng)
{
    // Some guests gave no name, and a few old records have no country.
    QVariantMap author{{"name", rng.chance(0.03) ? "" : rng.of(guest.names)},
                       {"type", review.guestType},
                       {"city", city},
                       {"countrycode", review.id % 97 == 0 && review.ageInDays > 365 ? "" : guest.country},
                       {"nr_reviews", 1 + rng.below(30)},
                       {"helpful_vote_count", rng.below(12)}};
    // The chance is drawn before the flag is read, so that the flag doesn't decide whether it is
    // drawn. The picture's number is drawn only on request, which is possible because no draw
    // follows it.
    if (rng.chance(0.3) && call.flag("include_avatar"))
        author.insert("avatar", call.webURL(QStringLiteral("/reviewers/%1.png").arg(rng.below(200))));
    return author;
}

} // namespace

QList<qint64> reviewPhotoIds(const WorldProperty &property, int count, quint64 seed)
{
    const std::vector<WorldPhoto> photos = WorldPhoto::of(property);
    QList<qint64> ids;
    // Starts at a photo given by the seed and wraps around: with 5 photos, a seed of 13 and a
    // count of 3, the indexes are 3, 4 and 0. The limit keeps a photo from repeating, and a
    // property without photos never reaches the division.
    for (size_t i = 0; i < std::min(size_t(count), photos.size()); ++i)
        ids += photos[(seed + i) % photos.size()].id;
    return ids;
}

QVariantList reviewPhotosResponse(const WorldProperty &property, int count, quint64 seed, const ServerCall &call)
{
    QVariantList response;
    for (const qint64 id : reviewPhotoIds(property, count, seed)) {
        response += QVariantMap{{"90_90", photoURL(id, "square90", call)},
                                {"300_225", photoURL(id, "max300", call)},
                                {"1024_768", photoURL(id, "max1024", call)}};
    }
    return response;
}

QVariantMap reviewResponse(const WorldReview &review, const WorldProperty &property, const ServerCall &call,
                           const WorldAtlas &atlas)
{
    constexpr double fourth = 2.5; // guests give up to four points, the property has up to ten
    WorldRandom rng(review.seed);
    const ReviewingGuest &guest = rng.of(reviewingGuests);
    // Midnight in UTC, as many days ago as the review is old. On day 20000 since the epoch, an age
    // of 2 gives 19998 * 86400 = 1727827200. The date moves along with the calendar, so the review
    // keeps its age.
    const qint64 date = (Calendar::now().toSecsSinceEpoch() / secondsOfDay - review.ageInDays) * secondsOfDay;
    // Drawn first, so that they don't depend on which details the call asks for.
    const bool hasResponse = rng.chance(review.score() < 7.5 ? 0.5 : 0.08);
    const bool isCityExpert = rng.chance(0.1);
    const int photos = rng.chance(0.12) ? 1 + rng.below(6) : 0;

    // In the language of the call, unlike the texts, which are in the guest's.
    const QString city = atlas.name(*atlas.matching(guest.city, 1).at(0), call.language());
    QVariantMap response = reviewTexts(review.score(), property, guest.language, rng);
    // Being good takes a score above 9 and more than a title. The response says so only if the
    // call asks for the mark.
    const bool isGood = review.score() > 9 && response.contains("pros");
    // A score of 9 is sent as 9 / 2.5 = 3.6. The author must stay the last entry that draws,
    // because the number of its draws depends on the call.
    response.insert({{"hotel_id", property.id},
                     {"review_id", review.id},
                     {"review_hash", QString::number(review.seed, 16)},
                     {"average_score", review.score() / fourth},
                     {"languagecode", guest.language},
                     {"date", date},
                     {"good_review", call.flag("mark_good_review") && isGood},
                     {"travel_purpose", review.isBusiness ? "business" : "leisure"},
                     {"helpful_vote_count", rng.below(6)},
                     {"author", reviewAuthor(guest, city, review, call, rng)}});
    // The title is composed in any case and removed here, so that the later draws stay the same.
    if (!call.flag("show_title"))
        response.remove("title");
    if (hasResponse && call.flag("show_hotelier_response")) {
        response.insert({{"hotelier_response", phrase("review_response", guest.language)},
                         {"hotelier_response_date", date + secondsOfDay}});
    }
    if (isCityExpert && call.flag("include_new_badges")) {
        const QVariantMap badge{{"badge", "city_expert"}, {"data", QVariantMap{{"ufi_name", city}}}};
        response.insert("user_new_badges", QVariantList{badge});
    }
    // getHotelReviewsPhotos counts these entries and repeats the choice with the same seed.
    if (photos > 0 && call.flag("include_photos"))
        response.insert("reviewer_photos", reviewPhotosResponse(property, photos, review.seed, call));
    return response;
}
