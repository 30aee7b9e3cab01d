/*
 * Lists the ways to get help with a reservation, in rows whose order on screen is the order in
 * which the constructor adds them. Most rows are fixed once built and pass a tap to the delegate
 * or start a call. The travel purpose row is the exception: a tap opens a sheet, the choice goes
 * to updateResvana(), and showTravelPurpose() then rewrites the row from the reservation.
 * isTravelPurposePending_ spans that whole path, so that a second change can't start during the
 * first.
 */
#include "UI/Confirmation/Sections/Help/ResvanaConfirmationHelpSectionView.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Contact/SupportNumbers.h"
#include "Core/Confirmation/Summary/TravelPurposeTitle.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/CustomerService/ContactRow.h"
#include "UI/Confirmation/CustomerService/SupportCall.h"
#include "UI/Confirmation/CustomerService/TravelPurposeChange.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"

namespace {

std::shared_ptr<ContactRow> helpRow(const std::shared_ptr<UILabel> &label, std::function<void()> action)
{
    auto row = std::make_shared<ContactRow>(UIImage(), std::vector{label}, ContactRow::Accessory::Disclosure);
    row->onTap(std::move(action));
    return row;
}

// Numbers flagged as Lumaro get the current branding's image, the others an empty icon. The number
// is captured by value, since the tap comes long after the constructor's local variables are gone.
// Logging is handed over as a callback and so isn't done by the tap itself.
std::shared_ptr<UIView> helpCallRow(const QString &text, const SupportNumber &number)
{
    const UIImage icon = number.isLumaro ? RZLumaroBrandingProvider::currentBranding().image() : UIImage();
    const auto row = std::make_shared<ContactRow>(icon, std::vector{confirmationLabel(text, resvanaBody())},
                                                  ContactRow::Accessory::None);
    row->onTap(
        [number] { callCustomerService(number.phoneNumber, [] { EventLog::skrell("call_customer_service"); }); });
    return row;
}

// At least one of email and phone must be present, which the constructor checks before it adds the
// row. Otherwise the first branch would return a sentence with an empty phone number.
QString messageForContactProperty(const Hotel &hotel)
{
    const QString phone = keptLeftToRight(hotel.phoneNumber);
    if (hotel.email.isEmpty())
        return translatedStringForTag("contact_property_directly_phone", hotel.name, phone);
    if (phone.isEmpty())
        return translatedStringForTag("contact_property_directly_email", hotel.name, hotel.email);
    return translatedStringForTag("contact_property_directly_email_phone", hotel.name, hotel.email, phone);
}

// With an email the whole row is tappable and the address is coloured like a link. With a phone
// number alone the text is a plain label with the section's margins, and the action is dropped.
std::shared_ptr<UIView> contactPropertyRow(const Hotel &hotel, std::function<void()> email)
{
    const auto text =
        emphasizingPart(messageForContactProperty(hotel), hotel.email, {.color = resvanaBrightBlueColor()});
    const auto label = confirmationLabel(text, resvanaBody());
    return hotel.email.isEmpty() ? withMargins(label, sectionMargins) : helpRow(label, std::move(email));
}

// The button comes from outside because the constructor also keeps it, as the anchor for the
// popover.
std::shared_ptr<UIView> manageResvanaRow(const std::shared_ptr<UIButton> &button)
{
    const auto texts =
        columnOf({confirmationLabel(translatedStringForTag("manage_resvana_title"), resvanaBoldBubble()),
                  confirmationLabel(translatedStringForTag("manage_resvana_description"), resvanaBody())},
                 2);
    return sectionRowWithButtons(texts, button, UIStackViewAlignment::Center);
}

} // namespace

