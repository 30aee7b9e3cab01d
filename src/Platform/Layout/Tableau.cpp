/*
 * Stores linear sums as cells that each sit in two linked lists, the row of a dependent quantity
 * and the column of an independent one, so that a pivot can walk both ways. define() builds a row
 * from independent quantities, and exchange() solves a row for one of its terms and substitutes
 * the result elsewhere. Both add terms inside changeCells(), whose temporary index lets addTerm()
 * merge with an existing term instead of adding a duplicate. Removed quantities and cells are kept
 * for reuse.
 */
#include "Platform/Layout/Tableau.h"

#include <cmath>

// Smaller coefficients are rounding errors from cancelled terms.
static constexpr double epsilon = 1e-11;

Tableau::Id Tableau::add()
{
    // A reused id was reset by remove(), so it is independent, zero and without cells, like a new
    // one.
    if (!unusedQuantities_.empty()) {
        const Id quantity = unusedQuantities_.back();
        unusedQuantities_.pop_back();
        return quantity;
    }
    quantities_.emplace_back();
    cellOf_.push_back(nullptr);
    return Id(quantities_.size() - 1);
}

void Tableau::remove(Id quantity)
{
    while (Cell *cell = quantities_[quantity].first)
        release(cell);
    quantities_[quantity] = {};
    unusedQuantities_.push_back(quantity);
}

void Tableau::define(Id quantity, double constant, std::span<const Term> terms)
{
    // This must come before changeCells(), which picks the row or the column by the dependent
    // flag.
    quantities_[quantity] = {constant, nullptr, true};
    changeCells(quantity, [&] {
        for (const Term &term : terms) {
            if (!isDependent(term.quantity)) {
                addTerm(quantity, term.quantity, term.factor, term.quantity);
                continue;
            }
            // A dependent term is replaced by its own sum: 2 * d, with d = 3 + 4 * x, adds 6 to
            // the constant and 8 to the factor of x.
            quantities_[quantity].value += term.factor * value(term.quantity);
            for (const Cell &cell : cells(term.quantity))
                addTerm(quantity, cell.independent, term.factor * cell.factor, cell.independent);
        }
    });
}

// With leaving = 6 + 2 * entering + 4 * y, the result is entering = -3 + 0.5 * leaving - 2 * y. A
// row z = 1 + 3 * entering then becomes z = -8 + 1.5 * leaving - 6 * y. The pivot's factor must
// not be zero.
void Tableau::exchange(Cell &pivot)
{
    const Id leaving = pivot.dependent, entering = pivot.independent;
    const double factor = pivot.factor;

    // Solve the row of `leaving` for `entering`.
    unlink(&pivot, &Cell::inUses, entering);
    // Save the column, now without the pivot, before the next line overwrites its head with the
    // row of `leaving`.
    Cell *const uses = quantities_[entering].first;
    quantities_[entering] = {-value(leaving) / factor, quantities_[leaving].first, true};
    terms_.clear();
    for (Cell &cell : cells(entering)) {
        cell.dependent = entering;
        cell.factor /= -factor;
        if (&cell != &pivot)
            terms_.push_back({cell.independent, cell.factor});
    }

    // Substitute that sum in every row that used `entering`; the term for `leaving` reuses the old cell.
    quantities_[leaving] = {0, uses, false};
    uses_.clear();
    for (Cell &cell : cells(leaving)) {
        uses_.push_back({cell.dependent, cell.factor});
        quantities_[cell.dependent].value += cell.factor * value(entering);
        cell.independent = leaving;
        cell.factor /= factor;
    }
    // The pivot cell stays in the row it was in, now as the term for `leaving`.
    pivot.independent = leaving;
    pivot.factor = 1 / factor;
    link(&pivot, &Cell::inUses, leaving);

    // Iterate over the shorter list to read fewer cells.
    if (uses_.size() < terms_.size()) {
        for (const Term &use : uses_) {
            changeCells(use.quantity, [&] {
                for (const Term &term : terms_)
                    addTerm(use.quantity, term.quantity, use.factor * term.factor, term.quantity);
            });
        }
    } else if (!uses_.empty()) {
        for (const Term &term : terms_) {
            changeCells(term.quantity, [&] {
                for (const Term &use : uses_)
                    addTerm(use.quantity, term.quantity, use.factor * term.factor, use.quantity);
            });
        }
    }
}

// Indexes the cells of one quantity for addTerm(), and removes the terms that cancel out.
template <class Change>
void Tableau::changeCells(Id owner, Change change)
{
    const auto other = isDependent(owner) ? &Cell::independent : &Cell::dependent;
    for (Cell &cell : cells(owner))
        cellOf_[cell.*other] = &cell;
    change();
    // Read the list again, since addTerm() puts new cells at its front.
    const auto all = cells(owner);
    for (auto cell = all.begin(); cell != all.end();) {
        Cell &here = *cell;
        ++cell;
        // Leaves the index empty for the next owner.
        cellOf_[here.*other] = nullptr;
        if (std::abs(here.factor) < epsilon)
            release(&here);
    }
}

// `found` is the quantity under which changeCells() indexed the cell.
void Tableau::addTerm(Id dependent, Id independent, double factor, Id found)
{
    if (Cell *existing = cellOf_[found]) {
        existing->factor += factor;
        return;
    }
    Cell *cell;
    if (unusedCells_.empty()) {
        // Growing a deque at its end leaves the existing cells in place, so pointers to them stay
        // valid.
        cell = &cells_.emplace_back();
    } else {
        cell = unusedCells_.back();
        unusedCells_.pop_back();
    }
    *cell = {dependent, independent, factor, {}, {}};
    link(cell, &Cell::inSum, dependent);
    link(cell, &Cell::inUses, independent);
    cellOf_[found] = cell;
}

void Tableau::release(Cell *cell)
{
    unlink(cell, &Cell::inSum, cell->dependent);
    unlink(cell, &Cell::inUses, cell->independent);
    unusedCells_.push_back(cell);
}

void Tableau::link(Cell *cell, Cell::Links Cell::*links, Id owner)
{
    Cell *&first = quantities_[owner].first;
    cell->*links = {first, nullptr};
    if (first)
        (first->*links).previous = cell;
    first = cell;
}

void Tableau::unlink(Cell *cell, Cell::Links Cell::*links, Id owner)
{
    const auto [next, previous] = cell->*links;
    if (previous)
        (previous->*links).next = next;
    else
        quantities_[owner].first = next;
    if (next)
        (next->*links).previous = previous;
}
