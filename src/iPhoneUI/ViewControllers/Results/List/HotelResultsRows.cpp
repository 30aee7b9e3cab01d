#include "iPhoneUI/ViewControllers/Results/List/HotelResultsRows.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Localization/Strings/SearchStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DataSources/OCLazyTableViewCellFactory.h"
#include "UI/DataSources/OCLazyTableViewHeaderFooterFactory.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Cells/TableHeaderView.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsBonusProgramBannerCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZLumaroSearchResultBannerCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZOverFilterBannerTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZProfileFacedSearchAssistantTableViewCell.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelsTable.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelsWithBanners.h"
#include "iPhoneUI/ViewControllers/Results/List/LoadingHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListTracking.h"
#include "iPhoneUI/ViewControllers/Results/List/SharedResultsRows.h"

using CellContext = OCLazyTableViewCellContext;

static HotelResults &results()
{
    return HotelResults::instance();
}

static bool hasHotels()
{
    return !results().primaryRelevant().empty() || !results().extendedRelevant().empty();
}

static OCLazyDataSourceItems rows(int count, const std::shared_ptr<OCLazyTableViewCellFactory> &factory)
{
    return numberedRows(count, factory)->items();
}

static std::shared_ptr<OCLazyTableViewHeaderFooterFactory> header(const QString &title)
{
    const auto factory = OCLazyTableViewHeaderFooterFactoryMake(
        [title](UITableView &) { return std::make_shared<TableHeaderView>(title); });
    factory->setHeightBlock([title](UITableView &table) {
        return TableHeaderView::heightOfSectionWithTitle(title, table.bounds().width());
    });
    return factory;
}

static QString destinationName()
{
    const Location &place = orEmpty(results().place());
    return place.isCurrentLocation() ? translatedStringForTag("around_current_location_alt") : place.displayName();
}

HotelResultsRows::HotelResultsRows(const std::shared_ptr<HotelsTable> &table,
                                   Weak<MoreSectionControllerDelegate> adjustments,
                                   Weak<HotelResultsRowsDelegate> delegate)
    : table_(table), delegate_(std::move(delegate)), moreSectionController_(std::move(adjustments)),
      lazyDataSourceBridge_(OCLazyDataSourceBridgeForTableView(*table)),
      lazyDataSource_(OCLazyDataSourceMake(lazyDataSourceBridge_))
{
}

void HotelResultsRows::setScrollViewDelegate(Weak<UIScrollViewDelegate> delegate)
{
    lazyDataSourceBridge_->setScrollViewDelegate(std::move(delegate));
}

void HotelResultsRows::regenerateTableData(bool keepsScrollPosition)
{
    const std::vector<Landmark> before = landmarks();
    // At the start, the first rows matter more than those that were visible: a later batch may bring cheaper
    // properties.
    const bool isAtStart = table_->isAtStart() && !table_->isTracking();
    const bool resetsScrollPosition = !keepsScrollPosition || isAtStart || hotelPaths().empty();
    if (resetsScrollPosition)
        table_->scrollToStart(); // so that rows passed on the way aren't tracked as seen
    hotelPaths_.reset();
    lazyDataSource_->setSource({overFilterBanner(), lumaroBanner(), messages(), sortByMatchedPreferences(),
                                primaryHotelsAndBanners(), extendedHotelsAndBanners(), trailingMargin(), loading(),
                                missingHotels(), moreSection()});
    if (resetsScrollPosition || (!before.empty() && !returnTo(before)))
        table_->scrollToStart();
}

// Properties

static HotelSearchResultCell::Details detailsOf(const Hotel &hotel)
{
    const RZSearchOptions &search = orEmpty(results().searchOptions());
    return {.numberOfNights = search.numberOfNights(),
            .isFavorite = LovedHotels::current().hotelIsLoved(hotel),
            .isDistanceViewVisible = search.shouldShowDistanceFromCurrentLocation()
                || results().sortType() == HotelSortType::DistanceFromCityCentre,
            .lastCheckin = ReservedHotels::current().lastCheckinDate(hotel)};
}

