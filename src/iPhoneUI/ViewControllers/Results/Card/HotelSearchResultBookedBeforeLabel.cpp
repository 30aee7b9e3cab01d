/*
 * Draws a note about the user's stay inside a speech bubble. The bubble is the view's own shape
 * layer, and its path is rebuilt at each layout from the bounds and the arrow position. The text
 * depends on whether the check-in day has passed.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultBookedBeforeLabel.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Creates the layer first and delegates, so that the same object can go to the base class and be
// kept in bubble_.
HotelSearchResultBookedBeforeLabel::HotelSearchResultBookedBeforeLabel()
    : HotelSearchResultBookedBeforeLabel(std::make_shared<CAShapeLayer>())
{
}

HotelSearchResultBookedBeforeLabel::HotelSearchResultBookedBeforeLabel(const std::shared_ptr<CAShapeLayer> &bubble)
    : UIView({}, bubble), bubble_(bubble)
{
    bubble->setFillColor(resvanaGrayColor05());
    bubble->setStrokeColor(resvanaGrayColor03());
    // One device pixel: a third of a point at scale 3.
    bubble->setLineWidth(1 / UIScreen::main().scale());
    label_->setTextColor(resvanaNavyBlueColor());
    label_->setTextAlignment(TextAlignment::Center);
    label_->setMinimumScaleFactor(0.7);
    addSubview(label_);
}

void HotelSearchResultBookedBeforeLabel::setArrowPosition(double position)
{
    arrowPosition_ = position;
    setNeedsLayout();
}

void HotelSearchResultBookedBeforeLabel::setLastCheckin(QDate day)
{
    label_->setFont(resvanaBodyMedium());
    // An invalid date clears the text, so a reused label doesn't keep an old one.
    if (!day.isValid())
        return label_->setText({});
    const QString date = dayMonthYearText(day);
    // Today still counts as a current stay.
    label_->setText(day >= Calendar::today() ? translatedStringForTag("ios_sr_you_are_staying_here", date)
                                             : translatedStringForTag("ios_sr_you_stayed_here_before", date));
}

QPainterPath HotelSearchResultBookedBeforeLabel::bubblePath() const
{
    constexpr double radius = 3;
    // Half the line width. At scale 2 the line is 0.5 wide and the inset 0.25, so the stroke's
    // outer edge meets the bounds.
    const double halfPixel = 0.5 / UIScreen::main().scale();
    const QRectF bubble = inset(bounds(), halfPixel, halfPixel);
    // Measured from the left: in a right-to-left layout 300 wide, position 50 becomes 250.
    const double tip = isRightToLeft() ? bounds().width() - arrowPosition_ : arrowPosition_;
    QPainterPath body, arrow;
    body.addRoundedRect(bubble, radius, radius);
    // A diamond whose upper half lies inside the body, so that uniting the two leaves no line
    // across the arrow's base.
    arrow.addPolygon(QPolygonF({{tip - arrowWidth / 2, bubble.bottom()},
                                {tip, bubble.bottom() + arrowLength},
                                {tip + arrowWidth / 2, bubble.bottom()},
                                {tip, bubble.bottom() - arrowLength}}));
    return body.united(arrow);
}

void HotelSearchResultBookedBeforeLabel::layoutSubviews()
{
    bubble_->setPath(bubblePath());
    label_->setFrame(inset(bounds(), 5, 0));
}
