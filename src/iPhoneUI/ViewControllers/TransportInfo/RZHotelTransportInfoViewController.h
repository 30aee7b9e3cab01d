/*
 * Declares a table screen whose sections mirror departures_, so a section number is also an index
 * into that vector. Each departure holds its own ride request, result and error, which lets one
 * section load or fail without touching the others. A language change goes through
 * addTransportOptionChooser.
 */
#pragma once

#include "Core/DataModel/Transport/RZHotelTransportOptions.h"
#include "Core/Rides/RZUberManager.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

class RZCardContainerViewController;
class RZCompletedResvana;

// The ways to a reserved property, one section for each departure point of the chosen group.
class RZHotelTransportInfoViewController : public UITableViewController
{
public:
    explicit RZHotelTransportInfoViewController(const RZCompletedResvana &resvana);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override { addTransportOptionChooser(); }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    int numberOfSectionsInTableView(UITableView &) override { return int(departures_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    bool tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // The state behind one section. The request, estimates and error describe the same load, so
    // they have to change together.
    struct Departure
    {
        RZHotelTransportOption point;
        bool offersRide = false;
        RequestHandle request = {};
        std::optional<RideEstimates> estimates = {}; // none until the first response
        Error error = {};
    };

    void addTransportOptionChooser();
    void showGroup(size_t index);
    bool uberIsEnabled() const;
    bool isRideRow(const IndexPath &path) const;
    void loadEstimates(size_t section, bool thenOffersChoice);
    void offerRides(const RZHotelTransportOption &point, const RideEstimates &estimates);
    void orderRide(const RZHotelTransportOption &point, const RideEstimate &estimate);

    // The hotel and the groups are const, so they stay the same for the life of the screen, while
    // the shown group and its departures can change.
    const std::shared_ptr<const Hotel> hotel_;
    const std::vector<RZHotelTransportOptions::Group> groups_;
    RZUberManager uberManager_;
    int uberExperimentVariant_ = 0;
    size_t shownGroup_ = 0;
    // Its size is the section count the table asks for, so a change here needs a table reload
    // before the next section lookup.
    std::vector<Departure> departures_;
    // Weak, so it does not keep the card container alive and can be empty when used.
    Weak<RZCardContainerViewController> cardController_;
};
