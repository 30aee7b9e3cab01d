/*
 * Renders the glyph by styling a label that is never put on screen and turning it into the picture
 * of the cell's image view.
 */
#include "UI/Presentation/Cells/IconImage.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

void setIconType(UITableViewCell &cell, const QString &glyph)
{
    const auto tile = labelWithCustomFont(resvanaFontWithSize(15), glyph, Qt::white);
    tile->setFrame({0, 0, 27, 27});
    tile->setBackgroundColor(resvanaNavyBlueColor());
    tile->setTextAlignment(TextAlignment::Center);
    tile->layer()->setCornerRadius(6);
    // Without clipping, the label's background could fill the rounded corners.
    tile->setClipsToBounds(true);
    cell.imageView()->setImage(imageFromIcon(*tile));
}
