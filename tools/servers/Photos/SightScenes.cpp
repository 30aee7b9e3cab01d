/*
 * Paints a museum, church, mosque, temple, garden, theatre, market hall or portrait, with one
 * function for each. Each function seeds a generator from the photo, sets up a stage with its
 * camera and works roughly from the far end towards the viewer, so the order of statements decides
 * what hides what. Fronts are drawn in metres on upright planes, solid parts as boxes, and domes,
 * people and the portrait as flat shapes in the picture. One generator serves the whole scene, so
 * inserting or moving a random draw alters what is drawn after it for the same seed.
 */
#include "servers/Photos/SightScenes.h"

#include "servers/Photos/Outdoors.h"
#include "servers/Photos/PhotoFacade.h"

#include <QPainterPath>

namespace {

// A wall that faces the viewer, painted in metres from its upper left corner.
void paintFront(PhotoStage &stage, const QRectF &wall, float z, const std::function<void(QPainter &)> &paint)
{
    // The rectangle is given with y up, so its top() is the height of the wall's foot and its
    // bottom() the upper edge. QRectF(-5, 1.4, 10, 9) starts at a height of 10.4 m, and from there
    // the painter's y runs down.
    stage.on({float(wall.left()), float(wall.bottom()), z}, {1, 0, 0}, {0, -1, 0}, paint);
}

// Makes a flat strip look like a cylinder: nearly even light over the first 35 percent, then a
// fall to 0.6 at the right edge.
QLinearGradient roundShade(const QColor &colour, double left, double right)
{
    QLinearGradient shade(left, 0, right, 0);
    shade.setColorAt(0, lit(colour, 1.1));
    shade.setColorAt(0.35, lit(colour, 1.04));
    shade.setColorAt(1, lit(colour, 0.6));
    return shade;
}

// Lays the ground and on it a field of slabs, 48 m wide and 19.2 m deep. The slabs use a generator
// of their own, so their 512 draws do not shift the caller's sequence.
void paintSquare(PhotoStage &stage, const QColor &stone, quint64 seed)
{
    // The near edge at z = -45 lies behind the cameras that squareStage sets up, the farthest of
    // which is at -41, so the ground runs out of the bottom of the picture.
    stage.fill({{-60, 0, -45}, {60, 0, -45}, {140, 0, 90}, {-140, 0, 90}}, stone);
    WorldRandom rng(seed);
    stage.on({-24, 0.01f, -18}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) { // slabs
        for (int row = 0; row < 16; ++row) {
            // Odd rows are shifted by half a slab, 0.75 m. A slab of 1.46 by 1.16 m in a cell of
            // 1.5 by 1.2 m leaves joints of 4 cm in which the ground shows.
            for (int column = 0; column < 32; ++column)
                painter.fillRect(QRectF(column * 1.5 + (row % 2) * 0.75 + 0.02, row * 1.2 + 0.02, 1.46, 1.16),
                                 QColor(255, 246, 230, rng.below(36)));
        }
    });
}

// Paints people from back to front, 1.1 m apart in depth. With count = 7 and nearest = -17 the
// first stands at z = -9.3 and the last at -15.9. Choose `nearest` so that it lies in front of the
// camera.
void paintWalkers(PhotoStage &stage, int count, float nearest, WorldRandom &rng)
{
    for (int walker = 0; walker < count; ++walker) {
        const float x = float(rng.between(-9, 9)), z = nearest + float(count - walker) * 1.1f;
        const QColor coat = QColor::fromHsv(rng.below(360), 70 + rng.below(90), 90 + rng.below(130));
        stage.shadowUnder({x - 0.25f, 0, z - 0.1f}, {x + 0.25f, 1, z + 0.3f}, 0.35);
        const double metre = stage.scaleAt({x, 0, z});
        const QPointF foot = stage.at({x, 0, z});
        stage.inFront([&](QPainter &painter) {
            painter.setPen(Qt::NoPen);
            // From here the origin is at the feet and one unit is a metre, with y down: legs up to
            // 0.85 m, coat to 1.48, top of the head at 1.76.
            painter.translate(foot);
            painter.scale(metre, metre);
            painter.setBrush(QColor(58, 54, 70));
            painter.drawRoundedRect(QRectF(-0.17, -0.85, 0.14, 0.85), 0.06, 0.06);
            painter.drawRoundedRect(QRectF(0.03, -0.85, 0.14, 0.85), 0.06, 0.06);
            painter.setBrush(coat);
            painter.drawRoundedRect(QRectF(-0.25, -1.48, 0.5, 0.78), 0.18, 0.18);
            painter.setBrush(lit(QColor(0xd8a47f), rng.between(0.6, 1.1)));
            painter.drawEllipse(QPointF(0, -1.62), 0.12, 0.14);
        });
    }
}

// x is the column's axis; top and bottom are the painter's downward metres, so top is the smaller
// number.
void paintColumn(QPainter &painter, double x, double top, double bottom, const QColor &stone)
{
    constexpr double half = 0.5;
    painter.fillRect(QRectF(x - half, top, 2 * half, bottom - top), roundShade(stone, x - half, x + half));
    // Five grooves from -0.35 to 0.35. They stop 0.4 m short of both ends to leave room for
    // capital and base.
    for (double groove = -0.35; groove < 0.4; groove += 0.175)
        painter.fillRect(QRectF(x + groove, top + 0.4, 0.03, bottom - top - 0.8), QColor(60, 48, 50, 44));
    painter.fillRect(QRectF(x - half - 0.18, top, 2 * half + 0.36, 0.4), lit(stone, 1.12));
    painter.fillRect(QRectF(x - half - 0.14, bottom - 0.3, 2 * half + 0.28, 0.3), lit(stone, 1.06));
}

