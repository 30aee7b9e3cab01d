#pragma once

#include <QDate>
#include <QVariantMap>

struct WorldProperty;

bool takesOnlyCash(const WorldProperty &property);
// Type IDs of the application's card table.
constexpr int visaCard = 2; // every property takes it, unless it takes only cash
QList<int> payableCardTypes(const WorldProperty &property);
// Debit cards can only be used at the property.
bool isBookableCardType(int type);
bool requiresCVC(const WorldProperty &property, int cardType);
// The property lets us charge the guest.
bool takesDirectPayment(const WorldProperty &property);
// The property itself charges part of a refundable room when it is reserved.
bool takesDeposit(const WorldProperty &property);
// The property takes only cash, so guests can pay it in advance through us.
bool usesTransfer(const WorldProperty &property);

bool hasValidCheckDigit(const QString &cardNumber);
// By its first digit. False for a type that can't be used to reserve.
bool isNumberOfCardType(const QString &cardNumber, int type);
// A type ID, or 0 if the number's first digit is of no type that we charge ourselves.
int chargeableCardType(const QString &cardNumber);
bool isChargeableCardType(int type);
QString nameOfCardType(int type); // empty if it can't be used to reserve
// A card in the format of a profile's cards is valid until the end of its month.
bool isValidOn(QDate day, const QVariantMap &card);
