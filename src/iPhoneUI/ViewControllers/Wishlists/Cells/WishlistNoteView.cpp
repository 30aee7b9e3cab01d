/*
 * Draws a strip of fixed height with a pencil and the note, and acts as a single control. The
 * label holds either the note or the invitation, and also serves as the accessibility text.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Cells/WishlistNoteView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

WishlistNoteView::WishlistNoteView() : noteLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 2))
{
    const auto pencil = labelWithCustomFont(resvanaFontWithSize(18), "ricon-pencil", resvanaNavyBlueColor03());
    keepNaturalWidth(*pencil);
    const auto row = rowOf({pencil, noteLabel_}, 12, UIStackViewAlignment::Center);
    // Leaves touches to the control itself.
    row->setUserInteractionEnabled(false);
    // The strip speaks for its contents through defaultAccessibilityLabel.
    row->setAccessibilityElementsHidden(true);
    addFillingSubview(*this, row, {.left = 12, .right = 12});
    activate({height() == noteViewHeight});
    setBackgroundColor(resvanaNavyBlueColor05());
    // Starts with the invitation, so the strip isn't blank before a note is set.
    setNote({});
}

void WishlistNoteView::setNote(const QString &note)
{
    noteLabel_->setText(note.isEmpty() ? translatedStringForTag("tap_to_add_note") : note);
    noteLabel_->setTextColor(note.isEmpty() ? resvanaNavyBlueColor03() : resvanaNavyBlueColor());
}

QString WishlistNoteView::defaultAccessibilityLabel() const
{
    return noteLabel_->text();
}
