#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/Identity/AccountSession.h"

// Which of the member's cards a reservation can use. Main thread only.

// Its message is an alert's title, and its "reason" detail the alert's text. Empty if the card can be used.
Error storedCardRefusal(const CreditCard &card, const Resvana &stay);
// The profile's personal or business cards, usable ones first.
CreditCards storedCardsToChooseFrom(const Resvana &stay, bool forBusiness);
// If the reservation's stored card belongs to a session that has ended, or can no longer be used, replaces it with the
// first usable one or an empty card, and returns true.
bool replaceOutdatedStoredCard(Resvana &stay, const AccountSession &chosenIn);
// Whether the form for a new card offers to store it in the profile.
bool canSaveNewCard(const Resvana &stay);