HotelResultsRows::CellFactory HotelResultsRows::hotelCellFactory() const
{
    const auto factory =
        OCLazyTableViewCellFactoryMake({}, [this](const QVariant &item, UITableView &table, const IndexPath &) {
            const auto hotel = sourceObject<Hotel>(item);
            const auto cell = HotelSearchResultCell::cellForTableView(table);
            cell->configureWithHotel(hotel, detailsOf(*hotel));
            cell->setSwipeDelegate(delegate_);
            return cell;
        });
    factory->setEstimatedHeightBlock([](const QVariant &item, const CellContext &context) {
        return HotelSearchResultCell::estimateCellHeightForTable(context.table, *sourceObject<Hotel>(item));
    });
    factory->setHeightBlock([](const QVariant &item, const CellContext &context) {
        const auto hotel = sourceObject<Hotel>(item);
        return HotelSearchResultCell::cellHeightForTable(context.table, *hotel, detailsOf(*hotel));
    });
    factory->setWillDisplayBlock([this](const QVariant &item, const CellContext &context) {
        if (delegate_)
            delegate_->hotelWillBeShown(numeratorForScrollIndicator(context.sourceIndexPath));
        if (RZSpotlightSearchApi::enabled())
            RZSpotlightSearchApi::indexHotel(*sourceObject<Hotel>(item),
                                             orEmpty(HotelResults::instance().searchOptions()));
    });
    factory->setDidSelectBlock([delegate = delegate_](const QVariant &item, const CellContext &context) {
        context.deselectCellAnimated(true);
        const bool wasSwiped = static_cast<SwipeableHotelCell &>(*context.cell).isSwiped();
        unswipeTableExceptForSender(context.table);
        if (delegate && !wasSwiped)
            delegate->hotelCellSelectedAction(sourceObject<Hotel>(item));
    });
    return factory;
}

OCLazyDataSourceItems HotelResultsRows::withBanners(OCLazyDataSourceItems hotels,
                                                    const std::vector<HotelResultsBanner> &candidates) const
{
    constexpr auto Login = HotelResultsBanner::Kind::Login;
    const std::optional<BonusProgram> program = RZBonusManager::sharedInstance().program();
    std::vector<QVariant> banners;
    std::vector<size_t> positions;
    for (const HotelResultsBanner &banner : candidates) {
        if (banner.kind != Login && !program)
            continue;
        banners.push_back(QVariant::fromValue(banner));
        positions.push_back(banner.position);
    }
    const auto factory = OCLazyTableViewCellFactoryMake(
        {}, [program](const QVariant &item, UITableView &table, const IndexPath &) -> std::shared_ptr<UITableViewCell> {
            if (const auto banner = item.value<HotelResultsBanner>(); banner.kind == Login)
                return RZHotelResultsLoginBannerCell::cellForTableView(table, banner);
            return RZHotelResultsBonusProgramBannerCell::cellForTableView(table, *program);
        });
    factory->setDidSelectBlock([delegate = delegate_](const QVariant &item, const CellContext &context) {
        context.deselectCellAnimated(true);
        if (delegate && item.value<HotelResultsBanner>().kind == Login)
            delegate->presentLoginDialog();
    });
    return dataSourceCombinationForHotels(std::move(hotels),
                                          OCLazyDataSourceSectionMake(std::move(banners), factory)->items(), positions);
}

OCLazyDataSourceItems HotelResultsRows::primaryHotelsAndBanners() const
{
    return withBanners(OCLazyDataSourceSectionMake(results().primaryRelevant(), hotelCellFactory())->items(),
                       results().primaryBanners());
}

OCLazyDataSourceItems HotelResultsRows::extendedHotelsAndBanners() const
{
    const auto section = OCLazyDataSourceSectionMake(results().extendedRelevant(), hotelCellFactory());
    section->setHeaderViewFactory(
        header(translatedStringForTag("ios_sr_extend_section_header_more", destinationName())));
    return withBanners(section->items(), results().extendedBanners());
}

