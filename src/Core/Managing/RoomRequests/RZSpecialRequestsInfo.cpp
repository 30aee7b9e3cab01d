/*
 * Turns the server's answer about one room into flags and into lists of options to choose from.
 * The constructor reads the flags and keeps the raw meal map, which mealplanOptions() converts on
 * each call, while the other lists are fixed. A meal counts as available only if it has a price.
 */
#include "Core/Managing/RoomRequests/RZSpecialRequestsInfo.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"

using Subtype = RZSpecialRequestOption::Subtype;

static bool hasPrice(const QVariant &meal)
{
    return !meal.toMap().value("price").isNull();
}

static RZSpecialRequestOption mealOption(const QString &name, const QVariantMap &meal)
{
    // A meal without a price stays in the list as unavailable, without price text. The subtype
    // starts as Breakfast, the first enumerator.
    RZSpecialRequestOption option{
        .name = name, .isIncluded = boolForKey(meal, "included"), .isAvailable = hasPrice(meal)};
    if (option.isAvailable) {
        option.additionalInfo =
            formatPriceWithDigits(CurrencyCode(stringForKey(meal, "currency")), 0, doubleForKey(meal, "amount"));
    }
    // A name that matches none of these gets no title, so title() falls back to the name itself,
    // and it sorts along with breakfast.
    if (name == u"breakfast") {
        option.titleString = translatedStringForTag("pb_breakfast");
    } else if (name == u"lunch") {
        option.requestSubtype = Subtype::Lunch;
        option.titleString = translatedStringForTag("pb_lunch");
    } else if (name == u"dinner") {
        option.requestSubtype = Subtype::Dinner;
        option.titleString = translatedStringForTag("pb_dinner");
    }
    return option;
}

RZSpecialRequestsInfo::RZSpecialRequestsInfo(const QVariantMap &data)
    : hasExtraBedCapacity(boolForKey(data, "has_extrabed_capacity")),
      hasNoMealplanOption(boolForKey(data, "has_no_meal_option")),
      bedSizeChangePossible(boolForKey(data, "is_bed_size_change_available")),
      parkingAvailable(boolForKey(data, "parking_available")), parkingIsFree(boolForKey(data, "parking_is_free")),
      parkingNeedsReservation(boolForKey(data, "parking_reservation_needed")),
      mealPlanInfo(dictionaryForKey(data, "mealplan_info"))
{
    // Set in the body because the flag is declared before mealPlanInfo, so an initializer would
    // read the map before it exists.
    hasMealplanOption = std::ranges::any_of(std::as_const(mealPlanInfo), hasPrice);
}

bool RZSpecialRequestsInfo::specialRequestsAvailable() const
{
    // The constructor leaves success false, so the answer is no until the caller has set it.
    return success && (hasExtraBedCapacity || bedSizeChangePossible || parkingAvailable || hasMealplanOption);
}

RequestOptions RZSpecialRequestsInfo::mealplanOptions() const
{
    RequestOptions options;
    for (const auto &[name, meal] : mealPlanInfo.asKeyValueRange())
        options.push_back(mealOption(name, meal.toMap()));
    // The map iterates by key, which gives breakfast, dinner, lunch. Sorting by the enumerators'
    // order puts lunch before dinner.
    std::ranges::stable_sort(options, {}, &RZSpecialRequestOption::requestSubtype);
    return options;
}

RequestOptions RZSpecialRequestsInfo::bedSizeOptions()
{
    return {{"double", translatedStringForTag("ios_pb_special_request_bed_size_double")},
            {"twin", translatedStringForTag("ios_pb_special_request_bed_size_twin")}};
}

RequestOptions RZSpecialRequestsInfo::extraBedOptions()
{
    return {{"child", translatedStringForTag("ios_pb_extrabed_child"), Subtype::ChildBed},
            {"adult", translatedStringForTag("ios_pb_extrabed_adult"), Subtype::AdultBed}};
}

RequestOptions RZSpecialRequestsInfo::parkingOptions()
{
    return {{"1"}, {"2"}, {"3"}};
}
