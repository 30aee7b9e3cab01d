#pragma once

#include "Core/Discovery/DiscoverySources.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"

class CityHeader;
class MonthPicker;
class RZCallToActionButton;

// A city that the user may want to travel to. The button at the bottom leads to its properties in the chosen month.
class RZCityViewController : public UIViewController, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit RZCityViewController(CityPageRoute page);
    ~RZCityViewController() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void languageDidChange() override;

private:
    // Views are made when they scroll into sight, and then kept.
    struct Section
    {
        std::function<std::shared_ptr<UIView>()> make;
        std::shared_ptr<UITableViewCell> cell = {};
    };

    void load();
    void pageChanged(const Error &error);
    void showPage();
    void showHeart();
    int month() const; // of the current stay unless another one is chosen
    void callToAction();
    std::shared_ptr<UIView> makeEndorsements() const;
    std::shared_ptr<UIView> makeMonths();
    std::shared_ptr<UIView> makeReviews();
    std::shared_ptr<UIView> makeAttraction();
    std::shared_ptr<UIView> makeSimilarPlaces();
    RZJSONList<RZJSONDestinationEndorsment> endorsements() const;
    QString name() const;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(sections_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;

    const CityPageRoute page_;
    const std::shared_ptr<UITableView> table_;
    const std::shared_ptr<CityHeader> header_;
    const std::shared_ptr<RZCallToActionButton> callToActionButton_;
    DiscoveryLoader<RZJSONDestinationDetails> loader_;
    std::vector<Section> sections_;
    std::shared_ptr<MonthPicker> months_; // null until it is in sight
    std::optional<int> chosenMonth_;      // on this page, or with the theme
    LoadingToken loadingSheet_;
    Subscription favoriteChanges_, unitChanges_;
};
