/*
 * Paints leisure photos into a QImage: a beach, a pool and a breakfast table. Each public function
 * seeds one WorldRandom with the photo's seed, sets up a PhotoStage and paints from back to front,
 * because later strokes cover earlier ones. Helpers that take an rng share that generator by
 * reference, so adding or moving a draw changes what is painted after it; palms and the wooden
 * tabletop use a seed of their own. Points in metres go through the stage, while code inside
 * inFront works in pixels of a picture 1200 wide.
 */
#include "servers/Photos/LeisureScenes.h"

#include "servers/Photos/Materials.h"
#include "servers/Photos/Outdoors.h"
#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

namespace {

// Draws the palm flat in picture pixels, sized by the stage's scale at the foot. Its own generator
// keeps the draws in here out of the caller's sequence.
void paintPalm(PhotoStage &stage, QVector3D foot, double tall, quint64 seed)
{
    WorldRandom rng(seed);
    const double metre = stage.scaleAt(foot);
    const QPointF ground = stage.at(foot);
    const QPointF crown = ground - QPointF(rng.between(-0.8, 0.8) * metre, tall * metre);
    stage.inFront([&](QPainter &painter) {
        QPainterPath trunk(ground);
        trunk.quadTo(QPointF(ground.x(), crown.y() / 2 + ground.y() / 2), crown);
        painter.setBrush(Qt::NoBrush);
        painter.setPen(QPen(QColor(132, 108, 86), 0.2 * metre, Qt::SolidLine, Qt::RoundCap));
        painter.drawPath(trunk);
        painter.setPen(Qt::NoPen);
        for (int leaf = 0; leaf < 17; ++leaf) {
            // The fan opens from -3.3 to -3.3 + 16 * 0.22 = 0.22 radians: from just below
            // horizontal on the left, over the top, to just below horizontal on the right. The
            // jitter is less than half the spacing, so neighbouring leaves keep their order.
            const double turn = -3.3 + leaf * 0.22 + rng.between(-0.1, 0.1);
            const double length = tall * 0.42 * metre * rng.between(0.8, 1.1);
            // Picture y grows downwards, so the extra 0.4 pulls the tip down. A leaf pointing
            // straight up ends only 0.35 lengths above the crown while its bend sits at 0.9, so
            // the frond rises first and then droops.
            const QPointF tip = crown + QPointF(std::cos(turn) * length, std::sin(turn) * length * 0.75 + length * 0.4);
            const QPointF bend =
                crown + QPointF(std::cos(turn) * length * 0.6, std::sin(turn) * length * 0.85 - length * 0.05);
            QPainterPath frond(crown);
            frond.quadTo(bend - QPointF(0, length * 0.07), tip);
            frond.quadTo(bend + QPointF(0, length * 0.09), crown);
            painter.setBrush(lit(QColor(78, 124, 66), rng.between(0.7, 1.25)));
            painter.drawPath(frond);
        }
    });
}

// The pole is a box in the scene, the canopy a flat shape in pixels painted over it. The pole
// stops at 2.2 m and the canopy hangs from 2.5 down to 2.0 m in the middle, so it hides the pole's
// end.
void paintParasol(PhotoStage &stage, QVector3D foot, const QColor &cloth)
{
    stage.box(foot - QVector3D(0.02f, 0, 0.02f), foot + QVector3D(0.02f, 2.2f, 0.02f), QColor(236, 226, 210));
    const double metre = stage.scaleAt(foot);
    const QPointF top = stage.at(foot + QVector3D(0, 2.5f, 0));
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        constexpr int panels = 6;
        for (int panel = 0; panel < panels; ++panel) {
            const double left = -1.25 + panel * 2.5 / panels;
            const double right = left + 2.5 / panels;
            QPainterPath piece(top);
            // The rim hangs 0.5 m below the tip in the middle but only 0.5 - 1.25 * 1.25 * 0.06 =
            // 0.41 m at the ends, so it bulges downwards.
            piece.lineTo(top + QPointF(right * metre, (0.5 - right * right * 0.06) * metre));
            piece.lineTo(top + QPointF(left * metre, (0.5 - left * left * 0.06) * metre));
            piece.closeSubpath();
            painter.setBrush(lit(panel % 2 ? cloth : QColor(252, 248, 240), 1.1 - panel * 0.05));
            painter.drawPath(piece);
        }
    });
}