// Fills an opening that ends in a half circle as wide as itself, so the height must be at least
// half the width.
void paintArch(QPainter &painter, const QRectF &opening, const QBrush &brush)
{
    QPainterPath arch;
    arch.moveTo(opening.bottomLeft());
    arch.lineTo(opening.left(), opening.top() + opening.width() / 2);
    // Qt counts angles counter-clockwise from three o'clock, so a sweep of -180 from 180 leads
    // from the left side over the top to the right. In an opening of 1.5 by 4 m the arc takes the
    // upper 0.75 m.
    arch.arcTo(QRectF(opening.topLeft(), QSizeF(opening.width(), opening.width())), 180, -180);
    arch.lineTo(opening.bottomRight());
    painter.fillPath(arch, brush);
}

// foot is the centre of the dome's base. The dome is a flat half disc sized by scaleAt, and its
// highlight moves to the side given by lightFrom, so that has to be set before.
void paintDome(PhotoStage &stage, QVector3D foot, double radius, const QColor &colour)
{
    const double metre = stage.scaleAt(foot);
    const QPointF base = stage.at(foot);
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        QRadialGradient shade(base + QPointF(stage.lightFrom * 0.4, -0.7) * radius * metre, radius * metre * 1.6);
        shade.setColorAt(0, lit(colour, 1.45));
        shade.setColorAt(0.5, colour);
        shade.setColorAt(1, lit(colour, 0.5));
        painter.setBrush(shade);
        const QRectF ball(base - QPointF(radius, radius * 1.02) * metre, QSizeF(2 * radius, 2.04 * radius) * metre);
        // drawPie counts in sixteenths of a degree; 0 to 180 degrees is the upper half, and
        // nothing is painted below the base.
        painter.drawPie(ball, 0, 180 * 16);
        painter.setBrush(QColor(222, 184, 96));
        // The rod begins 0.05 m inside the dome so that no gap shows. Its size is in metres and
        // does not grow with the radius.
        painter.drawRect(QRectF(base.x() - 0.06 * metre, ball.top() - 1.3 * metre, 0.12 * metre, 1.35 * metre));
        painter.drawEllipse(QPointF(base.x(), ball.top() - 0.5 * metre), 0.2 * metre, 0.2 * metre);
    });
}

// The camera for the four buildings on a square: at eye height, `away` metres before z = 0, with
// the horizon at 0.74 from the top so that tall fronts get most of the picture. The braced return
// builds the stage in the caller's variable, which is needed because its QPainter cannot be
// copied.
PhotoStage squareStage(QImage &picture, WorldRandom &rng, float away)
{
    return {picture, {{float(rng.between(-5, 5)), 1.7f, -away}, rng.between(-5, 5), 0.82, 0.74}};
}

// Cuts the beard out of an ellipse slightly larger than the face in paintPortrait, so that it
// covers the edge of the jaw, and leaves a hole for the mouth. If that face moves from (600, 415),
// these numbers must follow.
void paintBeard(QPainter &painter, const QColor &hair)
{
    QPainterPath face, beard;
    face.addEllipse(QPointF(600, 415), 150, 190);
    beard.addRect(QRectF(440, 470, 320, 150));
    QPainterPath mouth;
    mouth.addEllipse(QPointF(600, 500), 50, 26);
    painter.fillPath(face & (beard - mouth), lit(hair, 0.95));
}

// Expects the caller to have switched the pen off. The eyes sit 55 units to either side of the
// face's middle at x = 600, and paintGlasses uses the same two centres.
void paintEyes(QPainter &painter, const QColor &hair)
{
    for (const double x : {545.0, 655.0}) {
        painter.setBrush(QColor(250, 248, 244));
        painter.drawEllipse(QPointF(x, 405), 19, 11);
        painter.setBrush(QColor(58, 42, 34));
        painter.drawEllipse(QPointF(x, 405), 9, 10);
        painter.setBrush(lit(hair, 0.8));
        painter.drawRoundedRect(QRectF(x - 27, 371, 54, 9), 5, 5);
    }
}

// Leaves the brush as it finds it. paintPortrait has just set NoBrush for the mouth; with any
// other brush the lenses would be filled in. The bridge joins the inner rims at 545 + 40 and 655 -
// 40.
void paintGlasses(QPainter &painter)
{
    painter.setPen(QPen(QColor(44, 40, 44), 6));
    painter.drawEllipse(QPointF(545, 407), 40, 36);
    painter.drawEllipse(QPointF(655, 407), 40, 36);
    painter.drawLine(QPointF(585, 404), QPointF(615, 404));
}

} // namespace

