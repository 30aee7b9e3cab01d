/*
 * Measures how far a panel must rise to keep one of its subviews above the keyboard.
 */
#include "UI/Presentation/Panels/KeyboardCover.h"

#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIView.h"

double heightCoveredByKeyboard(const UIView &part, const UIView &panel)
{
    const QRectF keyboard = UIKeyboard::shared().frame();
    if (keyboard.isEmpty())
        return 0;
    // Removes the panel's current shift: an edge at 500 in a panel moved by -100 rests at 600, so
    // a keyboard top of 550 covers 50.
    const double edge = part.convertRectTo(part.bounds(), nullptr).bottom() - panel.transform().dy();
    return std::max(0.0, edge - keyboard.top());
}
