#include "Platform/Host/HostWindow.h"

#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Accessibility/FocusRing.h"
#include "Platform/Accessibility/KeyboardFocus.h"
#include "Platform/Containers/StatusBar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/TextInput/Editing/MouseEditing.h"
#include "Platform/TextInput/Editing/TextEditor.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Platform/Views/UserScreenshots.h"

#include <QGuiApplication>
#include <QInputMethodQueryEvent>
#include <QLoggingCategory>
#include <QMouseEvent>
#include <QPainter>
#include <QScreen>
#include <QTimer>

// QT_LOGGING_RULES=resvana.start.debug=true logs when the first screen has been painted.
Q_LOGGING_CATEGORY(startLog, "resvana.start", QtWarningMsg)

static constexpr int mouseFinger = -1, rightClickFinger = -2;
static constexpr double notch = 60; // points scrolled per wheel notch
static constexpr double zoomPerNotch = 1.25;

// Zooms the innermost zoomable view at the position. Returns false if there is none.
static bool zoomAt(const QPointF &position, double factor)
{
    UIView *view = UIApplication::shared().hitTest(position);
    while (view && !view->zoomBy(factor, view->convertPointFrom(position, nullptr)))
        view = view->superview();
    return view != nullptr;
}

static QAccessibleInterface *makeAccessible(const QString &, QObject *object)
{
    auto *window = dynamic_cast<HostWindow *>(object);
    return window ? new AccessibleScreen(window) : nullptr;
}

static QString sizeKey()
{
    return Device::isTablet() ? QStringLiteral("tabletWindowSize") : QStringLiteral("phoneWindowSize");
}

// The size that the user has last given the window, but not more than the desktop's free area.
static QSize startSize(const QSize &usual, const QScreen &screen)
{
    if (screen.size() == usual) // a display that ./run has made for this window alone
        return usual;
    constexpr int titleBar = 40;
    const int panel = QGuiApplication::platformName().startsWith("wayland") ? 50 : 0; // Qt counts it as free area there
    const QStringList stored = UserDefaults::standard()->string(sizeKey()).split('x');
    const QSize size = stored.size() == 2 ? QSize(stored[0].toInt(), stored[1].toInt()) : usual;
    return (size.isEmpty() ? usual : size).boundedTo(screen.availableSize() - QSize(0, titleBar + panel));
}

static QIcon applicationIcon()
{
    QIcon icon;
    for (const int size : {16, 32, 48, 128})
        icon.addPixmap(QPixmap::fromImage(Bundle::main()->image("icon", 1, QSizeF(size, size))));
    return icon;
}

HostWindow::HostWindow(const QSize &usualSize)
{
    const QSize size = startSize(usualSize, *screen());
    resize(size);
    setIcon(applicationIcon());
    setTitle(QGuiApplication::applicationDisplayName()); // Qt's own title bar on Wayland shows only this
    UIScreen::main().resize(size, devicePixelRatio());
    UIScreen::main().setOutput([this] { showFrame(); });
    QAccessible::installFactory(makeAccessible);
    statusBar_ = std::make_shared<StatusBar>();
    statusBar_->setHidden(false);
    KeyboardFocus::install();
    // It may have another scale, which a Wayland desktop tells a little later if the former screen was unplugged.
    connect(this, &QWindow::screenChanged, this,
            [this] { QTimer::singleShot(std::chrono::milliseconds(200), this, [this] { update(); }); });
}

HostWindow::~HostWindow()
{
    UIScreen::main().setOutput({});
}

QAccessibleInterface *HostWindow::accessibleRoot() const
{
    return QAccessible::queryAccessibleInterface(const_cast<HostWindow *>(this));
}

static void hideKeysOnScreen()
{
    UIKeyboard::shared().setKeysEnabled(false);
    UIKeyboard::shared().updateKeys();
}

// Makes what an input method is still composing part of the text.
static void endComposing()
{
    const UIWindow *const window = UIApplication::shared().keyWindow();
    if (auto *const editor = dynamic_cast<TextEditor *>(window ? window->firstResponder() : nullptr))
        editor->endComposing();
}

