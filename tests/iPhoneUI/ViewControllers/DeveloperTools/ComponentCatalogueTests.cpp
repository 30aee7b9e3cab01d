/*
 * Goes through the component catalogue by hand: it opens each page from the list and swipes back,
 * and tries a tap on the page for gestures.
 */
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include <gtest/gtest.h>

namespace {

class ComponentCatalogueTests : public testing::Test
{
protected:
    ComponentCatalogueTests() { driver.open(componentCatalogue()); }

    Driver driver;
};

} // namespace

TEST_F(ComponentCatalogueTests, EveryPageOpensAndLeadsBack)
{
    for (const CataloguePage &page : cataloguePages()) {
        driver.tap(button(page.title));
        EXPECT_TRUE(driver.sees(heading(page.title)));
        driver.savePicture("Catalogue, " + page.title);
        // The next page is opened from the list, so each pass has to end there.
        driver.swipeBack();
        EXPECT_TRUE(driver.sees(heading("Components"))) << qPrintable(page.title);
    }
}

TEST_F(ComponentCatalogueTests, AFingerIsUnderstood)
{
    driver.tap("Gestures");
    driver.tap("Tap, tap twice");
    // A single tap is certain only when the time for a second one has passed.
    driver.wait(0.5);
    EXPECT_TRUE(driver.sees("A tap"));
}
