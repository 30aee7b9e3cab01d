#pragma once

#include <QString>

class RZGuestInfo;

// Localized descriptions of the guests.
QString roomsCountLocalizedString(const RZGuestInfo &guests);
QString adultsCountLocalizedString(const RZGuestInfo &guests);
QString childrenCountLocalizedString(const RZGuestInfo &guests);
// "2 adults", or "2 rooms, 4 adults, 1 child" for a group.
QString localizedDescriptionString(const RZGuestInfo &guests);
// "Under 1 year old", "7 years old"
QString childAgeLocalizedString(int age);
