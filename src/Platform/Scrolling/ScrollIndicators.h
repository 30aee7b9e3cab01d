#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>

#include <QRectF>

class CALayer;
class UIView;

// The bars at the edges of something that scrolls: they tell where in the content one is, while it moves.
class ScrollIndicators
{
public:
    explicit ScrollIndicators(UIView &view) : view_(view) {}

    void show(bool vertical, bool horizontal);
    void scheduleFadeOut();
    // By the offsets that the content can have.
    void place(const QRectF &reachable);

private:
    void show(std::shared_ptr<CALayer> &bar, bool isShown);

    UIView &view_;
    std::shared_ptr<CALayer> vertical_, horizontal_;
    Subscription leaving_;
};