void paintMuseum(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage = squareStage(picture, rng, 29);
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, false);
    const QRgb stones[] = {0xe6dac2, 0xd9cbb4, 0xe3d2b8, 0xcfc8bd};
    const QColor stone(rng.of(stones));
    paintSquare(stage, lit(stone, 0.82), photo.seed);
    // Six or eight columns at 2.7 m each make half 8.1 or 10.8 m. Wings, steps, gable and trees
    // are all placed from half.
    const int columns = 6 + 2 * rng.below(2);
    const float half = float(columns) * 1.35f, high = 9, floor = 1.4f;

    // The dome stands far back at z = 9 and is painted first, so that the front can hide its foot.
    if (rng.chance(0.5))
        paintDome(stage, {0, floor + high + 3.4f, 9}, 5, QColor(118, 158, 146));
    for (const float side : {-1.f, 1.f}) { // wings
        const QRectF wing(side < 0 ? -half - 13.0 : double(half), 0, 13, 8);
        paintFront(stage, wing, 3, [&](QPainter &painter) {
            // The wing on the side the light comes from is the brighter one.
            painter.fillRect(QRectF(0, 0, 13, 8), lit(stone, side == stage.lightFrom ? 1.02 : 0.84));
            painter.fillRect(QRectF(-0.2, 0, 13.4, 0.5), lit(stone, 1.1));
            for (double x = 1.4; x < 12; x += 2.9)
                paintArch(painter, QRectF(x, 2, 1.5, 4), QColor(74, 84, 104));
        });
    }
    // Set back by 2.4 m and much darker than the stone, so that the columns painted later stand
    // out against a shaded porch.
    paintFront(stage, QRectF(-half, floor, 2 * half, high), 2.4f, [&](QPainter &painter) { // behind the columns
        painter.fillRect(QRectF(0, 0, 2 * half, high), lit(stone, 0.58));
        painter.fillRect(QRectF(half - 1.3, high - 5, 2.6, 5), QColor(74, 48, 40));
    });
    // Each step is 0.28 m high and lies 0.28 m further in at the front and at both sides; the
    // fifth ends at floor = 1.4. Going upwards lets a step cover the part of the lower one on
    // which it rests.
    for (int step = 0; step < 5; ++step) {
        const auto up = float(step) * floor / 5;
        stage.box({-half - 1.5f + up, up, -2.4f + up}, {half + 1.5f - up, up + floor / 5, 3}, lit(stone, 1.04));
    }
    paintFront(stage, QRectF(-half, floor, 2 * half, high), 0, [&](QPainter &painter) {
        // The 0.5 puts each axis in the middle of its 2.7 m, so the first column stands 1.35 m
        // from the edge.
        for (int column = 0; column < columns; ++column)
            paintColumn(painter, (column + 0.5) * 2 * half / columns, 0, high, stone);
    });
    stage.box({-half - 0.3f, floor + high, -0.4f}, {half + 0.3f, floor + high + 1.3f, 3}, stone);
    const float eaves = floor + high + 1.3f;
    // The gable, then a smaller and darker triangle 2 cm in front of it, which leaves a light
    // frame all round.
    stage.fill({{-half - 0.7f, eaves, -0.5f}, {half + 0.7f, eaves, -0.5f}, {0, eaves + 3.1f, -0.5f}}, lit(stone, 1.12));
    stage.fill({{-half + 1.2f, eaves + 0.35f, -0.52f}, {half - 1.2f, eaves + 0.35f, -0.52f}, {0, eaves + 2.4f, -0.52f}},
               lit(stone, 0.78));
    // Adding 90 keeps the number positive, as converting a negative float to an unsigned type is
    // undefined. It also gives the two trees different seeds: with half = 10.8 the offsets are 73
    // and 106.
    for (const float x : {-half - 6, half + 6})
        paintTree(stage, {x, 0, -3}, rng.between(5, 7), false, photo.seed + quint64(x + 90));
    paintWalkers(stage, 7, -17, rng);
}

void paintChurch(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage = squareStage(picture, rng, 41);
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, false);
    // The draw takes place only if the photo is not warm, so a warm church uses one random number
    // fewer from here on.
    const QColor stone = photo.isWarm ? QColor(0xefe3cc) : QColor(rng.chance(0.4) ? 0xa8654c : 0xcfc3ae);
    const QColor roof = photo.isWarm ? QColor(0xb8694a) : QColor(0x5f7a78);
    paintSquare(stage, QColor(178, 170, 160), photo.seed);
    const float side = rng.chance(0.5) ? 1 : -1;
    const float width = 11, high = 9, tower = 5;

    // The roof climbs from 9 m at the front to 14 m at z = 12. The front is painted over it, so it
    // shows only beside the sloping gable.
    stage.fill({{-width / 2, high, 0}, {width / 2, high, 0}, {width / 2, high + 5, 12}, {-width / 2, high + 5, 12}},
               roof);
    paintFront(stage, QRectF(-width / 2, 0, width, high + 6), 0, [&](QPainter &painter) {
        // The gable takes the upper 6 m of a front 15 m high: y = 6 is the eaves at 9 m, and y =
        // 15 is the ground.
        const double top = 6;
        painter.setPen(Qt::NoPen);
        painter.setBrush(stone);
        painter.drawPolygon(QPolygonF{{0, top}, {width / 2, 0}, {width, top}, {width, top + high}, {0, top + high}});
        painter.setPen(QPen(lit(stone, 1.15), 0.45));
        painter.drawPolyline(QPolygonF{{-0.3, top + 0.2}, {width / 2, -0.1}, {width + 0.3, top + 0.2}});
        painter.setPen(QPen(lit(stone, 0.8), 0.3));
        painter.setBrush(QColor(66, 74, 110));
        painter.drawEllipse(QPointF(width / 2, 6), 1.7, 1.7);
        for (int petal = 0; petal < 8; ++petal) { // the rose window
            // 0.785 is close to a quarter of pi, which spreads the eight petals evenly 1 m from
            // the centre, while the hue goes round in steps of 45.
            const double angle = petal * 0.785;
            painter.setPen(Qt::NoPen);
            painter.setBrush(QColor::fromHsv(petal * 45, 130, 210));
            painter.drawEllipse(QPointF(width / 2 + std::cos(angle), 6 + std::sin(angle)), 0.36, 0.36);
        }
        paintArch(painter, QRectF(width / 2 - 1.7, top + high - 5.4, 3.4, 5.4), lit(stone, 0.72));
        paintArch(painter, QRectF(width / 2 - 1.2, top + high - 4.7, 2.4, 4.7), QColor(86, 54, 40));
        // After a window 1.2 m wide, width - 2.4 leaves 1.2 m to the right edge, the same as on
        // the left.
        for (const double x : {1.2, width - 2.4})
            paintArch(painter, QRectF(x, top + 2.5, 1.2, 4), QColor(70, 82, 112));
    });
    // Puts the tower against the side of the nave: from 5.5 to 10.5 m with side = 1, from -10.5 to
    // -5.5 with side = -1.
    const float left = side * (width / 2 + tower / 2) - tower / 2, peak = 16;
    stage.box({left, 0, -0.4f}, {left + tower, peak, tower}, stone);
    paintFront(stage, QRectF(left, 0, tower, peak), -0.42f, [&](QPainter &painter) {
        for (const double y : {5.4, 10.6})
            painter.fillRect(QRectF(-0.1, y, tower + 0.2, 0.25), lit(stone, 1.14));
        for (const double x : {0.9, 2.9})
            paintArch(painter, QRectF(x, 1.2, 1.2, 3.4), QColor(58, 52, 62));
        painter.setPen(QPen(QColor(60, 50, 50), 0.12));
        painter.setBrush(QColor(250, 244, 226));
        painter.drawEllipse(QPointF(tower / 2, 8), 1.15, 1.15);
        painter.drawLine(QPointF(tower / 2, 8), QPointF(tower / 2, 7.2));
        painter.drawLine(QPointF(tower / 2, 8), QPointF(tower / 2 + 0.55, 8.3));
    });
    // A warm photo gets a low roof of 3.5 m on the tower, any other a spire of 8.5 m.
    const float middle = left + tower / 2, tip = peak + (photo.isWarm ? 3.5f : 8.5f);
    stage.fill({{left - 0.3f, peak, -0.6f}, {left + tower + 0.3f, peak, -0.6f}, {middle, tip, 2}}, lit(roof, 1.1));
    // Darkens the half next to the nave, so the flat triangle looks like a pyramid with an edge.
    // It has to follow the full triangle that it shades.
    stage.fill({{middle, tip, 2}, {side < 0 ? left + tower + 0.3f : left - 0.3f, peak, -0.6f}, {middle, peak, -0.6f}},
               lit(roof, 0.82));
    for (const float x : {-14.f, 13.f})
        paintTree(stage, {x, 0, -2}, rng.between(6, 9), false, photo.seed + quint64(x + 90));
    paintWalkers(stage, 5, -26, rng);
}