// z is the near end, and the lounger reaches 1.8 m away from it. The back starts 5 cm before the
// seat ends, so no gap opens between them, and the towel lies 2 cm above the seat.
void paintLounger(PhotoStage &stage, float x, float z, const QColor &towel)
{
    stage.shadowUnder({x - 0.34f, 0, z}, {x + 0.34f, 0.3f, z + 1.8f}, 0.4);
    stage.box({x - 0.32f, 0.22f, z}, {x + 0.32f, 0.3f, z + 1.25f}, QColor(206, 174, 136));
    stage.fill({{x - 0.32f, 0.3f, z + 1.2f},
                {x + 0.32f, 0.3f, z + 1.2f},
                {x + 0.32f, 0.82f, z + 1.8f},
                {x - 0.32f, 0.82f, z + 1.8f}},
               QColor(250, 246, 238));
    stage.fill({{x - 0.27f, 0.32f, z + 0.05f},
                {x + 0.27f, 0.32f, z + 0.05f},
                {x + 0.27f, 0.32f, z + 1.2f},
                {x - 0.27f, 0.32f, z + 1.2f}},
               lit(towel, 1.1));
}

// Lit from the upper left, so shadows fall to the lower right.
class Table
{
public:
    // Keeps references only, so a Table must not outlive the stage or the inFront call that lent
    // the painter. disc, and whatever ends with it, leaves its pen and brush set on that painter.
    Table(PhotoStage &stage, QPainter &painter) : stage_(stage), painter_(painter) {}

