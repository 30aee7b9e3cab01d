#pragma once

#include "Platform/Views/UIView.h"

class UIImageView;
class UILabel;

enum class IconDescriptionAlignment { Leading, Center };

// An icon and a line of text after it.
class IconDescriptionView : public UIView
{
public:
    explicit IconDescriptionView(const QRectF &frame = {});

    // Colours, font, image and text are set on these two.
    const std::shared_ptr<UIImageView> &iconView() const { return iconView_; }
    const std::shared_ptr<UILabel> &descriptionLabel() const { return descriptionLabel_; }
    IconDescriptionAlignment alignment() const { return alignment_; }
    void setAlignment(IconDescriptionAlignment alignment);

    double availableWidthForSize(const QSizeF &size) const;
    QSizeF neededTextSizeForSize(const QSizeF &size) const;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    std::shared_ptr<UIImageView> iconView_;
    std::shared_ptr<UILabel> descriptionLabel_;
    IconDescriptionAlignment alignment_ = IconDescriptionAlignment::Center;
};
