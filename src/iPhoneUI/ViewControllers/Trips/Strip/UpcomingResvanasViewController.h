#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"

class UpcomingResvanasView;

// The start screen's part with the user's stays. It opens the destination screen of a stay in progress by itself, once.
class UpcomingResvanasViewController : public UIViewController
{
public:
    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override { reload(); }

private:
    void reload();
    void showCurrentStayOnce();

    std::shared_ptr<UpcomingResvanasView> strip_;
    CompletedResvanas resvanas_;
    bool hasShownStay_ = false;
    Subscriptions observers_; // while visible
};
