#pragma once

#include "Core/Guides/Lists/ListedGuides.h"
#include "Platform/Scrolling/Tables/UITableView.h"

// The rows of the list of guides: what guides offer, and then a section for each group of guides.
class CityGuidesListDataSource : public Object, public UITableViewDataSource
{
public:
    struct Actions
    {
        std::function<void()> closeInspiration;
        std::function<void(const ListedGuide &guide)> downloadGuide, deleteGuide;
    };
    explicit CityGuidesListDataSource(Actions actions);

    void reload() { guides_ = listedGuides(); }
    // Null for a row without a guide.
    const ListedGuide *guideAt(const IndexPath &path) const;
    // Empty if the city isn't listed.
    IndexPath pathOfCity(qint64 ufi) const;
    // Whether a guide can be opened. Without a stay that depends on an experiment.
    bool isAccessible(const ListedGuide &guide) const { return guide.stay || hasGuidesForEveryone_; }

    // Until the application ends.
    static void hideInspiration();

    double heightForRow(const IndexPath &path, double tableWidth) const;
    bool hasHeader(int section) const;
    // Null for a section without one.
    std::shared_ptr<UIView> headerForSection(int section) const;

    int numberOfSectionsInTableView(UITableView &) override { return 1 + int(guideGroupCount); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QStringList sectionIndexTitlesForTableView(UITableView &) override;
    int tableViewSectionForSectionIndexTitle(UITableView &table, const QString &title, int index) override;

private:
    const std::vector<ListedGuide> &guidesIn(int section) const { return guides_[size_t(section) - 1]; }
    QStringList otherCities() const;

    const Actions actions_;
    const bool hasGuidesForEveryone_;
    ListedGuides guides_;
};