void paintMosque(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage = squareStage(picture, rng, 36);
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, false);
    const QRgb stones[] = {0xe9dcc4, 0xdcc9a8, 0xeee8de};
    const QColor stone(rng.of(stones));
    const QColor lead = rng.chance(0.5) ? QColor(0x8796a0) : QColor(0x5f9a94);
    paintSquare(stage, lit(stone, 0.85), photo.seed);
    const float half = 10, high = 8;
    for (const float x : {-half - 2.2f, half + 2.2f}) { // minarets
        // Two boxes centred on z = 2, the upper one slimmer. The balcony from 12.6 to 13.3 m
        // covers the joint at 13.
        for (const auto &[from, to, width] : {std::tuple(0.f, 13.f, 0.95f), {13.f, 19.f, 0.7f}})
            stage.box({x - width, from, 2 - width}, {x + width, to, 2 + width}, stone);
        stage.box({x - 1.35f, 12.6f, 0.7f}, {x + 1.35f, 13.3f, 3.3f}, lit(stone, 1.1));
        stage.fill({{x - 0.9f, 19, 1}, {x + 0.9f, 19, 1}, {x, 23, 2}}, lead);
    }
    // Drum and domes come before the main block although they stand on its roof. Seen from 1.7 m
    // above the ground, the front edge of the roof hides their feet, and painting the block over
    // them gives that effect.
    stage.box({-5.5f, high, 6}, {5.5f, high + 2.4f, 14}, lit(stone, 0.94));
    paintDome(stage, {0, high + 2.4f, 9}, 6, lead);
    for (const float x : {-7.2f, 7.2f})
        paintDome(stage, {x, high, 3}, 2.5, lead);
    stage.box({-half, 0, 0}, {half, high, 14}, stone);
    paintFront(stage, QRectF(-half, 0, 2 * half, high), -0.02f, [&](QPainter &painter) {
        painter.fillRect(QRectF(-0.2, 0, 2 * half + 0.4, 0.5), lit(stone, 1.14));
        for (int bay = 0; bay < 5; ++bay) {
            // Five bays at intervals of 3.8 m, with the taller entrance in the middle. The second
            // arch is inset by 0.35 m at the sides and 0.5 m at the top, so the first remains as a
            // frame; both end on the ground at y = high.
            const double x = 0.7 + bay * 3.8, tall = bay == 2 ? 6.8 : 5.4;
            paintArch(painter, QRectF(x, high - tall, 3.2, tall), lit(stone, 0.8));
            paintArch(painter, QRectF(x + 0.35, high - tall + 0.5, 2.5, tall - 0.5),
                      bay == 2 ? QColor(62, 92, 96) : QColor(86, 74, 78));
        }
        for (double x = 0.2; x < 2 * half; x += 0.8) // tiles
            painter.fillRect(QRectF(x, 0.65, 0.5, 0.5), QColor(58, 128, 150, 190));
    });
    paintWalkers(stage, 8, -22, rng);
}

