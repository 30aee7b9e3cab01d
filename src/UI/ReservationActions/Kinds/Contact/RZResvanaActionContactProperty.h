/*
 * An action that shows a sheet of other actions; addChoice() adds one of them, or nothing when
 * given null.
 */
#pragma once

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "UI/ReservationActions/RZResvanaAction.h"

// Offers a message or a call.
class RZResvanaActionContactProperty : public RZResvanaAction
{
public:
    RZResvanaActionContactProperty(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

private:
    void handle() override;
    void addChoice(UIAlertController &sheet, const std::shared_ptr<RZResvanaAction> &choice, const QString &entryPoint);
};
