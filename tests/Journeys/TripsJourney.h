/*
 * Steps shared by journeys around the list of reservations: signing in until the stays are loaded,
 * opening the list, and typing the number and PIN of a stay to import.
 */
#pragma once

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/AccountJourney.h"
#include "UI/Navigation/RZUI.h"

// For journeys around the list of reservations.
class TripsJourney : public AccountJourney
{
protected:
    static AggregateResvanaCloud &store() { return *AggregateResvanaCloud::instance(); }

    // The number of the demonstration stay that belongs to no account.
    static QString numberToImport() { return control("listReservations").firstKey(); }

    void signInAndLoadStays(const QString &email = "plain@example.com")
    {
        signIn(email);
        // Stays may already be there while a refresh is running, so both conditions must hold.
        driver.waitUntil([] { return !store().resvanas().empty() && !store().isRefreshingResvanas(); });
    }

    void openList()
    {
        driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
        driver.tap("Reservations");
    }

    void enterNumberAndPin(const QString &pin)
    {
        driver.find(field("Reservation number")).type(numberToImport());
        driver.find(field("PIN")).type(pin);
    }
};
