#pragma once

#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"

#include <QSizeF>

// What the coming and the going of a modal popup have in common: a rounded screen, inset from the one below it, over a
// shade.
class RZModalPopupAnimatedTransitionBase : public UIViewControllerAnimatedTransitioning
{
public:
    double duration() const { return duration_; }
    void setDuration(double seconds) { duration_ = seconds; }
    // Between the edges of the two screens.
    const QSizeF &marginSize() const { return marginSize_; }
    void setMarginSize(const QSizeF &size) { marginSize_ = size; }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return duration_; }

protected:
    // Finds the shade again when the screen goes.
    static constexpr int shadeTag = 9;

private:
    double duration_ = 0.4;
    QSizeF marginSize_{0, 0};
};
