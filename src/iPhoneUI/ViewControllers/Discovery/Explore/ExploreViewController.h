/*
 * Declares the explore page, one table fed by three loads and by the user's search. The loaders
 * keep the answers, while strips_ and found_ are derived from them for display. Both are rebuilt
 * whole rather than patched, and each rebuild has to end in a reload of the table.
 */
#pragma once

#include "Core/Discovery/DiscoverySources.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/TextInput/UISearchBarDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlaceStrip.h"

class ExploreHeader;
struct ThemeRoute;

// Ideas for travellers who don't know yet where to go: themes, popular places and continents.
class ExploreViewController : public UIViewController,
                              public UITableViewDataSource,
                              public UITableViewDelegate,
                              public UISearchBarDelegate
{
public:
    ExploreViewController();
    ~ExploreViewController() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void languageDidChange() override;

private:
    struct Strip
    {
        QString title;
        std::vector<PlaceCard> cards;
    };
    // One search result, merged across the themes that have the city. It holds copies, so it
    // doesn't point into the loaded themes.
    struct FoundCity
    {
        QString name, themes; // the titles of its themes
        qint64 ufi = 0;
        QString themeId;
        int month = 0; // of that theme
    };
    // Title, Themes and Strip belong to the usual page, City and NoCity to the search. The two
    // groups never appear together.
    enum class Row { Title, Themes, Strip, City, NoCity };

    void load();
    void themesChanged(const Error &error);
    void loadPopularPlaces();
    void updateStrips();
    void showRows();
    Row kindOf(int row) const;
    int themeRows() const;
    int firstStrip() const;
    void openTheme(const ThemeRoute &route);
    void openCity(const FoundCity &found);
    void find(const QString &text);

    int tableViewNumberOfRowsInSection(UITableView &, int) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    // The search runs on each change of the text, so the search button only has to put the
    // keyboard away.
    void searchBarTextDidChange(UISearchBar &, const QString &text) override { find(text); }
    void searchBarSearchButtonClicked(UISearchBar &) override { view()->endEditing(true); }

    const std::shared_ptr<UITableView> table_;
    const std::shared_ptr<ExploreHeader> header_;
    DiscoveryLoader<InspirationThemes> themes_;
    DiscoveryLoader<Continents> continents_;
    std::vector<Strip> strips_; // popular places, then the continents
    // Kept apart from strips_, so that an answer about the continents can rebuild the strips
    // without fetching these again.
    std::vector<PlaceCard> popular_;
    std::optional<std::vector<FoundCity>> found_; // while the user searches
    LoadingToken loadingSheet_;
    Subscription favoriteChanges_, profileChanges_, keyboardInset_;
};