void paintTemple(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage = squareStage(picture, rng, 34);
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, false);
    paintSquare(stage, QColor(190, 184, 172), photo.seed);
    // Eleven trees from x = -30 to 30 form a backdrop at z = 14, behind the building, and so are
    // painted before it.
    for (float x = -30; x < 31; x += 6)
        paintTree(stage, {x, 0, 14}, rng.between(9, 13), false, photo.seed + quint64(x + 90));
    const QColor timber = rng.chance(0.6) ? QColor(0xb4503a) : QColor(0x6e4a38), tiles(0x56646a);
    const int storeys = 2 + rng.below(2);
    // The height at which the next storey starts. The first stands on the 1 m terrace and its wall
    // ends at 4.6; the second starts at 5.8, part of the way up the roof between them, which
    // reaches 6.6. Painted later, the second wall covers that part of the roof.
    float floor = 1;
    stage.box({-9, 0, -1.5f}, {9, 1, 8}, QColor(176, 170, 160));
    for (int storey = 0; storey < storeys; ++storey) {
        const float half = 7 - float(storey) * 1.7f, high = 3.6f;
        stage.box({-half, floor, 0}, {half, floor + high, 6}, QColor(244, 236, 220));
        paintFront(stage, QRectF(-half, floor, 2 * half, high), -0.02f, [&](QPainter &painter) {
            const int posts = 6;
            // Seven posts for six gaps. Taking off a post's own width of 0.4 m makes the last one
            // end flush with the wall.
            for (int post = 0; post <= posts; ++post)
                painter.fillRect(QRectF((2 * half - 0.4) * post / posts, 0, 0.4, high), timber);
            painter.fillRect(QRectF(0, 0.5, 2 * half, 0.3), timber);
            painter.fillRect(QRectF(half - 1.1, 0.9, 2.2, high - 0.9), QColor(70, 48, 40));
        });
        floor += high;
        const float eaves = half + 2.3f;
        // The eaves reach 2.3 m beyond the walls and 1.8 m in front of them; the ridge is at z =
        // 2. These corners are projected first, and the curves between them are drawn in picture
        // units, where y grows downwards.
        const QPointF left = stage.at({-eaves, floor - 0.3f, -1.8f}), right = stage.at({eaves, floor - 0.3f, -1.8f});
        const QPointF upperLeft = stage.at({-half + 0.9f, floor + 2, 2}),
                      upperRight = stage.at({half - 0.9f, floor + 2, 2});
        stage.inFront([&](QPainter &painter) { // the roof curves up at its corners
            // Half a metre at this depth. The corners rise by it and the middle of the eaves sinks
            // by 0.4 of it, which gives the upward sweep.
            const double lift = 0.5 * stage.scaleAt({0, floor, 0});
            QPainterPath roof(left - QPointF(0, lift));
            roof.quadTo(QPointF(left.x() * 0.75 + right.x() * 0.25, left.y() + lift),
                        (left + right) / 2 + QPointF(0, lift * 0.4));
            roof.quadTo(QPointF(left.x() * 0.25 + right.x() * 0.75, right.y() + lift), right - QPointF(0, lift));
            roof.quadTo(QPointF(upperRight.x(), (right.y() + upperRight.y()) / 2), upperRight);
            roof.lineTo(upperLeft);
            roof.quadTo(QPointF(upperLeft.x(), (left.y() + upperLeft.y()) / 2), left - QPointF(0, lift));
            QLinearGradient shade(0, upperLeft.y(), 0, left.y());
            shade.setColorAt(0, lit(tiles, 1.25));
            shade.setColorAt(1, lit(tiles, 0.75));
            painter.fillPath(roof, shade);
            painter.setPen(QPen(QColor(214, 176, 92), 0.12 * stage.scaleAt({0, floor, 0})));
            painter.drawLine(upperLeft, upperRight);
        });
        floor += 1.2f;
    }
    for (const float x : {-6.f, 6.f}) { // stone lanterns
        stage.box({x - 0.25f, 0, -6}, {x + 0.25f, 1.3f, -5.5f}, QColor(150, 148, 142));
        stage.box({x - 0.5f, 1.3f, -6.25f}, {x + 0.5f, 1.9f, -5.25f}, QColor(166, 162, 154));
        // Centred just in front of the lantern's face, which is at z = -6.25.
        stage.glow({x, 1.6f, -6.3f}, 0.9, QColor(255, 200, 120, 110));
    }
    paintWalkers(stage, 4, -19, rng);
}

