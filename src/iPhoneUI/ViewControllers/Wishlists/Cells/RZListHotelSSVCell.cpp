/*
 * Shows a property and its note through a layout whose labels and predicates are bound to named
 * objects. Each setter stores its value, returns early if nothing changed, and otherwise updates
 * the bound object and then rebinds, which also recalculates the height. Taps on the edit button
 * end in noteButtonTouchUpInside, whichever way the layout is wired.
 */
#include "iPhoneUI/ViewControllers/Wishlists/Cells/RZListHotelSSVCell.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ServerDrivenViews/BoundLabel.h"

// Ties makeLayout to the name that the constructor also passes to the base class; the two must
// stay equal.
const SSVShippedLayout RZListHotelSSVCell::shippedLayout("RZListHotelSSVCell2", &RZListHotelSSVCell::makeLayout);

RZListHotelSSVCell::RZListHotelSSVCell(const QString &reuseIdentifier)
    : SSVTableViewCell("RZListHotelSSVCell", UITableViewCellStyle::Default, reuseIdentifier, "RZListHotelSSVCell2")
{
    // Registered by name, so that a layout can refer to the action without knowing the class.
    addAction("noteButtonTouchUpInside", [this] { noteButtonTouchUpInside(); });
    // Set here because setReadOnly(false) on a new cell returns early and would leave the object
    // unset.
    boundObjects()->set("readOnly", readOnly_);
}

std::shared_ptr<UIView> RZListHotelSSVCell::makeLayout()
{
    const auto note = boundLabel("note", resvanaBody(), resvanaGrayColor01());
    declareBinding(*note, "collapsedPredicate", "note == nil");
    const auto edit = std::make_shared<UIButton>();
    edit->setTitle(translatedStringForTag("ios_list_note_edit"));
    edit->setTitleColor(resvanaBrightBlueColor());
    edit->titleLabel()->setFont(resvanaBody());
    edit->onTap([this] { noteButtonTouchUpInside(); });
    declareBinding(*edit, "hiddenPredicate", "readOnly == YES");

    auto root = std::make_shared<UIView>();
    addFillingSubview(*root,
                      columnOf({boundLabel("hotel.name", resvanaHeader2(), resvanaNavyBlueColor()),
                                boundLabel("hotel.address", resvanaBody(), resvanaGrayColor()), note, edit},
                               4, UIStackViewAlignment::Leading),
                      {12, 16, 12, 16});
    return root;
}

void RZListHotelSSVCell::setHotel(const std::shared_ptr<const Hotel> &hotel)
{
    // Compares pointers, not contents: the same object changed in place isn't bound again.
    if (std::exchange(hotel_, hotel) == hotel)
        return;
    boundObjects()->set("hotel", QVariantMap{{"name", hotel->localizedName()}, {"address", fullAddress(*hotel)}});
    rebindPropertiesAndRecalcHeight();
}

void RZListHotelSSVCell::setReadOnly(bool readOnly)
{
    if (std::exchange(readOnly_, readOnly) == readOnly)
        return;
    boundObjects()->set("readOnly", readOnly);
    rebindPropertiesAndRecalcHeight();
}

void RZListHotelSSVCell::setNote(const QString &note)
{
    if (std::exchange(note_, note) == note)
        return;
    // An empty note is bound as a null value, since the layout collapses the label on "note ==
    // nil" and an empty string isn't nil.
    boundObjects()->set("note", note.isEmpty() ? QVariant() : QVariant(note));
    rebindPropertiesAndRecalcHeight();
}

void RZListHotelSSVCell::noteButtonTouchUpInside()
{
    if (editCallback_)
        editCallback_();
}
