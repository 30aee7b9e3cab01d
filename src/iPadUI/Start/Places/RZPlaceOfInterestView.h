#pragma once

#include "Platform/Views/UIView.h"

class UIImageView;
class UILabel;

// A destination's card: a photo above two lines, each with a supplement at its end. The owner fills the views.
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
    // A badge over the top corner, such as {"7", "JUL"}. Two empty texts remove it.
    void setSticky(const QString &title, const QString &subtitle);

private:
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<UILabel> titleLabel_, subtitleLabel_, titleSupplementLabel_, subtitleSupplementLabel_;
    const std::shared_ptr<UILabel> stickyTitleLabel_, stickySubtitleLabel_;
    const std::shared_ptr<UIView> stickyView_;
};
