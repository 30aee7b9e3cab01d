/*
 * Declares the back control of a navigation bar. It exposes its label so that NavigationBarContent
 * can move and fade the title separately from the arrow.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// The back arrow with the previous screen's title.
class BackButton : public PressableControl
{
public:
    BackButton();

    void setTitle(const QString &title);
    // Affects drawing only: the size and the title's position stay the same.
    void setArrowHidden(bool hidden);
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;
    void tintColorDidChange() override;
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    std::shared_ptr<UILabel> titleLabel_;
    bool arrowHidden_ = false;
};
