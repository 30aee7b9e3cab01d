/*
 * Shows one offer as three rows of paired labels, then its deals, its conditions and the button.
 * The constructor sets the texts and collects the condition labels before it adds the subviews. On
 * layout, layoutSubviews() first prepares the deals for the current width, and the base class then
 * has arrange() place the views from top to bottom. The same width has to be used in both, or the
 * deals won't fit the height kept for them.
 */
#include "UI/RoomInfo/Cells/DirectBookView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomDeals.h"
#include "Core/Rooms/RoomInfoTexts.h"
#include "UI/Deals/DealsView.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/Rooms/Labels/FreeCancellationLabel.h"
#include "UI/Rooms/Labels/RoomBadges.h"
#include "UI/Rooms/Texts/RoomAttributedTexts.h"

// Places a wrapping label with a short one at the trailing edge, and returns their bottom.
static double placePair(const FrameLayout &layout, UILabel &leading, UILabel &trailing, double top)
{
    // The short label is measured first, because the other gets the width that remains. With a
    // layout 320 wide, a margin of 16 and a short label of 60, the short one starts at 320 - 16 -
    // 60 = 244, and the wrapping one runs from 16 to 236, which leaves 8 between them.
    const QSizeF size = FrameLayout::fittingSize(trailing);
    layout.place(trailing, {{layout.width() - pageMargin - size.width(), top}, size});
    // The taller of the two decides where the next row starts.
    return std::max(top + size.height(), layout.stack(leading, top, 0, pageMargin, pageMargin + size.width() + 8));
}

DirectBookView::DirectBookView(const Resvana &stay, const RZRoomBlock &room)
    : titleLabel_(styledLabel(resvanaBodyMedium(), resvanaGrayColor(), 0)),
      nameLabel_(styledLabel(resvanaTitleBold(), resvanaNavyBlueColor(), 0)),
      strikeoutPriceLabel_(std::make_shared<UILabel>()), priceLabel_(std::make_shared<UILabel>()),
      occupancyLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      nightsLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor())), deals_(dealsArray(room)),
      dealsView_(std::make_shared<DealsView>()), bookRoomButton_(std::make_shared<RZCallToActionButton>())
{
    showTranslation(*titleLabel_, "ios_group_search_reserve_stay");
    nameLabel_->setText(room.nameWithoutPolicies);
    occupancyLabel_->setText(pluralizedStringForTag("ios_group_search_recommended_adults", room.maxPersons));
    bookRoomButton_->setAccessibilityIdentifier("book_room_button");
    showPrice(stay, room);
    // Conditions go before badges, as their order in the list is their order on screen. Both steps
    // must come before the list is added as subviews below.
    showConditions(room);
    addBadges(stay, room);

    addSubviews(
        {titleLabel_, nameLabel_, strikeoutPriceLabel_, priceLabel_, occupancyLabel_, nightsLabel_, dealsView_});
    addSubviews({conditions_.begin(), conditions_.end()});
    addSubview(bookRoomButton_);
}

// The button reserves one room, however many are selected.
void DirectBookView::showPrice(const Resvana &stay, const RZRoomBlock &room)
{
    // Without a price, the price, strikeout and nights labels stay empty.
    if (room.incrementalPrice.empty())
        return;
    const AttributedString priceForOthers = RoomAttributedTexts(room).lumaroStrikethroughRateString();
    strikeoutPriceLabel_->setAttributedText(priceForOthers);
    // A struck-out price for others takes precedence over the rack rate. At a price of 180 and a
    // rack rate of 240, the discounted style is used only if no such price is shown.
    const bool isDiscounted = priceForOthers.isEmpty() && room.rackRatePresentAndLargerThanPrice();
    const QString price = formatPriceConverted(orEmpty(stay.hotel()).currencyCode, room.basePrice());
    priceLabel_->setAttributedText({price, isDiscounted ? defaultDiscountedPriceStyle() : defaultPriceStyle()});
    const int nights = stay.numberOfNights();
    nightsLabel_->setText(nights == 1 ? translatedStringForTag("for_night")
                                      : pluralizedStringForTag("for_nights", nights));
}

void DirectBookView::showConditions(const RZRoomBlock &room)
{
    if (room.refundable)
        conditions_.push_back(std::make_shared<FreeCancellationLabel>());
    // The payment text may follow the free cancellation label, or stand alone for an offer that
    // isn't refundable. The plain non-refundable notice appears only when there is neither, so a
    // refundable offer without payment text has just the one label.
    if (const QString text = paymentConditionsText(room); !text.isEmpty()) {
        conditions_.push_back(styledLabel(resvanaBodyMedium(), resvanaGreenColor(), 0));
        conditions_.back()->setText(text);
    } else if (!room.refundable) {
        conditions_.push_back(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0));
        showTranslation(*conditions_.back(), "non_refundable");
    }
}

void DirectBookView::addBadges(const Resvana &stay, const RZRoomBlock &room)
{
    const auto bonus = std::make_shared<BonusPointsLabel>();
    // The badges decide for themselves whether they have anything to show, which is read from
    // isHidden() below.
    bonus->show(room, stay.searchOptions()->travelPurpose());
    const auto budget = std::make_shared<BudgetConformityLabel>();
    budget->show(room, orEmpty(stay.hotel()));
    conditions_.insert(conditions_.end(), {bonus, budget});
    // arrange() gives every label in the list a place and a gap, so a hidden one would leave a
    // hole.
    std::erase_if(conditions_, [](const auto &label) { return label->isHidden(); });
}

void DirectBookView::layoutSubviews()
{
    // The deals depend on the width, which isn't known in the constructor. The arguments must
    // match those of heightWithDeals() in arrange().
    dealsView_->configure(deals_, 0, TextAlignment::Natural, bounds().width() - 2 * pageMargin);
    FrameLayoutView::layoutSubviews();
}

QSizeF DirectBookView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 8, buttonHeight = 44;
    const double width = layout.width() - 2 * pageMargin;
    double y = placePair(layout, *titleLabel_, *strikeoutPriceLabel_, pageRowInsets.top);
    y = placePair(layout, *nameLabel_, *priceLabel_, y + 4);
    y = placePair(layout, *occupancyLabel_, *nightsLabel_, y + 2);

    // Places a view below the last one and moves y to its bottom: from y = 100, a space of 8 and a
    // height of 20 put it at 108 and leave y at 128.
    const auto append = [&](UIView &view, const QSizeF &size, double space) {
        layout.place(view, {{pageMargin, y + space}, size});
        y += space + size.height();
    };
    // Without deals, the gap above them is left out too.
    if (!deals_.empty())
        append(*dealsView_, {width, DealsView::heightWithDeals(deals_, 0, width)}, gap);
    for (const auto &label : conditions_)
        append(*label, FrameLayout::fittingSize(*label, width), gap);
    // A hidden button takes up no height. The owner must therefore hide it before the view is
    // measured.
    if (!bookRoomButton_->isHidden())
        append(*bookRoomButton_, {width, buttonHeight}, pageRowInsets.top);
    return {layout.width(), y + pageRowInsets.bottom};
}
