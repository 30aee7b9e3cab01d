#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonModel.h"

class UIButton;

// White buttons on top of each other, as on an action sheet.
class RZStackedButtonsView : public UIView
{
public:
    explicit RZStackedButtonsView(std::vector<RZStackedButtonModel> buttonModels,
                                  double buttonHeight = RUIButtonTraits::defaultButtonHeight);

    // There is nothing to update beyond the last button.
    void updateModel(const RZStackedButtonModel &model, size_t atIndex);

private:
    std::shared_ptr<UIButton> button(size_t index, double height);

    std::vector<RZStackedButtonModel> models_;
    std::vector<std::shared_ptr<UIButton>> buttons_;
};
