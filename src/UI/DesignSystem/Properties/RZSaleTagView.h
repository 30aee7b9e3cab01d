#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

// "35% off", on a tag.
class RZSaleTagView : public UIView
{
public:
    RZSaleTagView();

    static double defaultHeight();
    // For reserving space before a tag exists.
    static QSizeF estimatedSizeForSalePercents(int percents);

    // 0 for no tag.
    void setSalePercents(int percents);

    QSizeF sizeThatFits(const QSizeF &) const override { return estimatedSizeForSalePercents(salePercents_); }
    QSizeF intrinsicContentSize() const override { return sizeThatFits({}); }
    void layoutSubviews() override;

private:
    int salePercents_ = 0;
    const std::shared_ptr<UIImageView> tag_;
    const std::shared_ptr<UILabel> text_ = std::make_shared<UILabel>();
};
