/*
 * Checks how a button picks title, colour and size from its state and content, and how touches
 * become actions. Each test builds a button, mostly inside the fixture's window, changes it and
 * then reads back the label, the frames or a count of taps. Layout results are read after
 * layoutIfNeeded, because setters and constraints take effect in that pass. Touch tests send
 * window coordinates through finger, tap or drag, so the expected hits follow from the frames
 * given to the views.
 */
#include "ControlsFixture.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

namespace {

using UIButtonTests = ControlsFixture;

UIImage icon()
{
    QImage image(40, 40, QImage::Format_ARGB32_Premultiplied);
    // Forty pixels at a ratio of 2 measure 20 by 20 points, which is the 20 that the layout test
    // adds to the title's width.
    image.setDevicePixelRatio(2);
    image.fill(Qt::black);
    return image;
}

} // namespace

TEST_F(UIButtonTests, StatesFallBackToNormalState)
{
    UIButton button;
    button.setTitle("Book");
    button.setTitle("Booked", StateSelected);
    button.setTitleColor(Qt::red);
    button.setTitleColor(Qt::gray, StateDisabled);
    const auto shows = [&](const char *title, const QColor &color) {
        return button.titleLabel()->text() == title && button.titleLabel()->textColor() == color;
    };
    EXPECT_TRUE(shows("Book", Qt::red));
    button.setSelected(true);
    EXPECT_TRUE(shows("Booked", Qt::red));
    button.setHighlighted(true); // selected and highlighted is a separate state
    // No title was set for the combined state, so the lookup goes straight to the normal "Book"
    // and does not try "Booked" on the way.
    EXPECT_TRUE(shows("Book", Qt::red));
    button.setHighlighted(false);
    button.setSelected(false);
    button.setEnabled(false);
    EXPECT_TRUE(shows("Book", Qt::gray));
    // The blue inside the attributed title must win over the gray set for the disabled state
    // above.
    button.setAttributedTitle({"Sold out", {.color = QColor(Qt::blue)}}, StateDisabled);
    EXPECT_EQ(button.currentTitle(), "Sold out");
    EXPECT_EQ(button.titleLabel()->attributedText().attributesAt(0).color, QColor(Qt::blue));
    // Clearing the title of a state restores the fallback; the getter then returns the normal
    // title and not an empty one.
    button.setTitle({}, StateSelected);
    EXPECT_EQ(button.title(StateSelected), "Book");
}

TEST_F(UIButtonTests, IntrinsicSizeFollowsContent)
{
    const auto button = add<UIButton>({}, UIButtonType::System);
    button->setTranslatesAutoresizingMaskIntoConstraints(false);
    button->setTitle("Go");
    // The width has only an upper limit, so below 120 points the intrinsic size of the button
    // decides.
    activate({button->leading() == window->leading(), button->top() == window->top(), button->width() <= 120});
    window->layoutIfNeeded();
    EXPECT_EQ(button->bounds().size().toSize(), QSize(30, 30));

    button->setImage(icon());
    window->layoutIfNeeded();
    const QSizeF small = button->bounds().size();
    // The font is changed on the label, not through the button, so the button must notice that its
    // own intrinsic size is out of date.
    button->titleLabel()->setFont(UIFont::systemFont(30));
    window->layoutIfNeeded();
    EXPECT_GT(button->bounds().width(), small.width() + 10);
    EXPECT_GT(button->bounds().height(), small.height() + 10);

    button->titleLabel()->setFont(UIFont::systemFont(15));
    button->titleLabel()->setNumberOfLines(0);
    // This title is too long for one line, so the button grows to the limit of 120. The insets
    // take 10 points on the left and right, and the image set above still needs its 20. The height
    // is that of the wrapped label plus 5 above and 5 below.
    button->setTitle("Choose another room for these nights");
    button->setContentEdgeInsets({5, 10, 5, 10});
    window->layoutIfNeeded();
    EXPECT_NEAR(button->bounds().width(), 120, 0.5);
    EXPECT_GE(button->titleLabel()->bounds().height(), 50);
    EXPECT_NEAR(button->bounds().height(), button->titleLabel()->bounds().height() + 10, 0.5);
}

