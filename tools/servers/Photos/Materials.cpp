/*
 * Fills flat areas with the materials of a room, from floor and walls to textiles, pictures, the
 * view outside and leaves. The functions don't call each other. Each draws in coordinates the
 * caller has set up, and fixed sizes such as those of boards and bricks are in metres, so the
 * painter must be scaled to match. Those with a seed start their own generator and leave the
 * caller's sequence alone. Where a function doesn't save the painter, pen, brush or clip can stay
 * changed.
 */
#include "servers/Photos/Materials.h"

#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

#include <numbers>

void paintWood(QPainter &painter, const QRectF &floor, const QColor &colour, quint64 seed)
{
    WorldRandom rng(seed);
    painter.fillRect(floor, colour);
    const double plank = rng.between(0.13, 0.2);
    painter.setPen(Qt::NoPen);
    for (double x = floor.left(); x < floor.right(); x += plank) {
        // Each column starts up to 1.2 m before the floor does, so the joints of neighbouring
        // columns don't line up. The intersection below trims the boards to the floor.
        double y = floor.top() - rng.fraction() * 1.2;
        while (y < floor.bottom()) {
            const double length = rng.between(0.9, 1.9);
            const QRectF board = QRectF(x, y, plank, length) & floor;
            painter.fillRect(board, lit(colour, rng.between(0.84, 1.1)));
            painter.fillRect(QRectF(board.left(), board.bottom() - 0.008, plank, 0.008), QColor(40, 24, 14, 90));
            y += length;
        }
        painter.fillRect(QRectF(x, floor.top(), 0.007, floor.height()), QColor(40, 24, 14, 80));
    }
    // Reflections get stronger with distance.
    QLinearGradient shine(0, floor.top(), 0, floor.bottom());
    shine.setColorAt(0, QColor(20, 12, 20, 70));
    // Fully transparent, so the boards keep their own colour in the middle, while the top gets
    // darker and the bottom paler.
    shine.setColorAt(0.5, QColor(255, 240, 220, 0));
    shine.setColorAt(1, QColor(255, 244, 226, 70));
    painter.fillRect(floor, shine);
}

void paintWallpaper(QPainter &painter, const QRectF &wall, const QColor &colour, const QColor &wood, quint64 seed)
{
    WorldRandom rng(seed);
    painter.fillRect(wall, colour);
    // Trims patterns that overrun the wall. The clip is still set on return, so a caller with more
    // to draw elsewhere has to wrap the call in save and restore.
    painter.setClipRect(wall);
    painter.setBrush(Qt::NoBrush);
    // One draw picks the pattern by running limits: mouldings below 0.2, slats up to 0.38, bricks
    // to 0.5, leaves to 0.65 and a two-tone coat to 0.78. From there on the wall stays plain.
    const double drawn = rng.fraction();
    if (drawn < 0.2) { // mouldings
        const int panels = 3 + rng.below(3);
        const double width = wall.width() / panels;
        for (int i = 0; i < panels; ++i) {
            // On a 4 m wall with four panels each share is 1 m and the frame 0.76 m, which leaves
            // 0.24 m between frames.
            const QRectF panel(wall.left() + i * width + 0.12, wall.top() + 0.22, width - 0.24, wall.height() - 0.5);
            painter.setPen(QPen(lit(colour, 0.86), 0.022));
            painter.drawRect(panel);
            painter.setPen(QPen(lit(colour, 1.2), 0.012));
            // All four values are equal, so the frame moves by 1.5 cm without shrinking. The
            // lighter copy beside the darker line reads as relief.
            painter.drawRect(panel.adjusted(0.015, 0.015, 0.015, 0.015));
        }
    } else if (drawn < 0.38) { // wooden slats
        painter.fillRect(wall, lit(wood, 0.55));
        for (double x = wall.left(); x < wall.right(); x += 0.075) {
            QLinearGradient slat(x, 0, x + 0.055, 0);
            const double light = rng.between(0.86, 1.06);
            slat.setColorAt(0, lit(wood, light * 1.1));
            slat.setColorAt(1, lit(wood, light * 0.9));
            painter.fillRect(QRectF(x, wall.top(), 0.055, wall.height()), slat);
        }
    } else if (drawn < 0.5) { // bricks
        const QColor brick = rng.chance(0.6) ? towards(QColor(236, 230, 222), colour, 0.12) : QColor(176, 108, 84);
        painter.fillRect(wall, lit(brick, 0.86));
        int row = 0;
        for (double y = wall.top(); y < wall.bottom(); y += 0.085, ++row) {
            // Odd rows start half a brick further left for the bond. Each cell of 0.24 by 0.085 m
            // keeps 6 mm free on every side, so the darker ground shows as joints of 12 mm.
            for (double x = wall.left() - (row % 2) * 0.12; x < wall.right(); x += 0.24)
                painter.fillRect(QRectF(x + 0.006, y + 0.006, 0.228, 0.073) & wall, lit(brick, rng.between(0.92, 1.1)));
        }
    } else if (drawn < 0.65) { // leaves on paper
        painter.setPen(Qt::NoPen);
        const QColor leaf = lit(colour, rng.chance(0.5) ? 1.16 : 0.88);
        for (double y = wall.top(); y < wall.bottom(); y += 0.26) {
            for (double x = wall.left(); x < wall.right() + 0.2; x += 0.24) {
                painter.save();
                painter.translate(x + rng.between(-0.03, 0.03), y);
                painter.rotate(rng.between(-35, 35));
                painter.setBrush(leaf);
                // The ellipse lies above the origin, so turning the painter fans out three leaves
                // from one stem point.
                for (const double turn : {-42.0, 0.0, 42.0}) {
                    painter.save();
                    painter.rotate(turn);
                    painter.drawEllipse(QPointF(0, -0.06), 0.018, 0.055);
                    painter.restore();
                }
                painter.restore();
            }
        }
    } else if (drawn < 0.78) { // painted up to the shoulder
        painter.fillRect(QRectF(wall.left(), wall.top(), wall.width(), wall.height() * 0.45),
                         towards(colour, QColor(248, 244, 238), 0.85));
        painter.fillRect(QRectF(wall.left(), wall.top() + wall.height() * 0.45, wall.width(), 0.02), lit(colour, 0.8));
    }
}

