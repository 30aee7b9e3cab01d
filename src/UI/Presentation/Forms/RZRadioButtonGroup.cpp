/*
 * Makes a set of buttons act as one choice. Each button's command stores its index, refreshes the
 * selected state of the buttons and notifies listeners, while selecting by code sends no
 * notification.
 */
#include "UI/Presentation/Forms/RZRadioButtonGroup.h"

#include "Platform/Foundation/Fields.h"

#include "UI/ViewUtilities/ButtonAdditions.h"

const Fields &RZRadioButtonGroup::fields() const
{
    static const Fields table = UIControl::fields().with({
        property("buttons", &RZRadioButtonGroup::buttons, &RZRadioButtonGroup::setButtons),
    });
    return table;
}

void RZRadioButtonGroup::setButtons(const Buttons &buttons)
{
    if (buttons == buttons_)
        return;
    // The commands capture this group, so buttons that are replaced or outlive it must lose them.
    for (const auto &button : buttons_)
        setCommand(*button, {});
    buttons_ = buttons;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        setCommand(*buttons_[i], [this, i] {
            setSelectedButtonIndex(i);
            sendActions(ValueChanged);
        });
    }
    // The index is kept, so a selection of 2 selects nothing in a new list of two buttons.
    updateSelection();
}

void RZRadioButtonGroup::setSelectedButtonIndex(size_t index)
{
    if (std::exchange(selectedButtonIndex_, index) != index)
        updateSelection();
}

std::shared_ptr<UIButton> RZRadioButtonGroup::selectedButton() const
{
    return selectedButtonIndex_ < buttons_.size() ? buttons_[selectedButtonIndex_] : nullptr;
}

void RZRadioButtonGroup::setSelectedButton(const std::shared_ptr<UIButton> &button)
{
    // A button that isn't in the group gives the index one past the end, which deselects all.
    setSelectedButtonIndex(size_t(std::ranges::find(buttons_, button) - buttons_.begin()));
}

void RZRadioButtonGroup::updateSelection()
{
    for (size_t i = 0; i < buttons_.size(); ++i)
        buttons_[i]->setSelected(i == selectedButtonIndex_);
}
