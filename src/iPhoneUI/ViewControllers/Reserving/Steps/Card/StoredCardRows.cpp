/*
 * Builds the table rows for a card chosen from the profile and keeps the codes typed for it. Rows,
 * cells and controls are made once in the constructor; makeRows() refills them from the
 * reservation's card, so it has to run again when that card changes. Typed codes go from the CVC
 * control into CVCCodesByCard_, and makeRows() puts the matching one back.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/StoredCardRows.h"

#include "Core/Reserving/ResvanaPayments.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Controls/CreditCardCVCCodeCellControl.h"
#include "UI/Payment/Controls/CreditCardLogoAndNumberCellControl.h"

static TextAttributes storedCardTextAttributes()
{
    return {.font = resvanaBoldSmallerLight(), .color = resvanaGrayColor01()};
}

// A new card has no ID yet.
static QString keyOf(const CreditCard &card)
{
    return card.isStoredCard() ? card.storedCardId : card.number;
}

StoredCardRows::StoredCardRows(std::shared_ptr<Resvana> stay, std::function<void()> explainCVC)
    : stay_(std::move(stay)), cardRow_(std::make_shared<ResvanaDetail>(
                                  ResvanaDetail::Definition::textRow({}, ResvanaDetailType::StoredCard), stay_)),
      CVCRow_(std::make_shared<ResvanaDetail>(ResvanaDetail::Definition::textRow({}), stay_)),
      cardCell_(std::make_shared<UITableViewCell>()), CVCCell_(std::make_shared<UITableViewCell>()),
      cardControl_(std::make_shared<CreditCardLogoAndNumberCellControl>()),
      CVCControl_(std::make_shared<CreditCardCVCCodeCellControl>())
{
    setUpCardCell();
    setUpCVCCell(std::move(explainCVC));
}

void StoredCardRows::setUpCardCell()
{
    cardControl_->setCardNumberLabelTextAttributes(storedCardTextAttributes());
    cardControl_->setShowsCheckmarkWhenSelected(false);
    cardCell_->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    const auto change = styledLabel(resvanaBodySmall(), resvanaBrightBlueColor());
    showTranslation(*change, "stored_card_change");
    change->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    addFillingSubview(*cardCell_->contentView(), rowOf({cardControl_, change}, 8, UIStackViewAlignment::Center));
}

void StoredCardRows::setUpCVCCell(std::function<void()> explainCVC)
{
    CVCControl_->setCVCCodeLabelTextAttributes(storedCardTextAttributes());
    CVCControl_->setAcceptsTouches(true);
    CVCControl_->whatsThisTappedBlock = [explainCVC = std::move(explainCVC)](UIView &) { explainCVC(); };
    // The code is filed under the card that the reservation holds at that moment. The lookup goes
    // through orEmpty(), since there may be no card.
    CVCControl_->CVCChangedByUserBlock =
        guarded(this, [this] { CVCCodesByCard_[keyOf(orEmpty(stay_->creditCard))] = CVCCode(); });
    CVCCell_->setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*CVCCell_->contentView(), CVCControl_);
}

// Without a card, a card type or a required CVC, there is only the number row. Otherwise a code
// still on the card is moved to the map. That empties the card's own field, so a later rebuild
// can't put it over a code typed since.
ResvanaDetails StoredCardRows::makeRows()
{
    const auto &card = stay_->creditCard;
    cardControl_->setCreditCard(card);
    if (!card || !card->type || !isCVCRequiredForCreditCard(*stay_, *card))
        return {cardRow_};

    // The card manager asks for the CVC too.
    if (!card->cvc.isEmpty())
        CVCCodesByCard_[keyOf(*card)] = std::exchange(card->cvc, {});
    CVCControl_->setNumberOfCVCDigits(card->type->numberOfCVCDigits());
    // A card without a typed code gets an empty string, which clears the previous card's code. If
    // two cards ask for a CVC and 123 is typed for the first, the field is empty for the second,
    // and 123 returns with the first.
    CVCControl_->setCVCCode(CVCCodesByCard_.value(keyOf(*card)));
    return {cardRow_, CVCRow_};
}

std::shared_ptr<UITableViewCell> StoredCardRows::cellForRow(const std::shared_ptr<ResvanaDetail> &row) const
{
    // Rows are matched by identity, which works because makeRows() hands out the same row objects
    // each time.
    if (row == cardRow_)
        return cardCell_;
    return row == CVCRow_ ? CVCCell_ : nullptr;
}

QString StoredCardRows::CVCCode() const
{
    return CVCControl_->CVCCode();
}

void StoredCardRows::editCVC()
{
    CVCControl_->makeCVCTextFieldBecomeFirstResponder();
}
