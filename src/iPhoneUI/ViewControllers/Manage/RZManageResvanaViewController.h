#pragma once

#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Managing/RoomActions.h"
#include "Core/Managing/RoomRequests/RZSpecialRequestsInfo.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

class RZManageResvanaHeaderView;

// Offers every change and request for a reservation and its rooms. Asks the server what is possible each time it
// appears.
class RZManageResvanaViewController : public ReservationChangeScreen
{
public:
    explicit RZManageResvanaViewController(std::shared_ptr<RZCompletedResvana> resvana);

    std::function<void()> didChangeResvana, didCancelResvana;

    // For a screen that is the root of its own stack.
    void addDoneButton();
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void languageDidChange() override;

private:
    using Room = std::shared_ptr<RZRoomReservation>;
    // What can be changed elsewhere, and the screens above this one start from.
    struct Details
    {
        Details() = default;
        explicit Details(const RZCompletedResvana &resvana);
        void applyTo(RZCompletedResvana &resvana) const;
        friend bool operator==(const Details &, const Details &) = default;

        QDate checkin, checkout;
        // The guest's name, the number of guests and the price, by the room's ID.
        std::map<QString, std::tuple<QString, int, double>> rooms;
    };

    void showTitles();
    void addHeader();
    void loadOptions();
    void showChangeInfo(const ReservationChangeInfo &info);
    void handleHotelReservationUpdateError(const Error &error);
    void storeChanged();
    bool isOnTop();
    void leaveCancelledResvana();
    void lookUpRoomRequests();

    std::vector<Section> makeSections() override;
    Section reservationSection();
    Section roomSection(const Room &room);
    Row roomRow(RoomAction action, const Room &room);
    void openTracked(const std::shared_ptr<UIViewController> &screen, const QString &event, const QString &action);
    void openRoomRequests(const Room &room);
    void openMealPlan(const Room &room);
    void openCancellation();
    std::function<void()> reportingChange();

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const std::shared_ptr<RZManageResvanaHeaderView> headerView_;
    const std::shared_ptr<RZFlatButton> changeDatesButton_, cancelResvanaButton_;
    std::optional<ReservationChangeInfo> changeInfo_;
    std::map<QString, RZSpecialRequestsInfo> roomSpecialRequestsInfoMap_; // by remoteId
    std::vector<RequestHandle> lookups_;
    Details storedDetails_; // as of the latest change of the store
    bool offersCall_ = false;
    bool resvanaCancelled_ = false; // on this screen, or elsewhere
    Subscription storeUpdates_, connectionChanges_, popoverRemoval_, delayedWork_;
};
