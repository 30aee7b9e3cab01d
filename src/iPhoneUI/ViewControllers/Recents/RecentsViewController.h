#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Core/Recents/RecentsSync.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Recents/RecentsView.h"

class RecentsRefreshHeader;

// An A/A test of one recents list, with the numbers of its goals. An empty tag tracks nothing.
struct RecentsExperiment
{
    std::string_view tag = {};
    int selectedGoal = 0, changedDatesGoal = 0;
    static constexpr int editGoal = 3, clearGoal = 4;

    void trackGoal(int goal) const;
};
inline constexpr RecentsExperiment recentlyViewedExperiment{"aa_recently_viewed_iphone", 1, 2};
inline constexpr RecentsExperiment recentSearchesExperiment{"aa_recent_searches_iphone", 2, 1};

struct RecentsDescription
{
    TranslationTag title, emptyMessage;
    QString analyticsScreen, accessedEvent;
    RecentsExperiment experiment;
    RecentsSync sync;
    bool canPullToRefresh = true;
};

// Base class of the recents screens: editing, refreshing from the account, the offline banner and screen tracking.
class RecentsViewController : public UIViewController, public UITableViewDelegate
{
public:
    // Rebuilds the list from its store. Does nothing before the view is loaded.
    void actionSort();

    void loadView() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }
    // Places keep the name of the language in which they were read.
    void languageDidChange() override { actionSort(); }

protected:
    RecentsViewController();

    virtual RecentsDescription listDescription() const = 0;
    virtual void rebuildList() = 0;
    virtual bool isListEmpty() const = 0;

    RecentsView &recentsView() const { return *recentsView_; }
    UITableView &hotelsTable() const { return *recentsView_->hotelsTable(); }
    void updateTitle();
    void startRefreshing();
    // Updates the empty state and the edit bar.
    void updateRecentSearched();
    // Being offline isn't reported: the banner says so.
    static void handleError(const Error &error);

    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewDidEndDragging(UIScrollView &, bool decelerates) override;

private:
    void actionEdit();
    void setEditingList(bool isEditing, bool animated);
    void connectionStatusChanged();
    void datesChanged(const Object *page);

    void tableViewWillBeginEditingRowAtIndexPath(UITableView &, const IndexPath &) override;
    void tableViewDidEndEditingRowAtIndexPath(UITableView &, const IndexPath &) override;

    std::shared_ptr<RecentsView> recentsView_;
    std::shared_ptr<RecentsRefreshHeader> refreshHeader_;
    Subscription dateChanges_;
    // While the screen is visible.
    Subscription storeChanges_, connectionChanges_, currencyChanges_, dayChanges_, nightChanges_;
};
