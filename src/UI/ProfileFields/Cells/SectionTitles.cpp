#include "UI/ProfileFields/Cells/SectionTitles.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

void styleSectionHeader(UIView &header, const RZUserProfilePalette &palette)
{
    styleSectionFooter(header, palette);
    auto *view = dynamic_cast<UITableViewHeaderFooterView *>(&header);
    if (view && palette.sectionHeaderFont)
        view->textLabel()->setFont(*palette.sectionHeaderFont);
}

void styleSectionFooter(UIView &footer, const RZUserProfilePalette &palette)
{
    auto *view = dynamic_cast<UITableViewHeaderFooterView *>(&footer);
    if (view && palette.sectionHeaderColor)
        view->textLabel()->setTextColor(*palette.sectionHeaderColor);
}
