/*
 * Shows a reserved room as a header with photo, title and price, and details that open on a tap.
 * The constructor first creates the four labels, then makeHeader arranges them, and updateLabels
 * restyles them for the open or closed state. The labels therefore have to exist before makeHeader
 * is called. The rows of details are built once and don't change afterwards.
 */
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomReservationView.h"

#include "Core/Confirmation/Summary/ReservedRoom.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/Rooms/ResvanaConfirmationRoomPolicyView.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/Images/URLImageView.h"

static QString reservedRoomTitle(const ReservedRoom &room, int number)
{
    const QString title = labelled(translatedStringForTag("Room_title") + ' ' + QString::number(number), room.name);
    // The word is added to the title itself, so a cancellation doesn't show by color alone and
    // also reaches the text that the constructor passes to the collapsible view.
    return room.isCancelled ? title + " - " + translatedStringForTag("cancelled") : title;
}

static std::shared_ptr<UIView> roomPolicyRows(const ReservedRoom &room)
{
    using Row = ResvanaConfirmationRoomPolicyView;
    const auto rows = columnOf({Row::guestView(room.guestName)});
    // The text on children has no title of its own, so it follows directly below the guest.
    if (const HotelPolicy *children = room.policyForType(HotelPolicyType::Children))
        rows->addArrangedSubview(Row::textView(*children));
    // Without this test, a room with no preference would be shown as non-smoking.
    if (room.smokingPreference != SmokingPreference::None)
        rows->addArrangedSubview(Row::smokingView(room.smokingPreference));

    // Adds the title and text together or not at all, so no title is left without a policy below
    // it. The calls below set the order on the screen.
    const auto addPolicy = [&](HotelPolicyType type, const QString &glyph, TranslationTag title) {
        if (const HotelPolicy *policy = room.policyForType(type)) {
            rows->addArrangedSubview(Row::titleView(glyph, translatedStringForTag(title)));
            rows->addArrangedSubview(Row::textView(*policy));
        }
    };
    addPolicy(HotelPolicyType::Cancellation, "ricon-cancel", "cancellation_policy"_tag);
    addPolicy(HotelPolicyType::Prepay, "ricon-cash", "POLICY_PREPAY"_tag);
    addPolicy(HotelPolicyType::MealPlan, "ricon-restaurant", "POLICY_HOTEL_MEALPLAN"_tag);
    // The left margin of 78 equals the 18 of margin, 50 of photo and 10 of spacing in makeHeader,
    // so the rows start level with the room's title. Change them together.
    return withMargins(rows, {0, 78, 18, 56});
}

ResvanaConfirmationRoomReservationView::ResvanaConfirmationRoomReservationView(
    const ReservedRoom &room, int number, const std::shared_ptr<ExpandedParts> &expandedParts)
{
    const QColor navy = resvanaNavyBlueColor();
    // A missing price gives an empty text, while a price of 0 is still formatted as an amount.
    const QString price = room.price ? formatPriceWithConversion(room.currencyCode, *room.price) : QString();
    titleLabel_ = confirmationLabel(reservedRoomTitle(room, number), resvanaHeader2(),
                                    room.isCancelled ? resvanaRedColor() : navy);
    detailsLabel_ = confirmationLabel(room.roomDescription, resvanaBodySmallerLight());
    priceLabel_ = confirmationLabel(price, resvanaHeader2(), room.isCancelled ? resvanaGrayColor03() : navy);
    chargesLabel_ = confirmationLabel(room.charges.join('\n'), resvanaBody());

    // Captures this, which holds the collapsible view as a subview. It runs on a change, records
    // it in both logs and restyles the header.
    const auto toggled = [this](bool isExpanded) {
        EventLog::skrell(isExpanded ? "confirmation_room_expand" : "confirmation_room_shrink");
        GoogleAnalyticsHelper::trackEvent(isExpanded ? "Room info - expand" : "Room info - shrink",
                                          "Resvana confirmation");
        updateLabels(isExpanded);
    };
    const auto content = std::make_shared<CollapsibleView>(makeHeader(room), roomPolicyRows(room),
                                                           titleLabel_->text() + listSeparator() + price, expandedParts,
                                                           number, toggled);
    addFillingSubview(*this, content);
    // The view may already be expanded at the start, depending on expandedParts, so the labels are
    // matched to its state here and not only on a toggle.
    updateLabels(content->isExpanded());
}

std::shared_ptr<UIView> ResvanaConfirmationRoomReservationView::makeHeader(const ReservedRoom &room)
{
    // A long price stays on one line and shrinks, down to 40 percent of its font size, before it
    // is cut off.
    priceLabel_->setNumberOfLines(1);
    priceLabel_->setMinimumScaleFactor(0.4);
    for (const auto &label : {priceLabel_, chargesLabel_})
        label->setTextAlignment(trailingAlignment(*label));

    detailsLabel_->setHidden(room.roomDescription.isEmpty());
    const auto texts = rowOf({columnOf({titleLabel_, detailsLabel_}, 4)}, 0, UIStackViewAlignment::Center);
    const auto prices = columnOf({priceLabel_, chargesLabel_});
    const auto row = rowOf({sectionPhoto(room.photo, 50), texts, prices}, 10, UIStackViewAlignment::Top);
    // The prices aim for a width of 170, but may take at most 35 percent of the row. A row of 600
    // allows 210, so they get 170; a row of 400 allows 140, and the wish gives way because its
    // priority is just below required. The minimum heights match the photo's 50, so a short title
    // is centered beside it.
    activate({
        texts->height() >= 50,
        priceLabel_->height() >= 50,
        prices->width() <= row->width() * 0.35,
        (prices->width() == 170).withPriority(UILayoutPriorityRequired - 1),
    });
    return withMargins(row, {6, 18, 6, 0});
}

// A closed room shows one line each of title and description. An open one shows them in full (0
// means no limit), with a larger price and the charges, which are otherwise hidden.
void ResvanaConfirmationRoomReservationView::updateLabels(bool isExpanded)
{
    for (const auto &label : {titleLabel_, detailsLabel_})
        label->setNumberOfLines(isExpanded ? 0 : 1);
    priceLabel_->setFont(isExpanded ? resvanaUberSize() : resvanaHeader2());
    chargesLabel_->setHidden(!isExpanded);
}
