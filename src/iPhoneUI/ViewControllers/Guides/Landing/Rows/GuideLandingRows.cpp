#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/GuideLandingRows.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/GuideGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/GuideHotelView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageDetailDisclosureTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageHeaderTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZKGuideLandingPageWeatherTableViewCell.h"

namespace {

struct SectionTexts
{
    QChar glyph;
    TranslationTag title, subtitle, analyticsLabel;
};

SectionTexts textsOf(GuideSection section)
{
    switch (section) {
    case GuideSection::PracticalInformation:
        return {GuideGlyph::practicalInformation, "ios_guides_lp_practical_tips_header"_tag,
                "ios_guides_lp_practical_tips_text"_tag, "ios_welcome_need_to_know"_tag};
    case GuideSection::Transport:
        return {GuideGlyph::transport, "ios_guides_lp_transport_header"_tag, "ios_guides_lp_transport_text"_tag,
                "ios_welcome_transport"_tag};
    case GuideSection::Restaurants:
        return {GuideGlyph::restaurants, "ios_guides_lp_restaurants_header"_tag, "ios_guides_lp_restaurants_text"_tag,
                "ios_welcome_restaurants"_tag};
    case GuideSection::Districts:
        return {GuideGlyph::districts, "ios_guides_lp_districts_header_v1"_tag, "ios_guides_lp_districts_text_v1"_tag,
                "ios_welcome_districts_v1"_tag};
    case GuideSection::SavedPlaces:
        return {GuideGlyph::savedPlaces, "ios_guides_savedplaces_name"_tag, "ios_guides_lp_savedplaces_header"_tag,
                "ios_guides_savedplaces_name"_tag};
    default: Q_UNREACHABLE(); // has no row of its own
    }
}

std::shared_ptr<UITableViewCell> cellWith(const std::shared_ptr<UIView> &content, double margin)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*cell->contentView(), content, {margin, margin, margin, margin});
    return cell;
}

std::shared_ptr<UIView> hotelView(const CityGuide &guide)
{
    return std::make_shared<GuideHotelView>(guide,
                                            GuideHotelView::Style{56, resvanaHeading2Light(), resvanaSubtitleLight(),
                                                                  Qt::white, QColor(255, 255, 255, 128)});
}

std::shared_ptr<UIView> descriptionView(const CityGuide &guide)
{
    const auto header = styledLabel("ios_guides_lp_blurb_header"_tag, resvanaTitleLight(), Qt::white, 0);
    const auto description =
        styledLabel(guide.content->overview.cityShortDescription, resvanaSubtitleLight(), Qt::white, 0);
    return columnOf({header, description}, 10);
}

} // namespace

GuideLandingRows::GuideLandingRows(const CityGuide &guide, const std::shared_ptr<UITableView> &table,
                                   const std::shared_ptr<UIView> &offlineMap, Actions actions)
    : cityGuide_(guide), table_(table), actions_(std::move(actions)),
      savedPlacesRow_(sectionRow(GuideSection::SavedPlaces)),
      weatherCell_(std::make_shared<RZKGuideLandingPageWeatherTableViewCell>())
{
    constexpr double margin = 16;
    if (offlineMap)
        dataOrder_.push_back({cellWith(offlineMap, 0)});
    dataOrder_.push_back({makeHeaderCell()});
    if (guide.resvana && !guide.isSuburbGuide())
        dataOrder_.push_back({cellWith(hotelView(guide), margin), [this] { actions_.showMap(true); }});
    dataOrder_.push_back({weatherCell_});
    dataOrder_.push_back({cellWith(descriptionView(guide), margin)});
    for (const auto section : {GuideSection::PracticalInformation, GuideSection::Transport, GuideSection::Restaurants})
        dataOrder_.push_back(sectionRow(section));
    if (!guide.content->districts.empty())
        dataOrder_.push_back(sectionRow(GuideSection::Districts));

    savedPlacesChanges_ = guide.savedPlaces->observe("savedPlaces", [this] { showOrHideSavedPlaces(); });
    showOrHideSavedPlaces();
    retrieveWeatherInfo();
}

GuideLandingRows::Row GuideLandingRows::sectionRow(GuideSection section) const
{
    const SectionTexts texts = textsOf(section);
    return {std::make_shared<RZGuideLandingPageDetailDisclosureTableViewCell>(
                texts.glyph, translatedStringForTag(texts.title),
                translatedStringForTag(texts.subtitle, cityGuide_.city.cityName)),
            [this, section, label = texts.analyticsLabel] {
                actions_.showSection(section);
                GoogleAnalyticsHelper::trackEvent("tap", "Cityguide Menu", translatedStringForTag(label));
            }};
}

std::shared_ptr<UITableViewCell> GuideLandingRows::makeHeaderCell() const
{
    return std::make_shared<RZGuideLandingPageHeaderTableViewCell>(
        cityGuide_,
        RZGuideLandingPageHeaderTableViewCell::Actions{
            .landmarksTapped = [this] { actions_.showSection(GuideSection::Landmarks); },
            .secretsTapped = [this] { actions_.showSection(GuideSection::CitySecrets); },
            .offlineMapsTapped = [this] { actions_.showMap(false); }});
}

std::shared_ptr<UITableViewCell> GuideLandingRows::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto &cell = dataOrder_[size_t(path.row)].cell;
    cell->setBackgroundColor(Qt::transparent);
    return cell;
}

void GuideLandingRows::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (const auto &open = dataOrder_[size_t(path.row)].open)
        open();
}

void GuideLandingRows::showOrHideSavedPlaces()
{
    const auto row = std::ranges::find(dataOrder_, savedPlacesRow_.cell, &Row::cell);
    const bool isShown = row != dataOrder_.end();
    if (isShown != cityGuide_.savedPlaces->orderedSavedPlaces().empty())
        return;
    if (isShown)
        dataOrder_.erase(row);
    else
        dataOrder_.insert(dataOrder_.begin() + 2, savedPlacesRow_);
    table_->reloadData();
}

void GuideLandingRows::retrieveWeatherInfo()
{
    const auto showStoredForecast = [this] {
        const auto days = RZGuideWeatherPersistence::storedWeatherForUFI(cityGuide_.city.cityUFI);
        if (!days.empty())
            weatherCell_->setWeatherData(days);
        return !days.empty();
    };
    showStoredForecast();
    weatherRequest_ =
        RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(cityGuide_.city.cityUFI, [=, this](bool /*hasSucceeded*/) {
            if (showStoredForecast())
                return;
            // Without a forecast, the row would keep its spinner.
            std::erase_if(dataOrder_, [this](const Row &row) { return row.cell == weatherCell_; });
            table_->reloadData();
        });
}
