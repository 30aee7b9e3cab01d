#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/ResvanaProcess2ViewController.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/SelectedRoomTexts.h"
#include "Core/Reserving/PaymentScheduleDisplay.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Reserving/StoredCardChoice.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Payment/Notices/ResvanaProcessCreditCardChargeInfoView.h"
#include "UI/Payment/Schedule/PaymentScheduleTexts.h"
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceFooterView.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageManager.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/StandardRows.h"

static std::vector<ResvanaDetailType> newCardFieldTypes(const Resvana &stay)
{
    using enum ResvanaDetailType;
    std::vector types{CardType, CardNumber, Name, ExpiryDate};
    if (canSaveNewCard(stay))
        types.insert(types.end(), {SaveCard, BusinessCard});
    types.push_back(Notice);
    return types;
}

// Null if the payment schedule says it.
static std::shared_ptr<UIView> cardChargeInfo(const Resvana &stay)
{
    using ChargeInfo = ResvanaProcessCreditCardChargeInfoView;
    if (stay.shouldDisplayPaymentSchedule())
        return nullptr;
    const QString charge = cardChargeText(stay.roomBlocks());
    return charge.isEmpty() ? ChargeInfo::guaranteeResvanaViewAndNoDepositRequiredView()
                            : std::make_shared<ChargeInfo>(charge);
}

static std::shared_ptr<UIView> paymentScheduleFooter(const Resvana &stay)
{
    const QString note =
        stay.shouldDisplayPaymentSchedule() ? payScheduleNotification(*stay.directPaymentDetails()) : QString();
    if (note.isEmpty())
        return nullptr;
    auto footer = std::make_shared<RZPaymentScheduleSequenceFooterView>();
    footer->label().setText(note);
    return footer;
}

ResvanaProcess2ViewController::ResvanaProcess2ViewController(std::shared_ptr<Resvana> stay)
    : FormStepViewController(std::move(stay), 2), closing_(resvana())
{
}

ResvanaProcess2ViewController::~ResvanaProcess2ViewController()
{
    // The number and the CVC don't outlive the form. Another property's form may have its own card in the stay.
    if (!isOutdated())
        resvana()->creditCard = nullptr;
}

void ResvanaProcess2ViewController::viewDidLoad()
{
    FormStepViewController::viewDidLoad();
    showTranslation(*formView().freeCBookReinforcementButton, "book_now_with_free_cancellation");
    formView().freeCBookReinforcementButton->onTap(guarded(this, [this] { actionProceed(); }));
    ignoreHastyTaps(*formView().nextButton);
    ignoreHastyTaps(*formView().freeCBookReinforcementButton);
    trackStage(1, "exclude_hardcoded_credit_cards");
}

void ResvanaProcess2ViewController::viewWillAppear(bool animated)
{
    FormStepViewController::viewWillAppear(animated);
    const Hotel &hotel = *resvana()->hotel();
    if (hotel.excludeHardcodedCreditCardsExperimentRunning && ccTypesBookable(hotel).empty())
        EventLog::skrell("no_bookable_credit_cards",
                         QVariantMap{{"hotel_name", hotel.name}, {"component", "resvana_process_step_2"}});
}

void ResvanaProcess2ViewController::viewDidAppear(bool animated)
{
    FormStepViewController::viewDidAppear(animated);
    RZUFFunnelTrafficTracking::trackUserArriveToBookProcessStep2(*resvana()->searchOptions());
}

void ResvanaProcess2ViewController::updateSections()
{
    Resvana &stay = *resvana();
    rememberShownSelection();
    session_ = AccountSession::current();
    initializeCreditCards(stay, true);
    banker_ = nullptr;
    storedCard_ = nullptr;
    if (stay.creditCard->isStoredCard())
        storedCard_ = std::make_shared<StoredCardRows>(resvana(), guarded(this, [this] { actionInfoCVC(); }));
    else
        recreateBanker();
    makeSections();
}

void ResvanaProcess2ViewController::updateTexts()
{
    FormStepViewController::updateTexts();
    if (isSubmitting())
        return;
    if (banker_)
        banker_->updateNotice();
    makeSections();
}

void ResvanaProcess2ViewController::makeSections()
{
    const Resvana &stay = *resvana();
    sections().clear();
    if (stay.shouldDisplayPaymentSchedule())
        sections().push_back(paymentScheduleSection());
    creditCardSectionIndex_ = int(sections().size());
    sections().push_back({translatedStringForTag("your_reservation_guarantee"), {}});
    sections().push_back(summarySection());
    closing_.appendTo(sections());

    guaranteeResvanaView_ = cardChargeInfo(stay);
    reinforcementFooterView_ = ResvanaProcessReinforcementMessageManager(resvana()).additionalReinforcementFooterView();
    paymentScheduleFooterView_ = paymentScheduleFooter(stay);
    updateBottomBar();
    updateCardRows();
}

