#pragma once

#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

// One section for each booked room: its guest, beds, extras and conditions. The first guest's name follows the
// booker's until the user types another.
class RZResvanaRoomsDataSource : public RZEditableDetailsDataSource
{
public:
    using RZEditableDetailsDataSource::RZEditableDetailsDataSource;

    // Rebuilds the rooms. The names that the user has typed are kept.
    void loadContent() override;
    void forgetUser() override;
    void save() override;
    void didUpdateDetail(const ResvanaDetailBase &detail) override;

    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;

private:
    using Block = std::shared_ptr<const RZRoomBlock>;
    struct Room
    {
        Detail guestName;
        std::shared_ptr<DoubleDetailCell> cell;
        std::shared_ptr<RZDataSourceField> extraBedMessage = {}; // the last row, while they are requested
    };

    std::vector<ChainedField> chainedFields() const override;
    void didEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &cell) override;

    Section addRoom(const Block &block, size_t index);
    Room makeRoom(const Block &block, size_t index);
    Detail makeRoomDetail(ResvanaDetailBase::Definition definition, const Block &block, size_t index) const;
    std::shared_ptr<RZDataSourceField> guestContactRow(const Block &block, size_t index);
    void presentHotelInfoViewControllerForRoom(const RZRoomBlock &room, const std::shared_ptr<UIView> &anchor);

    void showExtraBedMessages();
    void firstGuestDidChange();
    void populateFirstRoomGuest(const QString &name);

    std::vector<Room> rooms_;
    Subscription addonChanges_;
    bool shouldAutoUpdateFullName_ = true;
};
