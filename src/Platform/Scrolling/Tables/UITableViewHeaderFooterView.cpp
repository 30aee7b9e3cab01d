/*
 * Builds a section header or footer from up to two labels, stacked in a content view that fills
 * the whole view. A label comes into being when it is first asked for, and layout and measuring
 * skip one that doesn't exist. Both rely on textHeight(), so a height from sizeThatFits() leaves
 * enough room for the text between the margins.
 */
#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/CellContents.h"

UITableViewHeaderFooterView::UITableViewHeaderFooterView(const QString &reuseIdentifier)
    : UIView({0, 0, 320, 28}), reuseIdentifier_(reuseIdentifier), contentView_(std::make_shared<UIView>(bounds()))
{
    contentView_->setAutoresizingMask(FlexibleSize);
    // In the order top, left, bottom, right: a view 320 wide leaves 290 for the text.
    contentView_->setLayoutMargins({5, 15, 5, 15});
    addSubview(contentView_);
}

const std::shared_ptr<UILabel> &UITableViewHeaderFooterView::textLabel()
{
    if (!textLabel_) {
        textLabel_ = std::make_shared<UILabel>();
        textLabel_->setFont(UIFont::boldSystemFont(14));
        contentView_->addSubview(textLabel_);
    }
    return textLabel_;
}

const std::shared_ptr<UILabel> &UITableViewHeaderFooterView::detailTextLabel()
{
    if (!detailTextLabel_) {
        detailTextLabel_ = std::make_shared<UILabel>();
        detailTextLabel_->setFont(UIFont::systemFont(13));
        contentView_->addSubview(detailTextLabel_);
    }
    return detailTextLabel_;
}

void UITableViewHeaderFooterView::setBackgroundView(std::shared_ptr<UIView> view)
{
    replaceBackground(*this, backgroundView_, std::move(view));
}

void UITableViewHeaderFooterView::layoutSubviews()
{
    const QRectF room = inset(contentView_->bounds(), contentView_->layoutMargins());
    // Centres both labels as one block. In a view 28 high the room reaches from 5 to 23, so text
    // 16 high starts at 14 - 8 = 6. Text taller than the room sticks out equally above and below.
    double top = room.center().y() - textHeight(room.width()) / 2;
    for (const auto &label : {textLabel_, detailTextLabel_}) {
        if (!label)
            continue;
        const double height = label->sizeThatFits({room.width(), 0}).height();
        label->setFrame({room.left(), top, room.width(), height});
        top += height;
    }
}

double UITableViewHeaderFooterView::textHeight(double width) const
{
    double height = 0;
    for (const auto &label : {textLabel_, detailTextLabel_}) {
        if (label)
            height += label->sizeThatFits({width, 0}).height();
    }
    return height;
}

QSizeF UITableViewHeaderFooterView::sizeThatFits(const QSizeF &size) const
{
    const UIEdgeInsets &margins = contentView_->layoutMargins();
    // Rounded up, so that text 16.3 high gets 27 rather than 26.3.
    return {size.width(),
            std::ceil(margins.top + textHeight(size.width() - margins.left - margins.right) + margins.bottom)};
}

QSizeF UITableViewHeaderFooterView::systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority,
                                                            float verticalPriority)
{
    const QSizeF content = contentView_->systemLayoutSizeFitting(target, horizontalPriority, verticalPriority);
    // Constraints in the content view win; if they yield no height, the labels are measured
    // instead.
    return content.height() > 0 ? content : sizeThatFits(target);
}
