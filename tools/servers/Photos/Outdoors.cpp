/*
 * Paints the backdrop and single trees of outdoor scenes onto a PhotoStage. The sky is flat and
 * covers the whole stage, so it has to come before anything else. A tree stands at a point in
 * metres, is projected through the stage and draws its random numbers from its own seed.
 */
#include "servers/Photos/Outdoors.h"

void paintSky(PhotoStage &stage, WorldRandom &rng, bool isNight)
{
    stage.inFront([&](QPainter &painter) {
        QLinearGradient sky(0, 0, 0, stage.height() * 0.8);
        if (isNight) {
            sky.setColorAt(0, QColor(22, 30, 66));
            sky.setColorAt(0.6, QColor(74, 72, 120));
            sky.setColorAt(1, QColor(216, 132, 108));
        } else {
            // Drawn by day only, so the same generator gives other clouds by night.
            const bool isGolden = rng.chance(0.35);
            sky.setColorAt(0, isGolden ? QColor(118, 158, 204) : QColor(84, 150, 214));
            sky.setColorAt(1, isGolden ? QColor(252, 226, 190) : QColor(214, 234, 246));
        }
        painter.fillRect(QRectF(0, 0, stage.width(), stage.height()), sky);
    });
    const int clouds = rng.below(5);
    for (int cloud = 0; cloud < clouds; ++cloud) {
        const QPointF centre(rng.between(0, 1200), rng.between(20, 260));
        // softly() has to be the outer call: it redirects the stage to a blurred layer, and
        // inFront() hands out the painter that is current.
        stage.softly(16, [&] {
            stage.inFront([&](QPainter &painter) {
                painter.setPen(Qt::NoPen);
                for (int puff = 0; puff < 9; ++puff) {
                    painter.setBrush(isNight ? QColor(150, 110, 130, 40) : QColor(255, 255, 255, 90));
                    painter.drawEllipse(centre + QPointF(rng.between(-150, 150), rng.between(-16, 16)),
                                        rng.between(40, 90), rng.between(12, 30));
                }
            });
        });
    }
}

void paintTree(PhotoStage &stage, QVector3D foot, double tall, bool isNight, quint64 seed)
{
    WorldRandom rng(seed);
    const QColor green = isNight ? QColor(34, 48, 52) : QColor(96, 128, 70);
    const auto width = float(tall * 0.02);
    stage.shadowUnder(foot - QVector3D(1.2f, 0, 0.5f), foot + QVector3D(1.2f, 0, 0.5f), 0.3);
    stage.box(foot - QVector3D(width, 0, width), foot + QVector3D(width, float(tall * 0.5), width),
              isNight ? QColor(40, 34, 42) : QColor(110, 86, 68));
    stage.inFront([&](QPainter &painter) {
        painter.setPen(Qt::NoPen);
        const double metre = stage.scaleAt(foot);
        // For a tree of 5 m the trunk ends at 2.5 m and the leaves centre on 3.5 m, so they hide
        // its upper end.
        const QPointF crown = stage.at(foot + QVector3D(0, float(tall * 0.7), 0));
        for (int leaf = 0; leaf < 130; ++leaf) {
            const double high = rng.between(-1, 1);
            const double reach = std::sqrt(1 - high * high) * rng.spread() * tall * 0.3;
            // Screen y grows downwards, so the top leaves (high = -1) get 1.08 before the random
            // part and the lowest 0.64.
            painter.setBrush(lit(green, 0.86 - high * 0.22 + rng.between(-0.1, 0.16)));
            const double size = metre * tall * rng.between(0.035, 0.075);
            painter.drawEllipse(crown + QPointF(reach * metre, high * tall * 0.3 * metre), size, size * 0.85);
        }
    });
}
