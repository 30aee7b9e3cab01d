#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Scrolling/Tables/UITableViewDataSource.h"
#include "Platform/Scrolling/Tables/UITableViewDelegate.h"

class RZCancellationNotificationOptInCell;
class RZCompletedResvana;
class SaveResvanaController;
class UIViewController;

// The table below the confirmation's details: a reminder of the free cancellation, the city guide, then ways to share,
// save and mark the reservation. It is as tall as its content. Create it with make_shared; the screen and the
// controller must outlive it.
class ConfirmationActionsTable : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    ConfirmationActionsTable(UIViewController &screen, SaveResvanaController &saver);

    std::shared_ptr<UIView> view() const;
    // Reloads the table.
    void setResvana(std::shared_ptr<RZCompletedResvana> resvana);

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    enum class Section { Reminder, Guide, Options };
    struct Option
    {
        QString title, imageName;
        std::function<void()> action;
    };

    Section sectionAt(int index) const { return sections_[size_t(index)]; }
    void reload();
    std::vector<Option> offeredOptions();
    QString guideHeaderTitle() const;

    void showCityGuide();
    void shareResvana();
    void shareToWechatFriend();
    void chooseTravelPurpose();
    void changeTravelPurpose(TravelPurpose purpose);
    void requestPreTripEmail();

    UIViewController &screen_;
    SaveResvanaController &saver_;
    const std::shared_ptr<UITableView> table_;
    std::shared_ptr<RZCompletedResvana> resvana_;
    std::shared_ptr<RZCancellationNotificationOptInCell> reminder_;
    // Fixed at each reload, so that a tap runs the option that is shown.
    std::vector<Section> sections_;
    std::optional<CityGuideSummary> guide_;
    std::vector<Option> options_;
};
