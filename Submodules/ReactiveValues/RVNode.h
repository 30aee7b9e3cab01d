#pragma once

#include "ReactiveValues/RVObserver.h"

#include <QString>

#include <functional>
#include <utility>
#include <vector>

// What every expression has in common, whatever the type of its value. A change runs through the graph in two waves:
// first all that depends on it becomes dirty, then, once every input has settled, clean. Nobody ever sees a state in
// which only some of the inputs have changed. Values are worked out when they are read. Main thread.
class RVNode : public RVObserver
{
public:
    bool isClean() const { return dirtyReasons_ == 0; }
    bool isDirty() const { return !isClean(); }

    // Observers aren't owned: they leave before they go.
    void addObserver(RVObserver &observer);
    // True when the observer was still waiting for this to become clean.
    bool removeObserver(RVObserver &observer);

    // One more, one fewer reason to wait.
    void becomeDirty();
    void becomeClean();

    // For debugging: this and, further in by four spaces a level, all that it depends on.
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

    // While an input is still changing, what was read from it may be out of date by the next reading.
    bool mustReadInputs() { return std::exchange(inputWasDirty_, isDirty()); }
    bool takeInputChanged() { return std::exchange(inputChanged_, false); }

    bool inputWasDirty_ = true;
    bool inputChanged_ = true;

private:
    class Pass;
    struct Entry
    {
        RVObserver *observer; // null once it has left
        bool isWaiting;
    };

    void notifyObservers(bool dirty);
    bool isObserved() const;

    std::vector<Entry> observers_;
    unsigned dirtyReasons_ = 0;
    unsigned passes_ = 0;
};
