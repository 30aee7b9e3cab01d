#include "Platform/Accessibility/FocusRing.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

static constexpr double outerWidth = 4, innerWidth = 2;

QRectF focusRing()
{
    const UIView *const view =
        PluggedIn<FocusNavigation>::get().showsFocus() ? AccessibleScreen::focusedView() : nullptr;
    if (!view)
        return {};
    // The outer half of its line would lie outside the window for a row as wide as the screen.
    constexpr double margin = outerWidth / 2;
    return visibleFrame(*view) & UIScreen::main().bounds().adjusted(margin, margin, -margin, -margin);
}

// Two colours, to be visible on every background.
void drawFocusRing(QPainter &painter, const QRectF &ring)
{
    constexpr double corner = 5;
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(Qt::white, outerWidth));
    painter.drawRoundedRect(ring, corner, corner);
    painter.setPen(QPen(QColor(0, 95, 204), innerWidth));
    painter.drawRoundedRect(ring, corner, corner);
}