void paintCarpet(QPainter &painter, const QRectF &carpet, const QColor &ground, const QColor &pattern, quint64 seed)
{
    WorldRandom rng(seed);
    painter.fillRect(carpet, ground);
    painter.save();
    painter.setClipRect(carpet);
    const QColor faded = towards(pattern, ground, 0.45);
    // Border, lattice or stripes; the fourth value falls to the default and leaves the carpet
    // plain.
    switch (rng.below(4)) {
    case 0:
        painter.setPen(QPen(faded, 0.04));
        painter.setBrush(Qt::NoBrush);
        painter.drawRect(carpet.adjusted(0.1, 0.1, -0.1, -0.1));
        break;
    case 1:
        painter.setPen(QPen(faded, 0.025));
        // The lines move sideways by the carpet's height, which makes them diagonals of 45
        // degrees. Starting one height further left lets them fill the left corners too, and the
        // clip cuts the rest.
        for (double x = carpet.left() - carpet.height(); x < carpet.right(); x += 0.3) {
            painter.drawLine(QPointF(x, carpet.top()), QPointF(x + carpet.height(), carpet.bottom()));
            painter.drawLine(QPointF(x + carpet.height(), carpet.top()), QPointF(x, carpet.bottom()));
        }
        break;
    case 2:
        for (double y = carpet.top(); y < carpet.bottom(); y += 0.24)
            painter.fillRect(QRectF(carpet.left(), y, carpet.width(), 0.1), faded);
        break;
    default: break;
    }
    // The clip has to go first, or the outer half of the 2 cm edge line would be cut off.
    painter.restore();
    painter.setPen(QPen(lit(ground, 0.85), 0.02));
    painter.setBrush(Qt::NoBrush);
    painter.drawRect(carpet);
}

void paintCurtain(QPainter &painter, const QRectF &curtain, const QColor &colour, double light)
{
    const int folds = 6;
    const double width = curtain.width() / folds;
    for (int i = 0; i < folds; ++i) {
        QLinearGradient fold(curtain.left() + i * width, 0, curtain.left() + (i + 1) * width, 0);
        fold.setColorAt(0, lit(colour, light * 0.78));
        fold.setColorAt(0.45, lit(colour, light * 1.12));
        fold.setColorAt(1, lit(colour, light * 0.8));
        // Each fold is 2 percent wider than its share, so no hairline opens before the next one.
        // The last passes the right edge by that much, 4 mm on a curtain of 1.2 m.
        painter.fillRect(QRectF(curtain.left() + i * width, curtain.top(), width * 1.02, curtain.height()), fold);
    }
}

