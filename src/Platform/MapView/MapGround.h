#pragma once

#include "Platform/MapView/MKMapType.h"
#include "Platform/MapView/MapNames.h"
#include "Platform/Views/UIView.h"

// Land, water and city labels. Rendered in the background into an image larger than the view, so that panning only
// moves the image.
class MapGround : public UIView
{
public:
    explicit MapGround(const QRectF &frame);

    const MapCamera &camera() const { return camera_; }
    void setCamera(const MapCamera &camera);
    MKMapType mapType() const { return mapType_; }
    void setMapType(MKMapType type) { mapType_ = type; }
    void setShowsPointsOfInterest(bool shows) { showsPointsOfInterest_ = shows; }
    // Whether rendering is in progress.
    bool isDrawing() const { return isDrawing_; }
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
        QImage picture;
        QString language; // of the labels; empty until they are drawn
        std::vector<MapName> names;
    };
    static Sheet draw(const MapCamera &camera, double screenScale, const QString &language);
    bool isDrawn() const;
    void drawAhead();
    void paintNames(QPainter &painter) const;

    MapCamera camera_;
    MKMapType mapType_ = MKMapType::Standard;
    bool showsPointsOfInterest_ = true;
    Sheet sheet_;
    bool isDrawing_ = false;
    std::function<void(double)> step_;
};
