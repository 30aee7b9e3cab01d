/*
 * Fills one card with a city's practical facts and keeps the city's time on it current. The
 * constructor picks a time zone, turns the guide's values into text for the card and, if there is
 * a zone, starts a timer. Each firing writes the new time and starts the wait for the next minute,
 * so the chain goes on by itself. The card and the timer's subscription are members, as the
 * callback needs the card long after the constructor has ended.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/City/RZGuidePracticalInfoCityTipsDataSource.h"

#include "Core/Guides/Places/GuideCityTime.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/City/RZPracticalInfoCountryDetailTableViewCell.h"

#include <algorithm>

namespace {

// For cityGuideFontWithSize(). Null for an unknown type.
QChar socketGlyph(const QString &type)
{
    static const QHash<QString, char16_t> glyphs{
        {"type_a_plug", 0xe676}, {"type_b_plug", 0xe67c}, {"type_c_plug", 0xe67d}, {"type_d_plug", 0xe67e},
        {"type_e_plug", 0xe67f}, {"type_f_plug", 0xe680}, {"type_g_plug", 0xe681}, {"type_h_plug", 0xe682},
        {"type_i_plug", 0xe683}, {"type_j_plug", 0xe684}, {"type_k_plug", 0xe685}, {"type_l_plug", 0xe686}};
    // A missing key gives char16_t 0, which becomes the null QChar that the card takes as "no
    // icon".
    return glyphs.value(type);
}

// "Euro (EUR)", or the code alone for a currency that the application doesn't know.
QString currencyName(const QString &code)
{
    // The list stays in a local variable because the iterator found below points into it.
    const std::vector<CurrencyCode> known = CurrencyManager::instance()->supportedCurrencies();
    const auto currency = std::ranges::find(known, code, &CurrencyCode::code);
    return currency == known.end() ? code : currency->name();
}

} // namespace

RZGuidePracticalInfoCityTipsDataSource::RZGuidePracticalInfoCityTipsDataSource(const CityGuide &guide)
    : PracticalInfoDataSource("ios_useful_info_practical_info_header"_tag, "city practical info tapped")
{
    const RZGuideCityOverview &overview = guide.content->overview;
    // May be empty. If the hotel gives no zone either, the time text is empty, the card leaves
    // that fact out and no timer starts.
    auto zone = timeZoneWithStringOffset(overview.localTimezoneGMTOffset);
    // The offset is that of the day on which the guide was saved.
    if (guide.resvana && guide.resvana->hotelTimeZone.isValid())
        zone = guide.resvana->hotelTimeZone;
    // Only the first language is shown; value(0) gives an empty one if the list has none.
    countryCell_ =
        std::make_shared<RZPracticalInfoCountryDetailTableViewCell>(RZPracticalInfoCountryDetailTableViewCell::Facts{
            .language = overview.localLanguages.value(0),
            .currency = currencyName(overview.localCurrencyCode),
            .countryCode = overview.phonePrefix,
            .socketName = overview.socketTypeString,
            .socketVoltage = overview.socketVoltageString,
            .socketGlyph = socketGlyph(guide.content->electricalSocket),
            .timezoneTitle = translatedStringForTag("ios_guides_practical_info_citytime", guide.city.cityName),
            .timezone = zone ? cityTimeText(*zone) : QString()});
    addCard(countryCell_);
    if (zone)
        showTimeFromNextMinute(*zone);
}

void RZGuidePracticalInfoCityTipsDataSource::showTimeFromNextMinute(const QTimeZone &zone)
{
    // Seconds run from 0 to 59, so the wait is 1 to 60 and never 0: at 12:00:45 it is 15, at
    // 12:00:00 it is 60.
    const int secondsLeft = 60 - Calendar::now().time().second();
    // The zone is copied into the callback, but this object isn't, so the callback must not run
    // after the data source is gone.
    nextMinute_ = Clock::after(secondsLeft, [this, zone] {
        countryCell_->setTimezone(cityTimeText(zone));
        showTimeFromNextMinute(zone);
    });
}
