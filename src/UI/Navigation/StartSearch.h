#pragma once

#include <QString>

// To be posted to search on other days; "checkin" and "checkout" are dates.
inline const QString ChangeSearchDatesForResvana = QStringLiteral("ChangeSearchDatesForResvana");

// The search form of the start screen, as the rest of the application steers it.
class StartSearch
{
public:
    virtual ~StartSearch() = default;

    // Opens the choice of a destination, with the text typed in.
    virtual void searchDestination(const QString &text) = 0;
    // Searches for what the stay being reserved says.
    virtual void actionSearch() = 0;
    // Shows that stay anew; what has been found for another one is forgotten.
    virtual void reset() = 0;
    virtual void updateStartupPage() = 0;
    virtual void resetDatePicker() = 0;
    virtual void actionUpdateLocation() = 0;
};
