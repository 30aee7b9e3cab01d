/*
 * Shows a table whose rows can be removed, added and reordered. The table is its own data source
 * and keeps its rows in a list of names. For deleting and inserting, the list changes first and
 * the table is told afterwards; for a move, the table has already shown it and just the list
 * follows. The sheet's buttons add a stop or switch editing on and off.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"

namespace {

// An editable list of trip stops: delete, insert and reorder.
class Journey : public UITableView, public UITableViewDataSource
{
public:
    Journey()
    {
        registerClassForCellReuseIdentifier<UITableViewCell>("stop");
        // The member initializers have run by now, so the stops are there whenever the table
        // starts asking.
        setDataSource(this);
        layer()->setCornerRadius(8);
    }

    void addStop()
    {
        static const QStringList further = {"Ghent", "Bruges", "Antwerp", "Utrecht", "Leiden"};
        // The list's length picks the name: 8 stops give 8 % 5 = 3, "Utrecht", and 9 give
        // "Leiden". Names may repeat, since rows go by position.
        stops_.prepend(further[stops_.size() % further.size()]);
        // The list must already have its new length here, as the table checks its row count
        // against the data source.
        insertRowsAtIndexPaths({IndexPath(0, 0)}, UITableViewRowAnimation::Automatic);
    }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(stops_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        auto cell = dequeueReusableCellWithIdentifier("stop");
        // Cells are reused, so whatever differs between rows has to be set each time.
        cell->textLabel()->setText(stops_[path.row]);
        cell->textLabel()->setTextColor(resvanaGrayColor01());
        return cell;
    }
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return true; }
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &path) override
    {
        stops_.removeAt(path.row);
        deleteRowsAtIndexPaths({path}, UITableViewRowAnimation::Automatic);
    }
    bool tableViewCanMoveRowAtIndexPath(UITableView &, const IndexPath &) override { return true; }
    void tableViewMoveRowAtIndexPath(UITableView &, const IndexPath &from, const IndexPath &to) override
    {
        // Both the table and QList::move mean the row's final position, so no index needs
        // adjusting.
        stops_.move(from.row, to.row);
    }

private:
    QStringList stops_ = {"Amsterdam", "Cologne", "Basel", "Milan", "Genoa", "Marseille", "Barcelona", "Lisbon"};
};

} // namespace

void showLists(CatalogueSheet &sheet)
{
    const auto journey = std::make_shared<Journey>();
    sheet.card("A journey");
    sheet.note("Delete stops by swiping, add some, or reorder them.");
    sheet.add(journey, 308);
    sheet.addButton("Add a stop", [journey = journey.get()] { journey->addStop(); });
    sheet.addButton("Reorder", [journey = journey.get()] { journey->setEditing(!journey->isEditing(), true); });
}
