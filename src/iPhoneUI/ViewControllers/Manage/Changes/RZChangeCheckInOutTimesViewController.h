/*
 * Declares a screen with two independent sides, each with its own hours to choose from, that share
 * one picker handler. editedSide_ tells that handler which side a selection belongs to, so
 * pickHour has to run before a selection arrives.
 */
#pragma once

#include "Core/Managing/HourChoices.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "UI/Presentation/Forms/RZPickerView.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Asks the property for another check-in or check-out hour for one room.
class RZChangeCheckInOutTimesViewController : public ReservationChangeScreen, public RZPickerViewDelegate
{
public:
    RZChangeCheckInOutTimesViewController(std::shared_ptr<RZRemoteResvanaManager> manager, QString roomReservationId,
                                          const ReservationChangeInfo &changeInfo);

    // For a screen that is the root of its own stack.
    void addDoneButton()
    {
        addDoneNavbarButton([this] { leave(); });
    }
    void viewDidLoad() override;

private:
    // One row of the screen: check-in or check-out.
    struct Side
    {
        Side(const HourWindow &standard, const char *analyticsAction);
        // The hour for the current index; 0 counts as no request.
        int hour() const { return choices.hourAt(index); }

        const HourChoices choices;
        const char *const analyticsAction;
        int index;
    };

    std::vector<Section> makeSections() override;
    Row rowFor(Side &side, TranslationTagArgument name, TranslationTagArgument pickerTitle);
    void pickHour(Side &side, const QString &title);
    void pickerViewDidSelectItem(RZPickerView &, const QString &item, int index) override;
    void sendRequest();
    void showConfirmation();

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
    const QString roomReservationId_;
    // Made once per screen, so repeated requests from it carry the same ID.
    const QString visit_ = newChangeID();
    Side checkIn_, checkOut_;
    // Null until the first picker opens; then points to checkIn_ or checkOut_.
    Side *editedSide_ = nullptr;
};
