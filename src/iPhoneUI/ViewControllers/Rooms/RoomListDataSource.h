/*
 * Keeps the room list's sections ready for the table to ask for. Attach it to a table, then call
 * setGroups() and reload whenever the rooms change. Only the layout is stored here, while the
 * hotel, nights and availability are read from the stay when a row needs them.
 */
#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/Scrolling/Tables/UITableView.h"

class GroupRecommendationCell;
class RoomListActions;
struct RoomGroups;

// The sections and rows of the room list. Rows are measured when they become visible.
class RoomListDataSource : public Object, public UITableViewDataSource, public UITableViewDelegate
{
public:
    RoomListDataSource(std::shared_ptr<Resvana> stay, std::shared_ptr<RoomListActions> actions);

    void attachTo(UITableView &table);
    // Reload the table afterwards.
    void setGroups(const RoomGroups &groups);
    // Later changes of the search no longer affect the rows.
    void fixTravelPurpose() { presentedTravelPurpose_ = travelPurpose(); }

private:
    // One block of rows under an optional header. An empty header text means that no header is
    // shown.
    struct Section
    {
        RZRoomBlocks rooms; // none in the recommendation's section
        QString header = {};
    };

    TravelPurpose travelPurpose() const;
    std::shared_ptr<const RZRoomBlock> roomForIndexPath(const IndexPath &path) const;
    bool isSelectable(const RZRoomBlock &room) const;
    std::shared_ptr<UITableViewCell> roomCell(UITableView &table, const std::shared_ptr<const RZRoomBlock> &room);
    std::shared_ptr<UITableViewCell> recommendationCell();

    // Zero until setGroups() is first called, so the table starts out empty.
    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int section) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    const std::shared_ptr<Resvana> stay_;
    // Shared with the screen, and handed to each room cell as its delegate.
    const std::shared_ptr<RoomListActions> actions_;
    std::vector<Section> sections_;
    // Null until the recommendation's row is first requested, then kept across calls of
    // setGroups().
    std::shared_ptr<GroupRecommendationCell> recommendationCell_;
    // While empty, rows follow the search. Fixing the purpose a second time changes nothing,
    // because travelPurpose() then returns the value already fixed.
    std::optional<TravelPurpose> presentedTravelPurpose_;
    // Never reset, so new groups don't make the stage count twice for one data source.
    bool hasTrackedMealPlanStage_ = false;
};
