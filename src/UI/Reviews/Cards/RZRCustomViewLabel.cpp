/*
 * Places a small view and a line of grey text side by side, centred on a common line. setText()
 * only requests a new layout; arrange() computes the positions and returns the size they take up.
 */
#include "UI/Reviews/Cards/RZRCustomViewLabel.h"

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRCustomViewLabel::RZRCustomViewLabel(std::shared_ptr<UIView> customView, double gap)
    : customView_(std::move(customView)), label_(styledLabel(resvanaBody(), resvanaGrayColor())), gap_(gap)
{
    addSubviews({customView_, label_});
}

void RZRCustomViewLabel::setText(const QString &text)
{
    label_->setText(text);
    setNeedsLayout();
}

QSizeF RZRCustomViewLabel::arrange(const FrameLayout &layout) const
{
    const double height =
        std::max(FrameLayout::fittingSize(*customView_).height(), FrameLayout::fittingSize(*label_).height());
    // With an icon 16 high and text 20 high, the height is 20 and both are centred at 10. The
    // text's right edge gives the width.
    const QRectF icon = layout.placeCentered(*customView_, 0, height / 2);
    return {layout.placeCentered(*label_, icon.right() + gap_, height / 2).right(), height};
}
