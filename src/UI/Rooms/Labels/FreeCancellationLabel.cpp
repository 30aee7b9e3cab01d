#include "UI/Rooms/Labels/FreeCancellationLabel.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

FreeCancellationLabel::FreeCancellationLabel(const QRectF &frame) : RZInsetLabel(frame)
{
    setTextInsets({4, 7, 4, 7});
    setFont(resvanaBodyBold());
    setTextAlignment(TextAlignment::Center);
    setTextColor(Qt::white);
    setBackgroundColor(resvanaGreenColor());
    setClipsToBounds(true);
    layer()->setCornerRadius(4);
    resetText();
}

void FreeCancellationLabel::resetText()
{
    setText(translatedStringForTag("free_cancellation"));
}