ResvanaConfirmationHelpSectionView::ResvanaConfirmationHelpSectionView(
    std::shared_ptr<RZCompletedResvana> resvana, const Weak<ResvanaConfirmationActionDelegate> &actionDelegate)
    : ResvanaConfirmationSectionView(translatedStringForTag("need_help_caps")), resvana_(std::move(resvana))
{
    using Delegate = ResvanaConfirmationActionDelegate;
    std::vector<std::shared_ptr<UIView>> rows;
    if (const Hotel &hotel = *resvana_->hotel; !hotel.email.isEmpty() || !hotel.phoneNumber.isEmpty())
        rows.push_back(contactPropertyRow(hotel, sectionAction(actionDelegate, &Delegate::didTapOnEmailHotel)));
    if (canManageResvana(*resvana_)) {
        myResvanaButton_ = sectionButton(translatedStringForTag("manage_resvana_title"));
        myResvanaButton_->onTap(sectionAction(actionDelegate, &Delegate::didTapOnMyResvana));
        rows.push_back(manageResvanaRow(myResvanaButton_));
    }
    travelPurposeRow_ =
        helpRow(confirmationLabel({}, resvanaSubtitleMedium()), [this] { didTapOnChangeTravelPurpose(); });
    // The row was made with an empty label and is filled here, by the same method that updates it
    // later. The row must exist by now, as the method writes through travelPurposeRow_.
    showTravelPurpose();
    rows.push_back(travelPurposeRow_);

    const QString mail = localizedCustomerServiceMailMessage(translatedStringForTag("customer_service_mail"));
    rows.push_back(helpRow(confirmationLabel(mail, resvanaBody(), resvanaBrightBlueColor()),
                           sectionAction(actionDelegate, &Delegate::didTapOnEmailCuCa)));
    // The international number is listed for every guest. A local one follows only if there is one
    // for the guest's country.
    const SupportNumber international = internationalSupportNumber();
    rows.push_back(helpCallRow(localizedCustomerServiceInternationalNumber(keptLeftToRight(international.phoneNumber)),
                               international));
    const CountryCode &country = resvana_->guest_country;
    if (const auto local = localSupportNumber(country))
        rows.push_back(helpCallRow(
            localizedCustomerServiceFromNumber(country.name(), keptLeftToRight(local->phoneNumber)), *local));

    const auto header =
        sectionReference(translatedStringForTag("booknumber"), confirmationLabel(resvana_->resvana_id, resvanaBody()));
    addFillingSubview(*contentView(), columnOf({header, separatedColumn(rows)}));
}

void ResvanaConfirmationHelpSectionView::didTapOnChangeTravelPurpose()
{
    // A tap is ignored while a change is under way, and for a reservation that lacks its number or
    // its pincode.
    if (isTravelPurposePending_ || resvana_->resvana_id.isEmpty() || resvana_->resvana_pincode.isEmpty())
        return;
    // Set before the sheet appears, so that another tap can't open a second one. Each way out of
    // the sheet must lead to a reset, here or in updateResvana().
    isTravelPurposePending_ = true;
    // A refresh replaces the section, but the sheet stays open.
    const auto dismissed = [this, section = sharedPointerTo(*this)](RKActionSheet &, int index) {
        // The index is the position in `purposes` below, 0 for business and 1 for leisure, so the
        // two must be changed together. Another index means that nothing was chosen.
        if (index == 0 || index == 1)
            updateResvana(index == 0 ? TravelPurpose::Business : TravelPurpose::Leisure);
        else
            isTravelPurposePending_ = false;
    };
    const QStringList purposes = {travelPurposeTitle(TravelPurpose::Business),
                                  travelPurposeTitle(TravelPurpose::Leisure)};
    const auto sheet =
        std::make_shared<RKActionSheet>(translatedStringForTag("ios_bb_pb_mark_travel_purpose_header"),
                                        translatedStringForTag("cancel"), QString(), purposes, dismissed);
    sheet->showFromRect(travelPurposeRow_->bounds(), *travelPurposeRow_, true);
}

void ResvanaConfirmationHelpSectionView::updateResvana(TravelPurpose purpose)
{
    // The error isn't looked at, because success and failure end alike: the row can be tapped
    // again and shows the purpose the reservation now has.
    const auto finish = [this](const Error &) {
        isTravelPurposePending_ = false;
        showTravelPurpose();
    };
    // Unlike the sheet's callback, this one doesn't keep the section alive. It is guarded instead,
    // since the section may be replaced before the response arrives.
    markTravelPurposeWithAlert(resvana_, purpose, guarded(this, finish));
}

void ResvanaConfirmationHelpSectionView::showTravelPurpose()
{
    travelPurposeRow_->titleLabel().setText(travelPurposeTitle(resvana_->travelPurpose));
}
