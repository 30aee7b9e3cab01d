#pragma once

#include "Platform/Controls/PressableControl.h"

class RZCompletedResvana;

// The card of a reservation: its number and PIN, the property and the dates.
class RZHelpCenterLatestResvanaInfoCell : public PressableControl
{
public:
    explicit RZHelpCenterLatestResvanaInfoCell(const RZCompletedResvana &resvana);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override { return accessibilityText_; }

private:
    QString accessibilityText_;
};
