#pragma once

#include "Platform/Controls/UIControl.h"

class UILabel;

// The section index at the side of a table. Touching a letter scrolls to its section.
class TableIndexBar : public UIControl
{
public:
    static constexpr double width = 15;

    TableIndexBar(const QStringList &titles, std::function<void(int index)> chosen);

    void setColor(const QColor &color);
    void layoutSubviews() override;
    bool gestureRecognizerShouldBegin(UIGestureRecognizer &) override { return false; }

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;

private:
    const QStringList titles_;
    const std::function<void(int)> chosen_;
    std::shared_ptr<UILabel> letters_;
    int touched_ = -1; // the letter under the finger
};
