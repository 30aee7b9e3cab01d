/*
 * Lists the ways to reach customer service, by mail or phone, and below them a mail for feedback
 * on the application. makeSections() describes both sections with rows from contactItem(), each
 * with its own action. The reservation handed over at construction plays no part in what is
 * listed; it matters when contactViaEmail() chooses the mail to compose.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/RZMoreHelpViewController.h"

#include "Core/Support/IconGlyph.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/Confirmation/CustomerService/ContactRow.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Feedback/AppFeedbackHelper.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "UI/Sharing/ReservationMail.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Help/Centre/HelpItems.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCarePhoneViewController.h"

// Makes a row with an icon, a message and, if it isn't empty, a title. The feedback row passes no
// title, and gets no empty label in its place.
static std::shared_ptr<UIView> contactItem(const QString &glyph, const QString &title, const QString &message,
                                           std::function<void()> action)
{
    std::vector labels = {confirmationLabel(message, resvanaBody(), resvanaGrayColor())};
    // Inserted at the front, because the labels are listed from top to bottom and the title
    // belongs above the message.
    if (!title.isEmpty())
        labels.insert(labels.begin(), confirmationLabel(title, resvanaTitleBold()));
    // The row takes a single image, so the white glyph of 18 points is merged onto a blue square
    // of 28.
    const UIImage icon =
        mergeImages(imageFromColor(resvanaBrightBlueColor(), {28, 28}), iconImage(glyph, 18, Qt::white));
    const auto row = std::make_shared<ContactRow>(icon, std::move(labels), ContactRow::Accessory::Disclosure);
    row->onTap(std::move(action));
    return row;
}

// Leaves 12 points between the items and 40 below a section, where the help centre's first screen
// has hairlines and no gap.
RZMoreHelpViewController::RZMoreHelpViewController(std::shared_ptr<const RZCompletedResvana> resvana)
    : HelpListViewController("cuca_title"_tag, 12, 40), resvana_(std::move(resvana))
{
}

std::vector<HelpListViewController::Section> RZMoreHelpViewController::makeSections()
{
    // The customer care screen underlines a part of this text.
    const QString feedback = translatedStringForTag("ios_contact_us_feedback_text").remove("<u>").remove("</u>");
    // Kept in a variable just to keep the list below readable.
    const auto showPhone = [this] {
        pushScreen(*this, [] { return std::make_shared<CustomerCarePhoneViewController>(); });
    };
    return {
        {"contact",
         {helpHeader("lu_help_centre_contact_us"_tag),
          contactItem("ricon-inbox", translatedStringForTag("send_an_email"),
                      translatedStringForTag("contact_customer_care_email_message"), [this] { contactViaEmail(); }),
          contactItem(IconGlyph::ringingPhone, translatedStringForTag("call_phone"),
                      translatedStringForTag("contact_customer_care_phone_message"), showPhone)}},
        {"feedback",
         {helpHeader("ios_contact_us_feedback_header"_tag),
          contactItem("ricon-inbox", {}, feedback, [] { AppFeedbackHelper::showAppFeedbackMailComposer(); })}},
    };
}

void RZMoreHelpViewController::contactViaEmail()
{
    // Without a reservation the address comes from the translations, so it can differ between
    // languages.
    showMailComposer(resvana_ ? URLEmailForCuca(*resvana_)
                              : emailLink(translatedStringForTag("customer_service_mail")));
}
