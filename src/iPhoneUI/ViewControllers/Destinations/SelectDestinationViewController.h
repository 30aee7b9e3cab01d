/*
 * Brings several ways of choosing a place together in one modal screen and reports the result to a
 * weakly held delegate. The search bar, the destination rows, the list for Chinese users and the
 * cities map call back through private overrides, so outside code drives the screen only through
 * its public methods. Text changes go straight to remoteSearchByText, and Cancel goes to
 * dismissView. The callbacks share searchString_ and destinationSearchScope_, which record what
 * was typed and which scope applies.
 */
#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/TextInput/UISearchBarDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CitiesOnMapViewControllerDelegate.h"
#include "iPhoneUI/ViewControllers/Destinations/China/RZDefaultSelectDestinationForChinaDataSource.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationScope.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationList.h"
#include "iPhoneUI/ViewControllers/Destinations/SelectDestinationViewControllerDelegate.h"

// Forward declarations are enough because the members hold these types only through shared_ptr,
// which accepts an incomplete type. A source file that calls into them needs their full headers.
class DefaultDestinations;
class DestinationSuggestions;
class RZCitiesOnMapViewControllerPresenter;
class SelectDestinationView;

// The destination picker: typed suggestions and nearby, recent and popular destinations. Present it modally.
class SelectDestinationViewController : public UIViewController,
                                        public UISearchBarDelegate,
                                        public DestinationListDelegate,
                                        public DestinationsForChinaDelegate,
                                        public CitiesOnMapViewControllerDelegate
{
public:
    // The caller keeps ownership of the delegate, since the screen stores it only as a Weak.
    explicit SelectDestinationViewController(Weak<SelectDestinationViewControllerDelegate> delegate);
    ~SelectDestinationViewController() override;

    // Searches as if the user had typed the text.
    void performRemoteSearch(const QString &text);
    // The search bar's Cancel button runs this too, so callers and users leave by the same path.
    void dismissView();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    // Default lists
    void updateSearchBarScopes();
    void selectScope(DestinationScope scope);
    void showScopeTab();
    void showDefaultDestinations();
    // Receives the scope that changed as an argument, which need not equal
    // destinationSearchScope_.
    void defaultDestinationsChanged(DestinationScope scope);
    bool listsPlacesOf(const DestinationRows &rows) const;
    void clearRecents();
    void clearHistory();

    // Typing
    bool isTyped() const;
    void remoteSearchByText(const QString &text);
    void showSuggestions();
    void announceFirstSuggestion();
    void updateViews();
    void openKeyboard();

    // Selection
    void didSelectLocation(const std::shared_ptr<const Location> &location, const RZSearchOptions *searchOptions);
    void showMapViewOfCitiesInCountry(const std::shared_ptr<const Location> &location);
    void notifyDelegate(const std::shared_ptr<const Location> &location);
    void trackChoice(const Location &location) const;
    void presentLocationDeniedViewController();

    // Passes the text on exactly as the bar reports it, so any trimming has to happen in
    // remoteSearchByText.
    void searchBarTextDidChange(UISearchBar &, const QString &text) override { remoteSearchByText(text); }
    void searchBarSearchButtonClicked(UISearchBar &) override;
    void searchBarCancelButtonClicked(UISearchBar &) override { dismissView(); }
    // The bar speaks in tab positions while the rest of the class speaks in DestinationScope, so
    // the order of the tabs matters here.
    void searchBarSelectedScopeButtonIndexDidChange(UISearchBar &, int index) override;
    void didTapRow(int row, const DestinationRow *destination) override;
    void didDeleteRow(int row) override;
    // Carries a location alone. The private overload also takes search options, by pointer, so
    // that null can stand for none.
    void didSelectLocation(const std::shared_ptr<const Location> &location) override;
    void didTapClearRecents() override { clearRecents(); }
    void willBeginDragging() override;
    void citiesOnMapViewControllerDidSelectCity(CitiesOnMapViewController &,
                                                const std::shared_ptr<const City> &city) override;
    // Unlike the city callback above, this one delivers a group of cities, so there is no single
    // City to read from it.
    void citiesOnMapViewControllerDidSelectLocation(CitiesOnMapViewController &,
                                                    const std::shared_ptr<const RZCitiesInLocation> &cities) override;
    void didCancelCitiesOnMapViewController(CitiesOnMapViewController &) override;

    // Const, so the delegate chosen at construction stays for the screen's whole life.
    const Weak<SelectDestinationViewControllerDelegate> delegate_;
    std::shared_ptr<SelectDestinationView> picker_;
    // Null unless Chinese users get one list in place of the separate ones.
    std::shared_ptr<RZDefaultSelectDestinationForChinaDataSource> destinationsForChina_;
    std::shared_ptr<DefaultDestinations> defaultDestinations_;
    std::shared_ptr<DestinationSuggestions> suggestions_;
    std::shared_ptr<RZCitiesOnMapViewControllerPresenter> mapVCPresenter_; // created lazily
    DestinationScope destinationSearchScope_ = DestinationScope::Popular;
    QString searchString_; // the current search text, trimmed
    QString announced_;    // the first suggestion, once screen readers have spoken it
    // Members are destroyed in reverse order of declaration, so these subscriptions and loading_
    // go before the view and the data objects above. Keep them last if their callbacks use those
    // objects.
    Subscription connectionChanges_, keyboardMoves_;
    LoadingToken loading_;
};
