#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Views/UIInterfaceOrientation.h"

#include <QImage>
#include <QRectF>

// The surface that all windows share. Whatever shows it (a window of the desktop, a test) gives it an output.
class UIScreen : public Object
{
public:
    static UIScreen &main();

    QRectF bounds() const { return {QPointF(), size_}; }
    double scale() const { return scale_; }
    // The nearest point at which edges are sharp.
    QPointF aligned(const QPointF &point) const;
    void resize(const QSizeF &size, double scale);

    // How the device is held. The screen turns with it when the controller in front can be shown that way.
    UIInterfaceOrientation deviceOrientation() const { return deviceOrientation_; }
    void setDeviceOrientation(UIInterfaceOrientation orientation);
    UIInterfaceOrientation interfaceOrientation() const;
    void rotateIfAllowed();
    // Called with the new size, for what shows the screen to turn too.
    void setRotationHandler(std::function<void(const QSizeF &)> turn) { rotationHandler_ = std::move(turn); }

    // Asks for a new frame; one is made however often it is asked.
    void requestFrame();
    // Called when there is something new to see.
    void setOutput(std::function<void()> output) { output_ = std::move(output); }

    // Arranges what needs it and paints all windows.
    void paint(QPainter &painter);
    QImage picture();

    const Fields &fields() const override;

private:
    void layoutWindows();
    void turn(UIInterfaceOrientation orientation);
    void fitWindows(const QSizeF &before, double duration);

    QSizeF size_{375, 667};
    double scale_ = 2;
    UIInterfaceOrientation deviceOrientation_ = UIInterfaceOrientation::Unknown;
    UIInterfaceOrientation interfaceOrientation_ = UIInterfaceOrientation::Portrait;
    std::function<void(const QSizeF &)> rotationHandler_;
    std::function<void()> output_;
    Subscription frame_;
};
