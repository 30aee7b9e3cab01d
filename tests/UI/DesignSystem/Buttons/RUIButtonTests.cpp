/*
 * Checks how a button's style determines its look and size, how its state overrides the colour,
 * and how far its touch area reaches. Styles are compared through a table of expected values.
 * Colour changes may be animated, so the clock is moved forward before a colour is read after a
 * highlight.
 */
#include "UI/DesignSystem/Buttons/RUIButton.h"

#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"
#include "UI/DesignSystem/ResvanaColors.h"

using RUIButtonTests = ControlsFixture;

TEST_F(RUIButtonTests, EachStyleHasItsAppearanceAndSize)
{
    // The product is computed in float before rounding up. For a width of 320 it is exactly 128,
    // whereas 0.4f times a double keeps a tiny excess and would round up to 129.
    const double screen = UIScreen::main().bounds().width(), smallest = std::ceil(0.4f * float(screen));
    const QColor blue = resvanaBrightBlueColor();
    // An empty background colour is invalid and here stands for a fully transparent button.
    const struct
    {
        RUIButtonStyle style;
        const char *title;
        QColor background, titleColor;
        double borderWidth, fontSize;
        QSizeF size;
    } cases[] = {
        {RUIButtonStylePrimary, "Primary", blue, Qt::white, 0, 16, {screen - 20, 44}},
        {RUIButtonStyleSocialOutlined, "Social Outlined", {}, blue, 1, 16, {screen - 20, 44}},
        {RUIButtonStyleSmall, "Small", blue, Qt::white, 0, 15, {48 + smallest, 34}},
        {RUIButtonStyleSecondaryRegular, "Secondary Regular", {}, blue, 0, 18, {smallest, 44}},
        {RUIButtonStyleTertiaryRegular, "Tertiary Regular", {}, blue, 0, 15, {smallest, 34}},
    };
    for (const auto &[style, title, background, titleColor, borderWidth, fontSize, size] : cases) {
        const auto button = add<RUIButton>({0, 0, 100, 44}, style);
        // Until a title is set, the button shows the name of its style.
        EXPECT_EQ(button->currentTitle(), title);
        EXPECT_EQ(button->backgroundColor().alpha(), background.isValid() ? 255 : 0) << title;
        if (background.isValid())
            EXPECT_EQ(button->backgroundColor(), background) << title;
        EXPECT_EQ(button->titleColor(), titleColor) << title;
        EXPECT_EQ(button->layer()->borderWidth(), borderWidth) << title;
        EXPECT_EQ(button->titleLabel()->font().pointSize(), fontSize) << title;
        // A short title makes the minimum width decide, so the expected sizes do not depend on the
        // font.
        button->setTitle("Go");
        EXPECT_EQ(button->intrinsicContentSize(), size) << title;
    }
}

TEST_F(RUIButtonTests, IsGreyWhenInteractionIsDisabled)
{
    RUIButton button;
    button.setDestructive(true);
    EXPECT_EQ(button.backgroundColor(), resvanaRedColor());
    button.setHighlighted(true);
    Clock::advance(1);
    // A factor of 125 divides the brightness by 1.25.
    EXPECT_EQ(button.backgroundColor(), resvanaRedColor().darker(125));
    // Disabled by its own action during the touch.
    button.setUserInteractionEnabled(false);
    button.setHighlighted(false);
    Clock::advance(1);
    EXPECT_EQ(button.backgroundColor(), resvanaGrayColor03());
    button.setUserInteractionEnabled(true);
    // Either switch alone is enough for grey, even on a destructive button.
    button.setEnabled(false);
    EXPECT_EQ(button.backgroundColor(), resvanaGrayColor03());
}

TEST_F(RUIButtonTests, SmallButtonHasMinimumTouchHeight)
{
    const auto button = add<RUIButton>({10, 100, 150, 34}, RUIButtonStyleSmall);
    int taps = 0;
    button->onTap([&] { ++taps; });
    // The button covers y from 100 to 134. Taps 6 points above and 6 below still count, while one
    // 8 points above misses.
    tap({50, 94});
    tap({50, 140});
    EXPECT_EQ(taps, 2);
    tap({50, 92});
    button->setEnabled(false);
    // Disabling the button also turns off the enlarged area, so the count stays at 2.
    tap({50, 94});
    EXPECT_EQ(taps, 2);
}
