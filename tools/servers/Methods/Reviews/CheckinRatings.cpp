/*
 * Accepts ratings that guests give at check-in, and reports on them. reviewsOnTheGo stores each
 * rating with the reservation as its owner and may return tips about the city in exchange.
 * userFeedbackToHotel later looks up the ratings by that owner to tell whether the property has
 * reacted, and listCheckinRatings shows all of them to a test.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/World.h"

// Of the largest cities, the first has two tips, the next has one and the third has none, and so on.
static QVariantList citySecrets(const WorldProperty &property, const ServerCall &call, World &world)
{
    const auto &cities = world.atlas().cities();
    const auto rank =
        std::ranges::find(cities, property.city->place().id, [](const AtlasPlace &city) { return city.id; })
        - std::begin(cities);
    // Ranks 0, 1 and 2 give 2, 1 and 0 tips, and rank 3 starts again with 2. A city that isn't in
    // the list gets the rank after the last one.
    const size_t count = size_t(2 - rank % 3);
    constexpr double nearby = 2500;
    const WorldGuide *guide = world.guide(property.city->place().id);
    QVariantList secrets;
    for (const Landmark &landmark : world.streets().landmarksAround({property.latitude, property.longitude}, nearby)) {
        // Checked before anything is added, so a count of 0 gives an empty list. There may also be
        // fewer tips than the count if too few landmarks qualify.
        if (size_t(secrets.size()) == count)
            break;
        if (sightSubjectOf(landmark.kind).isEmpty()) // a station or a hospital
            continue;
        // Where the city has a guide, only landmarks that it lists by name are used; without a
        // guide, any sight will do.
        if (guide && std::ranges::count(guide->places(), landmark.name, &GuidePlace::name) == 0)
            continue;
        // Serves as the ID and selects the text, "city_secret_1" or "city_secret_2". A higher
        // count above would need further phrases.
        const QString number = QString::number(secrets.size() + 1);
        secrets +=
            QVariantMap{{"id", number},
                        {"name", landmark.name},
                        {"tip", phrase("city_secret_" + number, call.language())},
                        {"b_author", "Noor"},
                        {"b_author_about", world.atlas().name(property.city->place(), call.language())},
                        {"latitude", landmark.coordinate.latitude},
                        {"longitude", landmark.coordinate.longitude},
                        {"city_secret_photo",
                         call.webURL(QStringLiteral("/images/city/max600/%1.jpg").arg(property.city->place().id))}};
    }
    return secrets;
}

// Every accepted rating is a record, so that tests notice one that is sent twice.
static QVariant reviewsOnTheGo(const ServerCall &call, World &world)
{
    // Needs the number and the PIN but no account, so guests who aren't signed in can rate too.
    const auto stay = Reservations(world).find(call.text("bn"), call.text("pincode"));
    if (!stay)
        return wrongPinFault(call);
    if (call.text("action") != u"submit" || !call.has("question") || !call.has("answer"))
        return serverFault(ServerFaultCode::MissingArgument, call, "question and answer are required");
    // The owner is the reservation's ID, not the account's; userFeedbackToHotel depends on this.
    world.table("checkin_ratings")
        .save({.owner = stay->id,
               .values = {{"bn", stay->key},
                          {"question", call.text("question")},
                          {"answer", call.text("answer")},
                          {"time_submitted", call.text("time_submitted")},
                          {"sent_to_hotel", call.flag("send_checkin_rating_to_hotel")}}});
    const WorldProperty *property = propertyOf(*stay, world);
    QVariantMap response{{"message", "ok"}};
    // The tips are only added on request. The rating is stored by now, so it counts even if there
    // are none.
    if (property && call.flag("return_city_secret"))
        response["city_secrets"] = citySecrets(*property, call, world);
    return response;
}
SERVER_METHOD("mobile.reviewsOnTheGo", reviewsOnTheGo);

// All accepted ratings of check-ins, the oldest first.
static QVariant listCheckinRatings(const ServerCall &, World &world)
{
    QVariantList ratings;
    for (const StoredRecord &rating : world.table("checkin_ratings").all())
        ratings += rating.values;
    return QVariantMap{{"ratings", ratings}};
}
SERVER_CONTROL("listCheckinRatings", listCheckinRatings);

// The property reacts to every rating that it gets.
static QVariant userFeedbackToHotel(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    // Only finds reservations of this account, so another guest's number is answered like an
    // unknown one.
    const auto stay = Reservations(world).findOwned(call.text("bn"), account->id);
    if (!stay)
        return serverFault(ServerFaultCode::NotFound, call, "the account has no such reservation");
    // One rating that was sent to the property is enough; those that the guest kept from it don't
    // count.
    const bool hasReaction =
        std::ranges::any_of(world.table("checkin_ratings").ownedBy(stay->id),
                            [](const auto &each) { return each.values["sent_to_hotel"].toBool(); });
    // The response is keyed by the reservation's number, with 1 or 0 for "checkin".
    return QVariantMap{{stay->key, QVariantMap{{"checkin", int(hasReaction)}}}};
}
SERVER_METHOD("mobile.userFeedbackToHotel", userFeedbackToHotel);
