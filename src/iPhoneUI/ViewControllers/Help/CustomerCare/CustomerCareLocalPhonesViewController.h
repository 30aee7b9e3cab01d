#pragma once

#include "iPhoneUI/ViewControllers/Help/CustomerCare/ContactTableViewController.h"

// The local numbers of customer service in all countries.
class CustomerCareLocalPhonesViewController : public ContactTableViewController
{
public:
    CustomerCareLocalPhonesViewController();

private:
    std::vector<Section> makeSections() override;
};
