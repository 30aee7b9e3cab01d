/*
 * Paints a mountain view in winter or summer colours, working from far to near so that each layer
 * covers the feet of the one behind. ridge makes an outline and paintRidge fills it and lays snow
 * on it; firs, a meadow, huts and flowers follow. The layers share one painter without a pen and
 * one generator seeded from the photo, so their order affects both the overlap and the random
 * shapes. Coordinates assume a picture 1200 wide and 900 high, with y growing downwards.
 */
#include "servers/Photos/LandscapeScenes.h"

#include "servers/Photos/Outdoors.h"

#include <QPainterPath>

#include <cmath>

namespace {

// The outline of a mountain range, from the left to the right edge.
QPolygonF ridge(double base, double tall, int peaks, WorldRandom &rng)
{
    QPolygonF line;
    // The range starts up to one step left of the picture and has peaks + 2 summits, so it passes
    // the right edge too. With 3 peaks the step is 400, and even from -400 the last point lies
    // near 1543. peaks must be above zero.
    const double step = 1200.0 / peaks, first = rng.between(-step, 0);
    for (int peak = 0; peak <= peaks + 1; ++peak) {
        const double x = first + peak * step, top = base - tall * rng.between(0.55, 1);
        constexpr int facets = 7;
        for (int facet = 0; facet < facets; ++facet) { // down to the pass and up again
            const double share = double(facet) / facets;
            // 0 at the summit, 6/7 at facets 3 and 4, then less again towards the next summit.
            // Added to y, it lowers the line into the pass.
            const double down = std::abs(1 - 2 * std::abs(share - 0.5));
            line += QPointF(x + share * step, top + down * tall * 0.45 + rng.between(-0.05, 0.05) * tall);
        }
    }
    return line;
}

// Needs at least one point in line, and a painter without a pen, or the facets would get outlines.
void paintRidge(QPainter &painter, const QPolygonF &line, const QColor &rock, const QColor &snow, double snowLine)
{
    QPainterPath shape(QPointF(line.front().x(), 900));
    for (const QPointF &point : line)
        shape.lineTo(point);
    shape.lineTo(line.back().x(), 900);
    painter.fillPath(shape, rock);
    // Keeps the snow facets, which are shifted sideways below, inside the mountain.
    painter.setClipPath(shape);
    for (qsizetype i = 0; i + 1 < line.size(); ++i) { // each facet is in the light or in the shade
        const bool isLit = line[i + 1].y() > line[i].y();
        // How far the facet's higher end rises above the snow line: with a line at 380 and an end
        // at y = 250 it is 130. Facets wholly below the line get 0 and stay bare.
        const double reach = std::max(0.0, snowLine - std::min(line[i].y(), line[i + 1].y()));
        QPolygonF facet{line[i],
                        line[i + 1],
                        {line[i + 1].x() + (isLit ? 26 : -10), line[i + 1].y() + reach},
                        {line[i].x() + (isLit ? 30 : -6), line[i].y() + reach * 0.8}};
        painter.setBrush(isLit ? snow : towards(snow, rock, 0.45));
        if (reach > 0)
            painter.drawPolygon(facet);
    }
    // The same painter goes on to draw the next layers, which must not be cut to this ridge.
    painter.setClipping(false);
}

void paintFirs(QPainter &painter, double ground, int count, double size, const QColor &green, bool isWinter,
               WorldRandom &rng)
{
    for (int tree = 0; tree < count; ++tree) {
        const double x = rng.between(-20, 1220), tall = size * rng.between(0.6, 1.2);
        const double foot = ground + rng.between(-0.12, 0.25) * size;
        for (int branch = 0; branch < 4; ++branch) {
            // Each bough starts 0.2 of the height below the last but is 0.36 high, so they
            // overlap. The fourth ends at 0.6 + 0.36 = 0.96, just above the foot.
            const double top = foot - tall + branch * tall * 0.2, half = tall * (0.09 + branch * 0.05);
            const QPolygonF bough{{x, top}, {x + half, top + tall * 0.36}, {x - half, top + tall * 0.36}};
            painter.setBrush(lit(green, 0.85 + branch * 0.06 + rng.between(-0.06, 0.06)));
            painter.drawPolygon(bough);
            if (isWinter) {
                painter.setBrush(QColor(255, 255, 255, 190));
                painter.drawPolygon(QPolygonF{{x, top},
                                              {x + half * 0.55, top + tall * 0.19},
                                              {x, top + tall * 0.15},
                                              {x - half * 0.4, top + tall * 0.17}});
            }
        }
    }
}

void paintHuts(QPainter &painter, double ground, bool isWinter, WorldRandom &rng)
{
    for (int hut = 0; hut < 6; ++hut) {
        const double size = rng.between(34, 54), x = rng.between(120, 1000), y = ground + rng.between(10, 60);
        const QColor wood(QRgb(rng.chance(0.5) ? 0x8a5f40 : 0xa67a52));
        painter.fillRect(QRectF(x, y - size * 0.5, size * 1.3, size * 0.5), wood);
        for (const double window : {0.2, 0.75})
            painter.fillRect(QRectF(x + size * window, y - size * 0.34, size * 0.22, size * 0.2),
                             QColor(255, 214, 140));
        painter.setBrush(isWinter ? QColor(204, 218, 236) : QColor(112, 76, 62));
        // The eaves stick out 0.16 of the size beyond the 1.3 wide wall on both sides, and the
        // roof's lower edge hides the top of the wall.
        painter.drawPolygon(QPolygonF{{x - size * 0.16, y - size * 0.46},
                                      {x + size * 0.65, y - size * 0.98},
                                      {x + size * 1.46, y - size * 0.46}});
    }
}

} // namespace

