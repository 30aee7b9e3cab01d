/*
 * Picks the one deal to show from a set of deal flags and supplies its translated label; the order
 * of the tests sets the precedence.
 */
#include "Core/DataModel/Prices/Deal.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Device.h"

Deal Deal::of(const DealsProtocol &source)
{
    if (source.isFlashDeal)
        return {DealType::Flash, source.flashDealPercentage};
    if (source.isLastMinuteDeal)
        return {DealType::LastMinute, source.lastMinuteDealPercentage};
    // The discount keeps its default of 0 here, since only the two deals above bring a percentage.
    return {source.isSmartDeal ? DealType::Smart : DealType::None};
}

QString Deal::labelForDealType(DealType type)
{
    switch (type) {
    case DealType::Flash: return translatedStringForTag("secret_deal_excl");
    case DealType::LastMinute: return translatedStringForTag("late_deal_excl");
    case DealType::Smart:
        // The smart deal's wording depends on the device.
        return translatedStringForTag(Device::isTablet() ? "smart_deal_excl"_tag : "ios_hp_today_value_deal"_tag);
    case DealType::Lumaro: return translatedStringForTag("lumaro_deal_excl");
    case DealType::None: break;
    }
    return {};
}
