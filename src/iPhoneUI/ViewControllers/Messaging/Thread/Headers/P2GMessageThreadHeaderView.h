#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// The title of a thread: the property's name, which can lead to its page, and the dates of the stay.
class P2GMessageThreadHeaderView : public UIView
{
public:
    explicit P2GMessageThreadHeaderView(std::function<void()> titleTapped);

    QString titleText() const;
    void setTitleText(const QString &text);
    QString firstSubtitleText() const;
    void setFirstSubtitleText(const QString &text);
    // Whether the title is a button.
    bool canTapTitle() const { return canTapTitle_; }
    void setCanTapTitle(bool canTap);

    bool pointInside(const QPointF &point, const UIEvent *event) const override;
    UIView *hitTest(const QPointF &point, const UIEvent *event) override;

private:
    const std::shared_ptr<UILabel> titleLabel_, firstSubtitleLabel_;
    const std::shared_ptr<UIButton> titleButton_;
    bool canTapTitle_ = false;
};
