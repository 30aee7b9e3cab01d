/*
 * Paints two rooms, a bathroom and a lounge, out of boxes, flat surfaces and glows placed on a
 * PhotoStage. Both public functions seed a WorldRandom from the photo, draw the variations from
 * it, set the light's side, paint the shell with paintHall, add the furniture and end with
 * washWithLight. Coordinates have x across the room, y up from the floor and z towards the back
 * wall. The sequence of random draws is part of the result: a draw added or moved changes the
 * choices after it for the same seed.
 */
#include "servers/Photos/InteriorScenes.h"

#include "servers/Photos/Materials.h"
#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

namespace {

const QColor ceramic(248, 248, 246);

// Fills the whole area with a darker joint colour, then lays tiles that are 0.004 smaller on each
// side, so 0.008 of joint shows between neighbours. Both tile measures must be above zero, or the
// loops would not end. The generator is its own, so the tile shades use up none of the caller's
// draws.
void paintTiles(QPainter &painter, const QRectF &wall, const QColor &colour, QSizeF tile, bool isBonded, quint64 seed)
{
    WorldRandom rng(seed);
    painter.fillRect(wall, lit(colour, 0.82));
    int row = 0;
    for (double y = wall.top(); y < wall.bottom(); y += tile.height(), ++row) {
        // Odd rows of a bond start half a tile further left: 0.1 for a tile 0.2 wide. The
        // intersection with the wall below trims the piece that sticks out, as it does at the
        // right and bottom edges.
        const double shift = isBonded && row % 2 ? tile.width() / 2 : 0;
        for (double x = wall.left() - shift; x < wall.right(); x += tile.width())
            painter.fillRect(QRectF(x + 0.004, y + 0.004, tile.width() - 0.008, tile.height() - 0.008) & wall,
                             lit(colour, rng.between(0.95, 1.08)));
    }
}

// The room's inner measures. The side walls stand at -half and half, so a half of 1.6 makes a room
// 3.2 wide; the back wall stands at z = depth.
struct Hall
{
    float half;
    float depth;
    float height;
};

// Paints the ceiling, side walls, floor and back wall, then dims the corners. Each callback gets a
// painter laid on its surface and a rectangle from 0, 0 with that surface's size; y runs down from
// the ceiling on the back wall and towards the back on the floor. The shell starts at z = -0.6,
// hence the 0.6 added to the depth. stage.lightFrom must be set beforehand.
void paintHall(PhotoStage &stage, const Hall &hall, const QColor &wall,
               const std::function<void(QPainter &, QRectF)> &back,
               const std::function<void(QPainter &, QRectF)> &floor)
{
    const auto [half, depth, height] = hall;
    stage.fill({{-half, height, -0.6f}, {half, height, -0.6f}, {half, height, depth}, {-half, height, depth}},
               lit(wall, 1.12));
    for (const float x : {-half, half}) {
        stage.on({x, height, -0.6f}, {0, 0, 1}, {0, -1, 0}, [&](QPainter &painter) {
            // The wall on the light's own side is the darker one. With lightFrom at -1 the left
            // wall compares true with true and gets 0.8, while the right wall gets 0.97.
            painter.fillRect(QRectF(0, 0, depth + 0.6, height),
                             lit(wall, (x < 0) == (stage.lightFrom < 0) ? 0.8 : 0.97));
        });
    }
    stage.on({-half, 0, -0.6f}, {1, 0, 0}, {0, 0, 1},
             [&](QPainter &painter) { floor(painter, QRectF(0, 0, 2 * half, depth + 0.6)); });
    stage.on({-half, height, depth}, {1, 0, 0}, {0, -1, 0},
             [&](QPainter &painter) { back(painter, QRectF(0, 0, 2 * half, height)); });
    stage.softly(28, [&] {
        stage.inFront([&](QPainter &painter) {
            // Wide, mostly transparent strokes darken the edges where surfaces meet. They are
            // drawn in picture coordinates, so stage.at has to turn each room point into a picture
            // point first.
            painter.setPen(QPen(QColor(40, 26, 30, 40), 44));
            for (const float x : {-half, half}) {
                painter.drawLine(stage.at({x, 0, depth}), stage.at({x, height, depth}));
                painter.drawLine(stage.at({x, 0, 0.4f}), stage.at({x, 0, depth}));
            }
            painter.drawLine(stage.at({-half, 0, depth}), stage.at({half, 0, depth}));
        });
    });
}

// Screen blending can brighten but not darken. strength is the alpha at the centre, 0 to 255, and
// fades to nothing at 1050 from the picture's edge on the light's side. Call it after the
// furniture, so that the wash lies over that too.
void washWithLight(PhotoStage &stage, int strength)
{
    stage.inFront([&](QPainter &painter) {
        QRadialGradient light(QPointF(stage.lightFrom < 0 ? 0 : stage.width(), 280), 1050);
        light.setColorAt(0, QColor(255, 238, 206, strength));
        light.setColorAt(1, QColor(255, 232, 196, 0));
        painter.setCompositionMode(QPainter::CompositionMode_Screen);
        painter.fillRect(QRectF(0, 0, stage.width(), stage.height()), light);
    });
}

// With light behind it.
void paintMirror(PhotoStage &stage, const Hall &hall, float x, bool isRound)
{
    // The glow goes first, so that the mirror covers its middle and a halo is left around it.
    stage.glow({x, 1.62f, hall.depth - 0.02f}, 0.95, QColor(255, 214, 150, 120));
    stage.on({x - 0.42f, 2.02f, hall.depth - 0.03f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
        // The close stops at 0.45 and 0.55 turn the grey bright within a short stretch, which
        // reads as a slanting reflection across the glass.
        QLinearGradient glass(0, 0, 0.84, 0.84);
        glass.setColorAt(0, QColor(236, 242, 242));
        glass.setColorAt(0.45, QColor(182, 198, 202));
        glass.setColorAt(0.55, QColor(224, 232, 232));
        glass.setColorAt(1, QColor(168, 182, 188));
        painter.setPen(QPen(isRound ? QColor(176, 138, 84) : QColor(60, 58, 58), 0.025));
        painter.setBrush(glass);
        if (isRound)
            painter.drawEllipse(QPointF(0.42, 0.42), 0.4, 0.4);
        else
            painter.drawRoundedRect(QRectF(0, 0, 0.84, 0.8), 0.04, 0.04);
    });
}

// x is the middle of the unit, and side, 1 or -1, picks the end where the plant stands. The parts
// are stacked by height, cabinet to 0.82, top to 0.86, bowl to 0.98, so moving one means moving
// those above it.
void paintBasin(PhotoStage &stage, const Hall &hall, float x, float side, const QColor &wood, const QColor &metal,
                quint64 seed)
{
    stage.shadowUnder({x - 0.6f, 0, hall.depth - 0.4f}, {x + 0.6f, 0.5f, hall.depth}, 0.2);
    stage.box({x - 0.6f, 0.42f, hall.depth - 0.48f}, {x + 0.6f, 0.82f, hall.depth}, wood, 0.01);
    // Drawn 0.002 in front of the cabinet's face. The two lines cut the front of 1.2 by 0.4 into
    // four equal panels.
    stage.on({x - 0.6f, 0.82f, hall.depth - 0.482f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
        painter.setPen(QPen(QColor(30, 20, 16, 130), 0.008));
        painter.drawLine(QPointF(0, 0.2), QPointF(1.2, 0.2));
        painter.drawLine(QPointF(0.6, 0), QPointF(0.6, 0.4));
    });
    stage.box({x - 0.62f, 0.82f, hall.depth - 0.5f}, {x + 0.62f, 0.86f, hall.depth}, QColor(236, 232, 226), 0.01);
    stage.box({x - 0.26f, 0.86f, hall.depth - 0.4f}, {x + 0.26f, 0.98f, hall.depth - 0.08f}, ceramic, 0.06);
    // Lies 0.005 above the bowl's rim. Here the painter's y runs from the back wall towards the
    // viewer.
    stage.on({x - 0.22f, 0.985f, hall.depth - 0.11f}, {1, 0, 0}, {0, 0, -1}, [&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(206, 210, 212));
        painter.drawEllipse(QRectF(0, 0, 0.44, 0.26));
    });
    stage.box({x - 0.012f, 0.86f, hall.depth - 0.07f}, {x + 0.012f, 1.16f, hall.depth - 0.045f}, metal, 0.01);
    stage.box({x - 0.012f, 1.13f, hall.depth - 0.22f}, {x + 0.012f, 1.155f, hall.depth - 0.05f}, metal, 0.01);
    // The leaves come before their pot, so that the pot covers their lower ends. They are drawn in
    // picture units, which is why 0.3 is multiplied by the stage's scale at that depth.
    stage.inFront([&](QPainter &painter) {
        paintLeaves(painter, stage.at({x + side * 0.46f, 0.98f, hall.depth - 0.2f}),
                    stage.scaleAt({x, 1, hall.depth}) * 0.3, seed);
    });
    stage.box({x + side * 0.46f - 0.05f, 0.86f, hall.depth - 0.25f}, {x + side * 0.46f + 0.05f, 1, hall.depth - 0.15f},
              QColor(214, 196, 172), 0.02);
}

