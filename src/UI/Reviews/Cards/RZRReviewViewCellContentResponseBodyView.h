#pragma once

#include "Platform/Controls/UIButton.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

#include <QDateTime>

// The property's response to a review, in a speech bubble that shows two lines until it is expanded.
class RZRReviewViewCellContentResponseBodyView : public FrameLayoutView
{
public:
    RZRReviewViewCellContentResponseBodyView();

    void setResponse(const QString &propertyName, const QString &body, const QDateTime &date);
    bool isResponseExpanded() const { return isExpanded_; }
    void setResponseExpanded(bool expanded);

    // Called for the user's changes only.
    std::function<void(bool expanded)> didChangeExpandedState;

private:
    void toggleExpanded();
    bool bodyFitsCollapsed(double width) const;
    QSizeF arrange(const FrameLayout &layout) const override;
    void layoutSubviews() override;

    const std::shared_ptr<UIView> triangleView_, container_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> fromLabel_, dateLabel_, fromTitleLabel_, bodyLabel_;
    const std::shared_ptr<UIButton> collapseButton_ = std::make_shared<UIButton>(UIButtonType::System);
    bool isExpanded_ = false;
};
