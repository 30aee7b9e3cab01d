/*
 * Connects a two-handled slider to a filter range, while subclasses supply the scale, the unit and
 * the texts. The slider works in whole positions on the scale, and its changes are turned into
 * values and handed to setRange(). The way back is reloadData(), which sets the handles, the
 * summary and the bubble from the filter.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/RangeFilterSection.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Bubbles/RZTooltipView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RangeFilterSection::RangeFilterSection(HotelResults &results, const QString &title, const QString &minimumName,
                                       const QString &maximumName)
    : FilterSection(results, title), summary_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0))
{
    slider_->setDelegate(this);
    slider_->setTintColor(resvanaBrightBlueColor());
    slider_->minimumHandle().setAccessibilityLabel(minimumName);
    slider_->maximumHandle().setAccessibilityLabel(maximumName);
    content_->addArrangedSubview(summary_);
    content_->addArrangedSubview(slider_);
}

void RangeFilterSection::reloadData()
{
    // More results may arrive during a drag; the handle must stay under the finger.
    if (!slider_->isTracking())
        scale_ = makeScale();
    setHidden(!scale_);
    if (!scale_)
        return;
    const FilterRange shown = range();
    const auto [first, last] = scale_->positionsOf(shown);
    slider_->setLimits(0, scale_->lastPosition(), 1);
    slider_->setSelection(first, last);
    // An end without a limit is described by the value at its handle: with no minimum and the
    // handle at position 0, that is valueAt(0).
    slider_->minimumHandle().setAccessibilityValue(textForValue(shown.minimum.value_or(scale_->valueAt(first))));
    slider_->maximumHandle().setAccessibilityValue(textForValue(shown.maximum.value_or(scale_->valueAt(last))));
    summary_->setText(textForRange(shown));
    // Comes last, because the bubble copies its text from the accessibility value of the handle.
    updateTooltip();
}

void RangeFilterSection::rangeSliderDidChangeSelectedValues(TTRangeSlider &, double minimum, double maximum)
{
    // The scale exists here, as the card with the slider is hidden without one.
    setRange(scale_->rangeBetween(int(minimum), int(maximum)));
}

void RangeFilterSection::rangeSliderDidStartDrag(TTRangeSlider &, UIView &handle)
{
    draggedHandle_ = &handle;
    tooltip_ = std::make_shared<RZTooltipView>(QRectF(0, 0, 45, RZTooltipView::preferredHeight()));
    tooltip_->setAccessibilityElementsHidden(true); // the handle has the same value
    tooltip_->setCenterView(&handle);
    tooltip_->setTextValue(handle.accessibilityValue());
    // Captures a plain pointer, because a shared one held by the bubble's own callback would keep
    // the bubble alive forever.
    tooltip_->setRemovalCompletion([tooltip = tooltip_.get()] { tooltip->removeFromSuperview(); });
    tooltip_->showTooltipInView(*slider_);
}

void RangeFilterSection::updateTooltip()
{
    if (!tooltip_ || !draggedHandle_)
        return;
    slider_->layoutIfNeeded(); // moves the handle
    tooltip_->setTextValue(draggedHandle_->accessibilityValue());
    tooltip_->repositionTooltipAnimated(true);
}

void RangeFilterSection::rangeSliderDidEndDrag(TTRangeSlider &)
{
    // The member is cleared before the removal starts, so a later reload no longer moves or
    // changes this bubble.
    if (const auto tooltip = std::exchange(tooltip_, nullptr))
        tooltip->removeTooltip();
}
