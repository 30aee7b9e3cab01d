/*
 * Measures a cell by its single content view and stretches that view over the cell.
 */
#include "UI/Rooms/Cells/FittedContentCell.h"

// Must be called before the cell is measured or laid out, since both use content_ unchecked.
void FittedContentCell::setContent(const std::shared_ptr<UIView> &content)
{
    content_ = content;
    contentView()->addSubview(content);
}

QSizeF FittedContentCell::systemLayoutSizeFitting(const QSizeF &target, float, float)
{
    // An accessory narrows the content view.
    setFrame({frame().topLeft(), QSizeF(target.width(), bounds().height())});
    UITableViewCell::layoutSubviews();
    const QSizeF content = content_->sizeThatFits({contentView()->bounds().width(), 0});
    // Rounds up and adds 1: a content height of 40.2 gives 42.
    return {target.width(), std::ceil(content.height()) + 1};
}

void FittedContentCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    content_->setFrame(contentView()->bounds());
}
