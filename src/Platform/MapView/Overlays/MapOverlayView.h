#pragma once

#include "Platform/MapView/Overlays/MKOverlayRenderer.h"
#include "Platform/Views/UIView.h"

// The transparent layer on which the overlays of a map are drawn, the first one at the bottom.
class MapOverlayView : public UIView
{
public:
    using Overlays = std::vector<std::shared_ptr<MKOverlay>>;

    explicit MapOverlayView(const QRectF &frame = {});

    // The part of the map that the bounds cover.
    void setMapRect(const MKMapRect &rect);

    Overlays overlays() const;
    bool contains(const MKOverlay *overlay) const;
    // An overlay without a renderer is listed, but not drawn.
    void insertOverlay(const std::shared_ptr<MKOverlay> &overlay, const std::shared_ptr<MKOverlayRenderer> &renderer,
                       size_t index);
    void removeOverlay(const MKOverlay *overlay);
    std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const MKOverlay *overlay) const;
    void setNeedsRedraw() { invalidate(bounds()); }

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    struct Entry
    {
        std::shared_ptr<MKOverlay> overlay;
        std::shared_ptr<MKOverlayRenderer> renderer;
    };

    bool isDrawn(const Entry &entry) const;
    std::vector<Entry>::const_iterator find(const MKOverlay *overlay) const;
    double zoomScale() const { return bounds().width() / mapRect_.width; }
    QRectF rectForMapRect(const MKMapRect &rect) const;
    MKMapRect paintedMapRect(const MKOverlay &overlay) const;
    void invalidate(const QRectF &rect);
    void prepareImages();
    void redraw(const QRect &pixels);
    void draw(MKOverlayRenderer &renderer, QPainter &painter) const;

    std::vector<Entry> entries_;
    MKMapRect mapRect_;
    QImage picture_; // all overlays
    QImage scratch_; // one overlay
    QRect painted_;  // the pixels of the picture outside which it is transparent
    QRectF invalid_;
};
