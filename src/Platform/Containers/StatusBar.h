#pragma once

#include "Platform/Views/UIWindow.h"

enum class StatusBarNetwork { None, Cellular, WiFi };

// The strip above all screens that tells the time and how the device is. A tap on it scrolls back to the top.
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