bool HostWindow::event(QEvent *event)
{
    // Once the focus is gone, ibus drops the word, and fcitx writes it a second time.
    if (event->type() == QEvent::FocusAboutToChange)
        endComposing();
    if (event->type() == QEvent::InputMethod) {
        const auto &input = *static_cast<QInputMethodEvent *>(event);
        // The window doesn't see the keys that an input method takes.
        if (!input.preeditString().isEmpty())
            hideKeysOnScreen();
        return UIApplication::shared().sendInputMethod(input);
    }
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
        if (gesture->gestureType() == Qt::BeginNativeGesture)
            pinch_ = 1;
        if (gesture->gestureType() == Qt::ZoomNativeGesture) {
            // Qt tells the difference between the scales, not their quotient.
            const double before = std::exchange(pinch_, pinch_ + gesture->value());
            return zoomAt(gesture->position(), pinch_ / before);
        }
    }
    return QRasterWindow::event(event);
}

void HostWindow::moveFocusRing()
{
    constexpr int margin = 5;
    const QRectF before = std::exchange(focusRing_, focusRing());
    if (before == focusRing_)
        return;
    for (const QRectF &ring : {before, focusRing_}) {
        if (!ring.isEmpty())
            update(ring.toAlignedRect().adjusted(-margin, -margin, margin, margin));
    }
}

// Painted here and not in the paint event, so that a frame contains exactly the changes that it was requested for.
void HostWindow::showFrame()
{
    if (!isExposed())
        return;
    const double scale = UIScreen::main().scale();
    for (const QRect &pixels : UIScreen::main().refresh(frame_))
        update(QRectF(QPointF(pixels.topLeft()) / scale, QSizeF(pixels.size()) / scale).toAlignedRect());
    moveFocusRing();
}

void HostWindow::paintEvent(QPaintEvent *event)
{
    // The window may have been moved to a screen with another scale.
    if (UIScreen::main().scale() != devicePixelRatio())
        fitScreen();
    if (frame_.deviceIndependentSize() != UIScreen::main().bounds().size()
        || frame_.devicePixelRatio() != UIScreen::main().scale())
        showFrame();
    QPainter painter(this);
    painter.setClipRegion(event->region());
    painter.drawImage(QPointF(), frame_);
    if (!focusRing_.isEmpty())
        drawFocusRing(painter, focusRing_);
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
    if (isExposed() && windowState() == Qt::WindowNoState)
        UserDefaults::standard()->set(sizeKey(), QStringLiteral("%1x%2").arg(width()).arg(height()));
    QRasterWindow::resizeEvent(event);
}

void HostWindow::exposeEvent(QExposeEvent *event)
{
    fitScreen();
    updateState();
    showFrame(); // or the picture from before would appear first
    QRasterWindow::exposeEvent(event);
}

// A window that has never had the focus counts as active, because some window managers give none.
void HostWindow::updateState()
{
    UIApplication::shared().setState(!isExposed()    ? UIApplicationState::Background
                                         : isBehind_ ? UIApplicationState::Inactive
                                                     : UIApplicationState::Active);
}

void HostWindow::focusInEvent(QFocusEvent *event)
{
    isBehind_ = false;
    updateState();
    QRasterWindow::focusInEvent(event);
}

void HostWindow::focusOutEvent(QFocusEvent *event)
{
    isBehind_ = true;
    updateState();
    QRasterWindow::focusOutEvent(event);
}

void HostWindow::usePointer(bool isFingerOrPen)
{
    endComposing(); // a press on "Send" must also send the last word
    PluggedIn<FocusNavigation>::get().pointerPressed();
    UIKeyboard::shared().setKeysEnabled(isFingerOrPen);
}

// A right click does at once what holding a finger there does, such as opening the edit menu.
static void pressLong(const QPointF &point)
{
    const auto asLongPress = [](const auto &recognizer) {
        return dynamic_cast<UILongPressGestureRecognizer *>(recognizer.get());
    };
    UIView *view = UIApplication::shared().hitTest(point);
    while (view && std::ranges::none_of(view->gestureRecognizers(), asLongPress))
        view = view->superview();
    if (!view)
        return;
    TouchDispatcher &touches = TouchDispatcher::shared();
    touches.touch(rightClickFinger, UITouchPhase::Began, point);
    const auto watching = touches.watching();
    const bool hasBegun = std::ranges::any_of(watching, [&](const auto &recognizer) {
        auto *const press = asLongPress(recognizer);
        return press && press->beginNow();
    });
    if (!hasBegun)
        touches.touch(rightClickFinger, UITouchPhase::Cancelled, point);
}

// Qt sends the events of a pen as those of a mouse, too. It writes on the keys on the screen, like a finger.
static bool isPen(const QMouseEvent &event)
{
    return event.pointerType() == QPointingDevice::PointerType::Pen;
}

