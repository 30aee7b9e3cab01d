#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

const HotelPolicyGroup *policyGroupForName(const Hotel &hotel, const QString &name);
// What all policies of the type say, each from a new line.
QString policyOfType(const Hotel &hotel, HotelPolicyType type);
// Of the first offer that says how cards are charged in advance.
QString preauthorizePolicyString(const Hotel &hotel);

// All that guests should know, for a web view.
QString policiesDescription(const Hotel &hotel);

// What somebody else wrote, for use within HTML: it keeps its line breaks, and nothing in it acts as markup.
QString htmlFromText(const QString &text);
