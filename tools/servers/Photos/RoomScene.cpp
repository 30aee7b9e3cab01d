/*
 * Paints a bedroom from a photo's seed: the empty shell first, then window, rug and furniture, and
 * last a wash of daylight or dusk over the whole picture. The constructor draws the room's size,
 * colours and viewpoint, and the paint methods place things in metres around the bed's centre, the
 * far wall and the window. One random generator feeds these choices in call order, so an added or
 * moved draw changes what follows for the same seed. Textures take separate seeds derived from the
 * photo's and leave that sequence alone.
 */
#include "servers/Photos/RoomScene.h"

#include "servers/Photos/Materials.h"
#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

namespace {

// The colours of one room. The fields stand in the same order as the columns of `palettes`, from
// which the constructor fills them.
struct Palette
{
    QColor wall;
    QColor accent; // the wall behind the bed
    QColor cloth;  // headboard, throw, cushions
    // Curtains and rug are mixed from it, and it colours the stripes of the throw and a pair of
    // cushions.
    QColor second;
    QColor wood;
};

// One row is one colour scheme: wall, accent, cloth, second, wood. The values carry no alpha,
// which does no harm because a QColor made from a QRgb ignores it and is opaque.
constexpr QRgb palettes[][5] = {
    {0xf1ece4, 0x7d8f86, 0x3f5a52, 0xd9a766, 0xa9794d}, {0xf4efe8, 0xd9cbb8, 0x8c5a44, 0xe2b18a, 0xb98a5c},
    {0xeeece9, 0x4f6375, 0x2f4558, 0xe0c59a, 0x8a6444}, {0xf5f1ea, 0xe7dccb, 0x6d7f95, 0xc9866b, 0xc39a6b},
    {0xefe9e1, 0xb9785c, 0x7e4634, 0xead3b2, 0x9c6c46}, {0xf2f0ec, 0xa9b8ad, 0x56705f, 0xf0d9b5, 0xb78d62},
    {0xf3eee6, 0xc8b08e, 0x54463c, 0xb5543c, 0x7a5238}, {0xedeae6, 0x8c8796, 0x554a63, 0xd9b8a6, 0xa27a58},
    {0xf6f2ec, 0xf0e2cf, 0x2d6a75, 0xf2b66d, 0xc9a077}, {0xebe7e0, 0x6b5b4d, 0x3b332c, 0xc99b5a, 0x6e4c33},
};

// In this room x is 0 in the middle, the far wall is at z = depth_, and the near end is open at z
// = -0.6, just ahead of the camera at -0.7.
class Bedroom
{
public:
    // The initialisers run in the order in which the members are declared, and viewpoint() already
    // needs rng_ and side_, so stage_ must stay declared after them. The same order fixes which
    // random number becomes which property.
    Bedroom(const WorldPhoto &photo, QImage &picture)
        : rng_(photo.seed), photo_(photo), side_(rng_.chance(0.5) ? 1 : -1), isEvening_(rng_.chance(0.25)),
          width_(float(rng_.between(4.2, 5.2))), depth_(float(rng_.between(4.3, 5.1))),
          height_(float(rng_.between(2.65, 3.0))), stage_(picture, viewpoint())
    {
        const auto &colours = palettes[rng_.below(std::size(palettes))];
        palette_ = {QColor(colours[0]), QColor(colours[1]), QColor(colours[2]), QColor(colours[3]), QColor(colours[4])};
        stage_.lightFrom = side_;
        // The bed moves away from the window: with side_ = 1 its centre lies 0.05 to 0.35 m to the
        // left of the middle.
        bedX_ = float(-side_ * rng_.between(0.05, 0.35));
    }