    // Call this before painting the object, which then covers all but the part that sticks out. It
    // draws with the painter handed to the inner lambda, not with painter_, which belongs to the
    // enclosing inFront call.
    void shadow(QPointF centre, double radius)
    {
        stage_.softly(14, [&] {
            stage_.inFront([&](QPainter &painter) {
                painter.setPen(Qt::NoPen);
                painter.setBrush(QColor(46, 28, 24, 96));
                painter.drawEllipse(centre + QPointF(12, 16), radius, radius);
            });
        });
    }
    // The gradient's centre lies 0.35 radii up and left of the middle. The far edge is about 1.5
    // radii from it and the gradient runs to 1.9, so with the default light the rim gets no darker
    // than about 0.87.
    void disc(QPointF centre, double radius, const QColor &colour, double light = 1.12)
    {
        QRadialGradient round(centre - QPointF(radius, radius) * 0.35, radius * 1.9);
        round.setColorAt(0, lit(colour, light));
        round.setColorAt(1, lit(colour, 0.8));
        painter_.setPen(Qt::NoPen);
        painter_.setBrush(round);
        painter_.drawEllipse(centre, radius, radius);
    }
    void plate(QPointF centre, double radius, const QColor &colour)
    {
        shadow(centre, radius);
        disc(centre, radius, colour);
        disc(centre, radius * 0.72, lit(colour, 0.97), 1.04);
    }
    void croissant(QPointF centre, double size, double turned)
    {
        painter_.save();
        painter_.translate(centre);
        painter_.rotate(turned);
        painter_.setPen(Qt::NoPen);
        // A crescent, thick in the middle, rolled from five turns of dough.
        const auto spine = [&](double along) { return QPointF(along * size * 0.62, along * along * size * 0.34); };
        // Measured from the spine to the upper edge: 0.27 of the size in the middle and 0.27 *
        // sqrt(0.07) = 0.07 at the tips, which therefore end blunt.
        const auto thickness = [&](double along) {
            return size * 0.27 * std::sqrt(std::max(0.0, 1 - along * along * 0.93));
        };
        QPolygonF outline;
        // The upper edge runs from left to right and the lower one back, so the points form one
        // closed ring. The limit of 1.001 absorbs the rounding of repeated 0.1 steps, which could
        // otherwise drop the last point at the tip.
        for (double along = -1; along <= 1.001; along += 0.1)
            outline += spine(along) - QPointF(-along * 0.5, 1) * thickness(along);
        for (double along = 1; along >= -1.001; along -= 0.1)
            outline += spine(along) + QPointF(-along * 0.5, 1) * thickness(along) * 0.7;
        QPainterPath body;
        body.addPolygon(outline);
        QLinearGradient crust(0, -size * 0.3, 0, size * 0.45);
        crust.setColorAt(0, QColor(236, 178, 98));
        crust.setColorAt(0.45, QColor(206, 134, 58));
        crust.setColorAt(1, QColor(142, 80, 34));
        painter_.setPen(QPen(QColor(176, 104, 46), size * 0.03, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter_.setBrush(crust);
        painter_.drawPath(body);
        painter_.setBrush(Qt::NoBrush);
        for (const double along : {-0.72, -0.42, -0.14, 0.14, 0.42, 0.72}) {
            const QPointF top = spine(along) - QPointF(-along * 0.5, 1) * thickness(along) * 0.96;
            const QPointF bottom = spine(along) + QPointF(-along * 0.5, 1) * thickness(along) * 0.66;
            QPainterPath turn(top);
            // Seams bow towards the nearer tip, more so further out: for size 170 the outermost
            // control point moves by 0.72 * 170 * 0.16, about 20 pixels. The paler copy to the
            // right gives each groove a lit edge.
            turn.quadTo((top + bottom) / 2 + QPointF(along * size * 0.16, 0), bottom);
            painter_.setPen(QPen(QColor(120, 64, 26, 170), size * 0.022, Qt::SolidLine, Qt::RoundCap));
            painter_.drawPath(turn);
            painter_.setPen(QPen(QColor(255, 214, 142, 130), size * 0.035, Qt::SolidLine, Qt::RoundCap));
            painter_.drawPath(turn.translated(size * 0.05, -size * 0.01));
        }
        painter_.restore();
    }
    void cup(QPointF centre, double radius, const QColor &china, const QColor &drink, double turned)
    {
        plate(centre, radius * 1.55, china);
        painter_.save();
        painter_.translate(centre);
        painter_.rotate(turned);
        painter_.setBrush(Qt::NoBrush);
        painter_.setPen(QPen(lit(china, 0.92), radius * 0.2));
        // The handle spans 0.76 to 1.44 radii from the middle. Its inner end disappears under the
        // cup painted next, and its outer end stays on the saucer of 1.55 radii.
        painter_.drawEllipse(QPointF(radius * 1.1, 0), radius * 0.34, radius * 0.26);
        painter_.restore();
        disc(centre, radius, china, 1.2);
        disc(centre, radius * 0.86, drink, 1.15);
        painter_.setPen(Qt::NoPen); // a leaf of milk foam
        // Foam and drink alternate. The ellipses shrink and slide down together, so each band is
        // 0.21 radii wide at the top but only 0.05 at the bottom.
        for (int layer = 0; layer < 4; ++layer) {
            painter_.setBrush(layer % 2 ? lit(drink, 1.15) : QColor(246, 226, 196));
            painter_.drawEllipse(centre + QPointF(0, radius * 0.08 * layer), radius * (0.52 - layer * 0.11),
                                 radius * (0.6 - layer * 0.13));
        }
    }

private:
    PhotoStage &stage_;
    QPainter &painter_;
};

void paintTerraces(PhotoStage &stage, float x, bool isEvening)
{
    stage.box({x - 7, 0, 19}, {x + 7, 7, 26}, isEvening ? QColor(232, 196, 176) : QColor(250, 246, 238));
    stage.on({x - 7, 7, 18.98f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
        for (int floor = 0; floor < 2; ++floor) {
            for (int bay = 0; bay < 5; ++bay) {
                // Local y runs down from the roof, so floor 0 is the upper one. Five bays end at
                // 0.5 + 4 * 2.7 + 2 = 13.3 m, inside the 14 m front.
                const QRectF door(0.5 + bay * 2.7, 0.9 + floor * 3.2, 2, 2.2);
                painter.fillRect(door, isEvening ? QColor(255, 214, 150) : QColor(112, 150, 172));
                painter.fillRect(QRectF(door.left() - 0.2, door.bottom() - 0.8, 2.4, 0.8), QColor(255, 255, 255, 150));
            }
        }
    });
}

// A plain dark wall fills the gaps, and loose blobs in front of it break up its outline. The wall
// reaches only 0.85 of the height, so the topmost blobs stick out above its straight edge.
void paintHedge(PhotoStage &stage, float height, bool isEvening, WorldRandom &rng)
{
    const QColor leaves = isEvening ? QColor(70, 92, 74) : QColor(96, 140, 78);
    stage.fill({{-40, 0, 18.6f}, {40, 0, 18.6f}, {40, height * 0.85f, 18.6f}, {-40, height * 0.85f, 18.6f}},
               lit(leaves, 0.72));
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        for (int bush = 0; bush < 420; ++bush) {
            const float x = float(rng.between(-26, 26));
            const QPointF foot = stage.at({x, float(rng.between(0, height)), 18.5f});
            painter.setBrush(lit(leaves, rng.between(0.75, 1.25)));
            // These radii are pixels, not metres, which works because the whole hedge stands at
            // one depth.
            painter.drawEllipse(foot, rng.between(10, 26), rng.between(9, 20));
        }
    });
}