OCLazyDataSourceItems HotelResultsRows::sortByMatchedPreferences()
{
    const bool isUseful = !hideSortByMatchedPreferences_ && results().sortType() == HotelSortType::Popularity
        && results().hasMatchedHotelsInPrimaryResults()
        && trackVariant("sr_show_preference_matches_first_personalized_cell_iphone") > 0;
    using Cell = RZProfileFacedSearchAssistantTableViewCell;
    const auto factory = OCLazyTableViewCellFactoryWithClass<Cell>("sortByMatchedPreferenciesCell");
    factory->setConfigureBlock([this](const QVariant &, const CellContext &context) {
        auto &card = static_cast<Cell &>(*context.cell);
        card.setHeaderText(translatedStringForTag("ios_search_prev_viewed_banner_matched_preferences_header"));
        card.setTitleText(translatedStringForTag("ios_search_prev_viewed_banner_matched_preferences_body"));
        card.setYesText(translatedStringForTag("ios_search_prev_viewed_banner_cta_yes"));
        card.setNoText(translatedStringForTag("ios_search_prev_viewed_banner_cta_no"));
        card.setAvatarURL(signedInProfile().avatarImageUrl.toString());
        card.setApplyBlock([this] {
            hideSortByMatchedPreferences_ = true;
            trackMatchedPreferencesCard("Card Applied");
            results().setSortType(HotelSortType::MatchedPreferences);
        });
        card.setNopeBlock([this] {
            hideSortByMatchedPreferences_ = true;
            trackMatchedPreferencesCard("Card Dismissed");
            regenerateTableData(true);
        });
    });
    factory->setWillDisplayBlock(
        [](const QVariant &, const CellContext &) { trackMatchedPreferencesCard("Card Displayed"); });
    return rows(isUseful, factory);
}

// Loading, empty and error states

OCLazyDataSourceItems HotelResultsRows::loading() const
{
    constexpr int maxVisibleCount = 6;
    if (!results().isLoading())
        return rows(0, nullptr);
    if (!hasHotels() && !results().isFiltered()) {
        const auto factory = OCLazyTableViewCellFactoryWithClass<LoadingHotelCell>("LoadingHotelCell");
        factory->setConfigureBlock([](const QVariant &row, const CellContext &context) {
            context.cell->setAccessibilityElementsHidden(row.toInt() > 0);
        });
        factory->setHeight(LoadingHotelCell::height);
        return rows(maxVisibleCount, factory);
    }
    return rows(1, loadingCellFactory(55));
}

HotelResultsRows::CellFactory HotelResultsRows::errorCellFactory(const QString &icon) const
{
    const auto factory = OCLazyTableViewCellFactoryWithClass<ResultsMessageCell>("ResultsMessageCell" + icon);
    factory->setConfigureBlock([delegate = delegate_, icon](const QVariant &, const CellContext &context) {
        auto &message = static_cast<ResultsMessageCell &>(*context.cell);
        const ErrorText text = textFor(results().error());
        message.setMessage(icon, translatedStringForTag(text.title), translatedStringForTag(text.message));
        message.setAction(translatedStringForTag("try_again"), [delegate] {
            if (delegate)
                delegate->searchAgain();
        });
    });
    return factory;
}

// The base variant has a row of height 0, so that both variants reach the stage at the same moment.
OCLazyDataSourceItems HotelResultsRows::overFilterBanner() const
{
    static constexpr std::string_view experiment = "ios_sr_over_filter_bummer_iphone";
    CellFactory factory;
    if (trackVariant(experiment) != 0) {
        factory =
            OCLazyTableViewCellFactoryWithClass<RZOverFilterBannerTableViewCell>("RZOverFilterBannerTableViewCell");
        factory->setEstimatedHeight(60);
    } else {
        factory =
            OCLazyTableViewCellFactoryWithStyle(UITableViewCellStyle::Default, "RZOverFilterBannerTableViewCell_BASE");
        factory->setHeight(0);
    }
    factory->setWillDisplayBlock([](const QVariant &, const CellContext &) { trackStage(1, experiment); });
    return rows(results().isFiltered() && results().primaryRelevant().empty(), factory);
}

OCLazyDataSourceItems HotelResultsRows::lumaroBanner() const
{
    const auto factory =
        OCLazyTableViewCellFactoryWithClass<RZLumaroSearchResultBannerCell>("RZLumaroSearchResultBannerCell");
    factory->setWillDisplayBlock([](const QVariant &, const CellContext &) {
        GoogleAnalyticsHelper::trackEvent("banner_seen", "AspringLumaro");
    });
    factory->setDidSelectBlock([delegate = delegate_](const QVariant &, const CellContext &context) {
        context.deselectCellAnimated(true);
        if (delegate)
            delegate->showLumaroIntroduction();
    });
    const bool isShown =
        RequestIdentity::current().isLumaro && trackVariant(tagForDevice("lumaro_discount_included_banner")) != 0;
    return rows(isShown, factory);
}

