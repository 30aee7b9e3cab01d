/*
 * Builds the table cells and section headers of a form that need a view of their own. cellForRow
 * finds the detail behind a row and picks a builder by its type. The purpose, check-in, price bar
 * and policy cells are made on first use and kept, while payment cells are made anew on each call.
 * Edits in the purpose and check-in cells go straight into the shared reservation, and the price
 * bar is refilled from it whenever its cell is asked for.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/SpecialRows.h"

#include "Core/Reserving/RZDirectPaymentScheduleFormatter.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Schedule/RZPaymentDetailsCell.h"
#include "UI/Payment/Schedule/RZPaymentScheduleCell.h"
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceCell.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"
#include "UI/StaySummary/Arrival/CheckinTableViewCell.h"
#include "UI/StaySummary/Arrival/RKCheckinSectionHeaderView.h"
#include "UI/StaySummary/PriceBar/RZResvanaProcessPriceBarCell.h"
#include "UI/StaySummary/PriceBar/RZResvanaProcessPriceBarConditionsControllerViewController.h"
#include "UI/StaySummary/RZVeltranoPolicyCell.h"

static std::shared_ptr<UIView> formSectionHeader(const QString &title)
{
    // The capitals are only for the eye. VoiceOver can spell out capitals letter by letter, so it
    // gets the title as it was passed in.
    const auto label = styledLabel(title.toUpper(), resvanaSystemFourteen(), resvanaGrayColor01(), 0);
    label->setAccessibilityLabel(title);
    label->setAccessibilityTraits(TraitHeader);
    return withMargins(label, {14, 15, 6, 15});
}

// Cell needs a default constructor and configureForSchedule. Both instantiations have the same
// signature, which lets paymentCell pick one with a conditional expression and call it in one
// place.
template <class Cell>
static std::shared_ptr<UITableViewCell> instalmentCell(const RZDirectPaymentSchedule &instalment, const Hotel &hotel)
{
    auto cell = std::make_shared<Cell>();
    cell->configureForSchedule(instalment, RZDirectPaymentScheduleFormatter(hotel.currencyCode));
    return cell;
}

// So that Tab passes it.
static std::shared_ptr<UITableViewCell> plainText(std::shared_ptr<UITableViewCell> cell)
{
    // paymentCell can return null, which has to pass through to the caller of cellForRow.
    if (cell)
        cell->setAccessibilityTraits(TraitStaticText);
    return cell;
}

SpecialRows::SpecialRows(UIViewController &screen, std::shared_ptr<Resvana> stay,
                         std::function<void()> travelPurposeUpdated)
    : screen_(screen), stay_(std::move(stay)), travelPurposeUpdated_(std::move(travelPurposeUpdated))
{
}

std::shared_ptr<UITableViewCell> SpecialRows::cellForRow(const FormSections &sections, const IndexPath &path)
{
    const auto detail = resvanaDetailAt(sections, path);
    if (!detail)
        return nullptr;
    switch (detail->type()) {
    case ResvanaDetailType::TravelPurpose: return businessPurposeCell();
    case ResvanaDetailType::Checkin: return checkinCell();
    case ResvanaDetailType::PriceBar: return priceBarCell();
    case ResvanaDetailType::VeltranoPolicy: return plainText(veltranoPolicyCell());
    case ResvanaDetailType::PaymentSchedule:
    case ResvanaDetailType::PaymentScheduleItem:
    case ResvanaDetailType::PaymentDetailsItem: return plainText(paymentCell(sections, path));
    default: return nullptr;
    }
}

std::shared_ptr<UIView> SpecialRows::headerForSection(const FormSection &section)
{
    // The first row alone decides, and it is tested before the title, so a check-in section gets
    // its header even without a title. The empty test must come first because front() on an empty
    // list is undefined.
    if (!section.rows.empty() && section.rows.front()->type() == ResvanaDetailType::Checkin)
        return std::make_shared<RKCheckinSectionHeaderView>();
    return section.title.isEmpty() ? nullptr : formSectionHeader(section.title);
}

const std::shared_ptr<PurposeOfTheTripTableViewCell> &SpecialRows::businessPurposeCell()
{
    if (!businessPurposeCell_) {
        businessPurposeCell_ =
            std::make_shared<PurposeOfTheTripTableViewCell>(guarded(this, [this](PurposeOfTheTripTableViewCell &cell) {
                // The purpose is stored before the callback runs, so that a callback which reads
                // the reservation finds the new value.
                stay_->setTravelPurpose(cell.travelPurpose());
                travelPurposeUpdated_();
            }));
    }
    // Done on every call, not just on creation, so that the kept cell picks up a purpose that was
    // changed elsewhere.
    businessPurposeCell_->setTravelPurpose(stay_->searchOptions()->travelPurpose());
    return businessPurposeCell_;
}

const std::shared_ptr<CheckinTableViewCell> &SpecialRows::checkinCell()
{
    if (!checkinCell_) {
        // The handler captures the reservation's shared pointer instead of this, so it stays valid
        // even if the cell outlives this object.
        checkinCell_ = std::make_shared<CheckinTableViewCell>(
            [stay = stay_](CheckinTableViewCell &cell) { stay->hourOfArrival = cell.checkinTime(); });
        checkinCell_->setCheckinTime(stay_->hourOfArrival);
    }
    return checkinCell_;
}

void SpecialRows::openCheckinPicker(UIView &inView)
{
    // checkinCell() makes the cell if its row hasn't been asked for yet, so the picker doesn't
    // depend on the row having been shown. Weak turns the reference into the pointer that the call
    // takes.
    checkinCell()->openPickerCheckin(Weak<UIView>(&inView).lock());
}

const std::shared_ptr<RZResvanaProcessPriceBarCell> &SpecialRows::priceBarCell()
{
    if (!priceBarCell_)
        priceBarCell_ = std::make_shared<RZResvanaProcessPriceBarCell>(
            guarded(this, [this] { showTermsAndConditionsPopUpDialog(); }));
    // The kept cell is refilled each time, so new prices show up when the table asks for the row
    // again.
    priceBarCell_->setResvana(*stay_);
    return priceBarCell_;
}

void SpecialRows::showTermsAndConditionsPopUpDialog() const
{
    const auto popup = std::make_shared<RZModalPresentationViewController>(
        std::make_shared<RZResvanaProcessPriceBarConditionsControllerViewController>(*stay_));
    popup->setAutoAdjustMarginHeightForPresentedController(true);
    screen_.presentViewController(popup, true);
}

const std::shared_ptr<RZVeltranoPolicyCell> &SpecialRows::veltranoPolicyCell()
{
    if (!veltranoPolicyCell_)
        veltranoPolicyCell_ = std::make_shared<RZVeltranoPolicyCell>();
    return veltranoPolicyCell_;
}

// While new prices load, a row can outlive its instalment. It is then an empty ordinary row.
std::shared_ptr<UITableViewCell> SpecialRows::paymentCell(const FormSections &sections, const IndexPath &path) const
{
    const RZDirectPaymentDetails *payment = stay_->directPaymentDetails();
    if (!payment)
        return nullptr;
    // The indexes aren't checked here, because cellForRow has already found a detail at this path.
    const ResvanaDetails &rows = sections[size_t(path.section)].rows;
    const ResvanaDetailType type = rows[size_t(path.row)]->type();
    if (type == ResvanaDetailType::PaymentSchedule)
        return std::make_shared<RZPaymentScheduleCell>(*payment, screen_.view()->bounds().width());

    // An instalment row doesn't know its number, so it is counted from the rows of the same type
    // above it. With the rows PaymentSchedule, PaymentScheduleItem, PaymentScheduleItem,
    // PaymentScheduleItem and path.row 3, two items come before, which gives index 2, the third
    // instalment. If the reservation now has just two instalments, 2 >= 2 and the result is null.
    const auto index = size_t(std::ranges::count(rows.begin(), rows.begin() + path.row, type, &ResvanaDetail::type));
    if (index >= payment->paymentSchedules.size())
        return nullptr;
    const auto makeCell = type == ResvanaDetailType::PaymentDetailsItem ? instalmentCell<RZPaymentDetailsCell>
                                                                        : instalmentCell<RZPaymentScheduleSequenceCell>;
    return makeCell(payment->paymentSchedules[index], *stay_->hotel());
}
