/*
 * Shows destinations and recent searches in a table that is its own data source and delegate.
 * setContent() replaces everything shown, and the row methods read from that stored content.
 * Destinations come first, followed by a loading or "not found" row when the flags ask for it, so
 * a row index at or past the number of destinations means an extra row. Taps, deletions and the
 * start of dragging are passed to a weakly held list delegate.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationList.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "UI/ViewUtilities/ScreenTraits.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationAnalytics.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationRowMetrics.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchTableViewCell.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchViewModel.h"

static const QString recentSearchIdentifier = QStringLiteral("RZDisambiguationRecentSearchTableViewCell");
static const QString loadingIdentifier = QStringLiteral("LoadingCellIdentifier");
static const QString notFoundIdentifier = QStringLiteral("ExactMatchNotFoundCellIdentifier");

namespace {

// The "not found" row, with advice for when the destination isn't listed.
class NotFoundCell : public UITableViewCell
{
public:
    NotFoundCell() : UITableViewCell(UITableViewCellStyle::Default, notFoundIdentifier)
    {
        // This only removes the highlight. A tap on the row still reaches the list's selection
        // method.
        setSelectionStyle(UITableViewCellSelectionStyle::None);
        const auto advice = std::make_shared<UILabel>();
        showTranslation(*advice, "exact_match_location_not_found");
        advice->setFont(resvanaBody());
        advice->setTextColor(resvanaBrightBlueColor01());
        advice->setTextAlignment(TextAlignment::Center);
        advice->setNumberOfLines(0);
        constexpr double above = 2 * DestinationRowMetrics::vertical, beside = DestinationRowMetrics::leading;
        addFillingSubview(*contentView(), advice, {above, beside, above, beside});
    }
};

} // namespace

DestinationList::DestinationList(Weak<DestinationListDelegate> delegate)
    : listDelegate_(std::move(delegate)),
      guideChanges_(NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { reloadData(); }))
{
    constexpr double estimatedHeight = 60;
    setEstimatedRowHeight(estimatedHeight);
    // Rows take their height from their cells. The estimate only stands in until a row has been
    // measured.
    setRowHeight(UITableViewAutomaticDimension);
    setSeparatorInset({.left = DestinationRowMetrics::leading});
    setSeparatorColor(respectLayoutDirection() ? resvanaGrayColor04() : QColor(Qt::transparent));
    setTableFooterView(std::make_shared<UIView>()); // hides the separators below the last row
    // An identifier has to be registered before a cell can be dequeued with it, so this comes
    // before the table gets its data source.
    registerClassForCellReuseIdentifier<RZDisambiguationRecentSearchTableViewCell>(recentSearchIdentifier);
    registerClassForCellReuseIdentifier<RZActivityIndicatorTableViewCell>(loadingIdentifier);
    registerCellReuseIdentifier(notFoundIdentifier, [] { return std::make_shared<NotFoundCell>(); });
    registerCellReuseIdentifier(RZCityCellConfigurator::cityCellIdentifier, RZCityCellConfigurator::createCell);
    setDataSource(this);
    setDelegate(this);
}

void DestinationList::setContent(Content content)
{
    content_ = std::move(content);
    // The content is stored first because rowCount() reads it, and the configurator is updated
    // before the reload because the new cells are configured through it.
    cityCellConfigurator_.setShowSuggestion(content_.showSuggestion);
    if (content_.showSuggestion)
        trackTotalSuggestions(rowCount());
    reloadData();
}

void DestinationList::showFromTop()
{
    // The content starts below the inset, so the top is at a negative offset: an inset of 64 needs
    // -64. An offset of 0 would leave the first row under the inset area.
    setContentOffset({0, -contentInset().top}, false);
    flashScrollIndicators();
}

int DestinationList::rowCount() const
{
    // Each flag counts as 0 or 1. Three destinations with the loading row make 4 rows.
    return int(content_.destinations.size()) + content_.showLoading + content_.showSuggestion;
}

int DestinationList::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return rowCount();
}

std::shared_ptr<UITableViewCell> DestinationList::tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // With three destinations, rows 0 to 2 are destinations and row 3 is an extra one. The check
    // also keeps the index within the vector.
    if (const size_t row = path.row; row < content_.destinations.size())
        return destinationCell(content_.destinations[row]);
    if (!content_.showLoading)
        return dequeueReusableCellWithIdentifier(notFoundIdentifier);
    const auto cell = dequeueReusableCellWithIdentifier<RZActivityIndicatorTableViewCell>(loadingIdentifier);
    // Started each time, since a reused cell may have stopped its indicator.
    cell->activityIndicatorView()->startAnimating();
    return cell;
}

std::shared_ptr<UITableViewCell> DestinationList::destinationCell(const DestinationRow &destination)
{
    // Recent searches have a cell class of their own. The other kinds of destination share the
    // city cell and are reduced to their location, which must not be null here.
    if (const auto *search = std::get_if<RZDisambiguationRecentSearch>(&destination)) {
        const auto cell =
            dequeueReusableCellWithIdentifier<RZDisambiguationRecentSearchTableViewCell>(recentSearchIdentifier);
        cell->setViewModel(RZDisambiguationRecentSearchViewModel(*search));
        return cell;
    }
    const auto cell = dequeueReusableCellWithIdentifier<CityCell>(RZCityCellConfigurator::cityCellIdentifier);
    cityCellConfigurator_.configureCell(*cell, *locationOf(destination));
    return cell;
}

// Tablets use striped rows instead of separators.
void DestinationList::tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path)
{
    // Rows 0, 2 and 4 are tinted. White is set explicitly for the others, because a reused cell
    // may still have the tint of its previous row.
    const bool isTinted = !respectLayoutDirection() && path.row % 2 == 0;
    cell.setBackgroundColor(isTinted ? resvanaNavyBlueColor05() : QColor(Qt::white));
}

void DestinationList::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // Done before the delegate is told, while the index path still matches the list.
    deselectRowAtIndexPath(path, true);
    if (!listDelegate_)
        return;
    const size_t row = path.row;
    if (row >= content_.destinations.size()) {
        // An extra row has no destination, so the delegate gets a null pointer and has to tell
        // from the index which row it was.
        listDelegate_->didTapRow(path.row, nullptr);
        return;
    }
    const DestinationRow destination = content_.destinations[row]; // a copy: the delegate may change the list
    // The pointer refers to the local copy, so it is valid only during this call.
    listDelegate_->didTapRow(path.row, &destination);
}

// Deleting

bool DestinationList::tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &)
{
    // Applies to the list as a whole, extra rows included. The commit method ignores those.
    return content_.canDelete;
}

QString DestinationList::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &)
{
    return translatedStringForTag("delete");
}

void DestinationList::tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &path)
{
    if (size_t(path.row) >= content_.destinations.size())
        return;
    // The content has to shrink before the table deletes the row, because UITableView compares the
    // row counts: after one deletion from 4 rows it expects to be told 3.
    content_.destinations.erase(content_.destinations.begin() + path.row);
    deleteRowsAtIndexPaths({path}, UITableViewRowAnimation::Automatic);
    // Told last, when content and table agree again. The index is the one the row had before it
    // was deleted.
    if (listDelegate_)
        listDelegate_->didDeleteRow(path.row);
}

void DestinationList::scrollViewWillBeginDragging(UIScrollView &)
{
    // Lets the owner react before the list starts to move, and does nothing once the owner is
    // gone.
    if (listDelegate_)
        listDelegate_->willBeginDragging();
}
