#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class UIImageView;
class UILabel;

// An icon and a title side by side, centred on a coloured background.
class RZFlatButton : public PressableControl
{
public:
    explicit RZFlatButton(const QRectF &frame = {});
    const Fields &fields() const override;

    UIImage icon() const;
    void setIcon(const UIImage &icon);
    QString title() const;
    void setTitle(const QString &title);
    bool roundedCorners() const { return layer()->cornerRadius() > 0; }
    void setRoundedCorners(bool rounded);
    // 0 puts the icon to the left of the title, anything else to its right.
    int layoutDirection() const { return layoutDirection_; }
    void setLayoutDirection(int direction);

    const std::shared_ptr<UIImageView> &iconImageView() const { return iconImageView_; }
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    void layoutSubviews() override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return title(); }

private:
    std::shared_ptr<UIView> disabledCover_;
    std::shared_ptr<UIImageView> iconImageView_;
    std::shared_ptr<UILabel> titleLabel_;
    int layoutDirection_ = 0;
};
