/*
 * Opens the catalogue page of pins and cards in Arabic, to check the mirrored layout and the
 * spoken name of an unavailable property.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Maps/Catalogue/Pages.h"
#include "UI/ScreensUnderTest.h"

using MapCardTests = ScreensUnderTest;

TEST_F(MapCardTests, MirrorsCardAndSaysWhenPropertyIsUnavailable)
{
    speak("ar");
    driver.open(std::make_shared<CatalogueSheet>("Map pins", showMapPinsAndCards));
    Driver::saveScreenshot("Map pins and cards, ar");
    const Control card = driver.find(button("Casa do Miradouro"));
    EXPECT_TRUE(card.name().contains(translatedStringForTag("ios_sr_not_available")));
    // Mirrored, the close button lies wholly in the left half of the card.
    EXPECT_LT(driver.find(button(translatedStringForTag("ios_misc_close"))).frame().right(), card.frame().center().x());
}
