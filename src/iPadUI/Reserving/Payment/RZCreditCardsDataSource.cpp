/*
 * Shows the reservation's stored card in a single row and takes its CVC. Typed codes are kept by
 * stored ID, apart from the card itself, until save() writes the one that is needed. New prices
 * and changes of the user's profile both go through replaceOutdatedCard(), which swaps a card that
 * can't be used any more and reports when no stored card is left.
 */
#include "iPadUI/Reserving/Payment/RZCreditCardsDataSource.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/StoredCardChoice.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"

RZCreditCardsDataSource::RZCreditCardsDataSource(std::shared_ptr<Resvana> stay)
    : CardSection(std::move(stay)), control_(std::make_shared<CreditCardDoubleDetailCellControl>())
{
    RZDataSource::setTitle(translatedStringForTag("use_stored_cc"));
    setUpControl();
    // One cell and one control serve the row for the section's whole life; showCard() fills them
    // again whenever the row is shown.
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    addFillingSubview(*cell->contentView(), control_);
    setSections(
        {{std::make_shared<RZDataSourceField>([cell](auto &...) { return cell; }, [this](auto &...) { showCard(); },
                                              [](auto &...) { return DoubleDetailCell::preferredHeight; })}});

    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &) { profileDidChange(); });
    cardTypeChanges_ =
        NotificationCenter::observe(HotelDidAddRequiredCreditCardNotification, [this](const Notification &change) {
            // The notification may be about another property, whose cards don't matter here.
            if (change.object == resvana()->hotel())
                notifyDidReloadData();
        });
}

void RZCreditCardsDataSource::setUpControl()
{
    control_->setAcceptsTouches(true);
    control_->creditCardNumberAndLogoTappedBlock =
        guarded(this, [this](const QRectF &anchor) { presentCreditCardSelectionPopover(anchor); });
    CreditCardCVCCodeCellControl &entry = control_->CVCCodeControl();
    entry.whatsThisTappedBlock = guarded(this, [this](UIView &button) { actionCvcInfo(button); });
    // The code is filed under the card chosen at the time of typing. After 123 for card A,
    // choosing B shows an empty entry, and going back to A brings 123 back through typedCode().
    entry.CVCChangedByUserBlock =
        guarded(this, [this, &entry] { userEnteredCVCCodes_[card().storedCardId] = entry.CVCCode(); });
}

void RZCreditCardsDataSource::showCard()
{
    control_->setCreditCard(resvana()->creditCard);
    control_->CVCCodeControl().setCVCCode(typedCode());
    control_->setShowsCVCCodeEntryControl(isCVCRequired());
}

void RZCreditCardsDataSource::resetContent()
{
    userEnteredCVCCodes_.clear();
    CardSection::resetContent();
}

// Returns whether the card was replaced, so that the caller knows to reload. The callback runs
// before that, if what the reservation has now isn't a stored card.
bool RZCreditCardsDataSource::replaceOutdatedCard(const AccountSession &chosenIn, bool isRefused)
{
    if (!replaceOutdatedStoredCard(*resvana(), chosenIn))
        return false;
    if (!card().isStoredCard())
        lastCardGone_(isRefused);
    return true;
}

void RZCreditCardsDataSource::profileDidChange()
{
    // The card was chosen in the earlier session, so that one is needed for the check, while
    // session_ moves on to the present one.
    const AccountSession earlier = std::exchange(session_, AccountSession::current());
    // The replacement stands first in the condition so that it is tried in either case. Codes are
    // dropped with a replaced card or a changed account, so they don't turn up for someone else's
    // card.
    if (replaceOutdatedCard(earlier, false) || !earlier.isCurrent())
        userEnteredCVCCodes_.clear();
    else if (tableView() && resvana()->creditCard && !card().isStoredCard())
        initializeCreditCards(*resvana(), true); // there was no saved card to show before
    showCard();
    notifyDidReloadData();
}

void RZCreditCardsDataSource::pricesDidArrive()
{
    // The account is the same as before here, so session_ is passed as it is; `true` says that the
    // property refused the card.
    if (replaceOutdatedCard(session_, true))
        notifyDidReloadData();
    // Needed even if the card stays, as the new prices can change whether it needs a CVC.
    showCard();
}

void RZCreditCardsDataSource::presentCreditCardSelectionPopover(const QRectF &anchor)
{
    const auto chooser = std::make_shared<ManageCCViewController>(resvana());
    chooser->setShowAddCardSection(false);
    chooser->setDelegate(this);
    IPadPopoverViewController &popover = makePopover(chooser);
    popover.setDoneButtonPosition(IPadPopoverViewController::DoneButtonPosition::Trailing);
    popover.presentPopoverFromRect(anchor, control_, UIPopoverArrowDirectionAny, true);
}

void RZCreditCardsDataSource::manageCCViewControllerDidSelectCreditCard(ManageCCViewController &)
{
    dismissPopoverAnimated(true);
    // The chosen card isn't passed on from here: showCard() reads it from the reservation when the
    // table shows the row again.
    notifyDidReloadData();
}

std::optional<RZFieldsValidating::Failure> RZCreditCardsDataSource::validateFields()
{
    // The failure carries the card and not a field, and by that type refineInputForField()
    // recognizes a fault of this section. Without a card it is null, which the next check reports
    // as missing information.
    const std::shared_ptr<const CreditCard> chosen = resvana()->creditCard;
    if (!card().isStoredCard())
        return Failure{chosen, failureReason(missingFieldError(translatedStringForTag("creditcard_information")))};
    if (const Error error = isCVCRequired() ? validateCVC(typedCode(), card()) : Error())
        return Failure{chosen, failureReason(error)};
    return std::nullopt;
}

bool RZCreditCardsDataSource::refineInputForField(const Field &field)
{
    const auto *faulty = std::get_if<std::shared_ptr<const CreditCard>>(&field);
    UITableView *table = tableView();
    if (!faulty || !table || !card().isStoredCard())
        return false;
    // Scrolling without animation brings the row in at once, so that the next line can find its
    // cell and start the entry.
    table->scrollToRowAtIndexPath({0, 0}, UITableViewScrollPosition::Middle, false);
    return table->cellForRowAtIndexPath({0, 0}) && control_->CVCCodeControl().makeCVCTextFieldBecomeFirstResponder();
}

void RZCreditCardsDataSource::save()
{
    // Like the check in validateFields(), this relies on a stored card being chosen; that check
    // has to pass first.
    CreditCard &chosen = *resvana()->creditCard;
    // A code typed earlier is left out if the card doesn't need one now.
    chosen.cvc = isCVCRequired() ? typedCode() : QString();
    // A holder's name that the card type requires is kept as stored; otherwise the booker's name
    // replaces it.
    if (!isHolderNameRequired())
        chosen.cardholder = bookerName();
}
