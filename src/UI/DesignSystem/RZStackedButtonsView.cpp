/*
 * Shows a column of equally high buttons with rounded outer corners, one for each model. Models
 * and buttons are kept in two parallel vectors, and an index means the same entry in both. A tap
 * looks its action up by that index, so a model replaced later takes effect without touching the
 * button's handler.
 */
#include "UI/DesignSystem/RZStackedButtonsView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZStackedButtonsView::RZStackedButtonsView(std::vector<RZStackedButtonModel> buttonModels, double buttonHeight)
    : models_(std::move(buttonModels))
{
    constexpr double margin = 15, cornerRadius = 10;
    const auto column = std::make_shared<UIStackView>();
    column->setTranslatesAutoresizingMaskIntoConstraints(false);
    column->setAxis(UILayoutConstraintAxis::Vertical);
    // What is seen between the buttons is a hairline.
    column->setSpacing(1 / UIScreen::main().scale());
    // This colour shows through the gaps and so draws the separators; the buttons themselves are
    // white.
    column->setBackgroundColor(resvanaGrayColor03());
    column->layer()->setCornerRadius(cornerRadius);
    // Without clipping, the square corners of the first and last button would cover the column's
    // rounded ones.
    column->setClipsToBounds(true);
    for (size_t i = 0; i < models_.size(); ++i)
        column->addArrangedSubview(button(i, buttonHeight));
    addSubview(column);
    activate({
        column->leading() == leading() + margin,
        column->trailing() == trailing() - margin,
        column->top() == top() + margin,
        column->bottom() == bottom() - margin,
    });
}

std::shared_ptr<UIButton> RZStackedButtonsView::button(size_t index, double height)
{
    const auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->setBackgroundColor(Qt::white);
    button->setTintColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(UIFont::systemFont(21));
    button->titleLabel()->setMinimumScaleFactor(0.6);
    button->setTitle(models_[index].title);
    // The handler keeps the index, not the action. The action is copied before the call, so it
    // stays alive even if it replaces its own model through updateModel.
    button->onTap([this, index] {
        if (const auto action = models_[index].actionBlock)
            action();
    });
    activate({button->height() == height});
    // Appending keeps the vectors parallel only if this method is called once per model in
    // ascending order, as the constructor does.
    buttons_.push_back(button);
    return button;
}

// Replaces title and action of one button. An index past the end is ignored, and the number of
// buttons stays as constructed.
void RZStackedButtonsView::updateModel(const RZStackedButtonModel &model, size_t atIndex)
{
    if (atIndex >= models_.size())
        return;
    models_[atIndex] = model;
    buttons_[atIndex]->setTitle(model.title);
}
