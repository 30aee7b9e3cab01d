/*
 * Keeps the user's language, units and price mode behind observable keys. The language itself
 * lives in ResvanaI18N; when its instance changes, that is relayed here as "languageCode" and, if
 * the writing direction flips, as "isRTL". Units and price mode are in UserDefaults, and their
 * setters return early on an unchanged value, otherwise writing between willChange and didChange.
 * Reading a unit can write too, because the first read settles its default.
 */
#include "Core/Localization/RZSettings.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Views/UIView.h"

#include <QJsonDocument>
#include <QLocale>

static const QString useMilesKey = QStringLiteral("use_miles");
// Holds a boolean, true for Fahrenheit, not the name of a unit.
static const QString useFahrenheitKey = QStringLiteral("temperature_unit");
static const QString priceModeKey = QStringLiteral("price_mode");

const std::shared_ptr<RZSettings> &RZSettings::shared()
{
    return singleton([] { return std::shared_ptr<RZSettings>(new RZSettings); });
}

// announcedRTL_ is declared before languageChanges_, so it already holds the current direction
// when the subscription begins.
RZSettings::RZSettings()
    : languageChanges_(ResvanaI18N::shared()->observe(
          "instance",
          [this] {
              didChange("languageCode");
              updateIsRTLIfNeeded();
          },
          [this] { willChange("languageCode"); }))
{
}

const Fields &RZSettings::fields() const
{
    // The alignment and semantic keys depend on "isRTL", so announcing that one key covers them.
    // "isRTL" and "useFahrenheit" list no dependency; their changes are announced by hand, in
    // updateIsRTLIfNeeded() and setUseFahrenheit().
    static const Fields table = Object::fields().with({
        property("languageCode", &RZSettings::languageCode, &RZSettings::setLanguageCode),
        derived("isRTL", &RZSettings::isRTL),
        derived("naturalTextAlignment", &RZSettings::naturalTextAlignment, {"isRTL"}),
        derived("reverseTextAlignment", &RZSettings::reverseTextAlignment, {"isRTL"}),
        derived("naturalSemanticContentAttribute", &RZSettings::naturalSemanticContentAttribute, {"isRTL"}),
        derived("reverseSemanticContentAttribute", &RZSettings::reverseSemanticContentAttribute, {"isRTL"}),
        property("distanceUnit", &RZSettings::distanceUnit, &RZSettings::setDistanceUnit),
        derived("useMiles", &RZSettings::useMiles, {"distanceUnit"}),
        derived("useFahrenheit", &RZSettings::useFahrenheit),
        property("priceDisplayMode", &RZSettings::priceDisplayMode, &RZSettings::setPriceDisplayMode),
    });
    return table;
}

LanguageCode RZSettings::languageCode() const
{
    return ResvanaI18N::currentLanguageCode();
}

void RZSettings::setLanguageCode(const LanguageCode &language)
{
    ResvanaI18N::setCurrentLanguageCode(language);
}

bool RZSettings::isRTL() const
{
    return languageCode().isRTLLanguage();
}

TextAlignment RZSettings::naturalTextAlignment() const
{
    // The leading :: selects the free function; without it this method would call itself
    // endlessly.
    return ::naturalTextAlignment();
}

TextAlignment RZSettings::reverseTextAlignment() const
{
    // Right is what mirroring starts from: it stays Right in English and becomes Left in Arabic.
    return mirroredTextAlignment(TextAlignment::Right);
}

UISemanticContentAttribute RZSettings::naturalSemanticContentAttribute() const
{
    return isRTL() ? UISemanticContentAttribute::ForceRightToLeft : UISemanticContentAttribute::ForceLeftToRight;
}

UISemanticContentAttribute RZSettings::reverseSemanticContentAttribute() const
{
    return isRTL() ? UISemanticContentAttribute::ForceLeftToRight : UISemanticContentAttribute::ForceRightToLeft;
}

void RZSettings::updateIsRTLIfNeeded()
{
    // The exchange stores the new direction and yields the one last announced. From English to
    // Arabic it yields false against true, so observers are told; from English to French both are
    // false and nothing is sent.
    if (std::exchange(announcedRTL_, isRTL()) == isRTL())
        return;
    willChange("isRTL");
    didChange("isRTL");
}

