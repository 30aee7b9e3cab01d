/*
 * Builds the sections of the form's guest step and carries what is typed there into the
 * reservation. makeSections() makes many rows anew, but keeps the contact details, the special
 * request, the member number and the fields of rooms that are still booked. Edits and account
 * changes come in through didEndEditing(), accountDidChange() and the user-change subscription,
 * and can lead to populateFirstRoomGuest(), which does nothing until makeSections() has filled
 * rooms_. The special request reaches the reservation at each change; contact, room and bonus
 * fields are written by saveToResvana().
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/GuestFormFields.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Rooms/ChosenRooms.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Reserving/PaymentScheduleDisplay.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"

static constexpr std::string_view scheduleClarityExperiment = "rmp_properties_payment_schedule_clarity_iphone";

// The observer is bound to the text field of specialRequest_, so that row has to be declared
// before requestChanges_. The callback holds this, so the object must stay at its address while it
// lives.
GuestFormFields::GuestFormFields(std::shared_ptr<Resvana> stay)
    : stay_(std::move(stay)), contact_(stay_),
      specialRequest_(makeRow("ios_bp_special_request_header"_tag.text(), ResvanaDetailType::Text)), closing_(stay_),
      requestChanges_(
          NotificationCenter::observe(UITextFieldTextDidChangeNotification, specialRequest_->textField().get(),
                                      [this](const auto &) { stay_->guestDetails.comments = specialRequest_->text(); }))
{
    // Stage 2 is recorded only if direct payment details are there when this object is created,
    // not if they come later.
    if (stay_->directPaymentDetails())
        trackStage(2, scheduleClarityExperiment);
}

bool GuestFormFields::shouldSkipLastStep() const
{
    return noCCRequiredOrNotRequiredForTonight(*stay_->hotel());
}

// Rows made here are optional, so a check for empty required fields passes over them.
std::shared_ptr<ResvanaDetail> GuestFormFields::makeRow(const QString &name, ResvanaDetailType type) const
{
    return std::make_shared<ResvanaDetail>(
        ResvanaDetail::Definition{.fieldName = name, .type = type, .isOptional = true}, stay_);
}

std::shared_ptr<ResvanaDetail> GuestFormFields::makeTextRow(const QString &text, ResvanaDetailType type) const
{
    return std::make_shared<ResvanaDetail>(ResvanaDetail::Definition::textRow(text, type), stay_);
}

FormSections GuestFormFields::makeSections()
{
    contact_.updateTitles();
    showSpecialRequest();
    FormSections sections{detailsSection(), {translatedStringForTag("contact_information"), contact_.resvanaDetails()}};
    if (asksForArrivalTime(*stay_->hotel()))
        sections.push_back(
            {translatedStringForTag("ios_rhpb_bp_arrival_time"), {makeTextRow({}, ResvanaDetailType::Checkin)}});
    sections.push_back(purposeSection());
    addRoomSections(sections);
    if (CityGuideStore::shared().stateOfGuideServing(stay_->hotel()->city_id) != CityGuideState::NotAvailable)
        sections.push_back(travelGuideSection());
    sections.push_back(specialRequestSection());
    addBusinessSection(sections);
    // Without a card step, the bonus number and the terms have to be asked for here.
    // saveToResvana() tests the same condition before it saves them.
    if (shouldSkipLastStep())
        closing_.appendTo(sections);
    if (stay_->searchOptions()->travelPurpose() == TravelPurpose::Business)
        sections.push_back(
            {{}, {makeRow("ios_bb_conf_reassurance_text"_tag.text(), ResvanaDetailType::BusinessReassurance)}});
    // Comes after addRoomSections(), which has rebuilt rooms_, since the name goes into the first
    // entry there.
    populateFirstRoomGuest();
    return sections;
}

FormSection GuestFormFields::detailsSection() const
{
    using enum ResvanaDetailType;
    // The schedule appears in one form at most: as single payments right under the overview, or as
    // one PaymentSchedule row at the end.
    const bool hasSchedule = stay_->shouldDisplayPaymentSchedule();
    const bool listsPayments = hasSchedule && mustShowPaymentDetailsInPhoneForm(*stay_);

    ResvanaDetails rows{makeTextRow({}, Overview)};
    if (listsPayments)
        std::ranges::copy(paymentDetailsRows(), std::back_inserter(rows));
    if (trackVariant("bp_price_bar_phone") != 0)
        rows.push_back(makeTextRow({}, PriceBar));
    if (RZLumaroFreebiesHelper::freebiesAvailableForHotel(*stay_->hotel()))
        rows.push_back(makeTextRow({}, LumaroFreebies));
    if (hasSchedule && !listsPayments)
        rows.push_back(makeTextRow({}, PaymentSchedule));
    return {translatedStringForTag("check_resvana_details"), rows};
}

// This dereferences directPaymentDetails(), so it is called only for a stay that displays a
// payment schedule. Three scheduled payments give a title and three items, so four rows, and a
// fifth if the notice applies.
ResvanaDetails GuestFormFields::paymentDetailsRows() const
{
    using enum ResvanaDetailType;
    ResvanaDetails rows{makeRow("ios_bp_direct_payment_schedule_title_1"_tag.text(), PaymentScheduleTitle)};
    std::generate_n(std::back_inserter(rows), stay_->directPaymentDetails()->paymentSchedules.size(),
                    [this] { return makeTextRow({}, PaymentDetailsItem); });
    if (isPaymentScheduleClear() && mustShowTextYouWillBeNotifiedBeforePayment(*stay_))
        rows.push_back(makeRow("ios_bp_pay_schedule_notification"_tag.text(), PaymentScheduleNotice));
    return rows;
}

FormSection GuestFormFields::purposeSection() const
{
    ResvanaDetails rows{makeTextRow({}, ResvanaDetailType::TravelPurpose)};
    if (const QString disclaimer = travelPurposeDisclaimerTitle(*stay_); !disclaimer.isEmpty())
        rows.push_back(makeTextRow(disclaimer));
    return {translatedStringForTag("ios_bp_purpose_of_the_trip"), rows};
}

void GuestFormFields::addRoomSections(FormSections &sections)
{
    // The old fields are set aside and then matched by room and instance index, so typed text
    // stays with its place. If a room goes from two instances to three, indexes 0 and 1 keep their
    // fields and 2 gets new ones. If it goes down to one, the fields of index 1 are dropped.
    const std::vector<RoomFields> before = std::exchange(rooms_, {});
    for (const auto &room : stay_->roomBlocks()) {
        for (size_t index = 0; index < stay_->bookedRoomInstancesForRoom(*room).size(); ++index) {
            const auto kept =
                std::ranges::find_if(before, [&](const RoomFields &each) { return each.isForRoom(*room, index); });
            rooms_.push_back(kept == before.end() ? RoomFields(stay_, room, index) : *kept);
            sections.push_back(rooms_.back().makeSection(room));
        }
    }
}

FormSection GuestFormFields::travelGuideSection() const
{
    return {translatedStringForTag("ios_bp_more_from_stay"),
            {makeRow("ios_bp_travel_guide_tickbox"_tag.text(), ResvanaDetailType::TravelGuideTickbox),
             makeTextRow(translatedStringForTag("ios_guides_text_book_stage_2_b_gifting"))}};
}

FormSection GuestFormFields::specialRequestSection() const
{
    // Here the policy row takes the place of the request field and its note.
    if (stay_->hotel()->isHotelVeltrano)
        return {{}, {makeTextRow({}, ResvanaDetailType::VeltranoPolicy)}};
    const QString note = joinedTexts(translatedStringForTag("ios_bp_special_request_message"),
                                     translatedStringForTag("ios_bp_special_request_not_guaranteed"));
    return {{}, {specialRequest_, makeTextRow(note)}};
}

void GuestFormFields::showSpecialRequest() const
{
    // Setting the same text again would drop a space at its end, which may just have been typed.
    if (const QString request = specialRequest(*stay_); request != specialRequest_->text())
        specialRequest_->setText(request);
}

void GuestFormFields::addBusinessSection(FormSections &sections) const
{
    // The invoice title stands unless the pre-trip email is offered, which brings a title that
    // covers both. With both offers the section has three rows; with neither it is left out.
    FormSection section{translatedStringForTag("ios_bp_business_traveler_invoice"), {}};
    if (offersPreTripEmail(*stay_)) {
        section.title = translatedStringForTag("bbse_business_travellers");
        section.rows.push_back(
            makeRow("bbse_request_pre_trip_email_bp"_tag.text(), ResvanaDetailType::RequestPreTripEmail));
    }
    if (offersInvoice(*stay_)) {
        section.rows.push_back(makeRow("ios_bp_request_invoice"_tag.text(), ResvanaDetailType::RequestInvoice));
        section.rows.push_back(makeRow("ios_bp_request_invoice_explanation"_tag.text(), ResvanaDetailType::Info));
    }
    if (!section.rows.empty())
        sections.push_back(section);
}

void GuestFormFields::didEndEditing(const UITextField &field)
{
    // The flag has to be set before populateFirstRoomGuest() runs, or the typed name would at once
    // be replaced with the booker's. Other fields get here too, so a changed booker's name reaches
    // the guest when its field is left.
    if (!rooms_.empty() && &field == rooms_.front().guestName()->textField().get())
        guestNameSetByUser_ = true;
    populateFirstRoomGuest();
}

void GuestFormFields::populateFirstRoomGuest()
{
    if (rooms_.empty())
        return;
    ResvanaDetail &guest = *rooms_.front().guestName();
    // A name that is still being typed must not be replaced under the cursor.
    if (guest.textField()->isEditing())
        return;
    const QString booker = contact_.fullName();
    // A guest name equal to the booker's counts as not typed. If the user enters Ada Byron for
    // both and then changes the booker, the guest changes too. An emptied guest name differs from
    // the booker's, so it stays empty.
    if (guest.text() == booker)
        guestNameSetByUser_ = false;
    if (!guestNameSetByUser_)
        guest.setText(booker);
}

void GuestFormFields::forgetUser()
{
    showSpecialRequest();
    closing_.forgetMemberNumber();
    // Each room loses its guest name, but only the first one is filled again, by
    // takeContactDetails() below.
    for (RoomFields &room : rooms_)
        room.guestName()->setText({});
    // If the flag were still set, the first guest would stay empty after the clearing above.
    guestNameSetByUser_ = false;
    contactUser_.update();
    takeContactDetails();
}

void GuestFormFields::accountDidChange()
{
    if (contactUser_.hasSignedIn())
        takeContactDetails();
}

void GuestFormFields::takeContactDetails()
{
    contact_.updateDetailsValuesFromDefaults();
    for (RoomFields &room : rooms_)
        room.forgetGuestEmail();
    // Comes last, since it reads the full name that was just taken from the defaults.
    populateFirstRoomGuest();
}

void GuestFormFields::saveToResvana() const
{
    contact_.saveTo(stay_->guestDetails);
    for (const RoomFields &room : rooms_)
        room.saveToResvana();
    // A switch that is no longer shown must not stay on.
    stay_->requestInvoice &= offersInvoice(*stay_);
    // With &= a switch that the user left off stays off, even while it is offered.
    stay_->requestPreTripEmail &= offersPreTripEmail(*stay_);
    if (shouldSkipLastStep())
        closing_.saveToResvana();
}
