/*
 * Turns the description of a photo into a finished picture. The scene picks one painter, which
 * draws into the image in place, and develop() then works over the result whatever the scene.
 * Grain comes from the photo's seed, so the same photo at the same size gets the same grain.
 */
#include "servers/Photos/PaintedScene.h"

#include "servers/Photos/BuildingScenes.h"
#include "servers/Photos/InteriorScenes.h"
#include "servers/Photos/LandscapeScenes.h"
#include "servers/Photos/LeisureScenes.h"
#include "servers/Photos/RoomScene.h"
#include "servers/Photos/SightScenes.h"
#include "servers/World/WorldRandom.h"

#include <QPainter>

namespace {

// Post-processing: vignette, warm tint and grain.
void develop(QImage &picture, quint64 seed)
{
    {
        // The inner block ends this painter before the loop below writes to the same pixels
        // directly.
        QPainter painter(&picture);
        const QPointF centre(picture.width() / 2.0, picture.height() / 2.0);
        // At 1.08 times the distance to a corner, the corners lie at 0.93 of the gradient and get
        // an alpha of about 62, not the full 74.
        QRadialGradient corners(centre, std::hypot(centre.x(), centre.y()) * 1.08);
        corners.setColorAt(0.55, QColor(20, 12, 24, 0));
        corners.setColorAt(1, QColor(20, 12, 24, 74));
        painter.fillRect(picture.rect(), corners);
        painter.setCompositionMode(QPainter::CompositionMode_SoftLight);
        painter.fillRect(picture.rect(), QColor(255, 196, 140, 34));
    }
    if (picture.width() < 200)
        return; // too small to show grain
    // Xorshift never leaves zero, so the lowest bit is forced on; seeds 6 and 7 thus share their
    // grain.
    quint64 noise = seed | 1;
    for (int y = 0; y < picture.height(); ++y) {
        auto *pixel = reinterpret_cast<QRgb *>(picture.scanLine(y));
        for (int x = 0; x < picture.width(); ++x, ++pixel) {
            noise ^= noise << 13;
            noise ^= noise >> 7;
            noise ^= noise << 17;
            // The top three bits give 0 to 7, so grain runs from -3 to 4. One value serves all
            // three channels, which keeps it grey.
            const int grain = int(noise >> 61) - 3;
            const auto grained = [grain](int colour) { return std::clamp(colour + grain, 0, 255); };
            *pixel = qRgb(grained(qRed(*pixel)), grained(qGreen(*pixel)), grained(qBlue(*pixel)));
        }
    }
}

} // namespace

QImage paintedScene(const WorldPhoto &photo, QSize size)
{
    QImage picture(size, QImage::Format_RGB32);
    // A new QImage has undefined pixels; white is what shows wherever a scene paints nothing.
    picture.fill(Qt::white);
    // There is no default: a scene without a case stays white apart from the finish.
    switch (photo.scene) {
    case WorldScene::Facade:
    case WorldScene::FacadeAtNight: paintFacade(photo, picture); break;
    case WorldScene::Street: paintStreet(photo, picture); break;
    case WorldScene::Skyline:
    case WorldScene::SkylineAtNight: paintSkyline(photo, picture); break;
    case WorldScene::Room: paintRoom(photo, picture); break;
    case WorldScene::Bathroom: paintBathroom(photo, picture); break;
    case WorldScene::Lounge: paintLounge(photo, picture); break;
    case WorldScene::Breakfast: paintBreakfast(photo, picture); break;
    case WorldScene::Pool: paintPool(photo, picture); break;
    case WorldScene::Museum: paintMuseum(photo, picture); break;
    case WorldScene::Church: paintChurch(photo, picture); break;
    case WorldScene::Mosque: paintMosque(photo, picture); break;
    case WorldScene::Temple: paintTemple(photo, picture); break;
    case WorldScene::Garden: paintGarden(photo, picture); break;
    case WorldScene::Theatre: paintTheatre(photo, picture); break;
    case WorldScene::Market: paintMarket(photo, picture); break;
    case WorldScene::Portrait: paintPortrait(photo, picture); break;
    case WorldScene::Beach: paintBeach(photo, picture); break;
    case WorldScene::Mountains: paintMountains(photo, picture); break;
    }
    develop(picture, photo.seed);
    return picture;
}
