/*
 * Draws a bar with a round knob at one end of a selection, above the caret for the start and below
 * it for the end.
 */
#include "Platform/TextInput/Editing/SelectionHandle.h"

#include <QPainter>

static constexpr double knobDiameter = 10;

SelectionHandle::SelectionHandle(End end) : end_(end)
{
    setUserInteractionEnabled(false);
}

void SelectionHandle::placeAt(const QRectF &caret)
{
    // An empty caret rectangle means there is nothing to mark.
    setHidden(caret.isEmpty());
    const double above = end_ == End::Start ? knobDiameter : 0;
    setFrame({caret.center().x() - knobDiameter / 2, caret.top() - above, knobDiameter, caret.height() + knobDiameter});
}

void SelectionHandle::drawRect(QPainter &painter, const QRectF &rect)
{
    constexpr double barWidth = 2;
    const bool isStart = end_ == End::Start;
    const double barTop = isStart ? knobDiameter - 1 : 0;
    // The bar reaches 1 point into the knob to leave no gap: for a start handle 30 high it runs
    // from 9 to 30.
    const QRectF bar(rect.center().x() - barWidth / 2, barTop, barWidth, rect.height() - knobDiameter + 1);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.fillRect(bar, tintColor());
    painter.setPen(Qt::NoPen);
    painter.setBrush(tintColor());
    painter.drawEllipse(QRectF(0, isStart ? 0 : rect.height() - knobDiameter, knobDiameter, knobDiameter));
}
