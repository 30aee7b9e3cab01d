#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A capsule: its ends are always round.
class P2GBubbleView : public UIView
{
public:
    using UIView::UIView;

    void layoutSubviews() override
    {
        layer()->setCornerRadius(std::min(bounds().width(), bounds().height()) / 2);
        UIView::layoutSubviews();
    }
};

// The text in place of a thread's messages while there are none.
class P2GEmptyThreadMessageBubbleView : public P2GBubbleView
{
public:
    P2GEmptyThreadMessageBubbleView();

    const std::shared_ptr<UILabel> &textLabel() const { return textLabel_; }
    QString messageText() const;
    void setMessageText(const QString &text);

private:
    const std::shared_ptr<UILabel> textLabel_;
};
