/*
 * Builds the form section for one selected room and writes the guest's name and email back to the
 * booked room. makeSection takes the latest offer and runs the add methods in display order, each
 * of which appends the rows that apply to it. The name and email rows are members and are reused,
 * so typed text survives a rebuild, while the others are made anew each time. saveToResvana reads
 * just those two.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/RoomFields.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Rooms/BedPreference.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// These two values leave the guest no choice. With any other, addSmoking offers a switch.
static constexpr int nonSmokingOnly = 0, smokingOnly = 1;

// makeDetail already runs in the initializer list and reads stay_, room_ and index_, so these must
// stay declared before guestName_.
RoomFields::RoomFields(std::shared_ptr<Resvana> stay, std::shared_ptr<const RZRoomBlock> room, size_t index)
    : stay_(std::move(stay)), room_(std::move(room)), index_(index),
      guestName_(makeDetail({.fieldName = FieldName::guestName, .type = ResvanaDetailType::Name, .isOptional = true}))
{
    // A name stored earlier shows up again when the form is rebuilt. The booked room has to exist
    // by now.
    guestName_->setText(guestName_->bookedRoom()->guestName);
}

std::shared_ptr<ResvanaDetail> RoomFields::makeDetail(const ResvanaDetail::Definition &definition) const
{
    auto detail = std::make_shared<ResvanaDetail>(definition, stay_);
    // Two rooms of the same block differ only by the index, so a row needs both values to find its
    // booked room.
    detail->room = room_;
    detail->roomIndex = index_;
    return detail;
}

std::shared_ptr<ResvanaDetail> RoomFields::makeRow(TranslationTag title, ResvanaDetailType type,
                                                   const QString &text) const
{
    auto row = makeDetail({.fieldName = title.text(), .type = type, .isOptional = true});
    // Without a text the row keeps what it was created with, instead of being set to an empty
    // string.
    if (!text.isEmpty())
        row->setText(text);
    return row;
}

FormSection RoomFields::makeSection(std::shared_ptr<const RZRoomBlock> room)
{
    // The add methods read their conditions from room_, so the new offer must be in place before
    // they run.
    room_ = std::move(room);
    ResvanaDetails rows{guestName_};
    addGuestEmail(rows);
    addBedSelection(rows);
    addSmoking(rows);
    addConditionsAndAddons(rows);
    addExtraBedMessage(rows);
    return {room_->name, rows};
}

void RoomFields::addGuestEmail(ResvanaDetails &rows)
{
    using enum ResvanaDetailType;
    // Only business trips ask for the guest's email. For other purposes the row is dropped along
    // with its text, and saveToResvana then stores an empty address.
    if (stay_->searchOptions()->inferredTravelPurpose() != TravelPurpose::Business)
        return forgetGuestEmail();
    // The variant is tracked only for users of the business tool, because the second operand isn't
    // evaluated for others.
    const bool isExplained =
        signedInProfile().isBusinessToolUser && trackVariant("bbse_stayer_email_explanation_iphone") != 0;
    if (!guestEmail_) {
        guestEmail_ =
            makeDetail({.fieldName = FieldName::email, .type = isExplained ? StayerEmail : Email, .isOptional = true});
        // The defaults are applied only to a new row. Doing so on each rebuild would overwrite
        // what the user has typed.
        guestEmail_->setDefaults();
    }
    rows.push_back(guestEmail_);
    if (isExplained)
        rows.push_back(makeRow("bbse_email_no_spam_ios"_tag, Info));
}

void RoomFields::addBedSelection(ResvanaDetails &rows) const
{
    if (!BedPreference::userCanSelectBedConfiguration(*room_))
        return;
    const auto beds = makeDetail({.fieldName = "bed_selection"_tag.text(), .type = ResvanaDetailType::BedSelection});
    beds->setText(BedPreference(stay_, room_, index_).localizedDescription());
    rows.push_back(beds);
}

void RoomFields::addSmoking(ResvanaDetails &rows) const
{
    if (room_->smokingPreferenceAllowed == nonSmokingOnly)
        return rows.push_back(makeRow("non_smoking_only"_tag, ResvanaDetailType::Info));
    if (room_->smokingPreferenceAllowed == smokingOnly)
        return rows.push_back(makeRow("smoking_only"_tag, ResvanaDetailType::Info));

    // The switch stores only the user's changes, so its initial value is stored here.
    const auto smoking = makeRow("prefer_smoking"_tag, ResvanaDetailType::SmokingPreference);
    // A stored wish for smoking turns the switch on. Anything else, including no choice so far, is
    // stored as non-smoking.
    if (smoking->bookedRoom()->smokingPreference == SmokingPreference::Smoking)
        smoking->setOn(true);
    else
        smoking->setSmokingPreference(SmokingPreference::NonSmoking);
    rows.push_back(smoking);
}

void RoomFields::addConditionsAndAddons(ResvanaDetails &rows) const
{
    using enum ResvanaDetailType;
    rows.push_back(makeRow("room_conditions"_tag, RoomConditions, room_->policiesDescription()));
    // As with the email explanation, the order of the operands matters: the variant is tracked
    // only for rooms with a domestic rate.
    if (room_->isDomesticRate && trackVariant(tagForDevice("cn_domestic_rate")) != 0)
        rows.push_back(makeRow("ios_hp_bp_loc_reservation_only_chinese_id"_tag, Info));
    for (const RoomAddon &addon : room_->possibleAddons)
        rows.push_back(ResvanaDetail::resvanaDetailAddonForRoom(room_, index_, addon, stay_));
    if (room_->refundable) {
        // The row appears for a refundable room even if the policy's text is empty, as makeRow
        // then sets none.
        const QString policy = orEmpty(room_->policyForType(HotelPolicyType::Cancellation)).text;
        rows.push_back(makeRow("free_cancellation"_tag, FreeCancellation, policy));
    }
}

void RoomFields::addExtraBedMessage(ResvanaDetails &rows) const
{
    if (!requestsRecommendedExtraBeds(*stay_, *room_, index_))
        return;
    // Beds that aren't paid separately get the ready-made message row. Otherwise one text row
    // holds both sentences, separated by a line break.
    if (!mustShowExtraBedPaidSeparatelyMessageForBlock(*stay_, *room_))
        return rows.push_back(makeRow("ios_extra_bed_message"_tag, ResvanaDetailType::ExtraBedMessage));
    const QString text = translatedStringForTag("ios_extra_bed_message") + '\n'
        + translatedStringForTag("ios_bp_extra_bed_paid_separately");
    rows.push_back(makeDetail(ResvanaDetail::Definition::textRow(text)));
}

void RoomFields::saveToResvana() const
{
    // Without a booked room there is nowhere to store the details, so nothing is saved.
    if (BookedRoomInstance *booked = guestName_->bookedRoom()) {
        booked->guestName = guestName_->text();
        // Saving an empty string here removes an address stored while the trip was still a
        // business one.
        booked->guestEmail = guestEmail_ ? guestEmail_->text() : QString();
    }
}
