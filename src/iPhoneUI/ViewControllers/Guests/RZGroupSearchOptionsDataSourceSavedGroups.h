/*
 * Presents the editor's saved groups as a single table section. The owner supplies the checkout
 * date and a selection callback, while the editor drives the updates through the observer
 * interface. The groups themselves stay in the editor, so the date and the callback are the only
 * state declared here.
 */
#pragma once

#include "Core/DataModel/Search/RZSavedGroupsEditor.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSource.h"

// Lists the signed-in user's saved groups. The section is omitted if there are none.
class RZGroupSearchOptionsDataSourceSavedGroups : public RZGroupSearchOptionsDataSource,
                                                  public RZSavedGroupsEditorObserver
{
public:
    using DidSelectCallback = std::function<void(const RZGuestInfo &guests)>;

    explicit RZGroupSearchOptionsDataSourceSavedGroups(const QDate &checkoutDate);

    // The date on which children's ages are computed.
    void setCheckoutDate(const QDate &date);
    // Replaces any earlier callback. With an empty one, a tap only deselects the row.
    void setDidSelectCallback(DidSelectCallback callback) { didSelectCallback_ = std::move(callback); }

    void registerReusableViewsWithTableView(UITableView &table) override;
    int numberOfSections() override { return groups().empty() ? 0 : 1; }
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(groups().size()); }
    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;
    QString tableViewTitleForFooterInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    void editorDidRemoveGroupsAtIndices(const std::vector<int> &indices) override;
    void editorDidInsertGroupsAtIndices(const std::vector<int> &indices) override;
    void editorDidChangeGroupsAtIndices(const std::vector<int> &indices) override;
    void editorDidReloadGroups() override;

private:
    // Returns a reference, not a copy, so don't hold it while the groups may change.
    const std::vector<SavedGroup> &groups() const { return RZSavedGroupsEditor::current().savedGroups(); }
    RZGuestInfo guestsAtIndexPath(const IndexPath &path) const;

    // Both the row descriptions and the guests passed to the callback are computed for this date.
    QDate checkoutDate_;
    DidSelectCallback didSelectCallback_;
};
