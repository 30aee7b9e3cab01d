/*
 * Drives the component catalogue as a user would, by taps, swipes and typing. The fixture opens
 * the list of pages, and each test starts from there. Most of the checks look at headings: a
 * page's own heading shows that it is open, "Components" that the list is back.
 */
#include "Catalogue/AllCataloguePages.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSettings.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include <gtest/gtest.h>

namespace {

class ComponentCatalogueTests : public testing::Test
{
protected:
    ComponentCatalogueTests() { driver.open(componentCatalogue(allCataloguePages())); }

    // Expects the list to be on screen and leaves it there, since the next page is opened from it.
    void openEveryPage(const QString &how)
    {
        driver.saveScreenshot("Catalogue" + how);
        for (const CataloguePage &page : allCataloguePages()) {
            driver.tap(button(page.title));
            EXPECT_TRUE(driver.sees(heading(page.title)));
            driver.saveScreenshot("Catalogue" + how + ", " + page.title);
            driver.swipeBack();
            EXPECT_TRUE(driver.sees(heading("Components"))) << qPrintable(page.title);
        }
    }

    class Application : public UIApplication
    {
    public:
        // Asks the setting at each call, so the catalogue's own switch takes effect while the test
        // runs.
        bool isRightToLeft() const override { return CatalogueSettings::isRightToLeft(); }
    };
    // Declared before the driver, so it exists when the driver is made and outlives it.
    Application application;
    Driver driver;
};

} // namespace

TEST_F(ComponentCatalogueTests, EveryPageOpensAndNavigatesBack)
{
    openEveryPage("");
}

TEST_F(ComponentCatalogueTests, EveryPageOpensRightToLeftAndInLargeText)
{
    // Both settings are switched in the catalogue itself, and the pages are then opened under
    // them.
    driver.tap("Right to left");
    driver.tap("Large");
    openEveryPage(" mirrored");
}

TEST_F(ComponentCatalogueTests, RecognizesGestures)
{
    driver.tap("Gestures");
    driver.tap("Tap, tap twice");
    // Lets time pass without a second tap, so that the first can count as a single one.
    driver.wait(0.5);
    EXPECT_TRUE(driver.sees("A tap"));
}

TEST_F(ComponentCatalogueTests, KeyboardDoesNotCoverField)
{
    driver.tap("Typing");
    const Control wishes = driver.find(field("Wishes"));
    const double before = wishes.frame().bottom();
    wishes.type("!");
    const double keyboard = UIKeyboard::shared().frame().top();
    // Proves that the keyboard would have covered the field. Otherwise the next check would pass
    // even if nothing moved.
    EXPECT_GT(before, keyboard);
    EXPECT_LE(wishes.frame().bottom(), keyboard);
}

TEST_F(ComponentCatalogueTests, OverlaysCanBeDismissed)
{
    // Each row names a page, the button that opens an overlay and the button that leaves it.
    const struct
    {
        const char *page, *opens, *leaves;
    } cases[] = {
        {"Popups", "With a picture", "Close"},
        {"Popups", "In our own look", "No, thanks"},
        {"Popups", "Question", "Keep it"},
        {"Popups", "Sheet", "Cancel"},
        {"Waiting", "With a selling point", "Cancel"},
    };
    for (const auto &[page, opens, leaves] : cases) {
        driver.tap(button(page));
        driver.tap(button(opens));
        driver.saveScreenshot(QString("Catalogue, %1, %2").arg(page, opens));
        // An open overlay must hide the page's heading, and leaving it must bring the same page
        // back, not the list.
        EXPECT_FALSE(driver.sees(heading(page))) << opens;
        driver.tap(button(leaves));
        EXPECT_TRUE(driver.sees(heading(page))) << opens;
        driver.swipeBack();
    }
}
