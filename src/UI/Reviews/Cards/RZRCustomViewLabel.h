#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// A line of grey text after a small view, such as an icon.
class RZRCustomViewLabel : public FrameLayoutView
{
public:
    explicit RZRCustomViewLabel(std::shared_ptr<UIView> customView, double gap = 2);

    void setText(const QString &text);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const std::shared_ptr<UIView> customView_;
    const std::shared_ptr<UILabel> label_;
    const double gap_;
};