void paintGarden(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage(picture, {{0, 2.2f, -4}, rng.between(-4, 4), 0.8, 0.5});
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, false);
    const QColor lawn = photo.isWarm ? QColor(0x8ba65a) : QColor(0x78a35a);
    stage.fill({{-60, 0, -3.4f}, {60, 0, -3.4f}, {200, 0, 160}, {-200, 0, 160}}, lawn);
    // Twenty-two trees from x = -52 to 53, at depths of 62, 58 and 54 m in turn so that they do
    // not form a straight row.
    for (int tree = 0; tree < 22; ++tree)
        paintTree(stage, {-52 + float(tree) * 5, 0, 62 - float(tree % 3) * 4}, rng.between(8, 15), false,
                  photo.seed + quint64(tree));
    const float side = rng.chance(0.5) ? 1 : -1;
    // Only the centre of the pond is projected; its size is fixed in picture units. It shares its
    // side with the flowers, while the bench and the bend of the path take the other.
    const QPointF pond = stage.at({side * 7, 0, 19});
    stage.inFront([&](QPainter &painter) {
        painter.setPen(QPen(QColor(206, 196, 172), 9));
        QLinearGradient water(0, pond.y() - 40, 0, pond.y() + 40);
        water.setColorAt(0, QColor(110, 146, 132));
        water.setColorAt(1, QColor(168, 208, 226));
        painter.setBrush(water);
        painter.drawEllipse(pond, 250, 36);
        painter.setPen(Qt::NoPen);
        for (int ripple = 0; ripple < 40; ++ripple) {
            painter.setBrush(QColor(255, 255, 255, 60));
            const double y = rng.between(-26, 26);
            painter.drawEllipse(pond + QPointF(rng.between(-190, 190), y), rng.between(8, 30), 1.2);
        }
    });
    // The path goes out along one edge and back along the other, with curves drawn between
    // projected points. It is 3.4 m wide at z = -2 and 1.6 m at z = 55, so it narrows faster than
    // perspective alone would make it. The nearest points must stay ahead of the camera at -4.
    QPainterPath path(stage.at({-side * 0.5f - 1.6f, 0, -2}));
    path.quadTo(stage.at({-side * 3 - 1, 0, 12}), stage.at({side * 1.f, 0, 55}));
    path.lineTo(stage.at({side * 1.f + 1.6f, 0, 55}));
    path.quadTo(stage.at({-side * 3 + 1.6f, 0, 12}), stage.at({-side * 0.5f + 1.8f, 0, -2}));
    stage.inFront([&](QPainter &painter) { painter.fillPath(path, QColor(226, 208, 176)); });
    // Adding 50 keeps the numbers positive, and the resulting offsets of 38 to 65 do not meet the
    // 0 to 21 of the trees in the background.
    for (const float x : {-12.f, -8.f, 11.f, 15.f})
        paintTree(stage, {x, 0, 15 + float(rng.between(0, 10))}, rng.between(6, 9), false,
                  photo.seed + quint64(x + 50));
    const int hue = rng.below(360);
    // Rows go from far to near, so that nearer flowers overlap those behind them.
    for (float z = 13; z > 1.5f; z -= 0.35f) { // flowers beside the path
        for (int flower = 0; flower < 14; ++flower) {
            const QVector3D place(side * float(rng.between(2.2, 5)), float(rng.between(0.1, 0.5)), z);
            const QPointF at = stage.at(place);
            const double size = stage.scaleAt(place) * 0.07;
            stage.inFront([&](QPainter &painter) {
                painter.setPen(Qt::NoPen);
                painter.setBrush(lit(QColor(0x5c8a46), rng.between(0.7, 1.2)));
                painter.drawEllipse(at + QPointF(0, size * 2), size * 1.5, size * 1.8);
                // The hues stay within 60 degrees of one base, so the bed keeps to related
                // colours. The modulo brings sums above 359 back into the range that fromHsv
                // accepts.
                painter.setBrush(QColor::fromHsv((hue + rng.below(60)) % 360, 60 + rng.below(130), 245));
                painter.drawEllipse(at, size, size * 0.85);
            });
        }
    }
    const float bench = -side * 4.2f;
    stage.shadowUnder({bench - 0.9f, 0, 6}, {bench + 0.9f, 0.5f, 6.6f}, 0.4);
    stage.box({bench - 0.9f, 0.42f, 6}, {bench + 0.9f, 0.5f, 6.5f}, QColor(0x8a5f40));
    stage.box({bench - 0.9f, 0.55f, 6.5f}, {bench + 0.9f, 0.95f, 6.56f}, QColor(0x9a6c48));
    // The legs are 0.06 m wide, so these offsets put their outer sides at -0.8 and 0.8, evenly
    // under the seat.
    for (const float leg : {-0.8f, 0.74f})
        stage.box({bench + leg, 0, 6.05f}, {bench + leg + 0.06f, 0.42f, 6.45f}, QColor(50, 50, 54));
}

void paintTheatre(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage(picture, {{float(rng.between(-3, 3)), 1.7f, -17}, rng.between(-5, 5), 0.82, 0.74});
    paintSky(stage, rng, true);
    stage.fill({{-60, 0, -16}, {60, 0, -16}, {90, 0, 60}, {-90, 0, 60}}, QColor(66, 60, 78));
    for (const int side : {-1, 0, 1}) {
        // side + 2 turns -1, 0 and 1 into 1, 2 and 3, so no negative number is converted and each
        // house gets a different seed.
        PhotoFacade house = PhotoFacade::of(WorldRandom::seed(photo.seed, quint64(side + 2)), FacadeStyle::Stone);
        house.floors = side == 0 ? 4 : 3;
        // All three get the same bays. `left` places a house by a multiple of its own width, so
        // they meet edge to edge only while their widths agree.
        house.bays = 5;
        house.bay = 2.8;
        house.wall = towards(house.wall, side == 0 ? QColor(150, 84, 66) : QColor(70, 60, 96), 0.5);
        const double left = side * house.width() - house.width() / 2;
        paintFront(stage, QRectF(left, 0, house.width(), house.height()), 0,
                   [&](QPainter &painter) { house.paint(painter, true); });
    }
    const QColor lamp(255, 214, 140);
    stage.box({-5.5f, 3.6f, -2.6f}, {5.5f, 4.9f, 0}, QColor(96, 30, 38));
    paintFront(stage, QRectF(-5.5, 3.6, 11, 1.3), -2.62f, [&](QPainter &painter) {
        painter.fillRect(QRectF(0.3, 0.25, 10.4, 0.8), QColor(255, 244, 214));
        for (double letter = 1.2; letter < 9.6; letter += 0.42) { // too far away to read
            // About one letter in six is left out, which breaks the row up into words.
            if (!rng.chance(0.16))
                painter.fillRect(QRectF(letter, 0.42, 0.26, 0.46), QColor(90, 26, 34));
        }
        painter.setPen(Qt::NoPen);
        painter.setBrush(lamp);
        for (double x = 0.15; x < 11; x += 0.45) {
            painter.drawEllipse(QPointF(x, 0.11), 0.08, 0.08);
            painter.drawEllipse(QPointF(x, 1.2), 0.08, 0.08);
        }
    });
    // Doors and posters lie behind the canopy but are painted after it. They do not run into it:
    // they end at 3.5 m, and from an eye height of 1.7 m the canopy's lower front edge, at 3.6 m
    // and much nearer, appears higher up.
    paintFront(stage, QRectF(-5, 0, 10, 3.5), -0.05f, [&](QPainter &painter) {
        // Three lit doors, starting at 2.6, 4.25 and 5.9 m, which centres them in the 10 m front.
        for (double x = 2.6; x < 7; x += 1.65) {
            painter.fillRect(QRectF(x, 0.5, 1.5, 3), QColor(255, 206, 130));
            painter.fillRect(QRectF(x + 0.68, 0.5, 0.12, 3), QColor(110, 56, 40));
        }
        for (const double x : {0.5, 8.2}) {
            painter.fillRect(QRectF(x - 0.1, 0.5, 1.5, 2.1), QColor(214, 170, 96));
            painter.fillRect(QRectF(x, 0.6, 1.3, 1.9), QColor::fromHsv(rng.below(360), 150, 150));
            painter.setPen(Qt::NoPen);
            painter.setBrush(QColor(255, 236, 200, 200));
            painter.drawEllipse(QPointF(x + 0.65, 1.3), 0.32, 0.42);
        }
    });
    for (float x = -4; x < 5; x += 2)
        stage.glow({x, 3.4f, -1.4f}, 2.6, QColor(255, 190, 110, 120));
    // Light from the entrance on the ground, 12 m wide at the wall and 18 m at z = -9. It belongs
    // after the ground and before the walkers, who would otherwise be tinted as well.
    stage.softly(
        24, [&] { stage.fill({{-6, 0, 0}, {6, 0, 0}, {9, 0, -9}, {-9, 0, -9}}, QColor(255, 186, 104, 130)); },
        QPainter::CompositionMode_Screen);
    paintWalkers(stage, 8, -8.5f, rng);
}

