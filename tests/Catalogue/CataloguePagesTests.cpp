/*
 * Opens each catalogue page in a sheet, in three pairings of language and text size, saves a
 * picture and looks for cut-off texts. English is tried in the normal size, German and Arabic in
 * larger ones.
 */
#include "Catalogue/AllCataloguePages.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/CutOffTexts.h"
#include "UI/ScreensUnderTest.h"

namespace {

class CataloguePagesTests : public ScreensUnderTest
{
protected:
    CataloguePagesTests()
    {
        // Swaps the window for a very tall one, so that much more of a page is laid out at once.
        driver.closeWindow();
        driver.openWindow({375, 1900});
    }
};

} // namespace

TEST_F(CataloguePagesTests, NoTextIsTruncatedInAnyLanguageOrSize)
{
    using enum UIContentSizeCategory;
    // These pages are still opened and photographed, but cut-off texts on them are no failure.
    const QStringList showHowTextsEnd = {"Labels", "Texts", "Bars and overlays"};
    const std::tuple<const char *, UIContentSizeCategory, const char *> cases[] = {
        {"en", Large, "English"},
        {"de", ExtraExtraExtraLarge, "German, large"},
        {"ar", AccessibilityExtraExtraExtraLarge, "Arabic, huge"},
    };
    for (const auto &[language, size, how] : cases) {
        // Language and size are set before the pages are built, so each page is created anew for
        // each case.
        speak(language);
        setPreferredContentSizeCategory(size);
        for (const CataloguePage &page : allCataloguePages()) {
            driver.open(std::make_shared<CatalogueSheet>(page.title, page.fill));
            driver.saveScreenshot(QString("Catalogue page, %1, %2").arg(page.title, how));
            if (!showHowTextsEnd.contains(page.title))
                EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << qPrintable(page.title) << " in " << how;
        }
    }
}
