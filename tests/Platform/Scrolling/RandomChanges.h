/*
 * Turns a list of sections into a randomly changed one and describes the difference as deletions,
 * insertions, moves and reloads. A first pass over the old list decides the fate of each section
 * and row and sets the moved ones aside. These are then put back at random places together with
 * new ones, and a last pass writes the new list and reports what changed its place. Old positions
 * refer to the list before all changes, new positions to the list after them.
 */
#pragma once

#include "Platform/Scrolling/ListChange.h"

#include <QStringList>

#include <random>

// Applies random changes to a list of sections and reports them as a data source would.
class RandomChanges
{
public:
    explicit RandomChanges(unsigned seed) : random_(seed) {}

    std::vector<ListChange> apply(std::vector<QStringList> &sections)
    {
        using enum ListChange::Kind;
        std::vector<ListChange> changes;
        std::vector<Section> now;
        std::vector<Section> movedSections;
        std::vector<Row> movedRows;
        for (int section = 0; section < int(sections.size()); ++section) {
            const int fate = below(10);
            if (fate == 0) {
                // The rows of a deleted section aren't reported one by one, as the section's
                // deletion covers them.
                changes.push_back({Delete, {section}, {}});
                continue;
            }
            Section kept{section, fate == 1, {}};
            for (int row = 0; row < int(sections[size_t(section)].size()); ++row) {
                const IndexPath path{section, row};
                const QString text = sections[size_t(section)][row];
                switch (below(8)) {
                case 0: changes.push_back({Delete, path, {}}); break;
                case 1: movedRows.push_back({text, path, true}); break;
                case 2:
                    // A reload names the old position only. The row stays in its section with a
                    // new text, though its index may shift through other changes.
                    changes.push_back({Reload, path, {}});
                    kept.rows.push_back({newText(), path, false});
                    break;
                default: kept.rows.push_back({text, path, false}); break;
                }
            }
            (kept.isMoved ? movedSections : now).push_back(std::move(kept));
        }
        for (Section &section : movedSections)
            now.insert(now.begin() + below(int(now.size()) + 1), std::move(section));
        // Inserts a section in about a third of the calls, and whenever no section is left, since
        // the rows below need at least one to go to. Its own two rows aren't reported, because the
        // section's insertion includes them.
        if (below(3) == 0 || now.empty())
            now.insert(now.begin() + below(int(now.size()) + 1),
                       Section{-1, false, {{newText(), {}, false}, {newText(), {}, false}}});
        for (int i = below(4); i > 0; --i)
            movedRows.push_back({newText(), {}, true});
        // A moved row that draws an inserted section is reported as deleted and left out of the
        // new list. A new row that does so is dropped without a report.
        for (const Row &row : movedRows) {
            Section &section = now[size_t(below(int(now.size())))];
            // A row can't be moved into a section that is being inserted.
            if (section.before >= 0)
                section.rows.insert(section.rows.begin() + below(int(section.rows.size()) + 1), row);
            else if (row.before)
                changes.push_back({Delete, row.before, {}});
        }

        sections.clear();
        for (int section = 0; section < int(now.size()); ++section) {
            const Section &one = now[size_t(section)];
            if (one.before < 0)
                changes.push_back({Insert, {}, {section}});
            else if (one.isMoved)
                changes.push_back({Move, {one.before}, {section}});
            sections.emplace_back();
            for (const Row &row : one.rows) {
                const IndexPath path{section, int(sections.back().size())};
                if (row.isReported)
                    changes.push_back({row.before ? Move : Insert, row.before, path});
                sections.back().append(row.text);
            }
        }
        // The order carries no meaning, since positions don't depend on the changes reported
        // earlier. Shuffling ensures that the receiver doesn't rely on one.
        std::ranges::shuffle(changes, random_);
        return changes;
    }

    // Gives a number from 0 to limit - 1, and 0 for a limit of 0 or less, where the distribution
    // would otherwise get an invalid range.
    int below(int limit) { return std::uniform_int_distribution(0, std::max(0, limit - 1))(random_); }
    QString newText() { return QStringLiteral("new %1").arg(++number_); }

private:
    struct Row
    {
        QString text;
        IndexPath before;
        bool isReported; // moved or inserted in an existing section
    };
    struct Section
    {
        // Index in the old list, or -1 for a section that is being inserted.
        int before;
        bool isMoved;
        std::vector<Row> rows;
    };

    std::mt19937 random_;
    int number_ = 0;
};
