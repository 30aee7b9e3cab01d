/*
 * Paints a hotel front, a street and a skyline. The first two place surfaces on a stage where x
 * runs sideways, y up and z away from the viewer; the skyline is painted flat, in pixels. Shapes
 * are mostly painted from far to near, because later ones cover earlier ones. Each picture starts
 * one random sequence from the photo's seed and hands it to its helpers, so adding, removing or
 * reordering a draw changes everything that is drawn after it.
 */
#include "servers/Photos/BuildingScenes.h"

#include "servers/Photos/Outdoors.h"
#include "servers/Photos/PhotoFacade.h"
#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

namespace {

// A style that is listed twice is more likely to be picked. From five stars on, half of the photos
// get Stone before the list is consulted.
FacadeStyle styleOf(const WorldPhoto &photo, WorldRandom &rng)
{
    const std::vector<FacadeStyle> styles = photo.isWarm
        ? std::vector{FacadeStyle::Southern, FacadeStyle::Southern, FacadeStyle::Modern, FacadeStyle::Stone}
        : std::vector{FacadeStyle::Stone, FacadeStyle::Brick, FacadeStyle::Wooden, FacadeStyle::Modern,
                      FacadeStyle::Stone};
    // Below five stars chance() isn't called, so the number of stars also shifts the later draws.
    return photo.stars >= 5 && rng.chance(0.5) ? FacadeStyle::Stone : rng.of(styles);
}

// Paints only the front slope, from the eaves to the ridge. A Modern house has a flat roof, so
// there is nothing to paint.
void paintRoof(PhotoStage &stage, const PhotoFacade &facade, float x, float z, float deep)
{
    const auto top = float(facade.height());
    const auto right = x + float(facade.width());
    if (facade.style == FacadeStyle::Modern)
        return;
    const float high = top + (facade.style == FacadeStyle::Southern ? 1.6f : 2.4f);
    // How much the ridge is shortened at each end, which slants the sides of the roof. A Wooden
    // roof keeps the full width.
    const float in = facade.style == FacadeStyle::Wooden ? 0 : 0.9f;
    // The eaves stand out 0.3 from the walls. The ridge lies at 40% of the depth, which is 3.6 for
    // a house 9 deep.
    stage.fill({{x - 0.3f, top, z - 0.3f},
                {right + 0.3f, top, z - 0.3f},
                {right - in, high, z + deep * 0.4f},
                {x + in, high, z + deep * 0.4f}},
               facade.roof);
    if (facade.style != FacadeStyle::Stone)
        return;
    // Every second bay gets one: with 5 bays, these are bays 0, 2 and 4.
    for (int bay = 0; bay < facade.bays; bay += 2) { // dormers
        const float left = x + float(bay * facade.bay + facade.bay * 0.3);
        stage.box({left, top + 0.3f, z + 0.1f}, {left + 1.1f, top + 1.7f, z + 1}, lit(facade.wall, 1.05));
        // The pane lies 0.02 in front of the dormer's face.
        stage.fill({{left + 0.2f, top + 0.45f, z + 0.08f},
                    {left + 0.9f, top + 0.45f, z + 0.08f},
                    {left + 0.9f, top + 1.5f, z + 0.08f},
                    {left + 0.2f, top + 1.5f, z + 0.08f}},
                   QColor(92, 112, 130));
    }
}

// A house on the far side of the street, from its left corner.
void paintHouse(PhotoStage &stage, const PhotoFacade &facade, float x, float z, bool isNight)
{
    constexpr float deep = 9;
    const auto top = float(facade.height());
    const auto right = x + float(facade.width());
    // The vectors are the origin and the directions of the painter's x and y. Here x runs into the
    // depth and y down from the top of the wall, so the rectangle ends at the ground.
    stage.on({right, top, z}, {0, 0, 1}, {0, -1, 0},
             [&](QPainter &painter) { painter.fillRect(QRectF(0, 0, deep, top), lit(facade.wall, 0.66)); });
    // The left wall starts at its back corner and runs forward, the other way round from the right
    // wall.
    stage.on({x, top, z + deep}, {0, 0, -1}, {0, -1, 0},
             [&](QPainter &painter) { painter.fillRect(QRectF(0, 0, deep, top), lit(facade.wall, 0.74)); });
    paintRoof(stage, facade, x, z, deep);
    // Painted last, because the front has to cover the side wall that is turned away from the
    // viewer.
    stage.on({x, top, z}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) { facade.paint(painter, isNight); });
}

