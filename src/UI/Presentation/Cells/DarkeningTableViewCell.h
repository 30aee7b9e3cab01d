#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A cell that darkens as a whole, pictures included, while it is highlighted or selected.
class DarkeningTableViewCell : public UITableViewCell
{
public:
    explicit DarkeningTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                    const QString &reuseIdentifier = {});

    void setHighlighted(bool highlighted, bool animated = false) override;
    void setSelected(bool selected, bool animated = false) override;

private:
    void applyHighlightedOrSelectedState(bool animated);

    const std::shared_ptr<UIView> highlightedOverlayView_;
};
