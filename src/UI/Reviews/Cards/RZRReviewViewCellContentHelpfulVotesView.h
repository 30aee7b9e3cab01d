#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// How many people found a review helpful, and the button with which the user joins them.
class RZRReviewViewCellContentHelpfulVotesView : public FrameLayoutView
{
public:
    RZRReviewViewCellContentHelpfulVotesView();

    // Without the user's own vote.
    void setHelpfulVoteCount(qint64 count);
    void setVotedHelpful(bool voted);

    // Called on every tap, also after the vote.
    std::function<void()> helpfulVoteHandler;

    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

private:
    void vote();
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UILabel> inclusiveVotesLabel_, exclusiveVotesLabel_, checkmarkLabel_, titleLabel_;
    const std::shared_ptr<UIControl> button_ = std::make_shared<UIControl>();
    bool votedHelpful_ = false;
};
