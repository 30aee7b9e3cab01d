/*
 * Lets the user compare the months of a year and choose one, with a tile for each, details of the
 * chosen one and a switch between °C and °F. A tap goes through setMonth(), which stores month_,
 * marks the tiles and rebuilds the details; monthChanged is called last, so the owner finds
 * everything up to date. The switch only writes the shared setting, and the observer of that
 * setting redraws the tiles.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/MonthPicker.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/RUISegmentedControl.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/City/MonthTile.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/SectionTitle.h"

static constexpr int mostLevels = 5;

// Five dots, some of them filled.
static std::shared_ptr<UIView> levelDots(int level)
{
    constexpr double size = 8;
    std::vector<std::shared_ptr<UIView>> dots;
    for (int dot = 0; dot < mostLevels; ++dot) {
        dots.push_back(std::make_shared<UIView>());
        dots.back()->layer()->setCornerRadius(size / 2);
        // Dots below the level are filled, green up to level 3 and orange above it. Level 4 gives
        // four orange dots and a grey one.
        dots.back()->setBackgroundColor(dot >= level    ? resvanaGrayColor04()
                                            : level > 3 ? resvanaOrangeColor()
                                                        : resvanaGreenColor());
        activate({dots.back()->width() == size, dots.back()->height() == size});
    }
    return rowOf(dots, 4, UIStackViewAlignment::Center);
}

static std::shared_ptr<UIView> factRow(const QString &icon, const QString &name, const std::shared_ptr<UIView> &value,
                                       const QString &spokenValue)
{
    const auto glyph = labelWithCustomFont(resvanaFontWithSize(16), icon, resvanaGrayColor());
    glyph->setTextAlignment(TextAlignment::Center);
    activate({glyph->width() == 22});
    keepNaturalWidth(*value);
    auto row = rowOf({glyph, styledLabel(name, resvanaSubtitle(), resvanaGrayColor01()), value}, 8,
                     UIStackViewAlignment::Center);
    // The row is read out as one element, because dots have no text of their own; spokenValue puts
    // them into words.
    row->setIsAccessibilityElement(true);
    row->setAccessibilityLabel(name + listSeparator() + spokenValue);
    return row;
}

static std::shared_ptr<UIView> levelRow(const QString &icon, const TranslationTag &name, qint64 level)
{
    constexpr TranslationTag levels[] = {"ios_city_page_level_1"_tag, "ios_city_page_level_2"_tag,
                                         "ios_city_page_level_3"_tag, "ios_city_page_level_4"_tag,
                                         "ios_city_page_level_5"_tag};
    // Levels outside the scale move to its nearest end, so 0 becomes 1 and 9 becomes 5, and known
    // - 1 is a valid index below. Clamping comes before the conversion to int, so a huge number
    // can't wrap around.
    const int known = int(std::clamp<qint64>(level, 1, mostLevels));
    return factRow(icon, translatedStringForTag(name), levelDots(known), translatedStringForTag(levels[known - 1]));
}

QDate firstDayIn(int month)
{
    const QDate today = Calendar::today();
    // The first of the current month may be over, so today is used instead. In October, month 11
    // gives 1 November of this year and month 3 gives 1 March of the next.
    if (month == today.month())
        return today;
    return {month < today.month() ? today.year() + 1 : today.year(), month, 1};
}

MonthPicker::MonthPicker(const RZJSONList<RZJSONDestinationWhenToVisitDataPoint> &months, int month)
    : months_(months), title_(styledLabel(resvanaTitleMedium(), resvanaGrayColor01())),
      best_(badgeLabel(resvanaBodySmallMedium(), resvanaOrangeColor(), {3, 7, 3, 7}, 4)),
      weather_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)), facts_(columnOf({}, 8)),
      scale_(std::make_shared<RUISegmentedControl>(QStringList{"°C", "°F"}, RUISegmentedControlStyleLightBlue)),
      month_(month)
{
    constexpr size_t monthsInRow = 6;
    constexpr double gap = 6, tileHeight = 54;
    std::vector<std::shared_ptr<UIView>> rows;
    // Tiles are made in the order of months_, so the tile at index i is month i + 1, and
    // showMonths() relies on that. Twelve months give two rows of six.
    for (size_t first = 0; first < months_.size(); first += monthsInRow) {
        std::vector<std::shared_ptr<UIView>> row;
        for (size_t i = first; i < std::min(first + monthsInRow, months_.size()); ++i) {
            tiles_.push_back(std::make_shared<MonthTile>());
            // The owner must set monthChanged before the first tap, as calling an empty
            // std::function throws.
            tiles_.back()->onTap([this, month = int(i) + 1] {
                setMonth(month);
                monthChanged();
            });
            activate({tiles_.back()->height() == tileHeight});
            row.push_back(tiles_.back());
        }
        const auto line = rowOf(row, gap);
        line->setDistribution(UIStackViewDistribution::FillEqually);
        rows.push_back(line);
    }
    scale_->on(ValueChanged,
               [this] { RZSettings::shared()->setUseFahrenheit(scale_->selectedSegmentIndex() == 1, "city_page"); });
    // The details hold no temperature, so a change of unit needs only showMonths().
    unitChanges_ = RZSettings::shared()->observe("useFahrenheit", [this] { showMonths(); });
    keepNaturalWidth(*scale_);
    keepNaturalWidth(*title_);
    showTranslation(*best_, "ios_city_page_best_month");
    const auto heading = rowOf({sectionTitle(translatedStringForTag("ios_city_page_when_to_go")), scale_}, 12,
                               UIStackViewAlignment::Center);
    // The empty view after the badge takes up the spare width, which keeps the title and the badge
    // together.
    addFillingSubview(
        *this,
        columnOf(
            {heading, columnOf(rows, gap),
             columnOf({rowOf({title_, best_, std::make_shared<UIView>()}, 8, UIStackViewAlignment::Center), weather_},
                      2),
             facts_},
            12));
    showMonths();
    showDetails();
}

void MonthPicker::setMonth(int month)
{
    month_ = month;
    showMonths();
    showDetails();
}

void MonthPicker::showMonths()
{
    // The switch is set here as well, so that it follows a change of the unit made elsewhere.
    scale_->setSelectedSegmentIndex(RZSettings::shared()->useFahrenheit() ? 1 : 0);
    for (size_t i = 0; i < tiles_.size(); ++i) {
        tiles_[i]->setSelected(int(i) + 1 == month_);
        tiles_[i]->show(*months_[i]);
    }
}

void MonthPicker::showDetails()
{
    // month_ counts from 1 and must be within the list, as at() throws otherwise.
    const RZJSONDestinationWhenToVisitDataPoint &month = *months_.at(size_t(month_ - 1));
    title_->setText(startingWithCapital(month.month_name));
    best_->setHidden(!month.is_best_month);
    showOrHide(*weather_, month.weather_description);
    // The rows are made anew for each month, because the rain row is there for some months and not
    // for others.
    removeArrangedSubviews(*facts_);
    facts_->addArrangedSubview(levelRow("ricon-tag", "ios_city_page_prices"_tag, month.price));
    facts_->addArrangedSubview(levelRow("ricon-users", "ios_city_page_crowds"_tag, month.busy));
    // Only a missing amount leaves the row out; 0 is shown, and 12.6 becomes 13.
    if (month.prec_month) {
        const QString rain =
            translatedStringForTag("ios_city_page_rain_amount", QString::number(qRound(*month.prec_month)));
        facts_->addArrangedSubview(factRow("ricon-shower", translatedStringForTag("ios_city_page_rain"),
                                           styledLabel(rain, resvanaSubtitle(), resvanaGrayColor01()), rain));
    }
}
