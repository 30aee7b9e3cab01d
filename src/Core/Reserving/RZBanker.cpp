/*
 * Keeps the list of card fields and adjusts it to the card type. The constructor makes the
 * requested fields, plus the holder's name and the CVC, which wait outside the list until they're
 * needed. Later changes go through insert() and remove(), which alter the list first and then call
 * didChangeDetails, so a listener sees the new list.
 */
#include "Core/Reserving/RZBanker.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslationTag.h"
#include "Core/Reserving/ResvanaCreditCards.h"

RZBanker::RZBanker(std::shared_ptr<const Resvana> stay, const std::vector<ResvanaDetailType> &fieldTypes,
                   const DetailFactory &makeDetail)
    : stay_(std::move(stay)), holderName_(makeDetail({"holder_name"_tag.text(), ResvanaDetailType::Name})),
      cvc_(makeDetail({"cvc_code"_tag.text(), ResvanaDetailType::CVC}))
{
    // A name that the factory has already filled in is kept.
    if (holderName_->text().isEmpty())
        holderName_->setText(firstAvailableGuestName(*stay_));
    for (const ResvanaDetailType type : fieldTypes) {
        if (const auto definition = definitionOf(type))
            details_.push_back(makeDetail(*definition));
    }
}

// Of the card's values, only its type is ever remembered.
std::optional<ResvanaDetailBase::Definition> RZBanker::definitionOf(ResvanaDetailType type) const
{
    using Definition = ResvanaDetailBase::Definition;
    const auto optionalField = [type](const QString &name) {
        return Definition{.fieldName = name, .type = type, .isOptional = true};
    };
    switch (type) {
    case ResvanaDetailType::CardNumber: return Definition{"creditcard_number"_tag.text(), type};
    case ResvanaDetailType::CardType:
        return Definition{.fieldName = "creditcard_type"_tag.text(), .type = type, .useUserDefaults = true};
    case ResvanaDetailType::ExpiryDate: return Definition{"expiry_date"_tag.text(), type};
    case ResvanaDetailType::SaveCard: return optionalField("save_cc_title"_tag.text());
    case ResvanaDetailType::BusinessCard: return optionalField("ios_use_card_for_business_resvanas"_tag.text());
    case ResvanaDetailType::Notice: return Definition::textRow(creditcardUseMessage(*stay_), type);
    // Name and CVC end here too, because the constructor has already made them.
    default: return std::nullopt;
    }
}

void RZBanker::setHolderNameRequired(bool isRequired)
{
    if (!isRequired) {
        remove(ResvanaDetailType::Name);
    } else if (!indexOf(ResvanaDetailType::Name)) {
        // An empty optional is less than any index, so this is the later of the two fields, or
        // nothing. With the type at 0 and the number at 1, the name goes to 2; with neither, it
        // goes to the end.
        const auto previous = std::max(indexOf(ResvanaDetailType::CardNumber), indexOf(ResvanaDetailType::CardType));
        insert(holderName_, previous ? *previous + 1 : details_.size());
    }
    updateCVCDetailIndex();
}

void RZBanker::setRequiresCVC(bool requiresCVC)
{
    requiresCVC_ = requiresCVC;
    updateCVCDetailIndex();
}

void RZBanker::updateCVCDetailIndex()
{
    // requiresCVC_ keeps its value meanwhile, and the next call after the flag is true again
    // applies it.
    if (!creditCardInfoRequired)
        return;
    // With the expiry date at 2, the CVC is inserted at 3. The check for an existing CVC keeps
    // repeated calls from inserting it twice.
    if (!requiresCVC_)
        remove(ResvanaDetailType::CVC);
    else if (const auto expiry = indexOf(ResvanaDetailType::ExpiryDate); expiry && !CVCDetailIndex())
        insert(cvc_, *expiry + 1);
}

void RZBanker::updateNotice()
{
    if (const Detail notice = detailOfType(ResvanaDetailType::Notice))
        notice->setTitle(creditcardUseMessage(*stay_));
}

void RZBanker::updateTextFieldsFromCurrentResvana()
{
    const CreditCard &card = orEmpty(stay_->creditCard);
    setText(ResvanaDetailType::CardNumber, card.number);
    // May insert or remove the holder's name, depending on the type; without a type it's removed.
    setCreditCardType(card.type.get());
    setCreditCardTypeText(card.type ? card.type->string() : QString());
    // The CVC and the name are set directly, because setText() skips a field that isn't in the
    // list.
    cvc_->setText(card.cvc);
    holderName_->setText(card.cardholder);
    setText(ResvanaDetailType::ExpiryDate, inDisplayFormat(card.expirationDate, DisplayFormat::MMMMy));
    if (const Detail saveCard = saveCCDetail())
        saveCard->setOn(card.saveCreditCard);
    if (const Detail businessCard = detailOfType(ResvanaDetailType::BusinessCard))
        businessCard->setOn(card.businessCreditCard);
}

std::optional<size_t> RZBanker::indexOf(ResvanaDetailType type) const
{
    const auto found = std::ranges::find(details_, type, &ResvanaDetailBase::type);
    return found == details_.end() ? std::nullopt : std::optional(size_t(found - details_.begin()));
}

RZBanker::Detail RZBanker::detailOfType(ResvanaDetailType type) const
{
    const auto index = indexOf(type);
    return index ? details_[*index] : nullptr;
}

QString RZBanker::textOf(ResvanaDetailType type) const
{
    const Detail detail = detailOfType(type);
    return detail ? detail->text() : QString();
}

void RZBanker::setText(ResvanaDetailType type, const QString &text)
{
    if (const Detail detail = detailOfType(type))
        detail->setText(text);
}

void RZBanker::insert(const Detail &detail, size_t index)
{
    // The index reported below is the field's place in the new list.
    details_.insert(details_.begin() + qsizetype(index), detail);
    if (didChangeDetails)
        didChangeDetails(Change::Insertion, index);
}

void RZBanker::remove(ResvanaDetailType type)
{
    const auto index = indexOf(type);
    if (!index)
        return;
    // The index reported below is the place that the field had before it was erased.
    details_.erase(details_.begin() + qsizetype(*index));
    if (didChangeDetails)
        didChangeDetails(Change::Removal, *index);
}
