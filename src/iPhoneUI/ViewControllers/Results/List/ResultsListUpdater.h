#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"
#include "Core/Stores/Results/HotelResultsSortOptions.h"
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
    // A list of another place, in another order or with other filters starts at the top.
    using Reload = std::function<void(bool keepsPosition)>;

    ResultsListUpdater(std::shared_ptr<UIScrollView> table, std::shared_ptr<SearchAdjustments> adjustments,
                       Reload reload);

    // Coalesces reloads, because one response changes several properties.
    void setNeedsReload();
    void reloadNow();
    static void searchAgain();
    // Call when the list appears: another screen may have changed the stay.
    static void searchAgainIfOutdated();

private:
    struct View
    {
        UfiWithType place;
        HotelSortType order = HotelSortType::Popularity;
        QVariantMap filters; // hiding a property keeps the position
        friend bool operator==(const View &, const View &) = default;
    };

    static View presentView();
    void reloadWhenPossible();
    void profileChanged(const UserProfileChange &change);

    const std::shared_ptr<UIScrollView> table_;
    const std::shared_ptr<SearchAdjustments> adjustments_;
    const Reload reload_;
    View shown_;
    bool needsReload_ = false;
    Subscription laterReload_;
    Subscriptions changes_;
};
