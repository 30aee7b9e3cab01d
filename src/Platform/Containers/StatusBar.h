#pragma once

#include "Platform/Views/UIWindow.h"

enum class StatusBarNetwork { None, Cellular, WiFi };

// Shows the time, network and battery above all screens. Tapping it scrolls to the top.
class StatusBar : public UIWindow
{
public:
    StatusBar();

    void setNetwork(StatusBarNetwork network);

    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;

private:
    class Strip;

    void follow(double duration);

    std::shared_ptr<Strip> strip_;
    Subscription appearanceChanged_;
};
