#pragma once

#include <QVariantMap>

#include <vector>

class ServerCall;
enum class WorldBed;
enum class WorldMeals;
struct WorldOffer;
struct WorldProperty;
struct WorldRoom;
struct WorldStay;

// What the room list, the price information and the reservation have to agree on.

QString blockId(const WorldOffer &offer);

// A sentence about the meals in the price, a phrase.
const char *mealsPhrase(WorldMeals meals);
// A bit for each: 1 breakfast, 4 lunch, 16 dinner, 64 all inclusive.
int mealPlan(WorldMeals meals);

// "2 × single beds, 1 × sofa bed"
QString bedsText(const WorldRoom &room, size_t configuration, const QString &language);
const char *bedPhrase(WorldBed bed);

// "twin" for two single beds, "double", or "other" for a room with neither.
QStringList bedTypes(const WorldRoom &room);

// What a traveller asks of every room.
struct RequestedTerms
{
    int mealPlan = 0; // breakfast is part of all others
    bool isRefundable = false;
    QString bedType = {};

    std::vector<WorldOffer> select(std::vector<WorldOffer> offers) const;
};

struct OfferAddon
{
    enum Type { ExtraBed = 23, BabyCot = 24 };

    QString id;
    Type type;
    const char *label; // a phrase
    double pricePerNight;
};
bool takesExtraBed(const WorldRoom &room, const WorldProperty &property);
std::vector<OfferAddon> addonsOf(const WorldOffer &offer, const WorldProperty &property);

// Whether guests choose between smoking and non-smoking rooms.
bool offersSmokingChoice(const WorldProperty &property);

// What guests have to know before they arrive.
QString importantText(const WorldProperty &property, const QString &language);
// A rule with a heading of its own. Empty if the property has none, or the application can't show it.
QString ownRule(const WorldProperty &property, const ServerCall &call);

// For one room. The tax isn't per person, because the request for a quote doesn't name the guests.
double cityTaxOfStay(const WorldProperty &property, int nights);
// The VAT in a price, and the city tax on top of it.
QVariantMap chargesBreakdown(double price, double tax, const WorldProperty &property, const QString &language);

// Some properties take a reservation without a card, up to this many days before the arrival.
bool needsNoCard(const WorldProperty &property, const WorldStay &stay, int daysAhead);
