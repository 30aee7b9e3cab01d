/*
 * Turns a list of deals and a discount into tags and breaks them into rows of a given width.
 * configure() first reduces its arguments to a Configuration and stops if nothing has changed.
 * Otherwise it stores it, has makeTags() build sized views from it, places them row by row and
 * sets its own height to match. heightWithDeals() runs the same path on a view kept for measuring.
 */
#include "UI/Deals/DealsView.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/ViewUtilities/ViewTree.h"

static std::shared_ptr<UIView> viewForDealType(DealType type)
{
    // DealDiscountView has no icon for this type, so it gets an image of its own. A plain image
    // has no name to read out, so that is set here too.
    if (type == DealType::Lumaro) {
        const auto pill = std::make_shared<UIImageView>(RZLumaroTubeIcon({.discount = true}).image());
        pill->setIsAccessibilityElement(true);
        pill->setAccessibilityLabel(Deal::labelForDealType(type));
        return pill;
    }
    const auto tag = DealDiscountView::discountView(DealDiscountView::Style::Tag);
    tag->setDealType(type);
    return tag;
}

std::vector<std::shared_ptr<UIView>> DealsView::makeTags() const
{
    std::vector<std::shared_ptr<UIView>> tags;
    // Starting with None in the set skips it just like a repeated deal. Smart, Flash, Smart and a
    // sale tag give Smart, Flash, sale, and after the reversal sale, Flash, Smart.
    std::set<DealType> seen{DealType::None};
    for (const DealType type : configuration_->deals) {
        if (seen.insert(type).second)
            tags.push_back(viewForDealType(type));
    }
    if (configuration_->salePercents > 0) {
        const auto sale = std::make_shared<RZSaleTagView>();
        sale->setSalePercents(configuration_->salePercents);
        tags.push_back(sale);
    }
    std::ranges::reverse(tags);
    // configure() reads the widths from the bounds, so the tags must have their sizes before they
    // are returned.
    for (const auto &tag : tags)
        tag->sizeToFit();
    return tags;
}

void DealsView::configure(const std::vector<DealType> &deals, double rackRateDiscount, TextAlignment alignment,
                          double width)
{
    // Resolved before the comparison, so a change of reading direction counts as a new
    // configuration.
    if (alignment == TextAlignment::Natural)
        alignment = isRightToLeft() ? TextAlignment::Right : TextAlignment::Left;
    // The discount loses its fraction and is 0 below the minimum, so changes that wouldn't show in
    // the sale tag don't rebuild the view.
    const Configuration wanted{deals, rackRateDiscount >= minimumSaleTagPercentage ? int(rackRateDiscount) : 0,
                               alignment, width, ResvanaI18N::currentLanguageCode().code()};
    // The new configuration must be stored before makeTags(), which reads it from the member.
    if (std::exchange(configuration_, wanted) == wanted)
        return;
    removeAllSubviews(*this);

    constexpr double gap = 10, rowHeight = 20, rowSpacing = 4;
    const double leadingShare = alignment == TextAlignment::Right ? 1 : alignment == TextAlignment::Center ? 0.5 : 0;
    const std::vector<std::shared_ptr<UIView>> tags = makeTags();
    double top = 0;
    for (auto next = tags.begin(); next != tags.end(); top += rowHeight + rowSpacing) {
        // The first tag of a row always fits.
        double rowWidth = (*next)->bounds().width();
        auto rowEnd = next + 1;
        // With a width of 260, tags of 100 and 80 take 190 with their gap. A third of 70 would
        // make 270, so it starts the next row. A tag that would fill the width exactly moves down
        // too.
        for (; rowEnd != tags.end() && rowWidth + gap + (*rowEnd)->bounds().width() < width; ++rowEnd)
            rowWidth += gap + (*rowEnd)->bounds().width();
        // The share is the part of the unused width that goes to the left of the row: none, half
        // or all of it.
        for (double left = std::floor((width - rowWidth) * leadingShare); next != rowEnd; ++next) {
            (*next)->setFrame({QPointF(left, top), (*next)->bounds().size()});
            addSubview(*next);
            left += (*next)->bounds().width() + gap;
        }
    }
    // The last row has no spacing below it, so two rows are 2 * 24 - 4 = 44 high.
    setFrame({frame().topLeft(), QSizeF(width, top - rowSpacing)});
}

double DealsView::heightWithDeals(const std::vector<DealType> &deals, double rackRateDiscount, double width)
{
    const auto &sizing = singleton([] { return std::make_shared<DealsView>(); });
    // Any alignment would do, since it moves tags only sideways. Repeated questions with the same
    // values return early in configure() and read the height already set.
    sizing->configure(deals, rackRateDiscount, TextAlignment::Center, width);
    return sizing->frame().height();
}
