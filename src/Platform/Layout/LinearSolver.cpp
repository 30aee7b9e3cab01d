#include "Platform/Layout/LinearSolver.h"

#include <algorithm>
#include <cmath>

// Smaller distances and rates come from rounding.
static constexpr double tiny = 1e-7;

const float LinearSolver::nearlyRequired = std::nextafter(required, 0.0f);

LinearSolver::LinearSolver()
{
    level(required);
    level(nearlyRequired);
}

LinearSolver::~LinearSolver() = default;

LinearSolver::Id LinearSolver::addUnknown(float notBelowZero)
{
    return add({.below = level(notBelowZero)});
}

LinearSolver::Id LinearSolver::addGoal(std::vector<Term> terms, double target, float notAbove, float notBelow)
{
    const Id goal = add({level(notAbove), level(notBelow), target, ++age_, 1, true});
    additions_.push_back({goal, std::move(terms)});
    needsSolving_ = true;
    return goal;
}

LinearSolver::Id LinearSolver::add(const Quantity &quantity)
{
    const Id id = tableau_.add();
    if (id == quantities_.size()) {
        quantities_.emplace_back();
        for (const auto &level : levels_)
            level->rates.push_back(0);
    }
    quantities_[id] = quantity;
    return id;
}

LinearSolver::Level *LinearSolver::level(float priority)
{
    if (priority <= 0)
        return nullptr;
    auto place = std::ranges::lower_bound(levels_, priority, std::greater(), [](const auto &level) {
        return level->priority;
    });
    if (place == levels_.end() || (*place)->priority != priority)
        place = levels_.insert(place, std::make_unique<Level>(priority, std::vector<double>(quantities_.size())));
    return place->get();
}

LinearSolver::Level *LinearSolver::price(const Quantity &quantity, int side) const
{
    Level *level = side > 0 ? quantity.above : quantity.below;
    return quantity.isRelaxed && level == levels_[0].get() ? levels_[1].get() : level;
}

void LinearSolver::setTarget(Id goal, double target)
{
    const double change = target - std::exchange(quantities_[goal].target, target);
    if (change == 0)
        return;
    needsSolving_ = true;
    if (tableau_.isDependent(goal)) {
        tableau_.shift(goal, -change);
        settle(goal);
        return;
    }
    for (auto &use : tableau_.cells(goal)) {
        tableau_.shift(use.dependent, use.factor * change);
        settle(use.dependent);
    }
}

void LinearSolver::setPriorities(Id goal, float notAbove, float notBelow)
{
    Quantity &quantity = quantities_[goal];
    Level *const above = level(notAbove), *const below = level(notBelow);
    if (quantity.above == above && quantity.below == below)
        return;
    needsSolving_ = true;
    charge(goal, -1);
    quantity.above = above;
    quantity.below = below;
    charge(goal, 1);
    reconsider(goal);
}

void LinearSolver::remove(Id id)
{
    setPriorities(id, 0, 0);
    quantities_[id].isRemoved = true;
    if (tableau_.isDependent(id))
        drop(id);
    else
        removed_.push_back(id);
}

std::vector<LinearSolver::Conflict> LinearSolver::solve()
{
    std::vector<Conflict> conflicts;
    insertAdditions();
    minimize();
    dropRemoved();
    minimize();
    while (relaxOneConflict(conflicts))
        minimize();
    requireRelaxedAgain();
    needsSolving_ = false;
    return conflicts;
}

void LinearSolver::insertAdditions()
{
    // The equations first: they determine most unknowns, and what follows finds little left to weigh.
    std::ranges::stable_sort(additions_, std::greater(), [this](const Addition &addition) {
        const Quantity &goal = quantities_[addition.goal];
        const float above = goal.above ? goal.above->priority : 0, below = goal.below ? goal.below->priority : 0;
        return std::pair(std::max(above, below), std::min(above, below));
    });
    for (const Addition &addition : additions_) {
        if (!quantities_[addition.goal].isRemoved)
            insert(addition);
    }
    additions_.clear();
}

