#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

const HotelPolicyGroup *policyGroupForName(const Hotel &hotel, const QString &name);
// The text of all policies of the type, one per line.
QString policyOfType(const Hotel &hotel, HotelPolicyType type);
// Of the first offer that says how cards are charged in advance.
QString preauthorizePolicyString(const Hotel &hotel);

// Whether guests can only pay in cash or through us, so that the property's cards would mislead them.
bool hidesAcceptedCards(const Hotel &hotel);

// All policies, as HTML for a web view.
QString policiesDescription(const Hotel &hotel);

// Escapes untrusted text for HTML and preserves its line breaks.
QString htmlFromText(const QString &text);
