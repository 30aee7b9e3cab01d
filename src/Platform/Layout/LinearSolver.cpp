/*
 * Minimises the errors of linear goals by pivoting, in the manner of the simplex method. A
 * quantity is either independent, which means zero, or a row of the tableau that sums independent
 * ones; a goal's quantity is its sum minus its target. The charges of the rows add up to each
 * level's rates, which tell whether moving an independent quantity pays off. So a row's side or
 * prices may change only between taking its charge back and charging it again. New goals wait for
 * solve, while changed targets and priorities update the tableau at once and queue what to
 * reconsider.
 */
#include "Platform/Layout/LinearSolver.h"

#include <algorithm>
#include <cmath>
#include <utility>

// Smaller values are rounding errors.
static constexpr double tiny = 1e-7;
// Tolerance for required goals: measured and rounded sizes can disagree by this much.
static constexpr double imperceptible = 1e-3;

LinearSolver::LinearSolver()
{
    // Both levels must exist from the start, because other methods index levels_[0] as required
    // and levels_[1] as the level for relaxed goals. This holds as long as no priority above or
    // between the two is passed in.
    level(required);
    level(nearlyRequired);
}

LinearSolver::Id LinearSolver::addUnknown(float notBelowZero)
{
    return add({.below = level(notBelowZero)});
}

LinearSolver::Id LinearSolver::addGoal(std::vector<Term> terms, double target, float notAbove, float notBelow)
{
    // The goal gets its id now but its row only in solve. Until then its target and priorities can
    // still change: charge ignores a quantity that isn't dependent, and insert reads the latest
    // values.
    const Id goal =
        add({.above = level(notAbove), .below = level(notBelow), .target = target, .age = ++age_, .isGoal = true});
    additions_.push_back({goal, std::move(terms)});
    needsSolving_ = true;
    return goal;
}

LinearSolver::Id LinearSolver::add(const Quantity &quantity)
{
    const Id id = tableau_.add();
    // A smaller id is a reused one, whose rates drop has set to zero. A new id extends the rates
    // of every level, so that they can be indexed by id.
    if (id == quantities_.size()) {
        quantities_.emplace_back();
        for (const auto &level : levels_)
            level->rates.push_back(0);
    }
    quantities_[id] = quantity;
    return id;
}

// Finds or creates the level, keeping the highest first. Quantities hold plain pointers to levels;
// these survive insertions because each level has its own allocation. Null means that an error
// costs nothing.
LinearSolver::Level *LinearSolver::level(float priority)
{
    if (priority <= 0)
        return nullptr;
    auto place =
        std::ranges::lower_bound(levels_, priority, std::greater(), [](const auto &level) { return level->priority; });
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
    // A dependent goal's row is its sum minus the target, so raising the target from 10 to 15
    // shifts it by -5. An independent goal stays at zero error, so the rows that contain it move
    // instead: one with factor 2 shifts by 10.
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
    // The charge depends on the current prices, so it must be taken back before they are
    // overwritten.
    charge(goal, -1);
    quantity.above = above;
    quantity.below = below;
    charge(goal, 1);
    // An independent goal has no charge, but at a lower price it may now pay to let it leave zero.
    reconsider(goal);
}

void LinearSolver::remove(Id id)
{
    // Works for the unknown as well as for the goal of a definition: both carry its key. Otherwise
    // the definition would go on referring to a removed id.
    if (quantities_[id].definition)
        takeInside(definitions_.at(quantities_[id].definition).unknown);
    setPriorities(id, 0, 0);
    quantities_[id].isRemoved = true;
    // No other row contains a dependent quantity, so its row can go at once. An independent one
    // may occur in many rows and has to be replaced there first, which dropRemoved does.
    if (tableau_.isDependent(id))
        drop(id);
    else
        removed_.push_back(id);
}

std::vector<LinearSolver::Conflict> LinearSolver::solve()
{
    std::vector<Conflict> conflicts;
    insertAdditions();
    // Removed quantities still take part here. They cost nothing, so other goals can improve by
    // moving them, and one that becomes dependent needs no further pivot in dropRemoved.
    minimize();
    dropRemoved();
    minimize();
    while (relaxOneConflict(conflicts))
        minimize();
    requireRelaxedAgain();
    evaluateDefinitions();
    needsSolving_ = false;
    return conflicts;
}

