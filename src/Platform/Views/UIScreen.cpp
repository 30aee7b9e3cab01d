#include "Platform/Views/UIScreen.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

#include <QPainter>

#include <cmath>

UIScreen &UIScreen::main()
{
    static auto screen = std::make_shared<UIScreen>();
    return *screen;
}

QPointF UIScreen::aligned(const QPointF &point) const
{
    // Halves go one way, whatever is lost in computing them.
    const auto aligned = [this](double edge) { return std::floor(edge * scale_ + 0.5 + 1e-6) / scale_; };
    return {aligned(point.x()), aligned(point.y())};
}

void UIScreen::resize(const QSizeF &size, double scale)
{
    if (size == size_ && scale == scale_)
        return;
    const QSizeF before = size_;
    willChange("bounds");
    size_ = size;
    scale_ = scale;
    Device::setRetina(scale >= 2);
    didChange("bounds");
    for (const auto &window : UIApplication::shared().windows()) {
        if (window->frame() == QRectF(QPointF(), before))
            window->setFrame(bounds());
    }
    requestFrame();
}

void UIScreen::requestFrame()
{
    if (frame_ || !output_)
        return;
    frame_ = Clock::eachFrame(
        [this] {
            layoutWindows();
            frame_.end();
            if (output_) // it may have gone since
                output_();
        },
        FrameStage::Paint);
}

void UIScreen::layoutWindows()
{
    for (const auto &window : UIApplication::shared().windows())
        window->layoutIfNeeded();
}

void UIScreen::paint(QPainter &painter)
{
    layoutWindows();
    for (const auto &window : UIApplication::shared().windows())
        window->layer()->paint(painter, bounds());
}

QImage UIScreen::picture()
{
    QImage image((size_ * scale_).toSize(), QImage::Format_RGB32);
    image.setDevicePixelRatio(scale_);
    image.fill(Qt::black);
    QPainter painter(&image);
    paint(painter);
    return image;
}
