/*
 * Turns the row descriptions of a subclass into table cells and taps. resetContent stores what
 * makeRows returns, and the table then reads row count, cell content and tap actions from that
 * stored copy. A subclass whose state changes calls refreshSection, which rebuilds the rows before
 * it tells the table.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

static const QString settingIdentifier = QStringLiteral("SettingsCell");

SettingsDataSource::SettingsDataSource(SettingsViewController &vc) : vc_(&vc) {}

void SettingsDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerCellReuseIdentifier(settingIdentifier, [] {
        const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Value1, settingIdentifier);
        cell->textLabel()->setFont(resvanaSubtitleMedium());
        // Zero lets long translations wrap over as many lines as they need.
        cell->textLabel()->setNumberOfLines(0);
        cell->detailTextLabel()->setFont(resvanaSubtitle());
        cell->detailTextLabel()->setTextColor(resvanaGrayColor());
        return cell;
    });
}

// Until this first runs, rows_ is empty and the section reports no rows.
void SettingsDataSource::resetContent()
{
    RZDataSource::resetContent();
    rows_ = makeRows();
}

void SettingsDataSource::refreshSection()
{
    resetContent();
    // The rows must be new by now, since the table may ask for cells at once. The source has a
    // single section, so its index is 0.
    notifySectionsRefreshed({0});
}

std::shared_ptr<UITableViewCell> SettingsDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                    const IndexPath &path)
{
    const SettingsRow &row = rows_[size_t(path.row)];
    const auto cell = table.dequeueReusableCellWithIdentifier(settingIdentifier);
    // Cells are reused, so each property is set even when the row leaves it empty; otherwise the
    // text or image of an earlier row would stay.
    cell->textLabel()->setText(row.title);
    cell->textLabel()->setTextColor(row.isLink ? resvanaBrightBlueColor() : resvanaGrayColor01());
    cell->detailTextLabel()->setText(row.detail);
    cell->imageView()->setImage(row.image);
    cell->setAccessibilityIdentifier(row.identifier);
    // A row that opens a list shows the arrow even if it is also checked.
    cell->setAccessoryType(row.opensList       ? UITableViewCellAccessoryType::DisclosureIndicator
                               : row.isChecked ? UITableViewCellAccessoryType::Checkmark
                                               : UITableViewCellAccessoryType::None);
    return cell;
}

void SettingsDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // The choice may rebuild the rows.
    const auto select = rows_[size_t(path.row)].select;
    // The controller is held weakly, so a tap does nothing once it is gone.
    if (const auto vc = vc_.lock())
        select(*vc);
}
