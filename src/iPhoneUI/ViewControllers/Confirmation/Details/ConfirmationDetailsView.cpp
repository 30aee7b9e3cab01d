/*
 * Builds the confirmation's details in one pass: the constructor calls the add methods from top to
 * bottom, and each appends its rows to the column. Sections leave themselves out when the
 * reservation has nothing for them, or, for some, when it can no longer be managed. Buttons reach
 * the screen through perform, which turns a method of ConfirmationDetailsActions into a callback.
 * What is unfolded or can be cancelled comes from state_, so a change in either needs a new view.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/ConfirmationDetailsView.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Confirmation/Sections/Payment/ConfirmationPaymentView.h"
#include "UI/Confirmation/Sections/Property/RZConfirmationLumaroBenefitsView.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/Loyalty/Benefits/RZBenefitsView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsButton.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationArrivalInfoView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationContactInfoView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationHotelBusinessFacilitiesView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationHotelPoliciesView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationImportantInformationView.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/RZResvanaConfirmationRoomView.h"

// The reservation must not be null. The parameter has been moved from by the time injected_ is
// built, so that reads resvana_, which works because resvana_ is declared earlier in the class and
// members are initialized in that order.
ConfirmationDetailsView::ConfirmationDetailsView(std::shared_ptr<const RZCompletedResvana> resvana, const State &state,
                                                 Weak<ConfirmationDetailsActions> actions)
    : resvana_(std::move(resvana)), state_(state), actions_(std::move(actions)), injected_(*resvana_)
{
    setBackgroundColor(Qt::white);
    layer()->setBorderWidth(1);
    layer()->setBorderColor(QColor::fromRgbF(0.9f, 0.9f, 0.9f));

    // The order of these calls is the order on the screen.
    addHeader();
    addNumberAndPin();
    addConfirmationDate();
    addSummary();
    addPropertyAndLocation();
    addLinkButtons();
    addArrivalAndContact();
    addBenefits();
    addPayment();
    addConditions();
    // One view for each entry of confirmedRooms, below everything else. Without a hotel, the
    // currency comes from the empty one that orEmpty supplies.
    for (const ConfirmedRooms &rooms : confirmedRooms(*resvana_)) {
        add(std::make_shared<RZResvanaConfirmationRoomView>(rooms, orEmpty(resvana_->hotel).currencyCode), sectionGap,
            0);
    }
    finish(16);
}

void ConfirmationDetailsView::setHidesPin(bool hides)
{
    // Relies on the label that addNumberAndPin made during construction.
    pinLabel_->setHidden(hides);
}

std::function<void()> ConfirmationDetailsView::perform(void (ConfirmationDetailsActions::*action)()) const
{
    // Captures the weak pointer and the method but not this view. A tap on a fold button makes the
    // screen replace this very view while the callback runs, so the callback must not depend on
    // it. Once the screen is gone, a tap does nothing.
    return [actions = actions_, action] {
        if (actions)
            std::invoke(action, *actions.get());
    };
}

void ConfirmationDetailsView::addPropertyAndLocation()
{
    addSeparator();
    add(detailsHeading(propertyNameText(*resvana_)), sectionGap);
    add(copyableLabel(propertyAddressText(*resvana_), plainStyle(), "Hotel Address"));
    if (const Hotel &hotel = orEmpty(resvana_->hotel); hasLocation(hotel)) {
        // An attribute sets the direction, because marks in the text would be copied with it.
        TextAttributes style = smallStyle();
        style.writingDirection = WritingDirection::LeftToRight;
        // Latitude comes first, with six decimals each: 52.37 and 4.895 become "52.370000,
        // 4.895000". asprintf ignores the user's locale, so a decimal comma can't be confused with
        // the comma between the numbers.
        const QString coordinates = QString::asprintf("%f, %f", hotel.location.latitude, hotel.location.longitude);
        add(withLeadingGlyph("ricon-map-pin", 12, resvanaNavyBlueColor(),
                             copyableLabel(coordinates, style, "Hotel Coords")),
            8);
    }
    // Injected lines follow the address in their given order; one without a glyph is added as a
    // plain label.
    for (const auto &[text, glyph] : injected_.afterAddress) {
        const auto label = copyableLabel(text, smallStyle(), "Location Info Injection");
        add(glyph.isEmpty() ? label : withLeadingGlyph(glyph, 11, resvanaNavyBlueColor(), label));
    }
}

void ConfirmationDetailsView::addLinkButtons()
{
    const QString chevron = forwardChevron();
    // Makes a link that differs from the others only in its title and its action.
    const auto link = [&](TranslationTag title, auto action) {
        return std::make_shared<DetailsButton>(DetailsButton::Style::Link, translatedStringForTag(title), chevron,
                                               perform(action));
    };
    add(link("ios_pb_view_property_location"_tag, &ConfirmationDetailsActions::viewLocation), 14);
    // The transport link needs a hotel with transport options. The link to the property is left
    // out for a new reservation, and needs a real hotel because viewHotel copies it.
    if (orEmpty(resvana_->hotel).transportOptions)
        add(link("ios_pb_option_show_transport_info"_tag, &ConfirmationDetailsActions::viewTransportInfo));
    if (!state_.isNewReservation && resvana_->hotel)
        add(link("view_hotel"_tag, &ConfirmationDetailsActions::viewHotel));
}

void ConfirmationDetailsView::addArrivalAndContact()
{
    // Details of the arrival are of use only while the reservation can still be managed, so having
    // the text is not enough.
    if (const QString arrival = arrivalInformationText(*resvana_); !arrival.isEmpty() && canManageResvana(*resvana_)) {
        add(std::make_shared<RZResvanaConfirmationArrivalInfoView>(translatedStringForTag("arrival_information"),
                                                                   arrival),
            sectionGap);
    }
    if (RZResvanaConfirmationContactInfoView::isShownFor(*resvana_)) {
        // Messaging comes before calling. Both callbacks have the same type, so the compiler would
        // not notice if they were swapped.
        add(std::make_shared<RZResvanaConfirmationContactInfoView>(
                *resvana_, perform(&ConfirmationDetailsActions::messageProperty),
                perform(&ConfirmationDetailsActions::callHotel)),
            sectionGap);
    }
}

void ConfirmationDetailsView::addBenefits()
{
    const Hotel &hotel = orEmpty(resvana_->hotel);
    // Returns before the experiment is touched, so reservations that show no benefits do not take
    // part in it.
    if (!RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel) || !canManageResvana(*resvana_))
        return;
    constexpr std::string_view experiment = "lumaro_freebies_become_benefits_iphone";
    // Variant 0 keeps the older benefits view; from variant 1 on, the list of benefit types is
    // shown. Stage 3 is tracked for both.
    const bool listsBenefits = trackVariant(experiment) >= 1;
    trackStage(3, experiment);
    if (!listsBenefits)
        return add(std::make_shared<RZConfirmationLumaroBenefitsView>(*resvana_), sectionGap);
    const auto benefits = std::make_shared<RZBenefitsView>();
    benefits->setBenefitItemViewTypes(benefitTypes(hotel));
    add(benefits, sectionGap);
}

void ConfirmationDetailsView::addPayment()
{
    if (!ConfirmationPaymentView::isShownFor(*resvana_))
        return;
    // Reached only when the payment section is really shown, once for each view that is built.
    trackPaymentDetailsShown(*resvana_);
    add(detailsHeading(translatedStringForTag("your_payment_details")), sectionGap);
    add(std::make_shared<ConfirmationPaymentView>(*resvana_, cardGuaranteeNote(*resvana_)));
}

void ConfirmationDetailsView::addConditions()
{
    const QString information = importantInformationText(*resvana_);
    if (!information.isEmpty() && canManageResvana(*resvana_)) // it is about the arrival
        add(std::make_shared<RZResvanaConfirmationImportantInformationView>(information), sectionGap);
    // The variant alone decides whether this section appears; without a hotel it is given an empty
    // one. With variant 0 the facilitiesExpanded flag has no effect.
    if (trackVariant("bb_pb_confirmation_facilities_iphone") != 0) {
        addSeparator(16);
        add(std::make_shared<RZResvanaConfirmationHotelBusinessFacilitiesView>(
            orEmpty(resvana_->hotel), state_.facilitiesExpanded,
            perform(&ConfirmationDetailsActions::expandFacilitiesButton)));
    }
    // Without policies the separator is left out too, so that no line stands above nothing.
    if (const QMap<QString, QString> policies = resvanaPoliciesForResvana(*resvana_); !policies.isEmpty()) {
        addSeparator(16);
        add(std::make_shared<RZResvanaConfirmationHotelPoliciesView>(
            policies, state_.policiesExpanded, perform(&ConfirmationDetailsActions::expandPoliciesButton)));
    }
}
