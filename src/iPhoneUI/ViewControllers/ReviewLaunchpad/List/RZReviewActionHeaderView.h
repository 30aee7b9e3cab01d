#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Text/AttributedString.h"

// The banner above the steps: a notice that leads somewhere.
class RZReviewActionHeaderView : public UIControl
{
public:
    explicit RZReviewActionHeaderView(const AttributedString &text);

protected:
    QString defaultAccessibilityLabel() const override { return text_; }

private:
    const QString text_;
};
