#pragma once

#include "Core/Messaging/Entities/P2GEntityCollectionDiffResult.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageThreadDataSource.h"

// The table of a message thread. New messages scroll into view if the end is visible. Otherwise, what is on the screen
// stays where it is.
class P2GMessageTableView : public UITableView
{
public:
    P2GMessageTableView();

    // Call this after the thread has changed. Without a difference it only shows the current content of the rows.
    void applyDifference(const P2GEntityCollectionDiffResult &difference, P2GMessageThreadDataSource &source);

    // Also true while the table scrolls there.
    bool isAtEnd() const;
    void scrollToEnd(bool animated);

private:
    bool insertsAboveVisibleRows(const std::vector<int> &insertedIndexes);
    void noteChanges(const P2GEntityCollectionDiffResult &difference, const P2GMessageThreadDataSource &source);
    void refreshVisibleCells(P2GMessageThreadDataSource &source);
};
