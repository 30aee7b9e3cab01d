/*
 * Builds a header bar with a close button at the leading edge and a centered title of up to two
 * lines. The style passed to the constructor only picks the background: white, translucent white
 * or none. Constraints place both views, and a tap on the button runs the action set by the owner,
 * if there is one.
 */
#include "UI/Presentation/Panels/RZModalPresentationHeaderView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"

static QColor backgroundFor(RZModalPresentationHeaderStyle style)
{
    switch (style) {
    case RZModalPresentationHeaderStyle::AboveContent: return Qt::white;
    case RZModalPresentationHeaderStyle::OverContent: return QColor::fromRgbF(1, 1, 1, 0.9f);
    case RZModalPresentationHeaderStyle::None: break;
    }
    return Qt::transparent;
}

RZModalPresentationHeaderView::RZModalPresentationHeaderView(RZModalPresentationHeaderStyle style)
    : style_(style), titleLabel_(std::make_shared<UILabel>()),
      closeButton_(closeButton(RZPopupConstants::closeButtonFont(), RZPopupConstants::viewTint()))
{
    setBackgroundColor(backgroundFor(style));
    closeButton_->onTap([this] {
        // Calls a copy, so that the action may replace or clear the stored one while it runs.
        if (const auto action = onCloseAction_)
            action();
    });
    titleLabel_->setFont(resvanaSubtitle());
    titleLabel_->setTextColor(resvanaGrayColor01());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setNumberOfLines(2);
    titleLabel_->setMinimumScaleFactor(0.6); // two lines at the largest text size don't fit the header
    titleLabel_->setAccessibilityTraits(TraitHeader);
    setupSubviews();
}

void RZModalPresentationHeaderView::setupSubviews()
{
    // The title is centered in the header, not in the space beside the button, so it keeps clear
    // of the button on both sides. In a header 400 wide it can reach from 44 to 356, which is 312.
    // At the standard height of 40, the margins leave it 32.
    constexpr double fingertip = 44, margin = 4;
    addConstrainedSubviews(*this, {titleLabel_, closeButton_});
    activate({
        closeButton_->leading() == leading(),
        closeButton_->top() == top(),
        closeButton_->bottom() == bottom(),
        closeButton_->width() == fingertip,
        titleLabel_->leading() >= closeButton_->trailing(),
        titleLabel_->centerX() == centerX(),
        titleLabel_->top() == top() + margin,
        titleLabel_->bottom() == bottom() - margin,
    });
}

QString RZModalPresentationHeaderView::title() const
{
    return titleLabel_->text();
}

void RZModalPresentationHeaderView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
}

void RZModalPresentationHeaderView::setCloseButtonColor(const QColor &color, unsigned state)
{
    closeButton_->setTitleColor(color, state);
}
