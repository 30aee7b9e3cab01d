/*
 * Takes the details of a new card. makeFields() makes the fields, and the rows look them up
 * whenever they are shown, so the same rows serve for new fields and for another card type.
 * updateRows() puts the switches below them. validateFields() must pass before save() copies the
 * input to the reservation's card.
 */
#include "iPadUI/Reserving/Payment/RZAddCreditCardDataSource.h"

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/StoredCardChoice.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Controls/RZSecureZoneHeaderView.h"
#include "iPadUI/Reserving/Editable/FormRows.h"

static std::shared_ptr<RZTitleLabelAndSwitchCell> makeCardSwitchCell(TranslationTag title)
{
    auto cell = std::make_shared<RZTitleLabelAndSwitchCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->titleLabel()->setFont(resvanaBody());
    cell->titleLabel()->setTextColor(resvanaNavyBlueColor());
    cell->titleLabel()->setText(translatedStringForTag(title));
    return cell;
}

RZAddCreditCardDataSource::RZAddCreditCardDataSource(std::shared_ptr<Resvana> stay)
    : CardSection(std::move(stay)), saveCCCell_(makeCardSwitchCell("save_cc_title"_tag)),
      businessCreditCardCell_(makeCardSwitchCell("ios_use_card_for_business_resvanas"_tag))
{
    RZDataSource::setTitle(translatedStringForTag("use_new_credit_card"));
    // The fields are looked up through functions because they are still null here, until
    // reloadFields() below, and because the CVC and the holder depend on the card type. The index
    // paths in chainedFields() and pricesDidArrive() rely on the order of these rows.
    fieldRows_ = {
        makeRow([this] { return type_; }, [this] { return expiry_; }),
        makeRow([this] { return number_; }, [this] { return isCVCRequired() ? cvc_ : nullptr; }),
        makeRow([this] { return isHolderNameRequired() ? holder_ : nullptr; }, [this] { return secureZone_; }),
    };
    reloadFields();
}

void RZAddCreditCardDataSource::reloadFields()
{
    makeFields();
    // Saving the card is left for the user to turn on, while the business switch starts from the
    // purpose inferred for the search.
    saveCCCell_->switchView()->setOn(false);
    businessCreditCardCell_->switchView()->setOn(resvana()->searchOptions()->inferredTravelPurpose()
                                                 == TravelPurpose::Business);
    updateRows();
}

void RZAddCreditCardDataSource::loadContent()
{
    // The fields stay, so a load doesn't lose what was typed; the rows are made again because the
    // switch for saving may come or go.
    updateRows();
}

void RZAddCreditCardDataSource::resetContent()
{
    reloadFields();
    CardSection::resetContent();
}

void RZAddCreditCardDataSource::pricesDidArrive()
{
    // Reloading the row would end the editing of the card number.
    const auto numberCell = doubleDetailCellAtIndexPath({0, 1});
    // A missing cell needs nothing, since its row asks for the right field when it is next shown.
    // If the CVC is no longer needed, `cvc` is null, differs from the field on show and replaces
    // it.
    if (const auto cvc = isCVCRequired() ? cvc_ : nullptr; numberCell && numberCell->detailRight() != cvc)
        numberCell->setDetailRight(cvc);
}

void RZAddCreditCardDataSource::makeFields()
{
    using enum ResvanaDetailType;
    type_ = makeDetail({.fieldName = FieldName::cardType, .type = CardType, .useUserDefaults = true});
    number_ = makeDetail({FieldName::cardNumber, Number});
    holder_ = makeDetail({FieldName::cardHolder, Name});
    expiry_ = makeDetail({FieldName::expiryDate, ExpiryDate});
    cvc_ = makeDetail({FieldName::cvc, CVC});
    cvc_->whatsThisBlock = guarded(this, [this](UIView &button) { actionCvcInfo(button); });
    // This is a notice and not an input: chainedFields() leaves it out, so validateFields()
    // doesn't look at it.
    secureZone_ = makeDetail({.fieldName = "secure_zone_title"_tag.text(), .type = SecureZone, .isOptional = true});
    secureZone_->infoBlock = showSecureZoneMessage;
}

// Makes a row with a cell of its own, which is handed out again on each request instead of a new
// one. Both providers are copied into the function that fills the cell, as it runs long after this
// call has returned.
std::shared_ptr<RZDataSourceField> RZAddCreditCardDataSource::makeRow(DetailProvider left, DetailProvider right)
{
    const auto cell = std::make_shared<DoubleDetailCell>();
    cell->setDelegate(this);
    const auto showFields = [cell, left, right](auto &...) {
        cell->setDetailLeft(left());
        cell->setDetailRight(right());
    };
    return std::make_shared<RZDataSourceField>([cell](auto &...) { return cell; }, showFields,
                                               [](auto &...) { return DoubleDetailCell::preferredHeight; });
}

void RZAddCreditCardDataSource::updateRows()
{
    // The switches go into a copy, so calling this again doesn't add them twice. They follow the
    // fields, so a missing switch doesn't move rows 0 to 2.
    Section rows = fieldRows_;
    if (canSaveNewCard(*resvana()))
        rows.push_back(rowWithCell(saveCCCell_, DoubleDetailCell::preferredHeight));
    rows.push_back(rowWithCell(businessCreditCardCell_, DoubleDetailCell::preferredHeight));
    setSections({rows});
}

// The order is that of entry and not of the rows: type, number, holder, expiry date, CVC. If a
// card needs all five, the rows visited are 0, 1, 2, 0, 1, because the type shares its row with
// the expiry date and the number with the CVC.
std::vector<RZEditableDetailsDataSource::ChainedField> RZAddCreditCardDataSource::chainedFields() const
{
    std::vector<ChainedField> chain{{type_, {0, 0}}, {number_, {0, 1}}};
    if (isHolderNameRequired())
        chain.push_back({holder_, {0, 2}});
    chain.push_back({expiry_, {0, 0}});
    if (isCVCRequired())
        chain.push_back({cvc_, {0, 1}});
    return chain;
}

std::optional<RZFieldsValidating::Failure> RZAddCreditCardDataSource::validateFields()
{
    // The type is checked first because it decides whether the holder belongs to the chain.
    if (!card().type)
        return Failure{type_, failureReason(missingFieldError(type_->title()))};
    for (const ChainedField &field : chainedFields()) {
        ResvanaDetailIPad &detail = *field.detail;
        // An empty field gets the error for missing input and never reaches validate(). The first
        // failure ends the loop, so one problem is reported at a time.
        if (const Error error = detail.text().isEmpty() ? missingFieldError(detail.title()) : detail.validate())
            return Failure{field.detail, failureReason(error)};
    }
    return std::nullopt;
}

void RZAddCreditCardDataSource::save()
{
    // There must be a card by now. A passed validateFields() implies it, since card() is empty and
    // has no type otherwise.
    CreditCard &newCard = *resvana()->creditCard;
    // The spaces between groups of digits go: "1234 5678" becomes "12345678".
    newCard.number = number_->text().remove(u' ');
    // Where the type needs no holder, the field isn't shown and the booker's name is used.
    newCard.cardholder = isHolderNameRequired() ? holder_->text() : bookerName();
    // Emptied if not needed, so that a code typed for an earlier type doesn't stay with the card.
    newCard.cvc = isCVCRequired() ? cvc_->text() : QString();
    // The switch can still be on after its row has gone, so the permission is asked for again.
    newCard.saveCreditCard = canSaveNewCard(*resvana()) && saveCCCell_->switchView()->isOn();
    newCard.businessCreditCard = businessCreditCardCell_->switchView()->isOn();
}