// Deeper far away, with light playing on it.
void paintPoolWater(PhotoStage &stage, float half, bool isEvening, WorldRandom &rng)
{
    // The pale edging is 0.35 m wide all round: the basin runs from 1.35 to 1.35 + 12.7 = 14.05 m,
    // the edging from 1.0 to 14.4. The water lies 1 cm higher and is painted second.
    stage.fill({{-half - 0.35f, 0.01f, 1.0f},
                {half + 0.35f, 0.01f, 1.0f},
                {half + 0.35f, 0.01f, 14.4f},
                {-half - 0.35f, 0.01f, 14.4f}},
               QColor(252, 246, 236));
    stage.on({-half, 0.02f, 1.35f}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) {
        const QRectF basin(0, 0, 2 * half, 12.7);
        QLinearGradient water(0, 0, 0, basin.height());
        water.setColorAt(0, isEvening ? QColor(74, 190, 200) : QColor(112, 214, 220));
        water.setColorAt(1, isEvening ? QColor(40, 110, 150) : QColor(38, 150, 190));
        painter.fillRect(basin, water);
        // A ripple can run up to 0.7 m to the right of its start, so the clip keeps it from
        // crossing the edging.
        painter.setClipRect(basin);
        painter.setBrush(Qt::NoBrush);
        for (int ripple = 0; ripple < 230; ++ripple) {
            const QPointF at(rng.fraction() * basin.width(), rng.fraction() * basin.height());
            painter.setPen(QPen(QColor(255, 255, 255, 24 + rng.below(70)), 0.025));
            QPainterPath wave(at);
            wave.cubicTo(at + QPointF(0.15, 0.1), at + QPointF(0.3, -0.1),
                         at + QPointF(rng.between(0.35, 0.7), rng.between(-0.08, 0.08)));
            painter.drawPath(wave);
        }
    });
}

void paintTabletop(QPainter &painter, const QColor &colour, bool isWood, quint64 seed)
{
    if (isWood) {
        painter.save();
        // paintWood sizes its boards in metres, so 320 pixels stand for one. 3.8 * 320 = 1216 and
        // 2.9 * 320 = 928 just cover the picture of 1200 by 900.
        painter.scale(320, 320); // metres
        paintWood(painter, QRectF(0, 0, 3.8, 2.9), colour, seed);
        painter.restore();
    } else {
        painter.fillRect(QRectF(0, 0, 1200, 900), colour);
        for (int thread = 0; thread < 1200; thread += 6)
            painter.fillRect(QRectF(thread, 0, 2, 900), QColor(120, 100, 90, 10));
    }
}

