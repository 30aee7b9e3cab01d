/*
 * Delivers the outcome of one load to its data source on the main thread, at most once.
 */
#include "DataSources/RZLoading.h"

#include "DataSources/RZDataSource.h"
#include "Platform/Foundation/DispatchQueue.h"

RZLoading::RZLoading(RZDataSource &dataSource) : dataSource_(&dataSource) {}

void RZLoading::doneWithError(const Error &error)
{
    finish(error ? RZLoadStateError : RZLoadStateLoaded, error, {});
}

void RZLoading::updateWithContent(const Update &update)
{
    finish(RZLoadStateLoaded, {}, update);
}

void RZLoading::updateWithNoContent(const Update &update)
{
    finish(RZLoadStateNoContent, {}, update);
}

void RZLoading::finish(const QString &state, const Error &error, const Update &update)
{
    const auto takeOver = [&] {
        // Read on the main thread, so a load that was superseded while waiting is still dropped.
        RZDataSource *dataSource = dataSource_.get();
        if (!isFinished_.exchange(true) && isCurrent_ && dataSource)
            dataSource->finishLoading(state, error, update);
    };
    // Waiting for the main queue from the main thread would deadlock, hence the direct call.
    if (const DispatchQueue main = DispatchQueue::main(); main.isCurrent())
        takeOver();
    else
        (void)main.sync(takeOver);
}
