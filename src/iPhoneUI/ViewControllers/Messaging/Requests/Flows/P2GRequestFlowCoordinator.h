#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/P2GRequestSinglePickerViewController.h"

#include <QVariantMap>

struct P2GRoomReservationInfo;

struct P2GRequestFlowHandlers
{
    std::function<void()> cancel;
    std::function<void(const QVariantMap &arguments, const QString &roomReservationIdentifier)> finish;
    // Runs `choose` if the room may be chosen.
    std::function<void(const P2GRoomReservationInfo &room, const std::function<void()> &choose)> shouldChooseRoom = {};
};

// Collects one request to the property in one or two steps. The handlers remove the steps from the screen.
class P2GRequestFlowCoordinator : public Object
{
public:
    P2GRequestFlowCoordinator(std::shared_ptr<UINavigationController> navigationController,
                              P2GRequestFlowHandlers handlers);

    virtual void start(bool animated) = 0;

protected:
    // A step reacts only while it is on top, so that a second tap neither repeats a request nor answers the next step.
    void showStep(P2GRequestPickerStep step, const std::function<void(int index)> &pick,
                  const std::function<void()> &cancel, bool animated);

    const P2GRequestFlowHandlers handlers_;
    const std::shared_ptr<UINavigationController> navigationController_;
};
