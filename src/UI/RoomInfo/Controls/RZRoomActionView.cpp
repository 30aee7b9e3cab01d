/*
 * Shows an offer's prices above a minus and plus counter. A tap does not change the reservation
 * here: the delegate receives the wanted count and is the one to apply it. The counter's text and
 * the prices are refreshed by reloadData, which needs both hotel and room to be set first. Plus
 * buttons also follow a notification, because a room taken in one view can use up what another
 * view may still add. Measuring and placing run through the same arrange method.
 */
#include "UI/RoomInfo/Controls/RZRoomActionView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomCombinations.h"
#include "Core/Rooms/RoomDeals.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZStepperButton.h"
#include "UI/Rooms/Row/RoomCounterTexts.h"
#include "UI/Rooms/Row/RoomLabels.h"

namespace {

const QString numberOfRoomsChanged = QStringLiteral("number_of_rooms_changed");
constexpr QSizeF buttonsViewSize(202, 44);
constexpr double actionViewGap = 4;

// Rounding puts the left edge on a whole coordinate: a width of 320 and a view of 202 give 59. The
// returned top is that of the next line, one gap below this view.
double placeCentered(const FrameLayout &layout, UIView &view, const QSizeF &size, double top)
{
    layout.place(view, {{std::round((layout.width() - size.width()) / 2), top}, size});
    return top + size.height() + actionViewGap;
}

// Centres the label, with its note before it if that fits and above it otherwise. Returns the next line's top.
double placeWithNote(const FrameLayout &layout, UILabel &label, UILabel &note, double top)
{
    const QSizeF size = FrameLayout::fittingSize(label, layout.width());
    const QSizeF noteSize = FrameLayout::fittingSize(note, layout.width());
    // The label stays centred by itself and the note hangs to its left. With a width of 320 and a
    // label of 100, a note of 80 starts at 110 - 4 - 80 = 26 and fits; a note of 120 would start
    // at -14 and gets its own line.
    const double noteStart = (layout.width() - size.width()) / 2 - actionViewGap - noteSize.width();
    // A hidden note takes the other branch, so it adds no line to the height.
    if (!note.isHidden() && noteStart <= 0)
        top = placeCentered(layout, note, noteSize, top);
    else
        layout.placeCentered(note, noteStart, top + size.height() / 2);
    return placeCentered(layout, label, size, top);
}

} // namespace

RZRoomActionView::RZRoomActionView(Weak<RZRoomActionViewDelegate> delegate)
    : delegate_(std::move(delegate)), priceLabel_(makeRoomLabel()), rackRateLabel_(makeRoomLabel()),
      dealDiscountLabel_(makeRoomLabel()), perRoomLabel_(makeRoomLabel()),
      numberOfRoomLabel_(styledLabel(resvanaBodyBold(), resvanaNavyBlueColor())),
      decreaseButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Minus)),
      increaseButton_(std::make_shared<RZStepperButton>(RZStepperButtonType::Plus)),
      buttonsView_(std::make_shared<UIView>())
{
    numberOfRoomLabel_->setTextAlignment(TextAlignment::Center);
    decreaseButton_->onTap([this] { changeNumberOfRooms(-1); });
    increaseButton_->onTap([this] { changeNumberOfRooms(+1); });
    buttonsView_->setBackgroundColor(resvanaNavyBlueColor05());
    addFillingSubview(*buttonsView_, rowOf({decreaseButton_, numberOfRoomLabel_, increaseButton_}));
    // The buttons are squares of 44, which leaves the count at most 202 - 88 = 114.
    activate(
        {decreaseButton_->width() == buttonsViewSize.height(), increaseButton_->width() == buttonsViewSize.height()});
    for (const auto &label : {rackRateLabel_, priceLabel_, dealDiscountLabel_, perRoomLabel_})
        addSubview(label);
    addSubview(buttonsView_);
    // Views showing other offers post this too, so the plus button is checked again without a full
    // reload.
    siblingChanges_ = NotificationCenter::observe(numberOfRoomsChanged, [this](const auto &) { updatePlusButtons(); });
}

