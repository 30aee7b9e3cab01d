/*
 * Builds the card form and moves the focus through it as the user types. The constructor creates
 * the fields through addField() in typing order, and fields_ keeps that order for neighbour(),
 * enteredCard() and showNetwork(). An edit first passes textFieldShouldChangeCharactersInRange(),
 * then fieldDidChange() inserts the slash, updates the network and goes on once the field is full.
 * The first four digits decide which of the two code fields is visible, and enteredCard() and
 * problem() read the visible one.
 */
#include "UI/Payment/Methods/RUICreditCardInputView.h"

#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/Payment/Methods/CardFace.h"

RUICreditCardInputView::RUICreditCardInputView()
{
    const auto number = rowOf({}, 8);
    number->setDistribution(UIStackViewDistribution::FillEqually);
    // Card numbers read from left to right in right-to-left languages too, so the groups must not
    // be mirrored.
    number->setSemanticContentAttribute(UISemanticContentAttribute::ForceLeftToRight);
    for (int group = 0; group < 4; ++group)
        number->addArrangedSubview(addField(translatedStringForTag("creditcard_number"), "0000", 4));
    expirationDate_ = addField(translatedStringForTag("expiry_date"), "00/00", 5);
    holderName_ = addField(translatedStringForTag("holder_name"), translatedStringForTag("holder_name"), 20);
    holderName_->setKeyboardType(UIKeyboardType::Default);
    codeOnBack_ = addField(translatedStringForTag("cvc_code"), "CVC", 3);
    codeOnFront_ = addField(translatedStringForTag("cvc_code"), "CVC", 4);

    const auto content = columnOf({rowOf({std::make_shared<UIView>(), logoView_}), number, expirationDate_,
                                   rowOf({holderName_, codeOnBack_, codeOnFront_}, 8)});
    content->setDistribution(UIStackViewDistribution::EqualSpacing);
    // Added before the content so that the card face lies behind the fields.
    addFillingSubview(*this, makeCardFace());
    addFillingSubview(*this, content, {14, 16, 14, 16});
    activate({width() == size.width(), height() == size.height(), logoView_->width() == 40, codeOnBack_->width() == 44,
              codeOnFront_->width() == 44});
    // Has to come after all the fields exist. It hides one of the two code fields, which
    // neighbour() and enteredCard() rely on from the start.
    showNetwork();
}

RUICreditCardInputView::Field RUICreditCardInputView::addField(const QString &name, const QString &placeholder,
                                                               int maximumLength)
{
    auto field = std::make_shared<RUICreditCardTextField>(name, placeholder, maximumLength);
    field->setDelegate(this);
    // The callbacks capture a raw pointer, because a shared one stored in the field itself would
    // keep the field alive for good.
    field->on(EditingChanged, [this, field = field.get()] { fieldDidChange(*field); });
    field->didDeleteToEmpty = [this, field = field.get()] {
        if (UITextField *previous = neighbour(*field, -1))
            previous->becomeFirstResponder();
    };
    fields_.push_back(field);
    return field;
}

void RUICreditCardInputView::didMoveToWindow()
{
    // Also called when the view leaves its window; window() is null then and the focus stays
    // alone.
    if (window())
        fields_.front()->becomeFirstResponder();
}

// The fields share the gaps between them.
UIView *RUICreditCardInputView::hitTest(const QPointF &point, const UIEvent *event)
{
    // Half of the 8 points between columns, so that two neighbours meet in the middle of their
    // gap. A touch that misses the whole view still returns null.
    constexpr double halfColumnGap = 4, halfRowGap = 9;
    UIView *const hit = UIView::hitTest(point, event);
    const auto field = std::ranges::find_if(fields_, [&](const Field &each) {
        const QRectF frame = convertRectFrom(each->bounds(), each.get());
        return !each->isHidden() && inset(frame, -halfColumnGap, -halfRowGap).contains(point);
    });
    return hit && field != fields_.end() ? field->get() : hit;
}

