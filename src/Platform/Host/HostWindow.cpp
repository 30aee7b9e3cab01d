#include "Platform/Host/HostWindow.h"

#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Containers/StatusBar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Platform/Views/UserScreenshots.h"

#include <QInputMethodQueryEvent>
#include <QLoggingCategory>
#include <QMouseEvent>
#include <QPainter>

// QT_LOGGING_RULES=resvana.start.debug=true logs when the first screen has been painted.
Q_LOGGING_CATEGORY(startLog, "resvana.start", QtWarningMsg)

static constexpr int mouseFinger = -1;
static constexpr double notch = 60; // points scrolled per wheel notch
static constexpr double zoomPerNotch = 1.25;

// Zooms the innermost zoomable scroll view at the position. Returns false if there is none.
static bool zoomAt(const QPointF &position, double factor)
{
    for (UIView *view = UIApplication::shared().hitTest(position); view; view = view->superview()) {
        auto *scrollView = dynamic_cast<UIScrollView *>(view);
        if (scrollView && scrollView->zoomBy(factor, view->convertPointFrom(position, nullptr)))
            return true;
    }
    return false;
}

static QAccessibleInterface *makeAccessible(const QString &, QObject *object)
{
    auto *window = dynamic_cast<HostWindow *>(object);
    return window ? new AccessibleScreen(window) : nullptr;
}

HostWindow::HostWindow(const QSize &size)
{
    resize(size);
    UIScreen::main().resize(size, devicePixelRatio());
    UIScreen::main().setOutput([this] { showFrame(); });
    QAccessible::installFactory(makeAccessible);
    statusBar_ = std::make_shared<StatusBar>();
    statusBar_->setHidden(false);
    UIScreen::main().setRotationHandler([this](const QSizeF &size) { resize(size.toSize()); });
}

HostWindow::~HostWindow()
{
    UIScreen::main().setOutput({});
    UIScreen::main().setRotationHandler({});
}

QAccessibleInterface *HostWindow::accessibleRoot() const
{
    return QAccessible::queryAccessibleInterface(const_cast<HostWindow *>(this));
}

bool HostWindow::event(QEvent *event)
{
    if (event->type() == QEvent::InputMethod)
        return UIApplication::shared().sendInputMethod(*static_cast<QInputMethodEvent *>(event));
    if (event->type() == QEvent::InputMethodQuery) {
        const UIWindow *window = UIApplication::shared().keyWindow();
        const UIResponder *responder = window ? window->firstResponder() : nullptr;
        auto *request = static_cast<QInputMethodQueryEvent *>(event);
        for (const auto query : {Qt::ImEnabled, Qt::ImCursorRectangle, Qt::ImSurroundingText, Qt::ImCursorPosition,
                                 Qt::ImAnchorPosition, Qt::ImCurrentSelection, Qt::ImHints}) {
            if (request->queries() & query)
                request->setValue(query, responder ? responder->inputMethodQuery(query) : QVariant());
        }
        event->accept();
        return true;
    }
    if (event->type() == QEvent::NativeGesture) {
        const auto *gesture = static_cast<QNativeGestureEvent *>(event);
        if (gesture->gestureType() == Qt::ZoomNativeGesture)
            return zoomAt(gesture->position(), 1 + gesture->value());
    }
    return QRasterWindow::event(event);
}

// Painted here and not in the paint event, so that a frame contains exactly the changes that it was requested for.
void HostWindow::showFrame()
{
    const double scale = UIScreen::main().scale();
    for (const QRect &pixels : UIScreen::main().refresh(frame_))
        update(QRectF(QPointF(pixels.topLeft()) / scale, QSizeF(pixels.size()) / scale).toAlignedRect());
}

void HostWindow::paintEvent(QPaintEvent *event)
{
    if (frame_.deviceIndependentSize() != UIScreen::main().bounds().size())
        showFrame();
    QPainter painter(this);
    painter.setClipRegion(event->region());
    painter.drawImage(QPointF(), frame_);
    if (!std::exchange(hasPainted_, true))
        qCDebug(startLog, "The first screen is painted");
    if (QAccessible::isActive() && accessibleRoot())
        accessibility_.report();
}

void HostWindow::fitScreen()
{
    UIScreen::main().resize(size(), devicePixelRatio());
}

void HostWindow::resizeEvent(QResizeEvent *event)
{
    fitScreen();
    QRasterWindow::resizeEvent(event);
}

void HostWindow::exposeEvent(QExposeEvent *event)
{
    fitScreen();
    UIApplication::shared().setState(isExposed() ? UIApplicationState::Active : UIApplicationState::Background);
    QRasterWindow::exposeEvent(event);
}

void HostWindow::mousePressEvent(QMouseEvent *event)
{
    if (event->button() == Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Began, event->position());
}

void HostWindow::mouseMoveEvent(QMouseEvent *event)
{
    if (event->buttons() & Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Moved, event->position());
}

void HostWindow::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() == Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Ended, event->position());
}

void HostWindow::touchEvent(QTouchEvent *event)
{
    if (event->type() == QEvent::TouchCancel) {
        TouchDispatcher::shared().cancelAll();
        return;
    }
    const bool measuresForce = event->device()->hasCapability(QInputDevice::Capability::Pressure);
    for (const QEventPoint &point : event->points()) {
        if (point.state() == QEventPoint::Stationary)
            continue;
        const UITouchPhase phase = point.state() == QEventPoint::Pressed ? UITouchPhase::Began
            : point.state() == QEventPoint::Released                     ? UITouchPhase::Ended
                                                                         : UITouchPhase::Moved;
        const QSizeF contact = point.ellipseDiameters();
        const TouchPressure pressure{measuresForce ? point.pressure() : 0,
                                     std::max(contact.width(), contact.height()) / 2};
        TouchDispatcher::shared().touch(point.id(), phase, point.position(), pressure);
    }
    event->accept();
}

void HostWindow::wheelEvent(QWheelEvent *event)
{
    const bool isTrackpad = !event->pixelDelta().isNull();
    QPointF way = isTrackpad ? QPointF(event->pixelDelta()) : QPointF(event->angleDelta()) / 120 * notch;
    if (event->modifiers() & Qt::ControlModifier && zoomAt(event->position(), std::pow(zoomPerNotch, way.y() / notch)))
        return;
    if (event->modifiers() & Qt::ShiftModifier && way.x() == 0)
        way = way.transposed();
    UIView *view = UIApplication::shared().hitTest(event->position());
    while (view && !view->scrollBy(-way, !isTrackpad))
        view = view->superview();
}

void HostWindow::keyPressEvent(QKeyEvent *event)
{
    if (event->key() == Qt::Key_Print)
        NotificationCenter::post(UIApplicationUserDidTakeScreenshotNotification);
    event->setAccepted(UIApplication::shared().sendKey(*event));
}
