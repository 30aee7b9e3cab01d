#pragma once

#include "iPhoneUI/ViewControllers/Help/Centre/HelpListViewController.h"

class RZCompletedResvana;

// Contact with customer service, and feedback on the application.
class RZMoreHelpViewController : public HelpListViewController
{
public:
    // Mails to customer service refer to the reservation, if there is one.
    explicit RZMoreHelpViewController(std::shared_ptr<const RZCompletedResvana> resvana);

private:
    std::vector<Section> makeSections() override;
    void contactViaEmail();

    const std::shared_ptr<const RZCompletedResvana> resvana_;
};
