/*
 * Runs a form row's callbacks and supplies a result where one is unset: no cell, the standard
 * height, or no action.
 */
#include "UI/DataSources/RZDataSourceField.h"

#include "Platform/Scrolling/Tables/UITableView.h"

// Used for a field without a height callback, so such rows have a fixed height and aren't
// self-sizing.
static constexpr double standardHeight = 44;

RZDataSourceField::RZDataSourceField(Dequeue dequeue, Configure configure, Height height, Select select)
    : dequeue_(std::move(dequeue)), configure_(std::move(configure)), height_(std::move(height)),
      select_(std::move(select))
{
}

// Builds a dequeue callback that owns a copy of the identifier, then delegates. The table must
// know the identifier by the time the row is shown.
RZDataSourceField::RZDataSourceField(const QString &reuseIdentifier, Configure configure, Height height, Select select)
    : RZDataSourceField(
          [reuseIdentifier](UITableView &table, const IndexPath &) {
              return table.dequeueReusableCellWithIdentifier(reuseIdentifier);
          },
          std::move(configure), std::move(height), std::move(select))
{
}

// Leaves all four callbacks empty. If such a field is used as a row, it yields a null cell and a
// height of 44, and ignores selection.
RZDataSourceField::RZDataSourceField(Fields fields) : fields_(std::move(fields)) {}

std::shared_ptr<UITableViewCell> RZDataSourceField::dequeue(UITableView &table, const IndexPath &path) const
{
    return dequeue_ ? dequeue_(table, path) : nullptr;
}

void RZDataSourceField::configure(UITableView &table, UITableViewCell &cell, const IndexPath &path) const
{
    if (configure_)
        configure_(table, cell, path);
}

double RZDataSourceField::height(UITableView &table, const IndexPath &path) const
{
    return height_ ? height_(table, path) : standardHeight;
}

void RZDataSourceField::select(UITableView &table, const IndexPath &path) const
{
    if (select_)
        select_(table, path);
}
