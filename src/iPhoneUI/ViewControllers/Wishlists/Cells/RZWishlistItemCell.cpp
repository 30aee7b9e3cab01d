/*
 * Shows a property's card with the note and a button to add or edit it, on a white base over a
 * grey background. The constructor fixes the layout; configureWithHotel fills it for each
 * property, and onAddOrEditNote must then be called anew, since a reused row keeps its former
 * action.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZWishlistItemCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Cards/RUISimplifiedHotelCardView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

RZWishlistItemCell::RZWishlistItemCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      header_(std::make_shared<RUISimplifiedHotelCardView>(RUISimplifiedHotelCardViewStyle::Wishlist)),
      notesLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      buttonAddEditNote_(std::make_shared<RUIButton>(RUIButtonStyleTertiaryRegular)), base_(std::make_shared<UIView>())
{
    constexpr double gap = 12, margin = 10;
    // The table's own selection look is off; highlight colours the base instead.
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaGrayColor05());
    contentView()->setBackgroundColor(resvanaGrayColor05());
    // Touches on the card go to the row rather than to controls inside the card.
    header_->setUserInteractionEnabled(false);
    base_->setBackgroundColor(Qt::white);

    const auto notes = withMargins(columnOf({notesLabel_, buttonAddEditNote_}, 4), {margin, margin, 4, margin});
    addFillingSubview(
        *base_, columnOf({std::make_shared<RZSeparatorView>(), header_, notes, std::make_shared<RZSeparatorView>()}));
    // The 12 points left free at the bottom show the grey content view, which separates one row
    // from the next.
    addFillingSubview(*contentView(), base_, {.bottom = gap});
}

void RZWishlistItemCell::configureWithHotel(const Hotel &hotel, const QString &notes)
{
    header_->configureWithHotel(hotel);
    showOrHide(*notesLabel_, notes);
    buttonAddEditNote_->setTitle(
        translatedStringForTag(notes.isEmpty() ? "ios_list_note_add"_tag : "ios_list_note_edit"_tag));
}

void RZWishlistItemCell::onAddOrEditNote(std::function<void()> action)
{
    buttonAddEditNote_->removeActions(TouchUpInside); // of the row's former property
    buttonAddEditNote_->onTap(std::move(action));
}

void RZWishlistItemCell::highlight(bool highlighted)
{
    // The block captures by reference, so it relies on animate running it before returning.
    UIView::animate(0.15, [&] { base_->setBackgroundColor(highlighted ? resvanaGrayColor04() : QColor(Qt::white)); });
}
