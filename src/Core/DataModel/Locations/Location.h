#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/LanguageCode.h"
#include "Platform/Maps/MapGeometry.h"

// A destination of a search, reservation or recent search, with one subclass per type. Shared as shared_ptr<const
// Location>, so instances are immutable.
class Location : public Object
{
public:
    // IDs for locations that have no server ID.
    static constexpr qint64 currentLocation = 0, pointOnMap = -1, regionOnMap = -2, geocodedAddress = -4;

    Location() = default;
    Location(qint64 id, const QString &name, const QString &subtitle, const CountryCode &country);

    virtual LocationType locationType() const { return LocationType::None; }
    QString typeString() const { return locationTypeToString(locationType()); }
    UfiWithType ufiWithType() const { return {ID_, locationType()}; }

    qint64 ID() const { return ID_; }
    bool isCurrentLocation() const { return ID_ == currentLocation; }
    const QString &string() const { return string_; }
    // The name, or a localized label for the current location.
    QString displayName() const;
    // The line under the name, such as the region and country of a city.
    const QString &substring() const { return substring_; }
    const CountryCode &countryCode() const { return countryCode_; }
    // The language of the name, as far as it is known.
    const LanguageCode &languagecode() const { return languagecode_; }
    int nr_hotels() const { return nr_hotels_; }
    // What other travellers recommend the place for, as sent by the server.
    const QVariantList &endorsementArray() const { return endorsementArray_; }
    bool isPopular() const { return isPopular_; }

    // Appended to the name where space allows.
    virtual QString areaName() const { return {}; }
    // A place given by its coordinate alone.
    virtual bool isLatLon() const { return false; }
    // Countries and regions have none.
    bool hasCoordinate() const { return coordinate_ != CLLocationCoordinate2D(); }
    const CLLocationCoordinate2D &coordinate() const { return coordinate_; }
    double latitude() const { return coordinate_.latitude; }
    double longitude() const { return coordinate_.longitude; }

    virtual bool isEqualToLocation(const Location &other) const;
    friend bool operator==(const Location &a, const Location &b) { return a.isEqualToLocation(b); }

    void setString(const QString &name) { string_ = name; }
    void setSubstring(const QString &subtitle) { substring_ = subtitle; }
    void setCountryCode(const CountryCode &country) { countryCode_ = country; }
    void setLanguagecode(const LanguageCode &language) { languagecode_ = language; }
    void setNr_hotels(int count) { nr_hotels_ = count; }
    void setCoordinate(const CLLocationCoordinate2D &coordinate) { coordinate_ = coordinate; }

    // The saved form of a destination.
    virtual QVariantMap encodeToDictionary() const;
    // Initializes from a saved record or server response of the same type; false if invalid. Missing fields come from
    // the reference data. Use locationFromDictionary() if the type is unknown.
    virtual bool initFromDictionary(const QVariantMap &saved);
    virtual bool initFromRemoteDictionary(const QVariantMap &response);

protected:
    // The matching record in the reference data.
    virtual std::shared_ptr<const Location> dbObject() const { return nullptr; }
    // The country in the application's language; null when that isn't known.
    QString countryName() const;

private:
    bool takeText(QString &to, const QVariant &text, const QString &(Location::*known)() const) const;

    qint64 ID_ = 0;
    QString string_, substring_;
    CountryCode countryCode_;
    LanguageCode languagecode_;
    int nr_hotels_ = 0;
    CLLocationCoordinate2D coordinate_;
    QVariantList endorsementArray_;
    bool isPopular_ = false;
};

// Parses a saved record or server response. Null if invalid or of an unknown type.
std::shared_ptr<const Location> locationFromDictionary(const QVariant &dictionary);

// Parses an entry of the server's destination information. Cities are cached.
std::shared_ptr<const Location> locationFromDestInfoDictionary(const QVariantMap &entry);

// The city, district, region or airport; null if it isn't in the reference data.
std::shared_ptr<const Location> locationForUfiWithType(const UfiWithType &place);
