/*
 * Checks what layers paint and how their animations run, by looking at single pixels and presented
 * values. Painting tests build a small tree of plain coloured layers, paint it onto a white image
 * and compare colours, often counting rows or columns to find errors of one pixel. Animation tests
 * hold the clock and advance it by hand, so that values and completions can be checked at exact
 * times. Several tests paint, change a layer and paint again, to show that nothing from the first
 * picture is kept wrongly.
 */
#include "Platform/Foundation/Clock.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Layers/CABackdropLayer.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Layers/CAShapeLayer.h"

#include <gtest/gtest.h>

#include <QPainter>

namespace {

class CALayerTests : public testing::Test
{
protected:
    // Held before a test adds its first animation, so that the time between two checks is just
    // what the test advances.
    CALayerTests() { Clock::hold(); }

    // The size is in device pixels and the layers are in points: 60 pixels at a scale of 1.5 show
    // 40 points. The painted rectangle takes the same numbers as points, so at scales above 1 it
    // reaches beyond the image and leaves no part of it out.
    static QImage paint(CALayer &layer, QSize size = {40, 40}, double scale = 1)
    {
        QImage image(size, QImage::Format_ARGB32_Premultiplied);
        image.setDevicePixelRatio(scale);
        image.fill(Qt::white);
        QPainter painter(&image);
        layer.paint(painter, QRectF(QPointF(), QSizeF(size)));
        return image;
    }

    static std::shared_ptr<CALayer> square(const QRectF &frame, const QColor &color)
    {
        auto layer = std::make_shared<CALayer>();
        layer->setFrame(frame);
        layer->setBackgroundColor(color);
        return layer;
    }
};

} // namespace

// With opacity applied to each layer by itself, the left half would be about 127 after the black
// and 191 after the white, instead of 255.
TEST_F(CALayerTests, AppliesOpacityToWholeGroup)
{
    auto parent = square({0, 0, 40, 40}, Qt::black);
    parent->addSublayer(square({0, 0, 20, 40}, Qt::white));
    parent->setOpacity(0.5);
    const QImage image = paint(*parent);
    EXPECT_EQ(image.pixelColor(5, 5).red(), 255); // group opacity: the black doesn't show through the white
    EXPECT_NEAR(image.pixelColor(30, 5).red(), 127, 1);
}

// Group opacity needs the group as one picture, which can't be made for a height of 1e9. Only the
// part within the painted rectangle can be.
TEST_F(CALayerTests, PaintsVisiblePartOfEndlessGroup)
{
    const auto endless = square({0, 0, 40, 1e9}, Qt::black);
    endless->addSublayer(square({0, 5e8, 40, 20}, Qt::red));
    endless->setOpacity(0.5);
    // Moves the red strip from 5e8 to the top of the image, rows 0 to 19, with black below it. At
    // half opacity over white, red keeps 255 in its red channel and gets about 127 in green.
    endless->setFrame({0, -5e8, 40, 1e9});
    const QImage image = paint(*endless);
    const QColor red = image.pixelColor(20, 10), black = image.pixelColor(20, 30);
    EXPECT_EQ(red.red(), 255);
    EXPECT_NEAR(red.green(), 127, 1);
    EXPECT_NEAR(black.red(), 127, 1);
}

TEST_F(CALayerTests, RoundedCornersAndMasksClipContent)
{
    auto round = square({0, 0, 40, 40}, Qt::white);
    round->addSublayer(square({0, 0, 40, 40}, Qt::red));
    // Half the side, so the layer becomes a circle. The centre of pixel (1, 1) is about 26 from
    // the middle and so outside the radius of 20.
    round->setCornerRadius(20);
    round->setMasksToBounds(true);
    EXPECT_EQ(paint(*round).pixelColor(1, 1), QColor(Qt::white));
    EXPECT_EQ(paint(*round).pixelColor(20, 20), QColor(Qt::red));

    auto masked = square({0, 0, 40, 40}, Qt::blue);
    // The mask counts by its opacity and not its brightness: black lets the blue through up to x =
    // 20, and beyond the mask nothing is painted.
    masked->setMask(square({0, 0, 20, 40}, Qt::black));
    EXPECT_EQ(paint(*masked).pixelColor(10, 10), QColor(Qt::blue));
    EXPECT_EQ(paint(*masked).pixelColor(30, 10), QColor(Qt::white));
}

