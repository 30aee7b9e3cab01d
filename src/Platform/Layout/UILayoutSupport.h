#pragma once

#include "Platform/Layout/UILayoutGuide.h"

// The strip along the top or the bottom of a screen that bars cover.
class UILayoutSupport : public UILayoutGuide
{
public:
    static std::shared_ptr<UILayoutSupport> along(LayoutContainer &view, NSLayoutAttribute edge);

    double length() const { return length_->constant(); }
    void setLength(double length) { length_->setConstant(length); }

private:
    std::shared_ptr<NSLayoutConstraint> length_ = height() == 0;
};