OCLazyDataSourceItems HotelResultsRows::messages() const
{
    if (results().isLoading() || results().isFiltered() || hasHotels())
        return rows(0, nullptr);
    if (results().error() && !results().hasAnyResults())
        return rows(1, errorCellFactory(ApplicationServices::shared().online() ? "ricon-warning" : "ricon-wifi"));
    if (!results().hasAnyResults())
        return rows(0, nullptr);
    const auto factory = OCLazyTableViewCellFactoryWithClass<ResultsMessageCell>("NoHotelsCell");
    factory->setConfigureBlock([](const QVariant &, const CellContext &context) {
        static_cast<ResultsMessageCell &>(*context.cell)
            .setMessage("ricon-bed", translatedStringForTag("no_hotels_title"),
                        localizedNoHotelsMessage2(destinationName()));
    });
    return rows(1, factory);
}

// Results received before a failure are kept, followed by an error row.
OCLazyDataSourceItems HotelResultsRows::missingHotels() const
{
    const bool isIncomplete = !results().isLoading() && results().error() && results().hasAnyResults();
    return rows(isIncomplete, errorCellFactory({}));
}

OCLazyDataSourceItems HotelResultsRows::trailingMargin() const
{
    const auto factory = OCLazyTableViewCellFactoryWithStyle(UITableViewCellStyle::Default, "TrailingMarginCell");
    factory->setConfigureBlock(
        [](const QVariant &, const CellContext &context) { context.cell->setBackgroundColor(Qt::transparent); });
    factory->setHeight(5);
    return rows(1, factory);
}

OCLazyDataSourceItems HotelResultsRows::moreSection() const
{
    const auto section = moreSuggestionsSection(moreSectionController_);
    section->setHeaderViewFactory(header(translatedStringForTag("suggestions_for_more")));
    return section->items();
}

// Scroll position

std::shared_ptr<Hotel> HotelResultsRows::hotelAtIndexPath(const IndexPath &path) const
{
    return sourceObject<Hotel>(lazyDataSourceBridge_->itemForIndexPath(path).sourceItem);
}

double HotelResultsRows::topOfRow(const IndexPath &path) const
{
    return table_->rectForRowAtIndexPath(path).top() - table_->contentOffset().y();
}

std::vector<HotelResultsRows::Landmark> HotelResultsRows::landmarks() const
{
    std::vector<Landmark> landmarks;
    for (const IndexPath &path : table_->indexPathsForVisibleRows()) {
        if (const auto hotel = hotelAtIndexPath(path))
            landmarks.push_back({hotel->hotel_id, topOfRow(path)});
    }
    // Prefer rows that aren't clipped at the top as anchors.
    std::ranges::stable_partition(landmarks, [](const Landmark &landmark) { return landmark.top >= 0; });
    return landmarks;
}

bool HotelResultsRows::returnTo(const std::vector<Landmark> &landmarks)
{
    for (const Landmark &landmark : landmarks) {
        const auto path = std::ranges::find(hotelPaths(), landmark.hotelID,
                                            [this](const IndexPath &path) { return hotelAtIndexPath(path)->hotel_id; });
        if (path == hotelPaths().end())
            continue;
        // Rows that become visible above it may be taller than estimated.
        for (int tries = 0; tries < 3 && topOfRow(*path) != landmark.top; ++tries) {
            table_->moveContent(topOfRow(*path) - landmark.top);
            table_->layoutIfNeeded();
        }
        return true;
    }
    return false;
}

const std::vector<IndexPath> &HotelResultsRows::hotelPaths() const
{
    if (hotelPaths_)
        return *hotelPaths_;
    hotelPaths_.emplace();
    for (int section = 0; section < lazyDataSourceBridge_->numberOfSectionsInTableView(*table_); ++section) {
        for (IndexPath path{section, 0}; hotelAtIndexPath(path); ++path.row)
            hotelPaths_->push_back(path);
    }
    return *hotelPaths_;
}

int HotelResultsRows::denominatorForScrollIndicator() const
{
    return results().relevantHotelsCount();
}

int HotelResultsRows::numeratorForScrollIndicator(const IndexPath &path) const
{
    return int(std::ranges::upper_bound(hotelPaths(), path) - hotelPaths().begin());
}
