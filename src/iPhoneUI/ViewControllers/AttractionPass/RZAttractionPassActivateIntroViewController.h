#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "UI/Navigation/StayScreen.h"
#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

class RZCompletedResvana;

// Explains the pass of a reservation's city and leads to its purchase.
class RZAttractionPassActivateIntroViewController : public AttractionPassScreen, public StayScreen
{
public:
    explicit RZAttractionPassActivateIntroViewController(std::shared_ptr<RZCompletedResvana> resvana);
    void viewDidLoad() override;

private:
    const std::shared_ptr<RZCompletedResvana> resvana_;
    Subscriptions textChanges_;
};
