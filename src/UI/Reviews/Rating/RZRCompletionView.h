#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

enum class RZRCompletionViewStyle { Default, LargeRing, Small };

// A check mark on a green disc.
class RZRCompletionView : public UIView
{
public:
    explicit RZRCompletionView(RZRCompletionViewStyle style = RZRCompletionViewStyle::Default);

    // The animation drops the disc into place and then uncovers the mark. Hiding is never animated.
    void setVisible(bool visible, bool animated = false);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    void layoutSubviews() override;

private:
    void showCheckmark(bool shows);

    const RZRCompletionViewStyle style_;
    const std::shared_ptr<UIView> discView_ = std::make_shared<UIView>();
    const std::shared_ptr<UIView> checkmarkContainerView_ = std::make_shared<UIView>();
    std::shared_ptr<UILabel> checkmarkLabel_;
    bool showsCheckmark_ = true;
};
