/*
 * Derives a button's font, colours and size from its style, the destructive flag and the control's
 * state. Changes of style or icon go through styleChanged(), which updates the font and the
 * intrinsic size and then calls showColors(). Changes of state, tint, interaction or the
 * destructive flag need only showColors(). Background and border are set on the layer, and the
 * social styles also paint an icon in drawRect().
 */
#include "UI/DesignSystem/Buttons/RUIButton.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

RUIButton::RUIButton(RUIButtonStyle style) : style_(style)
{
    layer()->setCornerRadius(RUIButtonTraits::buttonCornerRadius);
    setTintColor(resvanaBrightBlueColor());
    // Some languages need longer words.
    titleLabel()->setMinimumScaleFactor(0.7);
    styleChanged();
}

void RUIButton::setButtonStyle(RUIButtonStyle style)
{
    style_ = style;
    styleChanged();
}

void RUIButton::setDestructive(bool destructive)
{
    destructive_ = destructive;
    showColors();
}

void RUIButton::setIcon(const QString &icon)
{
    icon_ = icon;
    styleChanged();
}

QString RUIButton::buttonStyleDescription() const
{
    switch (style_) {
    // Shares the fallback text with values outside the enum.
    case RUIButtonStyleNone: break;
    case RUIButtonStylePrimary: return "Primary";
    case RUIButtonStyleSocial: return "Social";
    case RUIButtonStylePrimaryOutlined: return "Primary Outlined";
    case RUIButtonStyleSocialOutlined: return "Social Outlined";
    case RUIButtonStyleSmall: return "Small";
    case RUIButtonStyleSmallOutlined: return "Small Outlined";
    case RUIButtonStyleSecondaryRegular: return "Secondary Regular";
    case RUIButtonStyleTertiaryRegular: return "Tertiary Regular";
    }
    return "Unknown";
}

bool RUIButton::isOutlined() const
{
    return style_ == RUIButtonStylePrimaryOutlined || style_ == RUIButtonStyleSocialOutlined
        || style_ == RUIButtonStyleSmallOutlined;
}

bool RUIButton::isText() const
{
    return style_ == RUIButtonStyleSecondaryRegular || style_ == RUIButtonStyleTertiaryRegular;
}

bool RUIButton::isSocial() const
{
    return style_ == RUIButtonStyleSocial || style_ == RUIButtonStyleSocialOutlined;
}

bool RUIButton::isSmall() const
{
    return style_ == RUIButtonStyleSmall || style_ == RUIButtonStyleSmallOutlined;
}

// Appearance

UIFont RUIButton::titleFont() const
{
    switch (style_) {
    case RUIButtonStylePrimary:
    case RUIButtonStyleSocial:
    case RUIButtonStylePrimaryOutlined:
    case RUIButtonStyleSocialOutlined:
        return UIFont::systemFont(RUIButtonTraits::primaryFontSize, UIFontWeight::Medium);
    case RUIButtonStyleSmall:
    case RUIButtonStyleSmallOutlined: return UIFont::systemFont(RUIButtonTraits::smallFontSize);
    case RUIButtonStyleSecondaryRegular: return UIFont::systemFont(RUIButtonTraits::secondaryFontSize);
    case RUIButtonStyleTertiaryRegular: return UIFont::systemFont(RUIButtonTraits::tertiaryFontSize);
    case RUIButtonStyleNone: break;
    }
    return {};
}

QColor RUIButton::mainColor() const
{
    // A button that is disabled or ignores touches is grey even when it is destructive.
    if (!isEnabled() || !isUserInteractionEnabled())
        return resvanaGrayColor03();
    return destructive_ ? resvanaRedColor() : tintColor();
}

void RUIButton::styleChanged()
{
    // The default is stored in icon_, so icon() returns it and it remains after a change to
    // another style. Setting an empty icon on a social style brings it back.
    if (isSocial() && icon_.isEmpty())
        icon_ = "ricon-facebookbox";
    titleLabel()->setFont(titleFont());
    showColors();
    invalidateIntrinsicContentSize();
}

