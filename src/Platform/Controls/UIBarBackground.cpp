/*
 * Stacks a blur layer, a picture and a hairline, and decides which of them is seen. Setters for
 * the colour, the translucency and the picture end in show, where a picture wins over the blur and
 * the blur over a solid colour. The hairline is independent of that choice.
 */
#include "Platform/Controls/UIBarBackground.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Layers/CABackdropLayer.h"
#include "Platform/Views/UIScreen.h"

static const QColor plainBarColor(248, 248, 248);
static const QColor hairlineColor(0, 0, 0, 77);
static constexpr double glassOpacity = 0.85;

UIBarBackground::UIBarBackground(Hairline hairline)
    : hairline_(hairline), glass_(std::make_shared<CABackdropLayer>()), picture_(std::make_shared<UIImageView>()),
      shadow_(std::make_shared<UIImageView>())
{
    setUserInteractionEnabled(false);
    layer()->addSublayer(glass_);
    addSubview(picture_);
    addSubview(shadow_);
    shadow_->setBackgroundColor(hairlineColor);
    show();
}

void UIBarBackground::setBarTintColor(const QColor &color)
{
    barTintColor_ = color;
    show();
}

void UIBarBackground::setTranslucent(bool translucent)
{
    translucent_ = translucent;
    show();
}

void UIBarBackground::setImage(const UIImage &image)
{
    picture_->setImage(image);
    show();
}

void UIBarBackground::setShadowImage(const UIImage &image)
{
    shadow_->setImage(image);
    // The hairline's colour would show through the transparent parts of an image, so it is kept
    // only without one.
    shadow_->setBackgroundColor(image.isNull() ? hairlineColor : QColor(Qt::transparent));
    setNeedsLayout();
}

void UIBarBackground::show()
{
    const bool hasPicture = !picture_->image().isNull();
    const bool isGlass = translucent_ && !hasPicture;
    QColor color = barTintColor_.isValid() ? barTintColor_ : plainBarColor;
    glass_->setHidden(!isGlass);
    setBackgroundColor(isGlass || hasPicture ? QColor(Qt::transparent) : color);
    // Dimmed only after the solid background has taken the full colour. A tint with alpha 0.5
    // becomes 0.425 over the blur.
    color.setAlphaF(float(color.alphaF() * glassOpacity));
    glass_->setOverlayColor(color);
}

void UIBarBackground::layoutSubviews()
{
    glass_->setFrame(bounds());
    picture_->setFrame(bounds());
    const UIImage &image = shadow_->image();
    const double height = image.isNull() ? 1 / UIScreen::main().scale() : image.size().height();
    // Lies just outside the bounds, over the content. Without an image it is one pixel thick: 0.5
    // points at scale 2.
    shadow_->setFrame({0, hairline_ == Hairline::AboveBar ? -height : bounds().height(), bounds().width(), height});
}