void paintMarket(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    // The camera stands at z = -2, and the floor, walls and roof start at -1.6, just ahead of it.
    // An end wall at z = 60 closes the hall, so no sky is painted.
    PhotoStage stage(picture, {{0, 1.7f, -2}, rng.between(-4, 4), 0.7, 0.48});
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    // A hall with an iron roof.
    stage.fill({{-9, 0, -1.6f}, {9, 0, -1.6f}, {9, 0, 60}, {-9, 0, 60}}, QColor(186, 172, 156));
    for (const float side : {-9.f, 9.f})
        stage.fill({{side, 0, -1.6f}, {side, 8, -1.6f}, {side, 8, 60}, {side, 0, 60}}, QColor(222, 206, 182));
    // The two slopes get different tones so that the ridge between them can be seen.
    stage.fill({{-9, 8, -1.6f}, {0, 11, -1.6f}, {0, 11, 60}, {-9, 8, 60}}, QColor(176, 208, 222));
    stage.fill({{9, 8, -1.6f}, {0, 11, -1.6f}, {0, 11, 60}, {9, 8, 60}}, QColor(214, 234, 240));
    stage.fill({{-9, 0, 60}, {9, 0, 60}, {9, 8, 60}, {0, 11, 60}, {-9, 8, 60}}, QColor(246, 240, 224));
    // Iron frames every 5 m, from far to near. The pen is 0.16 m scaled at the frame's own depth,
    // so distant frames come out thin.
    for (float z = 58; z > 0; z -= 5) {
        const double width = 0.16 * stage.scaleAt({0, 9, z});
        stage.inFront([&](QPainter &painter) {
            painter.setPen(QPen(QColor(62, 92, 88), width));
            painter.drawPolyline(QPolygonF{stage.at({-9, 0, z}), stage.at({-9, 8, z}), stage.at({0, 11, z}),
                                           stage.at({9, 8, z}), stage.at({9, 0, z})});
        });
    }
    const QRgb cloths[] = {0xc0503c, 0x3f7f74, 0xd99a3c, 0x4a6f9c, 0x8a4a6a};
    const QRgb fruits[] = {0xd8432f, 0xe89a2c, 0xf1c93b, 0x7fa63c, 0x8c3f6b, 0xd9713a, 0xb9c65a};
    // Ten pairs of stalls from z = 40 to 2.2. A stall is 3 m deep, which leaves 1.2 m before the
    // next. Each pair is finished, goods and awning included, before the nearer one is begun.
    for (float z = 40; z > 1; z -= 4.2f) {
        for (const float side : {-1.f, 1.f}) {
            // On the left side inner is the larger number, so the two are sorted for the calls
            // that take a low and a high corner.
            const float inner = side * 2.3f, outer = side * 5.4f, left = std::min(inner, outer),
                        right = std::max(inner, outer);
            stage.shadowUnder({left, 0, z}, {right, 1, z + 3}, 0.4);
            stage.box({left, 0, z}, {right, 0.8f, z + 3}, QColor(150, 108, 74));
            // Crates go from the back of the table forwards, 0.74 m apart: the first spans z + 2.3
            // to z + 2.9, the last z + 0.08 to z + 0.68. A crate holds one colour of fruit, shaded
            // anew for each piece.
            for (int crate = 0; crate < 4; ++crate) {
                const QColor fruit(rng.of(fruits));
                for (int piece = 0; piece < 46; ++piece) {
                    const QVector3D at(inner + side * float(rng.between(0.1, 1.3)), 0.86f + float(rng.between(0, 0.16)),
                                       z + 2.9f - float(crate) * 0.74f - float(rng.between(0, 0.6)));
                    const double size = 0.085 * stage.scaleAt(at);
                    const QPointF centre = stage.at(at);
                    stage.inFront([&](QPainter &painter) {
                        painter.setPen(Qt::NoPen);
                        painter.setBrush(lit(fruit, rng.between(0.75, 1.2)));
                        painter.drawEllipse(centre, size, size);
                    });
                }
            }
            const QColor cloth(rng.of(cloths));
            for (int stripe = 0; stripe < 8; ++stripe) { // the awning
                // Eight stripes of 0.4 m cover 3.2 m, slightly more than the table. The awning
                // falls from 3.3 m on the outside to 2.5 m at the aisle, where a darker strip
                // hangs down to 2.2 m.
                const float near = z + float(stripe) * 0.4f, far = near + 0.4f;
                stage.fill({{inner, 2.5f, near}, {outer, 3.3f, near}, {outer, 3.3f, far}, {inner, 2.5f, far}},
                           stripe % 2 ? cloth : QColor(250, 244, 230));
                stage.fill({{inner, 2.5f, near}, {inner, 2.5f, far}, {inner, 2.2f, far}, {inner, 2.2f, near}},
                           lit(stripe % 2 ? cloth : QColor(250, 244, 230), 0.86));
            }
            stage.glow({side * 3, 2.3f, z + 1.5f}, 1.2, QColor(255, 214, 150, 90));
        }
        // Admits the rows from 27.4 to 6.4. For a single walker paintWalkers adds 1.1 m, which
        // puts this one at z - 0.9, in the gap before the row. Being painted inside the loop,
        // walkers can be covered by nearer stalls.
        if (z < 30 && z > 6) {
            const float before = z - 2;
            paintWalkers(stage, 1, before, rng);
        }
    }
}