// wall is the x of the side wall the tub touches, and side is its sign. The tub reaches 0.78 into
// the room: from 1.6 to 0.82 on the right, from -1.6 to -0.82 on the left. min and max put the
// smaller x first in both cases. The z values are fixed, so the hall has to be at least 2.8 deep.
void paintTub(PhotoStage &stage, float wall, float side)
{
    const float inner = wall - side * 0.78f;
    stage.shadowUnder({std::min(wall, inner), 0, 1.1f}, {std::max(wall, inner), 0.5f, 2.8f}, 0.5);
    stage.box({std::min(wall, inner), 0.06f, 1.15f}, {std::max(wall, inner), 0.58f, 2.8f}, ceramic, 0.1);
    // Inset by 0.1 on both long sides: 0.1 + 0.58 + 0.1 makes up the tub's 0.78.
    stage.on({std::min(wall, inner) + 0.1f, 0.6f, 2.68f}, {1, 0, 0}, {0, 0, -1}, [&](QPainter &painter) {
        QLinearGradient bath(0, 0, 0, 1.4);
        bath.setColorAt(0, QColor(206, 224, 226));
        bath.setColorAt(1, QColor(232, 240, 240));
        painter.setPen(QPen(QColor(222, 224, 224), 0.02));
        painter.setBrush(bath);
        painter.drawRoundedRect(QRectF(0, 0, 0.58, 1.4), 0.22, 0.22);
    });
}