// The default is stored on first use, so it doesn't change when the user travels.
static bool settledSetting(const QString &key, bool (*usual)())
{
    const auto defaults = UserDefaults::standard();
    // Presence is tested, not the value, because a stored false is a valid choice. `usual`
    // therefore runs only while the key is absent.
    if (!defaults->contains(key))
        defaults->set(key, usual());
    return defaults->boolean(key);
}

DistanceUnit RZSettings::distanceUnit() const
{
    // Any system but the metric one counts as miles, so both the US and the UK imperial systems
    // do.
    const auto isUsual = [] { return QLocale::system().measurementSystem() != QLocale::MetricSystem; };
    return settledSetting(useMilesKey, isUsual) ? DistanceUnit::Miles : DistanceUnit::Kilometres;
}

void RZSettings::setDistanceUnit(DistanceUnit unit)
{
    // This comparison stores the regional default if no unit was settled before.
    if (unit == distanceUnit())
        return;
    willChange("distanceUnit");
    UserDefaults::standard()->set(useMilesKey, unit == DistanceUnit::Miles);
    didChange("distanceUnit");
    // Posted through the main queue, so observers of the key hear of the change before listeners
    // to the notification do.
    DispatchQueue::main().async([] { NotificationCenter::post(RZDistanceUnitChange); });
}

static QString scaleLetter(bool isFahrenheit)
{
    return isFahrenheit ? "f" : "c";
}

static bool isFahrenheitUsual()
{
    // The operator's country wins, and the IP country counts only without one. Operator "nl" with
    // IP "us" gives Celsius and "autodetect_c"; no operator with IP "us" gives Fahrenheit and
    // "autodetect_f". The tracking below relies on settledSetting() to call this only until a
    // scale is stored.
    const CountryCode home = ApplicationServices::shared().operatorCountryCode();
    const CountryCode ipCountry = ApplicationServices::shared().ipCountryCode();
    static const QStringList countries{"us", "bs", "bz", "ky", "pw", "pr", "gu", "um", "vi"};
    const bool isUsual = countries.contains((home ? home : ipCountry).code());
    const auto codeOrNull = [](const CountryCode &country) {
        // An unknown country is recorded as a JSON null, not as an empty string.
        return country ? QVariant(country.code()) : QVariant::fromValue(nullptr);
    };
    const QVariantMap record{
        {"simCountry", codeOrNull(home)}, {"ipCountry", codeOrNull(ipCountry)}, {"result", isUsual}};
    EventLog::skrell("temperature_scale_autodetect", record);
    GoogleAnalyticsHelper::trackEvent("autodetect_" + scaleLetter(isUsual), "TemperatureScale");
    UserDefaults::standard()->set("temperature_unit_autodetection",
                                  QJsonDocument::fromVariant(record).toJson(QJsonDocument::Compact));
    return isUsual;
}

bool RZSettings::useFahrenheit() const
{
    return settledSetting(useFahrenheitKey, isFahrenheitUsual);
}

void RZSettings::setUseFahrenheit(bool use, const QString &context)
{
    const auto defaults = UserDefaults::standard();
    // Read directly, since useFahrenheit() would run the detection and store its result. "x" means
    // that nothing is stored yet: a first choice of Fahrenheit in "settings" is tracked as
    // "switch_temperature_x2f_in_settings".
    const QString stored =
        defaults->contains(useFahrenheitKey) ? scaleLetter(defaults->boolean(useFahrenheitKey)) : "x";
    GoogleAnalyticsHelper::trackEvent("switch_temperature_" + stored + u'2' + scaleLetter(use) + "_in_" + context,
                                      "TemperatureScale");
    // "x" equals neither letter, so a first choice is always written. Choosing the same scale
    // again is tracked above but changes nothing.
    if (stored == scaleLetter(use))
        return;
    willChange("useFahrenheit");
    defaults->set(useFahrenheitKey, use);
    didChange("useFahrenheit");
}

int RZSettings::priceDisplayMode() const
{
    return int(UserDefaults::standard()->integer(priceModeKey));
}

void RZSettings::setPriceDisplayMode(int mode)
{
    if (mode == priceDisplayMode())
        return;
    willChange("priceDisplayMode");
    UserDefaults::standard()->set(priceModeKey, mode);
    didChange("priceDisplayMode");
}
