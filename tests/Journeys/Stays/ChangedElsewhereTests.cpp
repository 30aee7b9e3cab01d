#include "Journeys/Stays/ManagingSteps.h"
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/Calendar.h"

// The traveller changes the stay on the web site while it is open here.
class ChangedElsewhereTests : public TripsJourney
{
protected:
    ChangedElsewhereTests()
    {
        launch();
        signIn(email);
        const QVariantMap made =
            control("addReservation", {{"email", email}, {"values", QVariantMap{{"checkin", checkin}}}});
        number = made["bn"].toString();
        resvana->open(QString("resvana://manage?bn=%1&pincode=%2").arg(number, made["pincode"].toString()));
        driver.waitFor(heading("Manage reservation"));
        driver.settle();
    }

    const QString email = "plain@example.com";
    const QDate checkin = Calendar::today().addDays(20);
    QString number;
    ManagingSteps managing{driver};
};

TEST_F(ChangedElsewhereTests, ChangeOfDatesStartsFromLatestOnes)
{
    const QDate moved = checkin.addDays(5);
    control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"checkin", moved}}}});
    store().refreshResvanas();
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number)->checkin == moved; });
    managing.chooseLaterCheckin(1);
    managing.confirmNewDates();
    EXPECT_EQ(control("listReservations", {{"email", email}})[number].toMap()["checkin"].toDate(), moved.addDays(1));
}

TEST_F(ChangedElsewhereTests, CancelledStayIsNotReportedAsMoved)
{
    managing.chooseLaterCheckin(2);
    control("cancelReservation", {{"bn", number}});
    driver.tap({QAccessible::ListItem, "Make these changes"});
    dismissAlert("That didn't go through");
    EXPECT_FALSE(driver.sees("Your dates have been changed"));
}
