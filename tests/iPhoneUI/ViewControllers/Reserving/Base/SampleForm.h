/*
 * Lays out a four-section form for a stay and checks part of it before booking. The constructor
 * fills sections(), and the look-up by name and the validation both read their rows from there.
 * Pressing on leads through actionProceed, which calls confirmAndBook once the personal and card
 * rows have passed. The using-declarations make inherited members public, so that a test can call
 * them directly.
 */
#pragma once

#include "Core/Reserving/Fields/FieldName.h"
#include "Platform/Controls/UIButton.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"

// A form with each kind of field, longer than the screen.
class SampleForm : public ResvanaProcessViewController
{
public:
    explicit SampleForm(const std::shared_ptr<Resvana> &stay) : ResvanaProcessViewController(stay)
    {
        using enum ResvanaDetailType;
        const auto required = [this](const QString &name, ResvanaDetailType type) { return makeDetail({name, type}); };
        const auto optional = [this](const QString &name, ResvanaDetailType type) {
            return makeDetail({name, type, true});
        };
        sections() = {
            {"Your trip",
             {optional("purpose_of_the_trip", TravelPurpose), optional("prefer_smoking", SmokingPreference)}},
            {"Your details",
             {required(FieldName::firstName, Name), required(FieldName::email, Email),
              optional(FieldName::zipCode, Text), required(FieldName::country, Country),
              makeDetail({.fieldName = FieldName::telephone, .type = Phone, .useUserDefaults = true})}},
            {"Card",
             {required(FieldName::cardNumber, CardNumber), required(FieldName::cardType, CardType),
              required(FieldName::cardHolder, Name), required(FieldName::expiryDate, ExpiryDate),
              required(FieldName::cvc, CVC), optional("save_cc_title", SaveCard)}},
            {{}, termsAndConditionsDetails(stay)},
        };
        formView().nextButton->setTitle("Reserve");
        rememberShownSelection();
    }

    std::shared_ptr<ResvanaDetail> detail(const QString &name) const
    {
        return resvanaDetailForFieldName(sections(), name);
    }
    using ResvanaProcessViewController::confirmAndBook;
    using ResvanaProcessViewController::makeDetail;
    using ResvanaProcessViewController::reloadTable;
    using ResvanaProcessViewController::sections;
    using ResvanaProcessViewController::selectDetail;

private:
    // Stops at the first row whose validate() gives an error and shows that error alone. An empty
    // list passes.
    bool validateDetails(const ResvanaDetails &details)
    {
        for (const auto &detail : details) {
            if (const Error error = detail->validate()) {
                showErrorForDetail(error, detail);
                return false;
            }
        }
        return true;
    }
    void actionProceed() override
    {
        // The indices are positions in the list built by the constructor: 1 is "Your details" and
        // 2 is "Card", so a section inserted above them must shift both. The && leaves the card
        // rows unchecked while a personal detail is wrong, so one attempt shows at most one error.
        if (validateDetails(sections()[1].rows) && validateDetails(sections()[2].rows))
            confirmAndBook();
    }
};
