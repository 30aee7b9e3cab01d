#pragma once

#include "servers/World/WorldAtlas.h"
#include "servers/World/WorldStyle.h"

class WorldCity;

// The facilities that the generator uses, with their IDs in the application's facility table.
struct WorldFacility
{
    static constexpr int frontDeskAllDay = 1;
    static constexpr int parking = 2;
    static constexpr int restaurant = 3;
    static constexpr int pets = 4;
    static constexpr int roomService = 5;
    static constexpr int garden = 6;
    static constexpr int bar = 7;
    static constexpr int lift = 8;
    static constexpr int terrace = 9;
    static constexpr int fitness = 11;
    static constexpr int nonSmokingRooms = 16;
    static constexpr int shuttle = 17;
    static constexpr int accessible = 25;
    static constexpr int familyRooms = 28;
    static constexpr int freeParking = 46;
    static constexpr int internet = 47;
    static constexpr int airConditioning = 48;
    static constexpr int heating = 49;
    static constexpr int spa = 54;
    static constexpr int meetingRooms = 64;
    static constexpr int pool = 103;
    static constexpr int outdoorPool = 104;
    static constexpr int freeWifi = 107;
    static constexpr int noSmokingAnywhere = 108;
    static constexpr int freeShuttle = 128;
    static constexpr int paidWifi = 163;
};

// A property. These fields are generated with the city; the rest is computed on demand.
struct WorldProperty
{
    qint64 id = 0;
    quint64 seed = 0;
    const WorldCity *city = nullptr;
    const AtlasPlace *district = nullptr; // none on the outskirts
    PropertyKind kind = PropertyKind::Hotel;
    int number = 0;  // among those of its kind that share a surname
    QString surname; // distinguishes properties with the same name in a city
    double latitude = 0;
    double longitude = 0;
    QString street;
    int houseNumber = 0;
    double stars = 0; // official for hotels, self-assessed otherwise
    double score = 0; // 0 without reviews
    int reviews = 0;
    double level = 0;    // euros for a standard double room on a typical night
    double business = 0; // share of guests who travel for work
    double popularity = 0;

    // What travellers see. Small properties often have no stars, and few reviews give no score.
    double shownStars() const { return kind == PropertyKind::Hostel || kind == PropertyKind::GuestHouse ? 0 : stars; }
    double shownScore() const { return reviews < 5 ? 0 : score; }
    bool isClassified() const { return kind == PropertyKind::Hotel || kind == PropertyKind::Resort; }
    // Has a high score and enough reviews.
    bool isPreferred() const { return score >= 8.2 && reviews > 150 && seed % 3 != 0; }
    bool isLikedForWork() const { return business > 0.5 && reviews > 40; }
    bool hasMemberDiscount() const { return isPreferred() && seed % 5 < 2; }
    // The application lists the same IDs. Searches of an area leave these out unless they ask for test data.
    bool isTest() const { return id == 4096000 || id == 8192000; }
    bool isHome() const { return kind == PropertyKind::Apartment || kind == PropertyKind::Home; }
    QString name() const;
    StreetAddress streetAddress() const;
    QString address() const { return streetAddress().text; }
    QString postcode() const;
    // Types of the application's facility table.
    QList<int> facilities() const;
    bool has(int facility) const { return facilities().contains(facility); }
    double kilometresToCentre() const;
    bool isCentral() const { return kilometresToCentre() < 1.5; }
    double locationScore() const;
    int accommodationType() const;

    // In euros.
    static constexpr double parkingPrice = 22;         // per day, where it isn't free
    static constexpr double lateCheckOutPrice = 25;    // also for an early check-in
    double extraBedPrice() const { return level / 4; } // per night
    double breakfastPrice() const;                     // per person
};
