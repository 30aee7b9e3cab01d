/*
 * Draws a snapshot of the map into an image on a background queue and passes the image to the main
 * queue. The layers go from the bottom up: built-in land, loaded tiles, mottling for photographic
 * palettes, then borders and labels, which the satellite type leaves out. The scene is copied into
 * the queued work, so the caller may change or drop its own while the drawing runs.
 */
#include "Platform/MapView/Ground/MapScene.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/MapView/Ground/MapAtlas.h"
#include "Platform/MapView/Ground/MapLabels.h"
#include "Platform/MapView/Ground/MapNames.h"
#include "Platform/MapView/Ground/MapTextures.h"
#include "Platform/MapView/Ground/MapTilePainter.h"

#include <QPainter>

namespace {

// The built-in data, which only the rendering queue uses.
struct BuiltInMap
{
    MapAtlas atlas;
    std::optional<MapNames> cityNames;

    const MapNames &namesIn(const QString &language)
    {
        // Names are kept for one language at a time, and a change of language ends the life of the
        // reference returned before. The const language_ rules out assignment, hence emplace.
        if (!cityNames || cityNames->language() != language)
            cityNames.emplace(language);
        return *cityNames;
    }
};

QImage renderScene(const MapScene &scene)
{
    BuiltInMap &builtIn = singleton<BuiltInMap>();
    const MapPalette &palette = MapPalette::of(scene.style.type);
    // The image is sized in pixels but painted in points: a camera of 400 by 300 at a screen scale
    // of 2 gives 800 by 600 pixels.
    QImage image((scene.camera.size * scene.screenScale).toSize(), QImage::Format_RGB32);
    image.setDevicePixelRatio(scene.screenScale);
    QPainter painter(&image);
    builtIn.atlas.paintLand(painter, scene.camera, palette);
    for (const MapScene::Tile &tile : scene.tiles)
        MapTilePainter(painter, scene, tile).paint();
    if (palette.isPhotographic)
        paintMottling(painter, scene.camera);
    if (scene.style.type == MKMapType::Satellite)
        return image;
    builtIn.atlas.paintBorders(painter, scene.camera, palette);
    if (!scene.style.language.isEmpty())
        MapLabels(painter, scene).paint(builtIn.namesIn(scene.style.language));
    return image;
}

} // namespace

QTransform MapScene::transformFor(const MapTileID &id) const
{
    // Measured from the tile, because the map wraps around.
    const QPointF middle = id.rect().center();
    // Where map point zero would land. With a scale of 0.5, a middle of (1000, 600) and a camera
    // point of (200, 150), this is (-300, -150), and the middle maps back to 0.5 * 1000 - 300 =
    // 200.
    const QPointF origin = camera.pointFor({middle.x(), middle.y()}) - middle * camera.scale;
    return {camera.scale, 0, 0, camera.scale, origin.x(), origin.y()};
}

void MapScene::render(std::function<void(const QImage &)> completion) const
{
    static const DispatchQueue rendering("map.rendering");
    rendering.async([scene = *this, completion = std::move(completion)]() mutable {
        // The image is rendered while the captures of the inner lambda are set up, so still on the
        // rendering queue. Just the call of completion runs on the main queue.
        DispatchQueue::main().async(
            [image = renderScene(scene), completion = std::move(completion)] { completion(image); });
    });
}
