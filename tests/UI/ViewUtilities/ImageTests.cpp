/*
 * Draws, tints, merges and blurs small images and checks single pixels of the results. The points
 * are given in the image's own units, and colorAt turns them into pixels, so most checks don't
 * depend on the screen's scale. Where the scale matters, a test sets it on the main screen before
 * it draws. The last test gets its images through callbacks and has to wait for them.
 */
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Views/UIScreen.h"
#include "Support/WaitFor.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "UI/ViewUtilities/ImageEffects.h"

#include <gtest/gtest.h>

#include <QPainter>

static QColor colorAt(const UIImage &image, double x, double y)
{
    // At a scale of 2 the point (10, 20) is the pixel (20, 40). The rounded result must lie inside
    // the bitmap.
    return image.bitmap().pixelColor((QPointF(x, y) * image.scale()).toPoint());
}

TEST(ImageDrawingTests, DrawsShapesAndColors)
{
    const UIImage round = resizableImageFromColor(Qt::red, Qt::transparent, 4);
    // Two corners of 4 and one point between them that can be stretched: 4 + 1 + 4 = 9.
    EXPECT_EQ(round.size(), QSizeF(9, 9));
    EXPECT_EQ(colorAt(round, 4, 4), QColor(Qt::red));
    EXPECT_EQ(colorAt(round, 0, 0).alpha(), 0);
    EXPECT_EQ(round.adapted({40, 9}, {}, false).size(), QSize(40, 9) * round.scale());

    const UIImage dot = filledCircle(20, Qt::red, 4, Qt::blue);
    EXPECT_EQ(colorAt(dot, 10, 10), QColor(Qt::red));
    EXPECT_EQ(colorAt(dot, 3, 10), QColor(Qt::blue));

    const UIImage merged = mergeImages(imageFromColor(Qt::red, {20, 20}), imageFromColor(Qt::blue, {4, 4}));
    // The small image is centered and covers 8 to 12 in both directions, so (5, 5) still shows the
    // large one.
    EXPECT_EQ(colorAt(merged, 10, 10), QColor(Qt::blue));
    EXPECT_EQ(colorAt(merged, 5, 5), QColor(Qt::red));
    EXPECT_EQ(colorAt(tintedImage(dot, Qt::green), 10, 10), QColor(Qt::green));
    EXPECT_EQ(colorAt(tintedImage(dot, Qt::green), 0, 0).alpha(), 0);
    // Red counts for about 0.3 of the brightness, and 0.3 x 255 gives 77. A plain average of the
    // channels would give 85.
    EXPECT_EQ(colorAt(greyscaleImage(dot), 10, 10), QColor(77, 77, 77));
    EXPECT_EQ(colorAt(roundedImage(imageFromColor(Qt::red, {20, 20})), 0, 0).alpha(), 0);
    EXPECT_EQ(colorAt(imageWithInvertedAlpha(dot), 10, 10).alpha(), 0);
    EXPECT_EQ(colorAt(imageWithInvertedAlpha(dot), 0, 0).alpha(), 255);
    EXPECT_TRUE(dataUriForHTML(dot).startsWith("data:image/png;base64,iVBOR"));
    EXPECT_FALSE(flagForCountry("fr").isNull());
    EXPECT_FALSE(flagForLanguage("ar").isNull());
}

TEST(ImageDrawingTests, ColorFillsAllPixelsAtFractionalScale)
{
    // At such scales an area can end inside a pixel, which would blend the last row and column.
    // The bottom right pixel belongs to both.
    for (const double scale : {1.25, 1.5, 1.75}) {
        UIScreen::main().resize({375, 667}, scale);
        const QImage bitmap = imageFromColor(Qt::red).bitmap();
        EXPECT_EQ(bitmap.pixelColor(bitmap.width() - 1, bitmap.height() - 1), QColor(Qt::red)) << scale;
    }
}

TEST(ImageEffectsTests, BlursAndTints)
{
    const UIImage image = mergeImages(imageFromColor(Qt::white, {40, 40}), imageFromColor(Qt::black, {20, 40}));
    const UIImage blurred = applyBlur(image, 5, {}, 1);
    EXPECT_EQ(blurred.size(), image.size());
    // The black strip is centered and reaches from 10 to 30. At its edge the blur mixes black and
    // white about equally.
    EXPECT_NEAR(colorAt(blurred, 10, 20).red(), 128, 25);
    const UIImage tinted = applyBlur(image, 0, QColor(255, 0, 0, 128), 1.8);
    // The tint covers 128/255 of what is below: black gets a red of 128, and white keeps a green
    // of 255 - 128 = 127. The saturation of 1.8 changes neither, as both are colorless.
    EXPECT_NEAR(colorAt(tinted, 20, 20).red(), 128, 1);
    EXPECT_NEAR(colorAt(tinted, 2, 20).green(), 127, 1);
    EXPECT_TRUE(applyBlur({}, 5, {}, 1).isNull());
}

TEST(ImageEffectsTests, ChangesOnlyTheMaskedArea)
{
    // Sets the scale here, so that it doesn't depend on the tests that ran before.
    UIScreen::main().resize({375, 667}, 2);
    const UIImage leftHalf =
        UIImage::drawn({40, 40}, [](QPainter &painter) { painter.fillRect(0, 0, 20, 40, Qt::black); });
    const UIImage grey = applyBlur(imageFromColor(Qt::red, {40, 40}), 1, {}, 0, leftHalf);
    // Without saturation red turns grey, with equal channels, but only under the mask, which ends
    // at 20.
    EXPECT_EQ(colorAt(grey, 10, 20).red(), colorAt(grey, 10, 20).blue());
    EXPECT_EQ(colorAt(grey, 30, 20), QColor(Qt::red));
}

TEST(ImageEffectsTests, BlursInBackgroundAndCompletesOnMainThread)
{
    int answers = 0;
    const auto count = [&](const UIImage &image) {
        EXPECT_TRUE(DispatchQueue::main().isCurrent());
        // The first answer must hold an image and the second none, so the order of the answers is
        // checked too.
        EXPECT_EQ(image.isNull(), answers++ == 1);
    };
    blurredImageFromImage(imageFromColor(Qt::red, {20, 20}), count);
    blurredImageFromImage({}, count);
    // The callback refers to local variables, so the test stays here until both answers are in.
    EXPECT_TRUE(waitFor([&] { return answers == 2; }));
}
