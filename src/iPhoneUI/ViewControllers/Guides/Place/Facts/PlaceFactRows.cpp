/*
 * Builds the rows of facts on a place's page, in the order in which they appear. placeFactRows
 * checks which values the place has and calls one maker for each; a maker fills a "detail" map,
 * creates the cell for it and pairs it with what a tap does. The keys of that map must be those
 * read by the layouts of PlaceFactCell. Taps on the map, address, website and phone go to the
 * caller's actions, while description, station and opening hours just track the tap.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceFactRows.h"

#include "Core/Guides/Transport/RZTravelGuidesPublicTransportService.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/ViewUtilities/TableViewAdditions.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursTexts.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceContributorCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceFactCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/PlaceMapCell.h"

namespace {

constexpr const char *overviewDetail = "RZGuideLocationOverviewDetailTableViewCell";

QVariant appIcon(QChar glyph)
{
    return QVariant::fromValue(iconImage(glyph, 20, resvanaBrightBlueColor()));
}

// Returns the first text that isn't empty, or an empty string if there is none, so the order of
// the list is the order of preference.
QString firstFilled(const QStringList &texts)
{
    const auto filled = std::ranges::find_if(texts, [](const QString &text) { return !text.isEmpty(); });
    return filled == texts.end() ? QString() : *filled;
}

PlaceRow descriptionRow(const RZGuideLocation &place, const QString &text, const PlaceTracking &tracking)
{
    const AttributedString description(
        text, {.font = resvanaSubtitle(), .paragraphStyle = ParagraphStyle{.lineSpacing = 3.2}});
    const auto cell =
        std::make_shared<PlaceFactCell>("RZGuideDescriptionTextTableViewCell", place,
                                        QVariantMap{{"attributedDescription", QVariant::fromValue(description)}});
    // A city secret is followed by the row of its contributor, so no line is drawn between the
    // two.
    if (place.locationRecord.type == GuidePlaceKind::CitySecret)
        hideSeparator(*cell);
    // The tracking is captured by value because the tap comes long after this function has
    // returned.
    return {cell, [tracking] { tracking.trackEvent("description_tapped"); }};
}

PlaceRow addressRow(const RZGuideLocation &place, const std::function<void()> &showOnMap)
{
    const QVariantMap detail{{"title", translatedStringForTag("ios_guide_address_title")},
                             {"text", place.address},
                             {"image", appIcon(IconGlyph::outlinedMapPin)}};
    return {std::make_shared<PlaceFactCell>(overviewDetail, place, detail), showOnMap};
}

// Nullopt if none is near.
std::optional<PlaceRow> stationRow(const RZGuideLocation &place, const PlaceTracking &tracking)
{
    // The stations may be missing for the city, in which case nearest stays empty as well.
    const auto stations = RZTravelGuidesPublicTransportService::sharedService().cityTransportMapForUFI(place.cityUFI);
    const auto nearest = stations ? stations->nearestStation(place.location) : std::nullopt;
    // The experiment is asked last, so places without a station near them never reach trackVariant
    // here.
    if (!nearest || trackVariant("guides_show_nearest_public_transport_in_poi_details") == 0)
        return std::nullopt;
    // Any type other than metro gets the title for trains, while the icon follows the actual type.
    const bool isMetro = nearest->transportType == RZTransportType::Metro;
    const QVariantMap detail{
        {"title", translatedStringForTag(isMetro ? "ios_guides_poi_metro_near"_tag : "ios_guides_poi_train_near"_tag)},
        {"text", nearest->name},
        {"image",
         QVariant::fromValue(imageFromIcon(*labelWithCustomFont(
             cityGuideFontWithSize(14), iconTypeForStation(nearest->transportType), resvanaGrayColor01())))}};
    return PlaceRow{std::make_shared<PlaceFactCell>("RZGuideLocationPublicTransportTableViewCell", place, detail),
                    [tracking] { tracking.trackTappedStation(); }};
}

// Shows either a table of the week or the place's own text. The table needs numeric hours, variant
// 0 of the experiment and a place that closes at some time; a place open day and night would just
// repeat the same hours seven times.
PlaceRow openingHoursRow(const RZGuideLocation &place, const PlaceTracking &tracking)
{
    constexpr auto shortHours = "guide_detail_short_opening_hours";
    QVariantMap detail{{"title", translatedStringForTag("ios_guide_opening_hours_title")}};
    std::shared_ptr<UITableViewCell> cell;
    // The order of the tests matters: the experiment is asked only for places that have numeric
    // hours.
    if (place.numericOpeningHours && trackVariant(shortHours) == 0 && !place.numericOpeningHours->isAlwaysOpen()) {
        const OpeningHoursColumns columns = openingHoursColumns(*place.numericOpeningHours);
        detail["attributedDays"] = QVariant::fromValue(columns.days);
        detail["attributedHours"] = QVariant::fromValue(columns.hours);
        cell = std::make_shared<PlaceFactCell>("RZGuideLocationOpeningHoursTableViewCell", place, detail);
        // The columns are separate labels and would be read as all days, then all hours. The
        // spoken text joins each day with its times instead.
        cell->setAccessibilityLabel(detail["title"].toString() + listSeparator() + columns.spoken);
    } else {
        detail["text"] = place.openingHoursString;
        cell = std::make_shared<PlaceFactCell>(overviewDetail, place, detail);
    }
    return {cell, [tracking] {
                tracking.trackEvent("opening_hours_tapped");
                // The goal is counted for both forms of the row, so that the variants can be
                // compared.
                trackCustomGoal(1, shortHours);
            }};
}

PlaceRow websiteRow(const RZGuideLocation &place, const std::function<void()> &openWebsite)
{
    // QUrl finds no host in a link without a scheme, since it takes the whole text for a path. The
    // row then shows the full link, even in the variant with short ones.
    const QString host = QUrl(place.linkURLString).host();
    const bool isShort = trackVariant("guide_simple_website_link") != 0 && !host.isEmpty();
    const QVariantMap detail{{"title", translatedStringForTag("ios_guide_website_link_title")},
                             {"text", isShort ? host : place.linkURLString},
                             {"image", appIcon(IconGlyph::web)}};
    return {std::make_shared<PlaceFactCell>(overviewDetail, place, detail), openWebsite};
}

PlaceRow phoneRow(const RZGuideLocation &place, const std::function<void()> &call)
{
    // A phone number must keep its order of digits within right-to-left text.
    const QVariantMap detail{{"title", translatedStringForTag("ios_guide_phone_title")},
                             {"text", keptLeftToRight(place.phoneString)},
                             {"image", appIcon(IconGlyph::phone)}};
    return {std::make_shared<PlaceFactCell>(overviewDetail, place, detail), call};
}

} // namespace

std::vector<PlaceRow> placeFactRows(const CityGuide &guide, const RZGuideLocation &place, const PlaceTracking &tracking,
                                    const PlaceFactActions &actions)
{
    std::vector<PlaceRow> rows;
    // The medium description is preferred, then the full one, and the short one is the last
    // resort.
    if (const QString description =
            firstFilled({place.locationMediumDescription, place.locationDescription, place.locationShortDescription});
        !description.isEmpty())
        rows.push_back(descriptionRow(place, description, tracking));
    // The contributor is known only for city secrets, hence the cast. The row is given no action.
    if (const auto *secret = dynamic_cast<const RZGuideCitySecret *>(&place))
        rows.push_back({std::make_shared<PlaceContributorCell>(*secret)});
    // A default coordinate counts as no location, so such a place has no map row. Its address row,
    // if any, still calls showOnMap.
    if (place.location != CLLocationCoordinate2D())
        rows.push_back({std::make_shared<PlaceMapCell>(guide.city.cityUFI, place), actions.showOnMap});
    if (!place.address.isEmpty())
        rows.push_back(addressRow(place, actions.showOnMap));
    if (const auto station = stationRow(place, tracking))
        rows.push_back(*station);
    // The text decides whether there is a row at all: a place with numeric hours but an empty text
    // shows none.
    if (!place.openingHoursString.isEmpty())
        rows.push_back(openingHoursRow(place, tracking));
    if (!place.linkURLString.isEmpty())
        rows.push_back(websiteRow(place, actions.openWebsite));
    if (!place.phoneString.isEmpty())
        rows.push_back(phoneRow(place, actions.call));
    return rows;
}
