#pragma once

#include "Platform/Controls/UIButton.h"

// A choice that can be switched on and off, with the number of properties that it would leave.
class FilterOptionButton : public UIButton
{
public:
    FilterOptionButton(const QString &title, std::function<void()> choose);

    // Without properties the choice is inactive, unless it is selected.
    void show(int count, bool isSelected);
    // Selected, outside the list of choices: a tap removes it.
    void showRemovable();
    // From now on, it doesn't get narrower with a smaller number.
    void keepWidth() { smallestWidth_ = intrinsicContentSize().width(); }

    QSizeF intrinsicContentSize() const override;

protected:
    void textSizeDidChange() override { smallestWidth_ = 0; }
    void stateChanged() override;

private:
    const QString name_;
    double smallestWidth_ = 0;
};
