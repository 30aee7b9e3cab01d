/*
 * Builds the results table as a list of sections and answers for its rows. reloadData() numbers
 * the relevant properties, decides whether the picked one needs a row of its own, hands the
 * sections to the bridge and then maps properties to rows. Cells are made by factories whose
 * blocks run later, so they read the selection and the numbers as they are at that time. Taps,
 * swipe actions and newly displayed rows go to the delegate, if there is one.
 */
#include "iPadUI/Results/Table/HotelResultsTableDataSource.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DataSources/OCLazyTableViewCellFactory.h"
#include "UI/DataSources/OCLazyTableViewHeaderFooterFactory.h"
#include "UI/Loyalty/Aspiring/RZSRWideAspiringLumaroBannerCell.h"
#include "iPadUI/Results/Cells/RKHotelSearchCardCell.h"
#include "iPadUI/Results/Table/RZIPadSRTableSectionHeaderFooterView.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"
#include "iPhoneUI/ViewControllers/Results/List/SharedResultsRows.h"

using CellContext = OCLazyTableViewCellContext;

static HotelResults &results()
{
    return HotelResults::instance();
}

static std::shared_ptr<OCLazyTableViewHeaderFooterFactory> band(const QString &title)
{
    const auto factory = OCLazyTableViewHeaderFooterFactoryMake(
        [title](UITableView &) { return std::make_shared<RZIPadSRTableSectionHeaderFooterView>(title); });
    factory->setHeightBlock([](UITableView &) { return 40; });
    return factory;
}

// The number is 0 for a property outside the relevant results.
static void trackCardTapped(const Hotel &hotel, int number)
{
    const QString kind = results().isFiltered() ? "Filtered Search" : "Unfiltered Search";
    GoogleAnalyticsHelper::trackEvent("Tap", "Avg Clicked Property Card Position", kind);
    GoogleAnalyticsHelper::trackEvent(kind, "Actual Clicked Property Card Position",
                                      QStringLiteral("Position #%1").arg(number));
    trackHotelChosenFromList(hotel);
}

// The table sets a header's frame, while the banner decides its own height.
static std::shared_ptr<UIView> headerHolding(const std::shared_ptr<UIView> &banner)
{
    auto header = std::make_shared<UIView>();
    addConstrainedSubviews(*header, {banner});
    activate({banner->top() == header->top(), banner->leading() == header->leading(),
              banner->trailing() == header->trailing()});
    return header;
}

HotelResultsTableDataSource::HotelResultsTableDataSource(const std::shared_ptr<UITableView> &table,
                                                         Weak<MoreSectionControllerDelegate> adjustments)
    : resultsTable_(table), moreSectionController_(std::move(adjustments)),
      bridge_(OCLazyDataSourceBridgeForTableView(*table)),
      scrollIndicator_(std::make_shared<RZScrollIndicatorController>(*table)),
      lowAvailabilityHeader_(std::make_shared<YellowLowAvailabilityView>())
{
    bridge_->setScrollViewDelegate(this);
    scrollIndicator_->setDataSource(this);
    lowAvailabilityHeader_->setDelegate(this);
    table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    // Comes last, as it uses the bridge, the indicator and the banner. No delegate is set yet, so
    // nothing is reported.
    reloadData();
}

