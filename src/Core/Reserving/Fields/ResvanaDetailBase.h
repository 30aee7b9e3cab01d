#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/Fields/ResvanaDetailType.h"
#include "Platform/Foundation/Error.h"

// A row of the reservation forms: what it asks for, its starting value and its rules. A subclass stores the text.
// Main thread only.
class ResvanaDetailBase : public Object
{
public:
    struct Definition
    {
        QString fieldName; // identifies the field, and is the translation tag of its title
        ResvanaDetailType type;
        bool isOptional = false;
        bool useUserDefaults = false; // starts from the profile or the last reservation, and is remembered for the next
        QString title = {};           // a finished text, shown in place of the name's translation

        static Definition textRow(const QString &text, ResvanaDetailType type = ResvanaDetailType::Info)
        {
            return {.fieldName = {}, .type = type, .isOptional = true, .title = text};
        }
    };
    enum class ValidationState { NotChecked, Valid, Invalid };

    ResvanaDetailBase(Definition definition, std::shared_ptr<Resvana> stay);

    const QString &fieldName() const { return definition_.fieldName; }
    ResvanaDetailType type() const { return definition_.type; }
    bool isOptional() const { return definition_.isOptional; }
    bool isEditable() const { return isEditableType(type()); }
    bool useUserDefaults() const { return definition_.useUserDefaults; }
    const std::shared_ptr<Resvana> &stay() const { return stay_; }

    QString title() const;
    virtual void setTitle(const QString &title) { definition_.title = title; }
    // "Email (optional)"; the plain title of a required field.
    QString titleWithOptionalMark() const;

    // Trimmed. A telephone number has only digits and plus signs.
    virtual QString text() const = 0;
    virtual void setText(const QString &text) = 0;
    // For the types that have a switch.
    virtual void setOn(bool isOn) = 0;

    const CountryCode &countryCode() const { return countryCode_; }
    // Also shows the country's name.
    void setCountryCode(const CountryCode &country);

    // Takes the profile's value, else the remembered one.
    void setDefaults();

    // Whether to mark the field right or wrong when editing ends.
    bool shouldValidate() const;
    // What is wrong with the text, if anything. It is empty for a missing country or card type.
    std::optional<QString> validationMessage() const;
    bool isValid() const;
    // The check before submitting. The error's message is an alert's title, and its "reason" detail the alert's text.
    Error validate();
    ValidationState validationState() const { return validationState_; }

    // Safe to log.
    QString debugDescription() const;

    // For the fields of one booked room.
    std::shared_ptr<const RZRoomBlock> room;
    size_t roomIndex = 0;
    std::optional<RoomAddon> addon;
    // Null for other fields, and once the room is no longer selected.
    BookedRoomInstance *bookedRoom() const
    {
        return room ? stay_->bookedRoomInstanceForRoom(*room, roomIndex) : nullptr;
    }

protected:
    void storeCountryCode(const CountryCode &country) { countryCode_ = country; }
    QString cleanedText(const QString &text) const;
    // Does nothing for a field without the remember flag, nor for card secrets and room guests.
    void rememberValue() const;

private:
    bool isSecret() const;
    QString startingValue() const;
    void showStartingCountry(const QString &code);
    Error firstError() const;

    Definition definition_;
    const std::shared_ptr<Resvana> stay_;
    CountryCode countryCode_;
    ValidationState validationState_ = ValidationState::NotChecked;
};
