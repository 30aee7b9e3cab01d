/*
 * Composes the overlays of a map into one cached picture and paints it into the view. A new map
 * rectangle, a changed list or a renderer's report only adds to the invalid area. The next
 * drawRect() clears that area, draws each overlay into a scratch image and blends it onto the
 * picture in list order. Both images are measured in device pixels, while the invalid area is kept
 * in view coordinates.
 */
#include "Platform/MapView/Overlays/MapOverlayView.h"

#include "Platform/Views/UIScreen.h"

#include <QPainter>

#include <cmath>

MapOverlayView::MapOverlayView(const QRectF &frame) : UIView(frame)
{
    setAutoresizingMask(FlexibleSize);
    setUserInteractionEnabled(false);
}

void MapOverlayView::setMapRect(const MKMapRect &rect)
{
    if (std::exchange(mapRect_, rect) != rect && !entries_.empty())
        setNeedsRedraw();
}

MapOverlayView::Overlays MapOverlayView::overlays() const
{
    Overlays overlays;
    for (const Entry &entry : entries_)
        overlays.push_back(entry.overlay);
    return overlays;
}

std::vector<MapOverlayView::Entry>::const_iterator MapOverlayView::find(const MKOverlay *overlay) const
{
    return std::ranges::find(entries_, overlay, [](const Entry &entry) { return entry.overlay.get(); });
}

bool MapOverlayView::contains(const MKOverlay *overlay) const
{
    return find(overlay) != entries_.end();
}

void MapOverlayView::insertOverlay(const std::shared_ptr<MKOverlay> &overlay,
                                   const std::shared_ptr<MKOverlayRenderer> &renderer, size_t index)
{
    // Removing it first keeps an overlay from being listed twice. The index therefore counts the
    // entries without it, and one that is too large appends.
    removeOverlay(overlay.get());
    entries_.insert(entries_.begin() + ptrdiff_t(std::min(index, entries_.size())), {overlay, renderer});
    if (renderer)
        renderer->invalidate_ = guarded(this, [this](const MKMapRect &rect) { invalidate(rectForMapRect(rect)); });
    setNeedsRedraw();
}

void MapOverlayView::removeOverlay(const MKOverlay *overlay)
{
    const auto entry = find(overlay);
    if (entry == entries_.end())
        return;
    entries_.erase(entry);
    // Frees the images when nothing is left to draw. Their size then no longer matches the view's,
    // so prepareImages() creates them again when needed.
    if (entries_.empty())
        picture_ = scratch_ = {};
    setNeedsRedraw();
}

std::shared_ptr<MKOverlayRenderer> MapOverlayView::rendererForOverlay(const MKOverlay *overlay) const
{
    const auto entry = find(overlay);
    return entry == entries_.end() ? nullptr : entry->renderer;
}

// The map wraps around, so this takes the copy of the rectangle that is nearest to the view.
QRectF MapOverlayView::rectForMapRect(const MKMapRect &rect) const
{
    // Without a width there is no scale. If the two widths together reach around the world,
    // several copies may be visible, so the whole view counts.
    if (mapRect_.width <= 0 || rect.width + mapRect_.width >= MKMapSizeWorld)
        return bounds();
    const MKMapPoint center = MKMapRectGetCenter(rect), viewCenter = MKMapRectGetCenter(mapRect_);
    // The remainder is at most half a world either way. If the world were 360 wide, a centre at
    // 350 seen from 10 would give -20, not 340.
    const QPointF offset(std::remainder(center.x - viewCenter.x, MKMapSizeWorld), center.y - viewCenter.y);
    QRectF result(QPointF(), QSizeF(rect.width, rect.height) * zoomScale());
    result.moveCenter(bounds().center() + offset * zoomScale());
    return result;
}

// A line reaches beyond the points that it connects.
MKMapRect MapOverlayView::paintedMapRect(const MKOverlay &overlay) const
{
    constexpr double widestLine = 20;
    // The margin is fixed on screen, so it grows in map points as the map zooms out: 40 of them at
    // a zoom scale of 0.5.
    const double margin = widestLine / zoomScale();
    return MKMapRectInset(overlay.boundingMapRect(), -margin, -margin);
}

