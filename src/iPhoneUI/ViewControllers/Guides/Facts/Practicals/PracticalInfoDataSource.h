#pragma once

#include "Core/Localization/TranslationTag.h"
#include "DataSources/RZDataSource.h"

// A section of the practical information: a header, and cards that are made once.
class PracticalInfoDataSource : public RZDataSource
{
public:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(cards_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        return cards_[size_t(path.row)];
    }
    double tableViewHeightForHeaderInSection(UITableView &, int) override { return 50; }
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &, int) override { return headerView_; }
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

protected:
    // The event is logged when a card is tapped. It may be empty.
    PracticalInfoDataSource(TranslationTag title, const QString &tapEvent);
    void addCard(const std::shared_ptr<UITableViewCell> &card);

private:
    const QString tapEvent_;
    const std::shared_ptr<UIView> headerView_;
    std::vector<std::shared_ptr<UITableViewCell>> cards_;
};
