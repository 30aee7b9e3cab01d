/*
 * Builds up to two rows below the reservation's details: the guest's comments and an invitation to
 * save the confirmation. Whether there is a row for either is decided once, in the constructor;
 * afterwards only the save text can be hidden or shown.
 */
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionFooterView.h"

#include "Core/Confirmation/Summary/StayStatus.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"

// For a stay that is cancelled, missed or past, there is no arrival to show it on.
static bool invitesToSave(const RZCompletedResvana &resvana)
{
    return stayStatusText(resvana).isEmpty();
}

// These are the constructor's own two conditions. A row added there needs its condition here too,
// or the footer may be left out although it has something to show.
bool ResvanaConfirmationResvanaInfoSectionFooterView::isShownFor(const RZCompletedResvana &resvana)
{
    return invitesToSave(resvana) || !resvana.comments.trimmed().isEmpty();
}

ResvanaConfirmationResvanaInfoSectionFooterView::ResvanaConfirmationResvanaInfoSectionFooterView(
    const RZCompletedResvana &resvana, const Weak<ResvanaConfirmationActionDelegate> &delegate)
    : saveLabel_(
          confirmationLabel(translatedStringForTag("save_your_confirmation_and_show_at_your_hotel"), resvanaHeader2()))
{
    std::vector<std::shared_ptr<UIView>> rows;
    if (const QString comments = resvana.comments.trimmed(); !comments.isEmpty()) {
        const auto title = confirmationLabel(translatedStringForTag("comments"), resvanaHeader2());
        rows.push_back(withMargins(columnOf({title, confirmationLabel(comments, resvanaBody())}), sectionMargins));
    }

    if (invitesToSave(resvana)) {
        const auto saveButton = sectionButton(translatedStringForTag("save_to_your_library"));
        saveButton->onTap(sectionAction(delegate, &ResvanaConfirmationActionDelegate::didTapOnSaveToLibrary));
        // The label has a column of its own, so that hiding it leaves the row and its button in
        // place.
        rows.push_back(sectionRowWithButtons(columnOf({saveLabel_}), saveButton, UIStackViewAlignment::Center));
    }
    addFillingSubview(*this, separatedColumn(rows, resvanaGrayColor02()));
}

// The label exists even if the stay gets no save row, so no check is needed. It is then in no row,
// and hiding it changes nothing on screen.
void ResvanaConfirmationResvanaInfoSectionFooterView::setCompact(bool isCompact)
{
    saveLabel_->setHidden(isCompact);
}
