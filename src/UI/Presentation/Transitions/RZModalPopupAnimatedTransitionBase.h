#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

#include <QSizeF>

// Base class of the modal popup transitions: a rounded, inset screen over a dimming view.
class RZModalPopupAnimatedTransitionBase : public UIViewControllerAnimatedTransitioning
{
public:
    double duration() const { return duration_; }
    void setDuration(double seconds) { duration_ = seconds; }
    // The inset from the presenting screen.
    const QSizeF &marginSize() const { return marginSize_; }
    void setMarginSize(const QSizeF &size) { marginSize_ = size; }

    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return duration_; }

protected:
    // Identifies the dimming view on dismissal.
    static constexpr int shadeTag = 9;

private:
    double duration_ = 0.4;
    QSizeF marginSize_{0, 0};
};
