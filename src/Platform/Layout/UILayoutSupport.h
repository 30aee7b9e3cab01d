#pragma once

#include "Platform/Layout/UILayoutGuide.h"

// The area at the top or bottom of a screen that is covered by bars.
class UILayoutSupport : public UILayoutGuide
{
public:
    static std::shared_ptr<UILayoutSupport> along(LayoutContainer &view, NSLayoutAttribute edge);

    double length() const { return length_->constant(); }
    void setLength(double length) { length_->setConstant(length); }

private:
    std::shared_ptr<NSLayoutConstraint> length_ = height() == 0;
};
