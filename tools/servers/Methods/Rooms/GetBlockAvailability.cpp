/*
 * Answers with the rooms on offer at each requested property for one stay, together with the texts
 * and flags of the property itself. The handler reads the stay, takes the offers from the
 * inventory and has a recommendation worked out from them; each offer then becomes a block with
 * its prices, policies, facilities and photos. Amenities, views and spoken languages are derived
 * from the property's seed, so that repeated calls agree with each other. A property without a
 * recommendation stays in the response, but with no blocks.
 */
#include "servers/Methods/History/HotelHistory.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Payment/PaymentPlan.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/Rooms/RoomRecommendations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"
#include "servers/World/WorldRandom.h"

#include <QTimeZone>

#include <algorithm>

namespace {

// The range of widths that beds of one kind may have, from which the texts in both units are made.
struct BedFacts
{
    int narrow; // centimetres
    int wide;
};

BedFacts factsOf(WorldBed bed)
{
    switch (bed) {
    case WorldBed::Single: return {90, 130};
    case WorldBed::Double: return {131, 150};
    case WorldBed::LargeDouble: return {181, 210};
    case WorldBed::Bunk: return {80, 100};
    case WorldBed::Sofa: return {120, 150};
    }
    // The switch has no default, so that compilers can warn when a kind of bed is added without
    // its widths. Only a value outside the enumeration gets here, and its widths are 0.
    return {};
}

// The unit is given in centimetres, and both ends are rounded to whole numbers. A single bed of 90
// to 130 stays as it is with the unit 1, and becomes 35 to 51 with 2.54.
QString bedWidth(const BedFacts &bed, const char *tag, double unit, const QString &language)
{
    return phrase(tag, language,
                  {{"narrow", QString::number(std::round(bed.narrow / unit))},
                   {"wide", QString::number(std::round(bed.wide / unit))}});
}

QVariantList bedConfigurations(const WorldRoom &room, const QString &language)
{
    constexpr double inch = 2.54;
    QVariantList configurations;
    // Each element of the room's beds becomes a configuration of its own, which lists its kinds of
    // bed with their counts.
    for (const auto &made : room.beds) {
        QVariantList beds;
        for (const auto &[kind, count] : made) {
            const BedFacts bed = factsOf(kind);
            // Every kind of bed needs two phrases, the second with the suffix "_plural" for a
            // count above 1.
            const QString nameTag = QString(bedPhrase(kind)) + (count > 1 ? "_plural" : "");
            beds += QVariantMap{{"name", phrase(nameTag, language)},
                                {"count", count},
                                {"description", bedWidth(bed, "bed_width", 1, language)},
                                {"description_imperial", bedWidth(bed, "bed_width_imperial", inch, language)}};
        }
        configurations += QVariantMap{{"bed_types", beds}};
    }
    return configurations;
}

// The tag is put together from the room's name, so a new kind of room needs a phrase that begins
// with "room_".
QString roomName(const WorldOffer &offer, const QString &language)
{
    return phrase(QStringLiteral("room_%1").arg(offer.room.name), language);
}

// The generator is seeded with the property and the room, so a room keeps its things from call to
// call. The order of the lines below matters: the draws share one sequence, and describe() makes
// its highlights of the first three things. The bathroom comes first and is therefore always among
// them.
QStringList amenitiesOf(const WorldRoom &room, const WorldProperty &property)
{
    WorldRandom rng(WorldRandom::seed(property.seed, quint64(room.id)));
    const bool isDormitory = property.kind == PropertyKind::Hostel;
    QStringList things{isDormitory ? "has_shared_bathroom" : "has_bathroom"};
    const auto addWithProbability = [&](const char *thing, double probability) {
        if (rng.chance(probability))
            things += thing;
    };
    // What the property has or lacks counts as a probability of 1 or 0 here, so that the room
    // agrees with the property's facilities.
    addWithProbability("has_wifi", property.has(WorldFacility::freeWifi));
    addWithProbability("has_air_conditioning", property.has(WorldFacility::airConditioning));
    addWithProbability("has_heating", property.has(WorldFacility::heating));
    addWithProbability("has_tv", isDormitory ? 0 : 0.9);
    // The chance grows with the stars: 0.3 without any, 0.72 with three and 1 with five.
    addWithProbability("has_hairdryer", 0.3 + property.stars * 0.14);
    addWithProbability("has_kitchenette", property.isHome());
    addWithProbability("has_washing_machine", property.isHome() ? 0.6 : 0);
    addWithProbability("has_coffee", property.stars * 0.15);
    // The descriptions of luxurious properties promise one.
    addWithProbability("has_desk", property.stars >= 4 && !property.isHome() ? 1 : property.business);
    addWithProbability("has_balcony", 0.2 + property.city->isWarm() * 0.2);
    // Unclassified properties get neither a safe nor a minibar. With five stars the chances are
    // 0.9 and 0.8.
    addWithProbability("has_safe", property.isClassified() ? property.stars * 0.18 : 0);
    addWithProbability("has_minibar", property.isClassified() ? property.stars * 0.16 : 0);
    return things;
}

QString roomText(const WorldRoom &room, const WorldProperty &property, const QString &language)
{
    const char *views[] = {"view_street", "view_courtyard", "view_garden", "view_roofs"};
    // The sea is only promised where the city lies at it; elsewhere even a room named "sea_view"
    // gets one of the four other views. The sum of seed and room picks that one: a seed of 10 and
    // the room 3 give 13 % 4 = 1, the courtyard.
    const char *view = QLatin1String(room.name) == "sea_view" && property.city->place().isAtSea
        ? "view_sea"
        : views[(property.seed + quint64(room.id)) % std::size(views)];
    return phrase("room_text", language, {{"view", phrase(view, language)}});
}

QVariantMap policy(const char *type, const QString &text)
{
    return {{"class", type}, {"content", text}};
}

QVariantList roomPolicies(const WorldOffer &offer, PaymentTime payment, const WorldProperty &property,
                          const ServerCall &call)
{
    const QString language = call.language();
    // Built ahead of the list because, unlike the other policies there, it carries a second form
    // of its content, the "mealplan_vector".
    QVariantMap meals = policy("POLICY_HOTEL_MEALPLAN", phrase(mealsPhrase(offer.meals), language));
    meals.insert("mealplan_vector", mealPlan(offer.meals));
    const QString cancellation = offer.refundableUntil
        ? phrase("cancellation_free", language, {{"date", phraseForDay(*offer.refundableUntil, language)}})
        : phrase("cancellation_none", language);
    // The city tax isn't part of the room's price, so the policies name it among the excluded
    // charges.
    const QString tax = phraseForPrice(cityTax(property), property.city->currency(), language);
    QVariantList policies{
        policy("POLICY_CANCELLATION", cancellation),
        policy("POLICY_PREPAY", prepaymentText(payment, property, language)), meals,
        policy("POLICY_SUMMARY_INCLUDED", phrase("charges_included", language, {{"vat", QString::number(vat)}})),
        policy("POLICY_SUMMARY_EXCLUDED", phrase("charges_excluded", language, {{"price", tax}}))};
    // Most of the entries are fixed, but this one is left out when there is no rule, so that no
    // empty section is shown.
    if (const QString rule = ownRule(property, call); !rule.isEmpty()) {
        QVariantMap own = policy("POLICY_CUSTOM", rule);
        own.insert("title", phrase("POLICY_CUSTOM", language));
        policies += own;
    }
    return policies;
}

// Prices for 1, 2, ... rooms, up to the number available.
QVariantList incrementalPrices(const WorldOffer &offer, const WorldProperty &property, const WorldStay &stay,
                               const QString &language)
{
    constexpr int most = 10;
    const QString &currency = property.city->currency();
    QVariantList prices;
    // With 3 rooms left there are three entries, with 25 there are ten. An offer must have at
    // least one room left, because describe() takes the first entry without checking.
    for (int rooms = 1; rooms <= std::min(offer.left, most); ++rooms) {
        const double price = offer.priceOfRooms(rooms);
        // The difference between the two prices counts once for each room. If one room costs 90
        // for members and 100 for others, three rooms cost others 30 more than priceOfRooms(3).
        const double nonMemberPrice = price + (offer.nonMemberPrice - offer.price) * rooms;
        // The tax of the stay covers all nights but a single room, hence the factor.
        const double tax = cityTaxOfStay(property, stay.nights) * rooms;
        prices += QVariantMap{{"price", price},
                              {"price_with_no_lumaro", nonMemberPrice},
                              {"currency", currency},
                              {"extra_charges_breakdown", chargesBreakdown(price, tax, property, language)}};
    }
    return prices;
}

// The type goes out as a number, which addonTexts() reads back from the finished entries to choose
// the text.
QVariantList addons(const WorldOffer &offer, const WorldProperty &property, const QString &language)
{
    QVariantList addons;
    for (const OfferAddon &addon : addonsOf(offer, property)) {
        addons += QVariantMap{{"addon_id", addon.id},
                              {"type", int(addon.type)},
                              {"label", phrase(addon.label, language)},
                              {"price_mode", "PER_NIGHT"},
                              {"price_per_unit", addon.pricePerNight},
                              {"currency", property.city->currency()}};
    }
    return addons;
}

// Expects the entries made by addons(). The "class" of a text repeats the "addon_id", which ties
// the two together. Whatever isn't an extra bed gets the text of the baby cot, so another type of
// addon would need a case here.
QVariantList addonTexts(const QVariantList &addons, const QString &language)
{
    QVariantList texts;
    for (const QVariant &each : addons) {
        const QVariantMap addon = each.toMap();
        const bool isBed = addon["type"].toInt() == OfferAddon::ExtraBed;
        texts += QVariantMap{{"class", addon["addon_id"]},
                             {"content", phrase(isBed ? "extra_bed_detail" : "baby_cot_detail", language)}};
    }
    return texts;
}

QVariantList photosOf(const WorldRoom &room, const std::vector<WorldPhoto> &photos, const ServerCall &call)
{
    QVariantList shown;
    for (const WorldPhoto &photo : photos) {
        // Pictures of bathrooms are shown with every room, whichever room they belong to.
        if (photo.roomId == room.id || photo.scene == WorldScene::Bathroom)
            shown += QVariantMap{{"photo_id", photo.id},
                                 {"url_square60", photoURL(photo.id, "square60", call)},
                                 {"url_max300", photoURL(photo.id, "max300", call)},
                                 {"url_640x200", photoURL(photo.id, "640x200", call)},
                                 {"url_original", photoURL(photo.id, "original", call)}};
    }
    return shown;
}

// The name ends in a glyph of the application's icon font.
QString highlightIcon(const QString &amenity)
{
    static const QHash<QString, QString> glyphs{
        {"has_bathroom", "bath"},       {"has_shared_bathroom", "shower"}, {"has_air_conditioning", "airconditioning"},
        {"has_heating", "thermometer"}, {"has_kitchenette", "kitchen"},    {"has_washing_machine", "iron"},
        {"has_coffee", "breakfast"}};
    // Things missing from the table use the part after their last underscore, so "has_wifi" gives
    // "room_wifi", while "has_bathroom" is found there and gives "room_bath".
    return "room_" + glyphs.value(amenity, amenity.section('_', -1));
}

// Such a room is only marked in its block and not removed from the response. The filters are
// searched as one text, so several can be set together, and failing one of them is enough.
bool isExcludedByFilters(const WorldOffer &offer, const ServerCall &call)
{
    const QString filters = call.text("categories_filter");
    return (filters.contains("mealplan") && offer.meals == WorldMeals::None)
        || (filters.contains("cancel") && !offer.refundableUntil);
}

// Builds the block of one offer. Values that need a condition are added after the large map, so
// that their keys are absent, and not empty, when the condition fails. The stay must have at least
// one night, because the average price is divided by the nights.
QVariantMap describe(const WorldOffer &offer, const WorldProperty &property, const WorldStay &stay,
                     const std::vector<WorldPhoto> &photos, const ServerCall &call, const WorldAtlas &atlas)
{
    constexpr int lowAvailabilityLimit = 5;
    // In square metres: a room of 20 becomes 20 / 0.0929, rounded to 215 square feet.
    constexpr double squareFoot = 0.0929;
    // There are no rooms for smokers only, because lists and recommendations couldn't say so.
    constexpr int nonSmoking = 0, asGuestPrefers = 2;
    const QString language = call.language();
    const QString name = roomName(offer, language);
    const char *terms = offer.refundableUntil ? "terms_free_cancellation" : "terms_no_refund";
    const bool isReduced = offer.deal != WorldDeal::None;
    const QVariantList prices = incrementalPrices(offer, property, stay, language);
    // The variable hides the function of the same name from here on, even in its own initialiser,
    // so the call needs the "::".
    const QVariantList addons = ::addons(offer, property, language);
    const PaymentTime payment = paymentTimeOf(offer, property, stay);

    QStringList facilities;
    QVariantList highlights;
    for (const QString &thing : amenitiesOf(offer.room, property)) {
        facilities += phrase(thing, language);
        // Every amenity is listed among the facilities, but only the first three become
        // highlights. They reuse the translation that was just appended.
        if (highlights.size() < 3)
            highlights += QVariantMap{{"icon", highlightIcon(thing)}, {"translated_name", facilities.last()}};
    }

    // This is a copy of the price for one room, so the points added to it don't appear in
    // "incremental_price".
    QVariantMap minPrice = prices.first().toMap();
    if (call.has("bb_rewards_partner_id"))
        minPrice.insert("bb_rewards_points", bonusPoints(offer.price, property, atlas));

    QVariantMap block = dealFlags(offer);
    // Inserting a whole map replaces the values of keys that exist already, so the entries below
    // win over those of dealFlags().
    block.insert(
        {{"room_id", QString::number(offer.room.id)},
         {"block_id", blockId(offer)},
         {"room_name", name},
         {"name", QStringLiteral("%1 – %2").arg(name, phrase(terms, language))},
         {"smoking", offersSmokingChoice(property) ? asGuestPrefers : nonSmoking},
         {"filtered_by_search_categories", isExcludedByFilters(offer, call)},
         {"cancellation_special_condition", offer.refundableUntil && property.seed % 7 == 0},
         {"is_domestic_rate", property.city->place().countryCode == "cn" && !offer.refundableUntil},
         {"room_count", offer.left},
         {"max_occupancy", offer.room.persons},
         {"max_children_free", 1},
         {"max_children_free_age", oldestBaby},
         {"room_surface_in_m2", offer.room.squareMetres},
         {"room_surface_in_feet2", std::round(offer.room.squareMetres / squareFoot)},
         {"avg_price", offer.price / stay.nights},
         {"min_price", minPrice},
         {"incremental_price", prices},
         {"rack_rate",
          isReduced ? QVariantList{QVariantMap{{"price", offer.usualPrice}, {"currency", property.city->currency()}}}
                    : QVariantList()},
         {"flash_percentage", offer.deal == WorldDeal::Flash ? offer.savedPercent() : 0},
         {"refundable", offer.refundableUntil.has_value()},
         {"breakfast_included", offer.meals != WorldMeals::None},
         {"mealplan", phrase(mealsPhrase(offer.meals), language)},
         {"deposit_required", payment != PaymentTime::AtProperty},
         {"bed_configurations", bedConfigurations(offer.room, language)},
         {"offered_bed_types", bedTypes(offer.room)},
         {"room_highlights", highlights},
         {"extrabed_available", offer.room.squareMetres >= 20},
         {"babycots_available", property.has(WorldFacility::familyRooms)},
         {"addon", addons},
         {"photos", photosOf(offer.room, photos, call)},
         {"block_text",
          QVariantMap{{"room_desc", roomText(offer.room, property, language)},
                      {"facilities", facilities},
                      {"policies", roomPolicies(offer, payment, property, call)},
                      {"addons", addonTexts(addons, language)}}}});
    if (isReduced)
        block.insert("rack_rate_savings", QVariantMap{{"saving_percentage", offer.savedPercent()}});
    if (offer.refundableUntil) {
        // Cancelling is free to the end of the last day in the property's own time zone, wherever
        // the guest is. The time is taken from the following midnight less one second: for the
        // 10th, that is 23:59:59 on the 10th.
        const QDateTime end(offer.refundableUntil->addDays(1), QTime(0, 0),
                            QTimeZone(property.city->place().timeZone.toLatin1()));
        block.insert("refundable_until", end.toSecsSinceEpoch() - 1);
    }
    // Few rooms alone don't make an offer urgent; some must be gone as well. With 3 left of 8 the
    // text is shown, but not with 3 left of 3.
    if (offer.left <= lowAvailabilityLimit && offer.room.count > offer.left)
        block.insert("urgency", phrase("urgency", language, {{"count", QString::number(offer.left)}}));
    return block;
}

QVariantMap hotelText(const WorldProperty &property, const QString &language)
{
    return {
        {"important_information", importantText(property, language)},
        {"policies",
         QVariantList{policy("POLICY_CHILDREN", phrase("children", language, {{"age", QString::number(oldestBaby)}})),
                      policy("POLICY_HOTEL_PETS",
                             phrase(property.has(WorldFacility::pets) ? "pets_yes" : "pets_no", language))}}};
}

// Uses the same tax as the policy of excluded charges in each block, so the two texts name the
// same amount.
QString priceWarning(const WorldProperty &property, const QString &language)
{
    return phrase("price_warning", language,
                  {{"price", phraseForPrice(cityTax(property), property.city->currency(), language)}});
}

// The phone asks for them by name when a member is signed in. The tablet always asks for the status.
bool wantsMemberPerks(const ServerCall &call, const WorldStay &stay)
{
    return call.flag("lumaro_freebies") || (call.flag("show_hotel_lumaro_status") && stay.isForMember);
}

QVariantList languagesSpokenAt(const WorldProperty &property)
{
    // Seeded with the property, so its languages don't change between calls. English is always
    // there, and each of the eight others has a chance of 0.3, which adds between two and three on
    // average.
    WorldRandom rng(WorldRandom::seed(property.seed, 12));
    QVariantList languages{"en"};
    for (const char *language : {"de", "fr", "es", "it", "ar", "he", "ja", "zh"}) {
        if (rng.chance(0.3))
            languages += language;
    }
    return languages;
}

} // namespace