    // Later paint covers earlier paint, so the order follows depth. paintWindow must come before
    // paintSunOnFloor, which reads the window's edges, and the wash of light comes last so that it
    // falls on the furniture too.
    void paint()
    {
        paintShell();
        paintWindow();
        paintSunOnFloor();
        paintRug();
        paintWallBehindBed();
        paintNightstand(-1);
        paintNightstand(1);
        paintBed();
        if (rng_.chance(0.5))
            paintBench();
        if (rng_.chance(0.55))
            paintArmchair();
        else
            paintPlant();
        if (isEvening_)
            paintDusk();
        else
            paintDaylight();
    }

private:
    // The camera stands on the side away from the window and turns towards it: side_ = 1 puts it
    // 0.5 to 1.3 m left of the middle, turned 8 to 17 degrees to the right. A horizon at 0.34 to
    // 0.4 from the top shows more floor than ceiling.
    PhotoViewpoint viewpoint()
    {
        return {{float(side_ * -rng_.between(0.5, 1.3)), float(rng_.between(1.5, 1.75)), -0.7f},
                side_ * rng_.between(8, 17),
                rng_.between(0.8, 0.92),
                rng_.between(0.34, 0.4)};
    }

    float half() const { return width_ / 2; }

    void paintShell()
    {
        const QColor ceiling = lit(palette_.wall, isEvening_ ? 0.9 : 1.35);
        stage_.fill({{-half(), height_, -0.6f},
                     {half(), height_, -0.6f},
                     {half(), height_, depth_},
                     {-half(), height_, depth_}},
                    ceiling);
        // On a side wall the painter's x runs into the room from z = -0.6 and y runs down from the
        // ceiling. Hence the width of depth_ + 0.6 and the skirting board at height_ - 0.1.
        const auto wall = [&](float x, double light) {
            stage_.on({x, height_, -0.6f}, {0, 0, 1}, {0, -1, 0}, [&](QPainter &painter) {
                QLinearGradient shade(0, 0, depth_, 0);
                shade.setColorAt(0, lit(palette_.wall, light * 0.96));
                shade.setColorAt(1, lit(palette_.wall, light * 0.88));
                painter.fillRect(QRectF(0, 0, depth_ + 0.6, height_), shade);
                painter.fillRect(QRectF(0, height_ - 0.1, depth_ + 0.6, 0.1), lit(palette_.wall, light * 1.15));
            });
        };
        wall(-half(), side_ < 0 ? 0.84 : 1.06); // the wall with the window gets no light from it
        wall(half(), side_ > 0 ? 0.84 : 1.06);
        stage_.on({-half(), 0, -0.6f}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) {
            paintWood(painter, QRectF(0, 0, width_, depth_ + 0.6), palette_.wood, WorldRandom::seed(photo_.seed, 1));
        });
        stage_.on({-half(), height_, depth_}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
            const QRectF wall(0, 0, width_, height_);
            paintWallpaper(painter, wall, palette_.accent, palette_.wood, WorldRandom::seed(photo_.seed, 6));
            // The gradient starts at the window's side, with a warm tint that is gone after 40
            // percent of the wall and turns into a dark one at the other end.
            QLinearGradient shade(side_ < 0 ? 0 : width_, 0, side_ < 0 ? width_ : 0, 0);
            shade.setColorAt(0, QColor(255, 246, 228, 46));
            shade.setColorAt(0.4, QColor(128, 110, 100, 0));
            shade.setColorAt(1, QColor(40, 24, 34, 62));
            painter.fillRect(wall, shade);
            painter.fillRect(QRectF(0, height_ - 0.1, width_, 0.1), lit(palette_.wall, 1.05));
        });
        // Darken the corners.
        stage_.softly(26, [&] {
            const QColor dark(40, 26, 30, 34);
            const auto corner = [&](QVector3D a, QVector3D b) {
                stage_.inFront([&](QPainter &painter) {
                    painter.setPen(QPen(dark, 44, Qt::SolidLine, Qt::FlatCap));
                    painter.drawLine(stage_.at(a), stage_.at(b));
                });
            };
            for (const float x : {-half(), half()}) {
                corner({x, 0, depth_}, {x, height_, depth_});
                corner({x, 0, 0.5f}, {x, 0, depth_});
                corner({x, height_, 0.5f}, {x, height_, depth_});
            }
            corner({-half(), 0, depth_}, {half(), 0, depth_});
            corner({-half(), height_, depth_}, {half(), height_, depth_});
        });
    }

    // Places the window in the side wall and keeps its near and far edge for paintSunOnFloor. A
    // depth_ of 4.8 with draws of 0.9 and 1.6 gives edges at z = 3.9 and 2.3.
    void paintWindow()
    {
        const float x = side_ * half();
        windowFar_ = depth_ - float(rng_.between(0.75, 1.1));
        windowNear_ = windowFar_ - float(rng_.between(1.4, 2.1));
        const bool isDoor = rng_.chance(0.35);
        const float sill = isDoor ? 0.08f : 0.75f;
        const float top = height_ - 0.35f;
        const QRectF pane(0, 0, windowFar_ - windowNear_, top - sill);
        stage_.on({x, top, windowNear_}, {0, 0, 1}, {0, -1, 0}, [&](QPainter &painter) {
            paintOutside(painter, pane, photo_, isEvening_);
            painter.setPen(QPen(QColor(250, 248, 244), 0.07));
            painter.setBrush(Qt::NoBrush);
            painter.drawRect(pane);
            painter.setPen(QPen(QColor(246, 244, 240), 0.045));
            painter.drawLine(QPointF(pane.center().x(), 0), QPointF(pane.center().x(), pane.height()));
            // This number is drawn inside the callback, so the random choices after it count on
            // the callback running exactly once.
            if (rng_.chance(0.5))
                painter.drawLine(QPointF(0, pane.height() * 0.3), QPointF(pane.width(), pane.height() * 0.3));
        });
        if (!isEvening_)
            stage_.glow({x, (top + sill) / 2, (windowNear_ + windowFar_) / 2}, 1.9, QColor(255, 248, 232, 120));
        const QColor curtain = towards(palette_.wall, palette_.second, rng_.between(0.1, 0.6));
        const float hang = x - side_ * 0.08f;
        // Each curtain is 0.5 m wide and overlaps the pane by 0.08 m: the near one ends at
        // windowNear_ + 0.08, the far one starts at windowFar_ - 0.08. They hang 0.08 m inside the
        // wall and stop 0.06 m above the floor.
        for (const float z : {windowNear_ - 0.42f, windowFar_ - 0.08f}) {
            stage_.on({hang, height_ - 0.14f, z}, {0, 0, 1}, {0, -1, 0}, [&](QPainter &painter) {
                paintCurtain(painter, QRectF(0, 0, 0.5, height_ - 0.2), curtain, isEvening_ ? 0.75 : 1.02);
            });
        }
    }

    void paintSunOnFloor()
    {
        if (isEvening_)
            return;
        const float x = side_ * half();
        const float reach = side_ * float(rng_.between(1.2, 2.2));
        stage_.softly(
            7,
            [&] {
                // One patch of sun for each half of the window. With edges at 1 and 3, near and
                // far become 1.05 and 1.93, then 2.05 and 2.93; the gap of 0.12 is the shadow of
                // the middle bar. Both are then moved towards the viewer, by 0.3 m beside the
                // window and 0.9 m at the inner end, which slants the patch.
                for (const float shift : {0.f, (windowFar_ - windowNear_) / 2}) {
                    const float near = windowNear_ + shift + 0.05f;
                    const float far = near + (windowFar_ - windowNear_) / 2 - 0.12f;
                    stage_.fill({{x - side_ * 0.35f, 0, near - 0.3f},
                                 {x - side_ * 0.35f, 0, far - 0.3f},
                                 {x - reach, 0, far - 0.9f},
                                 {x - reach, 0, near - 0.9f}},
                                QColor(255, 232, 190, 105));
                }
            },
            QPainter::CompositionMode_Screen);
    }

    void paintRug()
    {
        const float w = 1.35f;
        // The rug reaches from depth_ - 2.9 to depth_ - 1.2 and the bed ends at depth_ - 2.15, so
        // 0.75 m of rug shows in front of it.
        stage_.on({bedX_ - w, 0.005f, depth_ - 2.9f}, {1, 0, 0}, {0, 0, 1}, [&](QPainter &painter) {
            paintCarpet(painter, QRectF(0, 0, 2 * w, 1.7), towards(palette_.second, palette_.wall, 0.45),
                        palette_.cloth, WorldRandom::seed(photo_.seed, 2));
        });
    }

    void paintWallBehindBed()
    {
        if (rng_.chance(0.75)) {
            const int pictures = 1 + rng_.below(3);
            const double size = pictures == 1 ? 1.0 : 0.5;
            for (int i = 0; i < pictures; ++i) {
                // Centres the row on the bed with gaps of 0.14 m. Three pictures of 0.5 m get left
                // edges at -0.89, -0.25 and 0.39 from bedX_; a single one of 1 m starts at -0.5.
                const double x = bedX_ + (i - (pictures - 1) / 2.0) * (size + 0.14) - size / 2;
                const double tall = pictures == 1 ? 0.6 : 0.64;
                // The lower edge is at 1.5 m whatever the picture's height, which clears the
                // headboard of at most 1.37 m.
                const float top = 1.3f + float(tall) + 0.2f;
                stage_.softly(6, [&] {
                    stage_.fill({{float(x), top - 0.03f, depth_},
                                 {float(x + size + 0.05), top - 0.03f, depth_},
                                 {float(x + size + 0.05), top - float(tall) - 0.06f, depth_},
                                 {float(x), top - float(tall) - 0.06f, depth_}},
                                QColor(0, 0, 0, 80));
                });
                stage_.on({float(x), top, depth_ - 0.01f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
                    paintArt(painter, QRectF(0, 0, size, tall), palette_.cloth, palette_.second,
                             WorldRandom::seed(photo_.seed, 20 + i));
                });
            }
        }
        const float reach = 1.05f;
        const float high = 1.12f + float(rng_.between(0, 0.25));
        stage_.box({bedX_ - reach, 0.1f, depth_ - 0.1f}, {bedX_ + reach, high, depth_}, palette_.cloth, 0.03);
        const int panels = 3 + rng_.below(4);
        stage_.on({bedX_ - reach, high, depth_ - 0.1f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
            for (int i = 0; i < panels; ++i) {
                const double w = 2 * reach / panels;
                // Dark at both seams and lightest at 40 percent, so each of the 3 to 6 panels
                // seems to bulge.
                QLinearGradient puff(i * w, 0, (i + 1) * w, 0);
                puff.setColorAt(0, QColor(0, 0, 0, 55));
                puff.setColorAt(0.12, QColor(0, 0, 0, 0));
                puff.setColorAt(0.4, QColor(255, 255, 255, 26));
                puff.setColorAt(1, QColor(0, 0, 0, 50));
                painter.fillRect(QRectF(i * w, 0, w, high), puff);
            }
        });
    }

    void paintNightstand(int where)
    {
        // The stand is 0.44 m wide, so its inner edge is 1.1 m from the bed's centre, just beyond
        // the headboard's 1.05 m.
        const float x = bedX_ + float(where) * 1.32f;
        const float z = depth_ - 0.42f;
        // A stand too close to the side wall is left out together with its lamp. With the
        // constructor's ranges the outermost is at 0.35 + 1.32 = 1.67 m, and the narrowest room
        // allows 1.9 m. paintDusk lights the same two places without this check, so keep the
        // ranges and the offset of 1.32 in step.
        if (std::abs(x) > half() - 0.2f)
            return;
        stage_.shadowUnder({x - 0.22f, 0, z}, {x + 0.22f, 0.5f, z + 0.38f});
        stage_.box({x - 0.22f, 0.12f, z}, {x + 0.22f, 0.52f, z + 0.36f}, lit(palette_.wood, 0.9));
        stage_.on({x - 0.2f, 0.5f, z - 0.003f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
            painter.setPen(QPen(QColor(40, 26, 20, 120), 0.008));
            painter.drawLine(QPointF(0.01, 0.17), QPointF(0.39, 0.17));
        });
        paintLamp(x, 0.52f, z + 0.18f);
    }

    // The point given is the middle of the lamp's foot on the table top. The base is a box, but
    // the shade is a flat shape in picture units, sized by scaleAt, so it faces the viewer
    // wherever the camera stands.
    void paintLamp(float x, float y, float z)
    {
        const double bright = isEvening_ ? 1 : 0.55;
        stage_.box({x - 0.055f, y, z - 0.05f}, {x + 0.055f, y + 0.2f, z + 0.05f},
                   towards(palette_.second, QColor(120, 90, 60), 0.3), 0.03);
        const QPointF top = stage_.at({x, y + 0.46f, z});
        const QPointF bottom = stage_.at({x, y + 0.2f, z});
        const double metre = stage_.scaleAt({x, y, z});
        stage_.inFront([&](QPainter &painter) {
            QPainterPath shade(top + QPointF(-0.1 * metre, 0));
            shade.lineTo(top + QPointF(0.1 * metre, 0));
            shade.lineTo(bottom + QPointF(0.16 * metre, 0));
            shade.quadTo(bottom + QPointF(0, 0.03 * metre), bottom + QPointF(-0.16 * metre, 0));
            shade.closeSubpath();
            QLinearGradient cloth(top, bottom);
            cloth.setColorAt(0, towards(QColor(236, 224, 204), QColor(255, 222, 160), bright));
            cloth.setColorAt(1, towards(QColor(246, 236, 220), QColor(255, 244, 214), bright));
            painter.setPen(Qt::NoPen);
            painter.setBrush(cloth);
            painter.drawPath(shade);
        });
        // A wide glow for the surroundings and a tight one for the bulb. By day `bright` cuts the
        // wide one's alpha from 130 to 71.
        stage_.glow({x, y + 0.3f, z}, isEvening_ ? 1.5 : 0.8, QColor(255, 196, 118, int(130 * bright)));
        stage_.glow({x, y + 0.3f, z}, 0.35, QColor(255, 226, 170, int(150 * bright)));
    }

    // Built in layers, each a little higher than the one before: mattress to 0.6 m, folds from
    // 0.62, duvet at 0.625, throw at 0.645. Keep these heights in order when changing one.
    void paintBed()
    {
        const float w = 0.92f;
        const float foot = depth_ - 2.15f;
        const QColor linen(246, 244, 240);
        stage_.shadowUnder({bedX_ - w, 0, foot}, {bedX_ + w, 0.5f, depth_}, 0.6);
        stage_.box({bedX_ - w + 0.04f, 0.06f, foot + 0.05f}, {bedX_ + w - 0.04f, 0.34f, depth_ - 0.1f},
                   lit(palette_.wood, 0.7));
        stage_.box({bedX_ - w, 0.3f, foot}, {bedX_ + w, 0.6f, depth_ - 0.1f}, linen, 0.08);
        // The duvet hangs over the foot and throws folds.
        stage_.on({bedX_ - w - 0.02f, 0.62f, foot - 0.03f}, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
            paintFolds(painter, QRectF(0, 0, 2 * w + 0.04, 0.53), lit(linen, 0.93), WorldRandom::seed(photo_.seed, 3));
        });
        // Down means towards the viewer here, so y = 0 is the pillow end. The duvet runs 1.36 m,
        // from depth_ - 0.8 to depth_ - 2.16, which brings it to the foot, where the hanging folds
        // take over.
        stage_.on({bedX_ - w, 0.625f, depth_ - 0.8f}, {1, 0, 0}, {0, 0, -1}, [&](QPainter &painter) {
            QLinearGradient sheet(side_ < 0 ? 0 : 2 * w, 0, side_ < 0 ? 2 * w : 0, 0);
            sheet.setColorAt(0, lit(linen, 1.3));
            sheet.setColorAt(1, lit(linen, 0.88));
            painter.setPen(QPen(lit(linen, 1.2), 0.05, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            painter.setBrush(sheet);
            painter.drawRect(QRectF(0, 0, 2 * w, 1.36));
            painter.fillRect(QRectF(-0.02, 0, 2 * w + 0.04, 0.22), lit(linen, 1.1)); // turned back
            painter.fillRect(QRectF(-0.02, 0.22, 2 * w + 0.04, 0.02), QColor(90, 84, 96, 60));
        });
        paintThrow(w, foot);
        paintPillows();
    }

    void paintThrow(float w, float foot)
    {
        const float length = float(rng_.between(0.42, 0.62));
        // The corner lies at the end nearer the pillows. From there the throw runs `length` metres
        // towards the viewer and stops 0.12 m before the foot.
        stage_.on({bedX_ - w - 0.03f, 0.645f, foot + 0.12f + length}, {1, 0, 0}, {0, 0, -1}, [&](QPainter &painter) {
            QLinearGradient wool(side_ < 0 ? 0 : 2 * w, 0, side_ < 0 ? 2 * w : 0, 0);
            wool.setColorAt(0, lit(palette_.cloth, 1.12));
            wool.setColorAt(1, lit(palette_.cloth, 0.8));
            painter.setPen(QPen(wool, 0.03, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            painter.setBrush(wool);
            painter.drawRect(QRectF(0, 0, 2 * w + 0.06, length));
            painter.setPen(QPen(lit(palette_.second, 1), 0.012));
            for (const double y : {0.07, 0.11, length - 0.11, length - 0.07})
                painter.drawLine(QPointF(0, y), QPointF(2 * w + 0.06, y));
        });
    }

    void paintPillows()
    {
        // x is the middle of the pillow and y its lower edge. The blurred shadow is the same shape
        // moved down by 0.05 m; it must be painted first or it would lie on the pillow.
        const auto pillow = [&](double x, double y, double z, double wide, double tall, const QColor &colour) {
            const QVector3D corner{float(x - wide / 2), float(y + tall), float(z)};
            stage_.softly(9, [&] {
                stage_.on(corner, {1, 0, 0}, {0, -1, 0}, [&](QPainter &painter) {
                    painter.setPen(Qt::NoPen);
                    painter.setBrush(QColor(40, 34, 46, 110));
                    painter.drawRoundedRect(QRectF(0.0, 0.05, wide, tall), 0.1, 0.1);
                });
            });
            stage_.on(corner, {1, 0, 0}, {0, -1, 0},
                      [&](QPainter &painter) { paintCushion(painter, QRectF(0, 0, wide, tall), colour, side_); });
        };
        const QColor linen(248, 246, 243);
        for (const double x : {-0.45, 0.45})
            pillow(bedX_ + x, 0.62, depth_ - 0.2, 0.78, 0.47, linen);
        // The rows stand 0.2, 0.38 and 0.52 m from the wall and are painted in that order, so each
        // one overlaps the row behind. Below three stars the second row is left out.
        if (photo_.stars >= 3) {
            for (const double x : {-0.42, 0.42})
                pillow(bedX_ + x, 0.6, depth_ - 0.38, 0.68, 0.38, lit(linen, 0.97));
        }
        if (rng_.chance(0.75)) {
            const bool isPair = rng_.chance(0.5);
            for (const double x : isPair ? std::vector{-0.25, 0.25} : std::vector{0.0})
                pillow(bedX_ + x, 0.6, depth_ - 0.52, isPair ? 0.42 : 0.55, isPair ? 0.36 : 0.3,
                       isPair ? palette_.second : palette_.cloth);
        }
    }

    void paintBench()
    {
        // The bench takes the space from 2.75 to 2.35 m before the far wall, 0.2 m clear of the
        // bed's foot. Being nearer than the bed, it has to be painted after it.
        const float z = depth_ - 2.75f;
        const QColor cloth = towards(palette_.second, palette_.cloth, rng_.chance(0.5) ? 0.1 : 0.9);
        stage_.shadowUnder({bedX_ - 0.62f, 0, z}, {bedX_ + 0.62f, 0.4f, z + 0.4f}, 0.5);
        for (const float x : {-0.55f, 0.5f})
            stage_.box({bedX_ + x, 0, z + 0.03f}, {bedX_ + x + 0.05f, 0.3f, z + 0.08f}, lit(palette_.wood, 0.75));
        stage_.box({bedX_ - 0.62f, 0.3f, z}, {bedX_ + 0.62f, 0.43f, z + 0.4f}, cloth, 0.05);
    }

    // Daylight fades with distance from the window.
    void paintDaylight()
    {
        stage_.inFront([&](QPainter &painter) {
            const double from = side_ < 0 ? 0 : stage_.width();
            // Centred on the picture's edge at the window's side and faded out after 0.85 of the
            // width, which is 1020 units. Screen only lightens, so what is underneath stays
            // visible.
            QRadialGradient light(QPointF(from, stage_.height() * 0.35), stage_.width() * 0.85);
            light.setColorAt(0, QColor(255, 238, 206, 120));
            light.setColorAt(0.5, QColor(255, 232, 196, 36));
            light.setColorAt(1, QColor(255, 232, 196, 0));
            painter.setCompositionMode(QPainter::CompositionMode_Screen);
            painter.fillRect(QRectF(0, 0, stage_.width(), stage_.height()), light);
        });
    }

    // Multiply darkens the whole picture, least around the head of the bed. The lamplight is added
    // afterwards, since the darkening would dim it.
    void paintDusk()
    {
        stage_.inFront([&](QPainter &painter) {
            QRadialGradient evening(stage_.at({bedX_, 0.9f, depth_}), 760);
            evening.setColorAt(0, QColor(232, 204, 184));
            evening.setColorAt(0.55, QColor(168, 142, 146));
            evening.setColorAt(1, QColor(92, 84, 122));
            painter.setCompositionMode(QPainter::CompositionMode_Multiply);
            painter.fillRect(QRectF(0, 0, stage_.width(), stage_.height()), evening);
        });
        for (const float x : {-1.32f, 1.32f}) {
            stage_.glow({bedX_ + x, 0.86f, depth_ - 0.24f}, 2.0, QColor(255, 170, 84, 130));
            stage_.glow({bedX_ + x, 0.86f, depth_ - 0.24f}, 0.6, QColor(255, 222, 160, 190));
        }
    }

    void paintArmchair()
    {
        const float x = float(side_) * (half() - 0.75f);
        const float z = depth_ - 2.5f;
        const QColor cloth = rng_.chance(0.5) ? palette_.second : towards(palette_.cloth, palette_.wall, 0.35);
        stage_.shadowUnder({x - 0.36f, 0, z}, {x + 0.36f, 0.5f, z + 0.7f}, 0.5);
        // The backrest comes first because it is farthest away; seat and arms then cover its lower
        // part.
        stage_.box({x - 0.36f, 0.4f, z + 0.55f}, {x + 0.36f, 0.92f, z + 0.72f}, cloth, 0.1);
        stage_.box({x - 0.3f, 0.16f, z}, {x + 0.3f, 0.46f, z + 0.6f}, lit(cloth, 1.04), 0.08);
        for (const float arm : {-0.36f, 0.28f})
            stage_.box({x + arm, 0.14f, z}, {x + arm + 0.09f, 0.62f, z + 0.65f}, cloth, 0.06);
    }

    void paintPlant()
    {
        const float x = float(side_) * (half() - 0.4f);
        const float z = depth_ - 2.6f;
        stage_.shadowUnder({x - 0.16f, 0, z}, {x + 0.16f, 0.4f, z + 0.3f}, 0.5);
        stage_.box({x - 0.15f, 0, z}, {x + 0.15f, 0.36f, z + 0.3f}, towards(palette_.second, Qt::white, 0.35), 0.03);
        // The leaves spring from 0.34 m, just below the pot's rim at 0.36, and are painted after
        // the pot so that they hang over it.
        stage_.inFront([&](QPainter &painter) {
            paintLeaves(painter, stage_.at({x, 0.34f, z + 0.15f}), stage_.scaleAt({x, 0.5f, z}) * 0.95,
                        WorldRandom::seed(photo_.seed, 5));
        });
    }

    WorldRandom rng_;
    // Only a reference, so the photo must outlive the room. In paintRoom the room lasts for a
    // single statement.
    const WorldPhoto &photo_;
    int side_; // of the window
    bool isEvening_;
    float width_;
    float depth_;
    float height_;
    PhotoStage stage_;
    Palette palette_;
    float bedX_ = 0;
    // The window's edges in z, set by paintWindow and 0 until then.
    float windowNear_ = 0;
    float windowFar_ = 0;
};

} // namespace

void paintRoom(const WorldPhoto &photo, QImage &picture)
{
    Bedroom(photo, picture).paint();
}
