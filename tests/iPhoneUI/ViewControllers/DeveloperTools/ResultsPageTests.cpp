/*
 * Opens the Results page of the catalogue in three languages and two text sizes, six passes in
 * all, and checks that no text is cut off. Each pass saves one picture before and one after
 * scrolling down, with the check in between. Language and size are global, so the fixture's
 * destructor puts them back.
 */
#include "Core/Localization/RZSettings.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/CutOffTexts.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"

#include <gtest/gtest.h>

namespace {

class ResultsPageTests : public testing::Test
{
protected:
    ~ResultsPageTests() override
    {
        RZSettings::shared()->setLanguageCode(LanguageCode("en"));
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    }

    void openPage()
    {
        // The iterator is used without comparing it with the end, so the catalogue must have a
        // page with this title.
        const auto page = std::ranges::find(cataloguePages(), "Results", &CataloguePage::title);
        driver.open(std::make_shared<CatalogueSheet>(page->title, page->fill));
    }

    struct Application : UIApplication
    {
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    };
    // Has to come before the driver, so that it exists for as long as the driver does.
    Application application;
    Driver driver{{375, 1900}};
};

TEST_F(ResultsPageTests, EveryTextCanBeReadInEveryLanguageAndSize)
{
    for (const QString language : {"en", "de", "ar"}) {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        for (const auto size : {UIContentSizeCategory::Large, UIContentSizeCategory::ExtraExtraExtraLarge}) {
            setPreferredContentSizeCategory(size);
            // Opened again in each pass, after language and size are set, so that the page is
            // built with both.
            openPage();
            driver.savePicture(QString("Results page, %1, %2").arg(language).arg(int(size)));
            EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << qPrintable(language);
            driver.tap("Scroll down");
            driver.savePicture(QString("Results page, %1, %2, scrolled").arg(language).arg(int(size)));
        }
    }
}

} // namespace
