#pragma once

#include "ContactSheets/ContactSheet.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslationTag.h"
#include "Journeys/Account/AccountJourney.h"
#include "Journeys/VariantsOfRun.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"

// Takes screenshots of the real application, with the variants of ./run, and arranges them on sheets for comparison.
// Each test writes its sheets to build/screenshots/sheets. Options:
//
//     contact-sheets [--gtest_filter=*Trips*] [--tablet] [--language de] [--text-size 6] [--height 2000] [--columns 4]
//     [--former-language en] [--former-text-size 3] [--keyboard]
class ScreenTour : public AccountJourney
{
protected:
    ScreenTour();
    ~ScreenTour() override;

    void launchInChosenLanguage();
    void launchSignedIn(const QString &email = "member@example.com");

    // Adds the screen that `open` leaves to the sheet, then returns to the start screen. If `open` fails, the test does
    // too, and the sheet shows how far it came. Prints truncated texts.
    void visit(const QString &name, const std::function<void()> &open);
    // For the steps of `open`, inside visit().
    void addToSheet(const QString &name);

    template <class Route>
        requires(!std::is_invocable_v<Route>)
    void visit(const QString &name, const Route &route)
    {
        visit(name, [&] { go(route); });
    }
    template <class Route>
    void go(const Route &route)
    {
        if (!open(*RZUI::shared().visibleScreen(), route))
            fail("The route doesn't open");
        waitUntilStill();
    }
    // Scrolls down to it if necessary.
    void tap(const TranslationTag &name);
    void closeAlerts();
    // Waits for responses, pictures and animations.
    void waitUntilStill();

    static Resvana &stay() { return *Resvana::currentResvana(); }
    // Searches with the current dates, and returns an available property.
    std::shared_ptr<Hotel> search(const QString &city);
    std::shared_ptr<RZCompletedResvana>
    reservation(const std::function<bool(const RZCompletedResvana &)> &isWanted) const;

private:
    void openAndChange(const QString &name, const std::function<void()> &open);
    void openOnce(const QString &name, const std::function<void()> &open);
    void goThroughWithTab(const QString &name);

    const VariantsOfRun variants_;
    ContactSheet sheet_;
};
