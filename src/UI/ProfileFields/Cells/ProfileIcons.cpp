#include "UI/ProfileFields/Cells/ProfileIcons.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

UIImage plusIcon()
{
    return imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(22), "agood", resvanaBrightBlueColor()));
}

UIImage companyIcon(const QString &glyph, double size)
{
    return imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(size), glyph, colorWithHexColor(0x005aff)));
}
