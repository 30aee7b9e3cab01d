/*
 * Passes a confirmed delete on to the concrete list, then has the screen update itself, whatever
 * the editing style was.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentsList.h"

#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"

void RecentsList::tableViewCommitEditingStyle(UITableView &table, UITableViewCellEditingStyle style,
                                              const IndexPath &path)
{
    if (style == UITableViewCellEditingStyle::Delete)
        remove(table, path);
    screen_.updateRecentSearched();
}
