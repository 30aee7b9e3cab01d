/*
 * Fills in the profile editor through the visible controls, then checks that the same values come
 * back after the application has been restarted. editAndRestart drives it all: it signs in, opens
 * the editor, edits and saves, restarts and reads everything again. The helpers find their rows
 * through reach, which scrolls one way only, so edits and checks have to ask for rows in the order
 * in which scrolling brings them up.
 */
#pragma once

#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/AccountJourney.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/AccountRoutes.h"

// Edits and saves each part of the profile, and finds it again after a restart. Derive from the journey of a device.
class EditProfileSteps : public AccountJourney
{
protected:
    void openEditor()
    {
        const ExperimentVariant emails(QString::fromStdString(tagForDevice("bb_multiple_emails_profile")), 2);
        bool isReloaded = false;
        // Subscribed before the route opens, so that a quick reload isn't missed. It is declared
        // after the flag that its callback writes to, and so is destroyed before it.
        const Subscription profiles = account().observe("userProfile", [&] { isReloaded = true; });
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), EditProfileRoute{}));
        driver.waitUntil([&] { return isReloaded; });
        waitUntilLoaded();
    }

    void waitUntilLoaded()
    {
        driver.waitUntil([this] { return !driver.sees("Loading your profile") && !driver.sees("Saving your"); });
        driver.settle();
    }

    // Scrolls down, because only the visible rows exist.
    Control reach(const ViewQuery &query)
    {
        const QRectF screen = driver.window()->bounds();
        // Each drag covers 0.35 of the screen height, for example from 600 to 250 on a screen 1000
        // high. After 15 drags the search ends, and find has to deal with a row that never
        // appeared.
        for (int attempt = 0; attempt < 15 && !driver.sees(query); ++attempt) {
            driver.drag({screen.center().x(), screen.height() * 0.6}, {screen.center().x(), screen.height() * 0.25}, 1);
            driver.settle();
        }
        return driver.find(query);
    }

    void enter(const QString &title, const QString &text)
    {
        // The text is added to what the field already holds: "-Berg" turns "Lindqvist" into
        // "Lindqvist-Berg". That is also why the city is typed with a leading space.
        reach(field(title)).tap();
        driver.type(text);
        driver.tap(button("Done"));
        driver.settle();
    }

    void turnWheel(const QString &title)
    {
        reach(field(title)).tap();
        // Only the first wheel moves, by one step, even if the field has several.
        driver.findAll(QAccessible::Slider).at(0).increase();
        driver.tap(button("Done"));
        driver.settle();
    }

    void submit(const char *title)
    {
        driver.tap(title);
        waitUntilLoaded();
        // The Cancel button belongs to the open form, so its absence shows that the form has
        // closed after saving.
        EXPECT_FALSE(driver.sees(button("Cancel"))) << title;
    }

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
        waitUntilLoaded();
        // Checks the account itself, apart from what the screen shows, before the payment card is
        // added.
        EXPECT_EQ(account().userProfile()->companyName, "Lindqvist Maps");

        reach("Add a payment card").tap();
        enter("Card number", "4111 1111 1111 1111");
        enter("Cardholder's name", "Paula Lindqvist");
        turnWheel("Card type");
        turnWheel("Expiry date");
        submit("Save this card");
    }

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

    void editAndRestart()
    {
        launch();
        signIn("plain@example.com");
        openEditor();
        editEverySection();
        screenshot("edited profile");
        // Nobody signs in again after this, so the session has to survive the restart as well as
        // the profile.
        restart();
        openEditor();
        expectEverySection();
    }
};
