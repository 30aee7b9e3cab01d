/*
 * Fills a catalogue sheet with samples of the calendar's parts: day cells in their various styles,
 * date views, an action bar and a whole month. showCalendar runs the helpers in the order in which
 * the cards appear. Each helper opens a card and then adds its views, and the samples use today's
 * date so that they look current.
 */
#include "iPhoneUI/ViewControllers/Calendar/Catalogue/Pages.h"

#include "Core/Support/Dates/Dates.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewDateCell.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarHeaderDatesView.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleActionsView.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

static void addDays(CatalogueSheet &sheet)
{
    using enum RZCalendarDateCellSelectionStyle;
    // Each row has seven styles, like a week. The first shows a plain selection between its two
    // ends, the second the image and dragging variants.
    const std::vector<std::vector<RZCalendarDateCellSelectionStyle>> rows = {
        {Disabled, Today, Default, Weekend, LeftSelected, Between, RightSelected},
        {LeftSelectedImage, Between, RightSelectedImage, Default, LeftDragging, Between, RightDragging},
    };
    sheet.card("Days");
    // Runs on across both rows, so the cells are numbered 1 to 14.
    int number = 0;
    for (const auto &styles : rows) {
        const auto row = std::make_shared<UIStackView>();
        row->setDistribution(UIStackViewDistribution::FillEqually);
        for (const auto style : styles) {
            const auto day = std::make_shared<RZCalendarCollectionViewDateCell>();
            day->setSelectionStyle(style);
            day->dateLabel()->setText(QString::number(++number));
            row->addArrangedSubview(day);
        }
        sheet.add(row, 44);
    }
    const auto withPrice = std::make_shared<RZCalendarCollectionViewDateCell>();
    // Set before the style, because the style picks its font according to this flag.
    withPrice->setUseTwoLinesLayout(true);
    withPrice->setSelectionStyle(Default);
    withPrice->dateLabel()->setText("15\nfrom €89");
    sheet.add(withPrice, 44);
}

static void addDates(CatalogueSheet &sheet)
{
    const QDate today = Calendar::today();
    const auto lastNight = std::make_shared<RZSimpleDateView>(), compact = std::make_shared<RZSimpleDateView>();
    lastNight->setTitle("Last night");
    lastNight->setMarkYesterdayDate(true);
    // Yesterday's date, so that the marking switched on above has something to apply to.
    lastNight->setDate(today.addDays(-1));
    compact->setTitle("Compact");
    compact->setCompactMode(true);
    compact->setDate(today);
    const auto both = std::make_shared<RZCalendarHeaderDatesView>();
    both->setBackgroundColor(resvanaGrayColor05());
    both->updateCheckinDate(today);
    both->updateCheckoutDateText("Choose", resvanaSubtitleMedium(), resvanaBrightBlueColor());
    sheet.card("Dates");
    sheet.addRow({lastNight, compact}, 60);
    sheet.add(both, 64);
}

static void addBar(CatalogueSheet &sheet)
{
    const auto bar = std::make_shared<RZSimpleActionsView>();
    const auto apply = std::make_shared<UIButton>();
    apply->setTitle("Apply");
    apply->setBackgroundColor(resvanaBrightBlueColor());
    bar->setDismissButton(apply);
    bar->disabledLabel()->setText("First choose a day");
    sheet.card("A button that has to wait");
    sheet.add(bar, 76);
    // The handler holds a shared pointer to the bar, so the bar lives as long as the button can be
    // pressed. Each press flips between the active and the waiting state.
    sheet.addButton("Change", [bar] { bar->setDismissButtonActive(!bar->isDismissButtonActive()); });
}

void showCalendar(CatalogueSheet &sheet)
{
    const QDate today = Calendar::today();
    addDays(sheet);
    addDates(sheet);
    addBar(sheet);

    sheet.card("One month");
    const auto month = std::make_shared<RZCalendarDatePicker>(QRectF(0, 0, 311, 280), today, maxCheckinDate(),
                                                              RZCalendarMode::SingleMonth);
    month->setStartDate(today);
    // Gives a stay of three nights, so the sample has both ends and days between them, unless it
    // runs past the end of the month.
    month->setEndDate(today.addDays(3));
    sheet.add(month, 280);
    // The sheet is captured by reference and must outlive its button; the date is copied because
    // the local variable is gone by the time of a press.
    sheet.addButton("All months", [&sheet, today] {
        std::make_shared<RZCalendarDatePickerViewController>(today, maxCheckinDate(), today, today.addDays(3))
            ->presentFrom(sheet);
    });
}
