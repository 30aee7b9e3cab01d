#pragma once

#include "Platform/Controls/UIControl.h"

// The base of the controls that fill a table row about a card.
class CardRowControl : public UIControl
{
public:
    CardRowControl();

    // Shown while the control is highlighted or selected.
    virtual void setSelectedBackgroundColor(const QColor &color);
    // False by default, which leaves touches to the table row.
    bool acceptsTouches() const { return acceptsTouches_; }
    virtual void setAcceptsTouches(bool accepts) { acceptsTouches_ = accepts; }

    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

protected:
    static constexpr double margin = 15;

    void stateChanged() override;
    static constexpr double leastSpace = 7; // above and below a text or a logo

    // Centres the part vertically, and makes the control at least as tall as the part with its space.
    void addCenteredPart(const std::shared_ptr<UIView> &part, double space = 0);

private:
    QColor selectedBackgroundColor_ = Qt::transparent;
    bool acceptsTouches_ = false;
};
