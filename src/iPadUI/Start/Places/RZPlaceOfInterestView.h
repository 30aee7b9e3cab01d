#pragma once

#include "Platform/Views/UIView.h"

class UIImageView;
class UILabel;

// A destination's card: a photo above two lines, each with a supplement at its end. The owner fills the views.
// TODO(city guides): add the badge at the top corner.
class RZPlaceOfInterestView : public UIView
{
public:
    static constexpr QSizeF defaultSize{240, 194};
    RZPlaceOfInterestView();

    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }
    const std::shared_ptr<UILabel> &titleSupplementLabel() const { return titleSupplementLabel_; }
    const std::shared_ptr<UILabel> &subtitleSupplementLabel() const { return subtitleSupplementLabel_; }

private:
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_, titleSupplementLabel_, subtitleSupplementLabel_;
};
