/*
 * Lists the given currencies and hands the chosen one to a callback. viewDidLoad() registers the
 * cell class under an identifier, and the rows are dequeued by that identifier and filled by their
 * index in rates_. A tap on a row closes the screen and passes the currency on afterwards, while
 * the cancel button closes it without calling back.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoCurrencySelectionTableViewController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoCurrencySelectionTableViewCell.h"

static const QString cellIdentifier = QStringLiteral("RZPracticalInfoCurrencySelectionTableViewCellIdentifier");

RZPracticalInfoCurrencySelectionTableViewController::RZPracticalInfoCurrencySelectionTableViewController(
    const std::vector<GuideExchangeRate> &rates, Completion completionBlock)
    : rates_(rates), completionBlock_(std::move(completionBlock))
{
    showTranslation(*this, "ios_explorer_select_currency");
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { dismissViewController(true); })));
}

void RZPracticalInfoCurrencySelectionTableViewController::viewDidLoad()
{
    // Must come before the first row is requested, because dequeuing finds the class by this
    // identifier.
    tableView()->registerClassForCellReuseIdentifier<RZPracticalInfoCurrencySelectionTableViewCell>(cellIdentifier);
    tableView()->setRowHeight(53);
    tableView()->setTableFooterView(std::make_shared<UIView>()); // no lines below the last row
}

std::shared_ptr<UITableViewCell>
RZPracticalInfoCurrencySelectionTableViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                    const IndexPath &path)
{
    const auto cell =
        table.dequeueReusableCellWithIdentifier<RZPracticalInfoCurrencySelectionTableViewCell>(cellIdentifier);
    // The dequeued cell may have served another row, so it is filled on each request.
    cell->show(rates_[size_t(path.row)]);
    return cell;
}

void RZPracticalInfoCurrencySelectionTableViewController::tableViewDidSelectRowAtIndexPath(UITableView &,
                                                                                           const IndexPath &path)
{
    // The callback and the currency are copied into the closure. It runs when the dismissal has
    // ended, when this controller and its rates may be gone.
    dismissViewController(
        true, [choose = completionBlock_, currency = rates_[size_t(path.row)].currency] { choose(currency); });
}
