/*
 * Implements the comparison, labels and saved form that destinations share. Server responses are
 * first translated into the keys of the saved form, so initFromDictionary() checks both kinds of
 * input. Fields missing there come from dbObject(), which a subclass such as District overrides to
 * find its record by ID. A parse that returns false may already have changed some fields, so the
 * object must then be discarded.
 */
#include "Core/DataModel/Locations/Location.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/DynamicValue.h"

Location::Location(qint64 id, const QString &name, const QString &subtitle, const CountryCode &country)
    : ID_(id), string_(name), substring_(subtitle), countryCode_(country)
{
}

bool Location::isEqualToLocation(const Location &other) const
{
    // Coordinates, hotel counts and languages are ignored, so places that differ only in these are
    // equal.
    return ID_ == other.ID_ && string_ == other.string_ && countryCode_ == other.countryCode_
        && substring_ == other.substring_;
}

QString Location::displayName() const
{
    return isCurrentLocation() ? translatedStringForTag("current_location")
        : ID_ == regionOnMap   ? translatedStringForTag("selected_area")
                               : string_;
}

QString Location::countryName() const
{
    return countryCode_ ? CountriesDB::instance().forCountryCode(countryCode_) : QString();
}

QVariantMap Location::encodeToDictionary() const
{
    QVariantMap saved{{"locationType_", int(locationType())}, {"id_", ID_}, {"nr_hotels_", nr_hotels_}};
    // Null fields are left out so that reading the record falls back to the reference data.
    if (!string_.isNull())
        saved.insert("string_", string_);
    if (!substring_.isNull())
        saved.insert("substring_", substring_);
    if (countryCode_)
        saved.insert("countryCode_", countryCode_.encodeToDictionary());
    if (languagecode_)
        saved.insert("languagecode_", languagecode_.code());
    // A coordinate of 0, 0 stands for none and isn't saved.
    if (hasCoordinate())
        saved.insert({{"latitude_", latitude()}, {"longitude_", longitude()}});
    return saved;
}

// Fields missing from a dictionary fall back to the reference data.
bool Location::takeText(QString &to, const QVariant &text, const QString &(Location::*known)() const) const
{
    // The member pointer selects which text of the reference record to use; without a record,
    // orEmpty() supplies an empty one. Null input is accepted, but a value of another type makes
    // the result false.
    to = isNullValue(text) ? (orEmpty(dbObject()).*known)() : text.toString();
    return isNullValue(text) || isText(text);
}

bool Location::initFromDictionary(const QVariantMap &saved)
{
    const LocationType type = locationType();
    const QVariant savedType = saved.value("locationType_"), id = saved.value("id_");
    // The type comes from the virtual locationType(), so an object accepts only records of its own
    // type, and a plain Location accepts none.
    if (type == LocationType::None || !isNumber(savedType) || savedType.toInt() != int(type) || !isNumber(id))
        return false;
    // The ID must be set before any fallback below, because dbObject() may look the record up by
    // it.
    ID_ = id.toLongLong();
    if (!namesServerPlace(ID_) && type != LocationType::City && type != LocationType::ReverseGeocoded)
        return false;

    if (!takeText(string_, saved.value("string_"), &Location::string)
        || !takeText(substring_, saved.value("substring_"), &Location::substring))
        return false;

    const QVariant country = saved.value("countryCode_"), language = saved.value("languagecode_");
    countryCode_ = isNullValue(country) ? orEmpty(dbObject()).countryCode()
                                        : CountryCode(country.toMap().value("code_").toString());
    languagecode_ = LanguageCode(language.toString());
    // A missing country or language is fine, but one that is present and can't be parsed rejects
    // the whole record.
    if ((!isNullValue(country) && !countryCode_) || (!isNullValue(language) && !languagecode_))
        return false;

    const QVariant count = saved.value("nr_hotels_");
    nr_hotels_ = isNullValue(count) ? orEmpty(dbObject()).nr_hotels() : numberValue<int>(count).value_or(0);

    const QVariant latitude = saved.value("latitude_"), longitude = saved.value("longitude_");
    coordinate_ = {latitude.toDouble(), longitude.toDouble()};
    // The original values are checked because a missing one converts to 0, which is a valid
    // coordinate. If only the latitude is given, both numbers come from the reference data.
    if (!isNumber(latitude) || !isNumber(longitude) || !CLLocationCoordinate2DIsValid(coordinate_))
        coordinate_ = orEmpty(dbObject()).coordinate();

    endorsementArray_ = saved.value("endorsements").toList();
    // A count that isn't a number was set to 0 above and now rejects the record.
    return isNullValue(count) || isNumber(count);
}

// Servers send some numbers as strings.
template <class T>
static QVariant asNumber(const QVariant &value)
{
    // The text "42" becomes 42 and text that is no number becomes 0. Nulls pass unchanged, so the
    // fallback for missing fields still works.
    return isText(value) ? QVariant::fromValue(numberValue<T>(value).value_or(T())) : value;
}

bool Location::initFromRemoteDictionary(const QVariantMap &response)
{
    QVariant country = response.value("cc1");
    if (!isNullValue(country)) {
        // The experiment is asked only when there are several codes. In its variant, "fr,mc" is
        // cut to "fr".
        const bool takesFirst =
            country.toString().contains(',') && trackVariant("ios_disambiguation_region_with_multiple_cc") > 0;
        const QString code = takesFirst ? country.toString().section(',', 0, 0) : country.toString();
        // The saved form holds the country as a dictionary, which is what initFromDictionary()
        // expects.
        country = CountryCode(code).encodeToDictionary();
    }
    // The popularity isn't part of the saved form, so it is set directly.
    isPopular_ = numberValue<bool>(response.value("is_popular")).value_or(false);
    // The qualified call bypasses overrides of initFromDictionary() in subclasses. A dest_type
    // other than the object's own type is rejected there.
    return Location::initFromDictionary({
        {"locationType_", int(locationTypeFromString(response.value("dest_type").toString()))},
        {"id_", asNumber<qint64>(response.value("dest_id"))},
        {"string_", response.value("name")},
        {"substring_", response.value("label")},
        {"countryCode_", country},
        {"languagecode_", response.value("lc", ResvanaI18N::currentLanguageCode().code())},
        {"nr_hotels_", asNumber<qint64>(response.value("nr_hotels"))},
        {"latitude_", asNumber<double>(response.value("latitude"))},
        {"longitude_", asNumber<double>(response.value("longitude"))},
        {"endorsements", response.value("endorsements")},
    });
}
