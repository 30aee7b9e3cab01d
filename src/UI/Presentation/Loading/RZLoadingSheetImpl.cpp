/*
 * Stores a sheet's state and tells the queue about changes, so that it can choose another sheet or
 * refresh the visible one.
 */
#include "UI/Presentation/Loading/RZLoadingSheetImpl.h"

#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"

void RZLoadingSheetImpl::setHidden(bool hidden, bool animated)
{
    // The new state is stored even without a queue. Repeated calls stop here, so a sheet is in the
    // queue at most once.
    if (std::exchange(hidden_, hidden) == hidden || !queue_)
        return;
    if (hidden)
        queue_->removeFromQueue(*this, animated);
    else
        queue_->addToQueue(*this);
}

void RZLoadingSheetImpl::setCanBeShown(bool canBeShown)
{
    if (std::exchange(canBeShown_, canBeShown) != canBeShown && queue_)
        queue_->updateCurrentSheet(false);
}

void RZLoadingSheetImpl::setMessage(const QString &message)
{
    if (std::exchange(message_, message) != message)
        looksChanged();
}

void RZLoadingSheetImpl::setShowUSPs(bool show)
{
    if (std::exchange(showUSPs_, show) != show)
        looksChanged();
}

void RZLoadingSheetImpl::setCancelCallback(std::function<void()> callback)
{
    // Functions can't be compared, so unlike the other setters this one always reports a change.
    cancelCallback_ = std::move(callback);
    looksChanged();
}

void RZLoadingSheetImpl::looksChanged() const
{
    if (queue_)
        queue_->updateLoadingViewControllerForSheet(this);
}