void paintFolds(QPainter &painter, const QRectF &cloth, const QColor &colour, quint64 seed)
{
    WorldRandom rng(seed);
    QLinearGradient fall(0, cloth.top(), 0, cloth.bottom());
    fall.setColorAt(0, lit(colour, 1.05));
    fall.setColorAt(0.25, lit(colour, 0.96));
    fall.setColorAt(1, lit(colour, 0.78));
    // The pen carries the same gradient as the fill, so it just widens the cloth by 2.5 cm all
    // round and rounds its corners.
    painter.setPen(QPen(fall, 0.05, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.setBrush(fall);
    painter.drawRect(cloth);
    // No fold is wider than 0.3 m, so stopping that far before the right edge keeps them all on
    // the cloth. A cloth of 0.4 m or less gets none.
    for (double x = cloth.left() + 0.1; x < cloth.right() - 0.3; x += rng.between(0.2, 0.5)) {
        const double width = rng.between(0.14, 0.3);
        QLinearGradient fold(x, 0, x + width, 0);
        fold.setColorAt(0, QColor(70, 60, 76, 0));
        fold.setColorAt(0.6, QColor(70, 60, 76, 14));
        fold.setColorAt(0.75, QColor(255, 255, 255, 40));
        fold.setColorAt(1, QColor(255, 255, 255, 0));
        painter.fillRect(QRectF(x, cloth.top(), width, cloth.height()), fold);
    }
}

void paintCushion(QPainter &painter, const QRectF &cushion, const QColor &colour, int lightFrom)
{
    const double w = cushion.width();
    const double h = cushion.height();
    const QPointF o = cushion.topLeft();
    const auto point = [&](double x, double y) { return o + QPointF(x * w, y * h); };
    QPainterPath outline(point(0.03, 0.05));
    // Control points outside 0 to 1 make the sides and the bottom bulge about one percent past the
    // rectangle, while the corners are pulled in.
    outline.cubicTo(point(0.3, 0.0), point(0.7, 0.0), point(0.97, 0.05));
    outline.cubicTo(point(1.02, 0.35), point(1.02, 0.7), point(0.98, 0.97));
    outline.cubicTo(point(0.7, 1.03), point(0.3, 1.03), point(0.02, 0.97));
    outline.cubicTo(point(-0.02, 0.7), point(-0.02, 0.35), point(0.03, 0.05));
    QRadialGradient round(point(lightFrom < 0 ? 0.35 : 0.65, 0.35), w * 0.75);
    round.setColorAt(0, lit(colour, 1.3));
    round.setColorAt(0.55, colour);
    round.setColorAt(1, lit(colour, 0.74));
    painter.setPen(Qt::NoPen);
    painter.setBrush(round);
    painter.drawPath(outline);
}

void paintArt(QPainter &painter, const QRectF &frame, const QColor &first, const QColor &second, quint64 seed)
{
    WorldRandom rng(seed);
    painter.fillRect(frame, rng.chance(0.5) ? QColor(60, 44, 34) : QColor(232, 226, 216));
    // From outside in: 2.5 cm of frame, 5 cm of pale border, then the image. A frame 0.6 m wide
    // leaves 0.6 - 0.05 - 0.1 = 0.45 m for it.
    const QRectF paper = frame.adjusted(0.025, 0.025, -0.025, -0.025);
    painter.fillRect(paper, QColor(247, 243, 236));
    const QRectF image = paper.adjusted(0.05, 0.05, -0.05, -0.05);
    painter.save();
    painter.setClipRect(image);
    painter.setPen(Qt::NoPen);
    if (rng.chance(0.5)) { // hills under a sun
        painter.fillRect(image, towards(second, Qt::white, 0.55));
        painter.setBrush(towards(second, QColor(230, 120, 70), 0.5));
        const double sun = image.height() * 0.14;
        painter.drawEllipse(image.topLeft() + QPointF(image.width() * rng.between(0.2, 0.8), image.height() * 0.32),
                            sun, sun);
        for (int hill = 0; hill < 4; ++hill) {
            // Each hill lies lower than the one before and is painted over it, so it seems nearer.
            // The first is set at 0.42 of the height and the sun reaches down to 0.46, so a hill
            // can cover its lower edge.
            const double y = image.top() + image.height() * (0.42 + hill * 0.15);
            QPainterPath shape(QPointF(image.left(), image.bottom()));
            shape.lineTo(image.left(), y + rng.between(-0.05, 0.08) * image.height());
            shape.cubicTo(image.left() + image.width() * 0.3, y - rng.between(0, 0.2) * image.height(),
                          image.left() + image.width() * 0.6, y + rng.between(0, 0.2) * image.height(), image.right(),
                          y);
            shape.lineTo(image.bottomRight());
            // From first to last hill the share of the first colour grows from 0.3 to 0.96 and the
            // white falls from 0.3 to 0.06, so far hills look hazy.
            painter.setBrush(towards(towards(second, first, 0.3 + hill * 0.22), Qt::white, 0.3 - hill * 0.08));
            painter.drawPath(shape);
        }
    } else { // cut paper
        painter.fillRect(image, QColor(241, 234, 222));
        for (int piece = 0; piece < 5; ++piece) {
            painter.setBrush(towards(piece % 2 ? first : second, Qt::white, rng.between(0, 0.4)));
            const QPointF centre =
                image.topLeft() + QPointF(image.width() * rng.fraction(), image.height() * rng.fraction());
            const double size = image.width() * rng.between(0.1, 0.32);
            if (rng.chance(0.5))
                painter.drawEllipse(centre, size, size * rng.between(0.5, 1.4));
            else
                painter.drawRoundedRect(QRectF(centre, QSizeF(size * 1.5, size)), size / 3, size / 3);
        }
    }
    painter.restore();
}

void paintOutside(QPainter &painter, const QRectF &pane, const WorldPhoto &photo, bool isEvening)
{
    // Derived from the photo's seed, so the view is repeatable for a photo without following the
    // sequence that photo.seed itself starts.
    WorldRandom rng(WorldRandom::seed(photo.seed, 30));
    painter.save();
    painter.setClipRect(pane);
    QLinearGradient sky(pane.topLeft(), pane.bottomLeft());
    sky.setColorAt(0, isEvening ? QColor(38, 52, 92) : QColor(178, 212, 240));
    sky.setColorAt(1, isEvening ? QColor(222, 146, 110) : QColor(250, 246, 236));
    painter.fillRect(pane, sky);
    const double horizon = pane.top() + pane.height() * 0.62;
    const QColor haze = isEvening ? QColor(70, 62, 92) : QColor(214, 222, 228);
    painter.setPen(Qt::NoPen);
    if (photo.isAtSea && rng.chance(0.7)) {
        painter.fillRect(QRectF(pane.left(), horizon, pane.width(), pane.height()),
                         isEvening ? QColor(52, 72, 104) : QColor(120, 178, 200));
    } else {
        for (double x = pane.left() - 0.1; x < pane.right();) {
            const double width = rng.between(0.16, 0.4);
            const double tall = rng.between(0.12, 0.5);
            // The blocks are as tall as the pane and run past its bottom, where the clip cuts
            // them, so just the roof line varies.
            painter.fillRect(QRectF(x, horizon - tall, width, pane.height()),
                             towards(haze, isEvening ? QColor(40, 36, 60) : QColor(202, 178, 152), rng.fraction()));
            x += width;
        }
    }
    const QColor leaves = isEvening ? QColor(38, 48, 56) : QColor(128, 156, 104);
    for (int tree = 0; tree < 7; ++tree) {
        painter.setBrush(lit(leaves, rng.between(0.85, 1.2)));
        const double size = rng.between(0.12, 0.3);
        painter.drawEllipse(QPointF(pane.left() + pane.width() * rng.fraction(), pane.bottom() - rng.between(0, 0.25)),
                            size, size * 0.9);
    }
    if (!isEvening)
        painter.fillRect(pane, QColor(255, 253, 246, 70)); // overexposed, as seen from indoors
    painter.restore();
}

void paintLeaves(QPainter &painter, QPointF foot, double size, quint64 seed)
{
    WorldRandom rng(seed);
    painter.setPen(Qt::NoPen);
    const QColor green = rng.chance(0.5) ? QColor(72, 104, 70) : QColor(92, 122, 82);
    for (int leaf = 0; leaf < 19; ++leaf) {
        const double lean = rng.between(-1.1, 1.1);
        // Leaning leaves are shorter: at the full 1.1 radians the factor is 1 - 1.1 * 0.3 = 0.67.
        const double length = size * rng.between(0.55, 1) * (1 - std::abs(lean) * 0.3);
        const QPointF tip = foot + QPointF(std::sin(lean) * length, -std::cos(lean) * length);
        // At right angles to the leaf. A quadratic curve goes only half way to its control point,
        // so the blade ends up 9 to 15 percent as wide as it is long.
        const QPointF side = QPointF(std::cos(lean), std::sin(lean)) * length * rng.between(0.09, 0.15);
        const QPointF middle = (foot + tip) / 2 + QPointF(0, -length * 0.08);
        QPainterPath blade(foot);
        blade.quadTo(middle + side, tip);
        blade.quadTo(middle - side, foot);
        painter.setBrush(lit(green, rng.between(0.75, 1.22)));
        painter.drawPath(blade);
    }
}
