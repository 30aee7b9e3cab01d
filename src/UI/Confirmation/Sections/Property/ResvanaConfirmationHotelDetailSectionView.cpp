/*
 * Assembles the card from an overview of the property, the payment details where they apply, and
 * the policies, with separators between them. The overview puts the name and address beside the
 * buttons, and adds the member benefits and a last line with a link. Taps go to a delegate that is
 * held weakly, so they do nothing once it is gone. The policies are collapsible and take their
 * state from the ExpandedParts that the caller passes in.
 */
#include "UI/Confirmation/Sections/Property/ResvanaConfirmationHotelDetailSectionView.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Summary/PropertyPolicies.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/Info/HotelNameRatingInfoView.h"
#include "UI/Confirmation/Sections/Payment/ConfirmationPaymentView.h"
#include "UI/Confirmation/Sections/Property/RZConfirmationLumaroBenefitsView.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/Partners/RZVeltranoLogoView.h"

using ActionDelegate = ResvanaConfirmationActionDelegate;

static std::shared_ptr<UIView> propertyButtons(const RZCompletedResvana &resvana, const Weak<ActionDelegate> &delegate)
{
    const auto directions = sectionButton(translatedStringForTag("directions_to_hotel"));
    // The map's availability is copied when the button is built, so the handler needs no reference
    // to the reservation and doesn't notice later changes. The button is captured by reference,
    // because a shared pointer to it in its own handler would keep it alive forever.
    directions->onTap([delegate, hasOfflineMap = resvana.isWayfinderAvailable(), &sender = *directions] {
        if (!delegate)
            return;
        if (hasOfflineMap)
            delegate->didTapOnShowOfflineDirectionOptions(sender);
        else
            delegate->didTapOnShowDirections(sender);
    });
    const auto email = sectionButton(translatedStringForTag("email_hotel"));
    email->onTap(sectionAction(delegate, &ActionDelegate::didTapOnEmailHotel));
    // The email and message buttons are always created and then hidden where they don't apply; the
    // column closes the gap.
    email->setHidden(resvana.hotel->email.isEmpty());
    const auto message = sectionButton(translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta"));
    message->onTap(sectionAction(delegate, &ActionDelegate::didTapOnP2GHotel));
    message->setHidden(!shouldShowMessagingEntryPoint(resvana));
    return columnOf({directions, email, message}, 10);
}

static std::shared_ptr<UIView> propertyOverview(const RZCompletedResvana &resvana, const Weak<ActionDelegate> &delegate)
{
    const Hotel &hotel = *resvana.hotel;
    const auto name =
        std::make_shared<HotelNameRatingInfoView>(hotel, HotelNameRatingInfoView::InfoFormat::AddressAndContact);
    const auto overview =
        columnOf({sectionRowWithButtons(name, propertyButtons(resvana, delegate), UIStackViewAlignment::Top)});
    // Two conditions must hold: the hotel offers benefits, and the user can manage this
    // reservation. The benefits view doesn't check them itself.
    if (RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel) && canManageResvana(resvana))
        overview->addArrangedSubview(
            withMargins(std::make_shared<RZConfirmationLumaroBenefitsView>(resvana), sectionMargins));

    const auto emailFriend = sectionLink("ricon-email", translatedStringForTag("email_hotel_details_to_a_friend"));
    emailFriend->onTap(sectionAction(delegate, &ActionDelegate::didTapOnEmailHotelToFriend));
    // The link and the logo each sit in a column of their own, so that they keep their natural
    // widths at opposite ends of the line. Both rest on its bottom edge, as the logo may differ
    // from the link in height.
    const auto lastLine =
        rowOf({columnOf({emailFriend}, 0, UIStackViewAlignment::Leading)}, 14, UIStackViewAlignment::Bottom);
    if (hotel.isHotelVeltrano)
        lastLine->addArrangedSubview(
            columnOf({std::make_shared<RZVeltranoLogoView>()}, 0, UIStackViewAlignment::Trailing));
    overview->addArrangedSubview(withMargins(lastLine, {0, sectionMargins.left, 8, sectionMargins.right}));
    return overview;
}

// Builds the policies in full at once; a tap only shows or hides them.
static std::shared_ptr<UIView> policiesView(const RZCompletedResvana &resvana,
                                            const std::shared_ptr<ExpandedParts> &expandedParts)
{
    const auto texts = columnOf({}, 13);
    // The conversion gives pairs of key and value for the loop to take apart, where a Qt map would
    // yield the values alone. The pairs are sorted by key, so the policies appear in the order of
    // their titles.
    for (const auto &[title, text] : propertyPolicies(resvana).toStdMap())
        texts->addArrangedSubview(
            columnOf({confirmationLabel(title, resvanaBodyBold()), confirmationLabel(text, resvanaBody())}, 4));

    const QString title = translatedStringForTag("hotel_policies");
    // Captures nothing, so it can outlive this function. It records each change in both logs, with
    // different names for opening and closing.
    const auto toggled = [](bool isExpanded) {
        EventLog::skrell(isExpanded ? "confirmation_hotel_policies_expand" : "confirmation_hotel_policies_shrink");
        GoogleAnalyticsHelper::trackEvent(isExpanded ? "Hotel policies - expand" : "Hotel policies - shrink",
                                          "Resvana confirmation");
    };
    // The title is passed twice, in the visible header and as plain text. The 0 stands where the
    // room views pass their room number.
    return std::make_shared<CollapsibleView>(
        withMargins(confirmationLabel(title, resvanaHeader2()), {13, sectionMargins.left, 13, 0}),
        withMargins(texts, {0, sectionMargins.left, 13, sectionMargins.right}), title, expandedParts, 0, toggled);
}

ResvanaConfirmationHotelDetailSectionView::ResvanaConfirmationHotelDetailSectionView(
    const RZCompletedResvana &resvana, const Weak<ActionDelegate> &actionDelegate,
    const std::shared_ptr<ExpandedParts> &expandedParts)
    : ResvanaConfirmationSectionView(translatedStringForTag("hotel_details"))
{
    // The element type is deduced from propertyOverview, which returns a pointer to the base
    // UIView. That lets the other kinds of views be added below.
    std::vector parts = {propertyOverview(resvana, actionDelegate)};
    // The payment view gets no guarantee note here, so its default, an empty one, applies.
    if (ConfirmationPaymentView::isShownFor(resvana)) {
        const auto title = confirmationLabel(translatedStringForTag("your_payment_details"), resvanaHeader2());
        parts.push_back(
            withMargins(columnOf({title, std::make_shared<ConfirmationPaymentView>(resvana)}, 8), sectionMargins));
    }
    parts.push_back(policiesView(resvana, expandedParts));
    addFillingSubview(*contentView(), separatedColumn(parts, resvanaGrayColor02()));
}