// Only the napkin's x follows the plate; its rows from 320 to 670 are fixed and suit a plate
// centre at 500, where the cutlery runs from 380 to 630. The cloth ends 190 pixels left of that
// centre, just clear of the plate's radius of 185.
void paintNapkinAndCutlery(PhotoStage &stage, QPainter &painter, const QPointF &plate, const QColor &china)
{
    stage.softly(10, [&] {
        stage.inFront(
            [&](QPainter &shadow) { shadow.fillRect(QRectF(plate.x() - 330, 330, 150, 350), QColor(46, 28, 24, 70)); });
    });
    painter.fillRect(QRectF(plate.x() - 340, 320, 150, 350), towards(china, QColor(0x6d8f8a), 0.5));
    for (const auto &[x, isKnife] : {std::pair(-290.0, false), std::pair(-240.0, true)}) {
        painter.setPen(QPen(QColor(176, 178, 184), 12, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(plate + QPointF(x, -110), plate + QPointF(x, 130));
        painter.setPen(QPen(QColor(214, 216, 220), isKnife ? 18 : 24, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(plate + QPointF(x, -120), plate + QPointF(x, -60));
    }
}

void layOutMainDish(Table &table, QPainter &painter, const QPointF &plate, WorldRandom &rng)
{
    // The two dishes take different numbers of draws, so this choice also changes the berries and
    // what is drawn after them.
    if (rng.chance(0.55)) {
        table.croissant(plate + QPointF(-30, -26), 170, rng.between(-40, 20));
        table.croissant(plate + QPointF(42, 60), 150, rng.between(20, 80));
    } else { // eggs on toast
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(206, 150, 90));
        painter.drawRoundedRect(QRectF(plate - QPointF(110, 80), QSizeF(210, 160)), 46, 46);
        for (const double x : {-46.0, 44.0}) {
            table.disc(plate + QPointF(x, x / 4), 54, QColor(252, 250, 244));
            table.disc(plate + QPointF(x + 4, x / 4), 23, QColor(246, 172, 40), 1.3);
        }
    }
    const QColor berries[] = {QColor(188, 38, 52), QColor(62, 66, 126), QColor(214, 64, 84)};
    for (int berry = 0; berry < 7; ++berry)
        table.disc(plate + QPointF(rng.between(60, 132), rng.between(-110, -30)), rng.between(11, 17),
                   berries[rng.below(3)], 1.4);
}

// horizon and shore are pixel rows. The water is filled down to the bottom edge, where the
// gradient holds its last colour, and paintSand has to follow to cover the surplus.
void paintSea(PhotoStage &stage, double horizon, double shore, bool isEvening, WorldRandom &rng)
{
    stage.inFront([&](QPainter &painter) {
        QLinearGradient water(0, horizon, 0, shore);
        water.setColorAt(0, isEvening ? QColor(86, 92, 150) : QColor(24, 98, 156));
        water.setColorAt(0.55, isEvening ? QColor(168, 118, 140) : QColor(40, 150, 182));
        water.setColorAt(1, isEvening ? QColor(236, 178, 150) : QColor(150, 222, 214));
        painter.fillRect(QRectF(0, horizon, stage.width(), stage.height() - horizon), water);
        painter.setPen(Qt::NoPen);
        for (int wave = 0; wave < 520; ++wave) {
            // The power crowds the waves towards the horizon: 0.5 becomes 0.33. Together with
            // half-widths that grow from 5 to at most 65 pixels, this gives the surface its
            // perspective.
            const double depth = std::pow(rng.fraction(), 1.6);
            const double y = horizon + 3 + depth * (shore - horizon);
            painter.setBrush(QColor(255, 255, 255, 18 + rng.below(60)));
            painter.drawEllipse(QPointF(rng.between(0, 1200), y), 5 + depth * rng.between(10, 60), 0.7 + depth * 2.2);
        }
    });
}

// The sand ends in a curve with foam along it.
void paintSand(PhotoStage &stage, double shore, float side, bool isEvening, WorldRandom &rng)
{
    // Smaller rows are further up. The sand climbs to the high row on the given side, where
    // paintBeach also puts its loungers, and leaves more room for the sea on the other.
    const double high = shore - 70, low = shore + 90;
    QPainterPath sand(QPointF(0, side > 0 ? low : high));
    sand.cubicTo(400, side > 0 ? low - 20 : high + 60, 800, side > 0 ? high + 60 : low - 20, 1200,
                 side > 0 ? high : low);
    // Copied before the path is led round the bottom of the picture; taken later, the foam would
    // follow those edges too.
    const QPainterPath foam = sand;
    sand.lineTo(1200, stage.height());
    sand.lineTo(0, stage.height());
    stage.inFront([&](QPainter &painter) {
        QLinearGradient dry(0, high, 0, stage.height());
        dry.setColorAt(0, isEvening ? QColor(206, 150, 126) : QColor(222, 198, 156));
        dry.setColorAt(0.2, isEvening ? QColor(228, 180, 148) : QColor(246, 228, 194));
        dry.setColorAt(1, isEvening ? QColor(196, 146, 124) : QColor(236, 212, 172));
        painter.fillPath(sand, dry);
        painter.setClipPath(sand);
        painter.setPen(Qt::NoPen);
        for (int grain = 0; grain < 900; ++grain) {
            painter.setBrush(rng.chance(0.5) ? QColor(255, 246, 226, 60) : QColor(150, 112, 80, 30));
            painter.drawEllipse(QPointF(rng.between(0, 1200), rng.between(high, stage.height())), rng.between(2, 9),
                                rng.between(1, 2.4));
        }
        // The foam lies across the sand's edge, so the clip has to go before it is drawn.
        painter.setClipping(false);
        painter.setBrush(Qt::NoBrush);
        // From wide and faint to narrow and bright, which makes a soft edge. Each stroke moves up
        // by a third of its width, about 9, 4 and 2 pixels, so the foam leans out to sea.
        for (const auto &[width, alpha] : {std::pair(26, 60), std::pair(12, 130), std::pair(5, 230)}) {
            painter.setPen(QPen(QColor(255, 255, 255, alpha), width, Qt::SolidLine, Qt::RoundCap));
            painter.drawPath(foam.translated(0, -width / 3.0));
        }
        painter.setPen(QPen(QColor(255, 255, 255, 90), 4));
        painter.drawPath(foam.translated(0, -34));
    });
}

void paintSailingBoat(PhotoStage &stage, const QPointF &water, double size)
{
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        // Translating before scaling keeps the point on the water in place whatever the size.
        painter.translate(water);
        painter.scale(size, size);
        painter.setBrush(QColor(252, 250, 244));
        painter.drawPolygon(QPolygonF{{1, -2}, {1, -30}, {17, -4}});
        painter.setBrush(QColor(232, 226, 216));
        painter.drawPolygon(QPolygonF{{-1, -2}, {-1, -26}, {-12, -4}});
        painter.setBrush(QColor(60, 66, 96));
        painter.drawPolygon(QPolygonF{{-14, -1}, {18, -1}, {12, 4}, {-9, 4}});
    });
}

} // namespace

