#pragma once

#include "Support/Driver.h"

// What a traveller does in the manage screen, which is the same on both devices.
class ManagingSteps
{
public:
    explicit ManagingSteps(Driver &driver) : driver_(driver) {}

    // Stops before the change is confirmed.
    void chooseLaterCheckin(int days)
    {
        tapRow("Change dates");
        driver_.tap("Check-in");
        for (int day = 0; day < days; ++day)
            driver_.findAll(QAccessible::Slider).at(dayWheel).increase();
        driver_.settle();
        driver_.findAll(button("Done")).back().tap();
        tapRow("Check availability");
        driver_.waitFor("After the change");
    }

    void confirmNewDates()
    {
        tapRow("Make these changes");
        driver_.waitFor("Your dates have been changed");
        tapRow("Back to reservation");
    }

    // Of the first room.
    void renameGuest(const QString &name, const QString &newName)
    {
        driver_.waitFor("Special requests"); // the last row that is loaded
        tapRow("Change guest details");
        driver_.waitFor("Guest name");
        driver_.settle();
        driver_.tap(name);
        driver_.press(Qt::Key_A, Qt::ControlModifier);
        driver_.type(newName + '\n');
        tapRow("Continue");
        tapRow("Make these changes");
        driver_.waitFor(heading("Manage reservation"));
    }

    // Stops at the screen that shows the fee.
    void askToCancel()
    {
        tapRow("Cancel reservation");
        driver_.waitFor("Cancellation fee");
    }

    void confirmCancellation()
    {
        tapRow("Cancel the whole reservation");
        driver_.waitFor("Your reservation is cancelled");
        driver_.settle();
        driver_.findAll(button("Done")).back().tap();
    }

private:
    static constexpr size_t dayWheel = 0;

    // The buttons above and below a table are items of its list.
    void tapRow(const QString &name)
    {
        const ViewQuery row{QAccessible::ListItem, name};
        driver_.waitForEnabled(row);
        // The loading sheet covers the rows, and they move when the reservation has been loaded.
        driver_.waitUntil([this] { return !driver_.sees("Loading…"); });
        driver_.settle();
        driver_.tap(row);
    }

    Driver &driver_;
};
