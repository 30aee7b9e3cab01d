#pragma once

#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Pictures/UIImagePickerController.h"

class UIActivityIndicatorView;
class UIImageView;
class URLImageView;

// The user's round picture, with the loyalty badge. A tap lets the user choose a new one, which is uploaded. Downloaded
// layouts may place it: its fields are "user", "userIconColor" and "userIconBorderColor".
class RZAvatarView : public UIView, public UIImagePickerControllerDelegate
{
public:
    RZAvatarView();
    const Fields &fields() const override;

    const std::shared_ptr<const RZUserProfile> &user() const { return user_; }
    void setUser(const std::shared_ptr<const RZUserProfile> &user);
    // Behind the placeholder, and around it.
    QColor userIconColor() const;
    void setUserIconColor(const QColor &color);
    QColor userIconBorderColor() const { return borderView_->layer()->borderColor(); }
    void setUserIconBorderColor(const QColor &color) { borderView_->layer()->setBorderColor(color); }

    void layoutSubviews() override;
    void imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image) override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    void avatarTapped();
    void choosePicture(UIImagePickerControllerSourceType source);
    void showPicture();
    void showUpload();

    std::shared_ptr<const RZUserProfile> user_;
    const std::shared_ptr<URLImageView> imageView_;
    const std::shared_ptr<UIImageView> pendingView_, placeholderImageView_;
    const std::shared_ptr<UIView> borderView_;
    const std::shared_ptr<UIImageView> lumaroBadge_;
    std::shared_ptr<UIActivityIndicatorView> loader_; // only while a picture is being uploaded
    Subscriptions changes_;
};
