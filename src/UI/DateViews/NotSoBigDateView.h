#pragma once

#include "UI/DesignSystem/Labels/BigDateView.h"

// A smaller calendar page whose four lines spread over its height.
class NotSoBigDateView : public BigDateView
{
public:
    explicit NotSoBigDateView(const QRectF &frame = {0, 0, 90, 65});
    void layoutSubviews() override;
};
