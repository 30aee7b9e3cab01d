#pragma once

#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

#include <QUrl>

inline const QString ResvanaDetailNotificationAddonUpdated = QStringLiteral("ResvanaDetailNotificationAddonUpdated");
inline const QString ResvanaDetailNotificationRequestInvoiceUpdated =
    QStringLiteral("ResvanaDetailNotificationRequestInvoiceUpdated");

// A field of the phone's forms. It owns its controls, so it keeps its value while its row is scrolled away. A switch
// writes to the reservation at once; a text is read when the form proceeds.
class ResvanaDetail : public ResvanaDetailBase
{
public:
    ResvanaDetail(Definition definition, std::shared_ptr<Resvana> stay);
    // Its switch starts from the room's choice.
    static std::shared_ptr<ResvanaDetail> resvanaDetailAddonForRoom(const std::shared_ptr<const RZRoomBlock> &room,
                                                                    size_t index, const RoomAddon &addon,
                                                                    const std::shared_ptr<Resvana> &stay);

    const std::shared_ptr<RZFloatingPlaceholderTextFieldWithAutocomplete> &textField() const { return textField_; }
    // These are null for the types that have none.
    const std::shared_ptr<SwitchControl> &onOffSwitch() const { return onOffSwitch_; }
    const std::shared_ptr<UIPickerView> &pickerView() const { return pickerView_; }
    ResvanaDetailPicker *picker() const { return dynamic_cast<ResvanaDetailPicker *>(pickerView_.get()); }

    QString text() const final { return cleanedText(textField_->text()); }
    void setText(const QString &text) final;
    // Has the same effects as the user's flipping the switch.
    void setOn(bool isOn) final;
    void setTitle(const QString &title) final;
    // Shows the title and what was picked in the present language. What was typed stays.
    void updateTexts();
    void setSmokingPreference(SmokingPreference preference);

    QUrl detailsUrl; // of a link

private:
    void setUpTextField();
    void setUpSwitch();
    bool isInitiallyOn() const;
    void updateTitle();
    void textFieldDidEndEditing();
    void switchDidChange(bool isOn);
    void setAddonActive(bool isActive);

    const std::shared_ptr<RZFloatingPlaceholderTextFieldWithAutocomplete> textField_;
    const std::shared_ptr<UIPickerView> pickerView_;
    std::shared_ptr<SwitchControl> onOffSwitch_;
    Subscription endOfEditing_;
};