void HostWindow::mousePressEvent(QMouseEvent *event)
{
    usePointer(isPen(*event));
    MousePointer::shared() = {event->position(), event->button() == Qt::LeftButton && !isPen(*event),
                              bool(event->modifiers() & Qt::ShiftModifier)};
    if (event->button() == Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Began, event->position());
    else if (event->button() == Qt::BackButton)
        UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, Qt::Key_Escape, Qt::NoModifier));
    else if ((event->button() == Qt::RightButton || event->button() == Qt::MiddleButton)
             && !pressTextWithButton(event->button(), event->position()) && event->button() == Qt::RightButton)
        pressLong(event->position());
}

void HostWindow::mouseMoveEvent(QMouseEvent *event)
{
    if (event->buttons() & Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Moved, event->position());
    else if (event->buttons() & Qt::RightButton)
        TouchDispatcher::shared().touch(rightClickFinger, UITouchPhase::Moved, event->position());
    else
        setCursor(isEditableTextAt(event->position()) ? Qt::IBeamCursor : Qt::ArrowCursor);
}

void HostWindow::mouseReleaseEvent(QMouseEvent *event)
{
    if (event->button() == Qt::LeftButton)
        TouchDispatcher::shared().touch(mouseFinger, UITouchPhase::Ended, event->position());
    else if (event->button() == Qt::RightButton)
        TouchDispatcher::shared().touch(rightClickFinger, UITouchPhase::Ended, event->position());
    if (!isPen(*event))
        hideKeysOnScreen();
}

void HostWindow::touchEvent(QTouchEvent *event)
{
    if (event->type() == QEvent::TouchCancel) {
        TouchDispatcher::shared().cancelAll();
        return;
    }
    if (event->type() == QEvent::TouchBegin)
        usePointer(true);
    MousePointer::shared() = {};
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
    // Wayland says which events come from a trackpad. On X11, a mouse also has pixels, but turns by whole notches.
    const bool isWaylandTrackpad = event->source() == Qt::MouseEventSynthesizedBySystem;
    const QPoint angle = event->angleDelta();
    if (angle.x() % 120 != 0 || angle.y() % 120 != 0)
        trackpad_ = event->device();
    const bool isTrackpad = isWaylandTrackpad || (!event->pixelDelta().isNull() && event->device() == trackpad_);
    QPointF way = isWaylandTrackpad ? QPointF(event->pixelDelta()) : QPointF(angle) / 120 * notch;
    if (way.isNull()) // fingers on a trackpad that have moved by less than a pixel
        return;
    if (event->modifiers() & Qt::ControlModifier && zoomAt(event->position(), std::pow(zoomPerNotch, way.y() / notch)))
        return;
    if (event->modifiers() & Qt::ShiftModifier && way.x() == 0)
        way = way.transposed();
    UIView *view = UIApplication::shared().hitTest(event->position());
    MousePointer::shared().position = event->position();
    while (view && !view->scrollBy(-way, !isTrackpad))
        view = view->superview();
}

void HostWindow::keyPressEvent(QKeyEvent *event)
{
    if (event->key() == Qt::Key_Print)
        NotificationCenter::post(UIApplicationUserDidTakeScreenshotNotification);
    hideKeysOnScreen();
    UIMenuController &menu = UIMenuController::shared();
    if (event->modifiers() == Qt::ControlModifier && event->key() == Qt::Key_Q)
        close();
    else if (event->key() == Qt::Key_Escape && menu.isMenuVisible())
        menu.setMenuVisible(false);
    else
        event->setAccepted(UIApplication::shared().sendKey(markedIfRepeated(*event)));
}

// On X11, a held key is released and pressed in the same millisecond. Qt marks the press as a repeat only if both
// events have arrived together.
QKeyEvent HostWindow::markedIfRepeated(const QKeyEvent &press) const
{
    const bool isRepeat =
        press.isAutoRepeat() || (press.timestamp() > 0 && lastRelease_ == Release{press.key(), press.timestamp()});
    return QKeyEvent(press.type(), press.key(), press.modifiers(), press.nativeScanCode(), press.nativeVirtualKey(),
                     press.nativeModifiers(), press.text(), isRepeat, press.count());
}

void HostWindow::keyReleaseEvent(QKeyEvent *event)
{
    lastRelease_ = {event->key(), event->timestamp()};
    QRasterWindow::keyReleaseEvent(event);
}
