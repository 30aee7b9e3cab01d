/*
 * Supplies a table with the payment schedule as a single section, one instalment per cell and an
 * optional note as the footer. The section exists while details_ holds a schedule that should be
 * displayed. updateDirectPaymentDetails() replaces details_ and reports how the section changed;
 * the table methods then read their content from it.
 */
#include "UI/Payment/Schedule/RZPaymentScheduleDataSource.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Schedule/PaymentScheduleTexts.h"
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceCell.h"
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceFooterView.h"

static const QString sequenceCellID = "RZPaymentScheduleSequenceCell";
static const QString sequenceFooterID = "RZPaymentScheduleSequenceFooterView";

RZPaymentScheduleDataSource::RZPaymentScheduleDataSource(const Resvana &stay)
    : formatter_(orEmpty(stay.hotel()).currencyCode)
{
    RZDataSource::setTitle(translatedStringForTag("ios_bp_pay_schedule_apex_bs3"));
}

void RZPaymentScheduleDataSource::updateDirectPaymentDetails(const RZDirectPaymentDetails *details)
{
    // Has to be read before details_ changes, because numberOfSections() is computed from it.
    // Comparing both states tells a refresh from an insertion or a removal; if the section was and
    // stays absent, nothing is reported.
    const bool wasShown = numberOfSections() > 0;
    // Copied, so the caller's object may go away. Null clears the schedule.
    details_ = details ? *details : RZDirectPaymentDetails();
    const bool isShown = numberOfSections() > 0;
    if (wasShown && isShown)
        notifySectionsRefreshed({0});
    else if (isShown)
        notifySectionsInserted({0});
    else if (wasShown)
        notifySectionsRemoved({0});
}

void RZPaymentScheduleDataSource::resetContent()
{
    // Cleared first, so numberOfSections() is already 0 when the base class resets.
    details_ = {};
    RZDataSource::resetContent();
}

int RZPaymentScheduleDataSource::numberOfSections()
{
    return details_.shouldDisplaySchedule && details_.hasPaymentSchedule() ? 1 : 0;
}

void RZPaymentScheduleDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    // A cell or footer has to be registered under its identifier before the methods below can
    // dequeue it.
    table.registerClassForCellReuseIdentifier<RZPaymentScheduleSequenceCell>(sequenceCellID);
    table.registerClassForHeaderFooterViewReuseIdentifier<RZPaymentScheduleSequenceFooterView>(sequenceFooterID);
}

std::shared_ptr<UITableViewCell> RZPaymentScheduleDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                             const IndexPath &path)
{
    auto cell = table.dequeueReusableCellWithIdentifier<RZPaymentScheduleSequenceCell>(sequenceCellID);
    cell->configureForSchedule(details_.paymentSchedules.at(size_t(path.row)), formatter_);
    // Set for every row, since a reused cell may bring the font of another position. The first
    // instalment stands out from the later ones.
    cell->dueDateLabel().setFont(path.row == 0 ? resvanaSubtitle() : resvanaSubtitleLight());
    return cell;
}

double RZPaymentScheduleDataSource::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &)
{
    return UITableViewAutomaticDimension;
}

double RZPaymentScheduleDataSource::tableViewHeightForFooterInSection(UITableView &, int)
{
    // Uses the same condition as the footer view below, so that no space is kept for a footer that
    // is null.
    return payScheduleNotification(details_).isEmpty() ? 0 : UITableViewAutomaticDimension;
}

std::shared_ptr<UIView> RZPaymentScheduleDataSource::tableViewViewForFooterInSection(UITableView &table, int)
{
    const QString note = payScheduleNotification(details_);
    if (note.isEmpty())
        return nullptr;
    auto footer =
        table.dequeueReusableHeaderFooterViewWithIdentifier<RZPaymentScheduleSequenceFooterView>(sequenceFooterID);
    footer->label().setText(note);
    return footer;
}
