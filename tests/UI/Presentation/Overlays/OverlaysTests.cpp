/*
 * Checks small overlay views: a connection banner, a distance label, a view with holes and an
 * invisible placeholder. Most are added to the fixture's window and judged by what appears there,
 * through accessible names, animated layer values or the pixels of a rendered picture. The
 * placeholder is checked alone, as only its layout properties matter.
 */
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Overlays/NoInternetView.h"
#include "UI/Presentation/Overlays/RZCutoutHolderView.h"
#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"
#include "UI/Presentation/Overlays/RZUIPlaceholderView.h"

namespace {

using OverlaysTests = ControlsFixture;

} // namespace

TEST_F(OverlaysTests, BannerAnimatesWithOtherChanges)
{
    const auto banner = std::make_shared<NoInternetView>(375);
    const auto list = add<UIView>({0, 0, 375, 600});
    window->addSubview(banner);
    QStringList events;
    // Without animation the banner moves at once to 30 points above the top edge, and the
    // completion is still called shortly afterwards.
    banner->show(false, false, {}, [&](bool) { events += "hidden"; });
    EXPECT_EQ(banner->frame().top(), -30);
    driver.wait(0.02);
    EXPECT_EQ(events, QStringList("hidden"));
    banner->show(true, true, [&] { list->setFrame({0, 30, 375, 570}); }, [&](bool) { events += "shown"; });
    driver.wait(0.25);
    // The list's centre moves from 600 / 2 = 300 to 30 + 570 / 2 = 315. A value strictly between
    // them halfway through shows that the list animates along with the banner.
    const double seen = list->layer()->presented("position.y").toDouble();
    EXPECT_GT(seen, 300);
    EXPECT_LT(seen, 315);
    driver.wait(0.3);
    EXPECT_EQ(events.last(), "shown");
    EXPECT_TRUE(driver.sees("No internet connection"));
}

TEST_F(OverlaysTests, BannerFollowsLanguage)
{
    add<NoInternetView>({0, 0, 375, NoInternetView::usualHeight}, 375);
    // The banner is already on screen, so it must update its own text when the language changes.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_TRUE(driver.sees("Keine Internetverbindung"));
}

TEST_F(OverlaysTests, DistancesUseUsersUnit)
{
    const auto overlay = add<RZDistanceOverlayView>({0, 0, 200, 25});
    const struct
    {
        DistanceUnit unit;
        double kilometres;
        const char *text;
    } cases[] = {
        {DistanceUnit::Kilometres, 12.34, "12 km"},
        {DistanceUnit::Kilometres, 2.34, "2.3 km"},
        {DistanceUnit::Miles, 5, "3.1 miles"},
        {DistanceUnit::Miles, 1.6, "1.0 miles"},
    };
    // Whole numbers are used for 12.34 km and one decimal for 2.34. In miles, 5 km is about 3.11
    // and 1.6 km about 0.99, which rounds to "1.0" and keeps the plural.
    for (const auto &[unit, kilometres, text] : cases) {
        RZSettings::shared()->setDistanceUnit(unit);
        overlay->setDistance(kilometres);
        EXPECT_EQ(driver.names(), QStringList(text));
    }
}

TEST_F(OverlaysTests, CutoutsAreTransparent)
{
    window->setBackgroundColor(Qt::green);
    const auto holder = add<RZCutoutHolderView>({0, 0, 100, 100});
    holder->setBackgroundColor(Qt::red);
    const auto deeper = std::make_shared<UIView>(QRectF(50, 0, 50, 50));
    // This cutout sits one level down, inside a plain subview, so it makes no hole: the point (75,
    // 25) within it stays red.
    deeper->addSubview(std::make_shared<RZCutoutView>(QRectF(0, 0, 50, 50)));
    holder->addSubview(deeper);
    // A direct child does cut: it covers 10 to 30 across and 60 to 80 down, so (20, 70) shows the
    // green window and (40, 70) does not.
    holder->addSubview(std::make_shared<RZCutoutView>(QRectF(10, 60, 20, 20)));
    window->layoutIfNeeded();
    const QImage picture = window->picture(1);
    EXPECT_EQ(picture.pixelColor(20, 70), QColor(Qt::green));
    EXPECT_EQ(picture.pixelColor(40, 70), QColor(Qt::red));
    EXPECT_EQ(picture.pixelColor(75, 25), QColor(Qt::red));
}

TEST_F(OverlaysTests, PlaceholderIsFlexibleOnAxisWithoutSize)
{
    // Only the width is given, so the view holds to 20 with high priority across, while its height
    // gives way to nearly any other constraint. The background colour set next must not make it
    // visible.
    RZUIPlaceholderView placeholder({20, noIntrinsicMetric});
    placeholder.setBackgroundColor(Qt::red);
    EXPECT_EQ(placeholder.backgroundColor().alpha(), 0);
    EXPECT_EQ(placeholder.intrinsicContentSize(), QSizeF(20, noIntrinsicMetric));
    EXPECT_EQ(placeholder.contentHuggingPriority(UILayoutConstraintAxis::Horizontal), UILayoutPriorityDefaultHigh);
    EXPECT_EQ(placeholder.contentHuggingPriority(UILayoutConstraintAxis::Vertical), UILayoutPriorityFittingSizeLevel);
}
