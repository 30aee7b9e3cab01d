/*
 * Checks small helpers for frames, view trees, layers, buttons and colors on views built in code.
 * None of these views needs a window: frames are read directly, and layers are judged by painting
 * the view at scale 1, where a pixel is a point. Several tests call a helper twice on the same
 * view, because a second call must replace the effect of the first and not add to it.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Support/ReadingApplication.h"
#include "UI/ViewUtilities/ButtonAdditions.h"
#include "UI/ViewUtilities/ColorBrightness.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

std::shared_ptr<UIView> viewIn(UIView &superview, const QRectF &frame = {})
{
    const auto view = std::make_shared<UIView>(frame);
    superview.addSubview(view);
    return view;
}

} // namespace

TEST(FrameArithmeticTests, LeadingFollowsLayoutDirection)
{
    // Decides the reading direction, which the test switches halfway.
    ReadingApplication application;
    UIView screen({0, 0, 320, 480});
    const auto view = viewIn(screen, {0, 0, 40, 40});
    setLeading(*view, 10);
    EXPECT_EQ(left(*view), 10);
    // 320 - 10 - 40 = 270 are left on the other side.
    EXPECT_EQ(trailing(*view), 270);
    application.readsRightToLeft = true;
    setLeading(*view, 10);
    // Read from right to left, the leading edge is the right one, so the same call puts the view
    // at 320 - 40 - 10 = 270.
    EXPECT_EQ(left(*view), 270);
    EXPECT_EQ(leading(*view), 10);
    setTrailing(*view, 10);
    EXPECT_EQ(left(*view), 10);
    setWidth(*view, 10.2);
    // The width is rounded up from 10.2 to 11, and the left edge stays.
    EXPECT_EQ(view->frame(), QRectF(10, 0, 11, 40));
}

TEST(ViewTreeTests, SearchesAncestorsAndDescendants)
{
    UIView root;
    // The root holds first and second, first holds inner, and inner will hold the label, three
    // levels down.
    const auto first = viewIn(root), second = viewIn(root), inner = viewIn(*first);
    const auto label = std::make_shared<UILabel>();
    inner->addSubview(label);
    // Without the flag only direct subviews are searched.
    EXPECT_EQ(subviewOfClass<UILabel>(root), nullptr);
    EXPECT_EQ(subviewOfClass<UILabel>(root, true), label.get());
    // This search includes the view where it starts.
    EXPECT_EQ(superviewOfClass<UILabel>(label.get()), label.get());
    EXPECT_EQ(superviewOfClass<UIButton>(label.get()), nullptr);

    std::vector<const UIView *> visited;
    const auto visit = [&](UIView &view) { visited.push_back(&view); };
    enumerateSubviews(root, visit);
    // Goes level by level from the root itself: second comes before inner, although inner is in
    // first.
    EXPECT_THAT(visited, ElementsAre(&root, first.get(), second.get(), inner.get(), label.get()));
    visited.clear();
    enumerateSubviews(root, visit, [&](const UIView &view) { return &view != first.get(); });
    // A view that is turned down is left out with all that it contains.
    EXPECT_THAT(visited, ElementsAre(&root, second.get()));

    first->setUserInteractionEnabled(false);
    // The label itself is enabled. One disabled ancestor is enough.
    EXPECT_TRUE(userInteractionDisabled(*label));
    EXPECT_FALSE(userInteractionDisabled(*second));
    removeAllSubviews(root);
    EXPECT_TRUE(root.subviews().empty());
}

TEST(LayerEffectsTests, LayersResizeWithView)
{
    UIView view({0, 0, 20, 20});
    const auto gradient = setBackgroundGradient(view, {Qt::red, Qt::blue});
    // The second call gives the existing layer new colors. With another layer for each call, they
    // would pile up in views that are used again.
    EXPECT_EQ(setBackgroundGradient(view, {Qt::red, Qt::red}), gradient);
    EXPECT_EQ(view.layer()->sublayers().size(), 1u);
    view.setFrame({0, 0, 50, 30});
    EXPECT_EQ(gradient->frame(), QRectF(0, 0, 50, 30));
    // Red in the middle shows that the new colors are in use, as red and blue would be mixed here.
    EXPECT_EQ(view.picture(1).pixelColor(25, 25), QColor(Qt::red));
}

TEST(LayerEffectsTests, MasksRequestedCorners)
{
    UIView view({0, 0, 20, 20});
    view.setBackgroundColor(Qt::red);
    // One sign for each corner, top left, top right, bottom left, bottom right: # where it is
    // visible and a dot where it is cut off.
    const auto corners = [&] {
        const QImage picture = view.picture(1);
        std::string seen;
        for (const QPoint &corner : {QPoint(0, 0), QPoint(19, 0), QPoint(0, 19), QPoint(19, 19)})
            seen += picture.pixelColor(corner).alpha() > 127 ? '#' : '.';
        return seen;
    };
    EXPECT_EQ(corners(), "####");
    roundCorners(view, RectCornerTopLeft | RectCornerBottomRight, {8, 8});
    EXPECT_EQ(corners(), ".##.");
    outerRoundCorner(view, RectCornerTopRight, 20);
    // The opposite of the call before: only the named corner is left.
    EXPECT_EQ(corners(), ".#..");
    outerRoundCorner(view, RectCornerTopRight, 0);
    // A radius of 0 removes the mask. The corners of the first call return too, so both functions
    // share one mask.
    EXPECT_EQ(corners(), "####");
}

TEST(ButtonAdditionsTests, NewCommandReplacesPrevious)
{
    UIButton button;
    QString done;
    button.onTap([&] { done += "a"; });
    setCommand(button, [&] { done += "b"; });
    setCommand(button, [&] { done += "c"; });
    button.sendActions(TouchUpInside);
    // The handler from onTap stays. Only a command that was set with setCommand gives way to the
    // next one.
    EXPECT_EQ(done, "ac");
    setBackgroundColor(button, QColor(Qt::red), StateHighlighted);
    EXPECT_EQ(button.backgroundImage(StateHighlighted).bitmap().pixelColor(0, 0), QColor(Qt::red));
    setBackgroundColor(button, std::nullopt, StateHighlighted);
    EXPECT_TRUE(button.backgroundImage(StateHighlighted).isNull());
}

TEST(ColorBrightnessTests, IsClampedToMaximum)
{
    // Compared with a tolerance, because QColor keeps its components as 16-bit integers.
    EXPECT_NEAR(lighterColor(QColor::fromHsvF(0.5f, 0.5f, 0.9f)).valueF(), 1, 0.001);
    EXPECT_NEAR(darkerColor(QColor::fromHsvF(0.5f, 0.5f, 0.5f, 0.5f)).valueF(), 0.4, 0.001);
}