bool MapOverlayView::isDrawn(const Entry &entry) const
{
    return entry.renderer && !MKMapRectIsNull(entry.overlay->boundingMapRect())
        && entry.renderer->canDrawMapRect(mapRect_, zoomScale());
}

static QRect pixelsCovering(const QRectF &rect)
{
    const double scale = UIScreen::main().scale();
    // Rounds outwards, so that pixels covered only in part are included.
    return QRectF(rect.topLeft() * scale, rect.size() * scale).toAlignedRect();
}

void MapOverlayView::invalidate(const QRectF &rect)
{
    invalid_ |= rect & bounds();
    setNeedsDisplay();
}

void MapOverlayView::drawRect(QPainter &painter, const QRectF &)
{
    // Returning here leaves invalid_ as it is, so the area is still redrawn once something can be
    // drawn.
    if (mapRect_.width <= 0 || bounds().isEmpty()
        || std::ranges::none_of(entries_, [this](const Entry &entry) { return isDrawn(entry); }))
        return;
    prepareImages();
    // The area is reset before drawing, so whatever is invalidated during the drawing is kept for
    // the next pass.
    if (const QRectF invalid = std::exchange(invalid_, {}); !invalid.isEmpty())
        redraw(pixelsCovering(invalid));
    const double scale = UIScreen::main().scale();
    painter.drawImage(QRectF(QPointF(painted_.topLeft()) / scale, QSizeF(painted_.size()) / scale), picture_, painted_);
}

void MapOverlayView::prepareImages()
{
    const QSize size = (bounds().size() * UIScreen::main().scale()).toSize();
    if (picture_.size() == size)
        return;
    picture_ = QImage(size, QImage::Format_ARGB32_Premultiplied);
    scratch_ = QImage(size, QImage::Format_ARGB32_Premultiplied);
    // New images have undefined content. Marking all of it as painted and invalid makes the next
    // redraw clear the whole picture.
    painted_ = picture_.rect();
    invalid_ = bounds();
}

static void clearAndClip(QPainter &painter, const QRect &pixels)
{
    painter.setClipRect(pixels);
    // Source mode replaces the pixels. Blending a transparent colour over them would change
    // nothing.
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    painter.fillRect(pixels, Qt::transparent);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
}

void MapOverlayView::redraw(const QRect &invalid)
{
    QPainter composer(&picture_);
    clearAndClip(composer, invalid & painted_);
    composer.setClipRect(invalid);
    // The painted area can start afresh only if all of it is redrawn. Otherwise it just grows, and
    // may be larger than necessary.
    if (invalid.contains(painted_))
        painted_ = {};
    for (const auto &[overlay, renderer] : entries_) {
        if (!isDrawn({overlay, renderer}))
            continue;
        const QRect pixels = invalid & pixelsCovering(rectForMapRect(paintedMapRect(*overlay)) & bounds());
        if (pixels.isEmpty())
            continue;
        // Drawing into a separate image first lets the alpha apply to the overlay as a whole, so
        // parts that overlap within it don't add up.
        QPainter painter(&scratch_);
        clearAndClip(painter, pixels);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.scale(scratch_.width() / mapRect_.width, scratch_.height() / mapRect_.height);
        draw(*renderer, painter);
        painter.end();
        composer.setOpacity(renderer->alpha());
        composer.drawImage(pixels, scratch_, pixels);
        painted_ |= pixels & picture_.rect();
    }
}

// Near the 180th meridian the view shows parts of two copies of the world.
void MapOverlayView::draw(MKOverlayRenderer &renderer, QPainter &painter) const
{
    const MKMapRect covered = renderer.overlay()->boundingMapRect();
    for (const double shift : {-MKMapSizeWorld, 0.0, MKMapSizeWorld}) {
        const MKMapRect visible = MKMapRectOffset(mapRect_, shift, 0);
        if (!MKMapRectIntersectsRect(visible, paintedMapRect(*renderer.overlay())))
            continue;
        painter.save();
        // Moves the origin to the north-west corner of the overlay's bounding rectangle, in map
        // points relative to this copy of the view.
        painter.translate(covered.x - visible.x, covered.y - visible.y);
        renderer.drawMapRect(visible, zoomScale(), painter);
        painter.restore();
    }
}
