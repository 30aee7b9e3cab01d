#pragma once

#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

// Presses Tab, or Shift+Tab, until a text field or a picker takes the keys. Passes the other controls.
inline void tabToInput(Driver &driver, bool back = false)
{
    constexpr int most = 60;
    for (int presses = 0; presses < most; ++presses) {
        driver.press(back ? Qt::Key_Backtab : Qt::Key_Tab, back ? Qt::ShiftModifier : Qt::NoModifier);
        if (UIApplication::shared().keyWindow()->firstResponder())
            return;
    }
    fail(QStringLiteral("Tab reaches no text field or picker"));
}
