#pragma once

#include "Platform/Controls/UIButton.h"

enum RUIButtonStyle : unsigned {
    RUIButtonStyleNone,
    RUIButtonStylePrimary,
    RUIButtonStyleSocial,
    RUIButtonStylePrimaryOutlined,
    RUIButtonStyleSocialOutlined,
    RUIButtonStyleSmall,
    RUIButtonStyleSmallOutlined,
    RUIButtonStyleSecondaryRegular,
    RUIButtonStyleTertiaryRegular,
};

// The design system's button: filled, outlined or text-only, in the tint colour.
class RUIButton : public UIButton
{
public:
    explicit RUIButton(RUIButtonStyle style = RUIButtonStylePrimary);

    RUIButtonStyle buttonStyle() const { return style_; }
    void setButtonStyle(RUIButtonStyle style);
    // The placeholder title, shown until a title is set.
    QString buttonStyleDescription() const;
    // Red, for irreversible actions.
    bool isDestructive() const { return destructive_; }
    void setDestructive(bool destructive);
    // A glyph of the icon font, shown by the social styles.
    const QString &icon() const { return icon_; }
    void setIcon(const QString &icon);
    // Negative insets extend the touch area beyond the button.
    UIEdgeInsets hitTestEdgeInsets() const;

    QRectF contentRectForBounds(const QRectF &bounds) const override;
    QSizeF intrinsicContentSize() const override;
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    void setUserInteractionEnabled(bool enabled) override;
    void tintColorDidChange() override;
    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void stateChanged() override;

private:
    bool isOutlined() const;
    bool isText() const;
    bool isSocial() const;
    bool isSmall() const;
    QColor mainColor() const;
    UIFont titleFont() const;
    void styleChanged();
    void showColors();

    RUIButtonStyle style_;
    QString icon_;
    bool destructive_ = false;
};
