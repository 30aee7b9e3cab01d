/*
 * Answers a search with one page of properties, each described by its place, facilities, photos
 * and price. The handler reads the stay, lets PropertySearch find the properties, and calls
 * describe for those on the page; describe passes one map through the helpers, where a later
 * insert replaces an earlier value of the same key. Prices come from the RoomCombination that a
 * found property carries, and a sold-out one has none, so its entry lacks the price keys. Budgets
 * and shared texts are stored once in the response and referred to from the entries.
 */
#include "servers/Methods/Accounts/CompanyBudget.h"
#include "servers/Methods/Accounts/PreferenceMatch.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Property/ChainLogo.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/PropertySearch.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"
#include "servers/World/WorldRandom.h"
#include "servers/World/WorldReview.h"

#include "Platform/Foundation/Calendar.h"

#include <algorithm>

namespace {

void describePlace(QVariantMap &entry, const WorldProperty &property, const ServerCall &call, World &world)
{
    const WorldAtlas &atlas = world.atlas();
    const AtlasPlace &city = property.city->place();
    const QString language = call.language();
    const AtlasPlace *country = atlas.country(city.countryCode);
    entry.insert({{"address", property.address()},
                  {"zip", property.postcode()},
                  {"city", atlas.name(city, language)},
                  {"ufi", city.id},
                  {"countrycode", city.countryCode},
                  {"country_trans", country ? atlas.name(*country, language) : QString()},
                  {"latitude", property.latitude},
                  {"longitude", property.longitude},
                  {"timezone", city.timeZone},
                  {"is_city_center", property.isCentral()}});
    if (property.district) {
        // Compares addresses, so the property has to point into the atlas's own list of districts,
        // where the first counts as the largest.
        const bool isLargest = property.district == atlas.districtsOf(city.id).data();
        entry.insert({{"district_id", property.district->id},
                      {"district", atlas.name(*property.district, language)},
                      {"districts", QString::number(property.district->id)},
                      {"in_best_district", isLargest && property.isCentral()}});
    }
    // Without a shown score the location gets 0 for both its score and its reviews, so the entry
    // doesn't reveal one that the property itself withholds.
    const bool hasScore = property.shownScore() > 0;
    // Rounded to one decimal: 8.46 becomes 8.5. The limits below apply to the rounded number.
    const double locationScore = hasScore ? std::round(property.locationScore() * 10) / 10 : 0;
    // Two thirds of the reviews, rounded up: 10 reviews give 22 / 3 = 7.
    entry.insert({{"location_score", locationScore},
                  {"location_score_reviews_nr", hasScore ? (property.reviews * 2 + 2) / 3 : 0},
                  {"location_score_word", scoreWord(locationScore, language)}});
    if (call.has("show_reinforcement_text") && locationScore > 9)
        entry.insert("reinforcement_text_c", QVariantList{0});
}

// Strings shared between entries, referenced by index.
QVariantList sharedTexts(const ServerCall &call)
{
    // Entries refer to these by position, so a new text belongs at the end.
    return {phrase("location_excellent", call.language())};
}

QVariantMap facilitiesScore(const WorldProperty &property, const QString &language)
{
    // Built from the property's score and its strength in services, and capped because the sum can
    // pass 10: 9.6 and 0.7 would give 10.3.
    const double score = std::min(property.score + WorldReview::strengths(property)["hotel_services"], 10.0);
    // The message depends on the rounded rating, so 7.96 counts as 8 and gets it.
    const double rating = std::round(score * 10) / 10;
    constexpr double great = 8;
    return {{"rating", rating},
            {"review_count", property.reviews},
            {"rating_message", rating >= great ? phrase("facilities_great", language) : QString()}};
}

// How long guests can still arrive today. 0 while there is no hurry, because the client warns of any other number.
// "00:00" is never ahead: such a front desk is open all night.
int minutesToCheckIn(const WorldProperty &property)
{
    const QTime until = QTime::fromString(checkinWindow(property)["until"].toString(), "HH:mm");
    // For a desk that closes at 22:00, 20:15 gives 105 minutes. 18:00 gives 240, which is more
    // than the three hours of hurry, and 22:30 gives -30; both become 0.
    const int left = timeAt(property).time().secsTo(until) / 60;
    constexpr int hurry = 3 * 60;
    return left > hurry ? 0 : std::max(0, left);
}

void describeProperty(QVariantMap &entry, const WorldProperty &property, const ServerCall &call)
{
    const QString language = call.language();
    const QList<int> facilities = property.facilities();
    // Decides all the business fields together, so a property that isn't liked for work has no
    // reviews, score, word or badge there.
    const bool likedForWork = property.isLikedForWork();
    entry.insert({{"hotel_id", property.id},
                  {"hotel_name", property.name()},
                  {"hotel_name_trans", property.name()},
                  {"accommodation_type", property.accommodationType()},
                  {"class", property.shownStars()},
                  {"class_is_estimated", !property.isClassified()},
                  {"currencycode", property.city->currency()},
                  {"review_nr", property.reviews},
                  {"review_score", numberOrNull(property.shownScore())},
                  {"review_score_word", scoreWord(property.shownScore(), language)},
                  {"business_review_nr", likedForWork ? property.reviews / 4 : 0},
                  {"business_review_score", numberOrNull(likedForWork ? property.score : 0)},
                  {"business_review_score_word", likedForWork ? scoreWord(property.score, language) : QString()},
                  {"has_business_badge", likedForWork && property.score >= 8.5},
                  {"preferred", property.isPreferred()},
                  {"is_test_hotel", property.isTest()},
                  {"checkin", checkinWindow(property)},
                  {"checkout", checkoutWindow(property)},
                  {"cc_required", !property.isHome()},
                  {"cvc_required", requiresCVC(property, visaCard)},
                  {"badge", property.score >= 9.5 && property.reviews > 500 ? "hoy" : ""},
                  {"url", propertyPageURL(property, call)}});
    QStringList ids;
    for (const int facility : facilities)
        ids += QString::number(facility);
    entry.insert("hotel_facilities", ids.join(u','));
    // Left out for a property without a shown score, because the rating is derived from its score.
    if (property.shownScore() > 0)
        entry.insert("facilities_review_score", facilitiesScore(property, language));
    if (call.flag("show_top_facilities")) {
        QStringList words{"wifi"}; // every property has it
        if (facilities.contains(WorldFacility::freeWifi))
            words += "wifi_free";
        // Free parking adds both words, so a client that looks for "parking" alone still finds it.
        if (facilities.contains(WorldFacility::freeParking))
            words += {"parking", "parking_free"};
        else if (facilities.contains(WorldFacility::parking))
            words += "parking";
        entry.insert("top_facilities", words.join(u','));
    }
    if (call.flag("add_rh_info") && property.isHome())
        entry.insert("resvana_home", QVariantMap{{"group", groupOfHome(property)}, {"segment", 1}});
    if (call.flag("lumaro_freebies"))
        entry.insert("lumaro_freebies", memberPerks(property));

    if (const QString logo = chainLogoURL(property, call); call.flag("add_chain_logo") && !logo.isEmpty())
        entry.insert("chain_logo", logo);
}

void describePhotos(QVariantMap &entry, const WorldProperty &property, const ServerCall &call)
{
    // A list that isn't empty has to hold at least two photos, one of them of the facade, because
    // the second and the entrance are read without a check. Without photos the entry gets none of
    // these keys.
    const std::vector<WorldPhoto> photos = WorldPhoto::published(property);
    if (photos.empty())
        return;
    const auto entrance = std::ranges::find(photos, WorldScene::Facade, &WorldPhoto::scene);
    entry.insert({{"main_photo_id", photos.front().id},
                  {"main_photo_url", photoURL(photos.front().id, "square60", call)},
                  {"secondary_photo_id", photos[1].id},
                  {"secondary_photo_url", photoURL(photos[1].id, "square60", call)},
                  {"entrance_photo_id", entrance->id},
                  {"entrance_photo_url", photoURL(entrance->id, "square60", call)}});
}

// Each plan that some offer includes. Breakfast is part of all others.
QStringList mealPlans(const std::vector<WorldOffer> &offers)
{
    // A set, so that each plan appears once and in ascending order. Half board alone gives 1 and
    // 17, which agrees with RequestedTerms::select, where asking for 1 also finds half board.
    std::set<int> plans;
    for (const WorldOffer &offer : offers) {
        if (offer.meals != WorldMeals::None)
            plans.insert({mealPlan(WorldMeals::Breakfast), mealPlan(offer.meals)});
    }
    QStringList texts;
    for (const int plan : plans)
        texts += QString::number(plan);
    return texts;
}

// Those that every room has.
QStringList commonBedTypes(const RoomCombination &combination)
{
    // Starts with the types of the main room and removes what another room lacks. A room with
    // "twin" and "double" next to one with just "twin" leaves "twin"; if nothing is left, the
    // result is "other".
    QStringList common = bedTypes(combination.mainOffer().room);
    for (const RoomCombination::Room &room : combination.rooms)
        common.removeIf([types = bedTypes(room.offer.room)](const QString &type) { return !types.contains(type); });
    return common.isEmpty() ? QStringList("other") : common;
}

// The lowest price of the stay for each meal plan, with and without free cancellation, so that the client can show one
// that fits its filters. Where those rooms lack a type of bed, the lowest price with it follows.
QVariantList pricesByTerms(const FoundProperty &found, const WorldStay &stay)
{
    // Plans 0 and 1 are tried whatever the offers include. 0 doesn't mean a stay without meals but
    // the lowest price with any, as select filters nothing for it.
    std::set<int> plans{mealPlan(WorldMeals::None), mealPlan(WorldMeals::Breakfast)};
    for (const WorldOffer &offer : found.offers)
        plans.insert(mealPlan(offer.meals));
    QVariantList prices;
    // Adds a price if the party fits on these terms, and returns the types of bed that all its
    // rooms share. An empty list means that no rooms fit.
    const auto add = [&](const RequestedTerms &terms) {
        const auto rooms = RoomCombination::cheapest(terms.select(found.offers), *found.property, stay);
        const QStringList beds = rooms ? commonBedTypes(*rooms) : QStringList();
        if (rooms)
            prices += QVariantMap{{"mealplan", terms.mealPlan},
                                  {"refundable", terms.isRefundable},
                                  {"bed_types", beds},
                                  {"price", rooms->price}};
        return beds;
    };
    for (const int plan : plans) {
        for (const bool isRefundable : {false, true}) {
            const QStringList beds = add({plan, isRefundable});
            for (const char *type : {"twin", "double"}) {
                // Asks again for a type that the cheapest rooms don't share. If no rooms fit at
                // all, a narrower choice isn't tried. With plans 0 and 1 there are four basic
                // terms and at most two more prices for each, so up to 12.
                if (!beds.isEmpty() && !beds.contains(type))
                    add({plan, isRefundable, type});
            }
        }
    }
    return prices;
}

void describePrice(QVariantMap &entry, const FoundProperty &found, const WorldStay &stay, const ServerCall &call,
                   const WorldAtlas &atlas)
{
    // Needs found.rooms, which describe checks before the call. The deal and its percentage are
    // those of the first room, while the prices are sums over all rooms.
    const WorldOffer &offer = found.rooms->mainOffer();
    const double price = found.rooms->price, usualPrice = found.rooms->usualPrice;
    const bool isReduced = offer.deal != WorldDeal::None;
    entry.insert(dealFlags(offer));
    // The refundable flag looks at all offers of the property, not just at the recommended rooms.
    // The check for a reservation without a card allows 0 days ahead, so a later arrival than
    // today doesn't qualify.
    entry.insert(
        {{"min_total_price", price},
         {"available_rooms", found.rooms->roomsLeft()},
         {"has_refundable_blocks",
          std::ranges::any_of(found.offers, [](const WorldOffer &each) { return each.refundableUntil.has_value(); })},
         {"percentage", offer.deal == WorldDeal::Flash ? offer.savedPercent() : 0},
         {"saving_full_price", isReduced ? usualPrice : 0},
         {"saving_percentage", isReduced ? offer.savedPercent() : 0},
         {"qualifies_for_no_cc_reservation", needsNoCard(*found.property, stay, 0)}});
    if (isReduced && call.flag("include_rack_rate_savings")) {
        entry.insert("rack_rate_savings",
                     QVariantMap{{"saving_price", usualPrice - price},
                                 {"saving_full_price", usualPrice},
                                 {"saving_percentage", offer.savedPercent()}});
    }
    if (call.has("bb_rewards_partner_id"))
        entry.insert("bb_rewards_points", bonusPoints(price, *found.property, atlas));
    entry.insert("mealplans", mealPlans(found.offers));
    entry.insert("min_prices_by_terms", pricesByTerms(found, stay));
    // The types of all offers, not just of the recommended rooms, each listed once in the order in
    // which it first appears.
    QStringList beds;
    for (const WorldOffer &each : found.offers)
        beds += bedTypes(each.room);
    beds.removeDuplicates();
    entry.insert("offered_bed_types", beds);
}

QVariantMap describe(const FoundProperty &found, const WorldStay &stay, const ServerCall &call, World &world)
{
    const WorldProperty &property = *found.property;
    QVariantMap entry;
    describeProperty(entry, property, call);
    describePhotos(entry, property, call);
    describePlace(entry, property, call, world);
    entry.insert({{"soldout", !found.rooms},
                  {"extended", found.isExtended},
                  {"short_description", aboutProperty(property, call, world)}});
    // Compared with the date at the property, which can differ from the date of the server. The
    // new window replaces the one from describeProperty, so this has to come after that call.
    if (call.flag("show_checkin_expiry") && stay.arrival == timeAt(property).date()) {
        QVariantMap window = checkinWindow(property);
        window.insert("min_till_expiration", minutesToCheckIn(property));
        entry.insert("checkin", window);
    }
    if (found.rooms)
        describePrice(entry, found, stay, call, world.atlas());
    // Seeded with the property and the date, so repeated searches on one day show the same number.
    // From 1 to 23 hours the text appears; 0 and longer times leave it out.
    const int hours = WorldRandom(WorldRandom::seed(property.seed, quint64(Calendar::today().toJulianDay()))).below(60);
    if (call.has("show_last_reservation_text") && hours > 0 && hours < 24)
        entry.insert("last_reservation_text",
                     phrase("last_reservation", call.language(), {{"hours", QString::number(hours)}}));
    return entry;
}

QVariantList distributionOf(const WorldStay &stay)
{
    QVariantList rooms;
    for (const int adults : stay.adultsByRoom()) {
        QVariantList children;
        // Deals out the children in turn, starting at the index of this room: ages {9, 5, 3} in
        // two rooms give 9 and 3 to the first and 5 to the second. The step has to be positive for
        // the loop to end. RoomGuests::inRooms spreads them differently, by how full the rooms
        // are.
        for (qsizetype child = rooms.size(); child < stay.childAges.size(); child += stay.rooms)
            children += stay.childAges[child];
        rooms += QVariantMap{{"adults", adults}, {"children", children}};
    }
    return rooms;
}

// Solo travellers on a short weekday stay are assumed to be on business.
QString likelyPurpose(const WorldStay &stay)
{
    // Looks at the day of departure: Monday to Friday counts as business for a lone adult, Tuesday
    // to Saturday as leisure. Five nights or more are leisure whatever the days.
    const bool isWeekend = stay.departure().dayOfWeek() > Qt::Friday || stay.nights >= 5;
    return stay.adults == 1 && stay.childAges.isEmpty() && !isWeekend ? "business" : "leisure";
}

// The response lists each budget once, and a result names the one that applies to it.
void assignBudget(const QVariantMap &budget, QVariantMap &result, QVariantMap &budgets)
{
    if (budget.isEmpty())
        return;
    // Properties in the same city get the same name, so their budget is stored again under one key
    // instead of being repeated.
    const QString name = "city_" + budget["dest_id"].toString();
    result["bb_budget_type"] = name;
    budgets[name] = budget;
}

} // namespace

