#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Subscriptions.h"

class SearchAdjustments;
class UIScrollView;
struct UserProfileChange;

// Keeps a results list up to date: reloads it when anything that its rows show has changed, and searches again when the
// user gets other prices or the connection is back after a failure.
class ResultsListUpdater : public Object
{
public:
    ResultsListUpdater(std::shared_ptr<UIScrollView> table, std::shared_ptr<SearchAdjustments> adjustments,
                       std::function<void()> reload);

    // Coalesces reloads, because one response changes several properties.
    void setNeedsReload();
    void reloadNow();
    static void searchAgain();
    // Call when the list appears: another screen may have changed the stay.
    static void searchAgainIfOutdated();

private:
    void reloadWhenPossible();
    void profileChanged(const UserProfileChange &change);

    const std::shared_ptr<UIScrollView> table_;
    const std::shared_ptr<SearchAdjustments> adjustments_;
    const std::function<void()> reload_;
    bool needsReload_ = false;
    Subscription laterReload_;
    Subscriptions changes_;
};