void paintPortrait(const WorldPhoto &photo, QImage &picture)
{
    constexpr QRgb skins[] = {0xf2cfb2, 0xe0ac86, 0xb97f56, 0x7d5136, 0xd9a079};
    constexpr QRgb hairs[] = {0x2b2118, 0x5a3a22, 0xb98a45, 0xb4b0ac, 0x8a3f26};
    WorldRandom rng(photo.seed);
    // The default viewpoint will do, because everything here is painted through inFront in picture
    // units.
    PhotoStage stage(picture, {});
    const QColor skin(rng.of(skins)), hair(rng.of(hairs));
    const QColor coat = QColor::fromHsv(rng.below(360), 90 + rng.below(80), 120 + rng.below(90));
    // The last draw is made only for short hair. A beard therefore appears in about 0.5 * 0.4 = 20
    // percent of portraits, and long hair uses one random number fewer.
    const bool hasLongHair = rng.chance(0.5), hasGlasses = rng.chance(0.35), hasBeard = !hasLongHair && rng.chance(0.4);
    const int wall = rng.below(360);
    stage.inFront([&](QPainter &painter) {
        QLinearGradient light(0, 0, 1200, 900);
        light.setColorAt(0, QColor::fromHsv(wall, 34, 236));
        light.setColorAt(1, QColor::fromHsv(wall, 70, 150));
        painter.fillRect(QRectF(0, 0, 1200, 900), light);
    });
    for (int spot = 0; spot < 9; ++spot) { // lights out of focus
        const QPointF centre(rng.between(0, 1200), rng.between(0, 600));
        stage.inFront([&](QPainter &painter) {
            painter.setPen(Qt::NoPen);
            painter.setBrush(QColor(255, 240, 206, 50));
            painter.drawEllipse(centre, 60, 60);
        });
    }
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        // Light from the left. Gradients use picture coordinates, so each part passes roughly its
        // own left and right edge to get the full run from light to dark.
        const auto shaded = [](const QColor &colour, double left, double right) {
            QLinearGradient shade(left, 0, right, 0);
            shade.setColorAt(0, lit(colour, 1.16));
            shade.setColorAt(1, lit(colour, 0.7));
            return shade;
        };
        // Long hair goes behind the person: coat, neck and face are painted over it.
        if (hasLongHair) {
            painter.setBrush(shaded(hair, 400, 800));
            painter.drawRoundedRect(QRectF(420, 190, 360, 490), 170, 150);
        }
        painter.setBrush(shaded(coat, 260, 940));
        painter.drawRoundedRect(QRectF(270, 640, 660, 420), 190, 170);
        painter.setBrush(shaded(lit(skin, 0.86), 520, 700));
        painter.drawRoundedRect(QRectF(530, 540, 140, 170), 60, 60);
        painter.setBrush(shaded(skin, 430, 800));
        painter.drawEllipse(QPointF(600, 415), 148, 186);
        if (hasBeard)
            paintBeard(painter, hair);
        QPainterPath cap; // the hair above the forehead
        cap.addEllipse(QPointF(600, 375), 162, 178);
        QPainterPath forehead;
        // Cutting this ellipse out of the hair leaves the cap. Moving the cut by up to 40 units to
        // either side makes the hairline uneven.
        forehead.addEllipse(QPointF(600 + rng.between(-40, 40), 470), 176, 172);
        painter.fillPath(cap - forehead, shaded(hair, 430, 780));
        paintEyes(painter, hair);
        painter.setBrush(lit(skin, 0.82));
        painter.drawEllipse(QPointF(604, 455), 15, 11);
        painter.setPen(QPen(QColor(150, 66, 60), 9, Qt::SolidLine, Qt::RoundCap));
        painter.setBrush(Qt::NoBrush);
        // In sixteenths of a degree: from 205 through the lowest point at 270 to 335, which is a
        // smile even on both sides.
        painter.drawArc(QRectF(558, 462, 84, 52), 205 * 16, 130 * 16);
        if (hasGlasses)
            paintGlasses(painter);
    });
}
