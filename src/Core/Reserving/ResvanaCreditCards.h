#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"

// The card of the reservation in progress. Main thread only.

// Gives the reservation a copy of the first usable stored card, or an empty card.
void initializeCreditCards(Resvana &stay, bool useStoredCard);
// The active cards of the profile that this reservation accepts, newest first. Their expiry isn't checked.
CreditCards bookableStoredCreditCards(const Resvana &stay);
// The reservation's card; an empty one is made if it has none.
CreditCard &editableCreditCard(Resvana &stay);
// An empty card with the guest as its holder.
std::shared_ptr<CreditCard> newPrefilledCreditCard(const Resvana &stay);
QString firstAvailableGuestName(const Resvana &stay);

// Whether to store the card in the profile. The choice belongs to the card, so it is lost when the card is replaced.
bool saveCC(const Resvana &stay);
void setSaveCC(Resvana &stay, bool save);

// Fails unless the card lasts until the check-out.
Error validateCreditCard(const Resvana &stay);

bool shouldDisplayNoCVCMessage(const Resvana &stay);
// The explanation under the card fields; may be empty.
QString creditcardUseMessage(const Resvana &stay);