// side is where loungers, palms and the higher sand go; headland, light and glow take the opposite
// side. The order counts: the sea hides the headland's foot, the boats go on the sea, and the sand
// covers the sea's lower part.
void paintBeach(const WorldPhoto &photo, QImage &picture)
{
    constexpr QRgb cloths[] = {0xe2725b, 0x2d8a99, 0xe8a94a, 0xf4f0e6, 0xd98a9a};
    constexpr double horizon = 0.42;
    WorldRandom rng(photo.seed);
    const bool isEvening = rng.chance(0.25);
    const float side = rng.chance(0.5) ? 1 : -1;
    PhotoStage stage(picture, {{0, 3.2f, -2}, 0, 0.8, horizon});
    stage.lightFrom = -side;
    paintSky(stage, rng, isEvening);
    const double sea = stage.height() * horizon, shore = stage.height() * 0.64;
    stage.inFront([&](QPainter &painter) { // a headland
        painter.setPen(Qt::NoPen);
        // The later, darker ridges lose 90 pixels of reach and 18 of height each, so the paler
        // ones tend to show behind them. Their feet end 2 pixels below the sea line, so no sky
        // shows through there.
        for (int layer = 0; layer < 3; ++layer) {
            painter.setBrush(towards(isEvening ? QColor(120, 100, 146) : QColor(140, 172, 196),
                                     isEvening ? QColor(70, 62, 98) : QColor(84, 124, 104), layer / 2.0));
            const double reach = rng.between(360, 620) - layer * 90, tall = rng.between(60, 120) - layer * 18;
            QPainterPath hill(QPointF(0, sea + 2));
            hill.lineTo(0, sea - tall);
            hill.cubicTo(reach * 0.4, sea - tall * 1.3, reach * 0.6, sea - tall * 0.3, reach, sea + 2);
            painter.save();
            if (side < 0) {
                // Mirrors the hill: x becomes width - x, which moves it from the left edge to the
                // right.
                painter.translate(stage.width(), 0);
                painter.scale(-1, 1);
            }
            painter.drawPath(hill);
            painter.restore();
        }
    });
    paintSea(stage, sea, shore + 60, isEvening, rng);
    for (int boat = rng.below(4); boat > 0; --boat)
        paintSailingBoat(stage, {rng.between(250, 950), sea + rng.between(8, 60)}, rng.between(0.7, 1.5));
    paintSand(stage, shore, side, isEvening, rng);
    const QColor cloth(cloths[rng.below(std::size(cloths))]);
    // From the far pair to the near one, so nearer cloth covers farther. Pair 3 stands at z = 11.2
    // and 4.8 m to the side, pair 0 at 3.4 and 1.5, so the row slants outwards.
    for (int pair = 3; pair >= 0; --pair) {
        const float z = 3.4f + float(pair) * 2.6f, x = side * (1.5f + float(pair) * 1.1f);
        paintLounger(stage, x - 0.5f, z, cloth);
        paintLounger(stage, x + 0.45f, z, cloth);
        paintParasol(stage, {x, 0, z + 1.2f}, cloth);
    }
    for (int palm = photo.isWarm ? 3 : 0; palm > 0; --palm)
        paintPalm(stage, {side * float(rng.between(4.5, 8)), 0, 5 + float(palm) * 2.5f}, rng.between(5, 8),
                  WorldRandom::seed(photo.seed, quint64(palm)));
    stage.glow({-side * 10, 8, 30}, 18, isEvening ? QColor(255, 170, 110, 130) : QColor(255, 246, 214, 90));
}

