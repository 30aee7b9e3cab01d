/*
 * Helps journeys to sign in, open the list of reservations, move about in it and import a
 * reservation by number and PIN. The helpers share the application's one store and work on the
 * visible screen, so the list must be open before it is scrolled.
 */
#pragma once

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/RZUI.h"
#include "UI/ViewUtilities/ViewTree.h"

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
        // An account without stays can't satisfy this wait, as an empty store doesn't count even
        // after the refresh.
        driver.waitUntil([] { return !store().resvanas().empty() && !store().isRefreshingResvanas(); });
    }

    void openList()
    {
        driver.tap(button(Device::isTablet() ? "Account" : "Menu"));
        driver.tap("Reservations");
    }

    static UITableView &list() { return *subviewOfClass<UITableView>(*RZUI::shared().visibleScreen()->view(), true); }

    void scrollToSection(int section, int row = 0)
    {
        list().scrollToRowAtIndexPath({section, row}, UITableViewScrollPosition::Top, false);
        driver.settle();
    }

    void enterNumberAndPin(const QString &pin)
    {
        driver.tap(field("Reservation number"));
        // A number like 12345678 is pasted as 123 45678 with a line break at the end.
        UIPasteboard::general().setString(numberToImport().insert(3, ' ') + '\n');
        driver.press(Qt::Key_V, Qt::ControlModifier);
        driver.find(field("PIN")).type(pin);
    }
};
