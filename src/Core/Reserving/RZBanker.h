#pragma once

#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/Fields/ResvanaDetailBase.h"

// The fields of a form for a new card, in display order. The holder's name and the CVC are inserted and removed as the
// card type requires. Main thread only.
class RZBanker
{
public:
    using Detail = std::shared_ptr<ResvanaDetailBase>;
    // Creates a field of the form's own subclass.
    using DetailFactory = std::function<Detail(const ResvanaDetailBase::Definition &)>;
    enum class Change { Insertion, Removal };

    // Types that aren't card fields are ignored, and so is the CVC: see setRequiresCVC().
    RZBanker(std::shared_ptr<const Resvana> stay, const std::vector<ResvanaDetailType> &fieldTypes,
             const DetailFactory &makeDetail);

    const std::vector<Detail> &resvanaDetails() const { return details_; }
    // Called after each change of the list.
    std::function<void(Change, size_t index)> didChangeDetails;

    // These two exist even while they aren't in the list.
    const Detail &holderNameDetail() const { return holderName_; }
    const Detail &CVCDetail() const { return cvc_; }
    // Null unless requested.
    Detail creditCardNumberDetail() const { return detailOfType(ResvanaDetailType::CardNumber); }
    Detail creditCardTypeDetail() const { return detailOfType(ResvanaDetailType::CardType); }
    Detail expiryDetail() const { return detailOfType(ResvanaDetailType::ExpiryDate); }
    Detail saveCCDetail() const { return detailOfType(ResvanaDetailType::SaveCard); }

    std::optional<size_t> CVCDetailIndex() const { return indexOf(ResvanaDetailType::CVC); }
    std::optional<size_t> indexOfCreditCardTypeItem() const { return indexOf(ResvanaDetailType::CardType); }

    // Null stands for no type.
    void setCreditCardType(const CreditCardType *type) { setHolderNameRequired(type && type->holderNameRequired()); }
    void setHolderNameRequired(bool isRequired);
    // The CVC follows the expiry date, so a form without an expiry date never shows it.
    void setRequiresCVC(bool requiresCVC);
    // While false, the CVC field is neither inserted nor removed.
    bool creditCardInfoRequired = true;

    // Shows the notice about the card's use in the present language.
    void updateNotice();
    void updateTextFieldsFromCurrentResvana();
    void setCreditCardTypeText(const QString &text) { setText(ResvanaDetailType::CardType, text); }
    QString creditCardNumber() const { return textOf(ResvanaDetailType::CardNumber); }
    QString creditCardHolderName() const { return holderName_->text(); }
    // Null while the CVC field isn't in the list.
    QString CVCForSelectedCreditCard() const { return textOf(ResvanaDetailType::CVC); }

private:
    std::optional<ResvanaDetailBase::Definition> definitionOf(ResvanaDetailType type) const;
    std::optional<size_t> indexOf(ResvanaDetailType type) const;
    Detail detailOfType(ResvanaDetailType type) const;
    QString textOf(ResvanaDetailType type) const;
    void setText(ResvanaDetailType type, const QString &text);
    void updateCVCDetailIndex();
    void insert(const Detail &detail, size_t index);
    void remove(ResvanaDetailType type);

    const std::shared_ptr<const Resvana> stay_;
    const Detail holderName_, cvc_;
    std::vector<Detail> details_;
    bool requiresCVC_ = false;
};
