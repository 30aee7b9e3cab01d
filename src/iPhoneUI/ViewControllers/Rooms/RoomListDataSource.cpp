/*
 * Turns grouped rooms into table sections and makes their cells. setGroups() rebuilds sections_,
 * and the table callbacks then look up rooms and headers there by index. A section without rooms
 * stands for the group recommendation. Taps on rooms that may be opened go on to RoomListActions,
 * and so does the recommendation's booking button.
 */
#include "iPhoneUI/ViewControllers/Rooms/RoomListDataSource.h"

#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Rooms/RoomGroups.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Row/RZRoomCell.h"
#include "iPhoneUI/ViewControllers/Rooms/GroupRecommendationCell.h"
#include "iPhoneUI/ViewControllers/Rooms/RoomListActions.h"

static const QString roomCellIdentifier = "RZRoomCell-iPhone";

RoomListDataSource::RoomListDataSource(std::shared_ptr<Resvana> stay, std::shared_ptr<RoomListActions> actions)
    : stay_(std::move(stay)), actions_(std::move(actions))
{
}

// The cell class must be registered before roomCell() can dequeue one. The recommendation's cell
// needs no registration, as it is created directly. The height of 320 is just a first guess for
// rows that aren't measured yet.
void RoomListDataSource::attachTo(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<RZRoomCell>(roomCellIdentifier);
    table.setEstimatedRowHeight(320);
    table.setDataSource(this);
    table.setDelegate(this);
}

// Empty groups get no section. With a suggestion, 3 main rooms, no filtered-out rooms and 2
// additional ones, an ordinary list has three sections: the recommendation, 3 rows without a
// header, and 2 rows under the guests warning. A modal list has two, both without headers.
void RoomListDataSource::setGroups(const RoomGroups &groups)
{
    const bool isModal = actions_->addingRooms();
    const auto addRooms = [&](const RZRoomBlocks &rooms, const QString &header) {
        if (!rooms.empty())
            sections_.push_back({rooms, isModal ? QString() : header});
    };
    sections_.clear();
    // This section is empty on purpose and comes first. addRooms() skips empty groups, so no other
    // section can be mistaken for it.
    if (groups.hasGroupSuggestion && !isModal)
        sections_.emplace_back();
    addRooms(groups.mainRooms, {});
    addRooms(groups.filteredOutRooms, translatedStringForTag("room_availability_meal_plan_warning"));
    addRooms(groups.additionalRooms, localizedGuestsPerRoomWarning2(stay_->adultsCount()));
}

// A purpose fixed by fixTravelPurpose() wins over the one in the current search.
TravelPurpose RoomListDataSource::travelPurpose() const
{
    return presentedTravelPurpose_.value_or(stay_->searchOptions()->travelPurpose());
}

// Null means the recommendation's row. The indexes aren't checked, so a path must belong to the
// current sections_ and not to those before the last setGroups().
std::shared_ptr<const RZRoomBlock> RoomListDataSource::roomForIndexPath(const IndexPath &path) const
{
    const RZRoomBlocks &rooms = sections_[size_t(path.section)].rooms;
    return rooms.empty() ? nullptr : rooms[size_t(path.row)];
}

// A room is blocked in one case only: the experiment is on, the list is adding rooms, and the stay
// reports the room as unavailable.
bool RoomListDataSource::isSelectable(const RZRoomBlock &room) const
{
    return !modalRoomSelectionExperimentActive() || !actions_->addingRooms() || stay_->isRoomAvaliable(room);
}

// The recommendation's section has 0 rooms but still needs a row, so 0 becomes 1, while 3 rooms
// stay 3.
int RoomListDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return std::max(int(sections_[size_t(section)].rooms.size()), 1);
}

std::shared_ptr<UITableViewCell> RoomListDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                    const IndexPath &path)
{
    const auto room = roomForIndexPath(path);
    return room ? roomCell(table, room) : recommendationCell();
}

// Cells are reused, so everything is set each time, including the None values. Otherwise a blocked
// room could keep the arrow of the room shown before it.
std::shared_ptr<UITableViewCell> RoomListDataSource::roomCell(UITableView &table,
                                                              const std::shared_ptr<const RZRoomBlock> &room)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<RZRoomCell>(roomCellIdentifier);
    cell->setSelectionDelegate(actions_);
    cell->setAddingRooms(actions_->addingRooms());
    cell->setRoom(room, stay_->hotel(), travelPurpose());

    // Without the experiment there is no arrow or highlight, yet isSelectable() is true and a tap
    // still opens the room.
    const bool showsDisclosure = modalRoomSelectionExperimentActive() && isSelectable(*room);
    cell->setSelectionStyle(showsDisclosure ? UITableViewCellSelectionStyle::Default
                                            : UITableViewCellSelectionStyle::None);
    cell->setAccessoryType(showsDisclosure ? UITableViewCellAccessoryType::DisclosureIndicator
                                           : UITableViewCellAccessoryType::None);
    return cell;
}

// The cell is made on first use and then kept. show() runs each time, so it follows changes of the
// hotel, the nights and the purpose.
std::shared_ptr<UITableViewCell> RoomListDataSource::recommendationCell()
{
    if (!recommendationCell_)
        recommendationCell_ =
            std::make_shared<GroupRecommendationCell>(guarded(this, [this] { actions_->bookRecommended(); }));
    recommendationCell_->show(*stay_->hotel(), stay_->numberOfNights(), travelPurpose());
    return recommendationCell_;
}

// Uses the same test as the header view below, so a section without text takes up no space.
double RoomListDataSource::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    return sections_[size_t(section)].header.isEmpty() ? 0 : 44;
}

std::shared_ptr<UIView> RoomListDataSource::tableViewViewForHeaderInSection(UITableView &, int section)
{
    const QString &text = sections_[size_t(section)].header;
    if (text.isEmpty())
        return nullptr;
    const auto label = styledLabel(text, resvanaBody(), Qt::white, 2);
    label->setTextAlignment(TextAlignment::Center);
    // A long translation may fill two lines and then shrink to 70% of its size, as the margins
    // leave 44 - 2 - 2 = 40 points of height.
    label->setMinimumScaleFactor(0.7);
    label->setAccessibilityTraits(TraitHeader);
    auto header = withMargins(label, {2, 16, 2, 16});
    header->setBackgroundColor(resvanaNavyBlueColor());
    return header;
}

void RoomListDataSource::tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path)
{
    const auto room = roomForIndexPath(path);
    // The exchange comes last, so rows without breakfast don't use up the flag. The first visible
    // room with breakfast sets it, and later ones track nothing.
    if (room && room->breakfastIncluded && !std::exchange(hasTrackedMealPlanStage_, true))
        trackStage(1, "room_list_support_other_mealplans");
}

void RoomListDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Deselecting comes first, so the highlight also fades on rows that open nothing, such as the
    // recommendation.
    table.deselectRowAtIndexPath(path, true);
    if (const auto room = roomForIndexPath(path); room && isSelectable(*room))
        actions_->openRoomInfo(room);
}