// Multiplying tints everything painted so far, so whatever should stay bright has to be painted
// afterwards. A grey of 200 becomes about (93, 91, 124), darker and bluer.
void paintNight(PhotoStage &stage)
{
    stage.inFront([&](QPainter &painter) {
        painter.setCompositionMode(QPainter::CompositionMode_Multiply);
        painter.fillRect(QRectF(0, 0, stage.width(), stage.height()), QColor(118, 116, 158));
    });
}

// Darkens the wall below a sloping line, at 30 to 60% of its height, and lights the part above it.
void paintShadowOnWall(PhotoStage &stage, const PhotoFacade &facade, float half, float side, WorldRandom &rng)
{
    const auto top = float(facade.height() * rng.between(0.3, 0.6));
    // The side is 1 or -1 and decides which end is higher. With a middle height of 6 and a slope
    // of 2, side 1 gives 4 at the left end and 8 at the right. Both surfaces lie 0.02 in front of
    // the wall.
    const float slope = side * float(rng.between(1, 3));
    stage.softly(5, [&] {
        stage.fill({{-half, 0, -0.02f}, {half, 0, -0.02f}, {half, top + slope, -0.02f}, {-half, top - slope, -0.02f}},
                   QColor(52, 44, 82, 66));
    });
    stage.softly(9, [&] {
        stage.fill({{-half, top - slope, -0.02f},
                    {half, top + slope, -0.02f},
                    {half, float(facade.height()), -0.02f},
                    {-half, float(facade.height()), -0.02f}},
                   QColor(255, 214, 140, 44));
    });
}

// A pool of light on the ground that widens away from the house, and three glows along the front.
// Screen mode can only lighten what is below it.
void paintDoorLights(PhotoStage &stage, float half)
{
    stage.softly(
        30,
        [&] {
            stage.fill({{-half, 0, 0}, {half, 0, 0}, {half + 1, 0, -4}, {-half - 1, 0, -4}},
                       QColor(255, 190, 110, 150));
        },
        QPainter::CompositionMode_Screen);
    for (const float x : {-half * 0.6f, 0.f, half * 0.6f})
        stage.glow({x, 2.4f, -0.3f}, 3.2, QColor(255, 180, 100, 90));
}

// With its kerb.
void paintRoad(PhotoStage &stage, bool isNight)
{
    // The painter's y runs towards the viewer, so the first 0.3 is the kerb and the road follows.
    // The surface lies 0.02 above the ground that is already painted.
    stage.on({-40, 0.02f, -3.2f}, {1, 0, 0}, {0, 0, -1}, [&](QPainter &painter) {
        painter.fillRect(QRectF(0, 0, 80, 0.3), isNight ? QColor(120, 112, 122) : QColor(214, 208, 200));
        QLinearGradient road(0, 0.3, 0, 14);
        road.setColorAt(0, isNight ? QColor(62, 60, 78) : QColor(126, 124, 126));
        road.setColorAt(1, isNight ? QColor(34, 34, 50) : QColor(92, 92, 98));
        painter.fillRect(QRectF(0, 0.3, 80, 40), road);
    });
}

