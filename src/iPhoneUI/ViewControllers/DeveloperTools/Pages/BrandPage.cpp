/*
 * Shows the palette and the text styles of the design system on the catalogue sheet. Colours come
 * first, as one named row of tiles for each family, then a list of labels, each set in the font it
 * names. Both parts are driven by local tables, so a new colour or font needs only a new table
 * entry.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void addColours(CatalogueSheet &sheet)
{
    // Each family is listed in the same order: 01, the colour without a number, then 02 to 05.
    // Keeping to it puts the same shade in the same column of every row, so families can be
    // compared downwards.
    const std::pair<QString, std::vector<QColor>> families[] = {
        {"Navy blue",
         {resvanaNavyBlueColor01(), resvanaNavyBlueColor(), resvanaNavyBlueColor02(), resvanaNavyBlueColor03(),
          resvanaNavyBlueColor04(), resvanaNavyBlueColor05()}},
        {"Bright blue",
         {resvanaBrightBlueColor01(), resvanaBrightBlueColor(), resvanaBrightBlueColor02(), resvanaBrightBlueColor03(),
          resvanaBrightBlueColor04(), resvanaBrightBlueColor05()}},
        {"Yellow",
         {resvanaYellowColor01(), resvanaYellowColor(), resvanaYellowColor02(), resvanaYellowColor03(),
          resvanaYellowColor04(), resvanaYellowColor05()}},
        {"Green",
         {resvanaGreenColor01(), resvanaGreenColor(), resvanaGreenColor02(), resvanaGreenColor03(),
          resvanaGreenColor04(), resvanaGreenColor05()}},
        {"Orange",
         {resvanaOrangeColor01(), resvanaOrangeColor(), resvanaOrangeColor02(), resvanaOrangeColor03(),
          resvanaOrangeColor04(), resvanaOrangeColor05()}},
        {"Red",
         {resvanaRedColor01(), resvanaRedColor(), resvanaRedColor02(), resvanaRedColor03(), resvanaRedColor04(),
          resvanaRedColor05()}},
        {"Grey",
         {resvanaGrayColor01(), resvanaGrayColor(), resvanaGrayColor02(), resvanaGrayColor03(), resvanaGrayColor04(),
          resvanaGrayColor05()}},
    };
    sheet.card("Colours");
    for (const auto &[name, colors] : families) {
        // A new list for each family, since it is moved into the row below. Six colours give six
        // tiles, which share a row 32 high.
        std::vector<std::shared_ptr<UIView>> tiles;
        for (const QColor &color : colors) {
            tiles.push_back(std::make_shared<UIView>());
            tiles.back()->setBackgroundColor(color);
            tiles.back()->layer()->setCornerRadius(6);
        }
        // The name has to be added before the tiles to stand above them, as the sheet is filled in
        // the order of the calls.
        sheet.note(name);
        sheet.addRow(std::move(tiles), 32);
    }
}

static void addType(CatalogueSheet &sheet)
{
    const std::pair<QString, UIFont> fonts[] = {
        {"Heading 4", resvanaHeading4Light()},
        {"Heading 3", resvanaHeading3()},
        {"Heading 2", resvanaHeading2()},
        {"Heading 1", resvanaHeading1()},
        {"Title", resvanaTitle()},
        {"Subtitle", resvanaSubtitle()},
        {"Body", resvanaBody()},
        {"Small", resvanaBodySmall()},
        {"Smallest", resvanaSmallest()},
    };
    sheet.card("Type");
    // The name doubles as the sample text, so a label shows its style without a separate caption.
    for (const auto &[name, font] : fonts)
        sheet.add(CatalogueSheet::label(name, font, resvanaNavyBlueColor01()));
}

void showBrand(CatalogueSheet &sheet)
{
    addColours(sheet);
    addType(sheet);
}
