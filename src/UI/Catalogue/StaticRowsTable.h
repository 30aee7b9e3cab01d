/*
 * Serves a fixed list of cells by being its own data source and delegate. The cells are created
 * beforehand and held for the table's lifetime instead of being dequeued for reuse. The section
 * argument is ignored, so the rows and the header are meant for a single section.
 */
#pragma once

#include "UI/Presentation/Cells/RZExpandedTableView.h"

// A table of prebuilt cells, with an optional header.
class StaticRowsTable : public RZExpandedTableView, public UITableViewDataSource, public UITableViewDelegate
{
public:
    using Cells = std::vector<std::shared_ptr<UITableViewCell>>;

    explicit StaticRowsTable(Cells cells) : StaticRowsTable(nullptr, 0, std::move(cells)) {}
    StaticRowsTable(std::shared_ptr<UIView> header, double spaceAroundHeader, Cells cells)
        : header_(std::move(header)), spaceAroundHeader_(spaceAroundHeader), cells_(std::move(cells))
    {
        setDataSource(this);
        setDelegate(this);
    }

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(cells_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        // The row number is the index in the list and isn't checked. The same object is returned
        // each time, so a cell keeps its state.
        return cells_[size_t(path.row)];
    }
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return header_; }
    double tableViewHeightForHeaderInSection(UITableView &, int) override
    {
        // The header is measured against the table's current size. One that fits in 60 with 20
        // around it takes 80, and no header takes 0.
        return header_ ? header_->sizeThatFits(bounds().size()).height() + spaceAroundHeader_ : 0;
    }

private:
    const std::shared_ptr<UIView> header_;
    const double spaceAroundHeader_;
    const Cells cells_;
};
