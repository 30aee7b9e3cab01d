/*
 * Declares a table of destinations that acts as its own data source and delegate. An owner
 * replaces what is shown by passing a whole Content to setContent, and learns of taps, deletions
 * and the start of a drag through the listener given on construction. Row callbacks identify a row
 * by its index, so they make sense against the content shown at that moment.
 */
#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationRow.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZCityCellConfigurator.h"

class DestinationListDelegate
{
public:
    virtual ~DestinationListDelegate() = default;
    // Called for every row. The destination is null for the "not found" and loading rows.
    virtual void didTapRow(int row, const DestinationRow *destination) = 0;
    // Called after the row is removed.
    virtual void didDeleteRow(int row) = 0;
    virtual void willBeginDragging() = 0;
};

// A list of destinations, followed by a loading row or a "not found" row.
class DestinationList : public UITableView, public UITableViewDataSource, public UITableViewDelegate
{
public:
    explicit DestinationList(Weak<DestinationListDelegate> delegate);

    struct Content
    {
        DestinationRows destinations = {};
        bool showLoading = false;
        // The picker fills this from DestinationSuggestions::showsNotFoundRow() and leaves it
        // false for the default lists.
        bool showSuggestion = false;
        // The picker sets this for the recents tab alone, since a deletion there removes the
        // recent with the same index.
        bool canDelete = false;
    };
    const Content &content() const { return content_; }
    void setContent(Content content);
    void showFromTop();

private:
    int rowCount() const;

    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &, const IndexPath &) override;
    void tableViewCommitEditingStyle(UITableView &, UITableViewCellEditingStyle, const IndexPath &path) override;
    void scrollViewWillBeginDragging(UIScrollView &) override;

    std::shared_ptr<UITableViewCell> destinationCell(const DestinationRow &destination);

    const Weak<DestinationListDelegate> listDelegate_;
    RZCityCellConfigurator cityCellConfigurator_;
    Content content_;
    // Declared last, so it is destroyed before content_ and the other members.
    const Subscription guideChanges_;
};
