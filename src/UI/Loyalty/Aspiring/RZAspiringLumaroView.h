#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class RZContainerView;
class UILabel;

// Tells a user who is nearly a member how many stays are left, with a photo of each stay so far and a marker for each
// one to go.
class RZAspiringLumaroView : public UIView
{
public:
    static constexpr int staysForMembership = 5;

    RZAspiringLumaroView();

    static QString titleForNumberOfRemainingStays(int count);
    // The stays so far count until that day.
    static QString messageForNumberOfRemainingStays(int count, const QString &day);

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &messageLabel() const { return messageLabel_; }
    const std::vector<UIImage> &images() const { return images_; }
    void setImages(const std::vector<UIImage> &images);

    // At first the squares are empty.
    bool areImagesInvisible() const { return imagesInvisible_; }
    void setImagesInvisible(bool invisible);
    // Brings the squares' content in, one after the other.
    void animateImagesIn();

    // Without height.
    bool isCollapsed() const { return zeroHeightConstraint_->isActive(); }
    void setCollapsed(bool collapsed);

    void setBackgroundColor(const QColor &color) override;

private:
    const std::shared_ptr<UILabel> titleLabel_, messageLabel_;
    const std::shared_ptr<UIView> imagesView_;
    const std::shared_ptr<NSLayoutConstraint> zeroHeightConstraint_, expandedHeight_;
    std::vector<std::shared_ptr<RZContainerView>> squares_;
    std::vector<UIImage> images_;
    bool imagesInvisible_ = true;
};
