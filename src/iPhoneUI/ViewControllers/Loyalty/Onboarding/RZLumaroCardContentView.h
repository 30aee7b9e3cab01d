#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UIImageView;
class UILabel;

// A title, a picture, a message and a button on a white panel. The texts grow with the panel's width.
class RZLumaroCardContentView : public UIView
{
public:
    RZLumaroCardContentView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &messageLabel() const { return messageLabel_; }
    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }
    const std::shared_ptr<UIButton> &actionButton() const { return actionButton_; }

    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> titleLabel_, messageLabel_;
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<UIButton> actionButton_;
};
