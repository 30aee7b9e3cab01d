/*
 * Shows a suggestion as blue text with a disclosure arrow, wrapped over as many lines as it needs,
 * below a hairline at the cell's top edge.
 */
#include "iPhoneUI/ViewControllers/Results/List/MoreSuggestionCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

MoreSuggestionCell::MoreSuggestionCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier)
{
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    textLabel()->setTextColor(resvanaBrightBlueColor());
    textLabel()->setNumberOfLines(0);
    const auto hairline = std::make_shared<RZSeparatorView>();
    addConstrainedSubviews(*this, {hairline});
    // Only the position and width are constrained here; the height is left to the separator view.
    activate({
        hairline->top() == top(),
        hairline->leading() == leading(),
        hairline->trailing() == trailing(),
    });
}

void MoreSuggestionCell::setTitle(const QString &title)
{
    textLabel()->setFont(resvanaHeader2());
    textLabel()->setText(title);
}
