/*
 * Takes the forms for travel groups, payment cards and email addresses through adding, changing
 * and deleting, and through failures on the way. Each form sends its own update, so results are
 * read from stored() without saving the editor. Faults injected into the profile update call stand
 * for servers that refuse, respond late or drop the connection.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/ProfileEditorUnderTest.h"

class ProfileFormsTests : public ProfileEditorUnderTest
{
protected:
    // Waits until the form has closed, or an alert covers it.
    void tapAndWait(const char *title)
    {
        driver.tap(title);
        // An open form shows Cancel and an alert shows OK, so either outcome ends the wait. The
        // caller's next step tells which one it expected.
        driver.waitUntil([this] { return !driver.sees(button("Cancel")) || driver.sees(button("OK")); });
        driver.settle();
    }
    void closeAlert(const char *text)
    {
        EXPECT_TRUE(driver.sees(text)) << text;
        driver.tap(button("OK"));
        driver.settle();
    }
};

TEST_F(ProfileFormsTests, AddsChangesAndDeletesGroup)
{
    openEditorOf("plain@example.com");
    driver.tap("Add a travel group");
    tapAndWait("Add group");
    closeAlert("Please give your group a name");
    enter("Group name", "Cousins");
    EXPECT_FALSE(driver.sees("Children's birthdays"));
    // The stepper's name follows its count: "Children" at 0 becomes "Child" at 1 and "Children"
    // again at 2. These steps go 0, 1, 2 and back to 1, which leaves the one birthday checked
    // below.
    driver.find("Children").increase();
    driver.find("Child").increase();
    Driver::saveScreenshot("profile-group");
    driver.find("Children").decrease();
    tapAndWait("Add group");
    ASSERT_EQ(stored().savedGroups.size(), 1);
    const RZSavedGroupInfo added = stored().savedGroups[0].info;
    EXPECT_EQ(added.name(), "Cousins");
    // A birthday that was not set counts as 1 January of the current year.
    EXPECT_EQ(added.birthdaysOfChildren(), RZSavedGroupInfo::Birthdays{QDate(Calendar::today().year(), 1, 1)});

    driver.tap("Cousins");
    driver.find("Room").increase();
    driver.find("Child").decrease();
    tapAndWait("Save group");
    EXPECT_EQ(stored().savedGroups[0].info.roomsCount(), 2);
    EXPECT_EQ(stored().savedGroups[0].info.childrenCount(), 0);

    driver.tap("Cousins");
    tapAndWait("Delete group");
    EXPECT_TRUE(stored().savedGroups.empty());
    EXPECT_FALSE(driver.sees("Cousins"));
}

TEST_F(ProfileFormsTests, AddsChangesAndDeletesCard)
{
    openEditorOf("plain@example.com");
    driver.tap("Add a payment card");
    tapAndWait("Save this card");
    closeAlert("Please fill in: Card number");
    // This number fails the check digit, while the one ending in 1111 entered later passes.
    enter("Card number", "4111 1111 1111 1112");
    driver.press(Qt::Key_Tab);
    driver.type("Paula Lindqvist");
    driver.press(Qt::Key_Tab);
    driver.findAll(QAccessible::Slider).at(0).increase();
    EXPECT_EQ(driver.find(field("Card type")).value(), "Visa");
    Driver::saveScreenshot("profile-card");
    driver.press(Qt::Key_Tab);
    // Moving to the date field does not choose a month by itself; Done accepts what the wheel
    // shows.
    EXPECT_EQ(driver.find(field("Expiry date")).value(), "") << "no month was chosen";
    driver.tap(button("Done"));
    EXPECT_NE(driver.find(field("Expiry date")).value(), "");
    tapAndWait("Save this card");
    closeAlert("card number wasn't accepted");
    // The form stayed open with its other entries, so the number alone is corrected. Dashes are
    // accepted as well as spaces.
    enter("Card number", "4111-1111-1111-1111");
    tapAndWait("Save this card");
    ASSERT_EQ(stored().creditCards.size(), 1);
    EXPECT_EQ(stored().creditCards[0]->cardholder, "Paula Lindqvist");
    EXPECT_EQ(driver.find("1111").value(), "Visa");

    driver.tap("1111");
    EXPECT_EQ(driver.find("1111").value(), "Visa");
    driver.tap("Use this card for business trips");
    // The switch saves at once without a button, so the test waits for the stored card to change.
    driver.waitUntil([] { return stored().creditCards[0]->businessCreditCard; });
    Driver::saveScreenshot("profile-stored-card");
    QStringList announced;
    // Starts listening just before the deletion, so that announcements of earlier saves are not
    // collected. The subscription has to stay in scope until the deletion is done.
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced << note.info["text"].toString(); });
    tapAndWait("Delete card");
    EXPECT_TRUE(stored().creditCards.empty());
    EXPECT_EQ(announced, QStringList{"Changes saved"});
}

TEST_F(ProfileFormsTests, RestoresBusinessSwitchWhenUpdateFails)
{
    openEditorOf("member@example.com");
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.updateProfile"}});
    driver.tap("1111");
    driver.tap("Use this card for business trips");
    driver.waitFor("Card not changed");
    driver.tap(button("OK"));
    // The switch had moved with the tap, so it has to return to match the stored card.
    EXPECT_FALSE(driver.find("Use this card for business trips").isSelected());
    EXPECT_FALSE(stored().creditCards.back()->businessCreditCard);
}

TEST_F(ProfileFormsTests, BusinessSwitchAsksToSignInAfterExpiredSession)
{
    bool asksToSignIn = false;
    FeatureRegistry features;
    // The assignment both records the request and returns true from the route.
    features.route<SignInRoute>([&](UIViewController &, const SignInRoute &) { return asksToSignIn = true; });
    openEditorOf("member@example.com");
    driver.tap("1111");
    // The session expires after the card form is open, so the switch is the first to meet it. The
    // request to sign in is expected right after the tap, without waiting.
    RZUserProfileService::instance().invalidateAuthToken();
    driver.tap("Use this card for business trips");
    EXPECT_TRUE(asksToSignIn);
    EXPECT_FALSE(driver.find("Use this card for business trips").isSelected());
}

TEST_F(ProfileFormsTests, AddsConfirmsAndPromotesEmailAddress)
{
    openEditorOf("plain@example.com");
    EXPECT_TRUE(driver.names().contains("EMAIL ADDRESSES"));
    driver.tap("Add an email address");
    tapAndWait("Save");
    closeAlert("Please enter an email address");
    // The comparison ignores case, and the alert gives the address as it is stored.
    driver.type("PLAIN@example.com");
    tapAndWait("Save");
    closeAlert("plain@example.com is already in your profile");
    enter("Email address", "paula@example.com");
    tapAndWait("Save");
    ASSERT_EQ(stored().emailAddresses.size(), 2);
    Driver::saveScreenshot("profile-emails");

    driver.tap("paula@example.com");
    // An address that is not yet confirmed cannot be made primary, so the choice is not offered.
    EXPECT_FALSE(driver.sees("Primary address"));
    driver.tap("Send another confirmation message");
    driver.waitFor("We've sent you a message");
    Driver::saveScreenshot("profile-email-unverified");
    driver.tap(button("OK"));
    driver.tap(button("Cancel"));

    // The confirmation reaches the stored profile by reloading it. The form is opened again only
    // after that, so that it offers the primary switch.
    RZUserProfileService::instance().reloadUserProfile();
    driver.waitUntil([] { return !stored().emailAddresses[1].unverified(); });
    driver.tap("paula@example.com");
    driver.tap("Primary address");
    Driver::saveScreenshot("profile-email");
    tapAndWait("Save");
    EXPECT_EQ(stored().email(), "paula@example.com");
}

TEST_F(ProfileFormsTests, ExplainsLostConnectionInTheApplicationsLanguage)
{
    openEditorOf("plain@example.com");
    driver.tap("Add an email address");
    driver.type("paula@example.com");
    injectFault({{"fault", "drop"}, {"calls", "mobile.updateProfile"}});
    // The language changes while the form is open, so the message has to be looked up when the
    // connection fails and not when the form is created.
    speak("de");
    driver.tap("Save");
    driver.waitFor(translatedStringForTag("no_internet_message"));
    driver.tap(button("OK"));
}

TEST_F(ProfileFormsTests, CancelChangesNothing)
{
    openEditorOf("member@example.com");
    driver.tap("mateo.work@example.com");
    // The address starts as a business address, so this tap clears the switch. Opening the form
    // again shows that Cancel dropped the change.
    driver.tap("Business address");
    driver.tap(button("Cancel"));
    driver.settle();
    driver.tap("mateo.work@example.com");
    EXPECT_TRUE(driver.find("Business address").isSelected());
}

TEST_F(ProfileFormsTests, SavedFormClosesWithScreenThatOpenedAboveIt)
{
    openEditorOf("plain@example.com");
    driver.tap("Add a travel group");
    enter("Group name", "Cousins");
    // The delay keeps the save under way while another screen is presented over the form. When the
    // answer arrives, the form has to close together with what covers it.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.updateProfile"}});
    driver.tap("Add group");
    navigation->presentedViewController()->presentViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    driver.waitUntil([] { return !stored().savedGroups.empty(); });
    driver.settle();
    EXPECT_FALSE(navigation->presentedViewController());
}

TEST_F(ProfileFormsTests, ReportsFailureAfterFormHasClosed)
{
    openEditorOf("member@example.com");
    // No number of times is given, so the one fault serves both rounds of the loop.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.updateProfile"}});
    for (const auto &[control, alert] :
         {std::pair("Delete card", "Card not deleted"), {"Use this card for business trips", "Card not changed"}}) {
        driver.tap("1111");
        driver.tap(control);
        // The form is dismissed while its request is still running. The request must not keep the
        // closed screen in memory, yet its failure still has to be reported over the editor.
        navigation->dismissViewController(false);
        EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
        driver.waitFor(alert);
        driver.tap(button("OK"));
        driver.settle();
    }
}
