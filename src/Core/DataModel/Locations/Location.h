#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/LanguageCode.h"
#include "Platform/Maps/MapGeometry.h"

// A destination: a place that travellers search for, and that reservations and recent searches refer to. Each kind is a
// class of its own. Destinations are shared as shared_ptr<const Location>: one that somebody holds never changes.
class Location : public Object
{
public:
    // In place of the server's number, for what it has none.
    static constexpr qint64 currentLocation = 0, pointOnMap = -1, regionOnMap = -2, geocodedAddress = -4;

    Location() = default;
    Location(qint64 id, const QString &name, const QString &subtitle, const CountryCode &country);

    virtual LocationType locationType() const { return LocationType::None; }
    QString typeString() const { return locationTypeToString(locationType()); }
    UfiWithType ufiWithType() const { return {ID_, locationType()}; }

    qint64 ID() const { return ID_; }
    bool isCurrentLocation() const { return ID_ == currentLocation; }
    const QString &string() const { return string_; }
    // The same, but for where the user is.
    QString displayName() const;
    // The line under the name, such as the region and country of a city.
    const QString &substring() const { return substring_; }
    const CountryCode &countryCode() const { return countryCode_; }
    // The language of the name, as far as it is known.
    const LanguageCode &languagecode() const { return languagecode_; }
    int nr_hotels() const { return nr_hotels_; }
    // What other travellers recommend the place for, as the server said it.
    const QVariantList &endorsementArray() const { return endorsementArray_; }
    bool isPopular() const { return isPopular_; }

    // What may follow the name where there is room for more.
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

    // The form in which records keep a destination.
    virtual QVariantMap encodeToDictionary() const;
    // Takes over a saved destination of the same kind, or one from the server. False when it can't be one; what is
    // missing comes from the reference data. For others, locationFromDictionary() finds the kind itself.
    virtual bool initFromDictionary(const QVariantMap &saved);
    virtual bool initFromRemoteDictionary(const QVariantMap &response);

protected:
    // The reference data's own record of the place.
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

// The destination that a saved record or a server's answer describes. Null when it is none, or of no known kind.
std::shared_ptr<const Location> locationFromDictionary(const QVariant &dictionary);

// An entry of the server's destination information. Cities that it tells of are remembered.
std::shared_ptr<const Location> locationFromDestInfoDictionary(const QVariantMap &entry);

// The city, district, region or airport; null for what the reference data don't know.
std::shared_ptr<const Location> locationForUfiWithType(const UfiWithType &place);
