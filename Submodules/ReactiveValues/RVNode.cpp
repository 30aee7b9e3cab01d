/*
 * Counts the reasons a node is dirty and tells observers only when the count leaves or returns to
 * zero. Each entry remembers whether its observer is waiting, which keeps the dirty and clean
 * calls paired when observers come and go midway. Value changes travel separately, through
 * reportChange.
 */
#include "ReactiveValues/RVNode.h"

#include "Platform/Foundation/TypeName.h"

#include <algorithm>

// Observers may be added or removed during notification. Removed ones leave a null entry until the outermost pass ends.
class RVNode::Pass
{
public:
    explicit Pass(RVNode &node) : node_(node), alive_(node.weak_from_this().lock()) { ++node_.passes_; }
    ~Pass()
    {
        if (--node_.passes_ == 0)
            std::erase_if(node_.observers_, [](const Entry &entry) { return !entry.observer; });
    }

private:
    RVNode &node_;
    // Keeps the node alive while its observers run, as one of them may release it.
    const std::shared_ptr<RVObserver> alive_;
};

void RVNode::addObserver(RVObserver &observer)
{
    if (!isObserved())
        willBeObserved();
    // The entry starts as waiting if this is dirty, and the observer is told directly, as a pass
    // skips entries that already wait.
    observers_.push_back({&observer, isDirty()});
    if (isDirty())
        observer.willBecomeDirty(*this);
}

bool RVNode::removeObserver(RVObserver &observer)
{
    const auto entry = std::ranges::find(observers_, &observer, &Entry::observer);
    if (entry == observers_.end())
        return false;
    const bool wasWaiting = entry->isWaiting;
    if (passes_ == 0)
        observers_.erase(entry);
    else
        entry->observer = nullptr;
    if (!isObserved())
        isNoLongerObserved();
    return wasWaiting;
}

bool RVNode::isObserved() const
{
    return std::ranges::any_of(observers_, [](const Entry &entry) { return entry.observer != nullptr; });
}

void RVNode::becomeDirty()
{
    if (dirtyReasons_++ == 0)
        notifyObservers(true);
}

void RVNode::becomeClean()
{
    // With two dirty inputs the count is 2: the first to settle leaves 1 and stays silent, the
    // second notifies. A surplus call at zero is ignored.
    if (dirtyReasons_ > 0 && --dirtyReasons_ == 0)
        notifyObservers(false);
}

void RVNode::notifyObservers(bool dirty)
{
    const Pass pass(*this);
    // An observer may make this dirty again; the remaining observers are then notified later.
    for (size_t next = 0; next < observers_.size() && isDirty() == dirty; ++next) {
        Entry &entry = observers_[next];
        // The lock holds the observer through its call, and skips one that no shared_ptr owns yet,
        // such as one still being constructed.
        const auto observer = entry.observer ? entry.observer->weak_from_this().lock() : nullptr;
        if (!observer || entry.isWaiting == dirty)
            continue;
        // Set before the call, which may grow observers_ and leave entry dangling.
        entry.isWaiting = dirty;
        if (dirty)
            observer->willBecomeDirty(*this);
        else
            observer->didBecomeClean(*this);
    }
}

void RVNode::reportChange()
{
    // No Pass guards this loop, so didChange must not add or remove observers.
    for (const Entry &entry : observers_) {
        if (entry.observer)
            entry.observer->didChange(*this);
    }
}

QString RVNode::description(int level) const
{
    QString text = QStringLiteral("%1<%2: 0x%3>%4")
                       .arg(QString(level * 4, u' '), typeName(typeid(*this)))
                       .arg(quintptr(this), 0, 16)
                       .arg(isDirty() ? " dirty" : "");
    if (const QString value = valueText(); !value.isEmpty())
        text += " = " + value;
    forEachInput([&](const RVNode &input) { text += u'\n' + input.description(level + 1); });
    return text;
}

void RVNode::willBecomeDirty(RVNode &)
{
    inputWasDirty_ = true;
    becomeDirty();
}

void RVNode::didBecomeClean(RVNode &)
{
    becomeClean();
}

void RVNode::didChange(RVNode &)
{
    inputChanged_ = true;
}