TEST_F(CALayerTests, RoundedPictureFollowsItsSize)
{
    QImage photo(80, 40, QImage::Format_RGB32);
    photo.fill(Qt::red);
    const auto layer = square({0, 0, 20, 40}, Qt::white);
    layer->setContents(photo);
    layer->setContentsGravity(ContentsGravity::ResizeAspectFill);
    layer->setCornerRadius(5);
    layer->setMasksToBounds(true);
    // The result isn't needed. This gives the layer the chance to keep a rounded picture for a
    // width of 20, which must not be used for the width of 40 below.
    paint(*layer);
    layer->setFrame({0, 0, 40, 40});
    EXPECT_EQ(paint(*layer).pixelColor(2, 20), QColor(Qt::red));
    EXPECT_EQ(paint(*layer).pixelColor(0, 0), QColor(Qt::white));
}

// The picture is clipped along the same curve as the outer edge of the border, where soft pixels
// of both could let some black through.
TEST_F(CALayerTests, RoundPictureEndsBelowItsBorder)
{
    QImage photo(40, 40, QImage::Format_RGB32);
    photo.fill(Qt::black);
    const auto layer = square({0.5, 0.5, 39, 39}, Qt::white);
    layer->setContents(photo);
    layer->setCornerRadius(19.5);
    layer->setMasksToBounds(true);
    layer->setBorderWidth(4);
    layer->setBorderColor(Qt::white);
    const QImage image = paint(*layer);
    EXPECT_EQ(image.pixelColor(20, 20), QColor(Qt::black));
    // The border covers distances from 15.5 to 19.5 from the middle. Counting starts at 17 to
    // leave out the soft inner edge, and from there outwards each pixel must be pure white.
    int stained = 0;
    for (int y = 0; y < 40; ++y) {
        for (int x = 0; x < 40; ++x)
            stained += std::hypot(x + 0.5 - 20, y + 0.5 - 20) > 17 && image.pixelColor(x, y) != QColor(Qt::white);
    }
    EXPECT_EQ(stained, 0);
}

// The number of rows comes from the thickness alone. Rounding both edges instead would make a line
// of 1.25 at 10.25 run from row 10 to 12, two rows instead of one.
TEST_F(CALayerTests, LineHasTheSameThicknessInEveryPosition)
{
    const struct
    {
        double thickness;
        int rows;
    } cases[] = {{0.5, 1}, {1.25, 1}, {1.5, 2}, {1.75, 2}};
    for (const auto &[thickness, rows] : cases) {
        for (const double top : {10.0, 10.25, 10.5, 10.75}) {
            const QImage image = paint(*square({0, top, 40, thickness}, Qt::black));
            // Only pure black counts, so a line smeared over two grey rows fails as well.
            int blackRows = 0;
            for (int y = 0; y < image.height(); ++y)
                blackRows += image.pixelColor(20, y) == QColor(Qt::black);
            EXPECT_EQ(blackRows, rows) << thickness << " at " << top;
        }
    }
}

// The lines cover 9.5 to 10 and 10 to 10.5. Both must land on row 10, or a separator drawn half by
// each neighbour would look twice as thick.
TEST_F(CALayerTests, HalfPointsOnBothSidesOfAnEdgeAreOneLine)
{
    const auto parent = square({0, 0, 40, 40}, Qt::white);
    parent->addSublayer(square({0, 9.5, 40, 0.5}, Qt::black));
    parent->addSublayer(square({0, 10, 40, 0.5}, Qt::black));
    const QImage image = paint(*parent);
    EXPECT_EQ(image.pixelColor(20, 9), QColor(Qt::white));
    EXPECT_EQ(image.pixelColor(20, 10), QColor(Qt::black));
    EXPECT_EQ(image.pixelColor(20, 11), QColor(Qt::white));
}

