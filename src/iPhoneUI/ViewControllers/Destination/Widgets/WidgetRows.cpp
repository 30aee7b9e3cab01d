/*
 * Makes table rows by placing a view inside a cell with margins. Heading and link rows start from
 * makeWidgetRow and then change the traits and selection that differ.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UITableViewCell> makeWidgetRow(const std::shared_ptr<UIView> &content, const UIEdgeInsets &margins)
{
    const auto row = std::make_shared<UITableViewCell>();
    row->setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*row->contentView(), content, margins);
    return row;
}

std::shared_ptr<UITableViewCell> makeHeadingRow(const QString &text)
{
    const auto label = styledLabel(text, resvanaBody(), resvanaGrayColor(), 0);
    // The smaller margin below, 8 against 14 above, ties the heading to the rows that follow it.
    const auto row = makeWidgetRow(label, {14, 20, 8, 20});
    row->setAccessibilityTraits(TraitHeader);
    return row;
}

std::shared_ptr<UITableViewCell> makeLinkRow(const QString &text)
{
    const auto label = styledLabel(text, resvanaSubtitle(), resvanaBrightBlueColor(), 0);
    const auto row = makeWidgetRow(label, {13, 20, 13, 10});
    // makeWidgetRow has switched the selection style off, so a row meant for tapping has to switch
    // it on again.
    row->setSelectionStyle(UITableViewCellSelectionStyle::Default);
    row->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    row->setAccessibilityTraits(TraitButton);
    return row;
}
