#pragma once

#include "Core/Reserving/Form/ContactUser.h"
#include "Core/Support/Identity/AccountSession.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/ClosingSections.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/RZContactInformationDetails.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/RoomFields.h"

// The sections of the first step. What the user has typed survives each rebuild.
class GuestFormFields
{
public:
    explicit GuestFormFields(std::shared_ptr<Resvana> stay);

    const RZContactInformationDetails &contact() const { return contact_; }
    // No card is needed, so this step also reserves.
    bool shouldSkipLastStep() const;

    // For the present rooms, prices, purpose and account.
    FormSections makeSections();
    // The first room's guest follows the booker's name until the user types another.
    void didEndEditing(const UITextField &field);
    void accountDidChange();
    void saveToResvana() const;

private:
    std::shared_ptr<ResvanaDetail> makeRow(const QString &name, ResvanaDetailType type) const;
    std::shared_ptr<ResvanaDetail> makeTextRow(const QString &text,
                                               ResvanaDetailType type = ResvanaDetailType::Info) const;
    FormSection detailsSection() const;
    ResvanaDetails paymentDetailsRows() const;
    FormSection purposeSection() const;
    void addRoomSections(FormSections &sections);
    FormSection travelGuideSection() const;
    FormSection specialRequestSection() const;
    void showSpecialRequest() const;
    void addBusinessSection(FormSections &sections) const;
    void populateFirstRoomGuest();
    void forgetUser();
    void takeContactDetails();

    const std::shared_ptr<Resvana> stay_;
    RZContactInformationDetails contact_;
    ContactUser contactUser_;
    std::vector<RoomFields> rooms_;
    const std::shared_ptr<ResvanaDetail> specialRequest_;
    ClosingSections closing_;
    bool guestNameSetByUser_ = false;
    const Subscription requestChanges_;
    const Subscription userChange_ = AccountSession::onUserChange([this] { forgetUser(); });
};
