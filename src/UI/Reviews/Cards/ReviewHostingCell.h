#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row that can't be selected, filled by a view that measures itself.
template <std::derived_from<UIView> Content>
class ReviewHostingCell : public UITableViewCell
{
public:
    ReviewHostingCell(std::shared_ptr<Content> content, const QString &reuseIdentifier)
        : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), content_(std::move(content))
    {
        setSelectionStyle(UITableViewCellSelectionStyle::None);
        setClipsToBounds(true);
        // The texts and buttons inside are the elements.
        setIsAccessibilityElement(false);
        contentView()->addSubview(content_);
    }

    Content &reviewCellContentView() const { return *content_; }

    QSizeF sizeThatFits(const QSizeF &size) const override { return content_->sizeThatFits(size); }
    void layoutSubviews() override
    {
        UITableViewCell::layoutSubviews();
        content_->setFrame(contentView()->bounds());
    }

private:
    const std::shared_ptr<Content> content_;
};
