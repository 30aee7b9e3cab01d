/*
 * Keeps the screen's size, scale and orientation and draws the application's windows into images.
 * Resizing and turning change the size between willChange() and didChange(), refit the windows
 * that filled the screen and request a frame. A requested frame lays out the windows and calls the
 * output. refresh() repaints just what has changed in an image it has drawn before, while paint()
 * and picture() draw everything.
 */
#include "Platform/Views/UIScreen.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NearestPixel.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Layers/Animation/LayerTimeline.h"
#include "Platform/Layers/Painting/CoveredPixels.h"
#include "Platform/Layers/Painting/DirtyRects.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <QPainter>

UIScreen &UIScreen::main()
{
    return *singleton([] { return std::make_shared<UIScreen>(); });
}

// Rounds in pixels and returns points: at scale 2, 10.3 is 20.6 pixels, which goes to 21 and comes
// back as 10.5.
QPointF UIScreen::aligned(const QPointF &point) const
{
    const auto aligned = [this](double edge) { return nearestPixel(edge * scale_) / scale_; };
    return {aligned(point.x()), aligned(point.y())};
}

void UIScreen::resize(const QSizeF &size, double scale)
{
    if (size == size_ && scale == scale_)
        return;
    const QSizeF before = size_;
    willChange("bounds");
    size_ = size;
    // Stores the new scale and remembers whether it differs, so that the notification goes out
    // once both the screen and Device have the new values.
    const bool hasNewScale = std::exchange(scale_, scale) != scale;
    Device::setRetina(scale > 1);
    if (hasNewScale)
        NotificationCenter::post(UIScreenScaleDidChangeNotification);
    fitWindows(before, 0);
    didChange("bounds"); // what observes it measures in the windows
    requestFrame();
}

void UIScreen::fitWindows(const QSizeF &before, double duration)
{
    for (const auto &window : UIApplication::shared().windows()) {
        // Only a window that covered the old screen exactly follows; others keep their frames.
        if (window->frame() == QRectF(QPointF(), before))
            window->transitionToSize(size_, duration);
    }
}

UIInterfaceOrientation UIScreen::interfaceOrientation() const
{
    // The host window may already have been resized to the other orientation.
    if (isLandscape(interfaceOrientation_) == (size_.width() > size_.height()))
        return interfaceOrientation_;
    // The shape decides when it contradicts the stored orientation: a stored Portrait at 800 x 600
    // gives LandscapeRight.
    return size_.width() > size_.height() ? UIInterfaceOrientation::LandscapeRight : UIInterfaceOrientation::Portrait;
}

void UIScreen::setDeviceOrientation(UIInterfaceOrientation orientation)
{
    deviceOrientation_ = orientation;
    rotateIfAllowed();
}

void UIScreen::rotateIfAllowed()
{
    const UIViewController *front = UIApplication::shared().frontViewController();
    // A desktop window keeps its size, whatever orientation a screen prefers.
    if (output_ || !front || !front->shouldAutorotate())
        return;
    const unsigned supported = front->supportedInterfaceOrientations();
    // The device's orientation wins where it is supported. Otherwise the screen stays as it is,
    // unless that isn't supported either: a portrait screen that allows only portrait ignores a
    // device held sideways.
    if (supported & maskOf(deviceOrientation_))
        turn(deviceOrientation_);
    else if (!(supported & maskOf(interfaceOrientation())))
        turn(front->preferredInterfaceOrientationForPresentation());
}

void UIScreen::turn(UIInterfaceOrientation orientation)
{
    const UIInterfaceOrientation from = interfaceOrientation();
    if (orientation == from)
        return;
    interfaceOrientation_ = orientation;
    // Between the two landscapes, or portrait and upside down, the size stays the same and there
    // is nothing to refit.
    if (isLandscape(orientation) == isLandscape(from))
        return;
    const QSizeF before = size_;
    willChange("bounds");
    size_ = size_.transposed();
    fitWindows(before, 0.4);
    didChange("bounds");
    requestFrame();
}

