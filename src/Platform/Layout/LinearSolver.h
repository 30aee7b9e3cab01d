#pragma once

#include "Platform/Layout/Tableau.h"

#include <map>
#include <memory>

// Finds values for unknowns that satisfy every required goal and minimise the error of the others; a goal of higher
// priority outweighs all lower ones together. Solving is incremental, so small changes are cheap.
//
// A goal is a linear sum of unknowns with a target, and one priority each for exceeding and for falling below it. An
// equality has two equal priorities; "at most" has only the first.
class LinearSolver
{
public:
    using Id = Tableau::Id;
    using Term = Tableau::Term;
    // Conflicting required goals. The newest is relaxed: it is satisfied as closely as possible, and becomes required
    // again once it can be satisfied exactly.
    struct Conflict
    {
        Id relaxed;
        std::vector<Id> others;
    };

    static constexpr float required = 1000;
    // The highest priority below required.
    static constexpr float nearlyRequired = 999.9999f;

    LinearSolver();

    // An undetermined unknown is zero.
    Id addUnknown(float notBelowZero = 0);
    Id addGoal(std::vector<Term> terms, double target, float notAbove, float notBelow);
    void setTarget(Id goal, double target);
    void setPriorities(Id goal, float notAbove, float notBelow);
    // Remove an unknown only after the goals that refer to it.
    void remove(Id);

    bool needsSolving() const { return needsSolving_; }
    std::vector<Conflict> solve();
    double value(Id id) const { return quantities_[id].isOutside ? quantities_[id].value : tableau_.value(id); }

private:
    // The rate at which one priority's error grows as each independent quantity increases from zero.
    struct Level
    {
        float priority;
        std::vector<double> rates;
    };
    // An unknown, or the error of a goal.
    struct Quantity
    {
        Level *above = nullptr; // the priority level that a positive value counts against
        Level *below = nullptr;
        double target = 0;
        uint64_t age = 0;
        int side = 1;            // the sign, while it is dependent
        uint64_t definition = 0; // the definition in which it is the unknown or the goal
        int mentions = 0;        // references from the definitions of other unknowns
        double value = 0;        // while it is outside the tableau
        bool isOutside = false;
        bool isGoal = false;
        bool isRemoved = false;
        bool isRelaxed = false;
        bool isToReconsider = false;
    };
    struct Addition
    {
        Id goal;
        std::vector<Term> terms;
    };
    // An equality kept outside the tableau, which defines an unknown that has no other goals.
    struct Definition
    {
        Id unknown;
        Id goal;
        double factor;
        std::vector<Term> others;
    };
    struct Crossing
    {
        double distance;
        double speed;
        Tableau::Cell *cell;
    };

    Id add(const Quantity &quantity);
    Level *level(float priority);
    Level *price(const Quantity &quantity, int side) const;

    void insertAdditions();
    void insert(const Addition &addition);
    bool define(const Addition &addition);
    std::vector<Term> expanded(const std::vector<Term> &terms, double &constant) const;
    void takeInside(Id unknown);
    void evaluateDefinitions();
    void dropRemoved();
    void drop(Id quantity);
    bool relaxOneConflict(std::vector<Conflict> &conflicts);
    void requireRelaxedAgain();

    void minimize();
    bool leaveZero(Id independent, int side);
    void exchange(Tableau::Cell &cell, int side);
    void exchangeAnywhere(Tableau::Cell &cell);
    void settle(Id dependent);
    void turn(Id dependent);
    void charge(Id dependent, int times);
    void reconsider(Id independent);

    Tableau tableau_;
    std::vector<Quantity> quantities_;
    std::vector<std::unique_ptr<Level>> levels_; // the highest priority first
    std::vector<Addition> additions_;
    std::map<uint64_t, Definition> definitions_; // each refers only to unknowns defined before it
    std::vector<Id> removed_, relaxed_, missed_, toReconsider_;
    uint64_t age_ = 0;
    bool needsSolving_ = false;
    std::vector<double> slope_;
    std::vector<Crossing> crossings_;
};
