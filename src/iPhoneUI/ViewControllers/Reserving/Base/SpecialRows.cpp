#include "iPhoneUI/ViewControllers/Reserving/Base/SpecialRows.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"

static std::shared_ptr<UIView> formSectionHeader(const QString &title)
{
    const auto label = styledLabel(resvanaSystemFourteen(), resvanaGrayColor01(), 0);
    label->setText(title.toUpper());
    label->setAccessibilityLabel(title);
    label->setAccessibilityTraits(TraitHeader);
    auto header = std::make_shared<UIView>();
    addFillingSubview(*header, label, {14, 15, 6, 15});
    return header;
}

SpecialRows::SpecialRows(std::shared_ptr<Resvana> stay, std::function<void()> travelPurposeUpdated)
    : stay_(std::move(stay)), travelPurposeUpdated_(std::move(travelPurposeUpdated))
{
}

std::shared_ptr<UITableViewCell> SpecialRows::cellForRow(const FormSections &sections, const IndexPath &path)
{
    const auto detail = resvanaDetailAt(sections, path);
    if (!detail)
        return nullptr;
    switch (detail->type()) {
    case ResvanaDetailType::TravelPurpose: return businessPurposeCell();
    // TODO(reservation form): add the cells for Checkin, PaymentSchedule, PaymentDetailsItem, VeltranoPolicy, PriceBar.
    default: return nullptr;
    }
}

std::shared_ptr<UIView> SpecialRows::headerForSection(const FormSection &section)
{
    return section.title.isEmpty() ? nullptr : formSectionHeader(section.title);
}

const std::shared_ptr<PurposeOfTheTripTableViewCell> &SpecialRows::businessPurposeCell()
{
    if (!businessPurposeCell_) {
        businessPurposeCell_ =
            std::make_shared<PurposeOfTheTripTableViewCell>(guarded(this, [this](PurposeOfTheTripTableViewCell &cell) {
                stay_->searchOptions()->setTravelPurpose(cell.travelPurpose());
                travelPurposeUpdated_();
            }));
    }
    businessPurposeCell_->setTravelPurpose(stay_->searchOptions()->travelPurpose());
    return businessPurposeCell_;
}

void SpecialRows::openCheckinPicker(UIView &)
{
    // TODO(reservation form): open the picker of the Checkin cell.
}
