#pragma once

#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListViewController.h"

// The newer form of the list, whose title is always the menu's.
class ResvanaListWithActionViewController : public ResvanasListViewController
{
public:
    using ResvanasListViewController::ResvanasListViewController;

private:
    bool greetsUser() const override { return false; }
};

// The form that the experiment selects.
std::shared_ptr<UIViewController> createMyResvanasViewController(ResvanaListScope scope = ResvanaListScope::All);
