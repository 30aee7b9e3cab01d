#pragma once

#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

class UIStackView;

// Explains how the pass is used, and lists where.
class RZAttractionPassInstructionViewController : public AttractionPassScreen
{
public:
    void viewDidLoad() override;
    void languageDidChange() override;

private:
    std::shared_ptr<UIStackView> venues_;
};
