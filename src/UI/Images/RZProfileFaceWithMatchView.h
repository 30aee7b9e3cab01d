#pragma once

#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UILabel;
class URLImageView;

// The user's avatar inside a ring that shows a match score. Shows a tick if there is no avatar.
class RZProfileFaceWithMatchView : public UIView
{
public:
    RZProfileFaceWithMatchView();

    // Null for users without an avatar.
    void setAvatarURL(const QString &url);
    bool hideMatchIndicator() const { return hideMatchIndicator_; }
    void setHideMatchIndicator(bool hide);
    // In percent. If animated, the ring fills gradually.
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
