/*
 * Turns the fields of an offer into short display texts, and decides which kind of unit a property
 * is said to rent out. Both texts about the surface share one conversion, so they show the same
 * number and unit.
 */
#include "Core/Rooms/RoomTexts.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/Localization/EnumeratedText.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

QString roomNameText(const RZRoomBlock &room, bool termsFollow)
{
    // Falls back to the full name when the offer has no shortened one, so the terms may then
    // appear twice.
    return termsFollow && !room.nameWithoutPolicies.isEmpty() ? room.nameWithoutPolicies : room.name;
}

QString mealPlanPolicyWithoutIcon(const RZRoomBlock &room)
{
    const HotelPolicy *policy = room.policyForType(HotelPolicyType::MealPlan);
    return policy ? policy->text : QString();
}

QString bedTypeText(const RZRoomBlock &room)
{
    QStringList beds;
    for (const RoomBedConfiguration &configuration : room.bedConfigurations) {
        // A count is written only above one: a single bed type with count 1 shows just its name,
        // with count 2 it starts with "2 x ".
        for (const RoomBedType &bed : configuration.roomBedTypes)
            beds << (bed.count > 1 ? QString::number(bed.count) + " x " + bed.name : bed.name);
    }
    return labelled(translatedStringForTag("mobile_option_bedding"), beds.join(" / "));
}

static std::pair<int, QString> surfaceAndUnit(const RZRoomBlock &room)
{
    constexpr double squareFeetPerSquareMetre = 10.76391;
    // The conversion to int cuts off decimals and doesn't round: 20 square metres are 215.28
    // square feet, shown as 215.
    if (RZSettings::shared()->useMiles())
        return {int(room.surface * squareFeetPerSquareMetre), translatedStringForTag("unit_imperial_area_ft")};
    return {int(room.surface), translatedStringForTag("unit_metric_area_m")};
}

QString surfaceSizeWithSymbolString(const RZRoomBlock &room)
{
    const auto [surface, unit] = surfaceAndUnit(room);
    return localizedNumberWithUnit(QString::number(surface), unit);
}

QString roomSizeText(const RZRoomBlock &room)
{
    // Anything below 1 counts as unknown, since it would be cut to 0 in metric units.
    if (room.surface < 1)
        return {};
    const auto [surface, unit] = surfaceAndUnit(room);
    return translatedStringForTag("room_surface_area", surface, unit);
}

QString facilitiesString(const RZRoomBlock &room)
{
    return enumeratedText(room.facilities);
}

UnitKind unitKindOf(const Hotel &hotel, int minimumVariant)
{
    const ResvanaHome &home = orEmpty(hotel.resvanaHome);
    // The segment is tested first, so the variant is looked up only for homes. With a minimum of
    // 2, a home under variant 1 is still called a room.
    if (home.segment == ResvanaHome::kNonResvanaHome || trackVariant("rhpb_ios_dehotelize_rooms_list") < minimumVariant)
        return UnitKind::Room;
    return home.group == "apartment_like" ? UnitKind::Apartment : UnitKind::Home;
}