void paintRowOfHouses(PhotoStage &stage, const WorldPhoto &photo, float side, float half, bool isNight,
                      WorldRandom &rng)
{
    std::vector<std::pair<float, PhotoFacade>> houses;
    // Begins behind the camera, which paintStreet() puts at z -2, so that the row runs past the
    // viewer.
    float z = -6;
    for (int house = 0; house < 9; ++house) {
        // The left row uses even numbers and the right row odd ones, so no two houses share a
        // seed: the house with index 2 gets 4 on the left and 5 on the right.
        PhotoFacade facade =
            PhotoFacade::of(WorldRandom::seed(photo.seed, quint64(house * 2 + (side > 0))), styleOf(photo, rng));
        // Changed before width() is read, as the next house starts where this one ends.
        facade.floors = std::clamp(facade.floors, 3, 4);
        facade.bays = 3;
        houses.emplace_back(z, facade);
        z += float(facade.width());
    }
    // The positions had to be found from near to far, but painting goes from far to near, so that
    // near houses cover those behind.
    for (auto house = houses.rbegin(); house != houses.rend(); ++house) {
        const auto &[near, facade] = *house;
        const auto top = float(facade.height());
        const auto far = near + float(facade.width());
        stage.fill({{side * half, top, near},
                    {side * half, top, far},
                    {side * (half + 3), top + 2, far},
                    {side * (half + 3), top + 2, near}},
                   facade.roof);
        // Seen from the street, a front on the left runs from near to far, and one on the right
        // from far to near. With the same direction for both, one row would be mirrored.
        stage.on({side * half, top, side < 0 ? near : far}, {0, 0, side < 0 ? 1.f : -1.f}, {0, -1, 0},
                 [&](QPainter &painter) {
                     facade.paint(painter, isNight);
                     // The light comes over the roofs of the row on its own side, so that row's
                     // fronts are dark and the opposite ones get a warm tint. At night both rows
                     // get the same tint.
                     const bool isInShade = side == stage.lightFrom;
                     painter.fillRect(QRectF(0, 0, facade.width(), top),
                                      isNight         ? QColor(24, 24, 58, 90)
                                          : isInShade ? QColor(50, 44, 76, 78)
                                                      : QColor(255, 226, 170, 26));
                 });
    }
}

void paintCafeTables(PhotoStage &stage, float x)
{
    for (int table = 0; table < 4; ++table) {
        // From z 9.5 down to 3.8, so that each table is painted over the one behind it.
        const float z = 9.5f - float(table) * 1.9f;
        stage.shadowUnder({x - 0.35f, 0, z}, {x + 0.35f, 0.7f, z + 0.6f}, 0.35);
        stage.box({x - 0.04f, 0, z + 0.26f}, {x + 0.04f, 0.7f, z + 0.34f}, QColor(70, 66, 66));
        stage.box({x - 0.36f, 0.7f, z}, {x + 0.36f, 0.74f, z + 0.6f}, QColor(240, 232, 220));
        for (const float chair : {-0.75f, 0.5f}) {
            stage.box({x + chair, 0.42f, z + 0.12f}, {x + chair + 0.34f, 0.46f, z + 0.46f}, QColor(176, 108, 74));
            // The back stands on the edge away from the table: at -0.75 for the left chair, and at
            // 0.8 for the right one.
            stage.box({x + (chair < 0 ? chair : chair + 0.3f), 0.42f, z + 0.12f},
                      {x + (chair < 0 ? chair + 0.04f : chair + 0.34f), 0.86f, z + 0.46f}, QColor(176, 108, 74));
        }
    }
}

void paintTower(QPainter &painter, const QRectF &tower, WorldRandom &rng)
{
    const double x = tower.left(), top = tower.top(), width = tower.width();
    // Tall enough to pass the bottom of the picture from any position in it. Nearer towers and the
    // river cover the surplus.
    painter.drawRect(QRectF(x, top, width, 900));
    // A single draw selects the top, and from 0.43 on it stays flat, which is the most frequent
    // case.
    const double crown = rng.fraction();
    if (crown < 0.3) { // a gable
        painter.drawPolygon(QPolygonF{{x, top}, {x + width / 2, top - width * 0.42}, {x + width, top}});
    } else if (crown < 0.37) { // a dome
        // Qt measures these angles in sixteenths of a degree, so this is the upper half of the
        // circle.
        painter.drawPie(QRectF(x, top - width / 2, width, width), 0, 180 * 16);
        painter.drawRect(QRectF(x + width / 2 - 1.5, top - width / 2 - 22, 3, 24));
    } else if (crown < 0.43) { // a spire
        painter.drawPolygon(
            QPolygonF{{x + width * 0.2, top}, {x + width / 2, top - width * 1.9}, {x + width * 0.8, top}});
    }
}

