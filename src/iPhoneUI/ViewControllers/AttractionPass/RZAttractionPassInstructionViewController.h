#pragma once

#include "Platform/Foundation/Subscription.h"
#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"

// Explains how the pass is used, and lists where.
class RZAttractionPassInstructionViewController : public AttractionPassScreen
{
public:
    void viewDidLoad() override;

private:
    Subscription languageChanges_;
};