// The pane stands 0.95 from the wall and runs from z = 1.3 to the back wall. It is painted after
// the metal parts, and its alpha of 62 lets them show through.
void paintShower(PhotoStage &stage, const Hall &hall, float wall, float side, const QColor &metal)
{
    const float glass = wall - side * 0.95f;
    stage.box({wall - side * 0.5f - 0.01f, 2.12f, 2.0f}, {wall - side * 0.5f + 0.01f, 2.14f, 2.4f}, metal, 0.01);
    stage.box({wall - side * 0.5f - 0.14f, 2.08f, 1.86f}, {wall - side * 0.5f + 0.14f, 2.1f, 2.14f}, metal, 0.01);
    stage.fill({{glass, 0.02f, 1.3f}, {glass, 0.02f, hall.depth}, {glass, 2.1f, hall.depth}, {glass, 2.1f, 1.3f}},
               QColor(206, 232, 232, 62));
    // Marks the pane's free edge, since so faint a fill is hard to make out by itself.
    stage.inFront([&](QPainter &painter) {
        painter.setPen(QPen(QColor(250, 255, 255, 170), 3));
        painter.drawLine(stage.at({glass, 0.02f, 1.3f}), stage.at({glass, 2.1f, 1.3f}));
    });
}

struct Cloths
{
    QColor main, second;
};