// The viewer stands to one side of the pool's middle and the loungers on the other, with the light
// coming from the viewer's side.
void paintPool(const WorldPhoto &photo, QImage &picture)
{
    constexpr QRgb cloths[] = {0xe2725b, 0x2d8a99, 0xe8a94a, 0x4f7fa8, 0xd98a9a};
    WorldRandom rng(photo.seed);
    const QColor cloth(cloths[rng.below(std::size(cloths))]);
    const float side = rng.chance(0.5) ? 1 : -1;
    const bool isEvening = rng.chance(0.25);
    PhotoStage stage(picture,
                     {{side * float(rng.between(0.5, 2)), 2.1f, -1.5f}, -side * rng.between(2, 14), 0.76, 0.4});
    stage.lightFrom = side;
    stage.inFront([&](QPainter &painter) {
        QLinearGradient sky(0, 0, 0, 380);
        sky.setColorAt(0, isEvening ? QColor(92, 104, 170) : QColor(72, 150, 220));
        sky.setColorAt(1, isEvening ? QColor(255, 186, 140) : QColor(216, 238, 248));
        painter.fillRect(QRectF(0, 0, 1200, 900), sky);
    });
    if (photo.isAtSea)
        stage.fill({{-200, 0, 30}, {200, 0, 30}, {400, 0, 4000}, {-400, 0, 4000}},
                   isEvening ? QColor(92, 104, 150) : QColor(46, 128, 170));
    stage.fill({{-40, 0, -1}, {40, 0, -1}, {60, 0, 34}, {-60, 0, 34}},
               isEvening ? QColor(214, 176, 150) : QColor(240, 228, 208));

    // Inland the building is certain and no number is drawn, so the later draws differ from those
    // at sea.
    if (!photo.isAtSea || rng.chance(0.4))
        paintTerraces(stage, side * -9, isEvening);
    // At sea the hedge stays far below the viewer's 2.1 m, so the water shows above it. It is
    // painted after the building because it stands in front and hides its foot.
    const float hedge = photo.isAtSea ? 0.7f : 1.9f;
    paintHedge(stage, hedge, isEvening, rng);
    for (int palm = 0; palm < 5; ++palm)
        paintPalm(stage, {float(rng.between(-13, 13)), 0, 17.5f}, rng.between(5, 8.5),
                  WorldRandom::seed(photo.seed, palm));

    // Half the pool's width. The lounger pairs are centred 1.2 m outside it, which leaves the
    // nearer frame at least 1.2 - 0.5 - 0.32 = 0.38 m from the water, just past the 0.35 m edging.
    const float half = float(rng.between(2.6, 3.8));
    paintPoolWater(stage, half, isEvening, rng);
    for (int pair = 3; pair >= 0; --pair) {
        const float z = 2.4f + float(pair) * 3.1f;
        const float x = side * -(half + 1.2f);
        paintLounger(stage, x - 0.5f, z, cloth);
        paintLounger(stage, x + 0.45f, z, cloth);
        paintParasol(stage, {x, 0, z + 1.5f}, cloth);
    }
    stage.glow({side * 14, 9, 20}, 16, isEvening ? QColor(255, 170, 110, 120) : QColor(255, 246, 214, 110));
}

