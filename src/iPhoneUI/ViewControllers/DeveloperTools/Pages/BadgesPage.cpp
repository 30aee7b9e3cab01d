/*
 * Fills the catalogue sheet with samples of numeric badges, pill images and progress rings. The
 * helpers each open a card with a title and then add their views and buttons to the sheet. The
 * button handlers hold shared pointers to the controls they change, so those stay alive as long as
 * the handlers do. There is no common state beyond the controls themselves and a counter kept
 * inside one handler.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UIToolbar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Badges/MonochromicBadgeIndicator.h"
#include "UI/DesignSystem/Badges/RZBadgeBarButtonItem.h"
#include "UI/DesignSystem/Badges/RZBadgeView.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/Badges/RedShiningBadgeIndicator.h"
#include "UI/DesignSystem/Controls/RZCircularProgressControl.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZShapeView.h"

static void addCounts(CatalogueSheet &sheet)
{
    const auto bar = std::make_shared<UIToolbar>();
    bar->setBarTintColor(resvanaNavyBlueColor());
    bar->setTintColor(Qt::white);
    // Makes a toolbar button whose glyph and badge colour vary while the trailing inset stays the
    // same, so the two samples differ only in what is being compared.
    const auto item = [](const QString &glyph, const QColor &badgeColor) {
        const RZBadgeBarButtonLook look{.iconGlyph = glyph, .badgeColor = badgeColor, .imageExtraTrailingInset = 16};
        return std::make_shared<RZBadgeBarButtonItem>(look);
    };
    const auto messages = item(IconGlyph::envelope, resvanaRedColor());
    const auto notices = item("ricon-bell", resvanaBrightBlueColor());
    messages->view()->setAccessibilityLabel("Messages");
    notices->view()->setAccessibilityLabel("Notices");
    messages->setBadgeValue(3);
    notices->setBadgeValue(128);
    bar->setItems({messages, std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace), notices});

    const auto red = std::make_shared<RedShiningBadgeIndicator>();
    const auto capsule = std::make_shared<MonochromicBadgeIndicator>();
    const auto colored = std::make_shared<MonochromicBadgeIndicator>();
    colored->setFillColor(resvanaYellowColor());
    colored->setTextColor(resvanaNavyBlueColor());
    // The order matters below: the element at index 1, the capsule, gets the long number. The
    // common base type lets one loop and one handler serve three badges of two classes.
    const std::vector<std::shared_ptr<NumericBadgeIndicator>> badges{red, capsule, colored};
    const auto menu = std::make_shared<UIView>();
    // The badges sit 90 apart, at x = 40, 130 and 220, all at y = 18. The capsule starts at 1250
    // to show a number of four digits, the others at 7.
    for (size_t index = 0; index < badges.size(); ++index) {
        badges[index]->setBadgeValue(index == 1 ? 1250 : 7);
        badges[index]->attachBadgeToView(*menu, {40 + 90 * double(index), 18});
    }

    sheet.card("Counts");
    sheet.add(bar, 44);
    sheet.add(menu, 36);
    // The counter starts at 3, the first value of messages, and notices stays 125 ahead: the first
    // tap gives 4 and 129. It lives in this closure, hence mutable, and isn't touched by the other
    // button. The three badges in the menu need no counter, as each adds one to its own value,
    // 1250 becoming 1251.
    sheet.addButton("One more", [messages, notices, badges, count = 3]() mutable {
        ++count;
        messages->setBadgeValue(count, true);
        notices->setBadgeValue(125 + count, true);
        for (const auto &badge : badges)
            badge->setBadgeValue(badge->badgeValue() + 1);
    });
    sheet.addButton("All read", [messages, notices] {
        messages->setBadgeValue(0, true);
        notices->setBadgeValue(0, true);
    });
}

// Adds the segments in the order given and draws them into one image. The RZTubeIcon is gone when
// the function returns; the view is built from the finished image, so later changes need a new
// pill.
static std::shared_ptr<UIView> pill(const std::vector<RZTubeIconItem> &items)
{
    RZTubeIcon pill;
    for (const RZTubeIconItem &item : items)
        pill.addItem(item);
    return std::make_shared<UIImageView>(pill.image());
}

static void addPills(CatalogueSheet &sheet)
{
    // The font comes from the caller because the same field holds either plain text such as "10%"
    // or the name of an icon, which needs the icon font.
    const auto segment = [](const QString &text, const QColor &color, const UIFont &font) {
        return RZTubeIconItem{.iconChar = text, .backgroundColor = color, .iconFont = font, .padding = {0, 5, 0, 5}};
    };
    const UIFont icon = resvanaFontWithSize(12), text = UIFont::boldSystemFont(11);
    sheet.card("Pills");
    sheet.addNamed(
        "Loyalty",
        pill({segment("10%", resvanaNavyBlueColor(), text), segment("breakfast", resvanaBrightBlueColor(), icon)}));
    sheet.addNamed("Deal", pill({segment("ricon-valuedeal", resvanaRedColor(), icon)}));
}

static void addRings(CatalogueSheet &sheet)
{
    const auto guide = std::make_shared<RZCircularProgressControl>(RZProgressSizeCategory::Regular);
    const auto page = std::make_shared<RZCircularProgressControl>(RZProgressSizeCategory::Small);
    guide->setTitle("3");
    guide->setProgress(0.6);
    for (const auto &control : {guide, page}) {
        control->shapeView()->shapeLayer().setFillColor(resvanaGrayColor05());
        // The path is computed from the bounds it is given, so one block draws a fitting disc
        // behind both the regular and the small ring.
        control->shapeView()->setPathBlock([](const QRectF &bounds) {
            QPainterPath disc;
            disc.addEllipse(bounds);
            return disc;
        });
    }
    page->setProgress(0.25);
    sheet.card("Progress");
    sheet.addNamed("City guide", guide);
    sheet.addNamed("Web page", page);
    sheet.addButton("Advance", [guide, page] {
        // Adds a quarter, stops at 1, and starts again from 0 on the tap after that. The guide
        // goes 0.6, 0.85, 1, 0: without the minimum its third value would be 1.1. The page goes
        // 0.25, 0.5, 0.75, 1, 0.
        for (const auto &control : {guide, page})
            control->setProgress(control->progress() < 1 ? std::min(1.0, control->progress() + 0.25) : 0, true);
    });
}

void showBadges(CatalogueSheet &sheet)
{
    addCounts(sheet);
    addPills(sheet);
    addRings(sheet);
}
