/*
 * Builds one button per model in a rounded column and runs the model's action on a tap. models_
 * and buttons_ run in parallel: the index of a model is also that of its button.
 */
#include "UI/DesignSystem/Buttons/RZStackedButtonsView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZStackedButtonsView::RZStackedButtonsView(std::vector<RZStackedButtonModel> buttonModels, double buttonHeight)
    : models_(std::move(buttonModels))
{
    constexpr double margin = 15, cornerRadius = 10;
    // The gap between the buttons.
    const double hairline = 1 / UIScreen::main().scale();
    const auto column = columnOf({}, hairline);
    // Shows through the hairline gaps and so draws the separators between the white buttons.
    column->setBackgroundColor(resvanaGrayColor03());
    column->layer()->setCornerRadius(cornerRadius);
    column->setClipsToBounds(true);
    for (size_t i = 0; i < models_.size(); ++i)
        column->addArrangedSubview(button(i, buttonHeight));
    addFillingSubview(*this, column, {margin, margin, margin, margin});
}

std::shared_ptr<UIButton> RZStackedButtonsView::button(size_t index, double height)
{
    const auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->setBackgroundColor(Qt::white);
    button->setTintColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(UIFont::systemFont(21));
    button->titleLabel()->setMinimumScaleFactor(0.6);
    button->setTitle(models_[index].title);
    // Captures the index, not the action, so updateModel() need not connect the tap again.
    button->onTap([this, index] {
        // A copy, so the action may replace its own model through updateModel() while it runs.
        if (const auto action = models_[index].actionBlock)
            action();
    });
    activate({button->height() == height});
    buttons_.push_back(button);
    return button;
}

void RZStackedButtonsView::updateModel(const RZStackedButtonModel &model, size_t atIndex)
{
    // The check covers buttons_ too, as the constructor adds one button per model.
    if (atIndex >= models_.size())
        return;
    models_[atIndex] = model;
    buttons_[atIndex]->setTitle(model.title);
}