TEST_F(UIButtonTests, TitleStaysOnOneLineWhenFrameIsRoundedToPixels)
{
    UIScreen::main().resize(window->bounds().size(), 1.25);
    const auto button = add<UIButton>({});
    button->setTranslatesAutoresizingMaskIntoConstraints(false);
    button->titleLabel()->setNumberOfLines(0);
    button->setTitle("Call the property");
    button->setContentEdgeInsets({5, 5, 5, 5}); // 12.5 pixels beside the title
    const double lineHeight = button->titleLabel()->intrinsicContentSize().height();
    // A step of 0.1 points is 0.125 pixels at this scale, so the 40 positions pass through each of
    // the eight fractions of a pixel five times.
    for (int position = 0; position < 40; ++position) {
        const auto place =
            activate({button->left() == window->left() + position / 10.0, button->top() == window->top()});
        window->layoutIfNeeded();
        // The label may use any number of lines, so losing a fraction of a pixel in width would
        // wrap the last word and make the label higher than one line.
        EXPECT_EQ(button->titleLabel()->bounds().height(), lineHeight) << position;
        // The constraints of this round must go before the next, or two different left positions
        // would be required at once.
        deactivate(place);
    }
}

TEST_F(UIButtonTests, LaysOutTitleAndImageInReadingOrder)
{
    using enum UIControlContentHorizontalAlignment;
    const auto button = add<UIButton>({0, 0, 200, 44});
    button->setImage(icon());
    button->setTitle("Map");
    button->setContentEdgeInsets({0, 5, 0, 5});
    const double width = 20 + button->titleLabel()->intrinsicContentSize().width();
    // The insets leave the range from 5 to 195. Left starts at 5, right ends at 195, and centre
    // puts the middle of the content at 100.
    const std::pair<UIControlContentHorizontalAlignment, double> cases[] = {
        {Left, 5}, {Center, 100 - width / 2}, {Right, 195 - width}};
    for (const auto &[alignment, left] : cases) {
        for (const bool isRightToLeft : {false, true}) {
            application.readsRightToLeft = isRightToLeft;
            button->setContentHorizontalAlignment(alignment);
            window->layoutIfNeeded();
            QRectF first = button->imageView()->frame(), second = button->titleLabel()->frame();
            // From right to left the title stands left of the image. After the swap, first is
            // again the leftmost piece, so the same expectations hold: Left and Right keep their
            // physical meaning and only the order inside the content is mirrored.
            if (isRightToLeft)
                std::swap(first, second);
            EXPECT_NEAR(first.left(), left, 0.5);
            EXPECT_NEAR(second.left(), first.right(), 0.5);
        }
    }
}

// A button removed in the middle of a press must forget it, so that lifting the finger runs no
// action and no highlight stays behind.
TEST_F(UIButtonTests, ActsNoMoreAfterLeavingTheScreenUnderAFinger)
{
    const auto button = add<UIButton>({0, 0, 100, 44}, UIButtonType::System);
    int taps = 0;
    button->onTap([&] { ++taps; });
    finger(UITouchPhase::Began, {50, 20});
    button->removeFromSuperview();
    finger(UITouchPhase::Ended, {50, 20});
    EXPECT_EQ(taps, 0);
    EXPECT_FALSE(button->isHighlighted());
}

