#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

// A text in a speech bubble, with the figure of a reviewer below its trailing end.
class ReviewerSpeechBubbleView : public UIView
{
protected:
    // The inset leaves room in the bubble after the text.
    explicit ReviewerSpeechBubbleView(double trailingTextInset = 5);

    const std::shared_ptr<UIView> &bubbleView() const { return bubbleView_; }
    const std::shared_ptr<UILabel> &contentLabel() const { return contentLabel_; }
    const std::shared_ptr<UIImageView> &reviewerImageView() const { return reviewerImageView_; }

private:
    const std::shared_ptr<UIView> bubbleView_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> contentLabel_;
    const std::shared_ptr<UIImageView> reviewerImageView_;
};
