#pragma once

#include "Platform/Views/UIView.h"

class RZTransparentTextView;
class UIImageView;
class UILabel;

// Shows a photo in the programme's square with a folded corner.
class RZLumaroImageView : public UIView
{
public:
    RZLumaroImageView();

    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }
    bool isFoldLabelHidden() const;
    void setFoldLabelHidden(bool hidden);

    // The square is cut out of this colour, so it has to be the one behind the view.
    void setBackgroundColor(const QColor &color) override;
    void layoutSubviews() override;

private:
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<RZTransparentTextView> transparentLumaroSquare_;
    const std::shared_ptr<UILabel> foldLabel_;
};
