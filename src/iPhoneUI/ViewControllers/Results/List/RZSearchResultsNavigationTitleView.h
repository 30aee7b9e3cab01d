#pragma once

#include "Platform/Controls/UILabel.h"

// What was searched, in the navigation bar: where, and below it when and for whom.
class RZSearchResultsNavigationTitleView : public UIView
{
public:
    RZSearchResultsNavigationTitleView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
};
