/*
 * Decides which business amenities a hotel offers, free or at a charge, and builds their titles
 * and descriptions. Two tables, one for free and one for paid offers, map an icon to facility IDs
 * and sometimes to a word of the search response, and offers() checks a hotel against either.
 * Breakfast and free cancellation bypass the tables and come from flags of the hotel. The list and
 * the descriptions are both built on these two status checks, so a change to a table reaches both.
 */
#include "Core/DataModel/Hotel/BusinessFacilities.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"

namespace {

// Shared by the free table and the title lookup, so that the status and the title refer to the
// same facility.
constexpr qint64 fitnessCentre = 11;

struct Amenity
{
    QList<qint64> facilityIDs;
    QString topFacility = {}; // a word of the search response that also counts
};

using Amenities = QHash<QString, Amenity>;

bool offers(const Hotel &hotel, const Amenities &amenities, const QString &icon)
{
    // An icon that is missing from the table yields an empty Amenity, which has no word and no IDs
    // and so counts as not offered.
    const Amenity amenity = amenities.value(icon);
    // The word is checked before the sold-out test, so "wifi_free" counts even for a sold-out
    // hotel, whereas the IDs below count only while the hotel has rooms.
    if (!amenity.topFacility.isEmpty() && hotel.topFacilities.contains(amenity.topFacility))
        return true;
    return !hotel.soldout
        && std::ranges::any_of(amenity.facilityIDs, [&](qint64 id) { return hotel.facilities.contains(id); });
}

// Lines may be empty here, for example when breakfast isn't free; the caller joins only those with
// text.
QStringList descriptionLines(const Hotel &hotel, const QString &icon, bool isFree, bool isPaid)
{
    const auto ifFree = [isFree](TranslationTag tag, const QString &otherwise = {}) {
        return isFree ? translatedStringForTag(tag) : otherwise;
    };
    const QString unavailable = translatedStringForTag("pin_geo_unavailable");
    if (icon == "breakfast")
        return {ifFree("breakfast_included_general"_tag), policyOfType(hotel, HotelPolicyType::MealPlan)};
    if (icon == "tickfull")
        return {ifFree("free_cancel_select"_tag), policyOfType(hotel, HotelPolicyType::Cancellation)};
    if (icon == "wifi")
        return {policyOfType(hotel, HotelPolicyType::Internet)};
    if (icon == "parking")
        return {policyOfType(hotel, HotelPolicyType::Parking)};
    if (icon == "users")
        return {ifFree("ios_bb_hp_facilities_mroom_text"_tag, unavailable)};
    if (icon == "fitness")
        return {ifFree("ios_bb_hp_facilities_fit"_tag, unavailable)};
    // Free wins over paid, and the unavailable text is left for a hotel with neither.
    if (icon == "shuttlesmall") {
        return {ifFree("ios_bb_hp_facilities_airport_yes"_tag,
                       isPaid ? translatedStringForTag("ios_bb_hp_facilities_airport_yes_paid") : unavailable)};
    }
    return {};
}

} // namespace

const QStringList &businessFacilityIcons()
{
    static const QStringList icons{"breakfast", "tickfull", "wifi", "parking", "fitness", "shuttlesmall"};
    return icons;
}

bool activeStatusForFacilityIcon(const Hotel &hotel, const QString &icon)
{
    static const Amenities businessFacilities{
        {"wifi", {{107}, "wifi_free"}},
        {"parking", {{46}, "parking_free"}},
        {"fitness", {{fitnessCentre}}},
        {"shuttlesmall", {{128, 139}}},
    };
    // These two have no facility IDs, so being sold out makes no difference to them here.
    if (icon == "breakfast")
        return hotel.breakfastIncluded;
    if (icon == "tickfull")
        return hotel.hasRefundable;
    return offers(hotel, businessFacilities, icon);
}

bool activeStatusForPaidFacilityIcon(const Hotel &hotel, const QString &icon)
{
    // Breakfast, cancellation and fitness have no paid form, so their icons give false.
    static const Amenities paidBusinessFacilities{
        {"wifi", {{96, 164, 163}, "wifi"}},
        {"parking", {{2, 52, 160, 161, 162}, "parking"}},
        {"shuttlesmall", {{17, 129, 140}}},
    };
    return offers(hotel, paidBusinessFacilities, icon);
}

QStringList businessFacilitiesForHotel(const Hotel &hotel, bool includingPaid, const QStringList &excluded)
{
    QStringList icons = businessFacilityIcons();
    // Removal works on a copy, which leaves the shared list intact and keeps its order. If a hotel
    // with rooms left has 96 as its only wifi facility and no wifi word, "wifi" stays when
    // includingPaid is true and is dropped otherwise.
    icons.removeIf([&](const QString &icon) {
        const bool isOffered =
            activeStatusForFacilityIcon(hotel, icon) || (includingPaid && activeStatusForPaidFacilityIcon(hotel, icon));
        return !isOffered || excluded.contains(icon);
    });
    return icons;
}

QString titleForBBFacilityIcon(const Hotel &hotel, const QString &icon)
{
    static const std::map<QString, TranslationTag> titles{
        {"breakfast", "ios_rt_conditions_picker_breakfast"_tag},
        {"tickfull", "ios_rt_conditions_picker_cancellation"_tag},
        {"wifi", "wifi_facility"_tag},
        {"parking", "parking_facility"_tag},
        {"users", "ios_bb_hp_facilities_mroom_header"_tag},
        {"shuttlesmall", "airport_shuttle_facility"_tag},
    };
    // The fitness title is looked up through the hotel by facility ID, unlike the fixed tags
    // above.
    if (icon == "fitness")
        return facilityStringForID(hotel, fitnessCentre);
    const auto found = titles.find(icon);
    return found == titles.end() ? QString() : translatedStringForTag(found->second);
}

QString descriptionForBBFacilityIcon(const Hotel &hotel, const QString &icon)
{
    const bool isFree = activeStatusForFacilityIcon(hotel, icon), isPaid = activeStatusForPaidFacilityIcon(hotel, icon);
    QStringList lines = descriptionLines(hotel, icon, isFree, isPaid);
    // The charge line goes first, and only when there is no free offer: a hotel with rooms left
    // and both 107 and 96 gets no such line for wifi.
    if (isPaid && !isFree)
        lines.prepend(translatedStringForTag("ios_bb_hp_facilities_charge"));
    return joinedNonEmpty(lines, "\n");
}
