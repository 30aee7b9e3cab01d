#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include <gtest/gtest.h>

TEST(ComponentCatalogueTests, AFingerIsUnderstood)
{
    Driver driver;
    driver.open(componentCatalogue());
    EXPECT_TRUE(driver.sees(heading("Touches")));
    driver.tap("Tap, tap twice");
    driver.wait(0.5);
    EXPECT_TRUE(driver.sees("A tap"));
}
