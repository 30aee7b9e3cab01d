/*
 * Answers a table's requests about a row by running the stored callbacks, with a fallback for each
 * optional one. Registration must come before the first cell is dequeued, because the ready-made
 * factory finds its cells by the identifier registered there. After that, each request for a cell
 * creates or reuses one and then configures it for the item.
 */
#include "UI/DataSources/OCLazyTableViewCellFactory.h"

OCLazyTableViewCellFactory::OCLazyTableViewCellFactory(Register registerWithTable, MakeCell makeCell)
    : register_(std::move(registerWithTable)), makeCell_(std::move(makeCell))
{
}

void OCLazyTableViewCellFactory::registerWithTableView(UITableView &table) const
{
    if (register_)
        register_(table);
}

std::shared_ptr<UITableViewCell> OCLazyTableViewCellFactory::cell(const QVariant &item, UITableView &table,
                                                                  const IndexPath &path) const
{
    // Called without a check, so the factory needs a cell maker; calling an empty std::function
    // throws.
    const std::shared_ptr<UITableViewCell> cell = makeCell_(item, table, path);
    // Runs for every cell handed out, including reused ones, so the callback must also reset
    // whatever an earlier item may have left behind. A null cell is returned without being
    // configured.
    if (cell && configure_)
        configure_(item, {table, path, cell});
    return cell;
}

double OCLazyTableViewCellFactory::estimatedHeight(const QVariant &item, UITableView &table,
                                                   const IndexPath &path) const
{
    // Sizes are asked for without a cell at hand, so the context carries null. Without a callback
    // the table's own estimate applies.
    return estimatedHeight_ ? estimatedHeight_(item, {table, path, nullptr}) : table.estimatedRowHeight();
}

double OCLazyTableViewCellFactory::height(const QVariant &item, UITableView &table, const IndexPath &path) const
{
    return height_ ? height_(item, {table, path, nullptr}) : UITableViewAutomaticDimension;
}

void OCLazyTableViewCellFactory::willDisplay(const QVariant &item, const OCLazyTableViewCellContext &context) const
{
    if (willDisplay_)
        willDisplay_(item, context);
}

void OCLazyTableViewCellFactory::didSelect(const QVariant &item, const OCLazyTableViewCellContext &context) const
{
    if (didSelect_)
        didSelect_(item, context);
}

std::shared_ptr<OCLazyTableViewCellFactory>
OCLazyTableViewCellFactoryMake(OCLazyTableViewCellFactory::Register registerWithTable,
                               OCLazyTableViewCellFactory::MakeCell makeCell)
{
    return std::make_shared<OCLazyTableViewCellFactory>(std::move(registerWithTable), std::move(makeCell));
}

std::shared_ptr<OCLazyTableViewCellFactory> OCLazyTableViewCellFactoryWithStyle(UITableViewCellStyle style,
                                                                                const QString &reuseIdentifier)
{
    return OCLazyTableViewCellFactoryMake(
        [style, reuseIdentifier](UITableView &table) {
            // Registration only stores this inner function with the table, which can call it
            // whenever it needs a new cell. Both closures hold their own copy of the identifier,
            // since they outlive this call.
            table.registerCellReuseIdentifier(reuseIdentifier, [style, reuseIdentifier] {
                return std::make_shared<UITableViewCell>(style, reuseIdentifier);
            });
        },
        [reuseIdentifier](const QVariant &, UITableView &table, const IndexPath &) {
            return table.dequeueReusableCellWithIdentifier(reuseIdentifier);
        });
}