// The table is seen from straight above, so objects are placed in pixels, relative to the x of the
// main plate. The shading of Table, the morning gradient and the sunbeams agree on light from the
// upper left.
void paintBreakfast(const WorldPhoto &photo, QImage &picture)
{
    constexpr QRgb tops[] = {0xb98a5c, 0xf1ece4, 0x8a6444, 0xdfe5e2, 0xe7dccb};
    constexpr QRgb chinas[] = {0xfbf9f5, 0xdfe8ea, 0xf3e3d3, 0xd6dfd2};
    WorldRandom rng(photo.seed);
    const int top = rng.below(std::size(tops));
    const QColor china(chinas[rng.below(std::size(chinas))]);
    PhotoStage stage(picture, {});
    stage.inFront([&](QPainter &painter) {
        // Entries 0 and 2 of tops are the wooden ones, so reordering that list means changing this
        // test.
        paintTabletop(painter, QColor(tops[top]), top == 0 || top == 2, photo.seed);
        Table table(stage, painter);
        const double shift = rng.between(-50, 50);
        const QPointF main(560 + shift, 500);
        paintNapkinAndCutlery(stage, painter, main, china);
        table.plate(main, 185, china);
        layOutMainDish(table, painter, main, rng);
        table.cup({main.x() + 330, 330}, 76, china, QColor(116, 66, 36), rng.between(-60, 40));
        table.shadow({main.x() + 300, 640}, 56);
        table.disc({main.x() + 300, 640}, 58, QColor(236, 240, 240, 235));
        table.disc({main.x() + 300, 640}, 50, QColor(248, 158, 46), 1.25); // orange juice
        table.plate({main.x() - 120, 150}, 108, china);
        const QColor fruits[] = {QColor(246, 174, 60), QColor(126, 168, 66), QColor(226, 84, 62), QColor(250, 214, 96)};
        for (int piece = 0; piece < 13; ++piece)
            table.disc(QPointF(main.x() - 120, 150) + QPointF(rng.spread(), rng.spread()) * 62, rng.between(18, 28),
                       fruits[rng.below(4)], 1.3);
        table.shadow({main.x() + 180, 120}, 46);
        table.disc({main.x() + 180, 120}, 48, china);
        table.disc({main.x() + 180, 120}, 38, rng.chance(0.5) ? QColor(168, 34, 40) : QColor(226, 150, 40),
                   1.35); // jam
        paintLeaves(painter, {main.x() + 560, 250}, 250, photo.seed);
        for (int blossom = 0; blossom < 9; ++blossom)
            table.disc(QPointF(main.x() + 555 + rng.between(-110, 70), 160 + rng.between(-120, 60)),
                       rng.between(12, 20), blossom % 3 ? QColor(250, 246, 240) : QColor(240, 170, 160), 1.2);
        // The morning sun falls through a window.
        QLinearGradient morning(0, 0, 1200, 900);
        morning.setColorAt(0, QColor(255, 240, 206, 110));
        morning.setColorAt(0.5, QColor(255, 236, 200, 16));
        morning.setColorAt(1, QColor(40, 20, 40, 60));
        painter.fillRect(QRectF(0, 0, 1200, 900), morning);
    });
    // Comes after the table's inFront call, so the beams fall on the finished picture. Screen can
    // only lighten, so they never hide what lies below.
    stage.softly(
        12,
        [&] {
            stage.inFront([&](QPainter &painter) {
                painter.setPen(Qt::NoPen);
                painter.setBrush(QColor(255, 244, 214, 46));
                // The beams are 330 pixels wide with 100 between them, like the shadow of a window
                // bar, and move 500 to the right on their way down.
                for (const double x : {-100.0, 330.0})
                    painter.drawPolygon(QPolygonF{{x, 0}, {x + 330, 0}, {x + 830, 900}, {x + 500, 900}});
            });
        },
        QPainter::CompositionMode_Screen);
}