// Uses a varying number of draws from the caller's generator, so what the caller chooses
// afterwards depends on how the shelves were filled.
void paintBookshelf(PhotoStage &stage, const Hall &hall, float x, const QColor &wood, const Cloths &cloths,
                    WorldRandom &rng)
{
    stage.box({x - 0.8f, 0, hall.depth - 0.36f}, {x + 0.8f, 2.3f, hall.depth}, lit(wood, 0.8));
    stage.on({x - 0.74f, 2.24f, hall.depth - 0.37f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
        for (int shelf = 0; shelf < 5; ++shelf) {
            const double y = shelf * 0.44;
            painter.fillRect(QRectF(0, y, 1.48, 0.4), QColor(62, 44, 34));
            // A book starts below 1.4 and is at most 0.06 wide, so it ends within the shelf's
            // 1.48.
            for (double book = 0.03; book < 1.4;) {
                const double width = rng.between(0.025, 0.06);
                const double tall = rng.between(0.2, 0.34);
                // Leaves a gap of 0.16 in place of a book. The width and height drawn above are
                // dropped, but they have still used two draws.
                if (rng.chance(0.12)) {
                    book += 0.16;
                    continue;
                }
                // Subtracting tall from the shelf's lower edge stands books of different heights
                // on the same board. The chained chances give 40% main colour, 30% second colour
                // (half of the remaining 60%) and 30% cream.
                painter.fillRect(QRectF(book, y + 0.4 - tall, width, tall),
                                 lit(rng.chance(0.4)       ? cloths.main
                                         : rng.chance(0.5) ? cloths.second
                                                           : QColor(222, 208, 184),
                                     rng.between(0.75, 1.15)));
                book += width + 0.004;
            }
        }
    });
}

void paintFireplace(PhotoStage &stage, const Hall &hall, float middle, const QColor &wood, WorldRandom &rng)
{
    stage.box({middle - 0.85f, 0, hall.depth - 0.3f}, {middle + 0.85f, 1.25f, hall.depth}, QColor(236, 230, 220));
    stage.box({middle - 0.95f, 1.25f, hall.depth - 0.38f}, {middle + 0.95f, 1.33f, hall.depth}, lit(wood, 0.95));
    // Sits 0.01 in front of the surround's face, so that the dark opening shows on it.
    stage.fill({{middle - 0.5f, 0.08f, hall.depth - 0.31f},
                {middle + 0.5f, 0.08f, hall.depth - 0.31f},
                {middle + 0.5f, 0.82f, hall.depth - 0.31f},
                {middle - 0.5f, 0.82f, hall.depth - 0.31f}},
               QColor(36, 24, 22));
    stage.softly(5, [&] {
        stage.inFront([&](QPainter &painter) {
            painter.setPen(Qt::NoPen);
            // Picture units per room unit at the hearth, needed because the flames are drawn in
            // picture coordinates.
            const double metre = stage.scaleAt({middle, 0.2f, hall.depth});
            for (int flame = 0; flame < 12; ++flame) {
                painter.setBrush(flame % 2 ? QColor(255, 150, 50, 210) : QColor(255, 220, 120, 220));
                const QPointF foot = stage.at({middle + float(rng.between(-0.26, 0.26)), 0.12f, hall.depth - 0.32f});
                const double tall = metre * rng.between(0.16, 0.44);
                // The centre is lifted by half the height, so the flame stands on its foot. The
                // tallest reaches about 0.12 + 0.44 = 0.56, below the opening's top at 0.82.
                painter.drawEllipse(foot - QPointF(0, tall / 2), metre * 0.05, tall / 2);
            }
        });
    });
    stage.glow({middle, 0.35f, hall.depth - 0.4f}, 1.7, QColor(255, 150, 70, 130));
}

// sofa is the middle in x and back the z of the rear side. The backrest is painted first and the
// cushions last, so that nearer parts cover farther ones.
void paintSofa(PhotoStage &stage, float sofa, float back, const Cloths &cloths)
{
    stage.shadowUnder({sofa - 1.1f, 0, back - 0.85f}, {sofa + 1.1f, 0.5f, back}, 0.55);
    stage.box({sofa - 1.1f, 0.3f, back - 0.25f}, {sofa + 1.1f, 0.9f, back}, cloths.main, 0.12);
    stage.box({sofa - 1.0f, 0.12f, back - 0.85f}, {sofa + 1.0f, 0.46f, back - 0.2f}, lit(cloths.main, 1.05), 0.1);
    // Both offsets are left edges: with the width of 0.2 the arms cover -1.12 to -0.92 and 0.92 to
    // 1.12.
    for (const float arm : {-1.12f, 0.92f})
        stage.box({sofa + arm, 0.12f, back - 0.87f}, {sofa + arm + 0.2f, 0.64f, back}, cloths.main, 0.08);
    for (const float x : {-0.75f, -0.25f, 0.35f}) {
        // Hung from 0.86 with a height of 0.4, the cushions end at 0.46, the top of the seat.
        stage.on({sofa + x, 0.86f, back - 0.3f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
            paintCushion(painter, QRectF(0, 0, 0.44, 0.4), x < 0 ? cloths.second : QColor(240, 230, 214),
                         int(stage.lightFrom));
        });
    }
}

