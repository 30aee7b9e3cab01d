#include "UI/ProfileFields/Cells/ProfileIcons.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

UIImage plusIcon()
{
    return iconImage("agood", 22, resvanaBrightBlueColor());
}

UIImage companyIcon(const QString &glyph, double size)
{
    return iconImage(glyph, size, colorWithHexColor(0x005aff));
}
