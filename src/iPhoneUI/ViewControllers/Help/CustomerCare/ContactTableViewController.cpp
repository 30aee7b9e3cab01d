/*
 * Runs a grouped table of contact options, with rows that carry their own texts, image and action.
 * viewDidLoad() sets the looks alone; the content arrives when the screen is about to appear, as
 * reload() stores the result of makeSections() in sections_. The table's questions are answered
 * from there, and a tap runs the action of its row. numberRow() makes the rows that call customer
 * service.
 */
#include "iPhoneUI/ViewControllers/Help/CustomerCare/ContactTableViewController.h"

#include "Core/DataModel/References/CSNumber.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Device.h"
#include "UI/Confirmation/CustomerService/SupportCall.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/Presentation/Cells/RZTableViewHeaderFooterView.h"

// Returns null for an empty text, so that the table has no view to show there instead of a blank
// one with margins.
static std::shared_ptr<UIView> headerOrFooter(const AttributedString &text)
{
    if (text.string().isEmpty())
        return nullptr;
    const auto view = std::make_shared<RZTableViewHeaderFooterView>();
    view->contentView()->setLayoutMargins({8, 16, 8, 16});
    view->textLabel()->setAttributedText(text);
    return view;
}

ContactTableViewController::ContactTableViewController(TranslationTag title, const QString &trackedName)
    : UITableViewController(UITableViewStyle::Grouped), trackedName_(trackedName)
{
    showTranslation(*this, title);
}

void ContactTableViewController::viewDidLoad()
{
    if (Device::isTablet())
        setPreferredContentSize({415, 600});
    tableView()->setBackgroundColor(resvanaGrayColor05());
    // Rows take their height from their labels, which wrap without a limit on lines.
    tableView()->setRowHeight(UITableViewAutomaticDimension);
}

void ContactTableViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen(trackedName_);
    // Describes the rows anew at each appearance, so they reflect what changed while another
    // screen was in front.
    reload();
}

void ContactTableViewController::reload()
{
    // Has to come before reloadData(), after which the table asks for counts and rows from
    // sections_.
    sections_ = makeSections();
    tableView()->reloadData();
}

ContactTableViewController::Row ContactTableViewController::numberRow(const QString &title, const CSNumber &number,
                                                                      const QString &note, const UIImage &image)
{
    // The action below holds this copy rather than the reference to `number`, which may be gone by
    // the time the row is tapped.
    const QString phoneNumber = number.phoneNumber();
    // The phone number keeps its order of digits within right-to-left text. The note is appended
    // outside that protection and follows the direction of its language.
    return {
        .title = title,
        .description = keptLeftToRight(phoneNumber) + note,
        .image = image,
        .open = [phoneNumber] { callCustomerService(phoneNumber, [] { EventLog::skrell("call_customer_service"); }); },
        .dials = true};
}

// Table

const ContactTableViewController::Row &ContactTableViewController::rowAt(const IndexPath &path) const
{
    // Throws if the path doesn't match sections_, instead of reading past the end.
    return sections_.at(size_t(path.section)).rows.at(size_t(path.row));
}

int ContactTableViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_.at(size_t(section)).rows.size());
}

std::shared_ptr<UITableViewCell> ContactTableViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                            const IndexPath &path)
{
    const Row &row = rowAt(path);
    const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Subtitle);
    cell->textLabel()->setFont(resvanaBoldSystemFourteen());
    cell->textLabel()->setTextColor(resvanaBrightBlueColor());
    cell->textLabel()->setNumberOfLines(0);
    cell->textLabel()->setAttributedText(row.title);
    cell->detailTextLabel()->setFont(resvanaBodySmallerLight());
    cell->detailTextLabel()->setTextColor(resvanaNavyBlueColor());
    cell->detailTextLabel()->setNumberOfLines(0);
    cell->detailTextLabel()->setText(row.description);
    cell->imageView()->setImage(row.image);
    // A phone icon tells rows that place a call from those that lead elsewhere, which get the
    // usual arrow.
    if (row.dials)
        cell->setAccessoryView(std::make_shared<UIImageView>(iconImage("ricon-phone", 20, resvanaBrightBlueColor())));
    else
        cell->installDisclosureIndicator();
    return cell;
}

std::shared_ptr<UIView> ContactTableViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return headerOrFooter(sections_.at(size_t(section)).header);
}

std::shared_ptr<UIView> ContactTableViewController::tableViewViewForFooterInSection(UITableView &, int section)
{
    return headerOrFooter(sections_.at(size_t(section)).footer);
}

void ContactTableViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Otherwise the row would still be selected when the user comes back.
    table.deselectRowAtIndexPath(path, true);
    // Runs a copy, because an action that leads to reload() replaces sections_ and would destroy
    // the stored function while it is running.
    const auto open = rowAt(path).open;
    open();
}