void LinearSolver::insert(const Addition &addition)
{
    const Id goal = addition.goal;
    Quantity &quantity = quantities_[goal];
    tableau_.define(goal, -quantity.target, addition.terms);
    charge(goal, 1);
    settle(goal);
    if (!price(quantity, quantity.side))
        return;

    // An unknown that nothing has determined so far meets the goal at once.
    Tableau::Cell *best = nullptr;
    int bestRank = 0;
    for (auto &term : tableau_.cells(goal)) {
        const Quantity &other = quantities_[term.independent];
        const int rank = other.isRemoved ? 3 : other.isGoal ? 0 : other.below ? 1 : 2;
        if (rank > bestRank && std::abs(term.factor) > tiny) {
            best = &term;
            bestRank = rank;
        }
    }
    if (best)
        exchangeAnywhere(*best);
}

void LinearSolver::dropRemoved()
{
    for (const Id id : std::exchange(removed_, {})) {
        // An unknown that this leaves undetermined goes to zero: the one that is nearest to it already.
        Tableau::Cell *nearest = nullptr;
        std::pair<bool, double> distance;
        if (!tableau_.isDependent(id)) {
            for (auto &use : tableau_.cells(id)) {
                const std::pair there(quantities_[use.dependent].isGoal, std::abs(tableau_.value(use.dependent) / use.factor));
                if (!nearest || there < distance) {
                    nearest = &use;
                    distance = there;
                }
            }
        }
        if (nearest)
            exchangeAnywhere(*nearest);
        drop(id);
    }
}

void LinearSolver::drop(Id id)
{
    tableau_.remove(id);
    quantities_[id] = {};
    for (const auto &level : levels_)
        level->rates[id] = 0;
}

bool LinearSolver::relaxOneConflict(std::vector<Conflict> &conflicts)
{
    const Level *requiredLevel = levels_[0].get();
    std::vector<Id> involved;
    for (const Id id : std::exchange(missed_, {})) {
        const Quantity &quantity = quantities_[id];
        if (tableau_.isDependent(id) && price(quantity, quantity.side) == requiredLevel
            && std::abs(tableau_.value(id)) > tiny && std::ranges::find(involved, id) == involved.end())
            involved.push_back(id);
    }
    if (involved.empty())
        return false;
    missed_ = involved;
    for (Id id = 0; id < quantities_.size(); ++id) {
        if (std::abs(requiredLevel->rates[id]) > tiny)
            involved.push_back(id);
    }
    const auto youngest = std::ranges::max_element(involved, {}, [this](Id id) { return quantities_[id].age; });
    const Id relaxed = *youngest;
    involved.erase(youngest);
    charge(relaxed, -1);
    quantities_[relaxed].isRelaxed = true;
    charge(relaxed, 1);
    reconsider(relaxed);
    relaxed_.push_back(relaxed);
    conflicts.push_back({relaxed, std::move(involved)});
    return true;
}

void LinearSolver::requireRelaxedAgain()
{
    std::erase_if(relaxed_, [this](Id id) {
        Quantity &quantity = quantities_[id];
        if (tableau_.isDependent(id) && std::abs(tableau_.value(id)) > tiny && price(quantity, quantity.side))
            return false;
        charge(id, -1);
        quantity.isRelaxed = false;
        charge(id, 1);
        return true;
    });
}

void LinearSolver::minimize()
{
    while (!toReconsider_.empty()) {
        const Id id = toReconsider_.back();
        toReconsider_.pop_back();
        quantities_[id].isToReconsider = false;
        if (!tableau_.isDependent(id) && !leaveZero(id, 1))
            leaveZero(id, -1);
    }
}

