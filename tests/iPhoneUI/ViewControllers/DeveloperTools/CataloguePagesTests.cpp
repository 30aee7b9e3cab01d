/*
 * Opens each page of the component catalogue in three pairings of language and text size, saves a
 * picture of it and looks for labels whose text does not fit. The language and the size are global
 * settings, so they are set before a page is built and put back by the fixture's destructor.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <gtest/gtest.h>

namespace {

class CataloguePagesTests : public testing::Test
{
protected:
    ~CataloguePagesTests() override
    {
        RZSettings::shared()->setLanguageCode(LanguageCode("en"));
        setPreferredContentSizeCategory(UIContentSizeCategory::Large);
    }

    // Texts that say more than can be read.
    QStringList cutOff()
    {
        QStringList texts;
        const auto look = [&](UIView &view) {
            auto *label = dynamic_cast<UILabel *>(&view);
            // A label that may shrink its text can make it fit in another way, so measuring at
            // full size would report it wrongly.
            if (!label || label->minimumScaleFactor() < 1)
                return;
            const QSizeF room = label->bounds().size();
            // Without a limit on lines, sizeThatFits() gives the height that the whole text needs
            // at the present width. The label stays changed, so pictures have to be saved before
            // cutOff() is called.
            label->setNumberOfLines(0);
            const double missing = label->sizeThatFits({room.width(), 0}).height() - room.height();
            if (missing > label->font().lineHeight() / 2)
                texts << label->text();
        };
        enumerateSubviews(*driver_.window(), look, [](const UIView &view) { return !view.isHidden(); });
        return texts;
    }

    struct Application : UIApplication
    {
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    };
    // Declared before the driver, so it is constructed first and destroyed last.
    Application application_;
    Driver driver_{{375, 1900}};
};

} // namespace

TEST_F(CataloguePagesTests, EveryTextCanBeReadInEveryLanguageAndSize)
{
    using enum UIContentSizeCategory;
    // These pages are still opened and pictured, but cut-off texts are expected there and not
    // counted as failures.
    const QStringList showHowTextsEnd = {"Labels", "Texts", "Bars and overlays"};
    const std::tuple<const char *, UIContentSizeCategory, const char *> cases[] = {
        {"en", Large, "English"},
        {"de", ExtraExtraExtraLarge, "German, large"},
        {"ar", AccessibilityExtraExtraExtraLarge, "Arabic, huge"},
    };
    for (const auto &[language, size, how] : cases) {
        RZSettings::shared()->setLanguageCode(LanguageCode(language));
        setPreferredContentSizeCategory(size);
        for (const CataloguePage &page : cataloguePages()) {
            driver_.open(std::make_shared<CatalogueSheet>(page.title, page.fill));
            driver_.savePicture(QString("Catalogue page, %1, %2").arg(page.title, how));
            if (!showHowTextsEnd.contains(page.title))
                EXPECT_EQ(cutOff(), QStringList()) << qPrintable(page.title) << " in " << how;
        }
    }
}
