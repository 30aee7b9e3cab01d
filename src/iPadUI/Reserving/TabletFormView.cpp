/*
 * Stacks a note that no card is needed, the form's table and a bar with the confirm button. The
 * views are made once in the constructor; updateConfirmButton() is the part to call again when the
 * rooms or prices change.
 */
#include "iPadUI/Reserving/TabletFormView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"

static std::shared_ptr<UIView> makeNoCardNote()
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(18), IconGlyph::tick, resvanaGreenColor01());
    const auto label = styledLabel("no_cc_needed_book"_tag, resvanaBody(), resvanaGreenColor01(), 0);
    const auto note = std::make_shared<UIView>();
    note->setBackgroundColor(resvanaGreenColor05());
    const auto row = rowOf({icon, label}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*note, columnOf({row}, 0, UIStackViewAlignment::Center), {10, 15, 10, 15});
    return note;
}

TabletFormView::TabletFormView(const Resvana &stay)
    : tableView_(std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped)),
      confirmButton_(std::make_shared<UIButton>())
{
    const auto aboveKeyboard = std::make_shared<KeyboardResizedView>();
    aboveKeyboard->setContentView(tableView_);
    const auto noCardNote = makeNoCardNote();
    // The note is always built and just hidden when the hotel requires a card. This is set once
    // and does not follow later changes.
    noCardNote->setHidden(stay.hotel()->ccRequired);
    addFillingSubview(*this, columnOf({noCardNote, aboveKeyboard, makeBottomBar()}));
    updateConfirmButton(stay);
}

std::shared_ptr<UIView> TabletFormView::makeBottomBar() const
{
    // Keeps 15 points at the left and top unstretched, so the corners hold their shape at any
    // button width.
    confirmButton_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    confirmButton_->setTitleColor(Qt::white);
    confirmButton_->titleLabel()->setFont(resvanaTitleMedium());
    ignoreHastyTaps(*confirmButton_);
    const auto bar = withMargins(columnOf({confirmButton_}, 0, UIStackViewAlignment::Center), {10, 15, 10, 15});
    bar->setBackgroundColor(resvanaNavyBlueColor());
    // A long translated title can widen the button beyond 320, while its height stays at 44.
    activate({confirmButton_->width() >= 320, confirmButton_->height() == 44});
    return bar;
}

void TabletFormView::updateConfirmButton(const Resvana &stay)
{
    // One non-refundable room among several is enough for the final wording.
    const bool isFinal = hasAnyNonRefundableRooms(stay);
    confirmButton_->setTitle(translatedStringForTag(isFinal ? "book_now"_tag : "confirm"_tag));
    confirmButton_->setAccessibilityIdentifier(isFinal ? "book_now" : "");
    // Without a price breakdown the button can't be tapped. The transparency is read from the
    // enabled state, so it must be set after it.
    confirmButton_->setEnabled(stay.priceBreakdown() != nullptr);
    confirmButton_->setAlpha(confirmButton_->isEnabled() ? 1 : 0.5);
}
