/*
 * Checks where a toolbar puts its items, how they run their actions and how a blur view shows what
 * lies behind it. Items are built by small helpers, given to the bar as a list and placed in the
 * next layout pass, after which the tests read the frames of the item views or tap at window
 * coordinates.
 */
#include "ControlsFixture.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "Platform/Views/UIScreen.h"

namespace {

class UIToolbarTests : public ControlsFixture
{
protected:
    static std::shared_ptr<UIBarButtonItem> box(double width)
    {
        return std::make_shared<UIBarButtonItem>(std::make_shared<UIView>(QRectF(0, 0, width, 20)));
    }
    static std::shared_ptr<UIBarButtonItem> space(double width)
    {
        auto item = std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FixedSpace);
        item->setWidth(width);
        return item;
    }
    static std::shared_ptr<UIBarButtonItem> flexible()
    {
        return std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace);
    }
};

} // namespace

TEST_F(UIToolbarTests, SpacesPositionItems)
{
    const auto bar = add<UIToolbar>({0, 0, 320, 44});
    struct Case
    {
        UIToolbar::Items items;
        std::vector<int> lefts;
    };
    // The bar keeps 16 points free at each end and 10 between neighbours: the second box starts at
    // 16 + 40 + 10 = 66, and a box pushed to the end at 320 - 16 - 40 = 264. Two flexible spaces
    // share the rest equally, which centres the middle box at 140. A fixed space of -16 cancels
    // the margin.
    const std::vector<Case> cases = {
        {{box(40), box(40)}, {16, 66}},
        {{flexible(), box(40)}, {264}},
        {{box(40), flexible(), box(40), flexible(), box(40)}, {16, 140, 264}},
        {{space(-16), box(40), flexible(), box(40)}, {0, 264}},
    };
    for (const bool isRightToLeft : {false, true}) {
        application.readsRightToLeft = isRightToLeft;
        for (const auto &[items, lefts] : cases) {
            bar->setItems(items);
            window->layoutIfNeeded();
            size_t next = 0;
            for (const auto &item : items) {
                // Spaces have no view, so lefts holds one number for each box only.
                if (!item->view())
                    continue;
                const int left = lefts[next++];
                // From right to left each position is mirrored, so a box at 16 moves to 264. The
                // top is (44 - 20) / 2 = 12.
                EXPECT_EQ(item->view()->frame().toRect(), QRect(isRightToLeft ? 320 - left - 40 : left, 12, 40, 20));
            }
            EXPECT_EQ(bar->subviews().size(), next + 1); // the old items are gone
        }
    }
}

TEST_F(UIToolbarTests, ItemsRunActionsAndCanBeReplaced)
{
    const auto bar = add<UIToolbar>({0, 0, 320, 44});
    int taps = 0;
    auto item = std::make_shared<UIBarButtonItem>(QString("Edit"), UIBarButtonItemStyle::Plain, [&] { ++taps; });
    bar->setItems({flexible(), item});
    window->layoutIfNeeded();
    // A touch 2 points below the top of the bar must still reach the item.
    tap({290, 2});
    EXPECT_EQ(taps, 1);
    item->setTitle("Finish editing");
    window->layoutIfNeeded();
    // The longer title grows to the left, as the flexible space keeps the right edge at 320 - 16 =
    // 304.
    EXPECT_NEAR(item->view()->frame().right(), 304, 0.5);
    EXPECT_GT(item->view()->frame().width(), 80);
    item->setEnabled(false);
    tap({290, 20});
    EXPECT_EQ(taps, 1);
    item->setEnabled(true);
    // While it runs, the action takes its own item off the bar and drops the test's reference to
    // it, so the call must not depend on the item staying alive.
    item->setAction([&] {
        ++taps;
        bar->setItems({});
        item.reset();
    });
    tap({290, 20});
    EXPECT_EQ(taps, 2);
}

TEST_F(UIToolbarTests, BlursContentBehindIt)
{
    window->setBackgroundColor(Qt::white);
    const auto behind = add<UIView>({0, 0, 100, 100});
    behind->setBackgroundColor(Qt::black);
    const auto glass = add<UIVisualEffectView>({50, 0, 100, 100}, UIBlurEffectStyle::Light);
    const auto lightness = [](double x) {
        const QImage picture = UIScreen::main().picture();
        return picture.pixelColor((QPointF(x, 50) * picture.devicePixelRatio()).toPoint()).lightness();
    };
    // The black ends at x 100 under glass that reaches from 50 to 150. Without blur both sides
    // would be even; with it the lightness rises step by step across the edge and is nearly white
    // at 145.
    EXPECT_GT(lightness(145), 250);
    EXPECT_LT(lightness(55), lightness(90) - 10);
    EXPECT_LT(lightness(90), lightness(110) - 10);
    EXPECT_LT(lightness(110), lightness(140) - 10);
    // The glass itself is not touched, so it must follow changes in the content below it.
    behind->setHidden(true);
    EXPECT_GT(lightness(55), 250);
}
