/*
 * Declares a pressable card, which its owner fills through cardView() and gives a tap handler.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"

class RZUpcomingResvanaCardView;

// A stay's card as a button.
class UpcomingResvanaCardControl : public PressableControl
{
public:
    UpcomingResvanaCardControl();

    // The control owns the card, so don't use the reference after the control is gone.
    RZUpcomingResvanaCardView &cardView() const { return *cardView_; }
    QSizeF sizeThatFits(const QSizeF &size) const override;

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<RZUpcomingResvanaCardView> cardView_;
};
