#pragma once

#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"
#include "ServerDrivenViews/Bindings/SSVKeyPath.h"

// Observes every object along some key paths, and follows objects that are replaced. Overlapping changes cause one
// callback, after the last of them.
class SSVBindingObserver
{
public:
    SSVBindingObserver(std::shared_ptr<SSVBindingsDictionary> object, std::vector<SSVKeyPath> keyPaths,
                       std::function<void()> changed);
    SSVBindingObserver(const SSVBindingObserver &) = delete;

    const std::shared_ptr<SSVBindingsDictionary> &object() const { return object_; }

private:
    // The observation of one key of a path.
    struct Link
    {
        Subscription subscription;
        // Announced and not completed. Counted per link, because a replaced object never completes its changes.
        int dirtyCounter = 0;
    };

    void follow(size_t path, size_t firstKey);
    void notifyIfSettled();

    const std::shared_ptr<SSVBindingsDictionary> object_;
    const std::vector<SSVKeyPath> keyPaths_;
    const std::function<void()> changed_;
    std::vector<std::vector<Link>> links_;
    Subscription namesChanged_;
};
