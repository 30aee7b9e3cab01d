#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class RZCompletedResvana;
class UILabel;
class URLImageView;

// A current or upcoming stay: a photo of the destination above the dates, the property's name and the nights.
class RZUpcomingResvanaCardView : public FrameLayoutView
{
public:
    RZUpcomingResvanaCardView();

    void setResvana(const RZCompletedResvana &resvana);
    void setShowNewMessage(bool shows);
    void setHighlighted(bool highlighted);
    const std::shared_ptr<URLImageView> &imageView() const { return imageView_; }

protected:
    QSizeF arrange(const FrameLayout &layout) const override;

private:
    double arrangeDates(const FrameLayout &layout, double centerY) const;

    const std::shared_ptr<URLImageView> imageView_;
    const std::shared_ptr<UILabel> nameLabel_, nightsAndLocationLabel_, checkinDateLabel_, checkoutDateLabel_;
    const std::shared_ptr<UILabel> unreadMessageLabel_;
    const std::shared_ptr<UIView> chevronView_, highlightedOverlayView_;
};
