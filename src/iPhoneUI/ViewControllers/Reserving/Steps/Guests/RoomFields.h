#pragma once

#include "Core/Localization/TranslationTag.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"

// The section of one selected room. What the user has typed survives a rebuild of its rows.
class RoomFields
{
public:
    RoomFields(std::shared_ptr<Resvana> stay, std::shared_ptr<const RZRoomBlock> room, size_t index);

    bool isForRoom(const RZRoomBlock &room, size_t index) const
    {
        return room.blockId == room_->blockId && index == index_;
    }
    const std::shared_ptr<ResvanaDetail> &guestName() const { return guestName_; }

    // The argument is the offer as last loaded.
    FormSection makeSection(std::shared_ptr<const RZRoomBlock> room);
    // The next section starts from the new account's address.
    void forgetGuestEmail() { guestEmail_ = nullptr; }
    void saveToResvana() const;

private:
    std::shared_ptr<ResvanaDetail> makeDetail(const ResvanaDetail::Definition &definition) const;
    std::shared_ptr<ResvanaDetail> makeRow(TranslationTag title, ResvanaDetailType type,
                                           const QString &text = {}) const;
    void addGuestEmail(ResvanaDetails &rows);
    void addBedSelection(ResvanaDetails &rows) const;
    void addSmoking(ResvanaDetails &rows) const;
    void addConditionsAndAddons(ResvanaDetails &rows) const;
    void addExtraBedMessage(ResvanaDetails &rows) const;

    std::shared_ptr<Resvana> stay_;
    std::shared_ptr<const RZRoomBlock> room_;
    size_t index_;
    std::shared_ptr<ResvanaDetail> guestName_, guestEmail_;
};