TEST_F(CALayerTests, GapOfOnePixelStaysOpenInEveryPosition)
{
    constexpr double scale = 1.5;
    for (int start = 5; start < 20; ++start) {
        // One device pixel after the start. For a start of 5 the gap runs from 7.5 to 8.5 pixels,
        // across halves of two columns, and still has to leave exactly one of them white.
        const double end = start + 1 / scale;
        const auto parent = square({0, 0, 40, 40}, Qt::white);
        parent->addSublayer(square({0, 0, double(start), 40}, Qt::black));
        parent->addSublayer(square({end, 0, 40, 40}, Qt::black));
        const QImage image = paint(*parent, {60, 60}, scale);
        int whiteColumns = 0;
        for (int x = 0; x < image.width(); ++x)
            whiteColumns += image.pixelColor(x, 30) == QColor(Qt::white);
        EXPECT_EQ(whiteColumns, 1) << start;
    }
}

// White contents fill a black row exactly, so a black pixel row shows that the two were rounded to
// different edges. Tops from 0 to 39.9 in steps of 0.1 are tried at each scale, with square and
// with round corners.
TEST_F(CALayerTests, ContentsReachTheEdgesOfTheirRowInEveryPosition)
{
    for (const double scale : {1.0, 1.25, 1.5, 1.75, 2.0}) {
        for (const auto &[height, corner] : {std::pair(20.2, 0), std::pair(20.0, 5)}) {
            for (int tenths = 0; tenths < 400; ++tenths) {
                const auto parent = square({0, 0, 40, 80}, Qt::white);
                const auto row = square({0, tenths / 10.0, 40, height}, Qt::black);
                const auto contents = square(row->bounds(), Qt::white);
                contents->setCornerRadius(corner);
                contents->setMasksToBounds(true);
                contents->addSublayer(square({10, 10, 5, 5}, Qt::white)); // so that round corners need a picture
                row->setMasksToBounds(true);
                row->addSublayer(contents);
                parent->addSublayer(row);
                const QImage image = paint(*parent, (QSizeF(40, 80) * scale).toSize(), scale);
                // Counted in the middle column, away from the round corners, where the black row
                // may show.
                int blackRows = 0;
                for (int y = 0; y < image.height(); ++y)
                    blackRows += image.pixelColor(image.width() / 2, y) == QColor(Qt::black);
                EXPECT_EQ(blackRows, 0) << scale << ", " << corner << ", " << tenths / 10.0;
            }
        }
    }
}

// Paints the same card with and without clipping. Clipping must not shift the contents to whole
// pixels here, as the layer around them is turned by 30 degrees.
TEST_F(CALayerTests, ClippedContentsStayInPlaceInTurnedLayer)
{
    const auto painted = [](bool clips) {
        const auto parent = square({0, 0, 80, 80}, Qt::white), turned = square({20, 20, 40, 40}, Qt::white);
        turned->setTransform(QTransform().rotate(30));
        const auto card = square({10.3, 10.3, 20, 20}, Qt::transparent);
        card->setCornerRadius(5);
        card->setMasksToBounds(clips);
        const auto contents = square(card->bounds(), Qt::black);
        // The same corners as those of the card, so clipping has nothing to cut off and both
        // pictures should agree.
        contents->setCornerRadius(5);
        card->addSublayer(contents);
        turned->addSublayer(card);
        parent->addSublayer(turned);
        return paint(*parent, {160, 160}, 2);
    };
    const QImage clipped = painted(true), whole = painted(false);
    int moved = 0; // the soft edges may differ by less
    for (int y = 0; y < whole.height(); ++y) {
        for (int x = 0; x < whole.width(); ++x)
            moved += std::abs(clipped.pixelColor(x, y).red() - whole.pixelColor(x, y).red()) > 200;
    }
    EXPECT_EQ(moved, 0);
}

