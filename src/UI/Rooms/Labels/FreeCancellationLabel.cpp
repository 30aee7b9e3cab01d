/*
 * Sets up a label as a rounded green badge with a fixed translated text, so users only have to
 * place it.
 */
#include "UI/Rooms/Labels/FreeCancellationLabel.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

FreeCancellationLabel::FreeCancellationLabel(const QRectF &frame) : RZInsetLabel(frame)
{
    setTextInsets({4, 7, 4, 7});
    setFont(resvanaBodyBold());
    setTextAlignment(TextAlignment::Center);
    setTextColor(Qt::white);
    setBackgroundColor(resvanaGreenColor());
    // Without clipping, the background could show beyond the rounded corners.
    setClipsToBounds(true);
    layer()->setCornerRadius(4);
    showTranslation(*this, "free_cancellation");
}
