/*
 * Draws a day as a number with an optional disc and dot, and describes it to assistive technology.
 * show() resets the tile for a new day, and the setters then change single flags through
 * setFlag(). Drawing, text colour and accessibility traits are all derived from these flags and
 * the type.
 */
#include "iPadUI/MonthCalendar/KalTileView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Platform/Text/TextLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QPainter>

void KalTileView::show(QDate date, Type type, bool isDisabled)
{
    date_ = date;
    type_ = type;
    disabled_ = isDisabled;
    // Tiles are reused from month to month, so the previous day's flags must not carry over.
    selected_ = highlighted_ = marked_ = false;
    setNeedsDisplay();
}

void KalTileView::setFlag(bool &flag, bool value)
{
    // exchange() stores the new value and returns the old one, so an unchanged flag costs no
    // redraw.
    if (std::exchange(flag, value) != value)
        setNeedsDisplay();
}

QColor KalTileView::textColor() const
{
    // The order sets the priority: a selected day is white even if it is today, and a disabled
    // today is gray rather than blue.
    if (selected_)
        return Qt::white;
    if (disabled_)
        return resvanaGrayColor03();
    if (isToday())
        return resvanaBrightBlueColor();
    return belongsToAdjacentMonth() ? resvanaGrayColor() : resvanaNavyBlueColor();
}

void KalTileView::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double discRadius = 19, markRadius = 2, markOffset = 14;
    const QPointF center = bounds().center();
    painter.setRenderHint(QPainter::Antialiasing);
    if (selected_ || highlighted_ || isToday()) {
        // Today has a thin ring until it is selected; then the filled disc replaces it.
        painter.setPen(isToday() && !selected_ ? QPen(textColor(), 1) : QPen(Qt::NoPen));
        painter.setBrush(selected_ ? resvanaBrightBlueColor() : highlighted_ ? resvanaGrayColor04() : Qt::transparent);
        painter.drawEllipse(center, discRadius, discRadius);
    }
    if (marked_) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(textColor());
        // The dot ends 14 + 2 = 16 below the centre, inside the disc's radius of 19, so it takes
        // the text colour to stand out there.
        painter.drawEllipse(center + QPointF(0, markOffset), markRadius, markRadius);
    }
    const TextLayout number(QString::number(date_.day()), UIFont::systemFont(18));
    number.paint(painter, center - QPointF(number.size().width(), number.size().height()) / 2, textColor());
}

bool KalTileView::accessibilityActivate()
{
    if (disabled_)
        return false;
    activation_(*this);
    return true;
}

QString KalTileView::defaultAccessibilityLabel() const
{
    return inDisplayFormat(date_, DisplayFormat::EEEEdMMMM);
}

unsigned KalTileView::defaultAccessibilityTraits() const
{
    return TraitButton | (selected_ ? TraitSelected : TraitNone) | (disabled_ ? TraitNotEnabled : TraitNone);
}