// Stands at a fixed z from 2.1 to 2.7, so it clears the sofa only if the sofa's front, 0.87 before
// its back, lies beyond that. The lounge's back of 3.9 puts the front at 3.03.
void paintCoffeeTable(PhotoStage &stage, float sofa, const QColor &wood, const QColor &book, quint64 seed)
{
    stage.shadowUnder({sofa - 0.55f, 0, 2.1f}, {sofa + 0.55f, 0.4f, 2.7f}, 0.5);
    for (const float x : {-0.5f, 0.45f})
        stage.box({sofa + x, 0, 2.15f}, {sofa + x + 0.05f, 0.38f, 2.2f}, QColor(60, 50, 46));
    stage.box({sofa - 0.55f, 0.38f, 2.1f}, {sofa + 0.55f, 0.43f, 2.7f}, wood, 0.02);
    stage.box({sofa - 0.2f, 0.43f, 2.3f}, {sofa + 0.14f, 0.47f, 2.52f}, book, 0.01);
    stage.inFront([&](QPainter &painter) {
        paintLeaves(painter, stage.at({sofa + 0.34f, 0.56f, 2.4f}), stage.scaleAt({sofa, 0.5f, 2.4f}) * 0.32, seed + 3);
    });
    stage.box({sofa + 0.28f, 0.43f, 2.34f}, {sofa + 0.4f, 0.58f, 2.46f}, QColor(236, 232, 226), 0.02);
}

} // namespace

void paintBathroom(const WorldPhoto &photo, QImage &picture)
{
    // QColor's QRgb constructor ignores the alpha byte and makes the colour opaque, so plain
    // 0xRRGGBB values are enough.
    constexpr QRgb tiles[] = {0xeef0ee, 0x8fb0a8, 0xd9c3ab, 0x5f7f8a, 0xe6e1d8, 0xa9b79a};
    constexpr QRgb woods[] = {0xa9794d, 0x7a5238, 0xc39a6b};
    WorldRandom rng(photo.seed);
    // side is the half of the room away from the light. Positions are multiplied by it, so its two
    // values give mirrored layouts.
    const float side = rng.chance(0.5) ? 1 : -1;
    const QColor tile(tiles[rng.below(std::size(tiles))]);
    const QColor wood(woods[rng.below(std::size(woods))]);
    PhotoStage stage(picture, {{-side * 0.5f, 1.55f, -0.6f}, side * rng.between(3, 11), 0.82, 0.42});
    // Has to be set before paintHall, which reads it to shade the side walls.
    stage.lightFrom = -side;
    const Hall hall{1.6f, 2.9f, 2.6f};
    const bool isBonded = rng.chance(0.6);
    paintHall(
        stage, hall, QColor(240, 235, 227),
        [&](QPainter &painter, QRectF wall) {
            paintTiles(painter, wall, lit(tile, 0.92), isBonded ? QSizeF(0.2, 0.075) : QSizeF(0.3, 0.3), isBonded,
                       photo.seed);
        },
        [&](QPainter &painter, QRectF floor) {
            // The seed differs by one from the wall's, so that the floor does not start from the
            // same run of shades.
            paintTiles(painter, floor, QColor(196, 188, 178), {0.4, 0.4}, false, photo.seed + 1);
        });

    const float x = -side * 0.35f;
    const bool isRound = rng.chance(0.55);
    // Tied to the mirror's shape, so that the round mirror's golden frame goes with taps of a
    // similar tone.
    const QColor metal = isRound ? QColor(190, 150, 92) : QColor(120, 124, 130);
    paintMirror(stage, hall, x, isRound);
    paintBasin(stage, hall, x, side, wood, metal, photo.seed);
    // A tub or a shower on the side away from the light.
    const float wall = side * hall.half;
    if (rng.chance(0.5))
        paintTub(stage, wall, side);
    else
        paintShower(stage, hall, wall, side, metal);
    // Towels on their rail.
    const float rail = -side * (hall.half - 0.04f);
    for (int towel = 0; towel < 2; ++towel) {
        const float z = 1.75f + float(towel) * 0.42f;
        stage.on({rail, 1.3f, z}, {0, 0, 1}, {0, -1, 0}, [&](QPainter &painter) {
            paintCurtain(painter, QRectF(0, 0, 0.36, 0.66),
                         towel ? towards(tile, Qt::white, 0.4) : QColor(250, 247, 242), 0.98);
        });
    }
    washWithLight(stage, 44);
}

