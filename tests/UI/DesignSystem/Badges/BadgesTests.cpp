/*
 * Tests count badges, the bar button that carries one, and the pill made of coloured segments.
 * Animated badges are judged by the values on screen at chosen moments, which the driver reaches
 * by waiting. Other tests compare frames or count pixels in rendered pictures, since cut-out
 * digits and rounded corners show up only there.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "Support/ReadingApplication.h"
#include "UI/DesignSystem/Badges/MonochromicBadgeIndicator.h"
#include "UI/DesignSystem/Badges/RZBadgeBarButtonItem.h"
#include "UI/DesignSystem/Badges/RZBadgeView.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/Badges/RedShiningBadgeIndicator.h"

namespace {

class BadgesTests : public ControlsFixture
{
protected:
    // Reads the scale as presented at this moment of an animation, where the view's own transform
    // would already hold the final value. The element m11 equals the scale as long as the view is
    // not rotated.
    static double seenScale(const UIView &view)
    {
        return view.layer()->presented("transform").value<QTransform>().m11();
    }
    static double seenAlpha(const UIView &view) { return view.layer()->presented("opacity").toDouble(); }
};

} // namespace

TEST_F(BadgesTests, BadgeBouncesOnNewCountAndShrinksAtZero)
{
    const auto badge = add<RZBadgeView>({100, 100, 17, 17});
    EXPECT_EQ(badge->alpha(), 0);
    badge->setBadgeValue(5, true);
    driver.wait(0.25);
    EXPECT_NEAR(seenScale(*badge), 1.5, 0.1);
    EXPECT_TRUE(driver.sees("5"));

    // A change during the animation continues from the current state.
    badge->setBadgeValue(6, true);
    // Checked without waiting: the new count must take over at the present size of about 1.5 and
    // not jump back to 1 first.
    EXPECT_NEAR(seenScale(*badge), 1.5, 0.1);
    driver.wait(1);
    EXPECT_EQ(seenScale(*badge), 1);

    badge->setBadgeValue(0, true);
    // The label keeps its last count while the badge shrinks, so a 0 does not flash up. The cast
    // relies on the label being the first subview.
    EXPECT_EQ(static_cast<UILabel &>(*badge->subviews().front()).text(), "6");
    driver.wait(0.3);
    EXPECT_LT(seenScale(*badge), 0.5);
    EXPECT_GT(seenAlpha(*badge), 0);
    driver.wait(0.2);
    EXPECT_EQ(seenAlpha(*badge), 0);
    // Once invisible, the badge is back at full scale, ready for the next count.
    EXPECT_EQ(seenScale(*badge), 1);
}

TEST_F(BadgesTests, IndicatorsGrowAroundTheirCentre)
{
    const auto button = add<UIView>({100, 100, 44, 44});
    const auto red = std::make_shared<RedShiningBadgeIndicator>();
    const auto capsule = std::make_shared<MonochromicBadgeIndicator>();
    EXPECT_GE(red->bounds().width(), 27);
    EXPECT_EQ(capsule->bounds().size(), QSizeF(30, 30));
    for (const std::shared_ptr<NumericBadgeIndicator> &badge :
         std::vector<std::shared_ptr<NumericBadgeIndicator>>{red, capsule}) {
        badge->attachBadgeToView(*button, {40, 4});
        const double narrow = badge->bounds().width();
        // Seven characters force the badge to widen. Its centre must stay at the attachment point,
        // so it has to grow equally to both sides.
        badge->setBadgeValue(-123456);
        EXPECT_GT(badge->bounds().width(), narrow + 10);
        EXPECT_EQ(badge->center(), QPointF(40, 4));
        EXPECT_TRUE(driver.sees("-123456"));
        badge->detachBadge();
        EXPECT_EQ(badge->superview(), nullptr);
    }
}

TEST_F(BadgesTests, DigitsWithoutColourAreCutOut)
{
    // Green lies behind the badge, so green pixels inside it prove that the digits are holes.
    window->setBackgroundColor(Qt::green);
    const auto badge = add<MonochromicBadgeIndicator>({100, 100, 30, 30});
    badge->setFillColor(Qt::red);
    badge->setValueFont(UIFont::boldSystemFont(24));
    badge->setBadgeValue(8888);
    window->layoutIfNeeded();
    const auto count = [&](const QColor &color) {
        // The picture has two pixels per point, hence the doubled centre. The 20 by 20 crop starts
        // at the centre and extends right and down from there.
        const QImage picture = window->picture(2).copy(QRectF(badge->frame().center() * 2, QSizeF(20, 20)).toRect());
        int pixels = 0;
        // Walks the crop row by row: pixel 45 is column 5 of row 2. Only exact matches count, so
        // blended pixels at the edges of digits are left out.
        for (int pixel = 0; pixel < 400; ++pixel)
            pixels += picture.pixelColor(pixel % 20, pixel / 20) == color;
        return pixels;
    };
    EXPECT_GT(count(Qt::green), 0);
    // Setting a text colour fills the holes, after which no green may show through.
    badge->setTextColor(Qt::blue);
    EXPECT_EQ(count(Qt::green), 0);
    EXPECT_GT(count(Qt::blue), 0);
}

TEST_F(BadgesTests, BarButtonExposesItsCount)
{
    RZBadgeBarButtonItem item({.iconGlyph = "ricon-heart", .badgeColor = Qt::red, .touchExtraTrailingInset = 30});
    int taps = 0;
    item.setTapHandler([&] { taps += 100; });
    // Replaces the first handler. If both ran, one tap would give 101.
    item.setTapHandler([&] { ++taps; });
    item.setBadgeValue(3);
    item.view()->setAccessibilityLabel("Messages");
    item.view()->setFrame({{100, 100}, item.size()});
    window->addSubview(item.view());
    EXPECT_EQ(driver.find("Messages").value(), "3");
    // The tap lands 25 points beyond the trailing edge, which is still within the extra inset of
    // 30.
    tap({item.view()->frame().right() + 25, 120});
    EXPECT_EQ(taps, 1);

    item.setBadgeValue(118);
    window->layoutIfNeeded();
    constexpr double marginOfBar = 8;
    // Subview 1 is the badge. With three digits it may stick out of the item, but by less than the
    // margin that the bar leaves.
    EXPECT_LT(item.view()->subviews().at(1)->frame().right(), item.view()->bounds().right() + marginOfBar);
}

TEST_F(BadgesTests, BarButtonFollowsDirectionThatChangedWhileCovered)
{
    ReadingApplication application;
    RZBadgeBarButtonItem item({.iconGlyph = "ricon-heart", .badgeColor = Qt::red});
    item.setBadgeValue(3);
    // Shows the item, measures it and takes it away again. The reading direction thus changes
    // while the item is outside the window, and the item must notice when it returns.
    const auto badgeIsOnTheRight = [&] {
        window->addSubview(item.view());
        window->layoutIfNeeded();
        const double x = item.view()->subviews().at(1)->center().x();
        item.view()->removeFromSuperview();
        return x > item.view()->bounds().center().x();
    };
    EXPECT_TRUE(badgeIsOnTheRight());
    application.readsRightToLeft = true;
    EXPECT_FALSE(badgeIsOnTheRight());
    application.readsRightToLeft = false;
    EXPECT_TRUE(badgeIsOnTheRight());
}

TEST_F(BadgesTests, PillLaysOutSegmentsSideBySide)
{
    RZTubeIcon pill;
    EXPECT_TRUE(pill.image().isNull());
    EXPECT_EQ(pill.frameForItemAtIndex(0), QRectF());

    const UIFont font = UIFont::systemFont(8);
    pill.addItem({.iconChar = "i", .backgroundColor = Qt::red, .iconFont = font});
    pill.addItem({.iconChar = "Save 20%", .backgroundColor = Qt::blue, .iconFont = font, .padding = {0, 4, 0, 4}});
    const auto frames = pill.framesForAllItems();
    ASSERT_EQ(frames.size(), 2);
    EXPECT_EQ(frames[0], QRectF(0, 0, 19, 19));
    // The first segment is 19 wide and the second starts at 20, so there is a gap of 1 between
    // them.
    EXPECT_DOUBLE_EQ(frames[1].left(), 20);
    EXPECT_EQ(pill.view()->bounds().size(), QSizeF(frames[1].right(), 19));

    const auto before = pill.view();
    pill.reversed = true;
    pill.addItem({.iconChar = "x", .backgroundColor = Qt::green});
    // Adding an item builds a new view, so a pointer fetched earlier does not show the change.
    EXPECT_NE(pill.view(), before);
    // In reversed order the item added last comes first.
    EXPECT_EQ(pill.view()->subviews().front()->backgroundColor(), QColor(Qt::green));

    const QImage image = pill.image().bitmap();
    EXPECT_EQ(image.pixelColor(0, 0).alpha(), 0);
    EXPECT_EQ(image.pixelColor(1, image.height() / 2), QColor(Qt::green));
    // The picture has transparent corners, but rounding must not remain set on the view after it
    // has been drawn.
    EXPECT_EQ(pill.view()->layer()->cornerRadius(), 0);
}
