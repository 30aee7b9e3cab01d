/*
 * Holds the data and callbacks behind a horizontal RZSeriesView that the controller owns and hands
 * out through presentationView. The strip asks this class for group counts, titles and card views,
 * and reports taps back to it, with the section of an index path naming the group. Choices go on
 * to a weakly held delegate, which opens the next screen. The owner calls prepareToShow before the
 * strip appears, prepareToHide once it has gone, and updatePresentationSubviews after a language
 * change.
 */
#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Platform/Foundation/Subscriptions.h"
#include "iPadUI/Start/Places/RZSeriesView.h"

class UIButton;
class UIImageView;

class RZPlacesOfInterestDelegate
{
public:
    virtual ~RZPlacesOfInterestDelegate() = default;
    // The current stay already holds the chosen destination or search.
    virtual void didSelectRecentSearch() = 0;
    virtual void didSelectStay(const std::shared_ptr<RZCompletedResvana> &stay) = 0;
    // The button comes along so that the receiver has a view to point a popover at.
    virtual void didSelectAllStays(const std::shared_ptr<UIView> &button) = 0;
};

// Fills the start screen's strip of cards: current and upcoming stays, recent searches, then top destinations.
class RZPlacesOfInterestPresentationController : public Object,
                                                 public RZSeriesViewDataSource,
                                                 public RZSeriesViewActionHandler,
                                                 public RZSeriesViewLayoutConfiguration
{
public:
    explicit RZPlacesOfInterestPresentationController(Weak<RZPlacesOfInterestDelegate> delegate);

    // Its height is fixed.
    const std::shared_ptr<RZSeriesView> &presentationView() const { return seriesView_; }
    void prepareToShow();
    void updatePresentationSubviews();
    void prepareToHide();

private:
    // The order here is the order of the groups on the strip, and a group's value is its section
    // number. GroupCount must stay last, as it is returned as the number of groups.
    enum Group { Stays, RecentSearches, TopDestinations, GroupCount };

    void showStays();
    int numberOfCards(int group) const;
    void setupDynamicTopDestinations(const QVariantList &destinations);
    std::shared_ptr<UIView> viewForStay(const RZCompletedResvana &stay);
    std::shared_ptr<UIView> viewForAllStays() const;
    std::shared_ptr<UIView> viewForRecentSearch(const RZRecentSearch &search);
    std::shared_ptr<UIView> viewForTopDestination(const City &city);
    void configureLocationImageView(const std::shared_ptr<UIImageView> &view, const Location &location);

    int numberOfGroupsInSeriesLayout(RZSeriesViewLayout &) override { return GroupCount; }
    int seriesLayoutNumberOfElementsInGroup(RZSeriesViewLayout &, int group) override { return numberOfCards(group); }
    QString seriesViewTitleForGroup(RZSeriesView &, int group) override;
    std::shared_ptr<UIView> seriesViewViewForElement(RZSeriesView &, const IndexPath &path) override;
    void seriesViewDidSelectElement(RZSeriesView &, const IndexPath &path) override;

    // Weak because the delegate may own this controller, as the start screen does. A strong
    // pointer would keep both alive.
    const Weak<RZPlacesOfInterestDelegate> delegate_;
    const std::shared_ptr<RZSeriesView> seriesView_;
    const std::shared_ptr<UIButton> allStaysButton_; // survives a reload, as a popover may point at it
    CompletedResvanas stays_;
    RecentSearchesCloud::Searches searches_;
    std::vector<std::shared_ptr<const City>> topDestinations_;
    std::vector<RequestHandle> connections_; // picture downloads
    bool hasRequestedDestinations_ = false;
    Subscription searchChanges_;
    Subscriptions stayChanges_;
};
