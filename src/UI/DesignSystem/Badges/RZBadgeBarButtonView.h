#pragma once

#include "Platform/Controls/PressableControl.h"

class RZBadgeView;
class UILabel;

struct RZBadgeBarButtonLook
{
    QString iconGlyph;
    QColor badgeColor;
    double fontSize = 20;
    // Beside the glyph, as part of the button.
    double imageExtraLeadingInset = 0, imageExtraTrailingInset = 0;
    // Outside of the button, where it still takes touches.
    double touchExtraLeadingInset = 0, touchExtraTrailingInset = 0;
};

// An icon on a navigation bar, in the bar's colour, with a count at its shoulder.
class RZBadgeBarButtonView : public PressableControl
{
public:
    explicit RZBadgeBarButtonView(const RZBadgeBarButtonLook &look);

    void setBadgeValue(int value, bool animated = false);
    // Where a popover points.
    QRectF popoverPresentationRect() const;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override { return sizeThatFits({}); }
    void layoutSubviews() override;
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
