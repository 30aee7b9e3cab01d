#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/ManageCCViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Reserving/StoredCardChoice.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/ControllerItem.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Payment/Notices/RZAcceptedCreditCardsView.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/StoredCardCell.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/UseThisCardFooter.h"

void ManageCCViewControllerDelegate::manageCCViewControllerDidSelectCreditCard(ManageCCViewController &screen)
{
    screen.dismissViewController(true);
}

void ManageCCViewControllerDelegate::manageCCViewControllerDidCancel(ManageCCViewController &screen)
{
    screen.dismissViewController(true);
}

void ManageCCViewControllerDelegate::manageCCViewControllerDoneTapped(ManageCCViewController &screen)
{
    screen.dismissViewController(true);
}

void ManageCCViewControllerDelegate::manageCCViewControllerProceedTapped(ManageCCViewController &screen)
{
    screen.dismissViewController(true);
}

static std::vector<ResvanaDetailType> newCardFieldTypes(const Resvana &stay)
{
    using enum ResvanaDetailType;
    if (canSaveNewCard(stay))
        return {CardNumber, CardType, Name, ExpiryDate, SaveCard, BusinessCard, Notice};
    return {CardNumber, CardType, Name, ExpiryDate, Notice};
}

ManageCCViewController::ManageCCViewController(std::shared_ptr<Resvana> stay)
    : ResvanaProcessViewController(std::move(stay)), hotelID_(orEmpty(resvana()->hotel()).hotel_id),
      banker_(resvana(), newCardFieldTypes(*resvana()),
              [this](const auto &definition) { return makeDetail(definition); })
{
    setPreferredContentSize({320, 480});
    if (trackVariant("show_accepted_credit_cards") == 1)
        acceptedCardsView_ = std::make_shared<RZAcceptedCreditCardsView>(supportedCreditCardTypes(*resvana()));
}

void ManageCCViewController::viewDidLoad()
{
    ResvanaProcessViewController::viewDidLoad();
    showTranslation(*this, "credit_cards");
    if (!Device::isTablet()) {
        navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { actionCancel(); })));
    }
    navigationItem(*this).setRightBarButtonItem(doneBarButton(guarded(this, [this] { actionDone(); })));
    formView().bottomBar->setHidden(true);

    previousCreditCard_ = resvana()->creditCard;
    if (const CreditCard &card = orEmpty(previousCreditCard_); showAddCardSection_ && !card.isStoredCard())
        startEditingNewCard(card.copy());
    updateSections();
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &) { profileDidChange(); });
}

void ManageCCViewController::languageDidChange()
{
    banker_.updateNotice();
    updateSections();
}

void ManageCCViewController::viewWillAppear(bool animated)
{
    ResvanaProcessViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Manage Credit Cards View");
}

void ManageCCViewController::viewDidAppear(bool animated)
{
    ResvanaProcessViewController::viewDidAppear(animated);
    // The stay has moved to another property, for which the former card wasn't chosen.
    if (orEmpty(resvana()->hotel()).hotel_id != hotelID_)
        report(&ManageCCViewControllerDelegate::manageCCViewControllerDidCancel);
}

void ManageCCViewController::viewDidDisappear(bool animated)
{
    ResvanaProcessViewController::viewDidDisappear(animated);
    if (didDisappear)
        didDisappear();
}

// Sections

void ManageCCViewController::updateSections()
{
    sections().clear();
    storedCards_.clear();
    addStoredCardsSection(translatedStringForTag("my_credit_cards"), storedCardsToChooseFrom(*resvana(), false));
    addStoredCardsSection(translatedStringForTag("my_business_credit_cards"),
                          storedCardsToChooseFrom(*resvana(), true));
    const QString newCardTitle = translatedStringForTag("use_new_credit_card");
    if (editingNewCard_)
        sections().push_back({newCardTitle, newCardFields(banker_)});
    else if (showAddCardSection_)
        sections().push_back({{}, {makeDetail(ResvanaDetail::Definition::textRow(newCardTitle))}});
    reloadTable();
}

void ManageCCViewController::addStoredCardsSection(const QString &title, CreditCards cards)
{
    if (cards.empty())
        return;
    ResvanaDetails rows;
    for (const auto &card : cards)
        rows.push_back(makeDetail(ResvanaDetail::Definition::textRow(card->maskedNumber())));
    sections().push_back({title, std::move(rows)});
    storedCards_.push_back(std::move(cards));
}

const CreditCard *ManageCCViewController::storedCardAt(const IndexPath &path) const
{
    const auto section = size_t(path.section);
    return section < storedCards_.size() ? storedCards_[section][size_t(path.row)].get() : nullptr;
}

bool ManageCCViewController::isFieldRow(const IndexPath &path) const
{
    return editingNewCard_ && !storedCardAt(path);
}

// Table

std::shared_ptr<UITableViewCell> ManageCCViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    if (isFieldRow(path))
        return ResvanaProcessViewController::tableViewCellForRowAtIndexPath(table, path);
    const CreditCard *card = storedCardAt(path);
    if (!card)
        return std::make_shared<StoredCardCell>();
    using enum StoredCardCell::State;
    if (storedCardRefusal(*card, *resvana()))
        return std::make_shared<StoredCardCell>(*card, Unusable);
    const bool isChosen = card->storedCardId == orEmpty(resvana()->creditCard).storedCardId;
    return std::make_shared<StoredCardCell>(*card, isChosen ? Chosen : Usable);
}

double ManageCCViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return isFieldRow(path) ? ResvanaProcessViewController::tableViewHeightForRowAtIndexPath(table, path) : 56;
}

std::shared_ptr<UIView> ManageCCViewController::tableViewViewForFooterInSection(UITableView &, int section)
{
    return size_t(section) + 1 == sections().size() ? acceptedCardsView_ : nullptr;
}

double ManageCCViewController::tableViewHeightForFooterInSection(UITableView &table, int section)
{
    const auto footer = tableViewViewForFooterInSection(table, section);
    return footer ? footer->sizeThatFits(table.bounds().size()).height()
                  : ResvanaProcessViewController::tableViewHeightForFooterInSection(table, section);
}

void ManageCCViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    if (isFieldRow(path))
        return ResvanaProcessViewController::tableViewDidSelectRowAtIndexPath(table, path);
    table.deselectRowAtIndexPath(path, true);
    if (const CreditCard *card = storedCardAt(path))
        return didSelectCreditCard(*card);
    startEditingNewCard(std::make_shared<CreditCard>());
    UIView::transition(formView().detailsTable, 0.25, UIViewTransition::CrossDissolve, [this] { updateSections(); });
}

// Choosing

void ManageCCViewController::didSelectCreditCard(const CreditCard &card)
{
    if (const Error refusal = storedCardRefusal(card, *resvana()))
        return showMessage(failureReason(refusal), refusal.message());
    // An open picker still writes to the new card.
    endEditing();
    resvana()->creditCard = card.copy();
    editingNewCard_ = false;
    detailsTable().setTableFooterView(nullptr);
    updateSections();
    report(&ManageCCViewControllerDelegate::manageCCViewControllerDidSelectCreditCard);
}

void ManageCCViewController::startEditingNewCard(std::shared_ptr<CreditCard> card)
{
    if (!isCardAcceptedForResvana(*card, *resvana()))
        card->type = nullptr;
    if (card->cardholder.isEmpty())
        card->cardholder = firstAvailableGuestName(*resvana());
    resvana()->creditCard = std::move(card);
    editingNewCard_ = true;
    banker_.updateTextFieldsFromCurrentResvana();
    detailsTable().setTableFooterView(makeUseThisCardFooter(guarded(this, [this] { actionProceed(); })));
}

void ManageCCViewController::creditCardTypePickerDidSelectCardType(const CreditCardType &type)
{
    banker_.setCreditCardType(&type);
    updateSections();
}

void ManageCCViewController::profileDidChange()
{
    const AccountSession earlier = std::exchange(session_, AccountSession::current());
    if (!earlier.isCurrent() && orEmpty(previousCreditCard_).isStoredCard())
        previousCreditCard_ = std::make_shared<CreditCard>();
    replaceOutdatedStoredCard(*resvana(), earlier);
    updateSections();
}

// Finishing

void ManageCCViewController::actionProceed()
{
    endEditing();
    CreditCard &card = *resvana()->creditCard;
    if (const QString number = banker_.creditCardNumber().remove(u' '); std::exchange(card.number, number) != number)
        card.cvc.clear();
    card.cardholder = banker_.creditCardHolderName();
    if (validateNewCard())
        report(&ManageCCViewControllerDelegate::manageCCViewControllerProceedTapped);
}

bool ManageCCViewController::validateNewCard()
{
    const auto refuse = [this](const std::shared_ptr<ResvanaDetail> &field, const Error &error, const QString &event) {
        GoogleAnalyticsHelper::trackEvent(event, "Resvana Process - Validation Error", field->fieldName());
        showErrorForDetail(error, field);
        return false;
    };
    for (const auto &field : newCardFields(banker_)) {
        if (!field->isOptional() && field->text().isEmpty())
            return refuse(field, missingFieldError(field->title()), "Empty Input Error");
    }
    if (const Error error = validateCreditCard(*resvana())) {
        trackCustomGoal(4, improvedCardValidationExperiment);
        return refuse(resvanaDetailOfType(sections(), ResvanaDetailType::ExpiryDate), error,
                      "Card Expiration Date Error");
    }
    return !usesImprovedCardValidation() || validateCreditCardNumberDetails();
}

void ManageCCViewController::actionDone()
{
    if (editingNewCard_)
        actionProceed();
    else
        report(&ManageCCViewControllerDelegate::manageCCViewControllerDoneTapped);
}

void ManageCCViewController::cancelled()
{
    endEditing();
    resvana()->creditCard = previousCreditCard_;
}

void ManageCCViewController::actionCancel()
{
    cancelled();
    report(&ManageCCViewControllerDelegate::manageCCViewControllerDidCancel);
}

bool ManageCCViewController::accessibilityPerformEscape()
{
    actionCancel();
    return true;
}

void ManageCCViewController::report(Report outcome)
{
    const auto keptAlive = shared_from_this();
    ManageCCViewControllerDelegate dismissing;
    std::invoke(outcome, delegate_ ? *delegate_.get() : dismissing, *this);
}
