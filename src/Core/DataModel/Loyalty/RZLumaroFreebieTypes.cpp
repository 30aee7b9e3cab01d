/*
 * Holds the table of supported freebies and answers questions about server names from it. Parsing
 * keeps unknown names but reports them as events. The benefits of a property are then built from
 * the names that the table knows.
 */
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

static std::vector<RZLumaroFreebieType> supportedFreebieTypes()
{
    using enum LumaroBenefit;
    std::vector<RZLumaroFreebieType> types{
        {"b_ext_deals_lumaro_freebie_cta", "hotel_lumaro_freebie_late_checkout"_tag, IconGlyph::lateCheckout,
         LateCheckout},
        {"b_lumaro_perks_widget_early", "hotel_lumaro_freebie_early_checkin"_tag, IconGlyph::earlyCheckin,
         EarlyCheckin},
        {"b_lumaro_perks_widget_shuttle", "hotel_lumaro_freebie_shuttle"_tag, IconGlyph::shuttle, AirportShuttle},
        {"b_lumaro_perks_widget_drink", "hotel_lumaro_freebie_welcome_drink"_tag, IconGlyph::drink, WelcomeDrink},
        {"b_lumaro_perks_widget_bike", "hotel_lumaro_freebie_bike"_tag, IconGlyph::bike, BikeRental},
    };
    // In variant 0 these two stay out of the table, so their names count as unknown everywhere,
    // including in the event reports.
    if (trackVariant("lumaro_freebies_normalization") > 0) {
        types.push_back({"b_lumaro_perks_widget_wifi", "ios_free_wifi"_tag, IconGlyph::wifi, WiFi});
        types.push_back({"b_lumaro_perks_widget_parking", "ios_request_free_parking"_tag, IconGlyph::parking, Parking});
    }
    return types;
}

const RZLumaroFreebieType *RZLumaroFreebieTypes::freebieTypeForTypeName(const QString &name)
{
    // The table is built once and kept, because callers receive pointers into it. Changing the
    // vector later could leave those pointers dangling.
    const auto &types = singleton([] { return supportedFreebieTypes(); });
    const auto found = std::ranges::find(types, name, &RZLumaroFreebieType::typeName);
    return found == types.end() ? nullptr : &*found;
}

RZHotelLumaroFreebies lumaroFreebiesFromArray(const QStringList &names)
{
    // Reporting doesn't alter the list: unknown names are stored as well and are filtered out when
    // freebies() is called.
    for (const QString &name : names) {
        if (!RZLumaroFreebieTypes::isValid(name))
            GoogleAnalyticsHelper::trackEvent("FreebieDoesNotExist", "LumaroFreebies", name);
    }
    return {names};
}

std::vector<LumaroBenefit> benefitTypes(const Hotel &hotel)
{
    std::vector<LumaroBenefit> benefits;
    if (hotel.isLumaroDeal)
        benefits.push_back(LumaroBenefit::Discount);
    for (const QString &name : hotel.lumaroFreebies.freebies())
        benefits.push_back(RZLumaroFreebieTypes::freebieTypeForTypeName(name)->benefit);
    // The lookup can't give null here, since freebies() has already dropped the names that the
    // same table lacks. A deal with an unknown name and the bike perk gives Discount, BikeRental.
    return benefits;
}
