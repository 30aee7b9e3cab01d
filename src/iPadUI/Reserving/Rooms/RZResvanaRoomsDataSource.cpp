/*
 * Builds a table section for each booked room and keeps rooms_ in the same order, so a section
 * number is also an index into rooms_. loadContent() saves the typed names into the booked rooms
 * before it drops the rows, and makeRoom() reads them back. Later changes of the active add-ons
 * add or remove a room's last row without a rebuild. shouldAutoUpdateFullName_ decides whether the
 * first guest's name is overwritten with the booker's.
 */
#include "iPadUI/Reserving/Rooms/RZResvanaRoomsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/BedConfigurations/RoomBedConfigurationSummaryCell.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/Description/HotelInfoViewController.h"
#include "iPadUI/Reserving/Editable/FormRows.h"
#include "iPadUI/Reserving/Editable/FormTextCell.h"
#include "iPadUI/Reserving/Rooms/RZAddonCell.h"

namespace {

bool offersSmokingChoice(const RZRoomBlock &block)
{
    return block.smokingPreferenceAllowed == 2;
}

ResvanaDetailBase::Definition smokingField(const RZRoomBlock &block)
{
    using Definition = ResvanaDetailBase::Definition;
    if (!offersSmokingChoice(block))
        return Definition::textRow(block.localizedSmokingPreference());
    return Definition::textRow(translatedStringForTag("prefer_smoking_room"), ResvanaDetailType::SmokingPreference);
}

std::shared_ptr<RZDataSourceField> bedConfigurationRow(const std::shared_ptr<Resvana> &stay,
                                                       const std::shared_ptr<const RZRoomBlock> &block, size_t index)
{
    // The action captures the same cell that the row shows, so the popover opens from the cell on
    // screen.
    const auto cell = std::make_shared<RoomBedConfigurationSummaryCell>(BedPreference(stay, block, index));
    return rowWithAction(cell, [cell](const auto &) { cell->presentBedConfigurationsPopover(); });
}

std::shared_ptr<RZDataSourceField> freeCancellationRow(const RZRoomBlock &block)
{
    const HotelPolicy *policy = block.policyForType(HotelPolicyType::Cancellation);
    const auto cell = std::make_shared<FormTextCell>(translatedStringForTag("free_cancellation"), orEmpty(policy).text);
    cell->label().setFont(resvanaHeader2());
    return rowWithCell(cell);
}

// Gives one line, or two joined by a line break when the extra bed is paid separately. Both stay
// in one row, which lets showExtraBedMessages() add or remove a single row.
QString extraBedMessage(const Resvana &stay, const RZRoomBlock &block)
{
    QStringList lines{translatedStringForTag("ios_extra_bed_message")};
    if (mustShowExtraBedPaidSeparatelyMessageForBlock(stay, block))
        lines << translatedStringForTag("ios_bp_extra_bed_paid_separately");
    return lines.join('\n');
}

} // namespace

void RZResvanaRoomsDataSource::loadContent()
{
    // While a name is being typed, its editing hasn't ended yet.
    if (!rooms_.empty() && rooms_.front().cell->editingField())
        firstGuestDidChange();
    // Must run before rooms_ is cleared: the typed names live in the details there, and makeRoom()
    // refills the new details from the booked rooms. On the first load rooms_ is empty and nothing
    // is saved.
    save();
    rooms_.clear();
    std::vector<Section> sections;
    for (const Block &block : resvana()->roomBlocks()) {
        // A block booked twice gives two sections, with indexes 0 and 1; a block with a count of 0
        // gives none.
        for (int index = 0; index < resvana()->bookedCountForRoom(*block); ++index)
            sections.push_back(addRoom(block, size_t(index)));
    }
    setSections(std::move(sections));
    // The handler finds a room's section by its position in rooms_, and from here on the new
    // sections and rooms_ match.
    addonChanges_ = NotificationCenter::observe(RZResvanaActiveAddonsDidChangeNotification, resvana().get(),
                                                [this](const auto &) { showExtraBedMessages(); });
    // Comes last because it needs the first room in rooms_ and replaces the name that makeRoom()
    // took from the booking.
    if (shouldAutoUpdateFullName_)
        populateFirstRoomGuest(bookerName());
}

