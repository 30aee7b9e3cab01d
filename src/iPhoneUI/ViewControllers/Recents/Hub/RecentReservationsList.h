/*
 * Declares the list of reservations with its two pieces of state: the groups on display and the
 * numbers whose removal has not finished. Sections map one to one to groups_, so a change to one
 * must be matched in the table.
 */
#pragma once

#include "Core/Recents/ReservationGroups.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentsList.h"

#include <set>

// The reservations in sections: upcoming, past, no-shows and cancelled.
class RecentReservationsList : public RecentsList
{
public:
    using RecentsList::RecentsList;

    RecentsDescription listDescription() const override;
    void rebuild() override;
    void select(const IndexPath &path) override;
    // Counts on a first group being there, as at(0) throws without one. No upcoming but one past
    // reservation makes two groups, so the list is not empty.
    bool isEmpty() const override { return groups_.size() <= 1 && groups_.at(0).resvanas.empty(); }
    std::shared_ptr<UIBarButtonItem> navigationButton() override;
    QString sectionTitle(int section) const override;
    TranslationTag deleteTitle() const override { return "swipe_hide"_tag; }

private:
    const std::shared_ptr<RZCompletedResvana> &resvanaAtIndexPath(const IndexPath &path) const;
    void importMyResvana();
    void removalFinished(const QString &number, const Error &error);

    void remove(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    int numberOfSectionsInTableView(UITableView &) override { return int(groups_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    bool tableViewCanEditRowAtIndexPath(UITableView &, const IndexPath &path) override;

    // Filled from the start, so that isEmpty() and the table methods work before the first
    // rebuild().
    std::vector<ReservationGroup> groups_ = groupReservations({});
    // Holds a number from remove() until removalFinished().
    std::set<QString> numbersBeingRemoved_;
};
