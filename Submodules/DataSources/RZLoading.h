#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Weak.h"

class RZDataSource;

// One load of a data source's content. Finish it once, from any thread; the call blocks until the main thread has
// applied the result. The result is dropped after a newer load or a reset.
class RZLoading
{
public:
    using Update = std::function<void(RZDataSource &)>;

    explicit RZLoading(RZDataSource &dataSource);

    bool isCurrent() const { return isCurrent_; }

    void ignore() { isFinished_ = true; }
    void done() { doneWithError({}); }
    void doneWithError(const Error &error);
    void updateWithContent(const Update &update);
    void updateWithNoContent(const Update &update = {});

private:
    friend class RZDataSource;
    void finish(const QString &state, const Error &error, const Update &update);

    const Weak<RZDataSource> dataSource_;
    std::atomic<bool> isCurrent_ = true;
    std::atomic<bool> isFinished_ = false;
};
