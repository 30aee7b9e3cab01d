#pragma once

#include "Platform/Views/UIView.h"

class UIImage;
class UIImageView;
class UILabel;

// A round picture of a person. Without one it shows the initial of the name.
class ReviewerPictureView : public UIView
{
public:
    static constexpr double size = 36;

    ReviewerPictureView();

    void setName(const QString &name);
    void setImage(const UIImage &image);

private:
    const std::shared_ptr<UILabel> initialLabel_;
    const std::shared_ptr<UIImageView> imageView_;
};
