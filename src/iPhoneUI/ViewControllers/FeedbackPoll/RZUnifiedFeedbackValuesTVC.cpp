/*
 * Lists the given strings as table rows, checks the row that equals the preselected value, and
 * passes the string of a tapped row to the handler received at construction. A tap neither moves
 * the checkmark nor closes the screen here, so whatever follows a choice is up to the handler.
 */
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackValuesTVC.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"

RZUnifiedFeedbackValuesTVC::RZUnifiedFeedbackValuesTVC(const QStringList &values, const QString &preselectedValue,
                                                       ValueChanged selectedValueChangedHandler)
    : UITableViewController(UITableViewStyle::Grouped), values_(values), preselectedValue_(preselectedValue),
      selectedValueChangedHandler_(std::move(selectedValueChangedHandler))
{
    setTitle("What is your feedback about?");
}

std::shared_ptr<UITableViewCell> RZUnifiedFeedbackValuesTVC::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                            const IndexPath &path)
{
    const QString &value = values_[path.row];
    const auto cell = std::make_shared<RZTableViewCell>();
    cell->textLabel()->setText(value);
    cell->textLabel()->setFont(resvanaSubtitle());
    cell->textLabel()->setTextColor(resvanaGrayColor01());
    // The match is by text, not by index, so a preselected value that is missing from the list
    // leaves every row unchecked.
    if (value == preselectedValue_)
        cell->setAccessoryType(UITableViewCellAccessoryType::Checkmark);
    return cell;
}

void RZUnifiedFeedbackValuesTVC::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    selectedValueChangedHandler_(values_[path.row]);
}
