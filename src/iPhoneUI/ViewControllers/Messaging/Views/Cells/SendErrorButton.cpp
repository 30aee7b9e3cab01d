#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/SendErrorButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void showSendErrorGlyph(UIButton &button, bool shows)
{
    const auto glyph = [shows](const QColor &color) {
        constexpr QChar failed(0xB11B);
        return shows ? AttributedString(failed, {.font = resvanaFontWithSize(15), .color = color}) : AttributedString();
    };
    button.setAttributedTitle(glyph(resvanaRedColor()));
    button.setAttributedTitle(glyph(resvanaRedColor01()), StateHighlighted);
    button.setAccessibilityLabel(shows ? translatedStringForTag("p2g_ios_direct_msg_status_send_failed") : QString());
    // Screen reader users always need the label, so the experiment only tracks exposure.
    if (shows)
        trackVariant("ios_accessibility_updates");
}