void paintTowerWindows(QPainter &painter, const QRectF &tower, bool isEvening, WorldRandom &rng)
{
    for (double y = tower.top() + 10; y < tower.bottom() - 10; y += 13) {
        for (double window = tower.left() + 6; window < tower.right() - 8; window += 11) {
            // The windows that are skipped keep the colour of the wall; in the evening they look
            // unlit.
            if (rng.chance(isEvening ? 0.45 : 0.6))
                painter.fillRect(QRectF(window, y, 4.5, 6.5),
                                 isEvening ? QColor(255, 214, 140, 220) : QColor(70, 80, 100, 80));
        }
    }
}

void paintRiver(QPainter &painter, double horizon, double sun, bool isEvening, WorldRandom &rng)
{
    QLinearGradient water(0, horizon, 0, 900);
    water.setColorAt(0, isEvening ? QColor(196, 130, 128) : QColor(150, 190, 206));
    water.setColorAt(1, isEvening ? QColor(44, 50, 92) : QColor(52, 104, 138));
    painter.fillRect(QRectF(0, horizon, 1200, 300), water);
    for (int wave = 0; wave < 420; ++wave) {
        // The exponent crowds the waves towards the horizon: a draw of 0.5 lands about 110 below
        // it, not 145.
        const double y = horizon + std::pow(rng.fraction(), 1.4) * 290;
        const bool isUnderSun = rng.chance(0.4);
        // Waves under the sun form a strip that widens towards the viewer: its scale is 40 at the
        // horizon and 140 at 200 below it. The length grows in the same way, from 8 to between 20
        // and 58.
        const double x = isUnderSun ? sun + rng.spread() * (40 + (y - horizon) * 0.5) : rng.between(0, 1200);
        const double length = 8 + (y - horizon) * rng.between(0.06, 0.25);
        painter.setBrush(isUnderSun ? QColor(255, 232, 186, 120) : QColor(255, 255, 255, 26));
        painter.drawEllipse(QPointF(x, y), length, 1 + (y - horizon) * 0.008);
    }
}

} // namespace

