#pragma once

class Hotel;

// The experiments that explain payments which don't go to the property by card.

// Whether the list of accepted cards would mislead, because the property itself takes only cash.
bool hidesAcceptedCards(const Hotel &hotel);
void trackPaymentPoliciesShown(const Hotel &hotel);