static QVariant getBlockAvailability(const ServerCall &call, World &world)
{
    std::optional<WorldStay> stay = stayOf(call, world);
    // Everything below dereferences the stay, so a call without a valid one must end here.
    if (!stay)
        return serverFault(ServerFaultCode::MissingArgument, call, "arrival_date and departure_date name no stay");

    const QString language = call.language();
    const std::vector<const WorldProperty *> requested = requestedProperties(call, world);
    if (requested.size() == 1) // a property page
        addSeenHotel(requested.front()->id, call, world);
    QVariantList response;
    for (const WorldProperty *property : requested) {
        std::vector<WorldOffer> offers = RoomInventory(world).offers(*property, *stay);
        // This needs the full list of offers, so it has to run before they may be cleared. The
        // result is also passed on to the response, where it can be empty.
        const auto recommended = recommendedRooms(offers, *property, stay->nights, call);
        // Every room is shown, because the traveller decides how to share them out. The search calls a property sold
        // out when the guests don't fit in what is left.
        if (!recommended)
            offers.clear();
        // Loaded once for the property and shared by its blocks, each of which picks the pictures
        // that suit its room.
        const std::vector<WorldPhoto> photos = WorldPhoto::published(*property);
        QVariantList blocks;
        for (const WorldOffer &offer : offers)
            blocks += describe(offer, *property, *stay, photos, call, world.atlas());
        const AtlasPlace &city = property->city->place();
        // The two flags about reservations without a card are never both set: the extended one
        // needs the first check to fail, the second to succeed, and a call that passes 2 in
        // "show_if_no_cc_allowed". The flags taken from the seed are fixed for a property; an
        // address, for example, is required where the seed is divisible by 9.
        response +=
            QVariantMap{{"hotel_id", property->id},
                        {"arrival_date", stay->arrival.toString(Qt::ISODate)},
                        {"departure_date", stay->departure().toString(Qt::ISODate)},
                        {"block", blocks},
                        {"hotel_text", hotelText(*property, language)},
                        {"room_recommendation", roomRecommendations(recommended)},
                        {"cc_required", !property->isHome()},
                        {"hotel_uses_transfer_by_resvana", usesTransfer(*property)},
                        {"qualifies_for_no_cc_reservation", needsNoCard(*property, *stay, 0)},
                        {"qualifies_for_no_cc_reservation_extended",
                         call.integer("show_if_no_cc_allowed") == 2 && needsNoCard(*property, *stay, 1)
                             && !needsNoCard(*property, *stay, 0)},
                        {"is_hotel_veltrano", isSoldByVeltrano(*property)},
                        {"price_warning", priceWarning(*property, language)},
                        {"cvc_required", requiresCVC(*property, visaCard)},
                        {"address_required", property->seed % 9 == 0},
                        {"is_lumaro_deal", stay->isForMember && property->hasMemberDiscount()},
                        {"lumaro_freebies", wantsMemberPerks(call, *stay) ? memberPerks(*property) : QVariantList()},
                        {"spoken_languages", languagesSpokenAt(*property)},
                        {"address_trans", property->address()},
                        {"city_trans", world.atlas().name(city, language)},
                        {"timezone", city.timeZone},
                        {"default_language", "en"}};
    }
    return response;
}
SERVER_METHOD("resvanas.getBlockAvailability", getBlockAvailability);
