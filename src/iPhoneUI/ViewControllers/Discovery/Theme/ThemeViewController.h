/*
 * The page is data source and delegate of its own table, with one row for each entry of places_,
 * whose order gives the row order. Separate loaders are kept for the theme's details and for the
 * inspiration themes, next to the loading sheet's token and subscriptions to favourite, unit and
 * currency changes.
 */
#pragma once

#include "Core/Discovery/DiscoverySources.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"

class ThemeHeader;

// The places of an inspiration theme.
class ThemeViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit ThemeViewController(ThemeRoute theme);
    ~ThemeViewController() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;

private:
    struct Place
    {
        std::shared_ptr<const Location> city;
        std::shared_ptr<const RZJSONDestinationInfo> info;
    };

    void load();
    void themeChanged(const Error &error);
    void showTitle();
    void sort();

    // The section is ignored, and a row number is meant as an index into places_.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(places_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    ThemeRoute theme_;
    const std::shared_ptr<UITableView> table_;
    const std::shared_ptr<ThemeHeader> header_;
    DiscoveryLoader<RZJSONThemeDetails> loader_;
    DiscoveryLoader<InspirationThemes> translatedThemes_;
    // Keyed by the pointer, not by the contents, so a lookup succeeds only with the very same info
    // object; an equal one from another load counts as a different key.
    std::map<std::shared_ptr<const RZJSONDestinationInfo>, std::shared_ptr<const Location>> cities_;
    std::vector<Place> places_; // sorted
    LoadingToken loadingSheet_;
    Subscription favoriteChanges_, unitChanges_, currencyChanges_;
};
