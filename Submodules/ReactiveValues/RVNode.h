#pragma once

#include "ReactiveValues/RVObserver.h"

#include <QString>

#include <functional>
#include <utility>
#include <vector>

// Type-erased base of all expressions. A change propagates in two phases: all dependents become dirty, then clean once
// all their inputs are clean, so observers never see a partial update. Values are computed lazily. Main thread only.
class RVNode : public RVObserver
{
public:
    bool isClean() const { return dirtyReasons_ == 0; }
    bool isDirty() const { return !isClean(); }

    // Observers aren't owned and must be removed before they are destroyed.
    void addObserver(RVObserver &observer);
    // True when the observer was still waiting for this to become clean.
    bool removeObserver(RVObserver &observer);

    // Increment and decrement the dirty count.
    void becomeDirty();
    void becomeClean();

    // For debugging: this node and its dependencies, indented four spaces per level.
    QString description(int level = 0) const;

    void willBecomeDirty(RVNode &input) override;
    void didBecomeClean(RVNode &input) override;
    void didChange(RVNode &input) override;

protected:
    virtual void forEachInput(const std::function<void(const RVNode &input)> &) const {}
    virtual QString valueText() const { return {}; }

    void reportChange();
    virtual void willBeObserved() {}
    virtual void isNoLongerObserved() {}

    // A value read while an input is dirty may be stale at the next read.
    bool mustReadInputs() { return std::exchange(inputWasDirty_, isDirty()); }
    bool takeInputChanged() { return std::exchange(inputChanged_, false); }

    bool inputWasDirty_ = true;
    bool inputChanged_ = true;

private:
    class Pass;
    struct Entry
    {
        RVObserver *observer; // null once removed
        bool isWaiting;
    };

    void notifyObservers(bool dirty);
    bool isObserved() const;

    std::vector<Entry> observers_;
    unsigned dirtyReasons_ = 0;
    unsigned passes_ = 0;
};
