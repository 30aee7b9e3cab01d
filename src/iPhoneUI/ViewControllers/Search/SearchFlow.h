#pragma once

#include "Core/Locating/ResvanaLocationManagerDelegate.h"
#include "Core/Stores/Results/SearchPrefetcher.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Subscriptions.h"

class Location;
class Resvana;
class UIViewController;

// Runs the searches of a search form. Once the search button has been pressed, it waits for the results and, if the
// search is around the user, for the position.
class SearchFlow : public Object, public ResvanaLocationManagerDelegate
{
public:
    // All are required.
    struct Callbacks
    {
        // The title of the search button may have changed.
        std::function<void()> changed;
        std::function<void()> openResults;
    };
    // Shows its prompts on the form, which must outlive it.
    SearchFlow(UIViewController &form, std::shared_ptr<Resvana> stay, Callbacks callbacks);

    void setStay(std::shared_ptr<Resvana> stay) { stay_ = std::move(stay); }
    // Downloads results while the form is being edited.
    SearchPrefetcher &prefetcher() { return *prefetcher_; }

    // Stores the search and opens its results.
    void actionSearch();
    // Opens the results, or waits for them.
    void showHotels();
    void searchTestHotel(qint64 id);
    // Call when the user starts to choose another destination.
    void cancel();

    // A pending search keeps waiting, for the new results.
    void reset();
    void actionUpdateLocation();
    // After "Around current location" was chosen.
    void searchAroundNextPosition();
    void setDestination(const std::shared_ptr<const Location> &destination);
    void formDidAppear();

private:
    SearchPrefetcher::Callbacks prefetcherCallbacks();
    void observeApplication();
    void search();

    // Results
    void downloadFailed(const Error &error);
    void handoverSearchResults();
    void actionHandleZeroHotels();
    void offerSearchAround(const Location &hotel);
    void checkResultsFitDestination();
    void resetIfUserHasMoved();

    // Waiting
    void showProgressBoxWithRelevantMessage();
    void loadingViewCloseButtonPressed();
    void stopWaiting();

    // Current location
    bool updateResvanaDestinationWithCurrentDestination();
    void searchAroundCurrentLocation();
    void waitForPosition();
    void askForPermissionToAccessLocationInformation();
    void showInaccurateLocationInformationError();
    void presentLocationDeniedViewController();
    void locationManagerDidUpdateToLocation(ResvanaLocationManager &manager, const CLLocation &position) override;
    void locationManagerDidFailWithError(ResvanaLocationManager &manager, const Error &error) override;

    UIViewController &form_;
    std::shared_ptr<Resvana> stay_;
    const Callbacks callbacks_;
    const std::shared_ptr<SearchPrefetcher> prefetcher_;
    Subscription positionWait_;  // of a search around the current location
    bool searchPressed_ = false; // results open as soon as they arrive
    bool searchesAtNextPosition_ = false;
    Subscriptions notifications_;
    LoadingToken loading_;
};
