/*
 * Answers with the house rules of each requested property as one group of policies. policiesOf
 * words the rules from the property's facilities and prices, and getPolicies drops the empty ones,
 * numbers the rest and adds what holds for the whole property. A rule that doesn't apply is
 * therefore expressed by an empty text, not by leaving it out of the list.
 */
#include "servers/Methods/Payment/PaymentPlan.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

// One rule before it is put into the format of the response. An empty text means that the property
// has no such rule.
struct Policy
{
    const char *type;
    QString text;
    QString title = {}; // where the type doesn't imply it
};

std::vector<Policy> policiesOf(const WorldProperty &property, const ServerCall &call)
{
    const QString language = call.language();
    // Takes euros and words them as a price in the currency of the property's city. Amounts
    // already in that currency must not pass through it.
    const auto price = [&](double euros) {
        return phraseForPrice(property.city->priceTag(euros), property.city->currency(), language);
    };
    // Free parking is tested first, so a property that has both facilities isn't described as
    // charging for it.
    const QString parking = property.has(WorldFacility::freeParking) ? phrase("parking_free", language)
        : property.has(WorldFacility::parking)
        ? phrase("parking_paid", language, {{"price", price(property.parkingPrice)}})
        : phrase("parking_none", language);
    const QString internet = property.has(WorldFacility::freeWifi)
        ? phrase("internet_free", language)
        : phrase("internet_paid", language, {{"price", price(5)}});
    // cityTax has already converted its amount, so it goes straight to phraseForPrice. The lambda
    // above would convert it a second time.
    const QString tax = phraseForPrice(cityTax(property), property.city->currency(), language);
    // Without a restaurant the text stays empty, and getPolicies leaves the meal plan out.
    const QString meals = property.has(WorldFacility::restaurant)
        ? phrase("meals_restaurant", language, {{"price", price(property.breakfastPrice())}})
        : QString();
    // The order here is the order in the response, and it also decides the policy numbers. Only
    // the last entry has a title, because its type says nothing about its content.
    return {{"POLICY_CANCELLATION", phrase("cancellation_by_room", language)},
            {"POLICY_PREPAY", prepaymentRules(property, language)},
            {"POLICY_PREAUTHORIZE", phrase(property.isHome() ? "preauthorize_no" : "preauthorize_yes", language)},
            {"POLICY_HOTEL_MEALPLAN", meals},
            {"POLICY_SUMMARY_INCLUDED", phrase("charges_included", language, {{"vat", QString::number(vat)}})},
            {"POLICY_SUMMARY_EXCLUDED", phrase("charges_excluded", language, {{"price", tax}})},
            {"POLICY_HOTEL_EXTRACHARGES",
             phrase("late_checkout_charge", language, {{"price", price(property.lateCheckOutPrice)}})},
            {"POLICY_CHILDREN", phrase("children", language, {{"age", QString::number(oldestBaby)}})},
            {"POLICY_HOTEL_INTERNET", internet},
            {"POLICY_HOTEL_PARKING", parking},
            {"POLICY_HOTEL_PETS", phrase(property.has(WorldFacility::pets) ? "pets_yes" : "pets_no", language)},
            {"POLICY_HOTEL_GROUPS", phrase("groups", language, {{"rooms", "6"}})},
            {"POLICY_CUSTOM", ownRule(property, call), phrase("POLICY_CUSTOM", language)}};
}

} // namespace

static QVariant getPolicies(const ServerCall &call, World &world)
{
    const QString language = call.language();
    QVariantList groups;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        // One room that takes an extra bed is enough. The answer is worked out once per property
        // and repeated in each of its policies.
        const bool hasExtraBeds = std::ranges::any_of(
            WorldRoom::of(*property), [&](const WorldRoom &room) { return takesExtraBed(room, *property); });
        QVariantList policies;
        for (const Policy &policy : policiesOf(*property, call)) {
            if (policy.text.isEmpty())
                continue;
            const QVariantMap content{{"languagecode", language}, {"title", policy.title}, {"text", policy.text}};
            // Counts the policies added so far, so skipped ones leave no gap: the first gets 1,
            // and if a fourth is empty the next one gets 4. The numbers are unique only within a
            // property.
            policies += QVariantMap{{"policy_id", int(policies.size()) + 1},
                                    {"type", policy.type},
                                    {"extrabed_available", hasExtraBeds},
                                    {"babycots_available", property->has(WorldFacility::familyRooms)},
                                    {"content", QVariantList{content}}};
        }
        // Each property has a single group, so its own id can serve as the group's id.
        groups += QVariantMap{{"hotel_id", property->id},
                              {"name", "general"},
                              {"policygroup_id", property->id},
                              {"policygroup_type_id", 1},
                              {"policy", policies}};
    }
    return groups;
}
SERVER_METHOD("resvanas.getPolicies", getPolicies);
