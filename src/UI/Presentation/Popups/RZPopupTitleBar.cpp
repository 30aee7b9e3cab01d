/*
 * Builds a bar of fixed height from a close button, a centred title and a thin line along the
 * bottom edge. The constructor sets up the whole layout, and later calls only change the text, the
 * visibility of parts and the handler. A tap runs the handler that is set at that moment.
 */
#include "UI/Presentation/Popups/RZPopupTitleBar.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"

using Constants = RZPopupConstants;

RZPopupTitleBar::RZPopupTitleBar()
    : closeButton_(closeButton(Constants::closeButtonFont(), Constants::viewTint())),
      titleLabel_(std::make_shared<UILabel>()), separatorLineView_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::white);
    titleLabel_->setNumberOfLines(Constants::titleBarNumberOfLines);
    titleLabel_->setFont(Constants::titleLabelFont());
    titleLabel_->setMinimumScaleFactor(0.6); // two lines at the largest text size don't fit the bar
    titleLabel_->setTextColor(Constants::titleLabelTextColor());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    closeButton_->onTap([this] {
        // The handler is copied before the call, so it stays alive even if it replaces
        // closeButtonHandler_ or releases the bar. Without a handler the tap does nothing.
        if (const auto handler = closeButtonHandler_)
            handler();
    });
    separatorLineView_->setBackgroundColor(Constants::titleBarSeparatorLineColor());
    // Matches the title, which is empty until setTitle is called.
    separatorLineView_->setHidden(true);

    addConstrainedSubviews(*this, {titleLabel_, closeButton_, separatorLineView_});
    // One length serves as the bar's height, the square button's sides and the title's margin, so
    // the title can't run under the button.
    constexpr double side = Constants::titleBarHeight;
    // The title needs no trailing limit: it is centred, so the leading limit holds on both sides.
    // With a side of 44 in a bar 300 wide, it spans at most 44 to 256. Likewise, the 4 points
    // taken off its height leave at least 2 above and 2 below.
    activate({
        height() == side,
        closeButton_->leading() == leading(),
        closeButton_->top() == top(),
        closeButton_->width() == side,
        closeButton_->height() == side,
        titleLabel_->centerX() == centerX(),
        titleLabel_->centerY() == centerY(),
        titleLabel_->leading() >= leading() + side,
        titleLabel_->height() <= height() - 4,
        separatorLineView_->leading() == leading(),
        separatorLineView_->trailing() == trailing(),
        separatorLineView_->bottom() == bottom(),
        separatorLineView_->height() == Constants::titleBarSeparatorLineHeight(),
    });
}

void RZPopupTitleBar::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    separatorLineView_->setHidden(title.isEmpty());
}

bool RZPopupTitleBar::isCloseButtonHidden() const
{
    return closeButton_->isHidden();
}

void RZPopupTitleBar::setCloseButtonHidden(bool hidden)
{
    closeButton_->setHidden(hidden);
}

bool RZPopupTitleBar::pointInside(const QPointF &point, const UIEvent *) const
{
    // Frames are in the bar's coordinates, as the point is, so they compare without conversion.
    return std::ranges::any_of(subviews(), [&](const auto &view) { return view->frame().contains(point); });
}
