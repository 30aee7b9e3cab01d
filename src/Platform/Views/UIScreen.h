#pragma once

#include "Platform/Foundation/Object.h"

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

    // Asks for a new frame; one is made however often it is asked.
    void requestFrame();
    // Called when there is something new to see.
    void setOutput(std::function<void()> output) { output_ = std::move(output); }

    // Arranges what needs it and paints all windows.
    void paint(QPainter &painter);
    QImage picture();

private:
    void layoutWindows();

    QSizeF size_{375, 667};
    double scale_ = 2;
    std::function<void()> output_;
    Subscription frame_;
};
