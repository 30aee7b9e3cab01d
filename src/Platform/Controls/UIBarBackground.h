#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class CABackdropLayer;
class UIImageView;

// The background of a bar: blur, a colour or an image, with a hairline on the side of the content.
class UIBarBackground : public UIView
{
public:
    enum class Hairline { AboveBar, BelowBar };

    explicit UIBarBackground(Hairline hairline);

    const QColor &barTintColor() const { return barTintColor_; }
    void setBarTintColor(const QColor &color);
    bool isTranslucent() const { return translucent_; }
    void setTranslucent(bool translucent);
    // Replaces the blur and the colour.
    void setImage(const UIImage &image);
    // Replaces the hairline. A fully transparent image removes it.
    void setShadowImage(const UIImage &image);

    void layoutSubviews() override;

private:
    void show();

    const Hairline hairline_;
    std::shared_ptr<CABackdropLayer> glass_;
    std::shared_ptr<UIImageView> picture_, shadow_;
    QColor barTintColor_;
    bool translucent_ = true;
};
