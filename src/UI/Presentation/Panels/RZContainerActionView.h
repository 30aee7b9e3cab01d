#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// A white sheet with an optional title and button above its content, such as a picker.
class RZContainerActionView : public UIView
{
public:
    explicit RZContainerActionView(const QRectF &frame = {});

    static constexpr double horizontalMargin = 16, verticalSpacing = 10;

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UIButton> &dismissButton() const { return dismissButton_; }
    // Behind the title and the button.
    const std::shared_ptr<UIView> &headerBackgroundView() const { return headerBackgroundView_; }
    const std::shared_ptr<UIView> &actionView() const { return actionView_; }
    void setActionView(const std::shared_ptr<UIView> &view);

    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;

private:
    bool hasTitle() const;

    std::shared_ptr<UIView> headerBackgroundView_, actionView_;
    std::shared_ptr<UILabel> titleLabel_;
    std::shared_ptr<UIButton> dismissButton_;
};
