/*
 * Interrupts the reservation form at a captcha, a half-typed card or an order under way, and
 * checks what becomes of the input and the order. interrupt() takes the kind of interruption from
 * the test's parameter and settles the app afterwards. The tests can therefore share their checks
 * and treat a push apart only where the card stays open.
 */
#include "Core/DataModel/Payments/CreditCard.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/RZUI.h"

namespace {

enum class Entry { Link, Push, QuickAction, NewSession };

const char *nameOf(Entry entry)
{
    // There is no default case, so a compiler can warn when an entry is added without a name.
    switch (entry) {
    case Entry::Link: return "Link";
    case Entry::Push: return "Push";
    case Entry::QuickAction: return "QuickAction";
    case Entry::NewSession: break;
    }
    return "NewSession";
}

// googletest finds this function through the namespace of `Entry` and prints the name in failures
// instead of raw bytes.
void PrintTo(Entry entry, std::ostream *out)
{
    *out << nameOf(entry);
}

} // namespace

// A link, a quick action or a new session closes the reservation form, whatever is above it or on its way. A tapped
// push opens its confirmation above the form.
class InterruptedFormTests : public ReservingJourney, public testing::WithParamInterface<Entry>
{
protected:
    InterruptedFormTests()
    {
        launch();
        signIn(email);
    }

    void openStepTwo()
    {
        openRoomList();
        openFormWithOneRoom();
        goToStepTwo();
    }

    void reserve()
    {
        typeMissingSecurityCode();
        confirm();
    }

    void interrupt()
    {
        switch (GetParam()) {
        case Entry::Link: {
            const WorldProperty &property = mostPopularPropertyIn("Lisbon");
            resvana->open(QString("resvana://hotel/%1").arg(property.id));
            driver.waitFor(heading(property.name()));
            break;
        }
        case Entry::Push: {
            const QVariantMap made = control("addReservation", {{"email", email}});
            const QVariantList reservation{made["bn"], made["pincode"]};
            // `args` is a list that holds one list: [[bn, pincode]]. Without QVariant around
            // `reservation`, the braces could copy the list and give [bn, pincode].
            tapPush({{"data", QVariantMap{{"action", "rsv-confirm"}, {"args", QVariantList{QVariant(reservation)}}}}});
            driver.waitFor(made["bn"].toString());
            break;
        }
        case Entry::QuickAction:
            resvana->open("shortcut_recent_searches");
            driver.waitFor(heading(translatedStringForTag("ios_sidebar_menu_searched")));
            break;
        case Entry::NewSession: returnAfterAnHour();
        }
        driver.settle();
    }

    const QString email = "member@example.com";
};

TEST_P(InterruptedFormTests, ClosesCaptchaAndReservesLater)
{
    openStepTwo();
    // Refuses one order only, so that the second call of reserve() goes through.
    control("refuseReservation", {{"reason", "captcha"}, {"times", 1}});
    reserve();
    driver.waitFor(field("Digits"));
    interrupt();
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_TRUE(reservationsOnServer(email).isEmpty());

    // The entries end on different screens; the home page gives them all the same start for the
    // second attempt.
    RZUI::shared().openHomePage();
    driver.settle();
    openStepTwo();
    reserve();
    waitForOnlyReservation(email);
}

TEST_P(InterruptedFormTests, KeepsHalfTypedCardOnlyBelowPush)
{
    openStepTwo();
    // Kept because another stay may be current after the interruption, while the check of the card
    // is about this one.
    const auto form = Resvana::currentResvana();
    driver.tap(form->creditCard->maskedNumberLastDigits());
    driver.waitFor("Use a new card").tap();
    driver.find(field("Card number")).type("4111");
    interrupt();
    if (GetParam() == Entry::Push) {
        // Closes the confirmation that the push opened, which uncovers the card as it was left.
        driver.tap(button("Done"));
        driver.settle();
        EXPECT_EQ(driver.find(field("Card number")).value(), "4111");
        return;
    }
    EXPECT_EQ(form->creditCard, nullptr);
    EXPECT_FALSE(driver.sees(field("Card number")));
}

TEST_P(InterruptedFormTests, ShowsConfirmationOfSentOrder)
{
    openStepTwo();
    // Holds back the answer, so that the interruption comes while the order is under way.
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "resvanas.processResvana"}});
    reserve();
    interrupt();
    // Waits for both at once: exactly one reservation on the server, and its number on the screen.
    driver.waitUntil([&] {
        const QVariantList made = reservationsOnServer(email);
        return made.size() == 1 && driver.sees(made.front().toMap()["bn"].toString());
    });
    driver.tap(button("Done"));
    EXPECT_FALSE(driver.sees("Step 2 of 3"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
}

// The last argument makes test names end in the entry, such as ClosesCaptchaAndReservesLater/Push.
INSTANTIATE_TEST_SUITE_P(Entries, InterruptedFormTests,
                         testing::Values(Entry::Link, Entry::Push, Entry::QuickAction, Entry::NewSession),
                         [](const auto &info) { return nameOf(info.param); });
