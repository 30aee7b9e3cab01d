#pragma once

#include "Platform/Containers/Alerts/UIActionSheet.h"

enum class ActionSheetButtonKind { Plain, Cancel, Destructive };

// A button with its action.
struct ActionSheetButton
{
    QString title;
    std::function<void()> action;
    ActionSheetButtonKind kind = ActionSheetButtonKind::Plain;
};

// Actions run on tap, or after dismissal if `whenDismissed` is set. The sheet's existing delegate still receives all
// callbacks, after the actions.
void addButtons(UIActionSheet &sheet, const std::vector<ActionSheetButton> &buttons, bool whenDismissed = false);
// Returns the button's index.
int addButtonWithTitle(UIActionSheet &sheet, const QString &title, std::function<void()> action);