void paintFacade(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    const bool isNight = photo.scene == WorldScene::FacadeAtNight;
    const FacadeStyle style = styleOf(photo, rng);
    // The hotel and its two neighbours get the numbers 1, 2 and 3, so their fronts differ although
    // they come from one photo.
    PhotoFacade facade = PhotoFacade::of(WorldRandom::seed(photo.seed, 1), style);
    const char *signs[] = {"HOTEL", "HOTEL", "BELLEVUE", "GRAND HOTEL", "THE RESIDENCE", "CENTRAL"};
    facade.sign = QLatin1String(rng.of(signs));
    // The side on which the camera stands. The camera is turned back towards the house by the
    // opposite sign, and the light comes from the other side.
    const float side = rng.chance(0.5) ? 1 : -1;
    // The distance grows with the height to keep the house in view: a height of 12 gives 19.8.
    const auto away = float(facade.height() * 1.15 + 6);
    const auto half = float(facade.width() / 2);
    PhotoStage stage(picture,
                     {{side * half * float(rng.between(0.5, 1)), 1.7f, -away}, -side * rng.between(9, 18), 0.84, 0.78});
    stage.lightFrom = -side;
    paintSky(stage, rng, isNight);

    // Each tree is 5 wide but the step is 3, so they overlap into a closed row.
    for (float x = -70; x < 70; x += 3) // trees at the end of the street
        stage.softly(8, [&] {
            stage.fill({{x, 0, 45},
                        {x + 5, 0, 45},
                        {x + 4.4f, float(rng.between(3, 7)), 45},
                        {x + 0.6f, float(rng.between(3, 7)), 45}},
                       isNight ? QColor(44, 48, 74) : QColor(150, 172, 158));
        });
    // Ground, neighbours further back, then the house itself.
    stage.fill({{-60, 0, -away + 0.5f}, {60, 0, -away + 0.5f}, {90, 0, 80}, {-90, 0, 80}},
               isNight ? QColor(92, 88, 104) : QColor(176, 170, 164));
    for (const float where : {-1.f, 1.f}) {
        PhotoFacade neighbour = PhotoFacade::of(WorldRandom::seed(photo.seed, where < 0 ? 2 : 3), styleOf(photo, rng));
        // One or two floors lower than the hotel, but at least two: beside 5 floors stand 4 or 3.
        neighbour.floors = std::max(2, facade.floors - 1 - rng.below(2));
        const float gap = float(rng.between(0, 1.5));
        // The position is a left corner, so the left neighbour is moved by its own width as well.
        // With half 8, gap 1 and width 10, it starts at -19 and ends at -9.
        paintHouse(stage, neighbour, where < 0 ? -half - gap - float(neighbour.width()) : half + gap,
                   float(rng.between(0.2, 2)), isNight);
    }
    // The night layer covers the surroundings, and the hotel is painted after it so that its
    // lights aren't dimmed. Its own colours are therefore darkened here, before paintHouse() uses
    // them.
    if (isNight) {
        paintNight(stage);
        facade.wall = towards(facade.wall, QColor(74, 66, 104), 0.55);
        facade.shutters = towards(facade.shutters, QColor(40, 40, 70), 0.5);
        facade.roof = towards(facade.roof, QColor(30, 32, 58), 0.6);
    }
    // Centred on x 0 with its front at z 0, which the lights and the shadow below rely on.
    paintHouse(stage, facade, -half, 0, isNight);
    if (isNight)
        paintDoorLights(stage, half);
    else
        paintShadowOnWall(stage, facade, half, side, rng);
    paintRoad(stage, isNight);
    // The seed adds 50 because the left position is negative, and a negative float has no defined
    // conversion to an unsigned number. With half 8, the seeds use 40 and 59.
    for (const float x : {-half - 1.5f, half + 1.5f}) {
        if (rng.chance(0.7))
            paintTree(stage, {x, 0, -2.2f}, rng.between(4.5, 7.5), isNight,
                      WorldRandom::seed(photo.seed, quint64(x + 50)));
    }
    // One tub for every two bays. Adding 90 to the position keeps the seed's number positive here
    // too.
    for (float x = -half + 0.8f; x < half; x += float(facade.bay * 2)) { // tubs at the door
        stage.shadowUnder({x - 0.25f, 0, -0.7f}, {x + 0.25f, 0.5f, -0.3f}, 0.4);
        stage.box({x - 0.25f, 0, -0.7f}, {x + 0.25f, 0.5f, -0.25f}, QColor(148, 96, 70));
        paintTree(stage, {x, 0.4f, -0.45f}, 1.3, isNight, WorldRandom::seed(photo.seed, quint64(x + 90)));
    }
}

