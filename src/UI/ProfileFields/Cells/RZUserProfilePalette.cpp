#include "UI/ProfileFields/Cells/RZUserProfilePalette.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZUserProfilePalette::RZUserProfilePalette()
    : cellOuterBorderColor(QColor::fromRgbF(0.84f, 0.84f, 0.84f)),
      cellInnerBorderColor(QColor::fromRgbF(0.96f, 0.96f, 0.96f))
{
}

RZUserProfileOndrevoPalette::RZUserProfileOndrevoPalette()
{
    cellCardMargin = 0;
    fieldCellHeight = 58;
    cellSeparatorInset = {0, 16, 0, 0};
    cellOuterBorderColor = cellInnerBorderColor = Qt::transparent;
    tableViewSeparatorColor = resvanaGrayColor03();
    fieldPlaceholderColor = resvanaNavyBlueColor04();
    fieldTitleColor = resvanaGrayColor03();
    fieldTextColor = cellTitleColor = cellSubtitleColor = switchCellTitleColor = resvanaGrayColor01();
    sectionHeaderColor = resvanaGrayColor02();
    sectionHeaderFont = resvanaBodyMedium();
}

std::vector<std::pair<QString, QColor>> RZUserProfilePalette::namedColors() const
{
    return {{"Outer border", cellOuterBorderColor},
            {"Inner border", cellInnerBorderColor},
            {"Separator", tableViewSeparatorColor},
            {"Placeholder", fieldPlaceholderColor},
            {"Field title", fieldTitleColor},
            {"Field text", fieldTextColor},
            {"Title", cellTitleColor},
            {"Subtitle", cellSubtitleColor}};
}
