/*
 * Keeps a rendered image, the sheet, close to what the camera shows. Camera, style and tile
 * changes all go through update(), which starts a render only if none is running and the sheet no
 * longer fits. A finished render is stored by show() and then calls update() again, which picks up
 * whatever changed in the meantime. Painting places the sheets by the current camera, so an
 * outdated sheet still appears in the right place and size until its successor arrives.
 */
#include "Platform/MapView/MapGround.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapServices/MKError.h"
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
    // The old sheet has to be repainted at its new position even if update() finds it good enough
    // to keep.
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
    // How far the sheet's centre lies from the middle of the view, in view points.
    const QPointF middle =
        camera_.pointFor(sheet_.camera.center) - QPointF(camera_.size.width(), camera_.size.height()) / 2;
    const QSizeF beyond = (sheet_.camera.size - camera_.size) / 2;
    // Half of the surplus may be used up before a new sheet is due. With 220 points on each side,
    // that is after moving 110 points, which leaves time to render before an edge shows.
    return std::abs(middle.x()) <= beyond.width() / 2 && std::abs(middle.y()) <= beyond.height() / 2;
}

MapCamera MapGround::sheetCamera() const
{
    constexpr double margin = 220;
    MapCamera wider = camera_;
    // A view of 400 x 600 points gets a sheet of 840 x 1040, in whole points.
    wider.size = (camera_.size + QSizeF(2 * margin, 2 * margin)).toSize();
    return wider;
}

void MapGround::update()
{
    style_.language = UIApplication::shared().language();
    // Returning during a render loses nothing, since its completion calls this method again.
    if (isRendering_ || camera_.size.isEmpty() || isSheetCurrent())
        return;
    loader_.load(sheetCamera());
    if (sheet_.image.isNull()) {
        // The first image is small and has no labels, so that it appears quickly; loading the names is slow.
        render(camera_, {.type = style_.type});
    } else if (!loader_.isLoading()) {
        render(sheetCamera(), style_);
    } else if (!slowTilesTimer_) {
        // For a moment the old image looks better than bare land.
        constexpr double longestWait = 0.4;
        // The camera and style are read when the timer fires, not now. If the tiles arrive
        // earlier, render() ends the timer.
        slowTilesTimer_ = DispatchQueue::main().after(longestWait, [this] { render(sheetCamera(), style_); });
    }
}

void MapGround::tilesDidLoad()
{
    // Makes the sheet outdated although camera and style still match. If a render is running, the
    // flag survives until that ends and causes another one.
    hasNewTiles_ = true;
    update();
    loaded_(loader_.hasFailed() ? Error(MKErrorDomain, MKErrorServerFailure) : Error());
}

void MapGround::render(const MapCamera &camera, const MapStyle &style)
{
    isRendering_ = true;
    // Cleared before the scene takes its tiles, so only tiles that arrive later count as new.
    hasNewTiles_ = false;
    slowTilesTimer_.end();
    const MapScene scene{camera, UIScreen::main().scale(), style, loader_.tiles()};
    scene.render(guarded(this, [this, camera, style](const QImage &image) {
        // Must be reset before update(), which does nothing during a render.
        isRendering_ = false;
        show({camera, style, image});
        update();
    }));
}

void MapGround::show(Sheet sheet)
{
    // The new sheet must be in place first, because canBackUp compares against it.
    const Sheet previous = std::exchange(sheet_, std::move(sheet));
    const auto canBackUp = [this](const Sheet &earlier) {
        // Scale doubles with each zoom level, so a backdrop has to be less than four levels
        // further out: a sheet at zoom 10 accepts one from zoom 7, but not from zoom 6.
        return earlier.style.type == sheet_.style.type && earlier.camera.scale > sheet_.camera.scale / 16
            && frameOf(earlier).contains(frameOf(sheet_));
    };
    // A backdrop that still surrounds the new sheet is kept; otherwise the previous sheet takes
    // over if it qualifies, or there is none.
    if (!canBackUp(backdrop_))
        backdrop_ = canBackUp(previous) ? previous : Sheet();
    setNeedsDisplay();
}

QRectF MapGround::frameOf(const Sheet &sheet) const
{
    if (sheet.image.isNull())
        return {};
    // A sheet 840 points wide covers 1680 points once the camera has zoomed in by a factor of 2.
    QRectF frame(QPointF(), sheet.camera.size * (camera_.scale / sheet.camera.scale));
    frame.moveCenter(camera_.pointFor(sheet.camera.center));
    return frame;
}

void MapGround::paint(QPainter &painter, const Sheet &sheet) const
{
    const QRectF frame = frameOf(sheet), seen = frame & bounds();
    if (seen.isEmpty())
        return;
    if (sheet.camera.scale == camera_.scale) {
        // At equal scale the image is aligned to the screen's pixels rather than stretched, which
        // keeps the labels sharp.
        painter.drawImage(UIScreen::main().aligned(frame.topLeft()), sheet.image);
    } else {
        // Image pixels per view point, used to cut out just the visible part of the image.
        // Magnified sheets can be far larger than the view.
        const double pixels = sheet.image.width() / frame.width();
        painter.drawImage(seen, sheet.image, QRectF((seen.topLeft() - frame.topLeft()) * pixels, seen.size() * pixels));
    }
}

void MapGround::drawRect(QPainter &painter, const QRectF &)
{
    // The fill and the backdrop are needed only where the sheet leaves part of the view bare.
    if (!frameOf(sheet_).contains(bounds())) {
        const MapPalette &palette = MapPalette::of(style_.type);
        const bool isInTown = camera_.zoom() >= MapTileID::coarsestLevel;
        painter.fillRect(bounds(), isInTown ? palette.land : palette[MapFeature::Sea].fill);
        paint(painter, backdrop_);
    }
    paint(painter, sheet_);
}
