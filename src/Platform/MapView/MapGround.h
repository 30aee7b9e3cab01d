#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/MapView/Ground/MapTileLoader.h"
#include "Platform/Views/UIView.h"

// Land, water, streets and labels. Rendered in the background into an image larger than the view, so that a frame only
// moves or scales the image.
class MapGround : public UIView
{
public:
    explicit MapGround(const QRectF &frame);

    const MapCamera &camera() const { return camera_; }
    void setCamera(const MapCamera &camera);
    MKMapType mapType() const { return style_.type; }
    void setMapType(MKMapType type);
    void setShowsPointsOfInterest(bool shows);
    // Whether loading or rendering is in progress.
    bool isDrawing() const { return isRendering_ || loader_.isLoading(); }
    // Called with an error when tiles of the visible part couldn't be loaded, and without one when all were.
    void onLoad(std::function<void(const Error &)> loaded) { loaded_ = std::move(loaded); }
    // Tile overlays aren't stacked: the last one supplies missing tiles.
    void setTileOverlay(const std::shared_ptr<MKTileOverlayRenderer> &renderer) { loader_.setSubstitute(renderer); }
    // Called when assistive technology zooms in or out by one step.
    void onStep(std::function<void(double factor)> step) { step_ = std::move(step); }

    void drawRect(QPainter &painter, const QRectF &rect) override;
    void accessibilityIncrement() override { step_(2); }
    void accessibilityDecrement() override { step_(0.5); }

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitAdjustable; }

private:
    struct Sheet
    {
        MapCamera camera;
        MapStyle style;
        QImage image;
    };

    bool isSheetCurrent() const;
    MapCamera sheetCamera() const;
    void update();
    void render(const MapCamera &camera, const MapStyle &style);
    void tilesDidLoad();
    void show(Sheet sheet);
    QRectF frameOf(const Sheet &sheet) const;
    void paint(QPainter &painter, const Sheet &sheet) const;

    MapCamera camera_;
    MapStyle style_;
    Sheet sheet_;
    Sheet backdrop_; // an earlier one of a larger area, for when the map moves faster than it is rendered
    MapTileLoader loader_{[this] { tilesDidLoad(); }};
    Subscription slowTilesTimer_;
    bool hasNewTiles_ = false;
    bool isRendering_ = false;
    std::function<void(double)> step_;
    std::function<void(const Error &)> loaded_ = [](const Error &) {};
};
