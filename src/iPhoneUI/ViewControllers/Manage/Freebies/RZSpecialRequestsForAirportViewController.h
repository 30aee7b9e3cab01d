#pragma once

#include "Core/Managing/Freebies/RZSpecialRequestAirportShuttle.h"
#include "UI/Presentation/Forms/RZPickerView.h"
#include "UI/Presentation/Forms/RZSingleTextFieldViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Collects the airport, flight and arrival time for the shuttle. Read-only once it has been requested.
class RZSpecialRequestsForAirportViewController : public ReservationChangeScreen,
                                                  public RZPickerViewDelegate,
                                                  public RZSingleTextFieldViewControllerDelegate
{
public:
    // `wasPrepared` runs after the details have been written to the request.
    RZSpecialRequestsForAirportViewController(std::shared_ptr<RZSpecialRequestAirportShuttle> request, QDate checkin,
                                              std::function<void()> wasPrepared);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    Row rowFor(TranslationTagArgument name, const QString &value, std::function<void()> edit) const;
    void pickAirport();
    void pickerViewDidSelectItem(RZPickerView &, const QString &, int index) override;
    void selectAirport(size_t index);
    void editCustomAirport();
    void editText(QString &text, TranslationTagArgument title, TranslationTagArgument placeholder);
    void singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &, const QString &text) override;
    void pickArrivalTime();
    void reloadData();
    void submitRequest();
    // Null at the entry for another airport, and before a choice.
    const RZSRAirport *selectedAirport() const;

    const std::shared_ptr<RZSpecialRequestAirportShuttle> request_;
    const QDate checkin_;
    const std::function<void()> wasPrepared_;
    std::optional<size_t> selectedAirportIndex_;
    QString customAirportName_, selectedFlightNumber_;
    QString *editedText_ = nullptr;
    QDateTime selectedArrivalTime_;
};
