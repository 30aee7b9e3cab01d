#pragma once

#include "Core/DataModel/Hotel/HotelClass.h"
#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/DataModel/Loyalty/RZHotelLumaroFreebies.h"
#include "Core/DataModel/Times/StatedTime.h"
#include "Core/Support/CurrencyCode.h"
#include "Platform/Maps/MapGeometry.h"

#include <memory>
#include <vector>

class HotelType;

// The search-independent data of a property. Copying a Hotel copies only this.
struct HotelSummary
{
    qint64 hotel_id = 0;
    // Translated fields are in the user's language, and empty if the server has no translation.
    QString name, translatedName;
    std::shared_ptr<const HotelType> type;
    HotelClass hotel_class;
    bool preferred = false; // a preferred partner
    bool isHotelVeltrano = false;
    QString info;     // a short description
    QString language; // of the property
    CurrencyCode currencyCode;
    QString hotelURL; // of its page on our website

    QString address, translatedAddress, zip, phoneNumber;
    QString cityName, translatedCityName, localizedCountryName;
    qint64 city_id = 0; // -1 for a city that is known by its name alone
    QString district_name;
    qint64 district_id = 0;
    CLLocationCoordinate2D location;
    QString timeZone;

    int reviewCount = 0;
    float reviewScore = 0; // of 10
    QString reviewScoreWord;

    std::vector<PhotoURL> picture60URLs, pictureFullURLs; // the main photo first
    PhotoURL entrancePicture60URL;

    StatedTime checkInFrom, checkInUntil, checkOutFrom, checkOutUntil;
    bool ccRequired = true;  // a card is required to reserve
    bool cvcRequired = true; // so is its security code
    int availableRooms = 0;
    QString reinforcementMessageServer;
    QString lastReservationText;
    RZHotelLumaroFreebies lumaroFreebies;

    QDateTime lastViewed, lastBooked; // by the user

    const QString &localizedName() const { return translatedName.isEmpty() ? name : translatedName; }
    const QString &localizedAddress() const { return translatedAddress.isEmpty() ? address : translatedAddress; }
    const QString &localizedCityName() const { return translatedCityName.isEmpty() ? cityName : translatedCityName; }
};
