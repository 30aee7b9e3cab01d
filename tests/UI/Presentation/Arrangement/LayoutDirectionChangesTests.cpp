/*
 * Checks that a view mirrors its layout when the app language changes, as long as this is enabled
 * for it. The language in the shared settings drives the application's direction, and left() lays
 * the view out and returns where its part ends up.
 */
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"

#include "Core/Localization/RZSettings.h"
#include "Platform/Views/UIApplication.h"

#include <gtest/gtest.h>

TEST(LayoutDirectionChangesTests, ViewFollowsLayoutDirectionWhileEnabled)
{
    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return RZSettings::shared()->isRTL(); }
    } application;
    // The settings are shared by the whole process, so the language is put back before the test
    // ends.
    const LanguageCode english = RZSettings::shared()->languageCode();
    const auto view = std::make_shared<UIView>(QRectF(0, 0, 200, 40)), part = std::make_shared<UIView>();
    part->setTranslatesAutoresizingMaskIntoConstraints(false);
    view->addSubview(part);
    activate({part->leading() == view->leading() + 10, part->width() == 50});
    const auto left = [&] {
        view->layoutIfNeeded();
        return part->frame().left();
    };
    EXPECT_EQ(left(), 10);

    setAutomaticLayoutDirectionChangeEnabled(*view, true);
    // Enabling twice must not count twice: the single call with false below turns it off.
    setAutomaticLayoutDirectionChangeEnabled(*view, true);
    RZSettings::shared()->setLanguageCode(LanguageCode("ar"));
    // Mirrored, the leading edge is on the right: 200 - 10 - 50 = 140.
    EXPECT_EQ(left(), 140);

    setAutomaticLayoutDirectionChangeEnabled(*view, false);
    EXPECT_FALSE(automaticLayoutDirectionChangeEnabled(*view));
    RZSettings::shared()->setLanguageCode(english);
    // The language is back, but the view no longer follows it and stays mirrored.
    EXPECT_EQ(left(), 140);
}
