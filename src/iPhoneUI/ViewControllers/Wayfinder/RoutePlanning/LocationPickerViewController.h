/*
 * Declares a search screen that serves as delegate for its search bar, its table and its geocoder,
 * and as the table's data source. It reports through a single completion, for a chosen place as
 * well as for cancelling, and doesn't close itself.
 */
#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/Locating/Geocoder.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/TextInput/UISearchBarDelegate.h"
#include "Platform/Views/UIViewController.h"

class UISearchBar;

// Searches for the place where a route starts.
class LocationPickerViewController : public UIViewController,
                                     public UISearchBarDelegate,
                                     public UITableViewDataSource,
                                     public UITableViewDelegate,
                                     public GeocoderDelegate
{
public:
    // Without a place, the user has cancelled. The receiver closes the picker.
    using Completion =
        std::function<void(LocationPickerViewController &picker, const std::optional<CLLocationCoordinate2D> &place)>;
    using GeocoderFactory = std::function<std::shared_ptr<Geocoder>()>;

    // The factory is called once at construction and again after each failed search. It must not
    // return null, as the result is used at once.
    explicit LocationPickerViewController(
        Completion completion, GeocoderFactory makeGeocoder = [] { return std::make_shared<Geocoder>(); });

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    void searchBarTextDidChange(UISearchBar &, const QString &text) override;
    void searchBarSearchButtonClicked(UISearchBar &bar) override;
    void geocoderFinishedWithResults(Geocoder &, const std::vector<GeocoderLocation> &results) override;
    void geocoderDidFailWithError(Geocoder &, const Error &) override;
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path) override;
    // Decides whether a row may be selected at all, and so protects
    // tableViewDidSelectRowAtIndexPath() from a tap on the loading row.
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;

private:
    void search(const QString &text);
    void useNewGeocoder();

    const Completion completion_;
    const GeocoderFactory makeGeocoder_;
    // Replaced after a failure, so don't keep a reference to it elsewhere.
    std::shared_ptr<Geocoder> geocoder_;
    // Empty while showLoading_ is set. The row number is used as the index, so the table has to be
    // reloaded after every change.
    std::vector<City> searchResults_;
    bool showLoading_ = false; // in the first row
    std::shared_ptr<UISearchBar> searchBar_;
    std::shared_ptr<UITableView> table_;
    Subscription keyboardInset_;
};
