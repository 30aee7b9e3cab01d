/*
 * Pairs the sections and rows of a list before an update with their places afterwards, in both
 * directions. Explicit changes claim their entries first and the rest are paired in order, so the
 * remaining counts on both sides have to agree. Sections are settled before rows, since row
 * changes matter only in sections that survive. Problems are kept as text in fault_ instead of
 * being thrown. An entry ends up with the path of its partner, or with an empty path if it has
 * none.
 */
#include "Platform/Scrolling/ListMapping.h"

// Marks an entry that no change refers to; such entries are paired in order.
static constexpr IndexPath open{-2, -2};

ListMapping::State::State(const std::vector<int> &rows)
{
    size_t start = 0;
    starts_.reserve(rows.size() + 1);
    for (const int number : rows) {
        starts_.push_back(start);
        // One entry for the section itself plus one per row: row counts of 2, 0 and 3 give starts
        // 0, 3, 4 and 8, and eight entries.
        start += size_t(number) + 1;
    }
    starts_.push_back(start);
    others_.assign(start, open);
}

bool ListMapping::State::has(const IndexPath &path) const
{
    // Row -1 stands for the section itself.
    return path.section >= 0 && path.section < sections() && path.row >= -1 && path.row < rows(path.section);
}

ListMapping::ListMapping(const std::vector<int> &before, const std::vector<int> &after,
                         const std::vector<ListChange> &changes)
    : before_(before), now_(after)
{
    const auto applyAll = [&](bool ofSections, bool reloads) {
        for (const ListChange &change : changes) {
            if (change.isOfSection() == ofSections && (change.kind == ListChange::Kind::Reload) == reloads)
                apply(change);
        }
    };
    applyAll(true, false);
    const auto section = [](int section) { return IndexPath{section}; };
    // If section 0 of three was deleted, the old sections 1 and 2 are paired with the new 0 and 1
    // here.
    if (!pairRest(before_.sections(), section, now_.sections(), section))
        setFault(QStringLiteral("There were %1 sections and now there are %2, which doesn't match the updates.")
                     .arg(before_.sections())
                     .arg(now_.sections()));
    if (!fault_.isEmpty())
        return;
    // Section reloads need the pairs made above, and must precede the row changes, which are then
    // ignored in reloaded sections.
    applyAll(true, true);
    applyAll(false, false);
    for (int before = 0; before < before_.sections(); ++before) {
        if (const IndexPath now = before_.other({before}))
            pairRows(before, now.section);
    }
    // Row reloads come last because they look up the pairs made by pairRows().
    if (fault_.isEmpty())
        applyAll(false, true);
}

IndexPath ListMapping::placeBefore(const IndexPath &now) const
{
    if (const IndexPath same = before(now))
        return same;
    if (const auto row = reloaded_.find(now); row != reloaded_.end())
        return row->second;
    const auto section = reloaded_.find({now.section});
    // Rows of a reloaded section are matched by number. If section 2 was reloaded and is now
    // section 1, its row 4 leads back to row 4 of the old section 2, provided that row existed.
    const IndexPath likely = section == reloaded_.end() ? IndexPath() : IndexPath{section->second.section, now.row};
    return before_.has(likely) ? likely : IndexPath();
}

void ListMapping::apply(const ListChange &change)
{
    using enum ListChange::Kind;
    if (change.kind == Reload) {
        reload(change.before);
        return;
    }
    // Ignore row changes within a section that is inserted, deleted or reloaded.
    const auto matters = [](const State &state, const IndexPath &path) {
        // Paths of sections, and of rows in sections that don't exist, pass this test so that
        // claim() can report the bad ones.
        return path.row < 0 || !state.has({path.section}) || state.other({path.section});
    };
    // A move can matter at one end only. A row moved into an inserted section is claimed just as a
    // deletion, and one moved out of a deleted section just as an insertion.
    const bool leaves = change.kind != Insert && matters(before_, change.before);
    const bool arrives = change.kind != Delete && matters(now_, change.after);
    if (leaves)
        claim(before_, change.before, arrives ? change.after : IndexPath());
    if (arrives)
        claim(now_, change.after, leaves ? change.before : IndexPath());
}

void ListMapping::reload(const IndexPath &before)
{
    if (!before_.has(before))
        claim(before_, before, {});
    else if (const IndexPath now = std::exchange(before_.other(before), IndexPath())) {
        // Both sides lose the pairing, as with a deletion and an insertion, while reloaded_ keeps
        // the link for placeBefore().
        now_.other(now) = {};
        reloaded_[now] = before;
    }
}

void ListMapping::claim(State &state, const IndexPath &path, const IndexPath &other)
{
    const QString place = path.row < 0 ? QStringLiteral("section %1").arg(path.section)
                                       : QStringLiteral("row %2 of section %1").arg(path.section).arg(path.row);
    if (!state.has(path))
        setFault(QStringLiteral("There is no %1 %2 the changes.").arg(place, &state == &now_ ? "after" : "before"));
    else if (state.other(path) != open)
        setFault(QStringLiteral("Two updates refer to %1.").arg(place));
    else
        state.other(path) = other;
}

// Pairs the unchanged entries in order. Returns false if the two sides have different counts.
template <class Path>
bool ListMapping::pairRest(int numberBefore, Path before, int numberNow, Path now)
{
    // This index only moves forward, which keeps the order. Of four rows with row 1 deleted and a
    // new row 0 inserted, the old rows 0, 2 and 3 pair with the new rows 1, 2 and 3.
    int left = 0;
    const auto isLeft = [&] {
        while (left < numberBefore && before_.other(before(left)) != open)
            ++left;
        return left < numberBefore;
    };
    for (int i = 0; i < numberNow; ++i) {
        if (now_.other(now(i)) != open)
            continue;
        if (!isLeft())
            return false;
        now_.other(now(i)) = before(left);
        before_.other(before(left)) = now(i);
    }
    return !isLeft();
}

// Runs after the row insertions, deletions and moves are claimed, so a row moved to another
// section no longer counts in its old one.
void ListMapping::pairRows(int sectionBefore, int sectionNow)
{
    struct RowOf
    {
        int section;
        IndexPath operator()(int row) const { return {section, row}; }
    };
    const int before = before_.rows(sectionBefore), now = now_.rows(sectionNow);
    if (!pairRest(before, RowOf{sectionBefore}, now, RowOf{sectionNow})) {
        setFault(QStringLiteral("Section %1 had %2 rows and now has %3, which doesn't match the updates.")
                     .arg(sectionNow)
                     .arg(before)
                     .arg(now));
    }
}

void ListMapping::setFault(const QString &fault)
{
    if (fault_.isEmpty())
        fault_ = fault;
}
