#pragma once

#include "Platform/Views/UIView.h"

enum class UIBlurEffectStyle { ExtraLight, Light, Dark };

// Blurs what is behind it. Add subviews to its content view.
class UIVisualEffectView : public UIView
{
public:
    explicit UIVisualEffectView(UIBlurEffectStyle style);

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }

private:
    std::shared_ptr<UIView> contentView_;
};
