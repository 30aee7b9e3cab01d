#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

// Who took a guest photo and when: an avatar or an initial with a flag, beside two lines of text.
class RZGUserPhotoDataView : public UIView
{
public:
    RZGUserPhotoDataView();

    void setReviewerName(const QString &name);
    void setReviewInfo(const QString &info);
    // A null image shows the initial.
    void setAvatarImage(const UIImage &image);
    const UIImage &avatarImage() const { return avatarImageView_->image(); }
    void setFlagImage(const UIImage &image) { flagImageView_->setImage(image); }

private:
    void layOut();

    const std::shared_ptr<UILabel> nameLabel_, infoLabel_, avatarPlaceholderLabel_;
    const std::shared_ptr<UIImageView> avatarImageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UIImageView> flagImageView_ = std::make_shared<UIImageView>();
};
