/*
 * Shades the cell with a translucent black overlay that is shown while the cell is highlighted or
 * selected. Both setters let the base class store the new state and then update the overlay from
 * the two states together.
 */
#include "UI/Presentation/Cells/DarkeningTableViewCell.h"

#include "Platform/Views/Arrangement.h"

DarkeningTableViewCell::DarkeningTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), highlightedOverlayView_(std::make_shared<UIView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // 26 of 255 is about 10% black. The view's alpha only switches this between hidden and shown.
    highlightedOverlayView_->setBackgroundColor(QColor(0, 0, 0, 26));
    highlightedOverlayView_->setUserInteractionEnabled(false);
    highlightedOverlayView_->setAlpha(0);
    // Lifts the overlay above sibling views at the default position 0, even those added later.
    highlightedOverlayView_->layer()->setZPosition(1);
    addFillingSubview(*this, highlightedOverlayView_);
}

void DarkeningTableViewCell::setHighlighted(bool highlighted, bool animated)
{
    // Must be read before the base call, which changes the state.
    const bool changes = highlighted != isHighlighted();
    UITableViewCell::setHighlighted(highlighted, animated);
    if (changes)
        applyHighlightedOrSelectedState(animated);
}

void DarkeningTableViewCell::setSelected(bool selected, bool animated)
{
    const bool changes = selected != isSelected();
    UITableViewCell::setSelected(selected, animated);
    if (changes)
        applyHighlightedOrSelectedState(animated);
}

void DarkeningTableViewCell::applyHighlightedOrSelectedState(bool animated)
{
    // A cell that is deselected while still highlighted stays dark.
    const double alpha = isHighlighted() || isSelected() ? 1 : 0;
    UIView::animate(animated ? 0.25 : 0, [&] { highlightedOverlayView_->setAlpha(alpha); });
}
