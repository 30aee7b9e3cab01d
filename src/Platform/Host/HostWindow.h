#pragma once

#include "Platform/Accessibility/AccessibilityReporter.h"
#include "Platform/Host/DesktopSettings.h"

#include <QImage>
#include <QInputDevice>
#include <QPointer>
#include <QRasterWindow>

class StatusBar;

// The desktop window that shows the UIScreen and forwards mouse, touch and key events to it.
class HostWindow : public QRasterWindow
{
public:
    // Opens in the size that the user has last given it, or else in this one.
    explicit HostWindow(const QSize &usualSize);
    ~HostWindow() override;
    QAccessibleInterface *accessibleRoot() const override;

protected:
    bool event(QEvent *event) override;
    void paintEvent(QPaintEvent *event) override;
    void resizeEvent(QResizeEvent *event) override;
    void exposeEvent(QExposeEvent *event) override;
    void focusInEvent(QFocusEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void keyReleaseEvent(QKeyEvent *event) override;

private:
    void fitScreen();
    void updateState();
    void showFrame();
    void moveFocusRing();
    void usePointer(bool isFingerOrPen);
    QKeyEvent markedIfRepeated(const QKeyEvent &press) const;

    struct Release
    {
        int key = 0;
        quint64 time = 0;
        bool operator==(const Release &) const = default;
    };

    std::shared_ptr<StatusBar> statusBar_;
    QImage frame_;
    bool hasPainted_ = false;
    bool isBehind_ = false; // another window has the focus
    Release lastRelease_;
    QRectF focusRing_;                      // empty while it isn't shown
    QPointer<const QInputDevice> trackpad_; // the last device that turned by less than a notch
    double pinch_ = 1;                      // the scale since the gesture's beginning
    AccessibilityReporter accessibility_;
    std::unique_ptr<DesktopSettings> settings_ = DesktopSettings::onSessionBus();
};
