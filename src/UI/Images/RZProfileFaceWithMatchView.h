#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UILabel;
class URLImageView;

// The user's round picture in a ring that shows how well something suits them. Without a picture there is a tick.
class RZProfileFaceWithMatchView : public UIView
{
public:
    RZProfileFaceWithMatchView();

    // Null for users without a picture.
    void setAvatarURL(const QString &url);
    bool hideMatchIndicator() const { return hideMatchIndicator_; }
    void setHideMatchIndicator(bool hide);
    // In per cent. Animated, the ring draws itself.
    void setMatchedScore(int score, bool animated = false);

    void layoutSubviews() override;

private:
    void showRing();

    const std::shared_ptr<UILabel> checkmarkLabel_;
    const std::shared_ptr<URLImageView> imageView_;
    const std::shared_ptr<CAShapeLayer> scoreLayer_;
    int matchedScore_ = 0;
    bool hideMatchIndicator_ = false;
};