void RUIButton::showColors()
{
    // darker(125) divides the HSV brightness by 1.25, so 200 becomes 160.
    constexpr int pressedDarkness = 125;
    constexpr float pressedAlpha = 0.1f;
    const QColor color = mainColor(), pressed = isHighlighted() ? color.darker(pressedDarkness) : color;
    QColor background = isText() ? Qt::transparent : pressed;
    if (isOutlined()) {
        // An outlined button keeps its own hue at alpha 0 while at rest, so pressing it changes
        // only the alpha, from 0 to 0.1.
        background = color;
        background.setAlphaF(isHighlighted() ? pressedAlpha : 0);
    }
    layer()->setBackgroundColor(background);
    layer()->setBorderColor(color);
    layer()->setBorderWidth(isOutlined() ? RUIButtonTraits::buttonBorderWidth : 0);
    // A text button has no background to darken, so its title shows the press. Outlined buttons
    // keep their title colour, and filled ones use white.
    setTitleColor(isText() ? pressed : isOutlined() ? color : QColor(Qt::white));
    // drawRect() picks the icon's colour from the same state, so it must run again.
    setNeedsDisplay();
}

void RUIButton::stateChanged()
{
    UIButton::stateChanged();
    UIView::animate(0.1, [this] { showColors(); });
}

void RUIButton::tintColorDidChange()
{
    UIButton::tintColorDidChange();
    showColors();
}

void RUIButton::setUserInteractionEnabled(bool enabled)
{
    // The base class goes first because mainColor() reads the new value back.
    UIButton::setUserInteractionEnabled(enabled);
    showColors();
}

void RUIButton::layoutSubviews()
{
    // Filled in at layout time, so a button that was given a title before then never shows the
    // placeholder.
    if (currentTitle().isEmpty())
        setTitle(buttonStyleDescription());
    UIButton::layoutSubviews();
}

void RUIButton::drawRect(QPainter &painter, const QRectF &rect)
{
    if (!isSocial())
        return;
    const double side = rect.height(), top = std::floor(float(side - RUIButtonTraits::iconFontSize) / 2);
    const TextLayout icon(icon_, resvanaFontWithSize(RUIButtonTraits::iconFontSize),
                          {.width = side, .alignment = TextAlignment::Center});
    // The glyph is centred in a square as wide as the rectangle is high. For 300 by 44, top is (44
    // - 16) / 2 = 14 and margin is 13, so the square starts at 13, or at 300 - 44 - 13 = 243 in a
    // right-to-left layout.
    const double margin = top - 1, left = isRightToLeft() ? rect.width() - side - margin : margin;
    icon.paint(painter, {left, top}, isOutlined() ? mainColor() : QColor(Qt::white));
}

// Size

UIEdgeInsets RUIButton::hitTestEdgeInsets() const
{
    // Small buttons have an intrinsic height of 34 points; 7 more above and below give a touch
    // height of 48.
    return isSmall() ? UIEdgeInsets{-7, 0, -7, 0} : UIEdgeInsets();
}

bool RUIButton::pointInside(const QPointF &point, const UIEvent *event) const
{
    // Disabled and hidden buttons get no extended area and follow the base class.
    if (hitTestEdgeInsets() == UIEdgeInsets() || !isEnabled() || isHidden())
        return UIButton::pointInside(point, event);
    return inset(bounds(), hitTestEdgeInsets()).contains(point);
}

QRectF RUIButton::contentRectForBounds(const QRectF &bounds) const
{
    constexpr double besideTitle = 8;
    return inset(UIButton::contentRectForBounds(bounds), besideTitle, 0);
}

QSizeF RUIButton::intrinsicContentSize() const
{
    // On a screen 375 points wide the minimum is 150, so a small button whose title needs 100
    // becomes 150 + 2 * 24 = 198 wide.
    const double width = std::max(RUIButtonTraits::minimumButtonWidth(), UIButton::intrinsicContentSize().width());
    if (isSmall())
        return {2 * RUIButtonTraits::defaultHorizontalPaddingSmall + width, RUIButtonTraits::minimumButtonHeight};
    if (style_ == RUIButtonStyleTertiaryRegular)
        return {width, RUIButtonTraits::minimumButtonHeight};
    if (style_ == RUIButtonStyleSecondaryRegular)
        return {width, RUIButtonTraits::defaultButtonHeight};
    // The other styles take their width from the screen, 375 - 20 = 355, however long the title
    // is.
    return {RUIButtonTraits::defaultButtonWidth(), RUIButtonTraits::defaultButtonHeight};
}