void UIScreen::requestFrame()
{
    // One pending frame serves all requests made until it runs.
    if (frame_ || !output_)
        return;
    frame_ = Clock::eachFrame(
        [this] {
            // Layout comes before the end of the subscription, so a request made during layout is
            // met by this frame, while one made by the output can schedule the next.
            layoutWindows();
            frame_.end();
            if (output_) // it may have been cleared since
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
    // Lets the painter work in points although the image is measured in pixels.
    image.setDevicePixelRatio(scale_);
    image.fill(Qt::black);
    QPainter painter(&image);
    paint(painter);
    return image;
}

void UIScreen::setNeedsFullFrame()
{
    // Makes the next refresh() treat its image as unknown and repaint it whole.
    refreshed_ = 0;
    requestFrame();
}

using Windows = std::vector<std::shared_ptr<UIWindow>>;

static void addChanges(const Windows &windows, const QTransform &toPixels, DirtyRects &dirty)
{
    for (const auto &window : windows)
        window->layer()->takeChanges(dirty, toPixels);
    // A layer that shows what lies behind it may itself lie behind another one.
    for (bool hasSpread = true; hasSpread;) {
        hasSpread = false;
        // The operator doesn't short-circuit, so every window is asked in each pass, even after
        // one has spread its changes.
        for (const auto &window : windows)
            hasSpread |= window->layer()->spreadChanges(dirty, toPixels);
    }
}

static void repaint(const QRect &pixels, const Windows &windows, const QTransform &toPixels, QPainter &painter)
{
    const QTransform toPoints = toPixels.inverted();
    // Dirty rectangles are in pixels but painting is in points: at scale 2, a width of 40 becomes
    // 20.
    const QRectF area = toPoints.mapRect(QRectF(pixels));
    QRegion uncovered(pixels);
    for (const auto &window : windows) {
        if (!removeCoveredPixels(uncovered, *window->layer(), toPixels, pixels))
            break;
    }
    painter.save();
    painter.setClipRect(area);
    // What no window is found to cover gets black, as the image may still hold older pixels there.
    for (const QRect &part : uncovered)
        painter.fillRect(toPoints.mapRect(QRectF(part)), Qt::black);
    for (const auto &window : windows)
        window->layer()->paint(painter, area);
    painter.restore();
}

QRegion UIScreen::refresh(QImage &frame)
{
    layoutWindows();
    // Created after the layout and kept until the return, so it spans both collecting the changes
    // and painting them.
    const LayerTimeline::Frame standingStill;
    const QSize pixels = (size_ * scale_).toSize();
    // An image's cache key changes when its contents do, so a match means that it still holds what
    // the last refresh drew.
    const bool isComplete = frame.cacheKey() == refreshed_ && frame.size() == pixels;
    if (!isComplete && (frame.size() != pixels || frame.devicePixelRatio() != scale_)) {
        // An unknown image of the right size and ratio is kept and painted over.
        frame = QImage(pixels, QImage::Format_RGB32);
        frame.setDevicePixelRatio(scale_);
    }
    DirtyRects dirty(frame.rect());
    if (!isComplete)
        dirty.add(frame.rect());
    const QTransform toPixels = QTransform::fromScale(scale_, scale_);
    const Windows windows = UIApplication::shared().windows();
    addChanges(windows, toPixels, dirty);

    QRegion repainted;
    QPainter painter(&frame);
    for (const QRect &rect : dirty) {
        repaint(rect, windows, toPixels, painter);
        repainted += rect;
    }
    painter.end();
    // Painting alters the key, so it is read only after the painter has ended.
    refreshed_ = frame.cacheKey();
    return repainted;
}

const Fields &UIScreen::fields() const
{
    // Extends the inherited fields by the name that resize() and turn() announce.
    static const Fields table = Object::fields().with({observable("bounds")});
    return table;
}
