/*
 * Shows how labels deal with different scripts, with mixed attributes in one text, and with a name
 * too long for its line. The three helpers are independent of one another; showTexts calls them in
 * the order in which their cards appear.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static void addLanguages(CatalogueSheet &sheet)
{
    // Much the same sentence in eight languages. Arabic and Hebrew run from right to left, while
    // Japanese and Chinese have no spaces between words, so their lines must be able to break
    // between characters. Cyrillic and the accented letters also put the font to the test.
    const struct
    {
        const char *language, *text;
    } texts[] = {
        {"English", "A quiet room above the old harbour, breakfast included."},
        {"Deutsch", "Ein ruhiges Zimmer über dem alten Hafen, Frühstück inbegriffen."},
        {"Français", "Une chambre calme au-dessus du vieux port, petit-déjeuner compris."},
        {"Русский", "Тихий номер над старой гаванью, завтрак включён."},
        {"العربية", "غرفة هادئة تطل على الميناء القديم، مع وجبة الإفطار."},
        {"עברית", "חדר שקט מעל הנמל הישן, ארוחת בוקר כלולה."},
        {"日本語", "古い港を見下ろす静かな部屋、朝食付き。"},
        {"中文", "俯瞰老港口的安静客房，含早餐。"},
    };
    sheet.card("Languages");
    for (const auto &[language, text] : texts) {
        sheet.add(columnOf({CatalogueSheet::label(language, resvanaBodySmallerLight(), resvanaGrayColor()),
                            CatalogueSheet::label(text, resvanaSubtitle(), resvanaGrayColor01())},
                           2));
    }
}

static void addPrice(CatalogueSheet &sheet)
{
    // One text made of four runs, each with its own attributes. The blanks between the runs belong
    // to the strings, so keep them when changing a text. Only the new price sets a font of its
    // own.
    AttributedString price("€ 240", {.color = resvanaGrayColor(), .strikethrough = true});
    price.append({" € 199", {.font = UIFont::boldSystemFont(24), .color = resvanaNavyBlueColor()}});
    price.append({" for two nights, ", {.color = resvanaGrayColor01()}});
    price.append({"terms", {.color = resvanaBrightBlueColor(), .underline = true}});
    // Created without text, since the attributed text set next brings its own.
    const auto label = CatalogueSheet::label({}, resvanaSubtitle(), resvanaGrayColor01());
    label->setAttributedText(price);

    sheet.card("Attributes");
    sheet.add(label);
}

static void addLongNames(CatalogueSheet &sheet)
{
    sheet.card("Too long for one line");
    const QString name = "Grand Hotel of the Four Winds and the Seven Seas";
    // Tail cuts the end of the name and Middle keeps both ends, with an ellipsis for what is
    // missing. The label is held to one line for this, as the name would otherwise have room to
    // wrap.
    for (const LineBreakMode mode : {LineBreakMode::TruncatingTail, LineBreakMode::TruncatingMiddle}) {
        const auto label = CatalogueSheet::label(name, resvanaSystemSeventeen(), resvanaGrayColor01());
        label->setNumberOfLines(1);
        label->setLineBreakMode(mode);
        sheet.add(label);
    }
    const auto shrinking = CatalogueSheet::label(name, resvanaSystemSeventeen(), resvanaGrayColor01());
    shrinking->setNumberOfLines(1);
    // Sets the floor for shrinking: the text may go down to half its font size and no further.
    shrinking->setMinimumScaleFactor(0.5);
    sheet.add(shrinking);
}

void showTexts(CatalogueSheet &sheet)
{
    addLanguages(sheet);
    addPrice(sheet);
    addLongNames(sheet);
}