RZResvanaRoomsDataSource::Room RZResvanaRoomsDataSource::makeRoom(const Block &block, size_t index)
{
    const Detail guestName = makeRoomDetail({FieldName::guestName, ResvanaDetailType::Name}, block, index);
    // Reads the booked room without a null check, relying on loadContent() to pass only indexes
    // below the block's booked count.
    guestName->setText(guestName->bookedRoom()->guestName);

    const auto cell = std::make_shared<DoubleDetailCell>();
    cell->setDelegate(this);
    cell->setDetailLeft(guestName);
    cell->setDetailRight(makeRoomDetail(smokingField(*block), block, index));
    cell->showPickerForSmokingPreference(!offersSmokingChoice(*block));
    return {guestName, cell};
}

RZResvanaRoomsDataSource::Section RZResvanaRoomsDataSource::addRoom(const Block &block, size_t index)
{
    // The room is stored first, since the first row takes its cell from rooms_.back() and the
    // extra bed row is recorded there too.
    rooms_.push_back(makeRoom(block, index));
    Section rows{rowWithCell(rooms_.back().cell, DoubleDetailCell::preferredHeight)};
    if (!Device::isTablet())
        rows.push_back(guestContactRow(block, index));
    if (BedPreference::userCanSelectBedConfiguration(*block))
        rows.push_back(bedConfigurationRow(resvana(), block, index));
    for (const RoomAddon &addon : block->possibleAddons)
        rows.push_back(rowWithCell(std::make_shared<RZAddonCell>(addon, resvana(), block, index)));
    if (block->refundable)
        rows.push_back(freeCancellationRow(*block));
    // Captures the shared pointer rather than a reference, so the block lives as long as the link
    // that shows its conditions.
    rows.push_back(linkRow(translatedStringForTag("room_conditions"), [this, block](const auto &anchor) {
        presentHotelInfoViewControllerForRoom(*block, anchor);
    }));
    // Has to stay the last row, because showExtraBedMessages() removes it with pop_back(). The
    // stored pointer also records that the row is present.
    if (requestsRecommendedExtraBeds(*resvana(), *block, index))
        rows.push_back(rooms_.back().extraBedMessage = textRow(extraBedMessage(*resvana(), *block)));
    return rows;
}

void RZResvanaRoomsDataSource::showExtraBedMessages()
{
    std::vector<Section> all = sections();
    for (size_t section = 0; section < rooms_.size(); ++section) {
        const ResvanaDetailBase &guest = *rooms_[section].guestName;
        std::shared_ptr<RZDataSourceField> &message = rooms_[section].extraBedMessage;
        Section &rows = all[section];
        // Skips a room that is no longer booked, and one whose row already agrees with the
        // request: shown and wanted, or neither. What remains needs exactly one row added or
        // removed.
        if (!guest.bookedRoom()
            || requestsRecommendedExtraBeds(*resvana(), *guest.room, guest.roomIndex) == (message != nullptr))
            continue;
        if (message) {
            message = nullptr;
            rows.pop_back();
            // The sections are replaced before the table is told, so that its row counts already
            // fit the notice. With five rows, removing the last leaves four, and the removed index
            // is 4; adding it again makes five, and the inserted index is 5 - 1 = 4.
            setSections(all);
            notifyItemsRemovedAtIndexPaths({{int(section), int(rows.size())}});
        } else {
            rows.push_back(message = textRow(extraBedMessage(*resvana(), *guest.room)));
            setSections(all);
            notifyItemsInsertedAtIndexPaths({{int(section), int(rows.size()) - 1}});
        }
    }
}

RZResvanaRoomsDataSource::Detail RZResvanaRoomsDataSource::makeRoomDetail(ResvanaDetailBase::Definition definition,
                                                                          const Block &block, size_t index) const
{
    const Detail detail = makeDetail(std::move(definition));
    // Block and index together tie the detail to one booked room, so two rooms of the same block
    // keep separate names.
    detail->room = block;
    detail->roomIndex = index;
    return detail;
}