RUICreditCardTextField *RUICreditCardInputView::neighbour(const UITextField &field, int step) const
{
    // Hidden fields are dropped first, so a step of 1 from the holder's name lands on whichever
    // code field is visible. A step of -1 from the first group gives index -1, hence null.
    std::vector<Field> shown = fields_;
    std::erase_if(shown, [](const Field &each) { return each->isHidden(); });
    const auto index = std::ranges::find(shown, &field, &Field::get) - shown.begin() + step;
    return index >= 0 && index < std::ssize(shown) ? shown[size_t(index)].get() : nullptr;
}

bool RUICreditCardInputView::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                    const QString &replacement)
{
    if (replacement.isEmpty())
        return true;
    // A slash is refused in the expiry field as well; fieldDidChange() puts it in.
    if (&field != holderName_.get() && stringByRemovingNonDigits(replacement) != replacement)
        return false;
    const auto &cardField = static_cast<RUICreditCardTextField &>(field);
    // Counts the length after the edit. In a full group of 4, replacing one selected digit gives 4
    // - 1 + 1 = 4 and is accepted, while adding one gives 5, which is refused and moves the focus
    // on.
    if (field.text().size() - range.length + replacement.size() <= cardField.maximumLength())
        return true;
    if (UITextField *next = neighbour(field, 1); next && cardField.isFull())
        next->becomeFirstResponder();
    return false;
}

void RUICreditCardInputView::fieldDidChange(RUICreditCardTextField &field)
{
    // The number pad has no slash.
    if (&field == expirationDate_.get() && field.text().size() > 2 && !field.text().contains(u'/'))
        field.setText(QString(field.text()).insert(2, u'/').left(field.maximumLength()));
    showNetwork();
    if (!field.isFull())
        return;
    reached_ = neighbour(field, 1);
    if (reached_)
        reached_->becomeFirstResponder();
    else
        field.resignFirstResponder();
}

// A Tab after the last digit means the next field, which has been reached already.
bool RUICreditCardInputView::moveFocus(Direction direction)
{
    // Cleared on every call, so one filled field absorbs at most one Tab.
    const RUICreditCardTextField *const reached = std::exchange(reached_, nullptr);
    return direction == Direction::Next && reached && reached->isFirstResponder() && !reached->hasText();
}

void RUICreditCardInputView::showNetwork()
{
    const QString firstDigits = fields_.front()->text();
    const bool isCodeOnFront = detectedCardTypeForNumber(firstDigits) == CreditCardType::AmericanExpress;
    logoView_->setImage(imageForCreditCardNumber(firstDigits));
    codeOnFront_->setHidden(!isCodeOnFront);
    codeOnBack_->setHidden(isCodeOnFront);
}

std::shared_ptr<CreditCard> RUICreditCardInputView::enteredCard() const
{
    const auto card = std::make_shared<CreditCard>();
    // Groups may be shorter than 4 digits: a 15-digit number is 4 + 4 + 4 + 3. That is why
    // problem() checks the number as a whole and not each group with isFull().
    for (size_t group = 0; group < 4; ++group)
        card->number += fields_[group]->text();
    card->cardholder = holderName_->text().trimmed();
    card->cvc = (codeOnFront_->isHidden() ? codeOnBack_ : codeOnFront_)->text();
    const QStringList expiry = expirationDate_->text().split(u'/');
    // "12/27" gives 1 December 2027. A missing part counts as 0, so an empty field has month 0 and
    // yields an invalid date.
    card->expirationDate = QDate(2000 + expiry.value(1).toInt(), expiry.value(0).toInt(), 1);
    return card;
}

Error RUICreditCardInputView::problem() const
{
    const auto card = enteredCard();
    if (!isCardNumberValid(*card))
        return incompleteCardError(translatedStringForTag("ios_bp_invalid_credit_card_error_message"));
    if (!card->validateExpiryDate())
        return incompleteCardError(
            translatedStringForTag("form_incomplete_message", translatedStringForTag("expiry_date")));
    const RUICreditCardTextField &code = codeOnFront_->isHidden() ? *codeOnBack_ : *codeOnFront_;
    return code.isFull()
        ? Error()
        : incompleteCardError(translatedStringForTag("form_incomplete_message", translatedStringForTag("cvc_code")));
}