void HotelResultsTableDataSource::reloadData()
{
    numbers_.clear();
    // A repeated ID keeps its first number and leaves no gap: IDs 7, 9, 7 and 4 get the numbers 1,
    // 2, 1 and 3.
    for (const auto &hotel : results().allRelevant())
        numbers_.emplace(hotel->hotel_id, int(numbers_.size()) + 1);
    // Needs the new numbers. The extra row goes when the selection is cleared or its property has
    // joined the results. It doesn't return if the property leaves them again, until it is
    // selected anew.
    extraHotel_ = selectedHotel_ && numberOf(*selectedHotel_) == 0 ? extraHotel_ : nullptr;
    reloadKeepingSwipe(*resultsTable_, [this] {
        std::vector<OCLazyDataSourceItems> sections = primarySections();
        // Section indexes shift. With the member banner there are eight sections and the extended
        // results are at index 5, otherwise there are six and they are at 3. Look rows up with
        // indexPathForHotel() instead of counting on fixed indexes.
        sections.insert(sections.begin(), {extraSection(), noMatchSection()});
        sections.insert(sections.end(), {extendedSection(), loadingSection(), moreSection()});
        bridge_->setItems(sections);
        // Reads the rows back from the bridge, so the new sections must be set before.
        calculateMappings();
    });
    scrollIndicator_->update(false);
}

// Sections

OCLazyDataSourceItems HotelResultsTableDataSource::extraSection()
{
    const auto section = OCLazyDataSourceSectionMake(extraHotel_ ? Hotels{extraHotel_} : Hotels(), cardFactory());
    section->setFooterViewFactory(band({}));
    return section->items();
}

OCLazyDataSourceItems HotelResultsTableDataSource::noMatchSection() const
{
    // The row is for filters that leave nothing. While loading, or when the search itself found
    // nothing, the list stays without it.
    const bool hasNoMatch = results().isFiltered() && !results().isLoading() && results().hasAnyResults()
        && results().allRelevant().empty();
    return numberedRows(hasNoMatch, OCLazyTableViewCellFactoryWithClass<RZOverFilterBannerTableViewCell>("NoMatchCell"))
        ->items();
}

// A banner below the third property tells users how close membership is.
std::vector<OCLazyDataSourceItems> HotelResultsTableDataSource::primarySections()
{
    const Hotels hotels = results().primaryRelevant();
    if (!LoyaltySwitches::current().aspiringLumaroBanner || !signedInProfile().lumaroInfo.isAspiringMember())
        return {primarySection(hotels)};
    // With five properties, three go above the banner and two below. With two, both go above and
    // the last section is empty. The low-availability header stays with the first part.
    const auto below = hotels.begin() + std::min<ptrdiff_t>(std::ssize(hotels), 3);
    return {primarySection({hotels.begin(), below}), aspiringMemberSection(),
            OCLazyDataSourceSectionMake(Hotels(below, hotels.end()), cardFactory())->items()};
}

OCLazyDataSourceItems HotelResultsTableDataSource::primarySection(const Hotels &hotels)
{
    const auto section = OCLazyDataSourceSectionMake(hotels, cardFactory());
    lowAvailabilityHeader_->setDestination(results().place());
    // The view outlives reloads, so the reload after its dismissal finds isDismissed() and leaves
    // the header out.
    if (!results().summary().lowAvailability || lowAvailabilityHeader_->isDismissed())
        return section->items();
    lowAvailabilityHeader_->setHasLowAvailability(true);
    lowAvailabilityHeader_->setAvailabilityPercentage(results().summary().availablePercentage);
    const auto header =
        OCLazyTableViewHeaderFooterFactoryMake([this](UITableView &) { return headerHolding(lowAvailabilityHeader_); });
    // Measured at the table's current width, so the height stays right when the text wraps
    // differently after a rotation.
    header->setHeightBlock([this](UITableView &table) {
        return lowAvailabilityHeader_->systemLayoutSizeFitting({table.bounds().width(), 0}, UILayoutPriorityRequired)
            .height();
    });
    section->setHeaderViewFactory(header);
    return section->items();
}

