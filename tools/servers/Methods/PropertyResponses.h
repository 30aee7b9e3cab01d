#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/WorldOffer.h"

// The requested properties that exist.
std::vector<const WorldProperty *> requestedProperties(const ServerCall &call, World &world);

// The date and time there. Deadlines and hours of a stay are the property's, not the traveller's.
QDateTime timeAt(const WorldProperty &property);
// The hour there, counted from the beginning of that day.
int hourAt(const WorldProperty &property, QDate day);

// Property fields shared by several methods.
QVariantMap checkinWindow(const WorldProperty &property);
QVariantMap checkoutWindow(const WorldProperty &property);
int firstHourOf(const QVariantMap &window);
bool isWithinWindow(int hour, const QVariantMap &window);
QString scoreWord(double score, const QString &language);
QString aboutProperty(const WorldProperty &property, const ServerCall &call, World &world);
QString photoURL(qint64 photoId, const QString &size, const ServerCall &call);
QVariantMap dealFlags(const WorldOffer &offer);
QVariantList memberPerks(const WorldProperty &property);
// A partner that takes no special requests and changes no guest's name.
bool isSoldByVeltrano(const WorldProperty &property);
// "house_like" or "apartment_like", which decides what clients call its units.
const char *groupOfHome(const WorldProperty &property);

QVariant numberOrNull(double value);

// In percent; included in all prices.
inline constexpr int vat = 10;
// Per room and night, in the property's currency; not included.
double cityTax(const WorldProperty &property);
// What a business traveller earns with the bonus partner for an amount in the property's currency.
double bonusPoints(double price, const WorldProperty &property, const WorldAtlas &atlas);
inline constexpr int bonusPartnerID = 7;
inline constexpr const char *bonusPartnerName = "skyvela";

QString propertyPageURL(const WorldProperty &property, const ServerCall &call);
QString telephoneOf(const WorldProperty &property);
// Where the offline map of its surroundings is.
QVariantMap wayfinderInfo(const WorldProperty &property, const ServerCall &call);
