#pragma once

#include "iPhoneUI/ViewControllers/Help/CustomerCare/ContactTableViewController.h"

// The international number of customer service and those of the mobile operator's country.
class CustomerCarePhoneViewController : public ContactTableViewController
{
public:
    CustomerCarePhoneViewController();

private:
    std::vector<Section> makeSections() override;
    void showAllLocalNumbers();
};
