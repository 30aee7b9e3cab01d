/*
 * Lays out a recommended offer as a vertical stack of lines, each with a title, a price and an
 * optional subtitle. show() starts from an empty stack and adds the room's line, then one for
 * extra beds and one for baby cots where the offer has them. All of them go through addLine(), so
 * they share one arrangement.
 */
#include "UI/Rooms/Recommendations/RecommendationItemView.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationRoomModel.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIView> recommendationPriceRow(const std::shared_ptr<UILabel> &title,
                                               const std::shared_ptr<UILabel> &price)
{
    // The price keeps its full width, so a long title has to give way.
    keepNaturalWidth(*price);
    return rowOf({title, price}, 12, UIStackViewAlignment::FirstBaseline);
}

// The name label is created once and reused by each show(), so a caller may keep the pointer from
// nameLabel() and style it.
RecommendationItemView::RecommendationItemView() : nameLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0))
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setSpacing(10);
}

void RecommendationItemView::show(const RZGroupCellRecommendationRoomModel &room)
{
    // Clears the lines of the offer shown before, which would otherwise stay above the new ones.
    removeArrangedSubviews(*this);

    nameLabel_->setText(room.roomMultiplierText() + room.roomNameText());
    addLine(nameLabel_, prefixBidiForString(room.priceMultiplierText() + room.roomPriceText()), resvanaOrangeColor(),
            room.additionalRoomInformationText());
    // Either entry may be null, and then gets no line. Extra beds come before cots.
    for (const auto &beds : {room.extraBed(), room.babyCot()}) {
        if (beds)
            addExtraBeds(*beds);
    }
}

void RecommendationItemView::addExtraBeds(const RZGroupCellRecommendationExtraBedModel &beds)
{
    const auto title = styledLabel(beds.itemsText(), resvanaBody(), resvanaNavyBlueColor(), 0);
    // Free beds show a text in green instead of a price, and have no subtitle.
    if (beds.isFree())
        addLine(title, beds.freeItemText(), resvanaGreenColor(), {});
    else
        addLine(title, beds.itemsPriceText(), resvanaOrangeColor(), beds.pricePlanText());
}

void RecommendationItemView::addLine(const std::shared_ptr<UILabel> &title, const QString &price,
                                     const QColor &priceColor, const QString &subtitle)
{
    const auto priceLabel = styledLabel(price, systemFontOfScaledSize(14, UIFontWeight::Medium), priceColor);
    const auto subtitleLabel = styledLabel(subtitle, resvanaBodySmallerLight(), QColor(49, 93, 149), 0);
    // A stack view gives no space to a hidden view, so a line without a subtitle has no gap below
    // it.
    subtitleLabel->setHidden(subtitle.isEmpty());
    addArrangedSubview(columnOf({recommendationPriceRow(title, priceLabel), subtitleLabel}, 2));
}
