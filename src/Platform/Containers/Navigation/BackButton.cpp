/*
 * Draws a back arrow beside a title label, and sizes, tints and mirrors the two together. The
 * arrow's space stays reserved when it is hidden, so the title keeps its place.
 */
#include "Platform/Containers/Navigation/BackButton.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIApplication.h"

#include <QPainter>

static constexpr QSizeF arrowSize(12, 20);
static constexpr double arrowGap = 6;

BackButton::BackButton() : titleLabel_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(UIFont::systemFont(17));
    titleLabel_->setTextColor(tintColor());
    addSubview(titleLabel_);
    setLeadsBack(*this);
}

void BackButton::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    setNeedsLayout();
}

void BackButton::setArrowHidden(bool hidden)
{
    arrowHidden_ = hidden;
    setNeedsDisplay();
}

QSizeF BackButton::sizeThatFits(const QSizeF &) const
{
    // A title 60 wide gives 12 + 6 + 60 = 78. Without a title the gap goes too, leaving 12.
    const double title = titleLabel_->text().isEmpty() ? 0 : arrowGap + titleLabel_->sizeThatFits({}).width();
    return {arrowSize.width() + title, 44};
}

void BackButton::layoutSubviews()
{
    const double start = arrowSize.width() + arrowGap, width = std::max(0.0, bounds().width() - start);
    // Right to left, the label starts at 0 and the 18 points for arrow and gap stay free on the
    // right.
    titleLabel_->setFrame({isRightToLeft() ? 0 : start, 0, width, bounds().height()});
}

void BackButton::drawRect(QPainter &painter, const QRectF &)
{
    if (arrowHidden_)
        return;
    // The insets leave room for the thick stroke. In a button 44 high the tip is at (1.5, 22) and
    // the arms end at (10.5, 13) and (10.5, 31).
    const QPointF tip(1.5, bounds().center().y());
    const double width = arrowSize.width() - 3, half = arrowSize.height() / 2 - 1;
    if (isRightToLeft()) {
        painter.translate(bounds().width(), 0);
        painter.scale(-1, 1);
    }
    painter.setPen(QPen(tintColor(), 2.4, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
    painter.drawPolyline(QPolygonF{tip + QPointF(width, -half), tip, tip + QPointF(width, half)});
}

void BackButton::tintColorDidChange()
{
    titleLabel_->setTextColor(tintColor());
}

bool BackButton::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

void BackButton::stateChanged()
{
    setAlpha(isHighlighted() ? 0.3 : 1);
}

QString BackButton::defaultAccessibilityLabel() const
{
    // An arrow without a title still needs a spoken name.
    const QString title = titleLabel_->text();
    return title.isEmpty() ? UIApplication::shared().systemText("Back") : title;
}
