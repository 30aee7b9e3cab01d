/*
 * Answers calls that save, remove and list places for a reservation, and calls that submit and
 * list reviews of places. Saving and removing share one routine over the "saved_places" table,
 * whose demo content comes from the seeding function handed over with the table's name. Submitted
 * reviews are kept in "place_reviews", and the listing puts those with text ahead of tips composed
 * from a place's ID. The composed tips depend on the ID and their position, so pages requested one
 * after another fit together.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reviews/UserReviews.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"

#include <algorithm>

// What travellers add to the places of a guide: saved places, by reservation, and reviews.
namespace {

// Saved places. A record's key is a reservation number, and its "places" are {"type", "id"}.

void seedSavedPlaces(StoredTable &table, World &world)
{
    // Each demo account gets at most one record, for its first reservation whose city has a guide
    // and whose check-in is today or later.
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member}) {
        for (const StoredRecord &reservation : Reservations(world).ofAccount(account)) {
            const WorldProperty *property = propertyOf(reservation, world);
            const WorldGuide *guide = property ? world.guide(property->city->place().id) : nullptr;
            if (!guide || reservation.values["checkin"].toDate() < Calendar::today())
                continue;
            // Both calls to front() need the guide to have at least one landmark and one secret. A
            // secret is saved under the type "contributors".
            const QVariantList places{
                QVariantMap{{"type", "landmark"}, {"id", guide->places(GuidePlace::Landmark).front()->id}},
                QVariantMap{{"type", "contributors"}, {"id", guide->places(GuidePlace::Secret).front()->id}}};
            table.save({.owner = account, .key = reservation.key, .values = {{"places", places}}});
            break;
        }
    }
}

QVariant changeSavedPlaces(const ServerCall &call, World &world, bool isSaving)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    const QVariantList points = call.value("trip_points").toList();
    // This pass comes before anything is written, so that one reservation the account doesn't own
    // refuses the call and leaves the table as it was.
    for (const QVariant &point : points) {
        if (!Reservations(world).findOwned(point.toMap()["bn"].toString(), account->id))
            return serverFault(ServerFaultCode::NotFound, call, "unknown reservation");
    }
    StoredTable table = world.table("saved_places", seedSavedPlaces);
    for (const QVariant &each : points) {
        const QVariantMap point = each.toMap();
        const QString number = point["bn"].toString();
        // A reservation without a record starts with an empty one, so removing a place from it
        // stores an empty list and still succeeds.
        StoredRecord record =
            table.findByKey(number).value_or(StoredRecord{.owner = account->id, .key = number, .values = {}});
        QVariantList places = record.values["places"].toList();
        const QVariantMap place{{"type", point["poi_type"]}, {"id", point["poi_id"].toLongLong()}};
        // Type and ID together identify a place. Dropping an equal one first serves both calls:
        // removal ends here, while saving a place again moves it to the end of the list instead of
        // repeating it.
        places.removeIf([&](const QVariant &saved) {
            return saved.toMap()["type"] == place["type"]
                && saved.toMap()["id"].toLongLong() == place["id"].toLongLong();
        });
        if (isSaving)
            places += place;
        record.values["places"] = places;
        // Stored inside the loop, so that a later point with the same reservation number continues
        // from this list.
        table.save(record);
    }
    return QStringList{"ok"};
}

QVariant myTripSavePOIs(const ServerCall &call, World &world)
{
    return changeSavedPlaces(call, world, true);
}
SERVER_METHOD("mobile.myTripSavePOIs", myTripSavePOIs);

QVariant myTripRemovePOIs(const ServerCall &call, World &world)
{
    return changeSavedPlaces(call, world, false);
}
SERVER_METHOD("mobile.myTripRemovePOIs", myTripRemovePOIs);

QVariant myTripGetSavedPOIs(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantMap saved;
    for (const QString &number : call.list("resvanas")) {
        if (!Reservations(world).findOwned(number, account->id))
            return serverFault(ServerFaultCode::NotFound, call, "unknown reservation");
        // Ownership is settled above, so the number is enough to find the record. A reservation
        // with nothing saved still gets its key in the answer, with an empty list.
        const auto record = world.table("saved_places", seedSavedPlaces).findByKey(number);
        saved.insert(number, record ? record->values["places"].toList() : QVariantList());
    }
    return saved;
}
SERVER_METHOD("mobile.myTripGetSavedPOIs", myTripGetSavedPOIs);

// Reviews. A record's key is the invitation and the place, so that a stay rates a place once.

QVariant submitDestinationReview(const ServerCall &call, World &world)
{
    const QString code = call.text("review_invitation_access_code"), prefix = QStringLiteral("review-");
    // An invitation code is "review-" and a reservation number, so "review-123" finds reservation
    // 123. The review takes its owner from that stay, not from the call.
    const auto stay = code.startsWith(prefix) ? Reservations(world).find(code.mid(prefix.size())) : std::nullopt;
    if (!stay)
        return serverFault(ServerFaultCode::NotFound, call, "unknown invitation");
    const qint64 rating = call.integer("rating");
    if (rating < 1 || rating > 5 || call.integer("poi_id") == 0)
        return serverFault(ServerFaultCode::MissingArgument, call, "a place and a rating from 1 to 5 are needed");
    StoredTable table = world.table("place_reviews");
    // Reservation 123 and place 4500 give the key "123/4500". A second submission finds that
    // record and replaces its values, the creation time included.
    const QString key = stay->key + u'/' + QString::number(call.integer("poi_id"));
    StoredRecord review = table.findByKey(key).value_or(StoredRecord{.owner = stay->owner, .key = key, .values = {}});
    // An empty name is what later makes reviewRecord mark the review as anonymous.
    review.values = {{"place", call.integer("poi_id")},
                     {"rating", rating},
                     {"tip", call.text("tip")},
                     {"name", call.flag("is_anonymous") ? QString() : profileNameOf(*stay, world)},
                     {"country", stay->values["country"]},
                     {"created", Calendar::now().toSecsSinceEpoch()}};
    table.save(review);
    return QVariantMap{{"success", 1}};
}
SERVER_METHOD("mobile.submitDestinationReview", submitDestinationReview);

// The client asks for "zh", and its own language tells whether the characters are traditional.
QString reviewLanguage(const ServerCall &call)
{
    // Asking for "zh" with the call in "zh-tw" gives "zh-tw", while asking for "de" with the call
    // in "en-gb" stays "de". The hyphen keeps a code from matching a longer one that merely begins
    // with the same letters.
    const QString wanted = call.has("review_language") ? call.text("review_language") : QStringLiteral("en");
    return call.language().startsWith(wanted + '-') ? call.language() : wanted;
}

QVariantMap reviewRecord(const QString &text, const QString &name, const QString &country, qint64 created,
                         const ServerCall &call, const WorldAtlas &atlas)
{
    // The lookup uses the code in lower case, but the answer returns it as given. A country that
    // the atlas doesn't know leaves its name empty.
    const AtlasPlace *home = atlas.country(country.toLower());
    return {{"b_review_text", text},
            {"b_guest_name", name.isEmpty() ? QVariant() : name},
            {"b_is_anonymous", int(name.isEmpty())},
            {"b_guest_country_code", country},
            {"b_guest_country_name", home ? atlas.name(*home, reviewLanguage(call)) : QString()},
            {"b_timestamp", created},
            {"b_language_code", call.text("review_language")}};
}

// The first landmark of each guide has 60 tips, others a few or none.
int tipCount(qint64 place)
{
    // The hundreds digit of an ID is the kind of place, and the last two digits count within the
    // kind, so a remainder of exactly Landmark * 100 is number 00 of the landmarks. The other
    // places get 0 to 6 tips.
    const bool isFirstLandmark = place % 1000 == GuidePlace::Landmark * 100;
    return isFirstLandmark ? 60 : int(WorldRandom::seed(quint64(place), 3) % 7);
}

QVariant getDestinationReviews(const ServerCall &call, World &world)
{
    // The guest without a name makes a composed tip anonymous.
    constexpr std::pair<const char *, const char *> guests[] = {{"gb", "Emma"},  {"de", "Jonas"}, {"fr", "Inès"},
                                                                {"es", "Pablo"}, {"us", "Maya"},  {"jp", "Ren"},
                                                                {"il", "Noa"},   {"nl", ""}};
    const QString language = reviewLanguage(call);
    const qint64 now = Calendar::now().toSecsSinceEpoch();
    QVariantList reviews;
    for (const qint64 place : call.integers("attraction_id")) {
        // Prepending puts travellers' own reviews before the composed tips, even those of places
        // handled earlier in the loop. A rating without a tip has no text to show and is left out.
        for (const StoredRecord &own : world.table("place_reviews").all()) {
            if (own.values["place"].toLongLong() == place && !own.values["tip"].toString().isEmpty())
                reviews.prepend(reviewRecord(own.values["tip"].toString(), own.values["name"].toString(),
                                             own.values["country"].toString(), own.values["created"].toLongLong(), call,
                                             world.atlas()));
        }
        for (int tip = 0; tip < tipCount(place); ++tip) {
            constexpr int openings = 8;
            constexpr qint64 day = 24 * 60 * 60;
            // The last closing recommends a tour. 0 is none.
            const int closings = place / 100 % 10 == GuidePlace::Restaurant ? 7 : 8;
            // With these factors, a place repeats no tip, and neighbouring places share few.
            const qint64 opening = (7 * place + tip) % openings + 1;
            // Tips 8 apart share an opening, but their closing moves on by 5 * 8 + 1 = 41, which
            // is 1 modulo 8. A pair therefore returns only after 64 tips, more than the 60 of a
            // first landmark. Restaurants have 7 closings but at most 6 tips, so their openings
            // already differ.
            const qint64 closing = (6 * place + place / openings + 5 * tip + tip / openings) % closings;
            QStringList sentences{phrase(QStringLiteral("guide_tip_opening_%1").arg(opening), language)};
            if (closing > 0)
                sentences += phrase(QStringLiteral("guide_tip_closing_%1").arg(closing), language);
            const auto &[country, name] = guests[size_t(place + tip) % std::size(guests)];
            // Tips grow older by five days each: the first is 3 days old, the second 8 and the
            // sixtieth 298.
            QVariantMap review = reviewRecord(joinedSentences(sentences, language), name, country,
                                              now - (3 + 5 * tip) * day, call, world.atlas());
            if (tip % 3 == 0)
                review.insert("b_guest_avatar_url", call.webURL(QStringLiteral("/reviewers/%1.png").arg(tip)));
            reviews += review;
        }
    }
    // Offset and length count through the joined list of the requested places, not through each
    // place. An offset past the end gives an empty page.
    return reviews.mid(call.integer("offset"), call.integer("how_many", 10));
}
SERVER_METHOD("mobile.getDestinationReviews", getDestinationReviews);

} // namespace