TEST_F(UIButtonTests, HighlightsImmediatelyAndFadesBack)
{
    const auto button = add<UIButton>({0, 0, 100, 44}, UIButtonType::System);
    button->setTitle("Search");
    int taps = 0;
    button->onTap([&] { ++taps; });
    // Reads the opacity shown at this moment of an animation, not the value it is heading for.
    const auto seen = [&] { return button->titleLabel()->layer()->presented("opacity").toDouble(); };
    finger(UITouchPhase::Began, {50, 20});
    // The clock has not moved since the touch began, so the dimming must not be animated; only the
    // way back is.
    EXPECT_EQ(seen(), 0.2);
    finger(UITouchPhase::Ended, {50, 20});
    EXPECT_EQ(taps, 1);
    Clock::advance(0.1);
    EXPECT_GT(seen(), 0.2);
    EXPECT_LT(seen(), 1);
    Clock::advance(0.3);
    EXPECT_EQ(seen(), 1);

    // The finger lifts at y 200, far below the button's bottom edge at 44, so this is not a tap.
    drag({{50, 20}, {50, 200}});
    EXPECT_EQ(taps, 1);
    // Activation by assistive technology runs the same action as a touch and returns whether it
    // did anything; a disabled button refuses both.
    EXPECT_TRUE(button->accessibilityActivate());
    EXPECT_EQ(taps, 2);
    button->setEnabled(false);
    tap({50, 20});
    EXPECT_FALSE(button->accessibilityActivate());
    EXPECT_EQ(taps, 2);
    EXPECT_EQ(button->accessibilityLabel(), "Search");
    EXPECT_EQ(button->accessibilityTraits(), TraitButton | TraitNotEnabled);
}

TEST_F(UIButtonTests, ActivationRunsTapRecogniserOfButtonWithoutActions)
{
    const auto button = add<UIButton>({0, 0, 100, 40});
    int taps = 0;
    button->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([&] { ++taps; }));
    EXPECT_TRUE(button->accessibilityActivate());
    EXPECT_EQ(taps, 1);
}

// The picture starts at x 200. A touch 8 points to its left still belongs to it, while one 15
// points away goes to the wide button underneath, which gives "ir".
TEST_F(UIButtonTests, InformationButtonTakesTouchesAroundItsPicture)
{
    QString tapped;
    add<UIButton>({0, 0, 300, 100})->onTap([&] { tapped += "r"; });
    const auto information = add<UIButton>({200, 40, 22, 22}, UIButtonType::DetailDisclosure);
    information->onTap([&] { tapped += "i"; });
    tap({192, 51});
    tap({185, 51});
    EXPECT_EQ(tapped, "ir");
}

TEST_F(UIButtonTests, PressIsTakenBackByMovingAway)
{
    // Hands every touch inside its bounds to its first subview, so a press can begin outside the
    // button's frame. It needs a subview before the first hit test, since front() of an empty list
    // is undefined.
    struct Surroundings : UIView
    {
        UIView *hitTest(const QPointF &point, const UIEvent *event) override
        {
            return UIView::hitTest(point, event) ? subviews().front().get() : nullptr;
        }
    };
    int taps = 0;
    const auto button = std::make_shared<UIButton>();
    button->setFrame({100, 10, 100, 24});
    button->onTap([&] { ++taps; });
    add<Surroundings>({0, 100, 300, 44})->addSubview(button);
    const auto isPressedBy = [&](const QPointF &from, const QPointF &to) {
        const int before = taps;
        drag({from, to});
        driver.wait(1);
        return taps > before;
    };
    // In window coordinates the button covers x 100 to 200 and y 110 to 134. So beside lies 40
    // points to its left, above 35 points over it and below 14 points under it. A press that
    // hardly moves counts even from beside; a finger that travels may end 14 points outside, but
    // not 35.
    const QPointF beside(60, 122), above(150, 75), below(150, 148);
    EXPECT_TRUE(isPressedBy(beside, beside + QPointF(2, 1)));
    EXPECT_TRUE(isPressedBy(beside, below));
    EXPECT_FALSE(isPressedBy(beside, above));
    // With the mouse 14 points are already too far. The pointer is shared state, so the finger
    // cases have to come before this line.
    MousePointer::shared().isPressed = true;
    EXPECT_TRUE(isPressedBy(beside, beside + QPointF(2, 1)));
    EXPECT_FALSE(isPressedBy(beside, below));
}