// The card ends at 78 points, which is 97.5 pixels at this scale. Row 98 is just below it, where
// the shadow has to join the card without a gap.
TEST_F(CALayerTests, ShadowHasNoHoleAtFractionalScale)
{
    const auto card = square({16, 16, 62, 62}, Qt::white);
    card->setCornerRadius(6);
    card->setShadowOpacity(1);
    card->setShadowRadius(0.8);
    card->setShadowOffset({0, 0.8});
    const QImage image = paint(*card, {125, 125}, 1.25);
    for (int x = 25; x < 90; ++x)
        EXPECT_LT(image.pixelColor(x, 98).red(), 220) << x; // a hole is white
}

TEST_F(CALayerTests, TurnedLayerShowsItsMovesAndChanges)
{
    const auto parent = square({0, 0, 80, 80}, Qt::white), turned = square({20, 20, 20, 20}, Qt::black);
    turned->setTransform(QTransform().rotate(30));
    parent->addSublayer(turned);
    const QImage before = paint(*parent, {80, 80});
    EXPECT_EQ(before.pixelColor(30, 30), QColor(Qt::black));
    // This pixel is inside the square before turning but outside it afterwards, so it shows that
    // the transform is applied.
    EXPECT_EQ(before.pixelColor(21, 21), QColor(Qt::white));

    // A move by whole pixels, so the turned square must look the same pixel for pixel, only 7
    // further right and 3 further down.
    turned->setPosition(turned->position() + QPointF(7, 3));
    EXPECT_EQ(paint(*parent, {80, 80}).copy(7, 3, 70, 70), before.copy(0, 0, 70, 70));
    // The red square sits in the middle of the turned layer, which is now at (37, 33). It must
    // appear although the layer itself has kept its size and angle.
    turned->addSublayer(square({5, 5, 10, 10}, Qt::red));
    EXPECT_EQ(paint(*parent, {80, 80}).pixelColor(37, 33), QColor(Qt::red));
}

TEST_F(CALayerTests, BackdropBlursWhatIsBehindIt)
{
    // The sizes aren't multiples of the blocks in which the blur is computed.
    const auto root = square({0, 0, 101, 43}, Qt::black);
    const auto white = square({50, 0, 51, 43}, Qt::white);
    const auto glass = std::make_shared<CABackdropLayer>();
    glass->setFrame({0, 3, 101, 40});
    // Without a tint the pixels show the blur alone.
    glass->setOverlayColor(Qt::transparent);
    glass->setBlurRadius(8);
    // The order matters: the backdrop blurs what was painted before it, so the white half has to
    // be added first.
    root->addSublayer(white);
    root->addSublayer(glass);

    const QImage image = paint(*root, {101, 43});
    EXPECT_EQ(image.pixelColor(49, 1), QColor(Qt::black)) << "above the backdrop";
    // The first, a middle and the last row of the backdrop, as errors at the edges would show in
    // the outer ones. From left to right the brightness may never fall, which also rules out
    // visible block borders.
    for (int y : {3, 20, 42}) {
        EXPECT_LT(image.pixelColor(2, y).red(), 3);
        EXPECT_NEAR(image.pixelColor(50, y).red(), 127, 20);
        EXPECT_GT(image.pixelColor(98, y).red(), 252);
        for (int x = 1; x < 101; ++x)
            EXPECT_GE(image.pixelColor(x, y).red(), image.pixelColor(x - 1, y).red()) << x;
    }

    // Nothing changes in the backdrop itself, yet it has to blur its new background.
    white->setHidden(true);
    EXPECT_EQ(paint(*root, {101, 43}).pixelColor(98, 20), QColor(Qt::black));
}

