/*
 * Turns the items of the first extra card into rows: headings, landmarks and links to more. Rows
 * and items have the same order and number, so a tapped row leads back to its item by index. The
 * items aren't kept here: they are read from the stay to build the rows and again for a tap.
 */
#include "iPhoneUI/ViewControllers/Destination/Widgets/Landmarks/RZDestinationOSNearestLandmarkWidgetViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DestinationExtras/RZDestinationOSExtras.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionListTableViewCell.h"
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionTravelGuideProvider.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/WidgetRows.h"

using CardItem = RZDestinationOSExtraCard::Item;
using Landmark = RZDestinationOSExtraCardItem;
using SeeMore = RZDestinationOSExtraCardButtonItem;

namespace {

// Cards after the first are ignored, and without extras or cards the list is empty.
std::vector<CardItem> itemsOfFirstCard(const RZCompletedResvana &resvana)
{
    const auto &extras = resvana.destinationOSExtras;
    return extras && !extras->extraCards.empty() ? extras->extraCards.front().items : std::vector<CardItem>();
}

std::shared_ptr<UITableViewCell> makeRow(const RZDestinationOSExtraCardSectionItem &section)
{
    return makeHeadingRow(section.title);
}

std::shared_ptr<UITableViewCell> makeRow(const Landmark &landmark)
{
    RZAttractionListTableViewCell::Content content{landmark.title, landmark.subtitle, {}, landmark.photoURL};
    std::ranges::transform(landmark.tags, std::back_inserter(content.tags), tagForNearestLandmarkCellWithText);
    return std::make_shared<RZAttractionListTableViewCell>(resvanaTitle(), content);
}

std::shared_ptr<UITableViewCell> makeRow(const SeeMore &button)
{
    return makeLinkRow(button.title);
}

} // namespace

RZDestinationOSNearestLandmarkWidgetViewController::RZDestinationOSNearestLandmarkWidgetViewController(
    std::shared_ptr<RZCompletedResvana> stay)
    : RZDestinationOSWidgetController(std::move(stay))
{
    // Builds the rows from extras that are already there; without them, the widget starts with no
    // rows.
    extrasDidLoad();
}

void RZDestinationOSNearestLandmarkWidgetViewController::extrasDidLoad()
{
    Cells rows;
    // The type that an item holds picks the makeRow overload, so each kind of item needs one.
    for (const CardItem &item : itemsOfFirstCard(*resvana()))
        rows.push_back(std::visit([](const auto &each) { return makeRow(each); }, item));
    setCells(rows);
}

void RZDestinationOSNearestLandmarkWidgetViewController::didSelectActionAtIndexPath(const IndexPath &path)
{
    // The guide is found by the hotel's city, so without a hotel there is nothing to open.
    if (!resvana()->hotel)
        return;
    // Starts a download, so it is made only for a row that opens something.
    const auto guideProvider = [this] {
        return RZAttractionTravelGuideProvider(resvana()->hotel->city_id, parentViewController());
    };
    // The index is valid as long as the rows were rebuilt after the extras last changed.
    const CardItem item = itemsOfFirstCard(*resvana())[size_t(path.row)];
    // Headings, landmarks without an ID and buttons without an actionUFI match neither branch, so
    // tapping them does nothing.
    if (const auto *landmark = std::get_if<Landmark>(&item); landmark && !landmark->attractionID.isEmpty())
        guideProvider().showCityGuidePage(landmark->attractionID, GuidePlaceKind::Landmark);
    else if (const auto *button = std::get_if<SeeMore>(&item); button && !button->actionUFI.isEmpty())
        guideProvider().showCityGuideAttractionsList();
}
