/*
 * Shows a table whose rows come from one of three lists, selected in its header. Choice combines
 * the lists in one segmented source and makes that both data source and delegate of the table.
 * Changes in the source are reported to an RZDefaultDataSourceDelegate that was created for the
 * same table.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "DataSources/RZSegmentedDataSource.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DataSources/RZFieldListDataSource.h"

namespace {

// Rows that switch between several data sources.
class Choice : public UITableView
{
public:
    Choice() : changes_(std::make_shared<RZDefaultDataSourceDelegate>(*this))
    {
        const auto stays = std::make_shared<RZSegmentedDataSource>();
        stays->setTitle("Your stays");
        stays->addDataSource(rows("Coming", {"Ghent, 2 nights", "Lisbon, 5 nights"}));
        stays->addDataSource(rows("Past", {"Basel, 1 night", "Milan, 3 nights", "Genoa, 2 nights"}));
        stays->addDataSource(rows("Cancelled", {"Marseille, 4 nights"}));
        // Header views and cells are registered before the table gets its source, because from
        // then on it may ask for them.
        stays->registerReusableViewsWithTableView(*this);
        // The name has to match the one given to the fields in rows(), as the table finds the cell
        // class by it.
        registerClassForCellReuseIdentifier<UITableViewCell>("stay");
        stays->setDelegate(changes_);
        stays_ = stays;
        setDataSource(stays);
        setDelegate(stays);
        layer()->setCornerRadius(8);
    }

private:
    // Turns texts into one section of fields. A field carries the name of its cell and a function
    // that fills the cell; the function copies its text, because it runs long after this loop and
    // its list are gone.
    static std::shared_ptr<RZDataSource> rows(const QString &title, const QStringList &texts)
    {
        RZDataSourceField::Fields fields;
        for (const QString &text : texts) {
            fields.push_back(std::make_shared<RZDataSourceField>(
                QStringLiteral("stay"),
                [text](UITableView &, UITableViewCell &cell, const IndexPath &) { cell.textLabel()->setText(text); }));
        }
        const auto source = std::make_shared<RZFieldListDataSource>();
        source->setTitle(title);
        source->setSections({fields});
        return source;
    }

    // Both objects are held here so that they live as long as the table, whatever the setters
    // above keep themselves.
    std::shared_ptr<RZDataSource> stays_;
    std::shared_ptr<RZDefaultDataSourceDelegate> changes_;
};

} // namespace

void showSections(CatalogueSheet &sheet)
{
    sheet.card("Segmented");
    sheet.note("The header selects the data source.");
    sheet.add(std::make_shared<Choice>(), 230);
}
