#pragma once

#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessValidationView.h"

class UIButton;
class UILabel;
class UITableView;

// The phone form's views, from top to bottom. A hidden one takes no space.
class ResvanaProcessView : public UIView
{
public:
    ResvanaProcessView();

    const std::shared_ptr<UILabel> securityLabel;
    const std::shared_ptr<UIView> securityView;
    const std::shared_ptr<UILabel> languageLabel;
    const std::shared_ptr<UIView> languageView; // hidden at first
    const std::shared_ptr<UITableView> detailsTable;
    const std::shared_ptr<KeyboardResizedView> tableContainer;
    const std::shared_ptr<UIButton> freeCBookReinforcementButton;
    const std::shared_ptr<UIView> freeCBookReinforcementView; // hidden at first
    const std::shared_ptr<UIButton> nextButton;
    const std::shared_ptr<UIView> bottomBar;
    // Lies over the top of the others.
    const std::shared_ptr<ResvanaProcessValidationView> validationView;
};
