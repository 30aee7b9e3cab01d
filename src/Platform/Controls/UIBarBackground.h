#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

class CABackdropLayer;
class UIImageView;

// What bars stand on: frosted glass, a colour or a picture, with a hairline towards the content.
class UIBarBackground : public UIView
{
public:
    enum class Hairline { AboveBar, BelowBar };

    explicit UIBarBackground(Hairline hairline);

    const QColor &barTintColor() const { return barTintColor_; }
    void setBarTintColor(const QColor &color);
    bool isTranslucent() const { return translucent_; }
    void setTranslucent(bool translucent);
    // Takes the place of glass and colour.
    void setImage(const UIImage &image);
    // Takes the place of the hairline. An image without a visible pixel leaves none.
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
