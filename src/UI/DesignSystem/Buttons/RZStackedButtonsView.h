#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonModel.h"

class UIButton;

// A vertical stack of white buttons, as on an action sheet.
class RZStackedButtonsView : public UIView
{
public:
    explicit RZStackedButtonsView(std::vector<RZStackedButtonModel> buttonModels,
                                  double buttonHeight = RUIButtonTraits::defaultButtonHeight);

    // Ignores an index that is out of range.
    void updateModel(const RZStackedButtonModel &model, size_t atIndex);

private:
    std::shared_ptr<UIButton> button(size_t index, double height);

    std::vector<RZStackedButtonModel> models_;
    std::vector<std::shared_ptr<UIButton>> buttons_;
};
