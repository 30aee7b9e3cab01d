/*
 * Decides which features for Chinese, Japanese and Korean users are on. Conditions on language,
 * country or device are checked before the experiment, so it is asked only where they hold.
 */
#include "Core/Localization/RZCJKMarketsHelper.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

static bool isOn(std::string_view experiment)
{
    // The experiment's name is adapted to the device first; each variant but 0 counts as on.
    return trackVariant(tagForDevice(experiment)) != 0;
}

bool RZCJKMarketsHelper::isCJKMarket()
{
    return ResvanaI18N::currentLanguageCode().isCJK();
}

bool RZCJKMarketsHelper::showSortToolbarOnTop()
{
    return isCJKMarket() && isOn("cjk_sr_toolbar_ontop");
}

bool RZCJKMarketsHelper::showAddressInLocalScript(const LanguageCode &hotelLanguage, const CountryCode &hotelCountry)
{
    // One match is enough: a Japanese hotel qualifies for an English reader too.
    return (hotelLanguage.isCJK() || isCJKMarket() || hotelCountry.isCJK()) && isOn("china_cp_localize_hotelinfo");
}

bool RZCJKMarketsHelper::CJKSearchShowResults()
{
    const LanguageCode language = ResvanaI18N::currentLanguageCode();
    // Each language has its own experiment, so at most one is asked.
    return language.isChinese() ? isOn("chinese_single_char_autocomplete")
        : language.isKorean()   ? isOn("korean_single_char_autocomplete")
        : language.isJapanese() ? isOn("japanese_single_char_autocomplete")
                                : false;
}

bool RZCJKMarketsHelper::showClickableSearch()
{
    return !Device::isTablet() && ResvanaI18N::currentLanguageCode().isChinese() && isOn("china_clickable_search");
}

bool RZCJKMarketsHelper::showSelectRoomCTAWithFacilities()
{
    // Depends on the experiment alone, whatever the language.
    return isOn("select_rooms_on_facilities");
}