void paintMountains(const WorldPhoto &photo, QImage &picture)
{
    WorldRandom rng(photo.seed);
    PhotoStage stage(picture, {});
    const bool isWinter = !photo.isWarm && !photo.isAtSea;
    paintSky(stage, rng, false);
    stage.inFront([&](QPainter &painter) {
        // The helpers below set only brushes and rely on this.
        painter.setPen(Qt::NoPen);
        const double ground = 640;
        const QColor snow(250, 252, 255);
        // A larger snow line lies lower in the picture, so winter's 560 whitens far more rock than
        // summer's 380.
        paintRidge(painter, ridge(ground - 60, 360, 3, rng), QColor(150, 170, 198),
                   towards(snow, QColor(196, 210, 230), 0.4), isWinter ? 560 : 380);
        paintRidge(painter, ridge(ground - 20, 290, 4, rng), isWinter ? QColor(118, 136, 166) : QColor(116, 140, 140),
                   snow, isWinter ? 600 : 390);
        // A snow line of 0 is the picture's top edge, above this low ridge, so in summer it
        // carries no snow.
        paintRidge(painter, ridge(ground + 30, 130, 6, rng), isWinter ? QColor(176, 194, 216) : QColor(92, 134, 96),
                   snow, isWinter ? 640 : 0);
        QLinearGradient meadow(0, ground - 40, 0, 900);
        meadow.setColorAt(0, isWinter ? QColor(226, 236, 248) : QColor(132, 170, 92));
        meadow.setColorAt(1, isWinter ? QColor(250, 252, 255) : QColor(92, 138, 70));
        QPainterPath hill(QPointF(0, ground + 20));
        hill.cubicTo(300, ground - 50, 700, ground + 60, 1200, ground - 20);
        hill.lineTo(1200, 900);
        hill.lineTo(0, 900);
        const QColor green = isWinter ? QColor(66, 98, 96) : QColor(52, 98, 66);
        // Painted before the hill, which then hides the feet of these distant trees.
        paintFirs(painter, ground + 10, 70, 70, towards(green, QColor(150, 176, 190), 0.35), isWinter, rng);
        painter.fillPath(hill, meadow);
        paintHuts(painter, ground + 50, isWinter, rng);
        if (!isWinter) {
            for (int flower = 0; flower < 500; ++flower) {
                // The square root crowds the flowers towards the lower edge, where they are also
                // drawn larger: a fraction of 0.25 gives 0.5, so y = 805 and a half-width of 2.7.
                const double depth = std::sqrt(rng.fraction());
                painter.setBrush(rng.chance(0.5) ? QColor(255, 250, 236, 200) : QColor(250, 206, 88, 200));
                painter.drawEllipse(QPointF(rng.between(0, 1200), ground + 70 + depth * 190), 1 + depth * 3.4,
                                    1 + depth * 2.6);
            }
        }
        // Nine large trees rooted around the bottom edge form the foreground, so they come last.
        paintFirs(painter, 900, 9, 260, green, isWinter, rng);
    });
    stage.glow({-10, 12, 40}, 22, QColor(255, 244, 210, 90));
}
