/*
 * Checks the size, the drawn ring and the content per state of the circular progress control. The
 * ring is judged by single pixels of a picture of the window after the driver has let time pass,
 * the content by whether the title label is hidden after layout.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Controls/RZCircularProgressControl.h"
#include "UI/DesignSystem/Controls/RZCircularProgressView.h"

namespace {

using RZCircularProgressTests = ControlsFixture;

} // namespace

TEST_F(RZCircularProgressTests, SizeDependsOnCategory)
{
    const auto sizeOf = [&](RZProgressSizeCategory category) {
        return add<RZCircularProgressControl>({0, 0, 100, 60}, category)->bounds().size();
    };
    // Free keeps the frame it is given, while the other categories replace 100 by 60 with a fixed
    // square.
    EXPECT_EQ(sizeOf(RZProgressSizeCategory::Free), QSizeF(100, 60));
    EXPECT_EQ(sizeOf(RZProgressSizeCategory::Small), QSizeF(35, 35));
    EXPECT_EQ(sizeOf(RZProgressSizeCategory::Regular), QSizeF(44, 44));
}

TEST_F(RZCircularProgressTests, RingFillsFromTop)
{
    const auto control = add<RZCircularProgressControl>({100, 100, 44, 44}, RZProgressSizeCategory::Regular);
    control->setTintColor(Qt::red);
    control->setProgress(0.25, true);
    // Takes window coordinates: the control covers 100 to 144 both ways, so its centre is at (122,
    // 122).
    const auto isDrawn = [&](int x, int y) { return window->picture(1).pixelColor(x, y) == QColor(Qt::red); };
    driver.wait(0.1);
    EXPECT_FALSE(isDrawn(142, 121));
    driver.wait(1);
    EXPECT_TRUE(isDrawn(142, 121)); // nearly at the right
    // A quarter ends at y = 122 on the right, so neither a point just below that nor one just left
    // of the top is red.
    EXPECT_FALSE(isDrawn(142, 124));
    EXPECT_FALSE(isDrawn(120, 102));
}

TEST_F(RZCircularProgressTests, StateWithoutContentKeepsPreviousContent)
{
    const auto control = add<RZCircularProgressControl>({100, 100, 44, 44}, RZProgressSizeCategory::Regular);
    control->setTitle("Go");
    QImage dot(10, 10, QImage::Format_ARGB32_Premultiplied);
    dot.fill(Qt::green);
    control->setImage(dot, StateSelected);
    const auto showsTitle = [&] {
        control->layoutIfNeeded();
        return !control->titleLabel()->isHidden();
    };
    driver.touch({120, 120});
    EXPECT_TRUE(control->isHighlighted() && showsTitle());
    driver.moveTo({300, 300});
    EXPECT_FALSE(control->isHighlighted());
    driver.lift();
    control->setSelected(true);
    EXPECT_FALSE(showsTitle());
    control->setEnabled(false);
    // Selected and disabled together have no content of their own: the image of the selected state
    // stays, and the normal title doesn't return.
    EXPECT_FALSE(showsTitle());
    control->setEnabled(true);
    control->setSelected(false);
    EXPECT_TRUE(showsTitle());
}
