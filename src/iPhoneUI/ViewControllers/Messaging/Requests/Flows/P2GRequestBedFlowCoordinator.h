/*
 * Lets the guest pick a bed option for one room, in one or two steps. A shared base class holds
 * the texts of the question and the list of rooms, and declares a picker for each step. Its two
 * subclasses take the whole reservation info and differ in the options that they find in a room.
 */
#pragma once

#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestFlowCoordinator.h"

// Asks for the beds of one room. If several rooms offer a choice, the first step asks which one.
class P2GRequestBedFlowCoordinator : public P2GRequestFlowCoordinator
{
public:
    using Rooms = std::vector<P2GRoomReservationInfo>;

    void start(bool animated) override;

protected:
    // What sets one subclass's question apart from the other's. A subclass has to pass it to the
    // constructor.
    struct Question
    {
        QString roomTitle, optionTitle, extraInfoText;
        QString argument;
    };
    P2GRequestBedFlowCoordinator(Question question, Rooms rooms,
                                 std::shared_ptr<UINavigationController> navigationController,
                                 P2GRequestFlowHandlers handlers);

    // Must not be called from the constructor of this class, when the subclass that implements it
    // doesn't exist yet.
    virtual std::vector<P2GRequestOption> optionsOf(const P2GRoomReservationInfo &room) const = 0;

private:
    void showRoomPicker(bool animated);
    void showOptionPicker(const P2GRoomReservationInfo &room, bool animated);

    const Question question_;
    // Held by value, so the list stays as it was at construction even if the controller replaces
    // its reservation info in the meantime.
    const Rooms rooms_;
};

class P2GRequestBedConfigurationFlowCoordinator : public P2GRequestBedFlowCoordinator
{
public:
    P2GRequestBedConfigurationFlowCoordinator(const P2GReservationRequestsInfo &info,
                                              std::shared_ptr<UINavigationController> navigationController,
                                              P2GRequestFlowHandlers handlers);

private:
    std::vector<P2GRequestOption> optionsOf(const P2GRoomReservationInfo &room) const override;
};

class P2GRequestExtraBedFlowCoordinator : public P2GRequestBedFlowCoordinator
{
public:
    P2GRequestExtraBedFlowCoordinator(const P2GReservationRequestsInfo &info,
                                      std::shared_ptr<UINavigationController> navigationController,
                                      P2GRequestFlowHandlers handlers);

private:
    std::vector<P2GRequestOption> optionsOf(const P2GRoomReservationInfo &room) const override;
};
