/*
 * Shows a clock icon and, beside it, lines made of a day and its hours. The constructor creates
 * the labels and decides their fonts and colours; arrange later gives them their frames. A place
 * without denormalized hours gets neither icon nor lines, and arrange relies on that pairing.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursView.h"

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideLabel.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursTexts.h"

#include <QLocale>

static constexpr double openingHoursFontSize = 14;

OpeningHoursView::OpeningHoursView(const RZGuideLocation &place)
{
    const QColor open(69, 140, 221), plain(126, 138, 150);
    if (!place.denormalizedOpeningHours)
        return;
    // The denormalized hours decide whether the place is always open and whether it is open now.
    // The lines below come from the numeric hours instead, with an empty week if there are none.
    const bool isAlwaysOpen = place.denormalizedOpeningHours->isAlwaysOpen();
    icon_ =
        labelWithCustomFont(resvanaFontWithSize(openingHoursFontSize), IconGlyph::clock, isAlwaysOpen ? open : plain);
    addSubview(icon_);
    if (isAlwaysOpen) {
        // The empty day makes the column of days zero wide, so that arrange puts the text right
        // after the icon.
        addLine({}, place.openingHoursString, resvanaSans(), open);
        return;
    }

    const QLocale locale(currentLanguageLocale());
    const int today = Calendar::today().dayOfWeek();
    const QColor todaysColor = checkIsOpen(place.denormalizedOpeningHours) ? open : plain;
    for (int day = 1; day <= 7; ++day) {
        QString name = locale.standaloneDayName(day, QLocale::ShortFormat);
        for (const QString &hours : openingHoursOnDay(place.numericOpeningHours.value_or(WeeklyHours()), day))
            addLine(std::exchange(name, QString()), hours, day == today ? resvanaSansSemiBold() : resvanaSans(),
                    day == today ? todaysColor : plain);
    }
}

void OpeningHoursView::addLine(const QString &day, const QString &hours, const UIFont &font, const QColor &color)
{
    const Line line{std::make_shared<GuideLabel>(), std::make_shared<GuideLabel>()};
    line.day->setText(day);
    line.hours->setText(hours);
    for (const auto &label : {line.day, line.hours}) {
        label->setFont(fontOfScaledSize(font.fontDescriptor(), openingHoursFontSize));
        label->setTextColor(color);
        addSubview(label);
    }
    lines_.push_back(line);
}

QSizeF OpeningHoursView::arrange(const FrameLayout &layout) const
{
    // Without lines there is no icon either, so this return also protects the use of icon_ below.
    if (lines_.empty())
        return {layout.width(), 0};
    constexpr double gap = 10;
    const double lineHeight = scaledFontSizeForSize(20);
    // The icon is centred on the first line, at half its height, and the texts start after its
    // right edge.
    const double start = layout.placeCentered(*icon_, layout.width() * 0.05, lineHeight / 2).right() + gap;
    double daysWidth = 0;
    for (const Line &line : lines_)
        daysWidth = std::max(daysWidth, FrameLayout::fittingSize(*line.day).width());
    // The widest day sets where all hours begin: with a start of 40 and a widest day of 30 they
    // begin at 80. If no line names a day, the second gap is dropped too.
    const double hoursStart = daysWidth > 0 ? start + daysWidth + gap : start;
    double y = 0;
    for (const Line &line : lines_) {
        layout.place(*line.day, {start, y, daysWidth, lineHeight});
        layout.place(*line.hours, {hoursStart, y, layout.width() - hoursStart, lineHeight});
        y += lineHeight;
    }
    return {layout.width(), y + 2};
}