void RZRoomActionView::reloadData()
{
    RZRoomView::reloadData();
    // The prices need the hotel's currency and the count needs the room, so an incomplete view
    // keeps its former contents.
    if (!room() || !hotel())
        return;
    const Resvana &stay = *Resvana::currentResvana();
    const int count = stay.bookedCountForRoom(*room());
    numberOfRoomLabel_->setText(count == 0 ? translatedStringForTag("0_rooms") : selectedRoomsText(stay, *room()));
    decreaseButton_->setEnabled(count > 0);
    labelCounterButtons(*decreaseButton_, *increaseButton_, *room(), numberOfRoomLabel_->text());
    updatePlusButtons();
    showPrices(count > 0);
    // New texts change the label sizes, and with them whether a note fits beside its label.
    setNeedsLayout();
}

void RZRoomActionView::showPrices(bool isSelected)
{
    const auto formatted = [this](double amount) { return formatPriceConverted(hotel()->currencyCode, amount); };
    const bool isDiscounted = room()->rackRatePresentAndLargerThanPrice();
    // Selected rooms put the row on a dark background, where navy text would be unreadable. The
    // rack rate below takes the same colour but keeps the rest of its style.
    const TextAttributes note{.font = resvanaBody(), .color = isSelected ? Qt::white : resvanaNavyBlueColor()};
    TextAttributes rackRate = defaultRackRateStyle();
    rackRate.color = note.color;

    // Without incremental prices the text is empty and basePrice() is not asked.
    const QString price = room()->incrementalPrice.empty() ? QString() : formatted(room()->basePrice());
    showOrHide(*priceLabel_, attributedPriceStringForString(price, isDiscounted));
    showOrHide(*rackRateLabel_, {isDiscounted ? formatted(room()->rackRate()) : QString(), rackRate});
    showOrHide(*dealDiscountLabel_, {discountPercentageLocalizedString(*room()), note});
    showOrHide(*perRoomLabel_, {'(' + translatedStringForTag("per_room") + ')', note});
}

void RZRoomActionView::updatePlusButtons()
{
    // Without a room the button is disabled before the reservation is consulted.
    increaseButton_->setEnabled(room() && canIncreaseNumberOfRooms(*Resvana::currentResvana(), *room()));
}

void RZRoomActionView::changeNumberOfRooms(int difference)
{
    const Resvana &stay = *Resvana::currentResvana();
    if (!delegate_ || !room())
        return;
    // Checked again at the tap, because the button's enabled state dates from the last update and
    // the reservation may have changed since.
    if (difference > 0 && !canIncreaseNumberOfRooms(stay, *room()))
        return delegate_->actionViewCanNotChangeNumberOfRooms(*this);
    // The delegate gets the new total, not the difference: with 2 rooms booked, a tap on plus
    // reports 3.
    delegate_->actionViewDidChangeNumberOfRooms(*this, stay.bookedCountForRoom(*room()) + difference);
    if (disablesInvalidRoomCombinations())
        NotificationCenter::post(numberOfRoomsChanged);
}

// The layout's purpose decides whether this measures or places, so the reported height and the
// real positions come from the same arithmetic. The price has the rack rate as its note, and the
// per-room text has the discount. The result includes one gap below the buttons.
double RZRoomActionView::arrange(const FrameLayout &layout) const
{
    double y = placeWithNote(layout, *priceLabel_, *rackRateLabel_, actionViewGap);
    y = placeWithNote(layout, *perRoomLabel_, *dealDiscountLabel_, y);
    // The added gap comes on top of the one already in y, so the buttons stand 8 below the text.
    return placeCentered(layout, *buttonsView_, buttonsViewSize, y + actionViewGap);
}

QSizeF RZRoomActionView::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), arrange({*this, size.width(), FrameLayout::Purpose::Measure})};
}

void RZRoomActionView::layoutSubviews()
{
    arrange({*this, bounds().width(), FrameLayout::Purpose::Place});
}
