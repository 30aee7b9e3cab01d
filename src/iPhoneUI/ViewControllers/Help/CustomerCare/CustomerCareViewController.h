#pragma once

#include "iPhoneUI/ViewControllers/Help/CustomerCare/ContactTableViewController.h"

// The ways to reach customer service: by mail and by telephone, and a mail with feedback on the application.
class CustomerCareViewController : public ContactTableViewController
{
public:
    CustomerCareViewController();

    double tableViewHeightForHeaderInSection(UITableView &, int) override { return 80; }

private:
    std::vector<Section> makeSections() override;
    void sendMessage();
    void showPhone();
    void sendFeedback();
};
