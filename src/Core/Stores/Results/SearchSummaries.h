#pragma once

#include "Core/DataModel/Prices/RZBudget.h"

#include <optional>

class Hotel;
class HotelResults;
class RZGuestInfo;

// What the server said about the latest search as a whole.

// Business travellers see their company's budget.
bool providesBudgetsUI(const HotelResults &results);
// Properties of the viewing history have no budget.
bool hasKnownBudget(const Hotel &hotel);
std::optional<RZBudget> budgetNamed(const HotelResults &results, const QString &name);
// How these guests would share their rooms: as the server said if the latest search was for them, else evenly.
QList<QVariantMap> roomBreakdownFor(const HotelResults &results, const RZGuestInfo &guests);
