#pragma once

#include "Platform/MapView/MapNames.h"
#include "Platform/Views/UIView.h"

// Land, water and the names of cities. It is drawn in the background, a good way beyond what can be seen, so that
// moving the map only moves a picture.
class MapGround : public UIView
{
public:
    explicit MapGround(const QRectF &frame);

    const MapCamera &camera() const { return camera_; }
    void setCamera(const MapCamera &camera);
    // Whether what it shows is still being drawn.
    bool isDrawing() const { return isDrawing_; }
    // Assistive technology comes closer and goes away by steps.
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
        QString language; // of the names; none before they are there
        std::vector<MapName> names;
    };
    static Sheet draw(const MapCamera &camera, double screenScale, const QString &language);
    bool isDrawn() const;
    void drawAhead();
    void paintNames(QPainter &painter) const;

    MapCamera camera_;
    Sheet sheet_;
    bool isDrawing_ = false;
    std::function<void(double)> step_;
};
