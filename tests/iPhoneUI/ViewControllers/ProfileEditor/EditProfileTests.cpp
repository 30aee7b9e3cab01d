/*
 * Drives the complete profile editor with taps, keys and wheel drags, then compares what the
 * fields show with the profile behind them. Unsaved input is read from the editor's edited
 * profile, and saved input from stored() after save() has finished. Each test picks the demo
 * account whose data or role it needs.
 */
#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/ProfileEditorUnderTest.h"

using EditProfileTests = ProfileEditorUnderTest;

TEST_F(EditProfileTests, SavesNameAndAddress)
{
    openEditorOf("member@example.com");
    Driver::saveScreenshot("profile-editor");
    enter("First name", "Teo");
    enter("City", "Girona");
    // The street is reached by Tab from the city and not by its title, so the test also depends on
    // the order of the fields. Select-all makes the typing replace the old street.
    driver.press(Qt::Key_Tab);
    driver.press(Qt::Key_A, Qt::ControlModifier);
    driver.type("Carrer Nou 1");
    Driver::saveScreenshot("profile-editor-typing");
    save();
    EXPECT_EQ(stored().firstName, "Teo");
    EXPECT_EQ(stored().city, "Girona");
    EXPECT_EQ(stored().street, "Carrer Nou 1");
    EXPECT_EQ(driver.find(field("City")).value(), "Girona");
}

TEST_F(EditProfileTests, DoneAcceptsTheCountryOnTheWheel)
{
    openEditorOf("both@example.com");
    driver.tap(field("Country"));
    // The wheel is not turned, so Done takes the row it rests on. The field shows the country's
    // name while the profile keeps the code "af".
    driver.tap(button("Done"));
    EXPECT_EQ(driver.find(field("Country")).value(), "Afghanistan");
    EXPECT_EQ(userProfileEditor()->edited()->country, CountryCode("af"));
}

TEST_F(EditProfileTests, BirthdayFollowsWheelThatIsStillTurning)
{
    openEditorOf("member@example.com");
    driver.tap(field("Date of birth"));
    const Control month = driver.findAll(QAccessible::Slider).at(0);
    const QString before = month.value();
    const QPointF start = month.frame().center();
    driver.drag(start, start - QPointF(0, 100));
    // Short enough that the wheel is still turning. The value read now must already be the one it
    // comes to rest on, which the comparison after settling proves.
    driver.wait(0.1);
    const QString chosen = month.value();
    EXPECT_NE(chosen, before);
    // Three letters are compared so that a shortened month name in the field matches too.
    EXPECT_TRUE(driver.find(field("Date of birth")).value().contains(chosen.left(3)));
    driver.settle();
    EXPECT_EQ(month.value(), chosen);
}

TEST_F(EditProfileTests, TabFollowsTheScreen)
{
    openEditorOf("business@example.com");
    driver.tap(field("Last name"));
    for (const char *name : {"Add a travel group", "business@example.com, Primary", "Add an email address",
                             "Phone number", "Date of birth", "Gender"}) {
        driver.press(Qt::Key_Tab);
        EXPECT_EQ(PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel(), name);
    }
    // Reaching the gender field by Tab has also opened its wheel.
    EXPECT_EQ(driver.findAll(QAccessible::Slider).at(0).value(), "I'd rather not say");
    driver.tap(button("Next"));

    QStringList selected;
    for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
        if (event["action"] == "Field Select")
            selected << event["label"].toString();
    }
    // The group and email rows took focus above but record no selection. The last entry,
    // "smoking", comes from the tap on Next.
    EXPECT_EQ(selected, (QStringList{"lastName", "phone", "dateOfBirth", "gender", "smoking"}));
}

TEST_F(EditProfileTests, KeepsTypedTextWhenSaveFails)
{
    openEditorOf("member@example.com");
    // The fault strikes once, so the first save fails and the later save() gets through.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.updateProfile"}, {"times", 1}});
    enter("City", "Girona");
    // Tapped directly because save() waits for the editor to have no unsaved changes, which a
    // failed call does not bring about.
    driver.tap(button("Save"));
    driver.waitFor("Profile not saved");
    Driver::saveScreenshot("profile-editor-failed");
    driver.tap(button("OK"));
    EXPECT_EQ(driver.find(field("City")).value(), "Girona");
    save();
    EXPECT_EQ(stored().city, "Girona");
}

TEST_F(EditProfileTests, ShowsCompanyToBusinessTravellersOnly)
{
    openEditorOf("member@example.com");
    EXPECT_FALSE(driver.sees(field("VAT number")));
    driver.tap("I travel for business");
    enter("VAT number", "ESB12345678");
    Driver::saveScreenshot("profile-editor-company");
    // Switching business travel off hides the company fields but keeps the number already entered,
    // so switching it on again need not lose it.
    driver.tap("I travel for business");
    EXPECT_FALSE(driver.sees(field("VAT number")));
    EXPECT_EQ(userProfileEditor()->edited()->companyVAT, "ESB12345678");
}

TEST_F(EditProfileTests, ShowsCompanyToolSectionByRole)
{
    // An employee sees which company the account belongs to but gets neither the company fields
    // nor the business switch.
    openEditorOf("employee@example.com");
    EXPECT_TRUE(driver.sees("Your account belongs to"));
    EXPECT_TRUE(driver.sees("employee@example.com"));
    EXPECT_FALSE(driver.sees(field("Company name")));
    EXPECT_FALSE(driver.sees("I travel for business"));

    // The administrator can edit the company, and the section takes up the new name once it is
    // saved.
    openEditorOf("administrator@example.com");
    enter("Company name", "Northwind");
    Driver::saveScreenshot("profile-editor-administrator");
    save();
    EXPECT_EQ(stored().companyName, "Northwind");
    EXPECT_TRUE(driver.sees("Your account belongs to Northwind"));
}

TEST_F(EditProfileTests, FollowsLanguage)
{
    openEditorOf("business@example.com");
    speak("zh");
    driver.settle();
    // In Chinese the family name stands above the given name, so a change of language has to
    // reorder the rows as well as translate them.
    EXPECT_LT(driver.find(field("姓")).frame().top(), driver.find(field("名")).frame().top());
    EXPECT_EQ(driver.find(field("性别")).value(), "不愿透露");
    speak("ar");
    driver.settle();
    Driver::saveScreenshot("profile-editor-arabic");
}
