/*
 * Turns the PriceSummary of a reservation into a column of text: the rooms, then the extras, then
 * the charges, and the total below a separator. The sums and their formatting come ready from the
 * summary; this code only chooses colors, fonts and order. Everything is built in the constructor,
 * so a changed reservation needs a new view.
 */
#include "UI/Confirmation/Sections/Info/RoomReservationPricesView.h"

#include "Core/Confirmation/Summary/PriceSummary.h"
#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"

static std::shared_ptr<UILabel> trailingPriceText(const AttributedString &text, const UIFont &font,
                                                  const QColor &color = resvanaNavyBlueColor())
{
    auto label = confirmationLabel(text, font, color);
    label->setTextAlignment(trailingAlignment(*label));
    return label;
}

static std::shared_ptr<UIView> pricedLine(const std::shared_ptr<UILabel> &description, const QString &price,
                                          const QColor &priceColor)
{
    const auto amount = trailingPriceText(price, resvanaBody(), priceColor);
    amount->setNumberOfLines(1);
    // The amount keeps one line at its natural width, so a long description has to give way, not
    // the price.
    keepNaturalWidth(*amount);
    return rowOf({description, amount}, 12, UIStackViewAlignment::Top);
}

RoomReservationPricesView::RoomReservationPricesView(const RZCompletedResvana &resvana)
{
    const PriceSummary summary(resvana);
    const QColor navy = resvanaNavyBlueColor();
    const auto lines = columnOf({}, 6);
    for (const PriceSummary::RoomLine &room : summary.rooms) {
        // A cancelled room stays in the list, with its title in red and its price in gray.
        const auto title = confirmationLabel(prefixBidiForString(room.title), resvanaBodyBold(),
                                             room.isCancelled ? resvanaRedColor() : navy);
        lines->addArrangedSubview(pricedLine(title, room.price, room.isCancelled ? resvanaGrayColor03() : navy));
    }
    for (const PriceSummary::AddonLine &addon : summary.addons) {
        // The formula goes on a second line below the bold name. If it is empty, the line break is
        // left out too, and only the name remains.
        const auto text =
            emphasizingPart(joinedNonEmpty({addon.name, addon.formula}, "\n"), addon.name, {.font = resvanaBodyBold()});
        lines->addArrangedSubview(pricedLine(confirmationLabel(text, resvanaBody()), addon.price, navy));
    }
    // A charge is a single text without a separate amount, so it gets the full width and no price
    // column.
    for (const QString &charge : summary.charges)
        lines->addArrangedSubview(confirmationLabel(charge, resvanaBody()));

    const auto note = trailingPriceText(summary.currencyNote, resvanaBubble());
    // A stack view gives no room to hidden views, so without a note the spacing of 2 goes as well.
    note->setHidden(summary.currencyNote.isEmpty());
    const auto total = columnOf({trailingPriceText(summary.total, resvanaExtraLargeBold()), note}, 2);
    // The margins leave 12 between the last line and the separator, and 8 between the separator
    // and the total.
    addArrangedSubview(
        separatedColumn({withMargins(lines, {0, 0, 12, 0}), withMargins(total, {8, 0, 0, 0})}, sectionBorderColor));
}