OCLazyDataSourceItems HotelResultsTableDataSource::aspiringMemberSection()
{
    using Cell = RZSRWideAspiringLumaroBannerCell;
    const auto factory = OCLazyTableViewCellFactoryWithClass<Cell>("AspiringLumaroBannerCell");
    factory->setConfigureBlock([](const QVariant &, const CellContext &context) {
        static_cast<Cell &>(*context.cell).setResvanasCount(signedInProfile().lumaroInfo.resvanasCount);
    });
    // Tracks the banner each time its row comes into view, not just the first time.
    factory->setWillDisplayBlock([this](const QVariant &, const CellContext &) {
        GoogleAnalyticsHelper::trackEvent("banner_seen", "AspringLumaro");
        visibleCellsDidChange();
    });
    factory->setDidSelectBlock([this](const QVariant &, const CellContext &context) {
        context.deselectCellAnimated(true);
        if (delegate_)
            delegate_->showLumaroIntroduction();
    });
    // One empty item gives one row. It holds no property, so hotelForIndexPath() returns null for
    // it.
    return OCLazyDataSourceSectionMake(std::vector<QVariant>(1), factory)->items();
}

OCLazyDataSourceItems HotelResultsTableDataSource::extendedSection()
{
    const auto section = OCLazyDataSourceSectionMake(results().extendedRelevant(), cardFactory());
    section->setHeaderViewFactory(band(translatedStringForTag("extended_results_section_header_title")));
    return section->items();
}

OCLazyDataSourceItems HotelResultsTableDataSource::loadingSection() const
{
    return OCLazyDataSourceSectionMake(std::vector<QVariant>(results().isLoading() ? 1 : 0), loadingCellFactory(44))
        ->items();
}

OCLazyDataSourceItems HotelResultsTableDataSource::moreSection() const
{
    const auto section = moreSuggestionsSection(moreSectionController_);
    section->setHeaderViewFactory(band(translatedStringForTag("suggestions_for_more")));
    return section->items();
}

HotelResultsTableDataSource::CellFactory HotelResultsTableDataSource::cardFactory()
{
    const auto factory = OCLazyTableViewCellFactoryWithClass<RKHotelSearchCardCell>("HotelSearchCardCell");
    factory->setConfigureBlock([this](const QVariant &item, const CellContext &context) {
        const auto hotel = sourceObject<Hotel>(item);
        auto &cell = static_cast<RKHotelSearchCardCell &>(*context.cell);
        cell.setSwipeDelegate(this);
        // Set on each configuration, as a reused cell may have shown the selection before. The
        // properties are compared, not the pointers.
        cell.setSelectedCell(selectedHotel_ && *hotel == *selectedHotel_);
        cell.setHotel(hotel, numberOf(*hotel));
    });
    factory->setEstimatedHeight(150);
    factory->setHeightBlock([this](const QVariant &item, const CellContext &context) {
        const auto hotel = sourceObject<Hotel>(item);
        // Must use the same property and number as the configuration above, or the height may not
        // match the content.
        return RKHotelSearchCardCell::heightForHotel(*hotel, numberOf(*hotel), context.table.bounds().width());
    });
    factory->setWillDisplayBlock([this](const QVariant &, const CellContext &) { visibleCellsDidChange(); });
    factory->setDidSelectBlock([this](const QVariant &item, const CellContext &context) {
        context.deselectCellAnimated(true);
        didSelectHotelCell(static_cast<SwipeableHotelCell &>(*context.cell), sourceObject<Hotel>(item));
    });
    return factory;
}

// Rows and properties

void HotelResultsTableDataSource::calculateMappings()
{
    indexPaths_.clear();
    for (int section = 0; section < bridge_->numberOfSectionsInTableView(*resultsTable_); ++section) {
        // A section ends at the first row without a property, so past the last row the bridge must
        // give an item that holds none. If a property has two rows, the later one is kept.
        for (IndexPath path{section, 0}; const auto hotel = hotelForIndexPath(path); ++path.row)
            indexPaths_[hotel->hotel_id] = path;
    }
}

std::shared_ptr<Hotel> HotelResultsTableDataSource::hotelForIndexPath(const IndexPath &path) const
{
    return sourceObject<Hotel>(bridge_->itemForIndexPath(path).sourceItem);
}

