/*
 * Builds the entry page for reaching customer service, with one section for contact and one for
 * feedback. The rows made in makeSections() call sendMessage(), showPhone() and sendFeedback().
 * The first opens a mail composer, the second pushes the page of telephone numbers, and the third
 * hands over to the feedback composer.
 */
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCareViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Feedback/AppFeedbackHelper.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCarePhoneViewController.h"

static AttributedString careHeader(TranslationTag text)
{
    return {translatedStringForTag(text), {.font = resvanaBubble(), .color = resvanaNavyBlueColor()}};
}

// The part between <u> and </u> looks like a link.
static AttributedString feedbackText()
{
    // One colour serves both the text and its underline, so the two stay alike.
    const QColor linkColor = resvanaBrightBlueColor();
    // The link look is styling only. No action is attached to the text here; the tap is handled by
    // the open action of the whole row.
    return attributedStringWithString(
        translatedStringForTag("ios_contact_us_feedback_text"),
        {{"", {.font = resvanaBodySmallerLight(), .color = resvanaNavyBlueColor()}},
         {"u",
          {.font = resvanaBoldSystemFourteen(), .color = linkColor, .underline = true, .underlineColor = linkColor}}});
}

CustomerCareViewController::CustomerCareViewController()
    : ContactTableViewController("cuca_title"_tag, "Customer Care Phone View")
{
}

std::vector<ContactTableViewController::Section> CustomerCareViewController::makeSections()
{
    // Shared by the message row and the feedback row.
    const UIImage mail = iconImage("ricon-email", 24, resvanaNavyBlueColor());
    const UIImage phone = iconImage("ricon-phone", 24, resvanaNavyBlueColor());
    // The open actions capture a bare this, so the rows must not be used after the controller is
    // gone. The feedback row sets no description and keeps the empty default.
    return {
        {.rows = {{.title = translatedStringForTag("send_an_email"),
                   .description = translatedStringForTag("contact_customer_care_email_message"),
                   .image = mail,
                   .open = [this] { sendMessage(); }},
                  {.title = translatedStringForTag("call_phone"),
                   .description = translatedStringForTag("contact_customer_care_phone_message"),
                   .image = phone,
                   .open = [this] { showPhone(); }}},
         .header = careHeader("cuca_description_label"_tag)},
        {.rows = {{.title = feedbackText(), .image = mail, .open = [this] { sendFeedback(); }}},
         .header = careHeader("ios_contact_us_feedback_header"_tag)},
    };
}

void CustomerCareViewController::sendMessage()
{
    // Logged before the composer opens, so it counts taps and not mails that were sent.
    EventLog::skrell("email_customer_service");
    // The address comes from the translations, so it can differ by language.
    showMailComposer(emailLink(translatedStringForTag("customer_service_mail")));
}

void CustomerCareViewController::showPhone()
{
    // Set ahead of the push, so it is already in place while the next screen is being built.
    RZCrashlyticsWrapper::setSelector("showPhone", *this);
    // Unlike the mail event, this one depends on the outcome: it is logged only if the push
    // succeeded.
    if (pushScreen(*this, [] { return std::make_shared<CustomerCarePhoneViewController>(); }))
        EventLog::skrell("cuca_page_open_phone");
}

void CustomerCareViewController::sendFeedback()
{
    RZCrashlyticsWrapper::setSelector("sendFeedback", *this);
    // Both trackers are told before the composer appears, so a mail that is later abandoned still
    // counts.
    EventLog::skrell("contact_us_email_feedback");
    GoogleAnalyticsHelper::trackEvent("Email feedback", "Contact Us");
    AppFeedbackHelper::showAppFeedbackMailComposer();
}
