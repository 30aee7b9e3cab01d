/*
 * Declares a self-sizing grid that keeps its measured row height between layouts, as arranging is
 * const and can't update it.
 */
#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"
#include "UI/Trips/SelfSizingView.h"

// Round buttons, three in each row.
class ActionButtonsGrid : public SelfSizingView
{
public:
    explicit ActionButtonsGrid(const ResvanaActions &actions);

private:
    void textSizeDidChange() override;
    QSizeF arrange(const FrameLayout &layout) const override;

    double rowHeight_;
};
