/*
 * Declares a view that gets its size from outside and fits the photo and the badge to it on each
 * layout pass.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class UIImageView;

// A round photo with a badge on its rim.
class RZCheckmarkedView : public UIView
{
public:
    RZCheckmarkedView(const UIImage &photo, std::shared_ptr<UIView> checkMarkView, const QPointF &checkmarkViewOffset);

    void layoutSubviews() override;

private:
    const std::shared_ptr<UIImageView> backgroundImageView_;
    const std::shared_ptr<UIView> checkMarkView_;
    // Added to the badge's centre; positive values move it right and down.
    const QPointF checkmarkViewOffset_;
};