std::shared_ptr<RZDataSourceField> RZResvanaRoomsDataSource::guestContactRow(const Block &block, size_t index)
{
    const auto prefilled = [&](const QString &name, ResvanaDetailType type) {
        return makeRoomDetail({.fieldName = name, .type = type, .useUserDefaults = true}, block, index);
    };
    const auto cell = std::make_shared<DoubleDetailCell>();
    cell->setDelegate(this);
    cell->setDetailLeft(prefilled(FieldName::email, ResvanaDetailType::Email));
    cell->setDetailRight(prefilled(FieldName::telephone, ResvanaDetailType::Phone));
    return rowWithCell(cell, DoubleDetailCell::preferredHeight);
}

QString RZResvanaRoomsDataSource::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    // Sections beyond rooms_ get an empty title. A negative number becomes a very large one in the
    // cast and ends there as well.
    return size_t(section) < rooms_.size() ? rooms_[size_t(section)].guestName->room->name : QString();
}

std::vector<RZEditableDetailsDataSource::ChainedField> RZResvanaRoomsDataSource::chainedFields() const
{
    std::vector<ChainedField> chain;
    // The chain's size before the insertion is the room's section, so the second room's name gets
    // path {1, 0}. Row 0 is where addRoom() puts the name.
    for (const Room &room : rooms_)
        chain.push_back({room.guestName, {int(chain.size()), 0}});
    return chain;
}

void RZResvanaRoomsDataSource::forgetUser()
{
    // Makes the first guest follow the booker again, so the next booker's name can replace the
    // cleared one.
    shouldAutoUpdateFullName_ = true;
    for (const Room &room : rooms_) {
        room.guestName->setText({});
        room.cell->setDetailLeft(room.guestName);
    }
}

void RZResvanaRoomsDataSource::save()
{
    for (const Room &room : rooms_) {
        BookedRoomInstance *booked = room.guestName->bookedRoom();
        // A room may have been given up since its rows were built; its name then has no place to
        // go. loadContent() depends on this when it saves the old rooms.
        if (!booked)
            continue;
        booked->guestName = room.guestName->text();
        // An untouched switch is off.
        if (offersSmokingChoice(*room.guestName->room) && booked->smokingPreference == SmokingPreference::None)
            booked->smokingPreference = SmokingPreference::NonSmoking;
    }
}

void RZResvanaRoomsDataSource::presentHotelInfoViewControllerForRoom(const RZRoomBlock &room,
                                                                     const std::shared_ptr<UIView> &anchor)
{
    const auto conditions = std::make_shared<HotelInfoViewController>();
    conditions->setText(room.policiesDescription());
    conditions->setTitle(translatedStringForTag("room_conditions"));
    IPadPopoverViewController &popover = makePopover(conditions);
    popover.setPopoverContentSize({320, 460});
    popover.presentPopoverAtView(anchor);
    GoogleAnalyticsHelper::trackScreen("Room Conditions View Popup");
    trackStage(2, "room_custom_policy_support");
}

// Following the booker's name

void RZResvanaRoomsDataSource::didUpdateDetail(const ResvanaDetailBase &detail)
{
    const bool isName = detail.fieldName() == FieldName::firstName || detail.fieldName() == FieldName::lastName;
    // An empty booker's name is not passed on, so the first guest keeps the last one received.
    if (isName && shouldAutoUpdateFullName_ && !bookerName().isEmpty())
        populateFirstRoomGuest(bookerName());
}

void RZResvanaRoomsDataSource::didEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &cell)
{
    RZEditableDetailsDataSource::didEndEditingResvanaDetail(detail, cell);
    // Compares the pointers, not the field names, since the guests of the other rooms use the same
    // field name.
    if (!rooms_.empty() && detail == rooms_.front().guestName)
        firstGuestDidChange();
}

// Needs at least one room; both callers check that first. An empty name, or one equal to the
// booker's, keeps the first guest following. Any other text stops it until a later edit restores
// one of these or forgetUser() runs.
void RZResvanaRoomsDataSource::firstGuestDidChange()
{
    const QString name = rooms_.front().guestName->text();
    shouldAutoUpdateFullName_ = name.isEmpty() || name == bookerName();
}

void RZResvanaRoomsDataSource::populateFirstRoomGuest(const QString &name)
{
    // The booker's name can change while there are no rooms, for example before the first load.
    if (rooms_.empty())
        return;
    const Room &first = rooms_.front();
    first.guestName->setText(name);
    first.cell->setDetailLeft(first.guestName);
}
