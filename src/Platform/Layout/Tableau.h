#pragma once

#include <cstdint>
#include <deque>
#include <span>
#include <vector>

// A sparse simplex tableau. Each quantity is either independent and zero, or a constant plus a linear sum of
// independent ones. A pivot exchanges the two roles.
class Tableau
{
public:
    using Id = uint32_t;
    struct Term
    {
        Id quantity;
        double factor;
    };
    // One term of a dependent quantity's sum.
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
    // Requires that no other quantity depends on it.
    void remove(Id quantity);
    // Defines an unused independent quantity as the sum of the terms, which may themselves be dependent.
    void define(Id quantity, double constant, std::span<const Term> terms);
    void shift(Id dependent, double by) { quantities_[dependent].value += by; }
    void exchange(Cell &cell);

    bool isDependent(Id quantity) const { return quantities_[quantity].isDependent; }
    bool isInUse(Id quantity) const { return isDependent(quantity) || quantities_[quantity].first; }
    double value(Id quantity) const { return quantities_[quantity].value; }

    // The row of a dependent quantity, or the column of an independent one.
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
    std::vector<Cell *> cellOf_; // during changeCells(): the cell for each other quantity
    std::vector<Term> uses_, terms_;
};
