/*
 * Checks the frames a stack view gives to three views of known size under its distributions,
 * alignments and margins, and when views are hidden, removed or moved. The fixture puts a 200 by
 * 50 stack into a plain screen view, and frames() forces layout there before reading, because
 * changes to the stack take effect at the next layout.
 */
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

namespace {

struct Content : UIView
{
    explicit Content(double width, double height = 20) : size(width, height) {}
    QSizeF intrinsicContentSize() const override { return size; }
    // The baseline lies at three quarters of the height, so views of 20, 40 and 30 points have
    // theirs at 15, 30 and 22.5.
    std::optional<double> firstBaselineFromTop() const override { return size.height() * 0.75; }
    QSizeF size;
};

class UIStackViewTests : public testing::Test
{
protected:
    UIStackViewTests()
    {
        stack->setFrame({0, 0, 200, 50});
        screen->addSubview(stack);
    }

    // Lays out first, then skips hidden views, so indices shift when one is hidden.
    std::vector<QRectF> frames()
    {
        screen->layoutIfNeeded();
        std::vector<QRectF> frames;
        for (const auto &view : {a, b, c}) {
            if (!view->isHidden())
                frames.push_back(view->frame());
        }
        return frames;
    }

    std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
    std::shared_ptr<Content> a = std::make_shared<Content>(20, 20);
    std::shared_ptr<Content> b = std::make_shared<Content>(40, 40);
    std::shared_ptr<Content> c = std::make_shared<Content>(60, 30);
    std::shared_ptr<UIStackView> stack = std::make_shared<UIStackView>(std::vector<std::shared_ptr<UIView>>{a, b, c});
};

using Frames = std::vector<QRectF>;

} // namespace

// Two gaps of 10 leave 180 points for content of 20, 40 and 60, a surplus of 60. Fill gives it all
// to b, which hugs least; FillProportionally scales each by 1.5. EqualSpacing widens both gaps to
// 40, and EqualCentering puts the centres at 10, 90 and 170.
TEST_F(UIStackViewTests, DistributesItsLength)
{
    using enum UIStackViewDistribution;
    stack->setSpacing(10);
    b->setContentHuggingPriority(200, UILayoutConstraintAxis::Horizontal);
    const struct
    {
        UIStackViewDistribution distribution;
        Frames expected;
    } cases[] = {
        {Fill, {{0, 0, 20, 50}, {30, 0, 100, 50}, {140, 0, 60, 50}}},
        {FillEqually, {{0, 0, 60, 50}, {70, 0, 60, 50}, {140, 0, 60, 50}}},
        {FillProportionally, {{0, 0, 30, 50}, {40, 0, 60, 50}, {110, 0, 90, 50}}},
        {EqualSpacing, {{0, 0, 20, 50}, {60, 0, 40, 50}, {140, 0, 60, 50}}},
        {EqualCentering, {{0, 0, 20, 50}, {70, 0, 40, 50}, {140, 0, 60, 50}}},
    };
    for (const auto &[distribution, expected] : cases) {
        stack->setDistribution(distribution);
        EXPECT_EQ(frames(), expected) << int(distribution);
    }
}

// Without a fixed size the stack shrinks to its content: 120 wide and as high as b, 40. With
// FirstBaseline, a starts at 15 so that its baseline meets b's at 30. Margins of 8 on each side
// later turn 60 by 90 into 76 by 106.
TEST_F(UIStackViewTests, AlignsAcrossAndFitsItsContent)
{
    using enum UIStackViewAlignment;
    stack->setTranslatesAutoresizingMaskIntoConstraints(false);
    activate({stack->leading() == screen->leading(), stack->top() == screen->top()});
    const struct
    {
        UIStackViewAlignment alignment;
        std::vector<double> tops;
        double height;
    } cases[] = {{Fill, {0, 0, 0}, 40},
                 {Top, {0, 0, 0}, 40},
                 {Center, {10, 0, 5}, 40},
                 {Bottom, {20, 0, 10}, 40},
                 {FirstBaseline, {15, 0, 7.5}, 40},
                 {LastBaseline, {20, 0, 10}, 40}};
    for (const auto &[alignment, tops, height] : cases) {
        stack->setAlignment(alignment);
        const Frames found = frames();
        EXPECT_EQ((std::vector{found[0].top(), found[1].top(), found[2].top()}), tops) << int(alignment);
        EXPECT_EQ(stack->frame(), QRectF(0, 0, 120, height)) << int(alignment);
    }
    stack->setAxis(UILayoutConstraintAxis::Vertical);
    stack->setAlignment(Leading);
    stack->setLayoutMarginsRelativeArrangement(true);
    EXPECT_EQ(frames(), (Frames{{8, 8, 20, 20}, {8, 28, 40, 40}, {8, 68, 60, 30}}));
    EXPECT_EQ(stack->frame(), QRectF(0, 0, 76, 106));
}

TEST_F(UIStackViewTests, HiddenAndRemovedViewsTakeNoSpace)
{
    stack->setSpacing(10);
    stack->setDistribution(UIStackViewDistribution::FillEqually);
    b->setHidden(true);
    // The hidden view's gap goes too: one gap of 10 leaves 190, or 95 each.
    EXPECT_EQ(frames(), (Frames{{0, 0, 95, 50}, {105, 0, 95, 50}}));
    b->setHidden(false);
    c->removeFromSuperview();
    EXPECT_EQ(stack->arrangedSubviews().size(), 2u);
    stack->insertArrangedSubview(b, 0);
    frames();
    EXPECT_EQ(b->frame(), QRectF(0, 0, 95, 50));
    EXPECT_EQ(a->frame(), QRectF(105, 0, 95, 50));
}

TEST_F(UIStackViewTests, HidingViewInAnimationAnimatesLayout)
{
    const auto window = std::make_shared<UIWindow>();
    window->addSubview(screen);
    window->makeKeyAndVisible();
    stack->setDistribution(UIStackViewDistribution::FillEqually);
    frames();
    Clock::hold();
    UIView::animate(0.3, [this] { b->setHidden(true); });
    // Read without asking for layout, so the animation block itself must have laid out the stack;
    // otherwise c would jump later instead of moving.
    EXPECT_EQ(c->frame(), QRectF(100, 0, 100, 50));
    EXPECT_TRUE(c->layer()->isAnimating());
}

TEST_F(UIStackViewTests, RemovesViewPassedByReferenceIntoArrangedSubviews)
{
    // The argument refers into the very list that the call shortens, so it must stay usable while
    // its own entry is erased.
    stack->removeArrangedSubview(stack->arrangedSubviews().front());
    EXPECT_EQ(stack->arrangedSubviews(), (std::vector<std::shared_ptr<UIView>>{b, c}));
    a->removeFromSuperview();
    screen->layoutIfNeeded();
    b->setHidden(true);
    screen->layoutIfNeeded();
    EXPECT_EQ(c->frame().left(), 0);
}