void LinearSolver::insertAdditions()
{
    // Add equalities first: they determine most unknowns, which leaves little to optimise.
    std::ranges::stable_sort(additions_, std::greater(), [this](const Addition &addition) {
        // An equality at 500 sorts as (500, 500), before an "at most" at 500 with (500, 0) but
        // after a required "at most" with (1000, 0).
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
    if (define(addition))
        return;
    const Id goal = addition.goal;
    Quantity &quantity = quantities_[goal];
    double constant = -quantity.target;
    const std::vector<Term> terms = expanded(addition.terms, constant);
    tableau_.define(goal, constant, terms);
    // Charged for the initial side first, because settle may turn the goal, which begins by taking
    // that charge back.
    charge(goal, 1);
    settle(goal);
    if (!price(quantity, quantity.side))
        return;

    // A still undetermined unknown can satisfy the goal directly.
    Tableau::Cell *best = nullptr;
    int bestRank = 0;
    for (auto &term : tableau_.cells(goal)) {
        const Quantity &other = quantities_[term.independent];
        // Removed quantities come first, as they have to leave the rows anyway, then unknowns that
        // may be negative at no cost, then the others. Goals rank 0 and are never chosen, since
        // that could spoil one that is met.
        const int rank = other.isRemoved ? 3 : other.isGoal ? 0 : other.below ? 1 : 2;
        if (rank > bestRank && std::abs(term.factor) > tiny) {
            best = &term;
            bestRank = rank;
        }
    }
    if (best)
        exchangeAnywhere(*best);
}

// Most equalities define a position that has no other goals. Keeping them out of the tableau stops a long column of
// views from filling it with sums over all preceding views.
bool LinearSolver::define(const Addition &addition)
{
    Quantity &goal = quantities_[addition.goal];
    if (!goal.above || !goal.below)
        return false;
    // Nothing else may depend on the unknown or put a price on it, so that it can simply follow
    // from the other terms. It must also occur just once in the sum, or its definition would refer
    // to itself.
    const auto isFree = [&](const Term &term) {
        const Quantity &unknown = quantities_[term.quantity];
        return !unknown.above && !unknown.below && !unknown.isGoal && !unknown.definition && unknown.mentions == 0
            && !tableau_.isInUse(term.quantity) && std::abs(term.factor) > tiny
            && std::ranges::count(addition.terms, term.quantity, &Term::quantity) == 1;
    };
    const auto defined = std::ranges::find_if(addition.terms, isFree);
    if (defined == addition.terms.end())
        return false;
    Definition definition{defined->quantity, addition.goal, defined->factor, addition.terms};
    definition.others.erase(definition.others.begin() + (defined - addition.terms.begin()));
    for (const Term &other : definition.others)
        ++quantities_[other.quantity].mentions;
    // Keys grow with each definition, so the map is ordered by creation, and zero can mean none.
    goal.definition = quantities_[defined->quantity].definition = ++age_;
    quantities_[defined->quantity].isOutside = true;
    definitions_.emplace(age_, std::move(definition));
    return true;
}

// Substitutes the definitions of the unknowns that are outside the tableau.
std::vector<LinearSolver::Term> LinearSolver::expanded(const std::vector<Term> &terms, double &constant) const
{
    std::vector<Term> inside;
    std::map<uint64_t, double, std::greater<>> outside; // newest definition first: it may refer to older ones
    const auto add = [&](Id id, double factor) {
        if (quantities_[id].isOutside)
            outside[quantities_[id].definition] += factor;
        else
            inside.push_back({id, factor});
    };
    for (const Term &term : terms)
        add(term.quantity, term.factor);
    while (!outside.empty()) {
        const auto [age, factor] = *outside.begin();
        outside.erase(outside.begin());
        const Definition &definition = definitions_.at(age);
        // With the definition 2x + y = 6 and goal g, a term 4x has the share 2: it adds 12 to the
        // constant and becomes 2g - 2y. The goal's quantity stays in the sum because its error may
        // become nonzero later.
        const double share = factor / definition.factor;
        constant += share * quantities_[definition.goal].target;
        inside.push_back({definition.goal, share});
        for (const Term &other : definition.others)
            add(other.quantity, -share * other.factor);
    }
    return inside;
}

void LinearSolver::takeInside(Id unknown)
{
    double constant = 0;
    // The expansion looks up the definition, so it must come before the extraction. Newer
    // definitions may go on mentioning the unknown, which they now find inside the tableau.
    const std::vector<Term> terms = expanded({{unknown, 1}}, constant);
    const Definition definition = std::move(definitions_.extract(quantities_[unknown].definition).mapped());
    for (const Term &other : definition.others)
        --quantities_[other.quantity].mentions;
    quantities_[definition.goal].definition = quantities_[unknown].definition = 0;
    quantities_[unknown].isOutside = false;
    tableau_.define(unknown, constant, terms);
}

void LinearSolver::evaluateDefinitions()
{
    // The map runs from the oldest definition to the newest, so the values that a definition needs
    // are already computed. For 2x + y = 6 with y = 2 and no error, x becomes 2.
    for (const auto &[age, definition] : definitions_) {
        double sum = quantities_[definition.goal].target + value(definition.goal);
        for (const Term &other : definition.others)
            sum -= other.factor * value(other.quantity);
        quantities_[definition.unknown].value = sum / definition.factor;
    }
}

void LinearSolver::dropRemoved()
{
    for (const Id id : std::exchange(removed_, {})) {
        // If this leaves an unknown undetermined, the one closest to zero becomes zero.
        Tableau::Cell *nearest = nullptr;
        std::pair<bool, double> distance;
        if (!tableau_.isDependent(id)) {
            for (auto &use : tableau_.cells(id)) {
                // How far the removed quantity must move to bring this one to zero: 10 for a value
                // of 20 and a factor of -2. Any unknown is preferred to a goal, whatever the
                // distance.
                const double way = std::abs(tableau_.value(use.dependent) / use.factor);
                const std::pair there(quantities_[use.dependent].isGoal, way);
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
    std::erase(relaxed_, id);
    for (const auto &level : levels_)
        level->rates[id] = 0;
}

bool LinearSolver::relaxOneConflict(std::vector<Conflict> &conflicts)
{
    const Level *const requiredLevel = levels_[0].get();
    std::ranges::sort(missed_);
    const auto repeated = std::ranges::unique(missed_);
    missed_.erase(repeated.begin(), repeated.end());
    // The list only collects candidates as they are charged; since then they may have been met,
    // turned to a free side or relaxed.
    std::erase_if(missed_, [&](Id id) {
        return !tableau_.isDependent(id) || price(quantities_[id], quantities_[id].side) != requiredLevel;
    });
    std::vector<Id> involved;
    std::ranges::copy_if(missed_, std::back_inserter(involved),
                         [&](Id id) { return std::abs(tableau_.value(id)) > imperceptible; });
    if (involved.empty())
        return false;
    // An independent quantity with a required rate could reduce the remaining error by leaving
    // zero, so it takes part in the conflict.
    for (Id id = 0; id < quantities_.size(); ++id) {
        if (std::abs(requiredLevel->rates[id]) > tiny && !quantities_[id].isRelaxed)
            involved.push_back(id);
    }
    // If x = 10 and then x = 20 are required, the second is off by -10 and the first has the rate
    // -1, so both are involved. The second is younger and gets relaxed, and x stays 10.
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
        if (tableau_.isDependent(id) && std::abs(tableau_.value(id)) > imperceptible && price(quantity, quantity.side))
            return false;
        // The flag decides which level price returns, so the charge is taken back before the flag
        // changes.
        charge(id, -1);
        quantity.isRelaxed = false;
        charge(id, 1);
        return true;
    });
}

void LinearSolver::minimize()
{
    // The step limit guards against cycling between equally good solutions, which has never been observed.
    for (size_t steps = 100 * quantities_.size(); steps > 0 && !toReconsider_.empty(); --steps) {
        const Id id = toReconsider_.back();
        toReconsider_.pop_back();
        quantities_[id].isToReconsider = false;
        if (!tableau_.isDependent(id) && !leaveZero(id, 1))
            leaveZero(id, -1);
    }
}

// Whether this slope reduces the error at the highest priority that it affects.
static bool improves(const std::vector<double> &slope)
{
    // Levels are compared from the highest down: (0, -2, 5) is an improvement, because the gain of
    // 2 outweighs any loss further below.
    const auto decisive = std::ranges::find_if(slope, [](double rate) { return std::abs(rate) > tiny; });
    return decisive != slope.end() && *decisive < 0;
}

// Moves an independent quantity away from zero while that reduces the error.
bool LinearSolver::leaveZero(Id independent, int side)
{
    slope_.clear();
    const Level *own = price(quantities_[independent], side);
    // The rates cover the errors of the rows; the quantity's own error is added, growing by 1 per
    // step on a side that has a price.
    for (const auto &level : levels_)
        slope_.push_back(side * level->rates[independent] + (level.get() == own));
    if (!improves(slope_))
        return false;

    // The gain decreases each time another quantity crosses zero.
    crossings_.clear();
    for (auto &use : tableau_.cells(independent)) {
        const Quantity &other = quantities_[use.dependent];
        // The speed at which the other quantity nears zero. At a value of -10 and a factor of 2,
        // moving up gives a speed of 2 and a crossing at distance 5.
        const double approach = -side * other.side * use.factor;
        if (approach <= tiny || (!other.above && !other.below))
            continue;
        const double way = std::max(0.0, other.side * tableau_.value(use.dependent));
        crossings_.push_back({way / approach, approach, &use});
    }
    // Puts the nearest crossing at the top of the heap, and the fastest among equally near ones.
    const auto isLater = [](const Crossing &a, const Crossing &b) {
        return a.distance != b.distance ? a.distance > b.distance : a.speed < b.speed;
    };
    std::ranges::make_heap(crossings_, isLater);
    for (auto end = crossings_.end(); end != crossings_.begin(); --end) {
        std::pop_heap(crossings_.begin(), end, isLater);
        const Crossing &next = *(end - 1);
        const Quantity &other = quantities_[next.cell->dependent];
        const Level *above = price(other, 1), *below = price(other, -1);
        // Past zero, an error that was shrinking stops doing so, and one on the other side starts
        // to grow. An equality crossed at speed 1 thus changes its level's slope from -1 to 1, an
        // "at most" from -1 to 0.
        for (size_t i = 0; i < levels_.size(); ++i)
            slope_[i] += next.speed * ((levels_[i].get() == above) + (levels_[i].get() == below));
        if (improves(slope_))
            continue;
        // The popped crossings lie behind end. Those quantities change sign in this move, so their
        // charges must switch sides.
        for (auto passed = end; passed != crossings_.end(); ++passed)
            turn(passed->cell->dependent);
        exchange(*next.cell, side);
        return true;
    }
    return false;
}

// Pivots: the dependent quantity becomes zero and the independent one replaces it, on the given side of zero.
void LinearSolver::exchange(Tableau::Cell &cell, int side)
{
    const Id entering = cell.independent;
    charge(cell.dependent, -1);
    tableau_.exchange(cell);
    for (const auto &level : levels_) {
        // The entering quantity is now a sum of independent ones, so its rate is spread over them
        // in proportion to their factors.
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
    // Unlike leaveZero, this pivot ignores crossings, so any row that contains the leaving
    // quantity may have changed its sign.
    for (auto &use : tableau_.cells(leaving))
        settle(use.dependent);
}

void LinearSolver::settle(Id dependent)
{
    const Quantity &quantity = quantities_[dependent];
    const double value = tableau_.value(dependent) * quantity.side;
    // At zero either side is valid. The free one is chosen, so that a goal that is just met
    // doesn't count as an error.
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
        // For a row at -10 with side -1, a factor of 2 gives the rate -2: each step up reduces the
        // error by 2.
        level->rates[term.independent] += times * quantity.side * term.factor;
        reconsider(term.independent);
    }
    if (level == levels_[0].get() && times > 0)
        missed_.push_back(dependent);
}

void LinearSolver::reconsider(Id independent)
{
    // The flag keeps a quantity from being queued twice. Dependent ones may be queued too;
    // minimize skips them.
    if (!std::exchange(quantities_[independent].isToReconsider, true))
        toReconsider_.push_back(independent);
}
