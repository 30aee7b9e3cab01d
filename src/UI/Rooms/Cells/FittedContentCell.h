#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A self-sizing cell filled by one view that measures itself in sizeThatFits().
class FittedContentCell : public UITableViewCell
{
public:
    using UITableViewCell::UITableViewCell;

    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;
    void layoutSubviews() override;

protected:
    void setContent(const std::shared_ptr<UIView> &content);

private:
    std::shared_ptr<UIView> content_;
};
