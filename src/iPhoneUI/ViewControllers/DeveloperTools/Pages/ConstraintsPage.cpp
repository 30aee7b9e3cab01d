/*
 * Demonstrates three layout behaviours on the catalogue sheet: a label that gives way to its
 * neighbour, a text that opens and closes, and the ways a stack view spreads its tiles. Two of the
 * cards have a button that changes the layout while it is on screen. Their handlers keep plain
 * pointers to the labels, so they count on the sheet keeping those views alive.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void addCompressibleRow(CatalogueSheet &sheet)
{
    const auto name = CatalogueSheet::label("Hotel Krone", resvanaSystemSeventeen(), resvanaGrayColor01());
    const auto price = CatalogueSheet::label("€ 199", resvanaBoldParagraph(), resvanaNavyBlueColor());
    name->setNumberOfLines(1);
    // When the row is too narrow for both texts, the one with the lower resistance shrinks. The
    // price keeps its default priority and so stays whole, while the name, limited to one line, is
    // cut off instead of wrapping.
    name->setContentCompressionResistancePriority(UILayoutPriorityDefaultLow, UILayoutConstraintAxis::Horizontal);
    const auto row = std::make_shared<UIView>();
    addConstrainedSubviews(*row, {name, price});
    // The gap is at least 8, not exactly 8: with a short name the price stays at the right edge
    // and the space between them grows. The name alone sets the height of the row, and the price
    // is aligned to its baseline because the fonts differ.
    activate({
        name->leading() == row->leading(),
        price->leading() >= name->trailing() + 8,
        price->trailing() == row->trailing(),
        name->top() == row->top(),
        name->bottom() == row->bottom(),
        price->lastBaseline() == name->lastBaseline(),
    });

    sheet.card("The name is truncated, the price isn't");
    sheet.add(row);
    sheet.addButton("Another name", [name = name.get()] {
        // The length tells which name is showing: the short one has 11 characters and the long one
        // 45, so 20 separates them. Other names must stay on their sides of that limit.
        const bool isShort = name->text().size() < 20;
        name->setText(isShort ? "Hotel Krone on the Long Bridge over the River" : "Hotel Krone");
    });
}

static void addCardThatOpens(CatalogueSheet &sheet)
{
    const QString conditions = "Free cancellation until two days before arrival. Breakfast from seven to ten.";
    const auto details = CatalogueSheet::label(conditions, resvanaSubtitle(), resvanaGrayColor01());
    // Hidden before it is added, so that the card starts closed.
    details->setHidden(true);
    sheet.card("A card that opens");
    sheet.note("The views below move down.");
    sheet.add(details);
    sheet.addButton("Conditions", [details = details.get()] {
        // The block refers to the handler's own variables, so it must run before the handler
        // returns.
        UIView::animate(0.3, [&] { details->setHidden(!details->isHidden()); });
    });
}

static void addDistributions(CatalogueSheet &sheet)
{
    using enum UIStackViewDistribution;
    const std::pair<QString, UIStackViewDistribution> distributions[] = {
        {"Equal widths", FillEqually}, {"Equal gaps", EqualSpacing}, {"Equal distances", EqualCentering}};
    sheet.card("Distributions");
    for (const auto &[name, distribution] : distributions) {
        const auto row = std::make_shared<UIStackView>();
        row->setDistribution(distribution);
        row->setSpacing(8);
        // With 300 to fill, equal widths make each tile (300 - 2 * 8) / 3, about 94.7. Equal gaps
        // keep the widths, 170 in sum, and leave two gaps of 65. Equal distances put the centres
        // at 15, 145 and 275, so the gaps become 70 and 60.
        for (const double width : {30, 90, 50}) {
            const auto tile = std::make_shared<UIView>();
            tile->setBackgroundColor(resvanaBrightBlueColor());
            tile->layer()->setCornerRadius(6);
            row->addArrangedSubview(tile);
            // The width is a wish and not a requirement. FillEqually has to override it, and a
            // required width of 30 next to one of 90 would contradict equal widths.
            activate({(tile->width() == width).withPriority(UILayoutPriorityDefaultHigh)});
        }
        sheet.note(name);
        sheet.add(row, 28);
    }
}

void showConstraints(CatalogueSheet &sheet)
{
    addCompressibleRow(sheet);
    addCardThatOpens(sheet);
    addDistributions(sheet);
}
