/*
 * Lets the user search for a place and hands its coordinate to the completion. Text from the
 * search bar goes to the geocoder, whose answer arrives through the delegate methods and fills the
 * table. The table is in one of two states: a single loading row while an answer is awaited, or
 * one row for each result. search() enters the first state, and both geocoder callbacks leave it.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/LocationPickerViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Cells/RZActivityIndicatorTableViewCell.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"

static const QString cityCell = QStringLiteral("CityCellID"), loadingCell = QStringLiteral("LoadingCellIdentifier");

LocationPickerViewController::LocationPickerViewController(Completion completion, GeocoderFactory makeGeocoder)
    : completion_(std::move(completion)), makeGeocoder_(std::move(makeGeocoder))
{
    // Done here rather than in viewDidLoad(), so there is a geocoder before any search can start.
    useNewGeocoder();
}

void LocationPickerViewController::useNewGeocoder()
{
    geocoder_ = makeGeocoder_();
    geocoder_->setDelegate(this);
}

void LocationPickerViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    showTranslation(*this, "plan_route");
    setEdgesForExtendedLayout({});
    // Cancelling only reports that there is no place. The screen stays until the receiver of the
    // completion closes it.
    navigationItem(*this).setLeftBarButtonItem(std::make_shared<UIBarButtonItem>(
        UIBarButtonSystemItem::Cancel, guarded(this, [this] { completion_(*this, std::nullopt); })));

    searchBar_ = std::make_shared<UISearchBar>();
    searchBar_->setPlaceholder(translatedStringForTag("starting_point"));
    searchBar_->setDelegate(this);
    table_ = std::make_shared<UITableView>();
    table_->setRowHeight(55);
    table_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    // Both identifiers must be registered before the table asks for cells, which are dequeued by
    // the same names.
    table_->registerCellReuseIdentifier(cityCell, [] { return std::make_shared<CityCell>(cityCell); });
    table_->registerCellReuseIdentifier(loadingCell, [] {
        return std::make_shared<RZActivityIndicatorTableViewCell>(UITableViewCellStyle::Default, loadingCell);
    });
    table_->setDataSource(this);
    table_->setDelegate(this);
    view()->setBackgroundColor(Qt::white);
    addFillingSubview(*view(), columnOf({searchBar_, table_}));
    keyboardInset_ = insetForKeyboard(*table_);
}

void LocationPickerViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Plan Route Start Location View");
}

void LocationPickerViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Waits until the view is in a window, since it can't reliably take the keyboard before that.
    searchBar_->becomeFirstResponder();
}

// Searching

void LocationPickerViewController::searchBarTextDidChange(UISearchBar &, const QString &text)
{
    // "Pa" starts no search and leaves the table as it was, "Par" does. The search button has no
    // such minimum.
    if (text.size() > 2)
        search(text);
}

void LocationPickerViewController::searchBarSearchButtonClicked(UISearchBar &bar)
{
    search(bar.text());
}

void LocationPickerViewController::search(const QString &text)
{
    // The results must be empty while loading, so that the loading row is the only one.
    searchResults_.clear();
    // Set before find(), so that even an immediate answer would end the loading state rather than
    // be overwritten by it.
    showLoading_ = true;
    geocoder_->find(text);
    EventLog::skrell("geocoder_call");
    table_->reloadData();
}

void LocationPickerViewController::geocoderFinishedWithResults(Geocoder &, const std::vector<GeocoderLocation> &results)
{
    showLoading_ = false;
    // Cleared again although search() did so, because the answers to two quick searches could
    // otherwise add up.
    searchResults_.clear();
    for (const GeocoderLocation &result : results) {
        if (result.coordinate.latitude != 0 && result.coordinate.longitude != 0)
            searchResults_.emplace_back(-1, result.title, result.subTitle, CountryCode(result.countryCode),
                                        result.coordinate);
    }
    table_->reloadData();
    table_->flashScrollIndicators();
}

// The results were emptied by search(), so the table has no rows after a failure. The next search
// uses a fresh geocoder.
void LocationPickerViewController::geocoderDidFailWithError(Geocoder &, const Error &)
{
    showLoading_ = false;
    table_->reloadData();
    useNewGeocoder();
}

// Table

int LocationPickerViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    // Seven results make seven rows. During a search it is 0 + 1 = 1.
    return int(searchResults_.size()) + (showLoading_ ? 1 : 0);
}

std::shared_ptr<UITableViewCell> LocationPickerViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                              const IndexPath &path)
{
    // The row number isn't needed here, as there is just one row in this state.
    if (showLoading_) {
        const auto cell = table.dequeueReusableCellWithIdentifier<RZActivityIndicatorTableViewCell>(loadingCell);
        cell->activityIndicatorView()->startAnimating();
        return cell;
    }
    const City &city = searchResults_[size_t(path.row)];
    const auto cell = table.dequeueReusableCellWithIdentifier<CityCell>(cityCell);
    cell->cityNameLabel()->setText(city.string());
    cell->subtitleLabel()->setText(city.substring());
    return cell;
}

void LocationPickerViewController::tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path)
{
    // Both colours are set explicitly, because a reused cell may come from a row of the other
    // kind.
    cell.setBackgroundColor(path.row % 2 == 0 ? resvanaNavyBlueColor05() : QColor(Qt::white));
}

IndexPath LocationPickerViewController::tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // An empty path refuses the selection. Without it, a tap on the loading row would read
    // searchResults_[0] while the list is empty.
    return showLoading_ ? IndexPath() : path;
}

void LocationPickerViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    completion_(*this, searchResults_[size_t(path.row)].coordinate());
}
