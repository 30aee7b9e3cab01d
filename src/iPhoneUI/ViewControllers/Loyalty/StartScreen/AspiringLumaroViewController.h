#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"

class RZAspiringLumaroView;

// A part of the start screen that tells a user who is nearly a member how close membership is. It appears once there
// are photos of the stays: with an animation the first time on a device, and from then on without moving the content.
class AspiringLumaroViewController : public UIViewController
{
public:
    void viewDidLoad() override;
    void languageDidChange() override { update(); }

private:
    void update();
    void setCollapsed(bool collapsed);
    void animate(bool collapsed);

    std::shared_ptr<RZAspiringLumaroView> banner_;
    Subscriptions observers_;
};