// Whether a change that moves the misses like this is for the better, judged by the highest priority it touches.
static bool improves(const std::vector<double> &slope)
{
    const auto decisive = std::ranges::find_if(slope, [](double rate) { return std::abs(rate) > tiny; });
    return decisive != slope.end() && *decisive < 0;
}

// Moves an independent quantity away from zero for as long as that pays.
bool LinearSolver::leaveZero(Id independent, int side)
{
    slope_.clear();
    const Level *own = price(quantities_[independent], side);
    for (const auto &level : levels_)
        slope_.push_back(side * level->rates[independent] + (level.get() == own));
    if (!improves(slope_))
        return false;

    // It pays less each time another quantity passes zero on the way.
    crossings_.clear();
    for (auto &use : tableau_.cells(independent)) {
        const Quantity &other = quantities_[use.dependent];
        const double approach = -side * other.side * use.factor;
        if (approach > tiny && (other.above || other.below))
            crossings_.push_back({std::max(0.0, other.side * tableau_.value(use.dependent)) / approach, approach, &use});
    }
    const auto isLater = [](const Crossing &a, const Crossing &b) {
        return a.distance != b.distance ? a.distance > b.distance : a.speed < b.speed;
    };
    std::ranges::make_heap(crossings_, isLater);
    for (auto end = crossings_.end(); end != crossings_.begin(); --end) {
        std::pop_heap(crossings_.begin(), end, isLater);
        const Crossing &next = *(end - 1);
        const Quantity &other = quantities_[next.cell->dependent];
        const Level *above = price(other, 1), *below = price(other, -1);
        for (size_t i = 0; i < levels_.size(); ++i)
            slope_[i] += next.speed * ((levels_[i].get() == above) + (levels_[i].get() == below));
        if (improves(slope_))
            continue;
        for (auto passed = end; passed != crossings_.end(); ++passed)
            turn(passed->cell->dependent);
        exchange(*next.cell, side);
        return true;
    }
    return false;
}

// Lets a dependent quantity rest at zero and the independent one take its place, on the given side of zero.
void LinearSolver::exchange(Tableau::Cell &cell, int side)
{
    const Id entering = cell.independent;
    charge(cell.dependent, -1);
    tableau_.exchange(cell);
    for (const auto &level : levels_) {
        const double rate = std::exchange(level->rates[entering], 0);
        if (rate == 0)
            continue;
        for (auto &term : tableau_.cells(entering)) {
            level->rates[term.independent] += rate * term.factor;
            reconsider(term.independent);
        }
    }
    quantities_[entering].side = side;
    charge(entering, 1);
}

void LinearSolver::exchangeAnywhere(Tableau::Cell &cell)
{
    const Id leaving = cell.dependent;
    exchange(cell, 1);
    for (auto &use : tableau_.cells(leaving))
        settle(use.dependent);
}

void LinearSolver::settle(Id dependent)
{
    const Quantity &quantity = quantities_[dependent];
    const double value = tableau_.value(dependent) * quantity.side;
    if (value < -tiny || (value < tiny && price(quantity, quantity.side) && !price(quantity, -quantity.side)))
        turn(dependent);
}

void LinearSolver::turn(Id dependent)
{
    charge(dependent, -1);
    quantities_[dependent].side *= -1;
    charge(dependent, 1);
}

void LinearSolver::charge(Id dependent, int times)
{
    const Quantity &quantity = quantities_[dependent];
    Level *level = price(quantity, quantity.side);
    if (!level || !tableau_.isDependent(dependent))
        return;
    for (auto &term : tableau_.cells(dependent)) {
        level->rates[term.independent] += times * quantity.side * term.factor;
        reconsider(term.independent);
    }
    if (level == levels_[0].get() && times > 0)
        missed_.push_back(dependent);
}

void LinearSolver::reconsider(Id independent)
{
    if (!std::exchange(quantities_[independent].isToReconsider, true))
        toReconsider_.push_back(independent);
}
