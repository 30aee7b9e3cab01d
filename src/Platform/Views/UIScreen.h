#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Views/UIInterfaceOrientation.h"

#include <QImage>
#include <QRectF>
#include <QRegion>

// The surface that all windows share. The host window or a test sets its output callback.
class UIScreen : public Object
{
public:
    static UIScreen &main();

    QRectF bounds() const { return {QPointF(), size_}; }
    double scale() const { return scale_; }
    // Rounds to the nearest device pixel.
    QPointF aligned(const QPointF &point) const;
    void resize(const QSizeF &size, double scale);

    // The device's orientation. The interface follows it if the front controller supports that orientation.
    void setDeviceOrientation(UIInterfaceOrientation orientation);
    UIInterfaceOrientation interfaceOrientation() const;
    void rotateIfAllowed();

    // Requests a repaint. Multiple requests are coalesced.
    void requestFrame();
    // The callback runs when a new frame needs painting.
    void setOutput(std::function<void()> output) { output_ = std::move(output); }

    // Runs pending layout and paints all windows.
    void paint(QPainter &painter);
    QImage picture();
    // Runs pending layout and brings the picture of the last refresh up to date. Returns the pixels that were
    // repainted: only what has changed since, or everything if the picture is new, was modified or has another size.
    QRegion refresh(QImage &frame);
    // Requests a frame in which refresh() repaints everything.
    void setNeedsFullFrame();

    const Fields &fields() const override;

private:
    void layoutWindows();
    void turn(UIInterfaceOrientation orientation);
    void fitWindows(const QSizeF &before, double duration);

    QSizeF size_{375, 667};
    double scale_ = 2;
    UIInterfaceOrientation deviceOrientation_ = UIInterfaceOrientation::Unknown;
    UIInterfaceOrientation interfaceOrientation_ = UIInterfaceOrientation::Portrait;
    std::function<void()> output_;
    qint64 refreshed_ = 0; // the cache key of the picture of the last refresh
    Subscription frame_;
};

// Posted when the scale has changed, before the windows get their new size.
inline const QString UIScreenScaleDidChangeNotification = QStringLiteral("UIScreenScaleDidChangeNotification");
