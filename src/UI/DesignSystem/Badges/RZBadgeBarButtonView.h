#pragma once

#include "Platform/Controls/PressableControl.h"

class RZBadgeView;
class UILabel;

struct RZBadgeBarButtonLook
{
    QString iconGlyph;
    QColor badgeColor;
    double fontSize = 20;
    // Padding beside the glyph, inside the button.
    double imageExtraLeadingInset = 0, imageExtraTrailingInset = 0;
    // Extra touch area outside the button.
    double touchExtraLeadingInset = 0, touchExtraTrailingInset = 0;
};

// A navigation bar icon in the bar's tint, with a count badge at its top corner.
class RZBadgeBarButtonView : public PressableControl
{
public:
    explicit RZBadgeBarButtonView(const RZBadgeBarButtonLook &look);

    void setBadgeValue(int value, bool animated = false);
    // The anchor for popovers.
    QRectF popoverPresentationRect() const;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override { return sizeThatFits({}); }
    void layoutSubviews() override;
    void didMoveToWindow() override;
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    void tintColorDidChange() override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityValue() const override;

private:
    const RZBadgeBarButtonLook look_;
    std::shared_ptr<UILabel> icon_;
    std::shared_ptr<RZBadgeView> badge_;
};
