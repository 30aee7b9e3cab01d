/*
 * Shows a title above one row for each ride estimate and reports a tapped row through
 * didSelectEstimate. The estimates are moved in at construction and stay fixed, so the height, the
 * cells and the selection agree on the same list.
 */
#include "iPhoneUI/ViewControllers/TransportInfo/Rides/RZUberEstimateViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// calculatedHeight and viewDidLoad share these values, so the computed height keeps matching the
// header and rows when one of them changes.
static constexpr double estimatesTitleHeight = 50, estimateRowHeight = 60;

RZUberEstimateViewController::RZUberEstimateViewController(RideEstimates estimates) : estimates_(std::move(estimates))
{
}

double RZUberEstimateViewController::calculatedHeight() const
{
    // Three estimates give 50 + 60 * 3 = 230, and an empty list gives 50 for the title alone.
    return estimatesTitleHeight + estimateRowHeight * double(estimates_.size());
}

void RZUberEstimateViewController::viewDidLoad()
{
    UITableViewController::viewDidLoad();
    const auto titleLabel = styledLabel("ios_uber_choose_a_ride"_tag, resvanaSubtitle(), resvanaGrayColor());
    titleLabel->setTextAlignment(TextAlignment::Center);
    titleLabel->setAccessibilityTraits(TraitHeader);
    // A table header view takes its height from its frame, not from constraints.
    titleLabel->setFrame({0, 0, view()->bounds().width(), estimatesTitleHeight});
    tableView()->setTableHeaderView(titleLabel);
    tableView()->setRowHeight(estimateRowHeight);
    tableView()->setSeparatorColor(resvanaGrayColor04());
}

std::shared_ptr<UITableViewCell> RZUberEstimateViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                              const IndexPath &path)
{
    const RideEstimate &estimate = estimates_[size_t(path.row)];
    QStringList details{estimate.formattedPrice()};
    // The time is optional, so a ride without one shows its price alone.
    if (const std::optional<int> minutes = estimate.minutes())
        details += pluralizedStringForTag("ios_pb_transport_option_min", *minutes);

    const auto cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Value1);
    styleNavyTitle(*cell->textLabel());
    cell->textLabel()->setText(estimate.localizedDisplayName);
    styleNavySubtitleLight(*cell->detailTextLabel());
    cell->detailTextLabel()->setText(joinedNonEmpty(details, " · "));
    return cell;
}

void RZUberEstimateViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    // Calling an empty std::function throws, so without a handler a tap does nothing.
    if (didSelectEstimate)
        didSelectEstimate(estimates_[size_t(path.row)]);
}
