#pragma once

#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

struct RZConfirmResvanaChangeItem
{
    QString name, oldValueString, newValueString;
};

// Shows the old and the new values of a change before it is sent.
class RZConfirmResvanaChangeViewController : public ReservationChangeScreen
{
public:
    RZConfirmResvanaChangeViewController(QString titleText, std::vector<RZConfirmResvanaChangeItem> changes,
                                         std::function<void()> confirmButtonAction);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;

    const QString titleText_;
    const std::vector<RZConfirmResvanaChangeItem> changes_;
    const std::function<void()> confirmButtonAction_;
};
