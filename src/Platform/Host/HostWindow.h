#pragma once

#include "Platform/Accessibility/AccessibilityReporter.h"

#include <QImage>
#include <QRasterWindow>

class StatusBar;

// The desktop window that shows the UIScreen and forwards mouse, touch and key events to it.
class HostWindow : public QRasterWindow
{
public:
    explicit HostWindow(const QSize &size);
    ~HostWindow() override;
    QAccessibleInterface *accessibleRoot() const override;

protected:
    bool event(QEvent *event) override;
    void paintEvent(QPaintEvent *event) override;
    void resizeEvent(QResizeEvent *event) override;
    void exposeEvent(QExposeEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;

private:
    void fitScreen();
    void showFrame();

    std::shared_ptr<StatusBar> statusBar_;
    QImage frame_;
    bool hasPainted_ = false;
    AccessibilityReporter accessibility_;
};
