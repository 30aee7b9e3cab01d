#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Managing/RoomRequests/RoomRequests.h"
#include "Core/Networking/Changes/KeptIDs.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Lists the options of one kind of request for a room, and sends the chosen ones.
class RZSpecialRequestSelectionViewController : public ReservationChangeScreen
{
public:
    struct Context
    {
        std::shared_ptr<const RZCompletedResvana> resvana;
        std::shared_ptr<const RZRoomReservation> room;
        RZSpecialRequestsInfo info;
        bool isAddOn = false; // opened from the manage screen, so it names the room and prices included meals
    };

    RZSpecialRequestSelectionViewController(RoomRequestType requestType, Context context);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

protected:
    virtual void didTapOption(RZSpecialRequestOption &option);
    void setSelected(RZSpecialRequestOption &option, bool isSelected);

    RequestOptions requestOptions_;

private:
    std::vector<Section> makeSections() override;
    Row rowFor(RZSpecialRequestOption &option);
    RequestOptions currentSelectedOptions() const;
    void submitRequest();

    const RoomRequestType requestType_;
    const Context context_;
    const QString visit_ = newChangeID();
    RequestHandle request_;
};

// "Your request wasn't sent".
void showSpecialRequestErrorAlert(const Error &error);
