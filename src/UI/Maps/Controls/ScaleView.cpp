/*
 * Draws a line across the panel and labels its ends with 0 and the distance it covers. A change of
 * scale or unit stores the value and asks for layout, and layoutSubviews then rewrites and places
 * the labels. drawRect uses the same margin as the layout, so the line drawn is the one measured.
 */
#include "UI/Maps/Controls/ScaleView.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

static constexpr double scaleLineMargin = 10;

ScaleView::ScaleView(const QRectF &frame)
    : UIView(frame), leftLabel_(styledLabel(resvanaSmallest(), Qt::black)),
      rightLabel_(styledLabel(resvanaSmallest(), Qt::black)), useMiles_(RZSettings::shared()->useMiles())
{
    setBackgroundColor(QColor(255, 255, 255, 204));
    layer()->setCornerRadius(10);
    addSubview(leftLabel_);
    addSubview(rightLabel_);
    // A change of the setting replaces a unit set through setUseMiles. The callback captures this,
    // so the subscription is kept in the member that is declared last and destroyed first.
    unitChanges_ =
        RZSettings::shared()->observe("distanceUnit", [this] { setUseMiles(RZSettings::shared()->useMiles()); });
}

void ScaleView::setDistancePerPixel(double kilometres)
{
    if (std::exchange(distancePerPixel_, kilometres) != kilometres)
        setNeedsLayout();
}

void ScaleView::setUseMiles(bool useMiles)
{
    if (std::exchange(useMiles_, useMiles) != useMiles)
        setNeedsLayout();
}

QString ScaleView::textForLength(double points) const
{
    constexpr double milesPerKilometre = 0.621371192, fewestMiles = 0.1;
    const double kilometres = distancePerPixel_ * points;
    if (!useMiles_)
        return localizedNKm(withOneDecimal(kilometres));
    // At 0.001 km per point, 80 points are 0.08 km or about 0.05 miles, which is raised to 0.1.
    // Length 0 is exempt, so the left end stays at 0.
    return localizedNMls(withOneDecimal(points == 0 ? 0 : std::max(kilometres * milesPerKilometre, fewestMiles)));
}

void ScaleView::layoutSubviews()
{
    const QRectF line = inset(bounds(), scaleLineMargin, 0);
    const double top = bounds().height() - 15;
    leftLabel_->setText(textForLength(0));
    rightLabel_->setText(textForLength(line.width()));
    // Measured after the new text is set. In a panel 100 wide the line runs from 10 to 90, and the
    // right label ends at 90.
    const QSizeF rightSize = rightLabel_->intrinsicContentSize();
    leftLabel_->setFrame({QPointF(line.left(), top), leftLabel_->intrinsicContentSize()});
    rightLabel_->setFrame({QPointF(line.right() - rightSize.width(), top), rightSize});
}

void ScaleView::drawRect(QPainter &painter, const QRectF &)
{
    const double left = scaleLineMargin, right = bounds().width() - scaleLineMargin, middle = bounds().height() / 2;
    painter.setPen(QPen(Qt::black, 1));
    painter.drawLine(QLineF(left, middle, right, middle));
    for (const double x : {left, right})
        painter.drawLine(QLineF(x, middle - 3, x, middle + 3));
}
