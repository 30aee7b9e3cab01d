#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class RZRReviewViewCellContentHeaderView;
class UILabel;
class URLImage;
struct RZPOITip;

// A tip and its author.
class RZGuideLocationTipTableViewCellContentView : public FrameLayoutView
{
public:
    RZGuideLocationTipTableViewCellContentView();

    // A heading for the first of several tips.
    void setShowsHeader(bool shows);
    void setTip(const RZPOITip &tip);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UILabel> headerLabel_, tipLabel_;
    const std::shared_ptr<RZRReviewViewCellContentHeaderView> headerView_;
    std::shared_ptr<URLImage> avatar_; // ends its download when another tip is shown
};