std::optional<IndexPath> HotelResultsTableDataSource::indexPathForHotel(const Hotel &hotel) const
{
    const auto found = indexPaths_.find(hotel.hotel_id);
    return found == indexPaths_.end() ? std::nullopt : std::optional(found->second);
}

int HotelResultsTableDataSource::numberOf(const Hotel &hotel) const
{
    // 0 also tells reloadData() that a property isn't among the results.
    const auto found = numbers_.find(hotel.hotel_id);
    return found == numbers_.end() ? 0 : found->second;
}

// Selection

void HotelResultsTableDataSource::selectHotel(const std::shared_ptr<Hotel> &hotel)
{
    selectedHotel_ = extraHotel_ = hotel;
    reloadData();
    if (!hotel)
        return;
    // reloadData() has emptied extraHotel_ if the property is in the results, so the pointer tells
    // the two cases apart.
    GoogleAnalyticsHelper::trackEvent(extraHotel_ ? "map_select_extra_hotel" : "map_select_existing_hotel",
                                      "iPad SR Map - Select Hotel");
    // at() throws for an unknown ID, so the property must have a row by now: its own among the
    // results or the extra one.
    resultsTable_->scrollToRowAtIndexPath(indexPaths_.at(hotel->hotel_id), UITableViewScrollPosition::Top, false);
    // The scroll may bring no new row into view, and then no display block would tell the
    // delegate.
    visibleCellsDidChange();
}

void HotelResultsTableDataSource::didSelectHotelCell(const SwipeableHotelCell &cell,
                                                     const std::shared_ptr<Hotel> &hotel)
{
    // Read before the rows are closed, which would reset it. A tap on a swiped row only closes it
    // and isn't tracked as a choice.
    const bool wasSwiped = cell.isSwiped();
    unswipeTableExceptForSender(*resultsTable_);
    if (wasSwiped || !delegate_)
        return;
    trackCardTapped(*hotel, numberOf(*hotel));
    delegate_->didSelectHotel(hotel);
}

// Swipe actions

void HotelResultsTableDataSource::removeHotel(const Hotel &hotel)
{
    unswipeTableExceptForSender(*resultsTable_);
    // The next reloadData() would otherwise keep the extra row while its property is selected.
    if (extraHotel_ && *extraHotel_ == hotel)
        extraHotel_ = nullptr;
    results().hideHotel(hotel);
}

void HotelResultsTableDataSource::actionFavorite(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender)
{
    if (delegate_)
        delegate_->actionFavorite(hotel, sender);
}

void HotelResultsTableDataSource::actionShareFromSwipe(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender)
{
    if (delegate_)
        delegate_->actionShareFromSwipe(hotel, sender);
}

void HotelResultsTableDataSource::actionRemove(const std::shared_ptr<Hotel> &hotel, SwipeableHotelCell &sender)
{
    if (delegate_)
        delegate_->actionRemove(hotel, sender);
}

void HotelResultsTableDataSource::swipeableCellDidChangeIsSwiped(SwipeableHotelCell &cell, bool isSwiped)
{
    // Opening one row closes the others; closing one needs nothing.
    if (isSwiped)
        unswipeTableExceptForSender(*resultsTable_, &cell);
}

// Scroll position

void HotelResultsTableDataSource::visibleCellsDidChange()
{
    if (delegate_)
        delegate_->didScrollTableView(*this);
}

int HotelResultsTableDataSource::denominatorForScrollIndicator() const
{
    constexpr size_t longestListWithoutIndicator = 10;
    // Ten primary properties give 0, eleven give the count of relevant ones.
    return results().primaryRelevant().size() > longestListWithoutIndicator ? results().relevantHotelsCount() : 0;
}

int HotelResultsTableDataSource::numeratorForScrollIndicator(const IndexPath &path) const
{
    const auto hotel = hotelForIndexPath(path);
    // Rows without a property and extended results give 0, as does the extra property, which has
    // no number.
    return hotel && !hotel->isExtendedResult ? numberOf(*hotel) : 0;
}