static QVariant getHotelAvailabilityMobile(const ServerCall &call, World &world)
{
    const std::optional<WorldStay> stay = stayOf(call, world);
    if (!stay)
        return serverFault(ServerFaultCode::MissingArgument, call, "arrival_date and departure_date name no stay");
    const PropertySearch search(call, *stay, world);

    const auto count = qint64(search.found.size());
    // Clamped to the number of results, so an offset past the end gives an empty page instead of
    // an invalid span.
    const qint64 offset = std::clamp(call.integer("offset"), qint64(0), count);
    // The first batch is small for speed; later ones are larger.
    const qint64 rows = std::clamp(call.integer("rows", offset == 0 ? 25 : 100), qint64(0), count - offset);
    QVariantList result;
    QVariantMap budgets; // by city
    const std::optional<Account> account = accountOf(call, world);
    // Only the properties on this page are described, while "count" below gives the number of all
    // results, so the client can tell whether more follow.
    for (const FoundProperty &found : std::span(search.found).subspan(size_t(offset), size_t(rows))) {
        QVariantMap entry = describe(found, *stay, call, world);
        // The additions that depend on the traveller need an account, and are skipped without one
        // even if the call asks for them.
        if (account && call.flag("pref_match"))
            entry.insert(preferenceMatch(*found.property, *account));
        if (account && call.flag("include_bbtool_destination_budget"))
            assignBudget(companyBudget(*account, *found.property->city, stay->nights), entry, budgets);
        result += entry;
    }

    constexpr double scarce = 35;
    QVariantMap response{{"result", result},
                         {"count", count},
                         {"copyright", sharedTexts(call)},
                         {"low_availability", search.soldOutPercent > scarce},
                         {"availablity_percent", 100 - search.soldOutPercent},
                         {"unavailablity_percent", search.soldOutPercent},
                         {"room_distribution", distributionOf(*stay)}};
    if (call.flag("flash_deals_amount_if_unsigned")) {
        QVariantList deals;
        int mostSaved = 0;
        // Covers all results and not just the page, so the totals don't change as the client loads
        // more. A sold-out property counts as saving 0 and isn't listed.
        for (const FoundProperty &found : search.found) {
            const int saved = found.rooms ? found.rooms->mainOffer().secretPercent : 0;
            if (saved > 0)
                deals += found.property->id;
            mostSaved = std::max(mostSaved, saved);
        }
        response.insert({{"flash_deals_count_for_signed_users", deals.size()},
                         {"flash_deals_hotel_ids_for_signed_users", deals},
                         {"flash_deals_max_percentage_for_signed_users", mostSaved}});
    }
    if (!budgets.isEmpty())
        response.insert("bb_budget_types", budgets);
    if (call.flag("infer_travel_purpose"))
        response.insert("inferred_travel_purpose", likelyPurpose(*stay));
    return response;
}
SERVER_METHOD("resvanas.getHotelAvailabilityMobile", getHotelAvailabilityMobile);
