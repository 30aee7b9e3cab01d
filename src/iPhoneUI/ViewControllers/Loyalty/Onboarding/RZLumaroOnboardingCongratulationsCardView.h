#pragma once

#include "Platform/Controls/UIImage.h"
#include "iPhoneUI/ViewControllers/Loyalty/Cards/RZIntroCardView.h"

class CAShapeLayer;
class RZCheckmarkedView;
class UIButton;
class UIImageView;
class UILabel;

// Congratulates a new member, with photos of up to five stays.
class RZLumaroOnboardingCongratulationsCardView : public RZIntroCardView
{
public:
    // The labels belong to the images with the same index.
    RZLumaroOnboardingCongratulationsCardView(const std::vector<UIImage> &bubbleImages,
                                              const QStringList &bubbleLabels);

    const std::shared_ptr<UIButton> &actionButton() const { return actionButton_; }
    // Until then, only the texts at the top are visible.
    void startAnimation();

    void layoutSubviews() override;

private:
    struct Bubble
    {
        std::shared_ptr<RZCheckmarkedView> photo;
        std::shared_ptr<UILabel> label;
    };

    void addBubble(const UIImage &image, const QString &city);
    void layOutRays(const QRectF &lastBubble);

    const std::shared_ptr<UILabel> congratsLabel_, subtitleLabel_;
    const std::shared_ptr<UIButton> actionButton_;
    const std::shared_ptr<UIView> rays_; // the star and the circles behind the last photo
    const std::shared_ptr<UIImageView> starImageView_;
    std::vector<std::shared_ptr<CAShapeLayer>> circleLayers_;
    std::vector<Bubble> bubbles_;
    QSizeF previousSize_;
};
