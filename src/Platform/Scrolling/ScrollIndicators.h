#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

#include <QRectF>

class CALayer;
class UIView;

// The scroll indicators, shown while the content moves.
class ScrollIndicators
{
public:
    explicit ScrollIndicators(UIView &view) : view_(view) {}

    void show(bool vertical, bool horizontal);
    void scheduleFadeOut();
    // `reachable` is the range of valid content offsets.
    void place(const QRectF &reachable);

private:
    void show(std::shared_ptr<CALayer> &bar, bool isShown);

    UIView &view_;
    std::shared_ptr<CALayer> vertical_, horizontal_;
    Subscription leaving_;
};