TEST_F(CALayerTests, AnimationDoesNotChangeModelValue)
{
    auto layer = square({0, 0, 10, 10}, Qt::red);
    CABasicAnimation move("position.x", 5.0, 25.0);
    move.duration = 1;
    move.timingFunction = CAMediaTimingFunction::linear();
    int finished = 0, interrupted = 0;
    move.completion = [&](bool isFinished) { ++(isFinished ? finished : interrupted); };
    layer->addAnimation(move, "move");
    // Half of the way from 5 to 25 is 15, so the layer is painted around x = 15 while its model
    // position stays at 5.
    Clock::advance(0.5);
    EXPECT_NEAR(layer->presented("position").toPointF().x(), 15, 0.01);
    EXPECT_EQ(layer->position(), QPointF(5, 5));
    EXPECT_EQ(paint(*layer).pixelColor(15, 5), QColor(Qt::red));
    // Now at 1.1 seconds, past the end: the completion has run once and the presented value is the
    // model value again.
    Clock::advance(0.6);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(layer->presented("position").toPointF(), QPointF(5, 5));

    layer->addAnimation(move, "move");
    // A second animation under the same key replaces the first, whose completion is called with
    // false.
    layer->addAnimation(move, "move");
    EXPECT_EQ(interrupted, 1);
    layer->removeAllAnimations();
    EXPECT_EQ(interrupted, 2);
    // Past the end of the removed animations, which must not complete a second time.
    Clock::advance(2);
    EXPECT_EQ(finished, 1);
}

TEST_F(CALayerTests, EveryAnimationTypeReachesExpectedValues)
{
    auto layer = square({0, 0, 10, 10}, Qt::red);
    // Starts each animation afresh at the current time, so the given time counts from its own
    // beginning.
    const auto at = [&](const CAAnimation &animation, double time, const char *key) {
        layer->removeAllAnimations();
        layer->addAnimation(animation, "one");
        Clock::advance(time);
        return layer->presented(key).toDouble();
    };
    CAKeyframeAnimation keys("opacity", {0.0, 1.0, 0.5});
    keys.duration = 1;
    keys.timingFunction = CAMediaTimingFunction::linear();
    // Without key times the values are spread evenly, at 0, 0.5 and 1. So 0.25 is halfway from 0
    // to 1, and 0.75 halfway from 1 to 0.5.
    EXPECT_NEAR(at(keys, 0.25, "opacity"), 0.5, 0.01);
    EXPECT_NEAR(at(keys, 0.75, "opacity"), 0.75, 0.01);
    keys.keyTimes = {0, 0.2, 1};
    EXPECT_NEAR(at(keys, 0.1, "opacity"), 0.5, 0.01);

    CABasicAnimation back("opacity", 0.0, 1.0);
    back.duration = 1;
    back.timingFunction = CAMediaTimingFunction::linear();
    back.autoreverses = true;
    back.repeatCount = 2;
    // Each round takes 2 seconds, there and back. At 1.25 a quarter of the way back is done, which
    // gives 0.75, and 2.25 is a quarter into the second round.
    EXPECT_NEAR(at(back, 1.25, "opacity"), 0.75, 0.01);
    EXPECT_NEAR(at(back, 2.25, "opacity"), 0.25, 0.01);

    CABasicAnimation turn("transform.rotation.z", 0.0, 3.0);
    turn.duration = 1;
    turn.timingFunction = CAMediaTimingFunction::linear();
    EXPECT_NEAR(at(turn, 0.5, "transform.rotation.z"), 1.5, 0.01);

    CASpringAnimation spring("position.x", 0.0, 100.0);
    spring.settleIn(0.5, 0.5, 0);
    double most = 0;
    layer->addAnimation(spring, "one");
    // Goes frame by frame for about 0.48 seconds, because one long step would miss the overshoot
    // beyond 100 on the way.
    for (int frame = 0; frame < 29; ++frame) {
        Clock::advance(1.0 / 60);
        most = std::max(most, layer->presented("position").toPointF().x());
    }
    EXPECT_GT(most, 105);
    EXPECT_NEAR(layer->presented("position").toPointF().x(), 100, 1);
}

