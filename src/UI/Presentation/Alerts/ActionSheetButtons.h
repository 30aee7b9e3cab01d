#pragma once

#include "Platform/Containers/UIActionSheet.h"

enum class ActionSheetButtonKind { Plain, Cancel, Destructive };

// A button that brings along what it does.
struct ActionSheetButton
{
    QString title;
    std::function<void()> action;
    ActionSheetButtonKind kind = ActionSheetButtonKind::Plain;
};

// The actions run on the tap, or with `whenDismissed` once the sheet has gone. The delegate that the sheet has by now
// goes on to hear everything, after them.
void addButtons(UIActionSheet &sheet, const std::vector<ActionSheetButton> &buttons, bool whenDismissed = false);
// Gives the index of the button.
int addButtonWithTitle(UIActionSheet &sheet, const QString &title, std::function<void()> action);
