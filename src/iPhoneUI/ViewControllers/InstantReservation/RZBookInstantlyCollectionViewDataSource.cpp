/*
 * Turns the state held by the process controller into a single column of cells. updateItems()
 * chooses the rows, and from then on a position in items_ tells what an index path means for
 * cells, sizes and taps alike. Visible cells and the off-screen sizing cells are both filled by
 * configure(), so a measured height fits what is shown. Taps go to the delegate or to experiment
 * tracking, and edits of the CVC go to the controller.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/RZBookInstantlyCollectionViewDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Reserving/Instant/RZInstantResvanaProcessController.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCheckinCheckoutCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCreditCardCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyGuestNameCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyHotelAndRoomCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyLabelCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyPriceCell.h"

namespace {

// The look of one text row. The defaults describe a small plain note, so labelItem() names only
// what differs from that.
struct LabelItem
{
    TranslationTag text;
    QColor color = resvanaNavyBlueColor();
    UIFont font = resvanaBodySmall();
    double topMargin = 8, bottomMargin = 8;
    bool hasSeparator = false;
    unsigned traits = TraitNone;
};

// The default case serves Agreement. Because configure() sends items without a case of their own
// here, a new item that is added to neither switch would show the agreement text.
LabelItem labelItem(RZBookInstantlyItemType item)
{
    using enum RZBookInstantlyItemType;
    switch (item) {
    case CheckDetails:
        return {.text = "check_resvana_details"_tag,
                .color = resvanaGrayColor01(),
                .font = resvanaSubtitle(),
                .topMargin = 16,
                .traits = TraitHeader};
    case EditDetails:
        return {.text = "ios_lu_edit_resvana"_tag,
                .color = resvanaBrightBlueColor(),
                .font = resvanaSubtitle(),
                .topMargin = 16,
                .bottomMargin = 16,
                .hasSeparator = true,
                .traits = TraitButton};
    case Privacy:
        return {.text = "privacy_statement"_tag, .topMargin = 16, .hasSeparator = true, .traits = TraitButton};
    case Terms: return {.text = "resvana_terms"_tag, .traits = TraitButton};
    default: return {.text = "resvana_terms_agree"_tag};
    }
}

// Sets everything in which the items can differ. The five text items share one sizing cell, which
// would otherwise be measured with the font or margins of the item before.
void showLabelItem(RZBookInstantlyLabelCell &cell, const LabelItem &item)
{
    cell.titleLabel()->setText(translatedStringForTag(item.text));
    cell.titleLabel()->setTextColor(item.color);
    cell.titleLabel()->setFont(item.font);
    cell.setTopMargin(item.topMargin);
    cell.setBottomMargin(item.bottomMargin);
    cell.separatorLine()->setHidden(!item.hasSeparator);
    cell.setAccessibilityTraits(item.traits);
}

// Gives each item its own identifier, such as "0" for CheckDetails and "1" for HotelAndRoom. A
// dequeued cell therefore has the class registered for its item, on which the casts in configure()
// rely.
QString reuseIdentifierOf(RZBookInstantlyItemType item)
{
    return QString::number(int(item));
}

} // namespace

RZBookInstantlyCollectionViewDataSource::RZBookInstantlyCollectionViewDataSource(
    std::shared_ptr<UICollectionView> collectionView, std::shared_ptr<RZInstantResvanaProcessController> controller)
    : collectionView_(std::move(collectionView)), controller_(std::move(controller))
{
    // Every item that updateItems() can add must be registered here, since sizingCells_.at()
    // throws for an unknown one.
    registerCell<RZBookInstantlyLabelCell>(
        {Item::CheckDetails, Item::EditDetails, Item::Privacy, Item::Terms, Item::Agreement});
    registerCell<RZBookInstantlyHotelAndRoomCell>({Item::HotelAndRoom});
    registerCell<RZBookInstantlyPriceCell>({Item::Price});
    registerCell<RZBookInstantlyCheckinCheckoutCell>({Item::Dates});
    registerCell<RZBookInstantlyGuestNameCell>({Item::Guest});
    registerCell<RZBookInstantlyCreditCardCell>({Item::CreditCard});
    registerCell<RZBookInstantlyCVCCell>({Item::CVC});
}

template <class Cell>
void RZBookInstantlyCollectionViewDataSource::registerCell(std::initializer_list<Item> items)
{
    // One sizing cell can serve several items, because it is filled again before each measurement.
    const auto sizingCell = std::make_shared<Cell>();
    for (const Item item : items) {
        collectionView_->registerClassForCellWithReuseIdentifier<Cell>(reuseIdentifierOf(item));
        sizingCells_[item] = sizingCell;
    }
}

// Rebuilds the rows and reloads at once, so that the view's index paths keep matching items_.
// There are 9 rows without a card and a CVC, and 11 with both. EditDetails is thus at index 5, 6
// or 7, which is why rows are found by item and not by a fixed number.
void RZBookInstantlyCollectionViewDataSource::updateItems()
{
    items_ = {Item::CheckDetails, Item::HotelAndRoom, Item::Price, Item::Dates, Item::Guest};
    if (controller_->creditCard())
        items_.push_back(Item::CreditCard);
    if (controller_->isCVCRequired())
        items_.push_back(Item::CVC);
    items_.insert(items_.end(), {Item::EditDetails, Item::Privacy, Item::Terms, Item::Agreement});
    collectionView_->reloadData();
}

// Fills a visible cell or a sizing cell. The casts are unchecked, so the cell must be of the class
// that the constructor registered for this item.
void RZBookInstantlyCollectionViewDataSource::configure(UICollectionViewCell &cell, Item item)
{
    const Resvana &stay = controller_->resvana();
    const RZRoomBlock &room = controller_->room();
    // Without a stored card, this is an empty one, so the cases below need no null check.
    const CreditCard &card = orEmpty(controller_->creditCard());
    switch (item) {
    case Item::HotelAndRoom:
        return static_cast<RZBookInstantlyHotelAndRoomCell &>(cell).show(orEmpty(stay.hotel()), room);
    case Item::Price: return static_cast<RZBookInstantlyPriceCell &>(cell).show(stay, room);
    case Item::Dates: return static_cast<RZBookInstantlyCheckinCheckoutCell &>(cell).show(stay);
    case Item::Guest: return static_cast<RZBookInstantlyGuestNameCell &>(cell).show(controller_->userProfile());
    case Item::CreditCard: return static_cast<RZBookInstantlyCreditCardCell &>(cell).show(card);
    case Item::CVC: {
        auto &cvcCell = static_cast<RZBookInstantlyCVCCell &>(cell);
        cvcCell.setDelegate(this);
        // The text comes from the controller and not from the old cell, so what was typed survives
        // a reload.
        return cvcCell.textField()->setText(card.cvc);
    }
    default: return showLabelItem(static_cast<RZBookInstantlyLabelCell &>(cell), labelItem(item));
    }
}

std::shared_ptr<UICollectionViewCell>
RZBookInstantlyCollectionViewDataSource::collectionViewCellForItemAtIndexPath(UICollectionView &view,
                                                                              const IndexPath &path)
{
    const Item item = items_.at(path.row);
    auto cell = view.dequeueReusableCellWithReuseIdentifier(reuseIdentifierOf(item), path);
    configure(*cell, item);
    return cell;
}

QSizeF RZBookInstantlyCollectionViewDataSource::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &view,
                                                                                           UICollectionViewFlowLayout &,
                                                                                           const IndexPath &path)
{
    const Item item = items_.at(path.row);
    UICollectionViewCell &cell = *sizingCells_.at(item);
    configure(cell, item);
    // The cell gets the full width of the view. The target height of 0 leaves the height to the
    // cell's constraints, so wrapped text makes the row taller.
    return cell.systemLayoutSizeFitting({view.bounds().width(), 0}, UILayoutPriorityRequired);
}

void RZBookInstantlyCollectionViewDataSource::collectionViewDidSelectItemAtIndexPath(UICollectionView &view,
                                                                                     const IndexPath &path)
{
    // Done first for all rows, so that none stays selected, whatever the tap leads to.
    view.deselectItemAtIndexPath(path, false);
    const Item item = items_.at(path.row);
    // Taps on the guest and the card open nothing. They are only counted for the experiment, even
    // when there is no delegate.
    if (item == Item::Guest)
        trackCustomGoal(5, bookInstantlyExperiment);
    else if (item == Item::CreditCard)
        trackCustomGoal(4, bookInstantlyExperiment);
    else if (delegate_)
        informDelegate(item);
}

// Items without a case here, such as the price or the dates, ignore taps.
void RZBookInstantlyCollectionViewDataSource::informDelegate(Item selected) const
{
    switch (selected) {
    case Item::EditDetails: return delegate_->dataSourceDidSelectEditResvanaDetails();
    case Item::Privacy: return delegate_->dataSourceDidSelectPrivacyStatement();
    case Item::Terms: return delegate_->dataSourceDidSelectTermsAndConditions();
    default: return;
    }
}

// The CVC

std::optional<IndexPath> RZBookInstantlyCollectionViewDataSource::scrollToCVC(bool animated)
{
    const auto item = std::ranges::find(items_, Item::CVC);
    // Without a CVC row, there is nothing to scroll to. Otherwise its position in items_ is the
    // row number: 6 below a card row, or 5 without one.
    if (item == items_.end())
        return std::nullopt;
    const IndexPath path{0, int(item - items_.begin())};
    collectionView_->scrollToItemAtIndexPath(path, ScrollTop, animated);
    return path;
}

void RZBookInstantlyCollectionViewDataSource::activateCVCCodeTextField()
{
    // Without animation, because the cell exists only once it is visible.
    const auto path = scrollToCVC(false);
    if (!path)
        return;
    // The scroll has only moved the offset. This layout pass creates the cell at the new position,
    // without which the lookup below could find nothing to focus.
    collectionView_->layoutIfNeeded();
    if (const auto cell =
            std::dynamic_pointer_cast<RZBookInstantlyCVCCell>(collectionView_->cellForItemAtIndexPath(*path)))
        cell->textField()->becomeFirstResponder();
}

void RZBookInstantlyCollectionViewDataSource::bookInstantlyCVCCellDidBeginEditing()
{
    // The summary can scroll further once the keyboard has shortened it.
    pendingScroll_ = Clock::after(0, [this] { scrollToCVC(true); });
}

// The controller decides about the new text, and its answer tells the cell whether the field may
// take it.
bool RZBookInstantlyCollectionViewDataSource::bookInstantlyCVCCellShouldUpdateTextfieldWithText(const QString &text)
{
    return controller_->setCVC(text);
}

void RZBookInstantlyCollectionViewDataSource::bookInstantlyCVCCellDidTapInfoButton()
{
    // The delegate is held weakly, so it may be unset or already gone.
    if (delegate_)
        delegate_->dataSourceDidSelectInfoButton();
}
