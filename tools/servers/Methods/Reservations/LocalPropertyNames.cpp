/*
 * Writes a property's name and address in the script of its country. The country code leads to a
 * locale, whose script selects an ICU transliteration for the name and street, while the city's
 * name is looked up in the atlas in the local language.
 */
#include "servers/Methods/Reservations/LocalPropertyNames.h"

#include "servers/World/WorldCity.h"

#include <unicode/locid.h>
#include <unicode/translit.h>

namespace {

icu::Locale localeOf(const QString &countryCode)
{
    // Starts from an undetermined language and lets ICU fill in the likely one: "GR" becomes Greek
    // in the script "Grek", "JP" Japanese in "Jpan".
    icu::Locale locale("und", qPrintable(countryCode.toUpper()));
    UErrorCode status = U_ZERO_ERROR;
    locale.addLikelySubtags(status);
    return locale;
}

// As sounds; texts in Latin and Chinese scripts stay as they are.
QString written(const QString &text, const char *script)
{
    // The steps after the first semicolon split letters from their accents, remove the accents and
    // compose the rest again.
    constexpr std::pair<const char *, const char *> transliterations[] = {
        {"Arab", "Latin-Arabic; NFD; [:Mn:] Remove; NFC"},
        {"Cyrl", "Latin-Cyrillic"},
        {"Grek", "Latin-Greek; NFD; [:Mn:] Remove; NFC"},
        {"Hebr", "Latin-Hebrew; NFD; [:Mn:] Remove; NFC"},
        {"Jpan", "Latin-Katakana"},
        {"Kore", "Latin-Hangul"},
        {"Thai", "Latin-Thai"},
    };
    const auto known = std::ranges::find_if(
        transliterations, [&](const auto &each) { return QByteArrayView(each.first) == QByteArrayView(script); });
    if (known == std::end(transliterations))
        return text;
    UErrorCode status = U_ZERO_ERROR;
    const std::unique_ptr<icu::Transliterator> transliterator(
        icu::Transliterator::createInstance(known->second, UTRANS_FORWARD, status));
    // The IDs are fixed above, so a failure means that this ICU can't provide one of them; the
    // program ends.
    if (U_FAILURE(status))
        qFatal("Can't transliterate to the script %s", script);
    icu::UnicodeString result(text.utf16(), int32_t(text.size()));
    transliterator->transliterate(result);
    return QString::fromUtf16(result.getBuffer(), result.length());
}

} // namespace

QVariantMap localizedHotelInfo(const WorldProperty &property, const WorldAtlas &atlas)
{
    const AtlasPlace &city = property.city->place();
    const icu::Locale locale = localeOf(city.countryCode);
    // A region's own style is named after its language.
    const WorldStyle &style = property.city->style();
    // Compares addresses, not contents: the city has a style of its own if it isn't the very
    // object that its country has. This needs style() and of() to return references to shared
    // objects.
    const QString language = &style == &WorldStyle::of(city.countryCode) ? locale.getLanguage() : style.key();
    const auto local = [&](const QString &text) { return written(text, locale.getScript()); };
    // The postcode isn't transliterated, and the atlas name is used as it comes.
    return {{"hotel_name", local(property.name())},
            {"address", local(property.address()) + ", " + property.postcode() + ' ' + atlas.name(city, language)}};
}
