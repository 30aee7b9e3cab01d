#include "Platform/MapView/MapGround.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapView/Ground/MapPalette.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

#include <cmath>

MapGround::MapGround(const QRectF &frame) : UIView(frame)
{
    setAutoresizingMask(FlexibleSize);
}

QString MapGround::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Map");
}

void MapGround::setCamera(const MapCamera &camera)
{
    if (camera == camera_)
        return;
    camera_ = camera;
    setNeedsDisplay();
    update();
}

void MapGround::setMapType(MKMapType type)
{
    style_.type = type;
    update();
}

void MapGround::setShowsPointsOfInterest(bool shows)
{
    style_.showsPointsOfInterest = shows;
    update();
}

// True if the image has the right scale and style, and extends beyond the view on all sides.
bool MapGround::isSheetCurrent() const
{
    if (hasNewTiles_ || sheet_.camera.scale != camera_.scale || sheet_.style != style_)
        return false;
    const QPointF middle =
        camera_.pointFor(sheet_.camera.center) - QPointF(camera_.size.width(), camera_.size.height()) / 2;
    const QSizeF beyond = (sheet_.camera.size - camera_.size) / 2;
    return std::abs(middle.x()) <= beyond.width() / 2 && std::abs(middle.y()) <= beyond.height() / 2;
}

MapCamera MapGround::sheetCamera() const
{
    constexpr double margin = 220;
    MapCamera wider = camera_;
    wider.size = (camera_.size + QSizeF(2 * margin, 2 * margin)).toSize();
    return wider;
}

void MapGround::update()
{
    style_.language = UIApplication::shared().language();
    if (isRendering_ || camera_.size.isEmpty() || isSheetCurrent())
        return;
    loader_.load(sheetCamera());
    if (image_.isNull()) {
        // The first image is small and has no labels, so that it appears quickly; loading the names is slow.
        render(camera_, {.type = style_.type});
    } else if (!loader_.isLoading()) {
        render(sheetCamera(), style_);
    } else if (!slowTilesTimer_) {
        // For a moment the old image looks better than bare land.
        constexpr double patience = 0.4;
        slowTilesTimer_ = DispatchQueue::main().after(patience, [this] { render(sheetCamera(), style_); });
    }
}

void MapGround::tilesDidLoad()
{
    hasNewTiles_ = true;
    update();
}

void MapGround::render(const MapCamera &camera, const MapStyle &style)
{
    const MapScene scene{camera, UIScreen::main().scale(), style, loader_.tiles()};
    isRendering_ = true;
    hasNewTiles_ = false;
    scene.render(guarded(this, [this, scene](const QImage &image) {
        sheet_ = scene;
        image_ = image;
        isRendering_ = false;
        setNeedsDisplay();
        update();
    }));
    slowTilesTimer_.end();
}

void MapGround::drawRect(QPainter &painter, const QRectF &)
{
    const MapPalette &palette = MapPalette::of(style_.type);
    const bool isInTown = camera_.zoom() >= MapTileID::coarsestLevel;
    const QColor background = isInTown ? palette.land : palette[MapFeature::Sea].fill;
    if (image_.isNull()) {
        painter.fillRect(bounds(), background);
        return;
    }
    const double zoomed = camera_.scale / sheet_.camera.scale;
    QRectF place(QPointF(), sheet_.camera.size * zoomed);
    place.moveCenter(camera_.pointFor(sheet_.camera.center));
    if (!place.contains(bounds()))
        painter.fillRect(bounds(), background);
    if (zoomed == 1) {
        painter.drawImage(UIScreen::main().aligned(place.topLeft()), image_);
    } else if (const QRectF seen = place & bounds(); !seen.isEmpty()) {
        const double pixels = image_.devicePixelRatio() / zoomed;
        painter.drawImage(seen, image_, QRectF((seen.topLeft() - place.topLeft()) * pixels, seen.size() * pixels));
    }
}
