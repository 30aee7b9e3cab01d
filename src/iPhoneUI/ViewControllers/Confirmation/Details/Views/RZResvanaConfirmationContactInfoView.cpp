/*
 * Builds a column with a contact title, followed by a messaging part and a phone button that are
 * each added only if their condition holds. The static check tests the same two conditions, so a
 * caller can ask it first and avoid a view that has nothing but a title. Both callbacks are handed
 * on to the buttons that run them.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationContactInfoView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsButton.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

static AttributedString contactTitle(const RZCompletedResvana &resvana)
{
    // The order of the tests matters: the experiment is tracked for home rentals only, because the
    // first test ends the evaluation for other properties. Variant 0 keeps the short title.
    if (!resvana.isHomeRental() || trackVariant("rhpb_encouraging_guests_call_owner") == 0)
        return {translatedStringForTag("contact_information"), captionStyle()};
    // The header and the message are joined before the tags are read, so tags in either of them
    // are styled and one label holds both.
    return attributedStringWithString(translatedStringForTag("ios_rhpb_confirmation_contact_host_header") + u'\n'
                                          + translatedStringForTag("ios_rhpb_confirmation_contact_host_msg"),
                                      {{"", plainStyle()}, {"b", captionStyle()}});
}

// Keep these conditions in step with those in the constructor, or the section could appear without
// a button or be left out although it has one.
bool RZResvanaConfirmationContactInfoView::isShownFor(const RZCompletedResvana &resvana)
{
    // A reservation without a hotel counts as one without a phone number.
    return shouldShowMessagingEntryPoint(resvana) || !orEmpty(resvana.hotel).phoneNumber.isEmpty();
}

RZResvanaConfirmationContactInfoView::RZResvanaConfirmationContactInfoView(const RZCompletedResvana &resvana,
                                                                           std::function<void()> messagePressed,
                                                                           std::function<void()> phonePressed)
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setSpacing(6);
    addArrangedSubview(detailsLabel(contactTitle(resvana)));
    if (shouldShowMessagingEntryPoint(resvana)) {
        const auto supports = detailsLabel(translatedStringForTag("ios_p2g_this_is_a_messenger_property_label"),
                                           {.font = resvanaSubtitleMedium(), .color = resvanaGreenColor()});
        addArrangedSubview(withLeadingGlyph("ricon-chat", 14, resvanaGreenColor(), supports));
        // The callback is moved into the button, so it must not be used again below. Without the
        // messaging entry point it is simply dropped.
        addArrangedSubview(std::make_shared<DetailsButton>(DetailsButton::Style::Contact,
                                                           translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta"),
                                                           "ricon-email", std::move(messagePressed)));
    }
    if (const QString &number = orEmpty(resvana.hotel).phoneNumber; !number.isEmpty()) {
        // The number keeps its left-to-right order inside a right-to-left sentence, where a
        // leading plus could otherwise end up on the wrong side.
        addArrangedSubview(std::make_shared<DetailsButton>(DetailsButton::Style::Contact,
                                                           translatedStringForTag("cs_phone", keptLeftToRight(number)),
                                                           "ricon-phone", std::move(phonePressed)));
    }
}
