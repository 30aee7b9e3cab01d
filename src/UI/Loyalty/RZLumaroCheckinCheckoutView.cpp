/*
 * Shows a note whose wording depends on two flags, one for check-in and one for check-out. Both
 * setters store their flag and build the whole text again, so they can be called in either order.
 */
#include "UI/Loyalty/RZLumaroCheckinCheckoutView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZLumaroCheckinCheckoutView::RZLumaroCheckinCheckoutView()
{
    messageLabel_->setNumberOfLines(0);
    messageLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, messageLabel_, {2, 5, 2, 5});
    // The flags already have their initial values here, so the note starts with the text for both.
    setupMessageLabels();
}

void RZLumaroCheckinCheckoutView::setHasCheckin(bool has)
{
    hasCheckin_ = has;
    setupMessageLabels();
}

void RZLumaroCheckinCheckoutView::setHasCheckout(bool has)
{
    hasCheckout_ = has;
    setupMessageLabels();
}

void RZLumaroCheckinCheckoutView::setupMessageLabels()
{
    // With both flags off there is still a text, under a tag of its own.
    const TranslationTag tag = hasCheckin_ ? (hasCheckout_ ? "lumaro_cico_msg_new"_tag : "lumaro_ci_msg_new"_tag)
                                           : (hasCheckout_ ? "lumaro_co_msg_new"_tag : "lumaro_cico_msg"_tag);
    const QString time = translatedStringForTag("lumaro_cico_time");
    AttributedString message(translatedStringForTag(tag, time),
                             {.font = resvanaBody(), .color = resvanaNavyBlueColor()});
    // Finds the time by its text, so it has to be the same string that was put into the message.
    message.addAttributesTo(time, {.font = resvanaBodyBold()});
    messageLabel_->setAttributedText(message);
}