FormSection ResvanaProcess2ViewController::paymentScheduleSection() const
{
    using enum ResvanaDetailType;
    const bool asDetails = mustShowPaymentDetailsInPhoneForm(*resvana());
    ResvanaDetails rows(resvana()->directPaymentDetails()->paymentSchedules.size());
    std::ranges::generate(rows, [&] {
        return makeDetail(ResvanaDetail::Definition::textRow({}, asDetails ? PaymentDetailsItem : PaymentScheduleItem));
    });
    return {translatedStringForTag(asDetails ? "ios_bp_direct_payment_schedule_title_1"_tag
                                             : "ios_bp_pay_schedule_apex_bs3"_tag),
            rows};
}

FormSection ResvanaProcess2ViewController::summarySection() const
{
    FormSection section{translatedStringForTag("resvana_details"), {}};
    for (const auto summary : {propertySummaryText, guestSummaryText, roomsSummaryText})
        section.rows.push_back(makeDetail(ResvanaDetail::Definition::textRow(summary(*resvana()))));
    return section;
}

void ResvanaProcess2ViewController::recreateBanker()
{
    banker_ = std::make_unique<RZBanker>(
        resvana(), newCardFieldTypes(*resvana()),
        [this](const ResvanaDetail::Definition &definition) { return makeDetail(definition); });
}

void ResvanaProcess2ViewController::updateCardRows()
{
    sections()[size_t(creditCardSectionIndex_)].rows = storedCard_ ? storedCard_->makeRows() : newCardFields(*banker_);
    reloadTable();
}

// The card's number and code don't stay readable below the confirmation.
void ResvanaProcess2ViewController::didReserve()
{
    sections()[size_t(creditCardSectionIndex_)].rows.clear();
    reloadTable();
}

void ResvanaProcess2ViewController::updateBottomBar()
{
    const bool isRefundable = !hasAnyNonRefundableRooms(*resvana());
    showTranslation(*formView().nextButton, isRefundable ? "confirm"_tag : "book_now"_tag);
    formView().nextButton->setAccessibilityIdentifier(isRefundable ? "proceed" : "book_now");
    formView().freeCBookReinforcementView->setHidden(!isRefundable);
}

void ResvanaProcess2ViewController::creditCardTypePickerDidSelectCardType(const CreditCardType &type)
{
    if (!banker_)
        return;
    banker_->setRequiresCVC(isCVCRequiredForCreditCardWithType(*resvana(), type));
    banker_->setCreditCardType(&type);
    updateCardRows();
}

void ResvanaProcess2ViewController::showCCManager()
{
    open(*this, StoredCardsRoute{.stay = resvana(), .finished = guarded(this, [this] { updateCardRows(); })});
}

// Table

std::shared_ptr<UITableViewCell> ResvanaProcess2ViewController::storedCardCellForRow(const IndexPath &path) const
{
    return storedCard_ ? storedCard_->cellForRow(resvanaDetailAt(sections(), path)) : nullptr;
}

std::shared_ptr<UITableViewCell> ResvanaProcess2ViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                               const IndexPath &path)
{
    const auto cell = storedCardCellForRow(path);
    return cell ? cell : FormStepViewController::tableViewCellForRowAtIndexPath(table, path);
}

double ResvanaProcess2ViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The table measures these with their separators.
    return storedCardCellForRow(path) ? UITableViewAutomaticDimension
                                      : FormStepViewController::tableViewHeightForRowAtIndexPath(table, path);
}

std::shared_ptr<UIView> ResvanaProcess2ViewController::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    if (section == creditCardSectionIndex_ && guaranteeResvanaView_)
        return guaranteeResvanaView_;
    return FormStepViewController::tableViewViewForHeaderInSection(table, section);
}

double ResvanaProcess2ViewController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    if (section == creditCardSectionIndex_ && guaranteeResvanaView_)
        return fittingHeight(*guaranteeResvanaView_);
    return FormStepViewController::tableViewHeightForHeaderInSection(table, section);
}

std::shared_ptr<UIView> ResvanaProcess2ViewController::tableViewViewForFooterInSection(UITableView &, int section)
{
    if (section == creditCardSectionIndex_)
        return reinforcementFooterView_;
    return section < creditCardSectionIndex_ ? paymentScheduleFooterView_ : nullptr;
}

double ResvanaProcess2ViewController::tableViewHeightForFooterInSection(UITableView &table, int section)
{
    const auto footer = tableViewViewForFooterInSection(table, section);
    return footer ? fittingHeight(*footer) : table.sectionFooterHeight();
}
