/*
 * Fills a table with a text field for an ID, a row for a random test property and one row for each
 * known test property. Every choice ends in choose(), which hands the ID to the delegate as text;
 * Cancel sends an empty one. Closing the list is left to the delegate.
 */
#include "iPhoneUI/ViewControllers/Search/RZTestHotelsViewController.h"

#include "Core/Support/Identity/TestHotels.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UILabel.h"

namespace {
// The last value is both the number of fixed rows and the offset of the test properties. With
// three properties there are 2 + 3 = 5 rows, and row 3 shows testHotels()[1].
enum TestHotelRow { TypedIDRow, RandomHotelRow, FirstTestHotelRow };
}

RZTestHotelsViewController::RZTestHotelsViewController()
{
    setTitle("Test properties");
    navigationItem(*this).setLeftBarButtonItem(
        std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Cancel, [this] { choose({}); }));
}

void RZTestHotelsViewController::choose(const QString &id)
{
    if (delegate_)
        delegate_->testHotelsViewControllerDidSelectHotelWithId(*this, id);
}

int RZTestHotelsViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return FirstTestHotelRow + int(testHotels().size());
}

std::shared_ptr<UITableViewCell> RZTestHotelsViewController::makeIDCell()
{
    // The typed ID comes back through the cell's delegate when editing ends, not through a row
    // selection.
    auto cell = std::make_shared<RZTextFieldTableViewCell>();
    cell->textField()->setPlaceholder("Property ID");
    cell->setDelegate(this);
    return cell;
}

std::shared_ptr<UITableViewCell> RZTestHotelsViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                            const IndexPath &path)
{
    if (path.row == TypedIDRow)
        return makeIDCell();
    auto cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Value1);
    if (path.row == RandomHotelRow) {
        cell->textLabel()->setText("Random");
        return cell;
    }
    const TestHotel &hotel = testHotels()[path.row - FirstTestHotelRow];
    cell->textLabel()->setText(hotel.shortName);
    cell->detailTextLabel()->setText(QString::number(hotel.id));
    return cell;
}

void RZTestHotelsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // A tap on the row of the text field matches neither branch below, so it chooses nothing.
    table.deselectRowAtIndexPath(path, true);
    if (path.row == RandomHotelRow)
        choose(QString::number(randomTestHotelID()));
    else if (path.row >= FirstTestHotelRow)
        choose(QString::number(testHotels()[path.row - FirstTestHotelRow].id));
}
