/*
 * Puts the error mark and its spoken label on a button or clears both, so a button that also
 * serves other purposes can switch.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/SendErrorButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void showSendErrorGlyph(UIButton &button, bool shows)
{
    // Without the mark this gives an empty title, which has to replace the title of both states,
    // or the old mark would reappear while the button is pressed.
    const auto glyph = [shows](const QColor &color) {
        return shows ? AttributedString(IconGlyph::exclamationMark, {.font = resvanaFontWithSize(15), .color = color})
                     : AttributedString();
    };
    button.setAttributedTitle(glyph(resvanaRedColor()));
    button.setAttributedTitle(glyph(resvanaRedColor01()), StateHighlighted);
    button.setAccessibilityLabel(shows ? translatedStringForTag("p2g_ios_direct_msg_status_send_failed") : QString());
    // Screen reader users need the label in every variant.
    if (shows)
        trackExposure("ios_accessibility_updates");
}