TEST_F(CALayerTests, TransactionCompletesOnceAfterAllAnimations)
{
    auto a = square({0, 0, 10, 10}, Qt::red), b = square({0, 0, 10, 10}, Qt::red);
    int ended = 0;
    // The changes run while the transaction exists, and leaving the function ends it. The
    // animations they start then run on, and the completion waits for them.
    const auto moved = [&](double duration, const std::function<void()> &changes) {
        CATransaction transaction;
        transaction.movement = CATransaction::Movement{.duration = duration};
        transaction.setCompletion([&](bool) { ++ended; });
        changes();
    };
    moved(1, [&] {
        a->setOpacity(0);
        b->setPosition({50, 50});
    });
    Clock::advance(0.9);
    EXPECT_EQ(ended, 0);
    Clock::advance(0.2);
    EXPECT_EQ(ended, 1);
    ended = 0;
    moved(1, [&] {
        a->setOpacity(1);
        b->setPosition({0, 0});
    });
    // Destroyed while its animation runs. This must neither complete the transaction early, as the
    // other layer is still moving, nor keep it from completing.
    b.reset();
    Clock::advance(0.9);
    EXPECT_EQ(ended, 0);
    Clock::advance(0.2);
    EXPECT_EQ(ended, 1) << "although a layer was destroyed";
    // Without animations the completion still doesn't run at once, but on the next step of the
    // clock.
    moved(1, [] {});
    EXPECT_EQ(ended, 1);
    Clock::advance(0.01);
    EXPECT_EQ(ended, 2);
}

TEST_F(CALayerTests, ShapesAndGradientsDraw)
{
    CAShapeLayer line;
    line.setFrame({0, 0, 40, 40});
    QPainterPath path(QPointF(0, 20));
    path.lineTo(40, 20);
    line.setPath(path);
    line.setFillColor(Qt::transparent);
    line.setStrokeColor(Qt::red);
    line.setLineWidth(4);
    // The path is 40 long, so the stroke is left from x = 10 to x = 30.
    line.setStrokeStart(0.25);
    line.setStrokeEnd(0.75);
    const QImage part = paint(line);
    EXPECT_EQ(part.pixelColor(5, 20), QColor(Qt::white));
    EXPECT_EQ(part.pixelColor(20, 20), QColor(Qt::red));
    EXPECT_EQ(part.pixelColor(35, 20), QColor(Qt::white));

    // No direction is set, so the colours run from top to bottom.
    CAGradientLayer gradient;
    gradient.setFrame({0, 0, 40, 40});
    gradient.setColors({QColor(Qt::black), QColor(Qt::white)});
    const QImage shades = paint(gradient);
    EXPECT_LT(shades.pixelColor(20, 2).red(), 30);
    EXPECT_GT(shades.pixelColor(20, 37).red(), 225);
}

// A mask belongs to one layer at a time: setting it on another takes it away from the first.
TEST_F(CALayerTests, MaskCanOutliveItsLayerOrMoveToAnother)
{
    const auto mask = std::make_shared<CALayer>(), other = std::make_shared<CALayer>();
    {
        const auto layer = std::make_shared<CALayer>();
        layer->setMask(mask);
        other->setMask(mask);
        EXPECT_EQ(layer->mask(), nullptr);
        layer->setMask(mask);
        EXPECT_EQ(other->mask(), nullptr);
    }
    EXPECT_EQ(mask->superlayer(), nullptr);
    // The mask is still held here after its layer is gone, so a change to it must not reach for
    // that layer.
    mask->setOpacity(0.5);
}
