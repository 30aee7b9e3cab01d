/*
 * Translates offers, rooms and properties into the ids, phrases, meal plan numbers, extras and
 * charges that responses carry, and filters offers by what a traveller asks for. The functions
 * keep no state of their own. RequestedTerms::select builds on mealPlan and bedTypes, so those two
 * decide what a filter keeps as well as what a response says. The room combinations count rooms by
 * blockId and take the prices of extra beds and cots from addonsOf, so a change to either also
 * changes which rooms are recommended and their total.
 */
#include "servers/Methods/Rooms/OfferTerms.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldOffer.h"

#include "Platform/Foundation/Calendar.h"

// Longer once free cancellation has ended. Otherwise an order from a page that still promises it would be accepted.
QString blockId(const WorldOffer &offer)
{
    // RoomCombination counts rooms by this id, so two offers that shared one would be priced as
    // several rooms of the same offer.
    return QStringLiteral("%1_%2%3").arg(offer.room.id).arg(offer.terms).arg(offer.wasRefundable ? "_late" : "");
}

const char *mealsPhrase(WorldMeals meals)
{
    // Indexed by the value of the enumerator, so the order has to follow WorldMeals, and a new
    // enumerator needs an entry here and in mealPlan. The result stays valid after the return,
    // because it points to a string literal and not into the array.
    constexpr const char *phrases[] = {"meals_none", "meals_breakfast", "meals_half_board", "meals_all_inclusive",
                                       "meals_full_board"};
    return phrases[int(meals)];
}

int mealPlan(WorldMeals meals)
{
    // Half board is 1 + 16 = 17 and full board 1 + 4 + 16 = 21. All inclusive is 64 alone, without
    // the breakfast bit, so testing that bit would miss it.
    constexpr int plans[] = {0, 1, 17, 64, 21};
    return plans[int(meals)];
}

const char *bedPhrase(WorldBed bed)
{
    constexpr const char *phrases[] = {"bed_single", "bed_double", "bed_large_double", "bed_bunk", "bed_sofa"};
    return phrases[int(bed)];
}

QString bedsText(const WorldRoom &room, size_t configuration, const QString &language)
{
    QStringList beds;
    // A configuration past the end falls back to the last one. The room needs at least one,
    // because size() - 1 wraps around on an empty list.
    for (const auto &[bed, count] : room.beds[std::min(configuration, room.beds.size() - 1)]) {
        const QString name = phrase(QString(bedPhrase(bed)) + (count > 1 ? "_plural" : ""), language);
        beds += QStringLiteral("%1 × %2").arg(count).arg(name);
    }
    return beds.join(", ");
}

QStringList bedTypes(const WorldRoom &room)
{
    // One configuration with the wanted beds is enough, so a room that can be made up either way
    // is both "twin" and "double". A lone single bed is neither.
    const auto has = [&](auto isWanted) {
        return std::ranges::any_of(room.beds, [&](const auto &made) { return std::ranges::any_of(made, isWanted); });
    };
    QStringList types;
    if (has([](const auto &beds) { return beds.first == WorldBed::Single && beds.second > 1; }))
        types += "twin";
    if (has([](const auto &beds) { return beds.first == WorldBed::Double || beds.first == WorldBed::LargeDouble; }))
        types += "double";
    return types.isEmpty() ? QStringList("other") : types;
}

std::vector<WorldOffer> RequestedTerms::select(std::vector<WorldOffer> offers) const
{
    // Asking for breakfast (1) also keeps half board, all inclusive and full board, while 17 keeps
    // half board alone and 0 keeps any meals. The order of the offers survives, which Recommender
    // relies on when it takes the first offer of a room as the cheapest.
    const bool isAnyMealEnough = mealPlan == ::mealPlan(WorldMeals::Breakfast);
    std::erase_if(offers, [&](const WorldOffer &offer) {
        const bool hasMeals = mealPlan == 0 || ::mealPlan(offer.meals) == mealPlan
            || (isAnyMealEnough && offer.meals != WorldMeals::None);
        return !hasMeals || (isRefundable && !offer.refundableUntil)
            || (!bedType.isEmpty() && !bedTypes(offer.room).contains(bedType));
    });
    return offers;
}

bool takesExtraBed(const WorldRoom &room, const WorldProperty &property)
{
    // A quote, and so the schedule of what we charge for a property, names no extras.
    return room.squareMetres >= 20 && !property.isHome() && !takesDirectPayment(property);
}

std::vector<OfferAddon> addonsOf(const WorldOffer &offer, const WorldProperty &property)
{
    std::vector<OfferAddon> addons;
    const auto add = [&](OfferAddon::Type type, const char *label, double price) {
        // The last digit of the type tells the addons of a room apart: for room 12, the extra bed
        // is "123" and the cot "124". A new type needs a last digit of its own.
        addons.push_back({QString::number(offer.room.id * 10 + type % 10), type, label, price});
    };
    if (takesExtraBed(offer.room, property))
        add(OfferAddon::ExtraBed, "extra_bed", property.city->priceTag(property.extraBedPrice()));
    if (property.has(WorldFacility::familyRooms))
        add(OfferAddon::BabyCot, "baby_cot", 0);
    return addons;
}

bool offersSmokingChoice(const WorldProperty &property)
{
    return !property.has(WorldFacility::noSmokingAnywhere);
}

QString importantText(const WorldProperty &property, const QString &language)
{
    // Homes are reserved without a card.
    return phrase(property.isHome() ? "important_home" : "important", language, {{"name", property.name()}});
}

QString ownRule(const WorldProperty &property, const ServerCall &call)
{
    if (!property.isHome() || !call.flag("app_supports_custom_policies"))
        return {};
    const QString language = call.language();
    return phrase("quiet_hours", language,
                  {{"from", phraseForTime(QTime(22, 0), language)}, {"until", phraseForTime(QTime(7, 0), language)}});
}

double cityTaxOfStay(const WorldProperty &property, int nights)
{
    return cityTax(property) * nights;
}

QVariantMap chargesBreakdown(double price, double tax, const WorldProperty &property, const QString &language)
{
    constexpr int perNight = 3;
    constexpr int percentage = 5;
    const auto charge = [&](const char *name, int mode, double rate, double amount, bool isExcluded) {
        return QVariantMap{{"name", phrase(name, language)},
                           {"type", QString::fromLatin1(name).toUpper()},
                           {"charge_price_mode", mode},
                           {"charge_amount", rate},
                           {"amount", amount},
                           {"currency", property.city->currency()},
                           {"excluded", isExcluded},
                           {"inclusion", isExcluded ? "excluded" : "included"}};
    };
    // The price contains the VAT, so the share is vat / (100 + vat): at a rate of 21, a price of
    // 121 holds 21 and leaves 100 net. The city tax comes on top and isn't taken off.
    const double included = price * vat / (100 + vat);
    return {{"net_price", price - included},
            {"extra_charge",
             QVariantList{charge("vat", percentage, vat, included, false),
                          charge("city_tax", perNight, cityTax(property), tax, true)}}};
}

bool needsNoCard(const WorldProperty &property, const WorldStay &stay, int daysAhead)
{
    // The seed decides which properties take part, so that doesn't vary between calls. An arrival
    // today is 0 days ahead and passes even with a limit of 0.
    return property.seed % 5 == 0 && !takesDirectPayment(property)
        && Calendar::today().daysTo(stay.arrival) <= daysAhead;
}
