#pragma once

#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

class RZCompletedResvana;
class UILabel;

// Explains the pass of a reservation's city and leads to its purchase.
class RZAttractionPassActivateIntroViewController : public AttractionPassScreen
{
public:
    explicit RZAttractionPassActivateIntroViewController(std::shared_ptr<RZCompletedResvana> resvana);
    void viewDidLoad() override;
    void languageDidChange() override;

private:
    const std::shared_ptr<RZCompletedResvana> resvana_;
    std::shared_ptr<UILabel> title_;
    Subscription storeUpdates_;
};