void paintStreet(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    // The hour comes from this draw alone; the scene of the photo isn't consulted.
    const bool isNight = rng.chance(0.25);
    PhotoStage stage(picture, {{float(rng.between(-1, 1)), 1.7f, -2}, rng.between(-6, 6), 0.72, 0.6});
    stage.lightFrom = rng.chance(0.5) ? 1 : -1;
    paintSky(stage, rng, isNight);
    const float half = float(rng.between(3.4, 5));
    stage.fill({{-half, 0, -1.6f}, {half, 0, -1.6f}, {half, 0, 120}, {-half, 0, 120}},
               isNight ? QColor(86, 80, 92) : QColor(188, 178, 166));
    stage.on({-half, 0, -1.6f}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) { // cobbles
        // Stones of 0.27 by 0.25 in a grid of 0.3 by 0.28 leave dark joints. The random opacity
        // gives each stone its own shade.
        for (double y = 0; y < 16; y += 0.28) {
            for (double x = (int(y / 0.28) % 2) * 0.15; x < 2 * half; x += 0.3)
                painter.fillRect(QRectF(x + 0.01, y + 0.01, 0.27, 0.25), QColor(255, 246, 232, rng.below(34)));
        }
    });
    for (const float side : {-1.f, 1.f})
        paintRowOfHouses(stage, photo, side, half, isNight, rng);
    if (!isNight) {
        // Shades the half of the street next to the row that stands on the light's side, to match
        // the dark fronts of that row.
        stage.softly(10, [&] {
            stage.fill({{stage.lightFrom > 0 ? half : -half, 0, -1.6f},
                        {0, 0, -1.6f},
                        {0, 0, 90},
                        {stage.lightFrom > 0 ? half : -half, 0, 90}},
                       QColor(46, 40, 66, 90));
        });
    }
    stage.glow({0, 3, 70}, 30, isNight ? QColor(255, 170, 110, 60) : QColor(255, 246, 226, 80));
    // The tables stand on the side opposite the light, which is the sunny one by day: with light
    // from 1 and half 4, x is -2.9.
    paintCafeTables(stage, -stage.lightFrom * (half - 1.1f));
    if (isNight) {
        // Four lamps on the right side, at z 26, 19, 12 and 5.
        for (float z = 26; z > 4; z -= 7)
            stage.glow({half - 0.6f, 3.4f, z}, 3.4, QColor(255, 196, 120, 150));
    }
}

void paintSkyline(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage(picture, {});
    // The draw comes first, so it is made for every scene and a night scene doesn't shift the
    // later draws.
    const bool isEvening = rng.chance(0.5) || photo.scene == WorldScene::SkylineAtNight;
    stage.inFront([&](QPainter &painter) {
        const double horizon = 610;
        QLinearGradient sky(0, 0, 0, horizon);
        sky.setColorAt(0, isEvening ? QColor(60, 74, 130) : QColor(92, 156, 214));
        sky.setColorAt(0.65, isEvening ? QColor(232, 150, 128) : QColor(196, 224, 240));
        sky.setColorAt(1, isEvening ? QColor(255, 208, 140) : QColor(250, 238, 216));
        painter.fillRect(QRectF(0, 0, 1200, 900), sky);
        // Stays in force for the towers and the river, whose helpers rely on shapes without
        // outlines.
        painter.setPen(Qt::NoPen);
        const QPointF sun(rng.between(250, 950), horizon - rng.between(40, 180));
        QRadialGradient shine(sun, 420);
        shine.setColorAt(0, QColor(255, 240, 200, 230));
        shine.setColorAt(0.12, QColor(255, 226, 170, 120));
        shine.setColorAt(1, QColor(255, 220, 160, 0));
        painter.setBrush(shine);
        painter.drawEllipse(sun, 420, 420);

        const QColor far = isEvening ? QColor(150, 110, 140) : QColor(158, 186, 206);
        const QColor near = isEvening ? QColor(64, 48, 82) : QColor(118, 104, 104);
        // The layers go from far to near, and their colour moves from far to near in thirds. The
        // ground lines are 580, 592, 604 and 616.
        for (int layer = 0; layer < 4; ++layer) {
            const QColor colour = towards(far, near, layer / 3.0);
            const double ground = horizon - 30 + layer * 12;
            // Starts outside the left edge and advances by each tower's width, so the row has no
            // gaps and passes the right edge.
            for (double x = -30; x < 1230;) {
                const double width = rng.between(26, 90);
                double tall = rng.between(30, 90 + layer * 12);
                // A few towers rise far above the others, twice as often for photos with more than
                // three stars.
                if (rng.chance(photo.stars > 3 ? 0.16 : 0.08))
                    tall *= 2.2;
                // paintTower() sets no brush and uses this one for the walls and the top.
                painter.setBrush(lit(colour, rng.between(0.94, 1.08)));
                paintTower(painter, {x, ground - tall, width, tall}, rng);
                if (layer >= 2)
                    paintTowerWindows(painter, {x, ground - tall, width, tall}, isEvening, rng);
                x += width;
            }
        }
        // Painted last, because the water has to cover the feet of the towers below the horizon.
        paintRiver(painter, horizon, sun.x(), isEvening, rng);
    });
}
