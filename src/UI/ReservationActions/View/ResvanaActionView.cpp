/*
 * Draws one action as a centred title with a badge beside it. configure copies the action's texts,
 * colours and enabled state into subviews made once in the constructor, so the same row can be
 * refilled with another action. Measuring and layout then read back what configure left in the
 * labels: the number of lines selects the row height, and the badge's hidden flag selects the
 * layout. Touches change nothing but the alpha of an overlay.
 */
#include "UI/ReservationActions/View/ResvanaActionView.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Buttons/RZCircularButtonBadgeLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ReservationActions/RZResvanaAction.h"

static constexpr double actionRowHeight = 40, actionSideMargin = 5, multilineMargin = 11, badgeGap = 4;

// The order of the checks matters: a disabled destructive action is gray, not red, and a
// destructive one is red even if it brings its own colour. A colour that was not set is invalid
// and falls back to blue.
static QColor colorOfTitle(const RZResvanaAction &action)
{
    if (!action.enabled)
        return resvanaGrayColor02();
    if (action.destructive)
        return resvanaRedColor();
    return action.titleColor.isValid() ? action.titleColor : resvanaBrightBlueColor();
}

ResvanaActionView::ResvanaActionView(bool hasSeparator)
    : titleLabel_(styledLabel(resvanaSubtitleLight(), resvanaBrightBlueColor())),
      badgeLabel_(std::make_shared<RZCircularButtonBadgeLabel>()), highlightedOverlayView_(std::make_shared<UIView>()),
      separator_(std::make_shared<UIView>())
{
    titleLabel_->setTextAlignment(TextAlignment::Center);

    badgeLabel_->setFont(resvanaFontWithSize(9));
    badgeLabel_->setTextColor(Qt::white);
    badgeLabel_->setTextAlignment(TextAlignment::Center);
    badgeLabel_->setBackgroundColor(resvanaBrightBlueColor());
    badgeLabel_->setClipsToBounds(true);

    highlightedOverlayView_->setBackgroundColor(QColor::fromRgbF(0, 0, 0, 0.05f));
    highlightedOverlayView_->setAlpha(0);
    // The overlay covers the whole row, so it must let touches through to the control.
    highlightedOverlayView_->setUserInteractionEnabled(false);

    separator_->setBackgroundColor(resvanaGrayColor04());
    separator_->setHidden(!hasSeparator);

    addSubview(titleLabel_);
    addSubview(badgeLabel_);
    addSubview(highlightedOverlayView_);
    addSubview(separator_);
}

void ResvanaActionView::configure(const RZResvanaAction &action)
{
    titleLabel_->setText(action.title);
    titleLabel_->setTextColor(colorOfTitle(action));
    // Zero lines means no limit. A single-line title may shrink to 80% instead of wrapping, and
    // sizeThatFits uses this number to tell the two kinds of row apart.
    titleLabel_->setNumberOfLines(action.multiline ? 0 : 1);
    titleLabel_->setMinimumScaleFactor(action.multiline ? 1 : 0.8);
    const bool showsBadges = trackVariant("ios_p2g_show_new_message_on_entrypoints") != 0;
    badgeLabel_->setText(action.badgeString);
    // Variant 0 hides the badge even if the action has a text for it.
    badgeLabel_->setHidden(!showsBadges || action.badgeString.isEmpty());
    setEnabled(action.enabled);
    // Rows are buttons for assistive technology in every variant.
    trackExposure("ios_accessibility_updates");
    setAccessibilityLabel(action.title);
    setAccessibilityTraits(action.enabled ? TraitButton : TraitButton | TraitNotEnabled);
    setNeedsLayout();
}

// A single-line row is 40 high whatever its text. A multiline title is measured in the width less
// 10 and gets 11 above and below, so a title 36 high makes a row of 58.
QSizeF ResvanaActionView::sizeThatFits(const QSizeF &size) const
{
    if (titleLabel_->numberOfLines() == 1)
        return {size.width(), actionRowHeight};
    const QSizeF title = FrameLayout::fittingSize(*titleLabel_, size.width() - 2 * actionSideMargin);
    return {size.width(), title.height() + 2 * multilineMargin};
}

void ResvanaActionView::layoutSubviews()
{
    UIControl::layoutSubviews();
    const double width = bounds().width(), height = bounds().height();
    const FrameLayout layout(*this, width, FrameLayout::Purpose::Place);
    highlightedOverlayView_->setFrame(bounds());
    // The negative y puts the line above the row's own bounds, in the gap that the list leaves
    // between rows, so the row must not clip its subviews.
    layout.place(*separator_, {actionSideMargin, -lineSpacing, width - 2 * actionSideMargin, lineSpacing});
    if (badgeLabel_->isHidden())
        return layout.place(*titleLabel_, bounds().adjusted(actionSideMargin, 0, -actionSideMargin, 0));

    const QSizeF badge = badgeLabel_->intrinsicContentSize();
    // Space for the badge is kept on both sides, though it is drawn on one, so that the title
    // stays centred. In a row 320 wide with a badge 16 wide, 270 is left; a title of 100 runs from
    // 110 to 210 and the badge starts at 214.
    const double room = width - 2 * (actionSideMargin + badgeGap + badge.width());
    const double titleWidth = std::min(FrameLayout::fittingSize(*titleLabel_).width(), room);
    const QRectF title((width - titleWidth) / 2, 0, titleWidth, height);
    layout.place(*titleLabel_, title);
    layout.place(*badgeLabel_, {QPointF(title.right() + badgeGap, (height - badge.height()) / 2), badge});
    badgeLabel_->layer()->setCornerRadius(badge.height() / 2);
}

void ResvanaActionView::stateChanged()
{
    // A disabled row shows no highlight.
    animate(0.2, [this] { highlightedOverlayView_->setAlpha(isHighlighted() && isEnabled() ? 1 : 0); });
}
