#pragma once

#include "Platform/TextInput/Pickers/UIPickerView.h"

// Holds a picker in a sheet or a popover. It reports the keys that leave the picker.
class PickerHolderView : public UIView
{
public:
    enum class Exit { Confirm, Dismiss, Next, Previous };
    static std::optional<Exit> exitForKey(int key);

    PickerHolderView(const std::shared_ptr<UIPickerView> &picker, std::function<void(Exit)> exit);

    bool keyPressed(const QKeyEvent &event) override;

private:
    const std::function<void(Exit)> exit_;
};
