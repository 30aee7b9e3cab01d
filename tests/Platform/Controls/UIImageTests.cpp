/*
 * Checks that images keep their caps when resized, mirror, take on the tint colour and are not
 * redrawn without need. The flag has a different colour at each end, and one row of the result is
 * turned into letters, so a wrong cap, tile or direction shows up as a different string.
 */
#include "ControlsFixture.h"
#include "Platform/Controls/UIImageView.h"

namespace {

using UIImageTests = ControlsFixture;

// Six by two points: red, green, green, green, green, blue.
UIImage flag()
{
    QImage image(6, 2, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::green);
    for (int y : {0, 1}) {
        image.setPixelColor(0, y, Qt::red);
        image.setPixelColor(5, y, Qt::blue);
    }
    return image;
}

// Reads the middle row only. Colours are compared exactly, so a pixel blended by smoothing becomes
// a question mark.
QString colors(const QImage &image)
{
    QString row;
    for (int x = 0; x < image.width(); ++x) {
        const QColor color = image.pixelColor(x, image.height() / 2);
        row += color == Qt::red ? 'r' : color == Qt::green ? 'g' : color == Qt::blue ? 'b' : '?';
    }
    return row;
}

} // namespace

TEST_F(UIImageTests, CapsKeepTheirSize)
{
    const auto in = [](const UIImage &image, double width) { return colors(image.adapted({width, 4}, {}, false)); };
    EXPECT_EQ(in(flag().resizable({0, 1, 0, 1}), 10), "rggggggggb");
    EXPECT_EQ(in(flag().resizable({0, 1, 0, 1}), 3), "rgb");
    // Without caps the whole flag is tiled from the left: 15 pixels hold two flags of six and the
    // first three pixels of a third.
    EXPECT_EQ(in(flag().resizable({0, 0, 0, 0}), 15), "rggggbrggggbrgg");
    EXPECT_EQ(in(flag().resizable({0, 0, 0, 0}, UIImageResizingMode::Stretch), 12).count('r'), 2);
    EXPECT_EQ(in(flag().stretchable(1, 0), 12), "rggggggggggb");
    // The left cap takes five columns and the next one is stretched. That is the blue column,
    // which fills the remaining 9 - 5 = 4 pixels.
    EXPECT_EQ(in(flag().stretchable(5, 0), 9), "rggggbbbb");
    EXPECT_EQ(in(flag().resizable({0, 3, 0, 3}, UIImageResizingMode::Stretch), 2), "gg"); // the caps shrink together
}

TEST_F(UIImageTests, ImageViewAdaptsItsImage)
{
    const auto view = add<UIImageView>({0, 0, 10, 4}, flag().resizable({0, 1, 0, 1}).flippedForRightToLeft());
    EXPECT_EQ(colors(view->picture(1)), "rggggggggb");
    application.readsRightToLeft = true;
    view->setNeedsLayout();
    EXPECT_EQ(colors(view->picture(1)), "bggggggggr");
    view->setFrame({0, 0, 4, 4});
    EXPECT_EQ(colors(view->picture(1)), "bggr");

    // A template gives only its opacity, and the flag is opaque throughout, so every pixel takes
    // the tint inherited from the window.
    view->setImage(flag().withRenderingMode(UIImageRenderingMode::AlwaysTemplate));
    window->setTintColor(Qt::blue);
    EXPECT_EQ(colors(view->picture(1)), "bbbb");
    window->setTintColor(Qt::red);
    EXPECT_EQ(colors(view->picture(1)), "rrrr");
}

TEST_F(UIImageTests, AnUnchangedPhotoIsNotScaledAgain)
{
    const auto view = add<UIImageView>({0, 0, 3, 2}, flag());
    // A QImage gets a new cache key when it is redrawn or scaled into a copy. Equal keys prove
    // that the layer shows the photo's own pixels, although the view has other proportions.
    const qint64 shown = view->layer()->contents().cacheKey();
    view->setNeedsLayout();
    window->layoutIfNeeded();
    EXPECT_EQ(view->layer()->contents().cacheKey(), shown);
    EXPECT_EQ(shown, view->image().bitmap().cacheKey());
}
