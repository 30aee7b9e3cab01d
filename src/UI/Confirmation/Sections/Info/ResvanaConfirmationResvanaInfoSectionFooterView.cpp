#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionFooterView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"

ResvanaConfirmationResvanaInfoSectionFooterView::ResvanaConfirmationResvanaInfoSectionFooterView(
    const QString &comments, const Weak<ResvanaConfirmationActionDelegate> &delegate)
    : saveLabel_(
        confirmationLabel(translatedStringForTag("save_your_confirmation_and_show_at_your_hotel"), resvanaHeader2()))
{
    std::vector<std::shared_ptr<UIView>> rows;
    if (!comments.trimmed().isEmpty()) {
        const auto title = confirmationLabel(translatedStringForTag("comments"), resvanaHeader2());
        rows.push_back(
            withMargins(columnOf({title, confirmationLabel(comments.trimmed(), resvanaBody())}), sectionMargins));
    }

    const auto saveButton = sectionButton(translatedStringForTag("save_to_your_library"));
    saveButton->onTap(sectionAction(delegate, &ResvanaConfirmationActionDelegate::didTapOnSaveToLibrary));
    rows.push_back(sectionRowWithButtons(columnOf({saveLabel_}), saveButton, UIStackViewAlignment::Center));
    addFillingSubview(*this, separatedColumn(rows, resvanaGrayColor02()));
}

void ResvanaConfirmationResvanaInfoSectionFooterView::setCompact(bool isCompact)
{
    saveLabel_->setHidden(isCompact);
}
