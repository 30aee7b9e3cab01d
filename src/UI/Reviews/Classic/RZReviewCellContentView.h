#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

struct HotelReview;

// A review in the classic look: the reviewer and the score above the comments, each behind a minus or a plus.
class RZReviewCellContentView : public FrameLayoutView
{
public:
    explicit RZReviewCellContentView(bool showsTitle);

    void setReview(const HotelReview &review);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const bool showsTitle_;
    const std::shared_ptr<UILabel> titleLabel_, reviewerLabel_, scoreLabel_, reviewerLocationLabel_;
    const std::shared_ptr<UILabel> negativeCommentLabel_, positiveCommentLabel_, commentPlaceholderLabel_;
    const std::shared_ptr<UIImageView> flagView_, negativeIconView_, positiveIconView_;
};
