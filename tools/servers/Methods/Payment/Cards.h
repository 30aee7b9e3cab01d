#pragma once

#include <QList>

struct WorldProperty;

// Type IDs of the application's card table.
QList<int> payableCardTypes(const WorldProperty &property);
// Debit cards can only be used at the property.
bool isBookableCardType(int type);
bool requiresCVC(const WorldProperty &property, int cardType);
// The property lets us charge the guest.
bool takesDirectPayment(const WorldProperty &property);
// The property takes only cash, so guests can pay it in advance through us.
bool usesTransfer(const WorldProperty &property);

bool hasValidCheckDigit(const QString &cardNumber);
