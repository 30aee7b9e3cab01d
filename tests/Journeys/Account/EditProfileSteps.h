#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Account/AccountJourney.h"

// Edits and saves each part of the profile, and finds it again after a restart. Derive from the journey of a device.
class EditProfileSteps : public AccountJourney
{
protected:
    // Called with the user signed in, and again after a restart, so it must find its way from the
    // start screen.
    virtual void openEditor() = 0;

    // The variants come from the server, which takes longer than a test.
    void openWithEmails()
    {
        const ExperimentVariant emails(QString::fromStdString(tagForDevice("bb_multiple_emails_profile")), 2);
        bool isReloaded = false;
        // Subscribes before asking for the reload, so the change cannot be missed. It is declared
        // after the flag and thus destroyed before it, which keeps the reference in the callback
        // valid.
        const Subscription profiles = account().observe("userProfile", [&] { isReloaded = true; });
        account().reloadUserProfile();
        driver.waitUntil([&] { return isReloaded; });
        openEditor();
        driver.settle();
    }

    // Needs an open editor, since it uses the result of userProfileEditor() without a check. Both
    // conditions count, because the notice may still be showing when the editor has no more
    // changes.
    void waitUntilSaved()
    {
        driver.waitUntil([this] { return !userProfileEditor()->isDirty() && !driver.sees("Saving your"); });
        driver.settle();
    }

    // Scrolls down, because only the visible rows exist.
    Control reach(const ViewQuery &query)
    {
        const QRectF screen = driver.window()->bounds();
        // A drag covers 35% of the height, for example from 480 to 200 in a window 800 high. It
        // only ever moves down the page, so rows must be reached in their order from top to
        // bottom. After 15 drags the query goes to find as it is.
        for (int attempt = 0; attempt < 15 && !driver.sees(query); ++attempt) {
            driver.drag({screen.center().x(), screen.height() * 0.6}, {screen.center().x(), screen.height() * 0.25}, 1);
            driver.settle();
        }
        return driver.find(query);
    }

    // The text is added to what the field holds, so entering " Noord" turns "Amsterdam" into
    // "Amsterdam Noord".
    void enter(const QString &title, const QString &text)
    {
        reach(field(title)).tap();
        driver.type(text);
        driver.tap(button("Done"));
        driver.settle();
    }

    void turnWheel(const QString &title)
    {
        reach(field(title)).tap();
        // Takes the first slider on the screen, so no other may come before the wheel of this
        // field.
        driver.findAll(QAccessible::Slider).at(0).increase();
        driver.tap(button("Done"));
        driver.settle();
    }

    void submit(const char *title)
    {
        driver.tap(title);
        // The title disappears when its sheet closes, so it must not occur on the page below as
        // well.
        driver.waitUntil([this, title] { return !driver.sees(title); });
        driver.settle(); // the loading sheet may come only now
        driver.waitUntil([this] { return !resvana->isLoading(); });
        driver.settle();
    }

    // The travel group, the address and the card are sent by their own sheets, whereas the other
    // fields wait for the "Save" of the page.
    void editEverySection()
    {
        enter("Last name", "-Berg");
        driver.tap("Add a travel group");
        enter("Group name", "Cousins");
        submit("Add group");
        reach("Add an email address").tap();
        driver.type("paula@example.com");
        submit("Save");
        turnWheel("Smoking");
        enter("City", " Noord");
        reach("I travel for business").tap();
        enter("Company name", "Lindqvist Maps");
        driver.tap(button("Save"));
        waitUntilSaved();
        EXPECT_EQ(account().userProfile()->companyName, "Lindqvist Maps");

        reach("Add a payment card").tap();
        enter("Card number", "4111 1111 1111 1111");
        enter("Cardholder's name", "Paula Lindqvist");
        turnWheel("Card type");
        turnWheel("Expiry date");
        submit("Save this card");
    }

    // Follows the page from top to bottom, because reach cannot scroll back up.
    void expectEverySection()
    {
        EXPECT_EQ(reach(field("Last name")).value(), "Lindqvist-Berg");
        reach("Cousins");
        reach("paula@example.com");
        EXPECT_EQ(reach(field("Smoking")).value(), "Non-smoking room");
        EXPECT_EQ(reach(field("City")).value(), "Amsterdam Noord");
        EXPECT_EQ(reach(field("Company name")).value(), "Lindqvist Maps");
        reach("1111");
    }

    // Saves what was entered after the same user has signed in again. For another user, all of it is gone.
    void editWhileSessionIsExpired()
    {
        launch();
        signIn("plain@example.com");
        openWithEmails();
        enter("Last name", "-Berg");
        driver.tap("Add a travel group");
        driver.settle();
        driver.tap(field("Group name"));
        driver.type("Cou");
        // The server revokes the tokens without telling the application. The request for the
        // wishlists is what runs into the refusal and brings up the notice.
        control("revokeTokens", {{"email", "plain@example.com"}});
        WishListService::instance()->updateWishlists(true);
        driver.waitFor("You have been signed out");
        driver.settle();
        screenshot("travel group, session expired");
        driver.tap(button("Cancel"));
        driver.settle();
        driver.tap(field("Group name"));
        // Completes "Cou" to "Cousins", which shows that the form is still usable after the
        // notice.
        driver.type("sins");
        driver.tap(button("Done"));
        driver.tap("Add group");
        driver.settle();
        screenshot("travel group, asks to sign in");
        signInOnScreen("plain@example.com");
        driver.waitUntil([] { return account().isAuthenticated(); });
        driver.settle();
        screenshot("travel group, signed in again");
        // The first attempt led to the sign-in, so the group has to be submitted again.
        submit("Add group");
        EXPECT_EQ(reach(field("Last name")).value(), "Lindqvist-Berg");
        screenshot("profile, signed in again");
        driver.tap(button("Save"));
        waitUntilSaved();
        EXPECT_EQ(account().userProfile()->lastName, "Lindqvist-Berg");

        // Leaves a changed name and an open form behind for the next user, who must see neither.
        enter("Last name", "-Not for others");
        driver.tap("Add a travel group");
        account().invalidateAuthToken();
        signIn("member@example.com");
        driver.settle();
        screenshot("profile, other user");
        EXPECT_FALSE(driver.sees("Group name"));
        EXPECT_FALSE(userProfileEditor()->isDirty());
    }

    void editAndRestart()
    {
        launch();
        signIn("plain@example.com");
        openWithEmails();
        editEverySection();
        screenshot("edited profile");
        restart();
        // Waits for a reloaded profile before opening the editor, so the values checked have been
        // to the server and back.
        openWithEmails();
        expectEverySection();
    }
};
