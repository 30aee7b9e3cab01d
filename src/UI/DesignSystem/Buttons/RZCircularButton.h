#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class UIImageView;
class UILabel;

// A tinted circle containing a glyph or image, with a title below and a badge at its top corner.
class RZCircularButton : public PressableControl
{
public:
    explicit RZCircularButton(double circleDiameter = 60);

    // Text, font and colour are set on these two.
    const std::shared_ptr<UILabel> &circleTitleLabel() const { return circleTitleLabel_; }
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    void setImage(const UIImage &image);
    // An empty string hides the badge.
    void setBadgeString(const QString &badge);
    // The circle's colour while pressed.
    void setHighlightColor(const QColor &color) { highlightColor_ = color; }
    void setTitleWidth(double width);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    QSizeF intrinsicContentSize() const override { return sizeThatFits({}); }
    void layoutSubviews() override;
    void tintColorDidChange() override { showCircle(); }

protected:
    void stateChanged() override;
    void subviewContentSizeChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    void showCircle();

    const double circleDiameter_;
    double titleWidth_;
    QColor highlightColor_;
    std::shared_ptr<UIView> circle_;
    std::shared_ptr<UIImageView> imageView_;
    std::shared_ptr<UILabel> circleTitleLabel_, titleLabel_, badgeLabel_;
};
