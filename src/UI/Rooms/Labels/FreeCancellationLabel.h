#pragma once

#include "UI/DesignSystem/Labels/RZInsetLabel.h"

// The green badge of refundable offers.
class FreeCancellationLabel : public RZInsetLabel
{
public:
    explicit FreeCancellationLabel(const QRectF &frame = {});
};
