#pragma once

#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsViewController.h"

class RecentHotelsViewController;

// The rows of one mode of the recents hub, and what they do.
class RecentsList : public Object, public UITableViewDataSource
{
public:
    // The screen owns the list.
    explicit RecentsList(RecentHotelsViewController &screen) : screen_(screen) {}

    virtual RecentsDescription listDescription() const = 0;
    virtual void rebuild() = 0;
    virtual bool isEmpty() const = 0;
    virtual void select(const IndexPath &path) = 0;

    virtual std::shared_ptr<UIBarButtonItem> navigationButton() { return nullptr; }
    // Empty for a section without a header.
    virtual QString sectionTitle(int /*section*/) const { return {}; }
    virtual TranslationTag deleteTitle() const { return "delete"_tag; }

protected:
    // Removes the entry from the list and its store, and the row from the table.
    virtual void remove(UITableView &table, const IndexPath &path) = 0;

    RecentHotelsViewController &screen_;

private:
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &) override { return true; }
    void tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle style,
                                     const IndexPath &path) override;
};
