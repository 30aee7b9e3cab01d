#include "Catalogue/AllCataloguePages.h"
#include "UI/Catalogue/CatalogueSheet.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/CutOffTexts.h"

#include <gtest/gtest.h>

namespace {

class CataloguePagesTests : public testing::Test
{
protected:
    struct Application : UIApplication
    {
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    };
    Application application_;
    Driver driver_{{375, 1900}};
};

} // namespace

TEST_F(CataloguePagesTests, NoTextIsTruncatedInAnyLanguageOrSize)
{
    using enum UIContentSizeCategory;
    const QStringList showHowTextsEnd = {"Labels", "Texts", "Bars and overlays"};
    const std::tuple<const char *, UIContentSizeCategory, const char *> cases[] = {
        {"en", Large, "English"},
        {"de", ExtraExtraExtraLarge, "German, large"},
        {"ar", AccessibilityExtraExtraExtraLarge, "Arabic, huge"},
    };
    for (const auto &[language, size, how] : cases) {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        setPreferredContentSizeCategory(size);
        for (const CataloguePage &page : allCataloguePages()) {
            driver_.open(std::make_shared<CatalogueSheet>(page.title, page.fill));
            driver_.saveScreenshot(QString("Catalogue page, %1, %2").arg(page.title, how));
            if (!showHowTextsEnd.contains(page.title))
                EXPECT_EQ(cutOffTexts(*driver_.window()), QStringList()) << qPrintable(page.title) << " in " << how;
        }
    }
}