void paintLounge(const WorldPhoto &photo, QImage &picture)
{
    constexpr QRgb walls[] = {0xd8c6ae, 0x3f5a52, 0x4c5b6c, 0xb9785c, 0xe9e0d2, 0x7b8a7e};
    constexpr QRgb cloths[] = {0x2d6a75, 0xc9866b, 0x6d7f95, 0xd9a766, 0x7e4634, 0x8a9a6b};
    WorldRandom rng(photo.seed);
    const float side = rng.chance(0.5) ? 1 : -1;
    const QColor wall(walls[rng.below(std::size(walls))]);
    const QColor cloth(cloths[rng.below(std::size(cloths))]);
    // A separate draw from the same list, so both colours can turn out the same.
    const QColor second(cloths[rng.below(std::size(cloths))]);
    const QColor wood(0xa9794d);
    PhotoStage stage(picture,
                     {{-side * float(rng.between(0.4, 1.2)), 1.5f, -1.1f}, side * rng.between(4, 12), 0.8, 0.42});
    stage.lightFrom = -side;
    const Hall hall{3.1f, 5.2f, 3.0f};
    // The drawn wall colour goes to the back wall alone; the ceiling and side walls keep a fixed
    // cream.
    paintHall(
        stage, hall, QColor(243, 238, 230),
        [&](QPainter &painter, QRectF area) { paintWallpaper(painter, area, wall, wood, photo.seed); },
        [&](QPainter &painter, QRectF area) { paintWood(painter, area, QColor(0xb98a5c), photo.seed); });

    // With side at 1 the shelf covers 1.1 to 2.7 and the mantel below -1.65 to 0.25, so the two
    // stay apart; side at -1 mirrors this.
    paintBookshelf(stage, hall, side * 1.9f, wood, {cloth, second}, rng);
    const float middle = -side * 0.7f;
    if (rng.chance(0.5))
        paintFireplace(stage, hall, middle, wood, rng);
    // Hangs from 2.35 down to 1.55, above the mantel's 1.33, so it fits with or without the
    // fireplace.
    stage.on({middle - 0.6f, 2.35f, hall.depth - 0.01f}, {1, 0, 0}, {0, -1, 0},
             [&](QPainter &painter) { paintArt(painter, QRectF(0, 0, 1.2, 0.8), cloth, second, photo.seed); });

    // Lifted 0.005 off the floor, and painted before the furniture that stands on it.
    stage.on({-1.7f, 0.005f, 1.6f}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) {
        paintCarpet(painter, QRectF(0, 0, 3.2, 2.4), QColor(232, 222, 206), second, photo.seed);
    });
    // Sofa with its back to the wall, a table before it, a lamp beside it.
    const float sofa = -side * 0.6f, back = 3.9f;
    paintSofa(stage, sofa, back, {cloth, second});
    paintCoffeeTable(stage, sofa, wood, second, photo.seed);
    // The shade reaches 0.19 to either side, so its near edge is 1.26 from the sofa's middle, past
    // the arm's end at 1.12.
    const float lamp = sofa + side * 1.45f;
    stage.box({lamp - 0.015f, 0, back - 0.3f}, {lamp + 0.015f, 1.5f, back - 0.27f}, QColor(70, 58, 46));
    stage.box({lamp - 0.19f, 1.45f, back - 0.46f}, {lamp + 0.19f, 1.76f, back - 0.1f}, QColor(255, 230, 182), 0.04);
    stage.glow({lamp, 1.6f, back - 0.28f}, 1.8, QColor(255, 196, 118, 130));
    washWithLight(stage, 62);
}
