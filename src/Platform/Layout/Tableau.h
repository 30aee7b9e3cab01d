#pragma once

#include <cstdint>
#include <deque>
#include <span>
#include <vector>

// Linear dependencies between quantities. Each is either independent and zero, or a constant plus a sum of
// independent ones; the two kinds can change places.
class Tableau
{
public:
    using Id = uint32_t;
    struct Term
    {
        Id quantity;
        double factor;
    };
    // One term of the sum that a dependent quantity is.
    struct Cell
    {
        struct Links
        {
            Cell *next = nullptr;
            Cell *previous = nullptr;
        };
        Id dependent;
        Id independent;
        double factor;
        Links inSum, inUses;
    };

    Id add();
    // Only while no other quantity depends on it.
    void remove(Id quantity);
    // Makes an independent quantity that nothing depends on the sum of the terms, whatever those depend on.
    void define(Id quantity, double constant, std::span<const Term> terms);
    void shift(Id dependent, double by) { quantities_[dependent].value += by; }
    void exchange(Cell &cell);

    bool isDependent(Id quantity) const { return quantities_[quantity].isDependent; }
    bool isInUse(Id quantity) const { return isDependent(quantity) || quantities_[quantity].first; }
    double value(Id quantity) const { return quantities_[quantity].value; }

    // The sum that a dependent quantity is, or everything that an independent one is part of.
    auto cells(Id quantity) const
    {
        return Cells{quantities_[quantity].first, isDependent(quantity) ? &Cell::inSum : &Cell::inUses};
    }

private:
    struct Quantity
    {
        double value = 0;
        Cell *first = nullptr;
        bool isDependent = false;
    };
    struct Cells
    {
        struct Iterator
        {
            Cell *cell;
            Cell::Links Cell::*links;

            Cell &operator*() const { return *cell; }
            Iterator &operator++()
            {
                cell = (cell->*links).next;
                return *this;
            }
            bool operator==(const Iterator &other) const { return cell == other.cell; }
        };
        Cell *first;
        Cell::Links Cell::*links;

        Iterator begin() const { return {first, links}; }
        Iterator end() const { return {nullptr, links}; }
    };

    void link(Cell *cell, Cell::Links Cell::*links, Id owner);
    void unlink(Cell *cell, Cell::Links Cell::*links, Id owner);
    void release(Cell *cell);
    void addTerm(Id dependent, Id independent, double factor, Id found);
    template <class Change>
    void changeCells(Id owner, Change change);

    std::vector<Quantity> quantities_;
    std::vector<Id> unusedQuantities_;
    std::deque<Cell> cells_;
    std::vector<Cell *> unusedCells_;
    std::vector<Cell *> cellOf_; // while the cells of one quantity change: where it meets each other one
    std::vector<Term> uses_, terms_;
};
