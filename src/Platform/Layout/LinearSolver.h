#pragma once

#include "Platform/Layout/Tableau.h"

#include <map>
#include <memory>

// Finds values for unknowns that meet every required goal and miss the others by as little as possible; a goal of
// higher priority counts for more than all lower ones together. The solution is kept, so that a small change to the
// question costs little.
//
// A goal is a sum of unknowns with a target, and the priorities with which the sum should not lie above and not lie
// below it. An equality has two equal ones, "at most" has only the first.
class LinearSolver
{
public:
    using Id = Tableau::Id;
    using Term = Tableau::Term;
    // Required goals that exclude each other. The youngest gave way: it is met as nearly as the others allow, and
    // is required again once they allow it wholly.
    struct Conflict
    {
        Id relaxed;
        std::vector<Id> others;
    };

    static constexpr float required = 1000;
    // More than any other goal that isn't required.
    static constexpr float nearlyRequired = 999.9999f;

    LinearSolver();

    // What no goal determines is zero.
    Id addUnknown(float notBelowZero = 0);
    Id addGoal(std::vector<Term> terms, double target, float notAbove, float notBelow);
    void setTarget(Id goal, double target);
    void setPriorities(Id goal, float notAbove, float notBelow);
    // An unknown goes after the goals that name it.
    void remove(Id);

    bool needsSolving() const { return needsSolving_; }
    std::vector<Conflict> solve();
    double value(Id id) const { return quantities_[id].isOutside ? quantities_[id].value : tableau_.value(id); }

private:
    // How fast the misses of one priority grow when an independent quantity leaves zero upwards.
    struct Level
    {
        float priority;
        std::vector<double> rates;
    };
    // An unknown, or by how much a goal is missed.
    struct Quantity
    {
        Level *above = nullptr; // what lying above zero counts for
        Level *below = nullptr;
        double target = 0;
        uint64_t age = 0;
        int side = 1;            // of zero, when it depends on others
        uint64_t definition = 0; // that it takes part in as the unknown or the goal
        int mentions = 0;        // in the definitions of other unknowns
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
    // An equation that is kept as it was written, for what it says about an unknown that nothing else is asked of.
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
    std::map<uint64_t, Definition> definitions_; // each names only unknowns defined before it
    std::vector<Id> removed_, relaxed_, missed_, toReconsider_;
    uint64_t age_ = 0;
    bool needsSolving_ = false;
    std::vector<double> slope_;
    std::vector<Crossing> crossings_;
};
