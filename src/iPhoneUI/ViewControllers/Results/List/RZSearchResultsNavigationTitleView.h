#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Subscriptions.h"

// The search summary in the navigation bar: the destination, with dates and guests below.
class RZSearchResultsNavigationTitleView : public UIView
{
public:
    RZSearchResultsNavigationTitleView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }

    // Shows the search of the shared results, and follows its changes.
    void followResults();
    void showSearch();

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_;
    Subscriptions resultsChanges_;
};
