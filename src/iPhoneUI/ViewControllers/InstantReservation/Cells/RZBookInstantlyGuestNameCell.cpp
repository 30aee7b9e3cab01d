/*
 * Stacks a fixed title, the guest's full name and the email address, and takes the last two from
 * the profile at each show().
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyGuestNameCell.h"

#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/Localization/LanguageLocale.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBookInstantlyGuestNameCell::RZBookInstantlyGuestNameCell()
    : guestNameLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      emailLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0))
{
    const auto title = styledLabel("Guest_title"_tag, resvanaBody(), resvanaGrayColor(), 0);
    // An address has no spaces to break at, so a long one may wrap after any character.
    emailLabel_->setLineBreakMode(LineBreakMode::CharWrapping);
    addFillingSubview(*contentView(), columnOf({title, guestNameLabel_, emailLabel_}, 8),
                      {margin, margin, margin, margin});
}

void RZBookInstantlyGuestNameCell::show(const RZUserProfile &guest)
{
    guestNameLabel_->setText(guest.fullName());
    emailLabel_->setText(guest.email());
}
