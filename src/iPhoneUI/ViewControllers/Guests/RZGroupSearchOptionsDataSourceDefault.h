/*
 * Supplies table rows for an RZGuestInfo that it shares with its owner. Choosing a child's age is
 * left to the delegate, which answers through a completion instead of a return value, so the age
 * can arrive long after the request.
 */
#pragma once

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Platform/Foundation/Subscriptions.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsDataSource.h"

class RZGroupSearchOptionsDataSourceDefault;
class RZGuestsCountTableViewCell;

class RZGroupSearchOptionsDataSourceDefaultDelegate
{
public:
    // An unconfirmed age is ignored.
    using AgeChosen = std::function<void(int age, bool isConfirmed)>;

    virtual ~RZGroupSearchOptionsDataSourceDefaultDelegate() = default;
    // The child index starts at zero. The completion may run after this call has returned, once
    // the user has closed the picker.
    virtual void dataSourceSelectChildAgeAtIndex(RZGroupSearchOptionsDataSourceDefault &source, int child,
                                                 AgeChosen completion) = 0;
};

// Counts rooms, adults and children, and lists the children's ages.
class RZGroupSearchOptionsDataSourceDefault : public RZGroupSearchOptionsDataSource
{
public:
    // The delegate is held weakly because the guest picker both owns this data source and acts as
    // its delegate; a strong reference would form a cycle.
    void setDataSourceDelegate(Weak<RZGroupSearchOptionsDataSourceDefaultDelegate> delegate)
    {
        dataSourceDelegate_ = std::move(delegate);
    }
    // The rows modify this object in place.
    void setGroupSearchOptions(const std::shared_ptr<RZGuestInfo> &options);

    void registerReusableViewsWithTableView(UITableView &table) override;
    int numberOfSections() override;
    int tableViewNumberOfRowsInSection(UITableView &table, int section) override;
    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    enum Section { Counts, Ages };

    std::shared_ptr<UITableViewCell> countCell(UITableView &table, int row);
    void showCount(RZGuestsCountTableViewCell &cell, int row) const;
    std::shared_ptr<UITableViewCell> childCell(UITableView &table, int child) const;
    void countChanged(int row);
    void childrenChanged();

    Weak<RZGroupSearchOptionsDataSourceDefaultDelegate> dataSourceDelegate_;
    // Starts with default guests, so the pointer isn't null before the first
    // setGroupSearchOptions.
    std::shared_ptr<RZGuestInfo> groupSearchOptions_ = std::make_shared<RZGuestInfo>();
    Subscriptions changes_;
    int childrenBefore_ = 0;
};
