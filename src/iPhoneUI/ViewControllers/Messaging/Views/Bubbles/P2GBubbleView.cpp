/*
 * Builds the bubble for an empty thread, a centred text on grey with a small inset; the label
 * holds the only copy of the text, which messageText() and setMessageText() read and write
 * directly.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

P2GEmptyThreadMessageBubbleView::P2GEmptyThreadMessageBubbleView()
    : textLabel_(styledLabel(resvanaSubtitleLight(), resvanaGreenColor01(), 2))
{
    setBackgroundColor(resvanaGrayColor05());
    textLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, textLabel_, {4, 8, 4, 8});
}

QString P2GEmptyThreadMessageBubbleView::messageText() const
{
    return textLabel_->text();
}

void P2GEmptyThreadMessageBubbleView::setMessageText(const QString &text)
{
    textLabel_->setText(text);
}
